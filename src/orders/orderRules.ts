import { isPositionType } from '@/components/resource/kinds'
import type { Id } from '@/corekit'
import { getDate } from '@/corekit/format'
import type { OrderOperation, ResourceOrder } from '@/services/resource'
import { OrderCommentStatus, ResourceOrderStatus as Status } from './orderStatus'
import { isUnpaid } from './pay/paid'

const MINUTE = 60 * 1000

/** Milliseconds until then, negative afterwards; nothing without a date. */
export function msUntil(date: string | undefined): number | undefined {
  const moment = getDate(date)
  return moment && moment.getTime() - Date.now()
}

/** Until an order counts as used: what is booked by days with its first day, a room with its last minute. */
export function msUntilOrderTime({ StartDate, EndDate, ResourceType }: ResourceOrder): number | undefined {
  if (!StartDate || !EndDate) return undefined
  return msUntil(isPositionType(ResourceType) ? StartDate : EndDate)
}

const isToBeEvaluated = ({ OrderStatus, CommentStatus }: ResourceOrder) =>
  OrderStatus === Status.COMPLETE && CommentStatus === OrderCommentStatus.EVALUATED

/** Whether a list offers the evaluation: the order has to be over. */
export const canEvaluate = (order: ResourceOrder): boolean =>
  isToBeEvaluated(order) && (msUntilOrderTime(order) ?? 0) < 0

/** Whether a confirmed order that costs nothing can still be cancelled, so many minutes before its start. */
export function canCancelFree(order: ResourceOrder, noResponCancelTime: number | undefined): boolean {
  if (order.OrderStatus !== Status.UNAPPROVAL || order.TotalAmount !== 0 || noResponCancelTime === undefined)
    return false
  return (msUntil(order.StartDate) ?? 0) > noResponCancelTime * MINUTE
}

/** What the detail offers: to close an order or ask for its money, to cancel it, to book again, to pay, to evaluate. */
export type OrderAction = 'close' | 'reorder' | 'evaluate' | 'cancel' | 'pay'

export function orderActions(order: ResourceOrder, noResponCancelTime?: number): OrderAction[] {
  switch (order.OrderStatus) {
    case Status.UNPAID:
      return isUnpaid(order) ? ['close', 'pay'] : []
    case Status.CANCEL:
      return ['reorder']
    case Status.COMPLETE: {
      const last = isToBeEvaluated(order) ? 'evaluate' : 'reorder'
      return (msUntil(order.StartDate) ?? 0) > 0 ? ['close', last] : [last]
    }
    case Status.CHECK:
      return ['cancel']
    default:
      return canCancelFree(order, noResponCancelTime) ? ['cancel'] : []
  }
}

/** Closes an order that nobody has paid. */
export const closing = (OrderID: Id): OrderOperation => {
  return { OrderID, Summary: '', OrderStatus: 'Closed', Operate: '您的订单取消成功。' }
}

/** Days, hours, minutes and seconds; what is 0 is left out. */
export function durationText(seconds: number): string {
  const parts = [
    [Math.floor(seconds / 86400), '天'],
    [Math.floor(seconds / 3600) % 24, '时'],
    [Math.floor(seconds / 60) % 60, '分钟'],
    [seconds % 60, '秒'],
  ] as const
  return parts.map(([count, unit]) => (count ? `${count}${unit}` : '')).join('')
}
