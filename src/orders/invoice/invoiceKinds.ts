/** What an invoice is, as `InvoiceTypeID` of titles and invoices. */
export const InvoiceType = { COMMONINVOICE: 1, SPECIALLYINVOICE: 2, PERSONINVOICE: 3 } as const
/**
 * Shares its name with the constant, so one import can serve for the values and for the type 1 | 2
 * | 3.
 */
export type InvoiceType = (typeof InvoiceType)[keyof typeof InvoiceType]

/** Whom it is made out to. */
export const InvoiceSubject = { COMPANY: 1, PERSON: 2 } as const
export type InvoiceSubject = (typeof InvoiceSubject)[keyof typeof InvoiceSubject]

interface Option<Value> {
  label: string
  value: Value
}

/** For companies. */
export const invoiceTypeOptions: Option<InvoiceType>[] = [
  { label: '增值税专用发票', value: InvoiceType.SPECIALLYINVOICE },
  { label: '增值税普通发票', value: InvoiceType.COMMONINVOICE },
]

/**
 * Labels for the two subjects; the values are the ones that subjectOf returns.
 */
export const invoiceSubjectOptions: Option<InvoiceSubject>[] = [
  { label: '公司', value: InvoiceSubject.COMPANY },
  { label: '个人', value: InvoiceSubject.PERSON },
]

/**
 * Only 3 counts as a person. The kinds 1 and 2 give COMPANY, and so do undefined and a number that
 * isn't listed.
 */
export const subjectOf = (kind: number | undefined): InvoiceSubject =>
  kind === InvoiceType.PERSONINVOICE ? InvoiceSubject.PERSON : InvoiceSubject.COMPANY
