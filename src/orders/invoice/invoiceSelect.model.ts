/*
 * Holds the titles that the choice page lists, together with its search text and the marked title.
 * Loading reads the search text from the state, not from the action, so the text has to be stored
 * before a page is asked for. The kind comes with each action instead.
 */
import { readIfThere } from '@/components/readIfThere'
import { app, type Id, type ListState } from '@/corekit'
import { cashInvoiceService, type InvoiceTitle } from '@/services/cash'
import { currentPark } from '@/session/park'
import { loadOwnPage } from '../ownPage'
import type { InvoiceType } from './invoiceKinds'

interface TitleChoice extends ListState {
  readonly Items?: InvoiceTitle[]
  /** Search text. */
  readonly key?: string
  /** The marked title. */
  readonly item?: InvoiceTitle
}

/** The person's saved invoice titles of one kind, to choose from. */
const invoiceSelect = app.model({
  namespace: 'invoiceSelect',
  state: {} as TitleChoice,
  effects: {
    /** Tells when a chosen title has been deleted meanwhile. */
    async checkTitle({ ID, onGone }: { ID: Id; onGone: () => void }) {
      // An empty answer means the title is gone; when one is found, nothing is called and the
      // state stays as it was.
      if (!(await readIfThere(cashInvoiceService.getInvoiceDetail<InvoiceTitle>(ID)))) onGone()
    },
    async invoiceTitleGetPaged({ index, invoiceType }: { index: number; invoiceType: InvoiceType }, fx) {
      // Before anything has been searched for, the key is sent as an empty string.
      const { key = '' } = fx.state
      // No count of pages is passed on, so each call asks for a single page of 15.
      await loadOwnPage(fx, bindTableID =>
        cashInvoiceService.getInvoice<InvoiceTitle>({
          bindTableID,
          pageIndex: index,
          key,
          invoiceType,
          pageSize: 15,
          bindTableName: 'KXResource',
          parkID: currentPark().ParkID,
        }),
      )
    },
  },
})

declare module '@/corekit' {
  interface Models {
    invoiceSelect: typeof invoiceSelect
  }
}
