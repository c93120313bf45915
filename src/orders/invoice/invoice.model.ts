/*
 * Keeps three lists of state: a page of invoices, one invoice by its ID, and a page of saved
 * titles. Both list effects build their query with pageQuery, then give loadOwnPage a reader that
 * takes the owner's ID and adds it to that query. The park is read anew for each query, so the
 * next load follows a change of park.
 */
import { app, type Id, type ListState } from '@/corekit'
import { cashInvoiceService, type Invoice, type InvoiceTitle } from '@/services/cash'
import { currentPark } from '@/session/park'
import { loadOwnPage } from '../ownPage'

/**
 * Multiplied when several pages are asked for at once: pages 3 sends a PageSize of 45, while the
 * page index goes out unchanged.
 */
const PAGE_SIZE = 15

interface Invoices extends ListState {
  readonly Items?: Invoice[]
}

interface Page {
  pageIndex: number
  pages?: number
}

/** The server reads the number of the page under one name here and under the other there. */
const pageQuery = ({ pageIndex, pages = 1 }: Page) => ({
  PageIndex: pageIndex,
  pageIndex,
  PageSize: PAGE_SIZE * pages,
  ParkID: currentPark().ParkID,
})

/** The invoices of the person's orders. */
const invoice = app.model({
  namespace: 'invoice',
  state: {} as Invoices,
  effects: {
    // The status is split off because the server takes it as InvoiceStatus; an empty one stands
    // for the tab of all invoices.
    async getInvoiceList({ status, ...page }: Page & { status: string }, fx) {
      const query = { ...pageQuery(page), InvoiceStatus: status, BindTableName: 'KXResourceOrder' }
      await loadOwnPage(fx, OwinID => cashInvoiceService.getInvoice({ ...query, OwinID }), page.pages)
    },
  },
})

const invoiceDetail = app.model({
  namespace: 'invoiceDetail',
  state: {} as { invoiceDetail?: Invoice },
  effects: {
    async getInvoiceDetail({ data }: { data: Id }, fx) {
      // The state is written only after the answer has come, so until then the invoice opened
      // before is still in it.
      fx.input({ invoiceDetail: await cashInvoiceService.getInvoiceDetail(data) })
    },
  },
})

/** The person's saved invoice titles. */
const invoiceTitle = app.model({
  namespace: 'invoiceTitle',
  state: {} as ListState & { readonly Items?: InvoiceTitle[] },
  effects: {
    async getInvoiceTitleList(page: Page, fx) {
      const query = { ...pageQuery(page), BindTableName: 'KXResource' }
      // Titles come through the same call as invoices, told apart by BindTableName, and take their
      // owner as bindTableID instead of OwinID.
      const read = (bindTableID: Id) => cashInvoiceService.getInvoice<InvoiceTitle>({ ...query, bindTableID })
      await loadOwnPage(fx, read, page.pages)
    },
    async invoiceTitleDelete({ params, callback }: { params: Id; callback: () => void }) {
      await cashInvoiceService.deleteInvoice(params)
      // Not reached when the deletion rejects, so the caller can take the callback as success.
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    invoice: typeof invoice
    invoiceDetail: typeof invoiceDetail
    invoiceTitle: typeof invoiceTitle
  }
}
