import type { DataSource } from '../../../src/services/flowForm'
import type { Flow } from '../../../src/services/stateFlow'
import { type Definition, type Step, type Taker, type Way, define } from './definition'
import { type Field, type Item, field } from './layout'

const SUBMITTED = 2

/** Why the staff have returned an application; its name stands in the hint of the node. */
export const REASON: Field = field('textarea', 'thyy', '退回原因')

export const RETURNED: Step = {
  name: '已退回',
  status: -1,
  tips: [
    { DefaultValueType: 1, DefaultValue: '退回原因：' },
    { DefaultValueType: 0, DefaultValue: '单元格.退回原因' },
  ],
}

export const SERVICE_STEPS: Step[] = [
  { name: '填写申请', status: 0, editable: 'all' },
  // What has been returned comes back here, so the applicant may change all of it on the way.
  { name: '待受理', status: 0, editable: 'again' },
  { name: '处理中', status: 1 },
  { name: '已办结', status: 5 },
  RETURNED,
  { name: '已取消', status: -5 },
]

export const submit = (more: Partial<Way> = {}): Way => {
  return { name: '提交', from: 1, to: SUBMITTED, trigger: 'WorkOrderSubmitTrigger', ...more }
}

/** It asks only whether the applicant is sure. */
export const CANCEL: Way = {
  name: '取消申请',
  from: 2,
  to: 6,
  trigger: 'WorkOrderCancelTrigger',
  more: { ShowType: 1, IsJumpVerify: true },
}

export const RESUBMIT: Way = {
  name: '修改并重新提交',
  from: 5,
  to: 2,
  trigger: 'WorkOrderResubmitTrigger',
  more: { ShowType: 1 },
}

/** What the park's staff and the applicant can do with most applications. */
export const SERVICE_WAYS: Way[] = [
  { name: '受理', from: 2, to: 3, trigger: 'WorkOrderAcceptTrigger', taker: 'staff' },
  { name: '退回', from: 2, to: 5, trigger: 'WorkOrderReturnTrigger', taker: 'staff' },
  CANCEL,
  { name: '办结', from: 3, to: 4, trigger: 'WorkOrderFinishTrigger', taker: 'staff' },
  { name: '退回', from: 3, to: 5, trigger: 'WorkOrderReturnTrigger', taker: 'staff' },
  RESUBMIT,
]

interface Service {
  id: number
  name: string
  items: Item[]
  sources?: DataSource[]
  /** Names of steps that this service has for the usual ones. */
  names?: Record<string, string>
  isRated?: boolean
  /** Who sees to it, if not the park's staff. */
  handler?: Taker
  more?: Partial<Flow>
}

/** Phones draw the last button as the usual one, so to return an application comes first. */
const handledBy = (taker: Taker): Way[] =>
  SERVICE_WAYS.map(way => (way.taker === 'staff' ? { ...way, taker } : way)).sort(
    (a, b) => Number(b.name === '退回') - Number(a.name === '退回'),
  )

/** An application that is filled in, accepted, and finished or returned. */
export const service = ({ names = {}, handler = 'staff', ...plan }: Service): Definition =>
  define({
    isRated: true,
    notes: [REASON],
    ...plan,
    steps: SERVICE_STEPS.map(step => ({ ...step, name: names[step.name] ?? step.name })),
    ways: [submit(), ...(handler === 'staff' ? SERVICE_WAYS : handledBy(handler))],
  })
