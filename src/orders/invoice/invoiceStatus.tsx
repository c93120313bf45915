/*
 * Ties the status of an invoice to its tab and to its coloured label. The tabs hold the status as
 * a string, because that is how the lists ask for it, while an invoice carries a number, so the
 * label converts before it looks anything up. The tab's title doubles as the label's text.
 */
import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import type { TrackingEvent } from '@/corekit'

/** `InvoiceStatusID` of an invoice, as the lists ask for it. */
const InvoiceStatus = { ALL: '', REGIST: '0', BILLWAIT: '1', BILLSUCCESS: '2', CANCELBILL: '-1' } as const

interface StatusTab {
  readonly title: string
  readonly status: string
  readonly event?: TrackingEvent
}

export const invoiceStatusTabs: readonly StatusTab[] = [
  { title: '全部', status: InvoiceStatus.ALL },
  { title: '预登记', status: InvoiceStatus.REGIST, event: TrackingEvents.invoiceRegisterView },
  { title: '待开票', status: InvoiceStatus.BILLWAIT, event: TrackingEvents.invoiceStayView },
  { title: '已开票', status: InvoiceStatus.BILLSUCCESS, event: TrackingEvents.invoiceAlreadyView },
  { title: '已取消', status: InvoiceStatus.CANCELBILL, event: TrackingEvents.invoiceCancelView },
]

/**
 * ALL is left out, since it is a filter and no invoice has it as its state. Issued and cancelled
 * invoices share one look.
 */
const KINDS: Partial<Record<string, StatusKind>> = {
  [InvoiceStatus.REGIST]: 'active',
  [InvoiceStatus.BILLWAIT]: 'waiting',
  [InvoiceStatus.BILLSUCCESS]: 'over',
  [InvoiceStatus.CANCELBILL]: 'over',
}

/** Nothing for a state that isn't known here. */
export function InvoiceStatusLabel({ status }: { status: number | undefined }) {
  // A status of 0 becomes '0' and gives 'active'; undefined becomes 'undefined', which has no
  // kind, so no label is drawn.
  const kind = KINDS[String(status)]
  const tab = invoiceStatusTabs.find(({ status: known }) => known === String(status))
  return kind && <StatusTag kind={kind}>{tab?.title}</StatusTag>
}
