/*
 * Lists the coupons on offer and those that account 1001 holds. Coupons take their IDs from their
 * place in the table, starting at 601, while held ones name a coupon by that number, so a row put
 * in the middle would make them point to other coupons.
 */
import type { Coupon } from '../../../src/services/coupon'
import { moment } from './dates'

export interface StoredCoupon extends Coupon {
  ID: number
  ParkID: number
  SceneCode: string
  TotalNum: number
  /** Claimed by people who aren't in the list of held ones. */
  HaveGetNum: number
}

/** One coupon in somebody's hand. */
export interface HeldCoupon {
  ID: number
  couponID: number
  accountID: number
  /** 1 unused, 2 used, 4 stopped, 5 given away; those whose time is over count as 3. */
  status: number
  StartTime: string
  EndTime: string
  orderID?: number
}

const SCENES: Record<string, string> = {
  ALL: '通用',
  TEMPORARY_STOP: '临时停车',
  LONGTERM_RECHARGE: '车位充值',
  MEETINGROOM: '会议室',
  YARD: '场地',
  STATION: '工位',
  ADSENSE: '广告位',
}

/** Valid from one day to another, or for so many days from the day of claiming. */
type Validity = [from: number, to: number] | number
type Row = [
  name: string,
  scene: string,
  price: number,
  limit: number,
  validity: Validity,
  total: number,
  claimed: number,
]

const ROWS: Row[] = [
  ['会议室预订满减券', 'MEETINGROOM', 30, 200, [-3, 39], 100, 63],
  ['滨水草坪与多功能厅迎新专享券', 'YARD', 100, 1000, [-1, 98], 60, 16],
  ['新年园区通用券', 'ALL', 15, 0, 30, 500, 410],
  ['共享工位体验券', 'STATION', 50, 300, [-22, 8], 80, 80],
  ['访客临时停车券', 'TEMPORARY_STOP', 10, 0, 7, 200, 90],
  ['车位月租充值券', 'LONGTERM_RECHARGE', 80, 600, [-10, 80], 40, 12],
  ['工位预订立减券', 'STATION', 20, 100, 60, 300, 120],
  ['广告位首订优惠券', 'ADSENSE', 300, 3000, [-5, 85], 30, 4],
  ...Array.from({ length: 6 }, (_, i): Row => {
    // The first of the six is for month 3: price 5, limit 50, 30 days, 5 of 50 claimed. The last
    // is for month 8: price 30, limit 300, 80 days, 40 of 50 claimed.
    return [`会议室${i + 3}月专享券`, 'MEETINGROOM', 5 + i * 5, 50 + i * 50, 30 + i * 10, 50, 5 + i * 7]
  }),
]

const period = (from: number, to: number) => ({ StartTime: moment(from), EndTime: moment(to, '23:59') })

export function seedCoupons() {
  // A single number becomes Duration and leaves StartTime and EndTime out; a pair becomes dates
  // and leaves Duration out.
  const coupons = ROWS.map(([Name, SceneCode, Price, LimitPrice, validity, TotalNum, HaveGetNum], i): StoredCoupon => ({
    ...{ ID: 601 + i, ParkID: 1, Name, SceneCode, SceneName: SCENES[SceneCode] ?? '', Price, LimitPrice },
    ...{ TotalNum, HaveGetNum },
    ...(typeof validity === 'number' ? { Duration: validity } : period(...validity)),
  }))
  // The dates are given by hand, not derived from the coupon. Held coupon 6905 keeps status 1
  // though its time ended twenty days ago, so status alone doesn't tell whether it can be used.
  const held = (ID: number, couponID: number, status: number, from: number, to: number): HeldCoupon => {
    return { ID, couponID, accountID: 1001, status, ...period(from, to) }
  }
  return {
    coupons,
    heldCoupons: [
      held(6901, 607, 1, -4, 56),
      held(6902, 607, 1, -4, 56),
      held(6903, 606, 1, -10, 80),
      held(6904, 603, 2, -40, -10),
      held(6905, 601, 1, -60, -20),
      held(6906, 604, 4, -22, 8),
    ],
  }
}
