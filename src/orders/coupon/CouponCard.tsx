import { ProgressBar } from 'antd-mobile'
import type { CSSProperties, ReactNode } from 'react'
import { formatDate } from '@/corekit'
import type { Coupon } from '@/services/coupon'
import './coupon-card.css'

interface CouponCardProps {
  coupon: Coupon
  /** When it counts; "有效期：" with its days unless said otherwise. */
  validity?: ReactNode
  /** It can't be used, or not any more. */
  isOff?: boolean
  /** It stands among those chosen for an order. */
  isChosen?: boolean
  /** What can be done with it, in the last line. */
  children: ReactNode
}

export const periodText = ({ StartTime, EndTime }: Coupon) => `${formatDate(StartTime)} - ${formatDate(EndTime)}`

const durationText = ({ Duration = 0 }: Coupon) => `有效期：${Duration}天 （自领取日期开始计算）`

const validityText = (coupon: Coupon) => (coupon.StartTime ? `有效期：${periodText(coupon)}` : durationText(coupon))

/** A coupon wherever one is shown: its worth on the stub, what it is for, and its days. */
export function CouponCard({ coupon, validity, isOff, isChosen, children }: CouponCardProps) {
  const { Name, SceneName, Price, LimitPrice } = coupon
  return (
    <article className={`card coupon ${isOff ? 'is-off' : ''} ${isChosen ? 'is-chosen' : ''}`}>
      <div className="coupon-stub">
        <p style={{ '--digits': String(Price).length } as CSSProperties}>
          <strong>{Price}</strong>元
        </p>
        <small>{LimitPrice ? `满${LimitPrice}元可用` : '无门槛'}</small>
      </div>
      <div className="caption coupon-texts">
        <h3 className="item-title one-line">{Name}</h3>
        <p className="one-line">{SceneName}</p>
        <p>{validity ?? validityText(coupon)}</p>
        <footer>{children}</footer>
      </div>
    </article>
  )
}

/** Whether everything has been claimed. Of some offers there is no end. */
export const isSoldOut = ({ HaveGetNum = 0, TotalNum = Infinity }: Coupon) => HaveGetNum >= TotalNum

/** How much of an offer has been claimed. */
export function ClaimedShare({ coupon }: { coupon: Coupon }) {
  const { HaveGetNum = 0, TotalNum = Infinity } = coupon
  const percent = isSoldOut(coupon) ? 100 : (HaveGetNum * 100) / TotalNum
  return (
    <>
      <ProgressBar percent={percent} className="coupon-share" />
      <span>已领取{Math.ceil(percent)}%</span>
    </>
  )
}
