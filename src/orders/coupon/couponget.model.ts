/*
 * Pages through the coupons on offer and claims one of them for the signed-in user, then marks it
 * as claimed in the list already loaded.
 */
import '@/session/user.model'
import { app, type ListState, type PageRequest } from '@/corekit'
import { couponService, type Coupon, type CouponClaim } from '@/services/coupon'

interface CouponOffers extends ListState {
  Items?: Coupon[]
}

interface Claiming {
  data: Pick<CouponClaim, 'CouponID' | 'BindInfos'>
  gainSuccess: () => void
}

/** The coupons that the park offers. */
const couponget = app.model({
  namespace: 'couponget',
  state: {} as CouponOffers,
  effects: {
    async couponGetListPage({ data, pages }: { data: PageRequest; pages?: number }, fx) {
      await fx.page(() => couponService.getPaged(data), { pages })
    },
    async gainCoupon({ data, gainSuccess }: Claiming, fx) {
      // Awaited first, because the claim needs the ID and name of the user, which may not be
      // loaded yet.
      await fx.put({ type: 'user/getCurrentUser' })
      const { ID, UserName } = fx.select('user') ?? {}
      // Without a user, or when the service doesn't confirm, the list stays as it is and
      // gainSuccess isn't called.
      if (!ID || !(await couponService.gainCoupon({ ...data, Users: [{ ID, UserName, Num: 1 }] }))) return
      // True at once, whatever becomes of the next look at the list.
      const claimed = (coupon: Coupon) => ({ ...coupon, HaveGetNum: (coupon.HaveGetNum ?? 0) + 1, IsHaveNotUse: true })
      fx.input({ Items: fx.state.Items?.map(coupon => (coupon.ID === data.CouponID ? claimed(coupon) : coupon)) })
      gainSuccess()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    couponget: typeof couponget
  }
}
