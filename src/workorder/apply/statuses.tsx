import type { ReactNode } from 'react'
import { TabStatusTag, type StatusTab } from '@/components/tag/statusTabs'
import { StatusTag } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, type TrackingEvent } from '@/corekit'
import { WorkOrderStatus } from '@/services/status'
import type { WorkOrder } from '@/services/workOrder'

/** `WorkOrder.TopicStatus`: finished, and the applicant hasn't said yet how it went. */
export const TO_BE_EVALUATED = 6

export interface ApplyTab extends StatusTab<number> {
  topicStatus: number | ''
  event?: TrackingEvent
  /** Recorded before it, when an institution looks at what it has received. */
  receivedEvent?: TrackingEvent
}

const { Wating, Hadling, Finish, Back, cancel } = WorkOrderStatus
const tab = (title: ApplyTab['title'], status: number, event: TrackingEvent): ApplyTab => {
  return { title, status, topicStatus: '', event }
}

/** Addresses name them by their place. */
export const applyTabs: readonly ApplyTab[] = [
  { title: '全部', status: '', topicStatus: '' },
  tab('待受理', Wating, TrackingEvents.viewAcceptanceWorkOrders),
  tab('处理中', Hadling, TrackingEvents.viewProcessWorkOrders),
  tab('已完成', Finish, TrackingEvents.viewCompletedWorkOrders),
  {
    ...tab('待评价', Finish, TrackingEvents.viewEvaluationWorkOrders),
    topicStatus: TO_BE_EVALUATED,
  },
  tab('已取消', cancel, TrackingEvents.viewCanceledWorkOrders),
  tab('已退回', Back, TrackingEvents.viewReturnedWorkOrders),
]

const { viewAcceptanceMarketApply, viewProcessMarketApply, viewCompletedMarketApply, viewReturnedMarketApply } =
  TrackingEvents
const RECEIVED_EVENTS = [
  undefined,
  viewAcceptanceMarketApply,
  viewProcessMarketApply,
  viewCompletedMarketApply,
  viewReturnedMarketApply,
]

/** Without what was withdrawn and what waits for a rating. */
export const handlingTabs = applyTabs.filter(({ status, topicStatus }) => status !== cancel && topicStatus === '')

/** Those of an institution. */
export const receivedApplyTabs: readonly ApplyTab[] = handlingTabs.map((tab, i) => {
  return { ...tab, receivedEvent: RECEIVED_EVENTS[i] }
})

export function trackApplyTab({ event, receivedEvent }: ApplyTab): void {
  if (receivedEvent) setEventWithLabel(receivedEvent)
  if (event) setEventWithLabel(event)
  setEventWithLabel(TrackingEvents.worksheetListBrowse)
}

/** The label of an order at the head of its detail. */
export function renderOrderStatus({ Status, FlowStateStatus }: WorkOrder): ReactNode {
  // The name of its step, which none has that came before there were forms.
  if (Status === Hadling && FlowStateStatus) return <StatusTag kind="active">{FlowStateStatus}</StatusTag>
  return <TabStatusTag tabs={applyTabs} status={Status} />
}

/** The label of an order in a list. */
export function renderApplyStatus(order: WorkOrder, { title }: ApplyTab): ReactNode {
  // All rows of a tab are called like it.
  if (title !== '全部') return <StatusTag word={title} />
  const isOpen = order.Status === Finish && order.TopicStatus === TO_BE_EVALUATED
  return isOpen ? <StatusTag word="待评价" /> : renderOrderStatus(order)
}
