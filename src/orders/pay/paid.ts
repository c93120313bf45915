import { storedList } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { ResourceOrderStatus } from '../orderStatus'

/**
 * The orders that the phone has reported as paid. They outlive the app and the sign-in: whoever comes back must not pay
 * twice.
 */
const KEY = 'paidOrders'
const MOST = 50

const paidOrders = () => storedList<number>(KEY) ?? []

/** Payments that the phone has been asked for, until it tells how they ended. Of some it never does. */
const underWay = new Set<{ ID: number }>()

/** The phone is asked for the money of an order. What this gives is told how that ended. */
export function beginPayment(ID: number): (isPaid: boolean) => void {
  const payment = { ID }
  underWay.add(payment)
  return isPaid => {
    underWay.delete(payment)
    if (isPaid) localStorage.setItem(KEY, JSON.stringify([...paidOrders(), ID].slice(-MOST)))
  }
}

/** Whether the phone has reported an order as paid of whose money the server hasn't heard yet. */
export const isToBeConfirmed = ({ ID, OrderStatus }: ResourceOrder): boolean =>
  OrderStatus === ResourceOrderStatus.UNPAID && paidOrders().includes(ID)

/** Whether an order waits for its money. */
export const isUnpaid = (order: ResourceOrder): boolean =>
  order.OrderStatus === ResourceOrderStatus.UNPAID && !isToBeConfirmed(order)

/** Whether the app may close an order by itself: not while nobody knows whether the phone has taken the money. */
export const mayBeClosed = (order: ResourceOrder): boolean =>
  isUnpaid(order) && ![...underWay].some(({ ID }) => ID === order.ID)
