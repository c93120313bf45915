import { readIfThere } from '@/components/readIfThere'
import type { Fx, Id, PagedResult } from '@/corekit'
import { cashInvoiceService, cashPayService, type Invoice, type PayMessage } from '@/services/cash'
import { interactiveTopicService, type Topic } from '@/services/interactive'
import { resourceOrderService, type ResourceOrder, type ResourceOrderLog } from '@/services/resource'

/** An order with all that is known of it. */
export interface OrderRecords {
  /** Null when there is none. */
  order?: ResourceOrder | null
  /** The moment at which the time to pay ends, fixed when the order came. */
  payUntil?: number
  /** Newest first. */
  logs?: ResourceOrderLog[]
  comments?: Topic[]
  paymessage?: PayMessage[]
  invoiceMessage?: PagedResult<Invoice>
}

interface ById {
  ID: Id
}

type RecordsFx = Fx<OrderRecords, keyof typeof orderRecordEffects>

const bindingOf = (BindTableID: Id) => ({ BindTableName: 'KXResourceOrder', BindTableID })

/** Without one of its records an order lacks no more than a section. */
export const silently = () => undefined

const put = (fx: RecordsFx, data: OrderRecords) => fx.input(data)

/** For each model of a page that shows an order. */
export const orderRecordEffects = {
  async initPage({ data: { id } }: { data: { id: Id } }, fx: RecordsFx) {
    const order = fx.put({ type: 'getOrderDetailAction', ID: id })
    for (const name of ['OrderLog', 'Comments', 'PayMessage', 'InvoiceMessage'] as const) {
      fx.put({ type: `get${name}Action`, ID: id, fail: silently })
    }
    await order
  },
  async getOrderDetailAction({ ID }: ById, fx: RecordsFx) {
    const order = await readIfThere(resourceOrderService.get(ID))
    const { UnpaidTime = 0 } = order ?? {}
    put(fx, { order, payUntil: UnpaidTime > 0 ? Date.now() + UnpaidTime * 1000 : undefined })
  },
  async getOrderLogAction({ ID }: ById, fx: RecordsFx) {
    put(fx, { logs: await resourceOrderService.getOrderLog(ID) })
  },
  async getCommentsAction({ ID }: ById, fx: RecordsFx) {
    const { Items } = await interactiveTopicService.getPaged(bindingOf(ID))
    put(fx, { comments: Items || [] })
  },
  async getPayMessageAction({ ID }: ById, fx: RecordsFx) {
    put(fx, { paymessage: await cashPayService.getPayMessage(bindingOf(ID)) })
  },
  async getInvoiceMessageAction({ ID }: ById, fx: RecordsFx) {
    put(fx, { invoiceMessage: await cashInvoiceService.getInvoice(bindingOf(ID)) })
  },
}
