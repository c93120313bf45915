import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

/** An offered coupon, or those of one kind that a member holds. */
export interface Coupon {
  /** Of an offer. */
  ID?: number
  /** The offer behind a held coupon. */
  CouponID?: number
  /** Names a held kind when an order is paid. */
  Guid?: string
  Name: string
  SceneName: string
  /** "MEETINGROOM", "YARD", "STATION", "ADSENSE", … */
  SceneCode?: string
  /** Yuan. */
  Price: number
  /** The order amount from which it counts. */
  LimitPrice?: number
  StartTime?: string
  EndTime?: string
  /** Days from the day of claiming, when no period is fixed. */
  Duration?: number
  /** How many were issued, and claimed so far. */
  TotalNum?: number
  HaveGetNum?: number
  /** Whether the member holds an unused one. */
  IsHaveNotUse?: boolean
  /** How many the member holds, and their ids. */
  Num?: number
  DetailIDs?: Id[]
}

export interface CouponClaim {
  CouponID: Id
  Users: { ID: Id; UserName?: string; Num: number }[]
  /** The resource at which it was claimed. */
  BindInfos?: { Name: string; Code: string; ID: Id }
}

export interface CouponGift {
  CouponID: Id
  /** As typed. */
  Num: string
  ReceiverID: Id
  ReceiverName: string
  DetailIDs: Id[]
}

export class CouponService extends HttpService<Coupon> {
  constructor() {
    super('Coupon/Index')
  }

  /** What the member holds and may use for an order, or may not. */
  getMemberOrderUseCoupon(query: {
    ParkID: Id | null
    status: 1
    sceneCode: string
    isCanUse: boolean
    orderAmount: Id
    pageSize?: number
  }): Promise<Coupon[]> {
    return this.httpGet('GetMemberOrderUseCoupon', resolveRequestParams(query))
  }

  getMyCoupon(query: PageRequest): Promise<PagedResult<Coupon>> {
    return this.httpPage('GetMyCoupon', query)
  }

  /** True when it is claimed. */
  gainCoupon(body: CouponClaim): Promise<boolean> {
    return this.httpPost('MemberGetCoupon', body)
  }

  /** True when they are given away. */
  givenCoupon(body: CouponGift, query: PageRequest): Promise<boolean> {
    // `DetailIDs` are those that the person held before.
    const find = async () => {
      const held = (await this.getMyCoupon({ ...query, status: 1, PageIndex: 1, PageSize: 1000 })).Items || []
      const left = held.find(({ CouponID }) => CouponID === Number(body.CouponID))
      return (left?.Num ?? 0) < body.DetailIDs.length ? [true] : []
    }
    return this.httpPost('GivenCoupon', body, { lookUp: { find, place: '我的优惠券' } })
  }

  getMyCouponById(id: Id): Promise<Coupon> {
    return this.get(id)
  }
}

export const couponService = resolveService(CouponService)
