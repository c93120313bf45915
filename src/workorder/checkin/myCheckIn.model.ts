/*
 * Loads the person's move-in applications for two pages: a paged list, and one application with
 * its pictures. The two models have separate states.
 */
import '@/session/user.model'
import { app, type Id, type PagedResult } from '@/corekit'
import { checkinService, type CheckInApplication } from '@/services/checkin'
import { filePictureService, type AttachRecord } from '@/services/file'
import { currentPark } from '@/session/park'

/** The person's projects that have asked to move into the park. */
const myCheckIn = app.model({
  namespace: 'myCheckIn',
  state: {} as PagedResult<CheckInApplication>,
  effects: {
    // Several pages can be fetched in one request by enlarging the page: pages = 3 asks for 45
    // rows.
    async getMyCheckInList({ page, pages = 1, status }: { page: number; pages?: number; status: string }, fx) {
      const query = { PageIndex: page, PageSize: 15 * pages, ApplyStatus: status, ParkID: currentPark().ParkID }
      await fx.page(() => checkinService.getMyCheckIn(query), { pages })
    },
  },
})

/** One of them. */
const myCheckInDetail = app.model({
  namespace: 'myCheckInDetail',
  state: {} as { MyCheckinDetail?: CheckInApplication; realName?: string; pictureData?: AttachRecord[] },
  effects: {
    // Waits for both, so that the user is loaded before the name is selected and one input sets
    // application and name together. If either fails, neither is set.
    async getMyCheckInDetail({ data }: { data: Id }, fx) {
      const [MyCheckinDetail] = await Promise.all([
        checkinService.getMyCheckInDetail(data),
        fx.put({ type: 'user/getCurrentUser' }),
      ])
      fx.input({ MyCheckinDetail, realName: fx.select('user')?.RealName })
    },
    // No answer becomes an empty list, which the page treats as having no pictures.
    async getMyCheckInPicture({ data }: { data: { BindTableName: string; BindTableID: Id } }, fx) {
      fx.input({ pictureData: (await filePictureService.getAll(data)) ?? [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myCheckIn: typeof myCheckIn
    myCheckInDetail: typeof myCheckInDetail
  }
}
