/*
 * Holds the fixed tables behind the coupon tabs, and takes a person from a coupon to the place
 * where it can be spent. The order of couponStatusTabs matters: MyCouponPage and the mycoupon
 * model both take its first entry as the unused coupons. spendCoupon looks up the scene of a
 * coupon in PATHS and leaves the navigation to its caller.
 */
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, type TrackingEvent } from '@/corekit'
import type { Coupon } from '@/services/coupon'

interface SceneTab {
  readonly title: string
  /** Empty for all. */
  readonly scenceCode: string
  readonly event: TrackingEvent
}

/** What coupons are for. */
export const couponSceneTabs: readonly SceneTab[] = [
  { title: '全部', scenceCode: '', event: TrackingEvents.couponAllView },
  { title: '通用', scenceCode: 'ALL', event: TrackingEvents.couponCurrencyView },
  { title: '临时停车', scenceCode: 'TEMPORARY_STOP', event: TrackingEvents.couponTemporaryParkingView },
  { title: '车位充值', scenceCode: 'LONGTERM_RECHARGE', event: TrackingEvents.couponParkingSpaceRechargeView },
  { title: '会议室', scenceCode: 'MEETINGROOM', event: TrackingEvents.couponRoomView },
  { title: '场地', scenceCode: 'YARD', event: TrackingEvents.couponFieldView },
  { title: '工位', scenceCode: 'STATION', event: TrackingEvents.couponStationView },
  { title: '广告位', scenceCode: 'ADSENSE', event: TrackingEvents.couponAdvertisingSpaceView },
]

interface StatusTab {
  readonly title: string
  /**
   * Sent to the server as the status to filter by, so it is independent of the position in the
   * table: the tab at index 0 has state 1.
   */
  readonly state: number
  readonly event: TrackingEvent
}

/** What has become of a coupon that somebody holds or held. */
export const couponStatusTabs: readonly StatusTab[] = [
  { title: '未使用', state: 1, event: TrackingEvents.couponNotUseView },
  { title: '已使用', state: 2, event: TrackingEvents.couponAlreadyUseView },
  { title: '已过期', state: 3, event: TrackingEvents.couponExpireView },
  { title: '已停用', state: 4, event: TrackingEvents.couponStopUseView },
  { title: '已转赠', state: 5, event: TrackingEvents.couponGiveView },
]

/** Where a coupon can be used, beneath the page that shows it. Parking has no page here. */
const PATHS: Partial<Record<string, string>> = {
  ALL: '/service',
  MEETINGROOM: 'resource/room/3',
  YARD: 'resource/room/6',
  STATION: 'resource/position/2',
  ADSENSE: 'resource/position/4',
}

/**
 * The path goes to the caller's goTo, so a coupon for YARD leads to goTo('resource/room/6'). For
 * TEMPORARY_STOP there is no entry in PATHS: the tap is tracked, but goTo isn't called and the
 * person stays where they are.
 */
export function spendCoupon({ SceneCode = '' }: Coupon, goTo: (path: string) => void): void {
  setEventWithLabel(TrackingEvents.couponUse)
  const path = PATHS[SceneCode]
  if (path) goTo(path)
}
