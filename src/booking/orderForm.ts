import { Refusal, setEventWithLabel, type Fx, type Id } from '@/corekit'
import type { CouponSelection } from '@/orders/coupon/selection'
import type { Ordering } from '@/orders/ordering'
import { keepOrClose, type PlacedOrder } from '@/orders/pay/orderPayback.model'
import { resourceOrderService, type ResourceOrder, type ResourceOrderRequest } from '@/services/resource'
import { bookingEvents } from './bookingEvents'

/** What an order form knows of the order that it has made. */
export interface Placed extends Ordering {
  placed?: PlacedOrder
  /** An order is under way. While people wait for it, the form stays as it is. */
  isOrdering?: boolean
  couponSelect?: CouponSelection | null
}

/** For the models of the order forms. */
export const placedEffects = {
  /** The order may have been paid or closed elsewhere. */
  async readPlaced(_: object, fx: Fx<Placed>) {
    const { placed } = fx.state
    if (!placed) return
    const order = await resourceOrderService.get(placed.order.ID)
    if (fx.state.placed === placed) fx.input({ placed: order && { ...placed, order } })
  },
}

/** Gets the order that a form has made, or had made before, and whether the form has made no other since. */
export type AfterOrder = (order: ResourceOrder, isNew: boolean, isLatest: boolean) => void

/** The page of an order form. */
interface OrderForm {
  /** Of the booked resource. */
  readonly kind: Id
  showPayActionSheet(order: ResourceOrder, isLatest: boolean): void
}

export const afterOrder =
  (form: OrderForm): AfterOrder =>
  (order, isNew, isLatest) => {
    if (isNew) setEventWithLabel(bookingEvents(form.kind).submit)
    form.showPayActionSheet(order, isLatest)
  }

/** Milliseconds after which people are told that no answer has come, and may order something else. */
const PATIENCE = 30_000

/** For the button of an order form: ends with the order, or when people may order something else. */
export const whileOrdering = (order: PromiseLike<void>): Promise<void> =>
  Promise.race([order, new Promise<void>(resolve => setTimeout(resolve, PATIENCE))])

/**
 * Of the orders that say the same, the one that counts: the latest, or whichever the server has taken since. They may come
 * from several forms, since people leave one that gets no answer and begin anew.
 */
const counting = new Map<string, Promise<void>>()

/** Makes the order of a form, unless it has made the same before. */
export async function placeOrder(
  fx: Fx<Placed>,
  request: ResourceOrderRequest,
  after: AfterOrder,
  send: (request: ResourceOrderRequest) => Promise<ResourceOrder | undefined>,
): Promise<void> {
  const { placed, couponSelect: coupons } = fx.state
  const words = JSON.stringify(request)
  const order = async () => {
    const kept = placed && (await keepOrClose(placed, request))
    const order = kept?.order ?? (await send(request))
    // A mere "no" is an answer as well.
    if (!order?.ID) throw new Refusal('预订失败，请稍后重试')
    // One that ends late doesn't take the place of what was ordered since,
    const isLatest = fx.state.isOrdering || fx.state.ordering === ordering
    // unless that was the same, and has been refused because of this one.
    const isOnlyOne = fx.state.placed === placed && !counting.has(words)
    if (isLatest || isOnlyOne) fx.input({ placed: kept ?? { order, request, coupons } })
    counting.set(words, ordering)
    after(order, !kept, isLatest)
  }
  const end = order()
  const ordering = new Promise<void>(resolve => {
    const timer = setTimeout(resolve, PATIENCE)
    const stop = () => {
      clearTimeout(timer)
      resolve()
    }
    end.then(stop, stop)
  }).then(() => fx.input({ isOrdering: false }))
  fx.input({ ordering, isOrdering: true })
  counting.set(words, ordering)
  await end.catch((error: unknown) => {
    const isCounting = counting.get(words) === ordering
    if (isCounting) counting.delete(words)
    // Of two orders that say the same, the server refuses the one since it has taken the other.
    if (isCounting && fx.state.ordering === ordering) throw error
  })
}
