import type { FlowForm } from '../../../src/services/flowForm'
import type { StateVM } from '../../../src/services/stateFlow'
import { type Context, fail } from '../core/route'
import { now } from '../seed/dates'
import type { StoredState } from '../seed/flowStates'
import { findState, isFor, routesFor } from './access'
import { flowOf, isOpen, moveState, nodeOf } from './applications'
import type { Definition } from './definition'
import { FLOWS } from './flows'

export const findFlow = (id: unknown): Definition =>
  FLOWS.find(({ FlowID }) => FlowID === Number(id)) ?? fail(404, '流程不存在')

export function readForm(text: string | undefined): FlowForm {
  try {
    return JSON.parse(text || '{}')
  } catch {
    return fail(400, '表单数据格式不正确')
  }
}

/** What was typed into the fields that belong to the work order itself. */
const valuesOf = ({ FormData }: StoredState) => {
  const description = readForm(FormData).Controls?.find(({ ControlCode }) => ControlCode === 'Description')
  return { KXWorkOrder_Description: description?.Value }
}

/** Nobody learns of the routes that others take. */
export function asStateVM(ctx: Context<unknown>, state: StoredState): StateVM {
  const { FlowID: _, InputerID: __, ...State } = state
  const flow = flowOf(state)
  const order = ctx.store.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)
  const { Nodes, Routes } = flow.Process
  const user = { ID: ctx.account?.ID ?? 0 }
  return {
    Flow: {
      ...flow,
      Form: { ...flow.Form, ControlsValue: valuesOf(state) },
      Process: { Nodes, Routes: Routes.filter(isFor(ctx, state)) },
    },
    State: { ...State, CurNode: nodeOf(state).NodeName, FinishTime: order?.log.at(-1)?.InputTime },
    CurrentNode: nodeOf(state),
    PrimaryNode: Nodes[0],
    CurrentUser: user,
    CurrentUserList: [user],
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
  const form = readForm(FormData || state.FormData)
  const route = routesFor(ctx, state).find(route => route.RouteID === Number(RouteID) && isOpen(route, form))
  if (!route) return fail(409, '该申请的状态已变更，请刷新后重试')
  const { store, account } = ctx
  moveState(store, state, route, { by: account?.RealName ?? '匿名提交', at: now(), form })
  const order = store.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)
  // Whoever takes an application on sees to it.
  if (order && account && route.taker === 'provider') order.receiver = account
  return state
}
