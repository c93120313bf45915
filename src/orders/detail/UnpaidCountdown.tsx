import { List } from 'antd-mobile'
import { useEffect, useRef, useState } from 'react'
import { Row } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { durationText } from '../orderRules'
import { isToBeConfirmed, isUnpaid } from '../pay/paid'

interface UnpaidCountdownProps {
  /** The moment at which the time to pay ends; absent once it is over. */
  until: number | undefined
  /** Not beneath another page. */
  isRunning: boolean
  /** The order is to be read again. */
  timeDownOver: () => void
}

const secondsUntil = (moment: number | undefined) => (moment ? Math.max(0, Math.ceil((moment - Date.now()) / 1000)) : 0)

/** How the payment of an order stands for which the server has no money yet. */
export function UnpaidSection({ order, ...countdown }: UnpaidCountdownProps & { order: ResourceOrder }) {
  if (isUnpaid(order)) return <UnpaidCountdown {...countdown} />
  if (!isToBeConfirmed(order)) return null
  return (
    <List mode="card" header="支付信息">
      <Row label="支付状态" value="已支付，等待确认" />
    </List>
  )
}

/** What is left of the time to pay. */
export function UnpaidCountdown({ until, isRunning, timeDownOver }: UnpaidCountdownProps) {
  const [, drawAt] = useState(0)
  const latest = useRef(timeDownOver)
  useEffect(() => {
    latest.current = timeDownOver
  })
  useEffect(() => {
    if (!until || !isRunning) return
    let left = secondsUntil(until)
    const timer = setInterval(() => {
      // Read from the clock: the timers of a page rest while the phone shows another app.
      const seconds = secondsUntil(until)
      drawAt(Date.now())
      // More than before: the phone's clock has been set back, and only the server knows how much is left.
      const isCounting = seconds > 0 && seconds <= left
      left = seconds
      if (isCounting) return
      clearInterval(timer)
      latest.current()
    }, 1000)
    return () => clearInterval(timer)
  }, [until, isRunning])

  return (
    <List mode="card" header="支付信息">
      <Row
        label="支付时间"
        value={
          <>
            <span className="order-amount">{durationText(secondsUntil(until))}</span>(逾期将自动取消)
          </>
        }
      />
    </List>
  )
}
