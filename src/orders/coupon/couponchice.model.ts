import { app, type Id } from '@/corekit'
import { couponService, type Coupon } from '@/services/coupon'
import { currentPark } from '@/session/park'
import { readBetweenOrders } from '../pay/orderPayback.model'
import { NO_PICKS, withHeld, type OrderForm, type Picks } from './selection'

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
  /** Gives it as it is at that moment. */
  form: () => OrderForm
}

/** The person's coupons for one order. */
const couponchice = app.model({
  namespace: 'couponchice',
  state: { ...NO_PICKS } as CouponChoice,
  effects: {
    async getMemberOrderUseCoupon({ sceneCode, orderAmount, form }: Order, fx) {
      fx.input({ orderAmount })
      const query = { ParkID: currentPark().ParkID as Id, status: 1 as const, sceneCode, orderAmount }
      const read = () =>
        Promise.all([
          couponService.getMemberOrderUseCoupon({ ...query, isCanUse: true, pageSize: 500 }),
          couponService.getMemberOrderUseCoupon({ ...query, isCanUse: false }),
        ])
      const [couponData, unUseCouponData] = await readBetweenOrders(form, read)
      // The amount may have changed meanwhile.
      if (fx.state.orderAmount !== orderAmount) return
      fx.input({
        couponData: withHeld(couponData || [], form().held, orderAmount),
        unUseCouponData: unUseCouponData || [],
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    couponchice: typeof couponchice
  }
}
