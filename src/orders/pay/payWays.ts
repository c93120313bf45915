import { PayWay } from '@/corekit'

/** The ways of paying that people choose from. */
export const payWayOptions = [
  { title: '支付宝', icon: 'alipay', payway: PayWay.alipay },
  { title: '微信', icon: 'wechat', payway: PayWay.wechat },
] as const

/** Name of the channel that a payment came by; all that isn't money was taken off by the system. */
export const payWayName = (channel: number | string | undefined): string =>
  payWayOptions.find(({ payway }) => payway === Number(channel))?.title ?? '系统抵扣'
