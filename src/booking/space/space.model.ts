/*
 * Two models: one pages through the projects of the current park, the other holds a single opened
 * project. Opening a project starts three independent reads, for the project, its rooms and the
 * park, and each fills its own field of the state. The share record later draws on two of these
 * fields, so it depends on what has arrived by then. The chosen kind of resource is kept in the
 * state as well, where it decides whether an answer with rooms is still wanted.
 */
import { app, type Id, type ListState } from '@/corekit'
import { mobileApiAppLoyaltyService } from '@/services/mobileApi'
import { parkBaseService, type ParkBase } from '@/services/parkBase'
import { resourceRoomIndexService, type SpaceProject, type SpaceRoom } from '@/services/resource'
import { currentPark } from '@/session/park'

const PAGE_SIZE = 15

/** The projects of the park: buildings with all that can be booked in them. */
const space = app.model({
  namespace: 'space',
  state: {} as ListState & { Items?: SpaceProject[] },
  effects: {
    async getSpaceListInterface({ pageIndex, pages = 1 }: { pageIndex: number; pages?: number }, fx) {
      // Several pages are read as one larger page: with pages = 3 the size is 15 * 3 = 45.
      const query = { PageSize: PAGE_SIZE * pages, statistics: true as const, pageIndex, parkID: currentPark().ParkID }
      await fx.page(() => resourceRoomIndexService.getResource(query), { pages })
    },
  },
})

interface SpaceDetail {
  /** Null when there is none any more. */
  spaceDetailData?: SpaceProject | null
  /** The kind of the shown resources, by its place among the tiles. */
  selectType: number
  /** Absent while they come. */
  roomData?: SpaceRoom[]
  parkImpressionDetailData?: Partial<ParkBase>
}

const spacedetail = app.model({
  namespace: 'spacedetail',
  state: { selectType: 0 } as SpaceDetail,
  effects: {
    // None of the three is awaited, so they run side by side and may end in any order. The kind
    // goes back to 0, the first tile.
    initPage({ id, roomType }: { id: Id; roomType: number }, fx) {
      fx.put({ type: 'getSpaceDetailWithIDAction', spacedetail: id })
      fx.put({ type: 'getSpaceRoomAction', selectType: 0, roomType, id })
      fx.put({ type: 'getParkDetailAction', inpree: currentPark().ParkID, fail: () => undefined })
    },
    async getSpaceDetailWithIDAction({ spacedetail }: { spacedetail: Id }, fx) {
      const project = await resourceRoomIndexService.getProjectStatisticsWithID(spacedetail)
      // An absent answer is stored as null, which tells "not there" from undefined, "not read
      // yet".
      fx.input({ spaceDetailData: project ?? null })
    },
    async getSpaceRoomAction({ selectType, roomType, id }: { selectType: number; roomType: number; id: Id }, fx) {
      // Must come before the request: it drops the rooms of the former kind and records the choice
      // that the check below compares with. If kind 0 is asked for and then kind 1, the late
      // answer for 0 finds 1 in the state and is dropped.
      fx.input({ selectType, roomData: undefined })
      const rooms = await resourceRoomIndexService.getRoomStatistics({
        projectID: id,
        parkID: currentPark().ParkID,
        IsResource: true,
        RoomType: roomType,
        isValid: true,
        orderBy: 'Sequence,ID Desc',
      })
      // Another kind may have been chosen meanwhile.
      if (fx.state.selectType === selectType) fx.input({ roomData: rooms?.Items || [] })
    },
    async getParkDetailAction({ inpree }: { inpree: Id | undefined }, fx) {
      if (!inpree) return
      fx.input({ parkImpressionDetailData: (await parkBaseService.get(inpree))?.ParkBase ?? {} })
    },
    /** Loyalty points for the share. */
    async shareSuccess(_, fx) {
      const { parkImpressionDetailData: park, spaceDetailData: project } = fx.state
      // Until the park has been read, or where it came back empty, there is nothing to bind the
      // record to and none is sent.
      if (!park?.ID) return
      const record = { bindTableID: park.ID, bindTableName: 'STDPark', bindTableValue: project?.ProjectName ?? '' }
      await mobileApiAppLoyaltyService.getThirdShare(record)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    space: typeof space
    spacedetail: typeof spacedetail
  }
}
