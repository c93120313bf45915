import { keptList } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { ResourceOrderStatus } from '../orderStatus'

const MOST = 50

/** So long the phone may still take the money, in milliseconds. How a payment ended it doesn't always tell. */
const MOST_PAYING = 15 * 60_000

interface Payment {
  ID: number
  begunAt: number
}

/**
 * The orders that the phone has reported as paid, and the payments that it has been asked for. They outlive the app and the
 * sign-in: whoever comes back must not pay twice, nor for an order that is closed.
 */
const paid = keptList<number>('paidOrders', MOST)
const begun = keptList<Payment>('begunPayments', MOST)

const underWay = () => begun.read().filter(({ begunAt }) => Date.now() - begunAt < MOST_PAYING)

/** The phone is asked for the money of an order. What this gives is told how that ended. */
export function beginPayment(ID: number): (isPaid: boolean) => void {
  const begunAt = Date.now()
  begun.write([...underWay(), { ID, begunAt }])
  return isPaid => {
    const payments = underWay()
    const ended = payments.findIndex(payment => payment.ID === ID && payment.begunAt === begunAt)
    begun.write(payments.filter((_, i) => i !== ended))
    if (isPaid) paid.write([...paid.read(), ID])
  }
}

/** Whether the phone has reported an order as paid of whose money the server hasn't heard yet. */
export const isToBeConfirmed = ({ ID, OrderStatus }: ResourceOrder): boolean =>
  OrderStatus === ResourceOrderStatus.UNPAID && paid.read().includes(ID)

/** Whether an order waits for its money. */
export const isUnpaid = (order: ResourceOrder): boolean =>
  order.OrderStatus === ResourceOrderStatus.UNPAID && !isToBeConfirmed(order)

/** Whether the app may close an order by itself: not while nobody knows whether the phone has taken the money. */
export const mayBeClosed = (order: ResourceOrder): boolean =>
  isUnpaid(order) && !underWay().some(({ ID }) => ID === order.ID)
