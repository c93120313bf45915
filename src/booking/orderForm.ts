import { Refusal, setEventWithLabel, type Fx, type Id } from '@/corekit'
import type { CouponSelection } from '@/orders/coupon/selection'
import { isOutdated, keepOrClose, type PlacedOrder } from '@/orders/pay/orderPayback.model'
import { resourceOrderService, type ResourceOrder, type ResourceOrderRequest } from '@/services/resource'
import { bookingEvents } from './bookingEvents'

/** What an order form knows of the order that it has made. */
export interface Placed {
  placed?: PlacedOrder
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

/** Gives what the form says, if that is something else by now than the order, which is then made anew. */
export type AfterOrder = (placed: PlacedOrder, isNew: boolean) => ResourceOrderRequest | undefined

/** The page of an order form. */
interface OrderForm {
  readonly isInFront: boolean
  /** Of the booked resource. */
  readonly kind: Id
  /** What the form says at this moment, as the server takes it. */
  readonly request: ResourceOrderRequest
  /** The same once nothing is missing or wrong; else the person hears of it. */
  checkedRequest(): ResourceOrderRequest | undefined
  showPayActionSheet(order: ResourceOrder): void
}

/** What was changed while the order was under way is ordered as well; then the order is paid. */
export const afterOrder =
  (form: OrderForm): AfterOrder =>
  (placed, isNew) => {
    if (form.isInFront && isOutdated(placed, form.request)) return form.checkedRequest()
    if (isNew) setEventWithLabel(bookingEvents(form.kind).submit)
    form.showPayActionSheet(placed.order)
    return undefined
  }

/** Makes the order of a form, unless it has made the same before. */
export async function placeOrder(
  fx: Fx<Placed>,
  request: ResourceOrderRequest,
  after: AfterOrder,
  send: (request: ResourceOrderRequest) => Promise<ResourceOrder | undefined>,
): Promise<void> {
  const { placed, couponSelect: coupons } = fx.state
  const kept = placed && (await keepOrClose(placed, request))
  const order = kept?.order ?? (await send(request))
  // A mere "no" is an answer as well.
  if (!order?.ID) throw new Refusal('预订失败，请稍后重试')
  const made = kept ?? { order, request, coupons }
  fx.input({ placed: made })
  const changed = after(made, !kept)
  if (changed) await placeOrder(fx, changed, after, send)
}
