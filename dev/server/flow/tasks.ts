/*
 * Serves the asking person's sent applications as lists, their logs, and the step that returns
 * one. Both lists start from `sentStates`, narrow it, and pass through `listed`, which pages first
 * and builds view models for that page's rows alone. Returning an application picks its route on
 * the server and leaves the change itself to `moveState`.
 */
import type { ReturnStateRequest } from '../../../src/services/stateFlow'
import { paged } from '../core/paged'
import { type Context, fail, get, post, requireUser } from '../core/route'
import { now } from '../seed/dates'
import type { StoredState } from '../seed/flowStates'
import { findState, routesFor } from './access'
import { moveState, nodeOf } from './applications'
import { CATALOGUES, FLOWS } from './flows'
import { asStateVM, readForm } from './states'

const FINISHED = -10
const UNDER_WAY = 20

/**
 * A node status of 5 or -5 counts as finished, everything else as under way. GetStates compares
 * the asked status with these two results, so another number finds nothing.
 */
const statusOf = (state: StoredState) => ([5, -5].includes(nodeOf(state).status) ? FINISHED : UNDER_WAY)

/** One's own that have been sent. */
const sentStates = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  const { flowStates, workOrders } = ctx.store
  return flowStates.filter(
    state => state.InputerID === ID && workOrders.some(({ FlowStateID }) => FlowStateID === state.ID),
  )
}

function listed(ctx: Context<unknown>, states: StoredState[]) {
  // The array is copied because `reverse` works in place. States stored last come first.
  const page = paged(ctx.query, [...states].reverse())
  return { ...page, Items: page.Items.map(state => asStateVM(ctx, state)) }
}

export const taskRoutes = [
  get('WorkFlow/Index/GetFlowCatalogues', () =>
    CATALOGUES.map(({ FlowID, CatalogName }) => ({ ID: FlowID, CatalogueName: CatalogName })),
  ),
  get('WorkFlow/Index/GetStates', ctx => {
    const flows = ctx.query.text('flowCatalogueIDs').split(',').map(Number)
    // If none of the asked ids belongs to a flow, the flow filter is dropped instead of emptying
    // the list.
    const all = !FLOWS.some(({ FlowID }) => flows.includes(FlowID))
    const status = ctx.query.number('status')
    return listed(
      ctx,
      sentStates(ctx).filter(
        state => (all || flows.includes(state.FlowID)) && (status === undefined || statusOf(state) === status),
      ),
    )
  }),
  /** What doesn't go on without the asking person. */
  get('WorkFlow/Index/GetMyWaitTasks', ctx =>
    listed(
      ctx,
      sentStates(ctx).filter(state => routesFor(ctx, state).length),
    ),
  ),
  get('WorkFlow/Index/GetTaskLogs', ctx => {
    const state = findState(ctx, ctx.query.text('stateID'))
    return ctx.store.workOrders.find(({ FlowStateID }) => FlowStateID === state.ID)?.log ?? []
  }),
  post<Partial<ReturnStateRequest>>('StateFlow/FlowProcess/ReturnState', ctx => {
    const { StateID, FormData, Remarks } = ctx.body
    const state = findState(ctx, StateID)
    // The client names no route here: it is found by its trigger among those the person may take.
    const route = routesFor(ctx, state).find(({ TriggerCode }) => TriggerCode === 'WorkOrderReturnTrigger')
    if (!route) return fail(409, '当前步骤不能退回')
    const form = readForm(FormData || state.FormData)
    moveState(ctx.store, state, route, { by: requireUser(ctx).RealName, at: now(), remarks: Remarks, form })
    return true
  }),
]
