import type { StateRoutesRequest, TransitStateRequest } from '../../../src/services/stateFlow'
import { type Context, get, post } from '../core/route'
import { asStateVM, findFlow, findState, openRoutes, readForm, routesOf, startState, takeRoute } from './states'
import { variablesOf } from './variables'

/** All routes of the node, so that nobody misses one of several with the same name; or those that are open now. */
function stateRoutes(ctx: Context<Partial<StateRoutesRequest>>) {
  const { StateID, FormData, IsPreCondition } = ctx.body
  const state = findState(ctx, StateID)
  const routes = IsPreCondition === false ? openRoutes(state, readForm(FormData)) : routesOf(state)
  return routes.map(route => ({ ...route, Route: route, Approvers: { Items: [] } }))
}

export const flowRoutes = [
  get('WorkOrder/Index/GetCatalogDTO', ({ store, query }) => {
    const code = query.text('catalogueCode').toLowerCase()
    const catalogue = store.catalogues.find(({ CatalogCode }) => CatalogCode.toLowerCase() === code)
    return catalogue && { FlowID: catalogue.FlowID, Catalog: catalogue }
  }),
  post<{ FlowID?: number }>('StateFlow/FlowProcess/CreateState', ctx =>
    asStateVM(ctx, startState(ctx, findFlow(ctx.body.FlowID))),
  ),
  get('StateFlow/FlowProcess/GetState', ctx => asStateVM(ctx, findState(ctx, ctx.query.text('StateID')))),
  get('StateFlow/FlowProcess/GetStateForPreView/:id', ({ id }) => findFlow(id)),
  get('StateFlow/FlowProcess/GetStateVariables', ctx => variablesOf(ctx, findState(ctx, ctx.query.text('StateID')))),
  post<Partial<StateRoutesRequest>>('StateFlow/FlowProcess/GetStateRoutes', stateRoutes),
  post<Partial<TransitStateRequest>>('StateFlow/FlowProcess/TransitState', ctx =>
    asStateVM(ctx, takeRoute(ctx, ctx.body)),
  ),
]
