import '@/session/user.model'
import { app, Refusal, type Id, type ListState, type PageRequest, type PickerEntry } from '@/corekit'
import { couponService, type Coupon, type CouponGift } from '@/services/coupon'
import { memberService } from '@/services/member'
import { validCertifies } from '@/session/currentCertify'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { askAsPerson } from '@/session/stillWanted'
import { couponStatusTabs } from './couponScenes'

interface OwnCoupons extends ListState {
  Items?: Coupon[]
  /** What is being given away. */
  giftCoupon?: Coupon
  /** Who can get it; absent until they have come. */
  certifyMemberArr?: PickerEntry[]
  /** The account that is to get it. */
  certigyMemberName?: Id
  /** How many, as typed. */
  selectCouponGiftNum?: string
}

const MOST = 1000

/** The person's own coupons, and the gift of some of them to a colleague. */
const mycoupon = app.model({
  namespace: 'mycoupon',
  state: {} as OwnCoupons,
  effects: {
    async mycouponGetListPage({ data, pages }: { data: PageRequest; pages?: number }, fx) {
      await fx.page(() => couponService.getMyCoupon(data), { pages })
    },
    /** Some of them may be gone since the list was read. */
    async readGift(_, fx) {
      const { giftCoupon } = fx.state
      if (!giftCoupon) return
      const query = { PageIndex: 1, PageSize: MOST, status: couponStatusTabs[0]!.state, ParkID: currentPark().ParkID }
      const { Items } = await couponService.getMyCoupon(query)
      const left = (Items || []).find(({ CouponID }) => CouponID === giftCoupon.CouponID)
      fx.input({ giftCoupon: left ?? { ...giftCoupon, Num: 0, DetailIDs: [] } })
    },
    /** Without a company the server would name the staff of every other one. */
    async getstaffmanagerList(_, fx) {
      const member = await askAsPerson(() => ownMember(fx))
      const [certify] = validCertifies(member)
      if (!certify) {
        fx.input({ certifyMemberArr: [], certigyMemberName: undefined })
        return
      }
      const { Items } = await memberService.getStaffCertify({
        pageIndex: 1,
        PageSize: MOST,
        CertifyStatus: 1,
        CompanyID: certify.CompanyID,
        key: '',
        ParkID: currentPark().ParkID,
      })
      const accounts = (Items || []).flatMap(({ Account }) => (Account ? [Account] : []))
      const isOther = ({ ID }: { ID?: Id }) => ID !== member?.AccountID
      const [first] = accounts
      fx.input({
        certifyMemberArr: accounts
          .filter(isOther)
          .map(({ ID, RealName }) => ({ label: RealName ?? '', value: ID ?? 0 })),
        certigyMemberName: first && isOther(first) ? first.ID : undefined,
      })
    },
    async givenCoupon({ data, successCall }: { data: CouponGift; successCall: () => void }) {
      if (await couponService.givenCoupon(data, { ParkID: currentPark().ParkID })) successCall()
      else throw new Refusal('转赠失败，请稍后重试')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    mycoupon: typeof mycoupon
  }
}
