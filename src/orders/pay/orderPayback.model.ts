import { aliPay, app, PayWay, wechatPay, type Id, type Payment } from '@/corekit'
import { cashPayService } from '@/services/cash'
import { resourceOrderService, type ResourceOrder, type ResourceOrderRequest } from '@/services/resource'
import { currentPark } from '@/session/park'
import type { CouponSelection } from '../coupon/selection'
import { closing } from '../orderRules'
import { ResourceOrderStatus } from '../orderStatus'
import { payRequest } from './payRequest'

interface Paying {
  payway: PayWay
  order: ResourceOrder
  discountAmount?: number
  /** Both get the address of the page that follows, beneath the one that paid. */
  paysuccess: (route: string) => void
  payerr: (route: string) => void
}

export const isUnpaid = ({ OrderStatus }: ResourceOrder): boolean => OrderStatus === ResourceOrderStatus.UNPAID

/** Orders whose money the phone takes or has taken. The server may hear of it later. */
const paying = new Set<Id>()
const paid = new Set<Id>()

export const isPaid = (ID: Id): boolean => paid.has(ID)

/** An order that a form has made, and what the form said then. */
export interface PlacedOrder {
  readonly ID: Id
  readonly request: ResourceOrderRequest
  /** What it holds of the person's coupons until it is paid or closed. */
  readonly coupons?: CouponSelection | null
}

/**
 * The order that a form has made before, as long as the form still says the same and nobody has paid it: then it is done,
 * and the form makes another one. Any other unpaid one is closed: it would keep what it has booked, and its coupons and
 * points, from the order that takes its place.
 */
export async function heldOrder({ ID, request }: PlacedOrder, wanted: ResourceOrderRequest) {
  const order = await resourceOrderService.get(ID)
  if (isPaid(ID) || !isUnpaid(order)) return undefined
  if (JSON.stringify(request) === JSON.stringify(wanted)) return order
  if (!paying.has(order.ID)) await resourceOrderService.orderOperate(closing(ID))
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
    async apppay({ payway, order, discountAmount, paysuccess, payerr }: Paying) {
      const pay = ways[payway]
      if (!pay) return
      const record = payRequest(order, currentPark().ParkID, discountAmount)
      paying.add(order.ID)
      // A payment that failed and one that was cancelled end alike: the order still waits for its money.
      const payment = await pay(record, 1, payway).catch((): Payment | undefined => undefined)
      if (payment) {
        paid.add(order.ID)
        paysuccess(`resourcePaySucceed/${payment.id}?bindTableID=${payment.id}&payWay=${payment.payWay}`)
      } else {
        paying.delete(order.ID)
        payerr(`resourcePayErr/${record.BindTableID}/err`)
      }
    },
  },
})

declare module '@/corekit' {
  interface Models {
    orderPayback: typeof orderPayback
  }
}
