import { aliPay, app, PayWay, wechatPay, type Id, type Payment } from '@/corekit'
import { cashPayService } from '@/services/cash'
import { resourceOrderService, type ResourceOrder, type ResourceOrderRequest } from '@/services/resource'
import { currentPark } from '@/session/park'
import type { CouponSelection } from '../coupon/selection'
import type { Ordering } from '../ordering'
import { closing } from '../orderRules'
import { beginPayment, isUnpaid, mayBeClosed } from './paid'
import { payRequest } from './payRequest'

interface Paying {
  payway: PayWay
  order: ResourceOrder
  discountAmount?: number
  /** Both get the address of the page that follows, beneath the one that paid. */
  paysuccess: (route: string) => void
  payerr: (route: string) => void
}

/** The order that a form has made, and what the form said then. */
export interface PlacedOrder {
  readonly order: ResourceOrder
  readonly request: ResourceOrderRequest
  /** What it holds of the person's coupons until it is paid or closed. */
  readonly coupons?: CouponSelection | null
}

/**
 * A form's own order, as long as it gives way to the next one: whatever it holds, be it time, places, coupons or points,
 * is free for the form.
 */
export const givingWay = (placed: PlacedOrder | undefined): PlacedOrder | undefined =>
  placed && mayBeClosed(placed.order) ? placed : undefined

const saysTheSame = ({ request }: PlacedOrder, wanted: ResourceOrderRequest) =>
  JSON.stringify(request) === JSON.stringify(wanted)

/**
 * A form's own order whose coupons and points are the form's to use. One whose payment may be under way doesn't give way,
 * but neither does it take from the form what that says in the same words: it would be another order then.
 */
export const sharing = (placed: PlacedOrder | undefined, wanted: ResourceOrderRequest): PlacedOrder | undefined =>
  givingWay(placed) ?? (placed && isUnpaid(placed.order) && saysTheSame(placed, wanted) ? placed : undefined)

/**
 * Reads the coupons or points of which a form's order takes some. Nobody can say how many it has taken by then: what comes
 * while one is under way is dropped, and read again after it.
 */
export async function readBetweenOrders<T>(form: () => Ordering, read: () => Promise<T>): Promise<T> {
  const { ordering } = form()
  await Promise.allSettled([ordering])
  const answer = read()
  await Promise.allSettled([answer])
  return form().ordering === ordering ? answer : readBetweenOrders(form, read)
}

/** A form that has made an order is sent again: that is still the one, if it says the same and waits for its money; else it is closed. */
export async function keepOrClose(placed: PlacedOrder, wanted: ResourceOrderRequest): Promise<PlacedOrder | undefined> {
  const order = await resourceOrderService.get(placed.order.ID)
  if (!order || !isUnpaid(order)) return undefined
  if (saysTheSame(placed, wanted)) return { ...placed, order }
  if (mayBeClosed(order)) await resourceOrderService.orderOperate(closing(order.ID))
  return undefined
}

/** The function called decides how the money is taken. */
const ways: Partial<Record<PayWay, typeof aliPay>> = { [PayWay.alipay]: aliPay, [PayWay.wechat]: wechatPay }

/** An order on its way through the payment. */
const orderPayback = app.model({
  namespace: 'orderPayback',
  state: {} as {
    order?: ResourceOrder
    /** The channel by which the server got the money. */
    payWay?: number
  },
  effects: {
    async initPage({ data }: { data: { id: Id } }, fx) {
      fx.input({ order: await resourceOrderService.get(data.id) })
    },
    async getPayWay({ id }: { id: Id }, fx) {
      const [payment] = await cashPayService.getPayMessage({ BindTableName: 'KXResourceOrder', BindTableID: id })
      fx.input({ payWay: payment?.TradeChannelID })
    },
    async readOrder({ ID, callBack }: { ID: Id; callBack: (order: ResourceOrder | undefined) => void }) {
      callBack(await resourceOrderService.get(ID))
    },
    async apppay({ payway, order, discountAmount, paysuccess, payerr }: Paying) {
      const pay = ways[payway]
      if (!pay) return
      const record = payRequest(order, currentPark().ParkID, discountAmount)
      const end = beginPayment(order.ID)
      // A payment that failed and one that was cancelled end alike: the order still waits for its money.
      const payment = await pay(record, 1, payway).catch((): Payment | undefined => undefined)
      end(payment !== undefined)
      if (payment) {
        paysuccess(`resourcePaySucceed/${payment.id}?bindTableID=${payment.id}&payWay=${payment.payWay}`)
      } else payerr(`resourcePayErr/${record.BindTableID}/err`)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orderPayback: typeof orderPayback
  }
}
