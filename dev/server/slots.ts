import type { ResourceSlot } from '../../src/services/resource'
import { returnDiscounts } from './discounts'
import { cancelInvoice } from './invoice'
import { STATUS } from './orderStatus'
import type { Store } from './seed'
import { DAY, minutesOf, now } from './seed/dates'
import type { StoredOrder } from './seed/records'
import type { StoredResource } from './seed/resources'

const HALF_HOUR = 30

/** Free, booked, and not to be had. */
const SLOT = { free: 0, booked: 1, closed: 4 }

/** With these an order keeps its half hours, also while nobody has granted the refund. */
const HOLDING = [STATUS.check, STATUS.unpaid, STATUS.complete, STATUS.unused, STATUS.refunding, STATUS.refused]

/** How long an order waits for its payment, in seconds. */
const TIME_TO_PAY = 30 * 60

const timeOf = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map(part => String(part).padStart(2, '0')).join(':')
const nextDay = (day: string) => new Date(Date.parse(`${day}T00:00:00Z`) + DAY * 60_000).toISOString().slice(0, 10)

const secondsSince = ({ InputTime }: StoredOrder) => Math.floor((Date.now() - Date.parse(InputTime)) / 1000)

export const secondsToPay = (order: StoredOrder): number => Math.max(0, TIME_TO_PAY - secondsSince(order))

/** As if somebody else had changed it, or time had passed: takes the fields that differ, and the `ID`. */
export const changeOrder = ({ orders }: Store, { ID, ...fields }: Partial<StoredOrder>) =>
  Object.assign(orders.find(order => order.ID === ID) ?? {}, fields)

/** Notes what has happened to an order, newest first. */
export function logStep({ orderLogs }: Store, { ID }: StoredOrder, Operate: string) {
  orderLogs.unshift({ orderID: ID, Operate, InputTime: now() })
}

export function cancelOrder(store: Store, order: StoredOrder) {
  order.OrderStatus = STATUS.cancelled
  returnDiscounts(store, order)
  cancelInvoice(store, order)
}

/**
 * What time alone does. Nobody has paid: the half hours are free again, though not within the minute in which a payment
 * may still be under way. The booked time is over: the person can say how it was.
 */
export function settleOrders(store: Store) {
  for (const order of store.orders) {
    if (order.OrderStatus === STATUS.unpaid && secondsSince(order) > TIME_TO_PAY + 60) {
      cancelOrder(store, order)
      logStep(store, order, '超时未支付，订单已自动取消。')
    } else if (order.OrderStatus === STATUS.unused && order.EndDate < now()) {
      Object.assign(order, { OrderStatus: STATUS.complete, CommentStatus: 2 })
      logStep(store, order, '您的订单已完成，欢迎评价。')
    }
  }
}

/** The orders that keep a resource, or a part of it, from others. */
export function heldOrders(store: Store, { ID }: StoredResource): StoredOrder[] {
  settleOrders(store)
  return store.orders.filter(order => order.ResourceID === ID && HOLDING.includes(order.OrderStatus))
}

/** The half hours of a day from the first price period to the last. */
export function slotsOf(store: Store, resource: StoredResource, day: string): ResourceSlot[] {
  const { ID, periods, closed } = resource
  const held = heldOrders(store, resource)
  const open = Math.min(...periods.map(({ StartTime }) => minutesOf(StartTime)))
  const close = Math.max(...periods.map(({ EndTime }) => minutesOf(EndTime)))
  const slots: ResourceSlot[] = []
  for (let minutes = open; minutes < close; minutes += HALF_HOUR) {
    const time = timeOf(minutes)
    const ItemCode = `${day}T${time}:00`
    const end = minutes + HALF_HOUR
    const EndTime = end < DAY ? `${day}T${timeOf(end)}:00` : `${nextDay(day)}T00:00:00`
    const order = held.find(({ StartDate, EndDate }) => StartDate < EndTime && EndDate > ItemCode)
    slots.push({
      ItemID: ID * 100 + minutes / HALF_HOUR,
      ItemCode,
      EndTime,
      Status: order ? SLOT.booked : closed.includes(time) ? SLOT.closed : SLOT.free,
      ...(order && {
        OrderID: order.ID,
        Order: { ContactPerson: order.ContactPerson, ContactMobile: order.ContactMobile },
      }),
    })
  }
  return slots
}

/** Whether every half hour of a span can be had. A span of the whole day asks whether anything is left of it. */
export function isFree(store: Store, resource: StoredResource, start: string, end: string): boolean {
  const slots = slotsOf(store, resource, start.slice(0, 10))
  const first = slots[0]?.ItemCode ?? ''
  const last = slots.at(-1)?.EndTime ?? ''
  const isSlotFree = ({ Status }: ResourceSlot) => Status === SLOT.free
  const until = end.includes('T23:59') ? `${nextDay(end.slice(0, 10))}T00:00:00` : end
  if (start < first && until >= last) return slots.some(isSlotFree)
  return (
    start >= first &&
    until <= last &&
    slots.filter(slot => slot.ItemCode < until && slot.EndTime > start).every(isSlotFree)
  )
}
