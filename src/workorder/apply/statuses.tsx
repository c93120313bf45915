import type { ReactNode } from 'react'
import { StatusTag, type StatusKind } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, type TrackingEvent } from '@/corekit'
import type { WorkOrder } from '@/services/workOrder'

/** `WorkOrder.Status`. */
export const WorkOrderStatus = { Wating: 0, Hadling: 1, Finish: 5, Back: -1, cancel: -5 } as const

/** `WorkOrder.TopicStatus`: finished, and the applicant hasn't said yet how it went. */
export const TO_BE_EVALUATED = 6

export interface ApplyTab {
  title: string
  /** What its rows are labelled with; without it each has a label of its own. */
  kind?: StatusKind
  status: number | ''
  topicStatus: number | ''
  event?: TrackingEvent
  /** Recorded before it, when an institution looks at what it has received. */
  receivedEvent?: TrackingEvent
}

const { Wating, Hadling, Finish, Back, cancel } = WorkOrderStatus
const tab = (title: string, kind: StatusKind, status: number, event: ApplyTab['event']): ApplyTab => {
  return { title, kind, status, topicStatus: '', event }
}

/** Addresses name them by their place. */
export const applyTabs: readonly ApplyTab[] = [
  { title: '全部', status: '', topicStatus: '' },
  tab('待受理', 'waiting', Wating, TrackingEvents.viewAcceptanceWorkOrders),
  tab('处理中', 'active', Hadling, TrackingEvents.viewProcessWorkOrders),
  tab('已完成', 'over', Finish, TrackingEvents.viewCompletedWorkOrders),
  {
    ...tab('待评价', 'waiting', Finish, TrackingEvents.viewEvaluationWorkOrders),
    topicStatus: TO_BE_EVALUATED,
  },
  tab('已取消', 'over', cancel, TrackingEvents.viewCanceledWorkOrders),
  tab('已退回', 'refused', Back, TrackingEvents.viewReturnedWorkOrders),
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

/** Those of an institution, which sees neither what was withdrawn nor what waits for a rating. */
export const receivedApplyTabs: readonly ApplyTab[] = applyTabs
  .filter(({ status, topicStatus }) => status !== cancel && topicStatus === '')
  .map((tab, i) => ({ ...tab, receivedEvent: RECEIVED_EVENTS[i] }))

export function trackApplyTab({ event, receivedEvent }: ApplyTab): void {
  if (receivedEvent) setEventWithLabel(receivedEvent)
  if (event) setEventWithLabel(event)
  setEventWithLabel(TrackingEvents.worksheetListBrowse)
}

/** The label of an order at the head of its detail. */
export function renderOrderStatus({ Status, FlowStateStatus }: WorkOrder): ReactNode {
  // What came before there were forms has no step of its own.
  if (Status === Hadling) return <StatusTag kind="active">{FlowStateStatus || '处理中'}</StatusTag>
  const label = applyTabs.find(({ status, kind }) => kind && status === Status)
  return label?.kind && <StatusTag kind={label.kind}>{label.title}</StatusTag>
}

/** The label of an order in a list. */
export function renderApplyStatus(order: WorkOrder, { kind, title }: ApplyTab): ReactNode {
  if (kind) return <StatusTag kind={kind}>{title}</StatusTag>
  const isOpen = order.Status === Finish && order.TopicStatus === TO_BE_EVALUATED
  return isOpen ? <StatusTag kind="waiting">待评价</StatusTag> : renderOrderStatus(order)
}
