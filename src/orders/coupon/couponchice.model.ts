import { app, type Id } from '@/corekit'
import { couponService, type Coupon } from '@/services/coupon'
import { currentPark } from '@/session/park'
import { NO_PICKS, withHeld, type CouponSelection, type Picks } from './selection'

interface CouponChoice extends Picks {
  /** What the order costs that was asked about last. */
  orderAmount?: number
  /** For the order that the form shows, and those that it may not use. */
  couponData?: Coupon[]
  unUseCouponData?: Coupon[]
}

interface Order {
  sceneCode: string
  orderAmount: number
  held: CouponSelection | null | undefined
}

/** The person's coupons for one order. */
const couponchice = app.model({
  namespace: 'couponchice',
  state: { ...NO_PICKS } as CouponChoice,
  effects: {
    async getMemberOrderUseCoupon({ sceneCode, orderAmount, held }: Order, fx) {
      fx.input({ orderAmount })
      const query = { ParkID: currentPark().ParkID as Id, status: 1 as const, sceneCode, orderAmount }
      const [couponData, unUseCouponData] = await Promise.all([
        couponService.getMemberOrderUseCoupon({ ...query, isCanUse: true, pageSize: 500 }),
        couponService.getMemberOrderUseCoupon({ ...query, isCanUse: false }),
      ])
      // The amount may have changed meanwhile.
      if (fx.state.orderAmount !== orderAmount) return
      fx.input({ couponData: withHeld(couponData || [], held, orderAmount), unUseCouponData: unUseCouponData || [] })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    couponchice: typeof couponchice
  }
}
