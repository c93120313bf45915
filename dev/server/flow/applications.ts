/*
 * Keeps states and work orders in step while an application moves through its flow. A state begins
 * at the first node with a copy of the flow's form; filing adds an order that points to it by
 * FlowStateID. Each later move sets the node first and then copies what the node says to the
 * order, logs the step and tells the applicant, unless they took it themselves. Whether somebody
 * may take a route is not checked here, so callers have to settle that before moveState.
 */
import dayjs from 'dayjs'
import type { FlowForm } from '../../../src/services/flowForm'
import type { RepairCost, WorkOrder, WorkOrderBack } from '../../../src/services/workOrder'
import { deliver, type Mailbox, Scene } from '../deliver'
import type { StoredState } from '../seed/flowStates'
import type { Account } from '../seed/people'
import type { StoredWorkOrder } from '../seed/workOrders'
import { holds } from './conditions'
import type { Definition, ServerNode, ServerRoute } from './definition'
import { FLOWS } from './flows'
import { REASON } from './service'

/** The applications that the server holds, with all that belongs to them. */
export interface Applications extends Partial<Mailbox> {
  workOrders: StoredWorkOrder[]
  flowStates: StoredState[]
  orderReplies: (WorkOrderBack & { orderID: number })[]
  repairCosts: (RepairCost & { orderID: number })[]
}

export const EVALUATION_OPEN = 6
export const EVALUATED = 7

/**
 * The `!` relies on each stored FlowID being one of FLOWS; with another, nodeOf and routesFrom
 * would throw.
 */
export const flowOf = ({ FlowID }: StoredState): Definition => FLOWS.find(flow => flow.FlowID === FlowID)!

export const nodeOf = (state: StoredState): ServerNode =>
  flowOf(state).Process.Nodes.find(({ NodeID }) => NodeID === state.CurNodeID)!

/**
 * These are the routes for all takers, whatever the form says; `routesFor` narrows them by role
 * and `isOpen` by values.
 */
export const routesFrom = (state: StoredState): ServerRoute[] =>
  flowOf(state).Process.Routes.filter(({ FromNodeID }) => FromNodeID === state.CurNodeID)

/**
 * A route without conditions is open, as `every` is true for an empty list.
 */
export const isOpen = ({ PostConditions }: ServerRoute, { Controls = [] }: FlowForm) =>
  PostConditions.every(condition => holds(Controls, condition))

type Values = Record<string, string | number | null | undefined>

/** Writes values into the fields of these names or codes. */
export function fillIn(form: FlowForm, values: Values): FlowForm {
  const Controls = form.Controls?.map(control => {
    // The code goes before the name. Null and undefined leave a control as it is, whereas 0 is
    // written as '0'.
    const value = values[control.ControlCode] ?? values[control.ControlName ?? '']
    return value === undefined || value === null ? control : { ...control, Value: String(value) }
  })
  return { ...form, Controls }
}

export function startState(
  applications: Applications,
  flow: Definition,
  { ID, account }: { ID: number; account?: Account },
): StoredState {
  // FormData is text made from the flow's form, so what is filled in later doesn't reach the
  // definition that all applications share.
  const state: StoredState = {
    ID,
    FlowID: flow.FlowID,
    CurNodeID: flow.Process.Nodes[0]!.NodeID,
    FormData: JSON.stringify(flow.Form),
    Title: flow.FlowName,
    InputerID: account?.ID,
    Inputer: account?.RealName ?? '匿名提交',
    Importance: 0,
  }
  applications.flowStates.push(state)
  return state
}

/** What an order says of where its state stands. */
function progress(state: StoredState) {
  const { NodeName, status } = nodeOf(state)
  // Any other node sets TopicStatus to 0.
  const TopicStatus = status === 5 && flowOf(state).isRated ? EVALUATION_OPEN : 0
  return { Status: status, FlowStateStatus: NodeName, TopicStatus }
}

interface Filed {
  ID: number
  at: string
  account?: Account
  state?: StoredState
}

export function addOrder(applications: Applications, order: Partial<WorkOrder>, { ID, at, account, state }: Filed) {
  const inputer = account?.RealName ?? order.Inputer
  // Later entries win: what the state says replaces a Status sent with the order, and the ID,
  // number and times set here can't be sent by the client. OrderNo ends in the last three digits
  // of the ID, so 12345 gives 345.
  const added: StoredWorkOrder = {
    Status: 0,
    ...order,
    ...(state && progress(state)),
    ID,
    OrderNo: `GD${dayjs(at).format('YYYYMMDD')}${String(ID).slice(-3)}`,
    FlowStateID: state?.ID,
    InputerID: account?.ID,
    Inputer: account?.UserName ?? order.Inputer,
    InputTime: at,
    log: [{ InputTime: at, Inputer: inputer, Description: '提交申请', Remarks: '申请已提交，请等待受理' }],
  }
  applications.workOrders.push(added)
  return added
}

/** What somebody does to an application on its way. */
interface Deed {
  by: string
  at: string
  /** What they have to say about it; of a return the reason. */
  remarks?: string
  form?: FlowForm
}

export function moveState(applications: Applications, state: StoredState, route: ServerRoute, deed: Deed) {
  const { by, at, remarks = '', form = JSON.parse(state.FormData) as FlowForm } = deed
  const isReturn = route.TriggerCode === 'WorkOrderReturnTrigger'
  // Only a return with remarks writes into the form; other remarks go to the log alone.
  state.FormData = JSON.stringify(isReturn && remarks ? fillIn(form, { [REASON.code]: remarks }) : form)
  // This has to come before `progress`, which reads the node from the state.
  state.CurNodeID = route.ToNodeID
  const order = applications.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)
  // A state that was begun but not yet filed has no order; it moves without log or message.
  if (!order) return
  Object.assign(order, progress(state))
  order.log.push({ InputTime: at, Inputer: by, Description: route.RouteName, Remarks: remarks })
  // Applicants know what they have done themselves.
  if (route.taker === 'applicant') return
  // The order was updated above, so the subject names the node just reached.
  deliver(applications, {
    to: order.InputerID,
    scene: Scene.SERVICE,
    ParkID: order.ParkID,
    subject: `您的申请有新进展：${order.FlowStateStatus}`,
    text: `<p>${order.Subject}</p>${remarks && `<p>${remarks}</p>`}`,
    table: 'KXWorkOrder',
    id: order.ID,
    address: `:ticket_gdgl/slider?ID=${order.ID}`,
  })
}
