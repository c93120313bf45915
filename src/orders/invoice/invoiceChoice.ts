import type { InvoiceTitle } from '@/services/cash'
import type { InvoiceSubject, InvoiceType } from './invoiceKinds'

/** What an order form holds of the invoice that is wanted with the order. */
export interface InvoiceChoice {
  /** Whether one is wanted at all. */
  readonly check?: boolean
  readonly comOrPerType?: InvoiceSubject | null
  readonly invoiceType?: InvoiceType | null
  readonly invoice?: InvoiceTitle | null
}

export const NO_INVOICE: InvoiceChoice = { check: false, comOrPerType: null, invoiceType: null, invoice: null }
