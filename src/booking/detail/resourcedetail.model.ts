import { ResourceType } from '@/components/resource/kinds'
import { app, type Fx, type Id, type PagedResult } from '@/corekit'
import { couponService, type Coupon } from '@/services/coupon'
import { filePictureService } from '@/services/file'
import {
  resourceResourceService,
  resourceRoomIndexService,
  type Resource,
  type ResourceStatusQuery,
} from '@/services/resource'
import { currentPark } from '@/session/park'
import { couponScene } from '../couponScene'
import { enterParkOf } from '../enterParkOf'
import { priceRange } from '../rules/prices'

interface ResourceDetailState {
  /** Null when there is none any more. */
  detail?: Resource | null
  /** "30-80元"; only meeting rooms and sites have one. */
  roomPrice?: string
  /** Stored paths. */
  pictures?: string[]
  pictureSrc?: string
  /** What the park offers for this kind of resource. */
  couponData?: PagedResult<Coupon>
}

interface OpenedResource {
  detailid: Id
  roomid: Id
  params: ResourceStatusQuery
  /** Whether the page offers coupons. */
  discounts: boolean
}

const PRICED: number[] = [ResourceType.MEETING, ResourceType.SQUARE]

/** Without its price, its pictures or its coupons a resource can still be read about and booked. */
const silently = () => undefined

type Tools = Fx<ResourceDetailState, keyof typeof effects>

const effects = {
  async initPage({ data }: { data: OpenedResource }, fx: Tools) {
    const { detailid, roomid, params, discounts } = data
    const detail = fx.put({ type: 'getResourceDetailAction', id: detailid, params })
    if (PRICED.includes(Number(params.ResourceType))) {
      fx.put({ type: 'getResourceRoomDetailAction', data: detailid, fail: silently })
    }
    fx.put({ type: 'getPictureAction', data: roomid, fail: silently })
    await detail
    if (discounts) fx.put({ type: 'couponGetPage', sceneCode: couponScene(params.ResourceType), fail: silently })
  },
  async getResourceDetailAction({ id, params }: { id: Id; params: ResourceStatusQuery }, fx: Tools) {
    const answer = await resourceResourceService.getResourceDetail(id, params)
    const detail = (answer?.Items || [])[0] ?? null
    fx.input({ detail })
    await enterParkOf(detail, fx).catch(silently)
  },
  async getResourceRoomDetailAction({ data }: { data: Id }, fx: Tools) {
    const { TimePrice } = await resourceRoomIndexService.getMeetingRoomByResource(data)
    fx.input({ roomPrice: priceRange(TimePrice) })
  },
  async getPictureAction({ data }: { data: Id }, fx: Tools) {
    const room = { BindTableName: 'KXRoom', BindTableID: data }
    fx.input({ pictures: await filePictureService.getPictureUrls(room) })
    const cover = { ...room, BindTableID: Number(data), key: Date.now(), FileUsage: 1 }
    fx.input({ pictureSrc: await filePictureService.getPictureUrl(cover) })
  },
  async couponGetPage({ sceneCode }: { sceneCode: string }, fx: Tools) {
    const offers = {
      ParkID: currentPark().ParkID,
      sceneCode,
      status: 1,
      isBusinessDetailShow: true,
      IsFilterEndCollar: true,
    }
    fx.input({ couponData: await couponService.getPaged({ ...offers, isContainsAll: true }) })
  },
}

/** A room, site or studio before it is booked. */
const roomdetail = app.model({ namespace: 'roomdetail', state: {} as ResourceDetailState, effects })

/** The same for a work station or an advertising space. */
const positiondetail = app.model({ namespace: 'positiondetail', state: {} as ResourceDetailState, effects })

declare module '@/corekit' {
  interface Models {
    roomdetail: typeof roomdetail
    positiondetail: typeof positiondetail
  }
}
