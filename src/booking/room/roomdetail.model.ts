/*
 * Loads what the page of one room shows: the resource, its price range and its pictures. The loads
 * start together and fill separate fields, so each part can appear as soon as it is there. Price
 * and pictures fail silently, the resource itself does not.
 */
import { ResourceType } from 'components/resource/kinds'
import { app, type Id } from 'corekit'
import { filePictureService } from 'services/file'
import {
  resourceResourceService,
  resourceRoomIndexService,
  type Resource,
  type ResourceStatusQuery,
} from 'services/resource'
import { priceRange } from '../rules/prices'

interface RoomDetailState {
  detail?: Resource
  /** "30-80元"; only meeting rooms and sites have one. */
  roomPrice?: string
  /** Stored paths. */
  pictures?: string[]
  pictureSrc?: string
}

/**
 * Two different IDs: detailid finds the resource and its prices, roomid its pictures.
 */
interface OpenedRoom {
  detailid: Id
  roomid: Id
  params: ResourceStatusQuery
}

/**
 * Numbers, so the type from the query is converted before it is looked up.
 */
const PRICED: number[] = [ResourceType.MEETING, ResourceType.SQUARE]

/** Without its price or its pictures a room can still be read about and booked. */
const silently = () => undefined

const roomdetail = app.model({
  namespace: 'roomdetail',
  state: {} as RoomDetailState,
  effects: {
    initPage({ data }: { data: OpenedRoom }, fx) {
      const { detailid, roomid, params } = data
      fx.put({ type: 'getResourceDetailAction', id: detailid, params })
      if (PRICED.includes(Number(params.ResourceType))) {
        fx.put({ type: 'getResourceRoomDetailAction', data: detailid, fail: silently })
      }
      fx.put({ type: 'getPictureAction', data: roomid, fail: silently })
    },
    async getResourceDetailAction({ id, params }: { id: Id; params: ResourceStatusQuery }, fx) {
      const { Items } = await resourceResourceService.getResourceDetail(id, params)
      // An empty or missing list leaves detail undefined.
      fx.input({ detail: (Items || [])[0] })
    },
    async getResourceRoomDetailAction({ data }: { data: Id }, fx) {
      const { TimePrice } = await resourceRoomIndexService.getMeetingRoomByResource(data)
      fx.input({ roomPrice: priceRange(TimePrice) })
    },
    async getPictureAction({ data }: { data: Id }, fx) {
      const room = { BindTableName: 'KXRoom', BindTableID: data }
      // The list comes first and the cover after it, so if the list fails the cover isn't asked
      // for.
      fx.input({ pictures: await filePictureService.getPictureUrls(room) })
      const cover = { ...room, BindTableID: Number(data), key: Date.now(), FileUsage: 1 }
      fx.input({ pictureSrc: await filePictureService.getPictureUrl(cover) })
    },
  },
})

declare module 'corekit' {
  interface Models {
    roomdetail: typeof roomdetail
  }
}
