import { currentPark } from 'components/park'
import { aliPay, app, PayWay, wechatPay, type Id, type Payment } from 'corekit'
import { resourceOrderService, type ResourceOrder } from 'services/resource'
import { payRequest } from './payRequest'

interface Paying {
  payway: PayWay
  order: ResourceOrder
  discountAmount?: number
  /** Both get the address of the page that follows, beneath the one that paid. */
  paysuccess: (route: string) => void
  payerr: (route: string) => void
}

/** The function called decides how the money is taken. */
const ways: Partial<Record<PayWay, typeof aliPay>> = { [PayWay.alipay]: aliPay, [PayWay.wechat]: wechatPay }

/** An order on its way through the payment. */
const orderPayback = app.model({
  namespace: 'orderPayback',
  state: {} as { order?: ResourceOrder },
  effects: {
    async initPage({ data }: { data: { id: Id } }, fx) {
      fx.input({ order: await resourceOrderService.get(data.id) })
    },
    async apppay({ payway, order, discountAmount, paysuccess, payerr }: Paying) {
      const pay = ways[payway]
      if (!pay) return
      const record = payRequest(order, currentPark().ParkID, discountAmount)
      // A payment that failed and one that was cancelled end alike: the order still waits for its money.
      const paid = await pay(record, 1, payway).catch((): Payment | undefined => undefined)
      if (paid) paysuccess(`resourcePaySucceed/${paid.id}?bindTableID=${paid.id}&payWay=${paid.payWay}`)
      else payerr(`resourcePayErr/${record.BindTableID}/err`)
    },
  },
})

declare module 'corekit' {
  interface Models {
    orderPayback: typeof orderPayback
  }
}
