import type { FlowForm } from '../../../src/services/flowForm'
import type { StateVM } from '../../../src/services/stateFlow'
import { type Context, fail } from '../core/route'
import type { Store } from '../seed'
import type { StoredState } from '../seed/flowStates'
import { newID } from '../seed/session'
import { holds } from './conditions'
import type { Definition, ServerRoute } from './definition'
import { FLOWS } from './flows'

export const findFlow = (id: unknown): Definition =>
  FLOWS.find(({ FlowID }) => FlowID === Number(id)) ?? fail(404, '流程不存在')

export function startState({ store, account }: Context<unknown>, flow: Definition): StoredState {
  const { Nodes } = flow.Process
  const state: StoredState = {
    ID: newID(store),
    FlowID: flow.FlowID,
    CurNodeID: Nodes[0]!.NodeID,
    FormData: JSON.stringify(flow.Form),
    Title: flow.FlowName,
    InputerID: account?.ID,
    Inputer: account?.RealName ?? '匿名提交',
    Importance: 0,
  }
  store.flowStates.push(state)
  return state
}

const orderOf = (store: Store, { ID }: StoredState) => store.workOrders.find(({ FlowStateID }) => FlowStateID === ID)

/** One's own; what somebody has begun without signing in is closed once it is sent. */
export function findState({ store, account }: Context<unknown>, id: unknown): StoredState {
  const state = store.flowStates.find(({ ID }) => ID === Number(id)) ?? fail(404, '申请不存在')
  const isOpen = state.InputerID === undefined ? !orderOf(store, state) : state.InputerID === account?.ID
  return isOpen ? state : fail(403, '没有权限')
}

export function readForm(text: string | undefined): FlowForm {
  try {
    return JSON.parse(text || '{}')
  } catch {
    return fail(400, '表单数据格式不正确')
  }
}

/** The routes that the applicant may take from where a state stands. */
export const routesOf = (state: StoredState): ServerRoute[] =>
  findFlow(state.FlowID).Process.Routes.filter(({ FromNodeID, isStaff }) => FromNodeID === state.CurNodeID && !isStaff)

export function openRoutes(state: StoredState, form: FlowForm): ServerRoute[] {
  const controls = form.Controls ?? []
  return routesOf(state).filter(({ PostConditions }) => PostConditions.every(condition => holds(controls, condition)))
}

/** Nobody learns of the routes that others take. */
export function asStateVM({ account }: Context<unknown>, state: StoredState): StateVM {
  const { FlowID, InputerID: _, ...State } = state
  const flow = findFlow(FlowID)
  const { Nodes, Routes } = flow.Process
  return {
    Flow: { ...flow, Process: { Nodes, Routes: Routes.filter(({ isStaff }) => !isStaff) } },
    State,
    CurrentNode: Nodes.find(({ NodeID }) => NodeID === state.CurNodeID),
    PrimaryNode: Nodes[0],
    CurrentUser: { ID: account?.ID ?? 0 },
    CurrentUserList: [{ ID: account?.ID ?? 0 }],
  }
}

interface Move {
  StateID?: unknown
  RouteID?: unknown
  FormData?: string
}

/** Moves a state with what was typed. It fails when the state has moved on since, as after a second tap. */
export function takeRoute(ctx: Context<unknown>, { StateID, RouteID, FormData }: Move): StoredState {
  const state = findState(ctx, StateID)
  const form = readForm(FormData)
  const route = openRoutes(state, form).find(({ RouteID: id }) => id === Number(RouteID))
  if (!route) return fail(409, '该申请的状态已变更，请刷新后重试')
  return Object.assign(state, { CurNodeID: route.ToNodeID, FormData: FormData || state.FormData })
}
