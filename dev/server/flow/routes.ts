/*
 * Answers the requests by which a form is opened, moved on and supplied with data. A handler finds
 * the state or flow first, leaves the work to the functions for access, sources and states, and in
 * most cases returns the state as asStateVM presents it. The store is shared by the handlers: new
 * ids and serial numbers are drawn from it.
 */
import dayjs from 'dayjs'
import type { DataSource } from '../../../src/services/flowForm'
import type { StateRoutesRequest, TransitStateRequest } from '../../../src/services/stateFlow'
import type { SerialNumberRequest } from '../../../src/services/workFlow'
import { type Context, fail, get, post } from '../core/route'
import { newID } from '../seed/session'
import { findState, routesFor } from './access'
import { isOpen, startState } from './applications'
import { runSource } from './sources'
import { asStateVM, findFlow, readForm, takeRoute } from './states'
import { variablesOf } from './variables'

/** All routes of the node, so that nobody misses one of several with the same name; or those that are open now. */
function stateRoutes(ctx: Context<Partial<StateRoutesRequest>>) {
  // Only an explicit false in IsPreCondition filters the routes by the form's values. If it is
  // absent or true, routes whose condition fails are listed too.
  const { StateID, FormData, IsPreCondition } = ctx.body
  const state = findState(ctx, StateID)
  const form = readForm(FormData)
  return routesFor(ctx, state)
    .filter(route => IsPreCondition !== false || isOpen(route, form))
    .map(route => ({ ...route, Route: route, Approvers: { Items: [] } }))
}

function nextNumber({ store, body }: Context<Partial<SerialNumberRequest>>) {
  // An empty code is refused just like an absent one.
  const code = body.FlowNumberCode || fail(400, '缺少编号规则')
  // Each code has its own count, starting at 1. The count goes on from day to day, although the
  // day is part of the number.
  const number = (store.serialNumbers.get(code) ?? 0) + 1
  store.serialNumbers.set(code, number)
  // The first number for RZSQ is RZSQ, eight digits for the day and 001. From 1000 on it simply
  // grows longer, as padStart never cuts.
  return `${code}${dayjs().format('YYYYMMDD')}${String(number).padStart(3, '0')}`
}

type SourceRequest = { DataSource?: DataSource; Params?: Record<string, unknown>; PageIndex?: number }

export const flowRoutes = [
  post<{ FlowID?: number }>('StateFlow/FlowProcess/CreateState', ctx => {
    const { store, account } = ctx
    // The new state starts with a fresh ID and the account that asked for it.
    return asStateVM(ctx, startState(store, findFlow(ctx.body.FlowID), { ID: newID(store), account }))
  }),
  get('StateFlow/FlowProcess/GetState', ctx => {
    const state = findState(ctx, ctx.query.text('StateID'))
    // Anything but the exact text true counts as mere reading.
    const isHandling = ctx.query.text('MarkAsRead') === 'true'
    // To handle a state, the account needs at least one route out of it. For mere reading, what
    // findState admits is enough.
    if (isHandling && !routesFor(ctx, state).length) fail(403, '您已不是当前表单的处理人')
    return asStateVM(ctx, state)
  }),
  get('StateFlow/FlowProcess/GetStateForPreView/:id', ({ id }) => findFlow(id)),
  get('StateFlow/FlowProcess/GetStateVariables', ctx => variablesOf(ctx, findState(ctx, ctx.query.text('StateID')))),
  post<Partial<StateRoutesRequest>>('StateFlow/FlowProcess/GetStateRoutes', stateRoutes),
  get('StateFlow/FlowProcess/IsMultiplyNode', () => false),
  post<Partial<TransitStateRequest>>('StateFlow/FlowProcess/TransitState', ctx =>
    asStateVM(ctx, takeRoute(ctx, ctx.body)),
  ),
  post<Partial<TransitStateRequest>>('StateFlow/FlowProcess/SendState', ctx =>
    asStateVM(ctx, takeRoute(ctx, ctx.body)),
  ),
  post<SourceRequest>('StateFlow/FlowProcess/ExecSql', ctx => runSource(ctx, false)),
  post<SourceRequest>('StateFlow/FlowProcess/ExecPageSql', ctx => runSource(ctx, true)),
  post<Partial<SerialNumberRequest>>('WorkFlow/FlowNumber/GetSerialNumber', nextNumber),
]
