import type { StatusTab } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import type { TrackingEvent } from '@/corekit'

/** By `InvoiceStatusID`. */
export const invoiceStatusTabs: readonly (StatusTab<string> & { event?: TrackingEvent })[] = [
  { title: '全部', status: '' },
  { title: '预登记', status: '0', event: TrackingEvents.invoiceRegisterView },
  { title: '待开票', status: '1', event: TrackingEvents.invoiceStayView },
  { title: '已开票', status: '2', event: TrackingEvents.invoiceAlreadyView },
  { title: '已取消', status: '-1', event: TrackingEvents.invoiceCancelView },
]
