import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { TableBinding } from './file'
import { agrees } from './sameRecord'

/** What an invoice is made out to, and its kind. */
interface InvoiceData {
  /** Name of the company or the person. */
  Title?: string
  /** For companies. */
  TaxID?: string
  /** The next four are for special invoices. */
  RegisterAddress?: string
  RegisterTel?: string
  BankName?: string
  BankAccount?: string
  /** 1 common, 2 special, 3 personal. */
  InvoiceTypeID?: number
  /** Text of the kind. */
  InvoiceType?: string
  /** Text of the state. */
  InvoiceStatus?: string
}

/** A saved title. It is bound to "KXResource" and the account of its owner. */
export interface InvoiceTitle extends InvoiceData, TableBinding {
  ID: number
  ParkID?: Id | null
  Company?: string
}

/** The invoice of an order, bound to "KXResourceOrder". */
export interface Invoice extends InvoiceData, TableBinding {
  ID: number
  /** There once it has been issued. */
  InvoiceNo?: string
  /** 0 registered, 1 to be issued, 2 issued, -1 cancelled. */
  InvoiceStatusID?: number
  Subject?: string
  /** Yuan, with tax. */
  TotalAmount?: number
  /** When it was asked for. */
  InputTime?: string
  /** When it was issued. */
  UpdateTime?: string
}

/** What the phone needs to take the payment of an order. */
export interface PayRequest {
  BindTableID: string
  BindTableName: 'KXResourceOrder'
  /** What is due. */
  TotalAmount: number
  Subject: string
  /** For both ways of paying. */
  TradeChannel: 1
  PaymentType: 'APP'
  ParkID: string | null
  /** Kind of the booked resource. */
  OrderType: number
  OrderNO: string
  /** Before any discount. */
  OrderAmount: number
  DiscountAmount: number
}

/** A payment that was made. */
export interface PayMessage {
  /** 1 Alipay, 2 WeChat. */
  TradeChannelID: number
  TotalAmount: number
}

/** Invoices and saved titles lie side by side: the binding in the query tells which are meant. */
export class CashInvoiceService extends HttpService<Invoice | InvoiceTitle> {
  constructor() {
    super('Cash/Invoice')
  }

  getInvoice<Row extends Invoice | InvoiceTitle = Invoice>(query: PageRequest): Promise<PagedResult<Row>> {
    return this.httpPage('GetPaged', query)
  }

  getInvoiceDetail<Row extends Invoice | InvoiceTitle = Invoice>(id: Id): Promise<Row> {
    return this.httpGet(this.resolveUrl('Get', id))
  }

  addITitle(body: Omit<InvoiceTitle, 'ID'>): Promise<InvoiceTitle> {
    const { BindTableName: bindTableName, BindTableID: bindTableID } = body
    const find = async () => {
      const query = { bindTableName, bindTableID, pageIndex: 1, pageSize: 100 }
      const titles = (await this.getInvoice<InvoiceTitle>(query)).Items || []
      return titles.filter(made => agrees(body, made, 'Title', 'InvoiceTypeID', 'TaxID', 'BankAccount'))
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '发票抬头' } })
  }

  modifyITitle({ id, data }: { id: Id; data: Partial<InvoiceTitle> & { id: Id } }): Promise<unknown> {
    return this.put(id, data)
  }

  deleteInvoice(id: Id): Promise<unknown> {
    return this.delete(id)
  }
}

export class CashPayService extends HttpService<PayMessage> {
  constructor() {
    super('Cash/Pay')
  }

  getPayMessage(query: TableBinding): Promise<PayMessage[]> {
    return this.getAll(query)
  }
}

export class CashCashService extends HttpService<InvoiceTitle> {
  constructor() {
    super('Cash/Cash')
  }

  getInvoiceTitle(query: PageRequest): Promise<unknown> {
    return this.httpGet('Get', resolveRequestParams(query))
  }

  getInvoiceTitleDetail(id: Id): Promise<InvoiceTitle> {
    return this.get(id)
  }

  deleteInvoiceTitle(id: Id): Promise<unknown> {
    return this.delete(id)
  }

  addInvoiceTitle(body: Partial<InvoiceTitle>): Promise<unknown> {
    return this.post(body)
  }

  modifyInvoiceTitle(id: Id, body: Partial<InvoiceTitle>): Promise<unknown> {
    return this.put(id, body)
  }
}

export class CashAlipayService extends HttpService {
  constructor() {
    super('Cash/Alipay')
  }

  alipay(body: PayRequest): Promise<unknown> {
    return this.httpPost('AppPay', body)
  }
}

export class CashWxpayService extends HttpService {
  constructor() {
    super('Cash/Wxpay')
  }

  wxpay(body: PayRequest): Promise<unknown> {
    return this.httpPost('AppPay', body)
  }
}

export const cashInvoiceService = resolveService(CashInvoiceService)
export const cashPayService = resolveService(CashPayService)
export const cashCashService = resolveService(CashCashService)
export const cashAlipayService = resolveService(CashAlipayService)
export const cashWxpayService = resolveService(CashWxpayService)
