/*
 * Defines the tabs of the order list and reports which one was opened. A tab is a pair of filters,
 * of which an empty string leaves that side open. Only the tab for evaluation sets both, since a
 * finished order may have been rated already.
 */
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel } from '@/corekit'
import { OrderCommentStatus, ResourceOrderStatus as Status } from '../orderStatus'

export interface OrderTab {
  title: string
  status: number | ''
  commentStatus: number | ''
}

/** Addresses name them by their place. */
export const resourceOrderTabs: readonly OrderTab[] = [
  { title: '全部', status: '', commentStatus: '' },
  { title: '待支付', status: Status.UNPAID, commentStatus: '' },
  { title: '待审核', status: Status.CHECK, commentStatus: '' },
  { title: '待使用', status: Status.UNAPPROVAL, commentStatus: '' },
  { title: '待评价', status: Status.COMPLETE, commentStatus: OrderCommentStatus.EVALUATED },
  { title: '已取消', status: Status.CANCEL, commentStatus: '' },
  { title: '退款售后', status: Status.REFUND, commentStatus: '' },
]

/**
 * Keyed by order status; the tabs for all orders and for refunds have no event of their own.
 */
const events = {
  [Status.UNPAID]: TrackingEvents.paidOrderView,
  [Status.CHECK]: TrackingEvents.auditOrderView,
  [Status.UNAPPROVAL]: TrackingEvents.usedOrderView,
  [Status.COMPLETE]: TrackingEvents.evaluateOrderView,
  [Status.CANCEL]: TrackingEvents.cancelledOrderView,
}

export function trackOrderTab(status: OrderTab['status']): void {
  // The cast only satisfies the type: an empty status or REFUND finds undefined here, and just the
  // general event below is sent.
  const event = events[status as keyof typeof events]
  if (event) setEventWithLabel(event)
  setEventWithLabel(TrackingEvents.myOrderListBrowse)
}
