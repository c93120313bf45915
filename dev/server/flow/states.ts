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

/** Nobody learns of the routes that others take. */
export function asStateVM(ctx: Context<unknown>, state: StoredState): StateVM {
  const { FlowID: _, InputerID: __, ...State } = state
  const flow = flowOf(state)
  const { Nodes, Routes } = flow.Process
  const user = { ID: ctx.account?.ID ?? 0 }
  return {
    Flow: { ...flow, Process: { Nodes, Routes: Routes.filter(isFor(ctx, state)) } },
    State,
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
  moveState(ctx.store, state, route, { by: ctx.account?.RealName ?? '匿名提交', at: now(), form })
  return state
}
