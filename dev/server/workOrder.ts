/*
 * Takes in applications, moves them along their flows and answers for their details. An order and
 * its flow state are separate records tied by FlowStateID: creating first gets a state, from the
 * form sent or by starting a flow, and then adds the order to it. Cancelling, withdrawing and
 * finishing look for the route with a certain trigger and move the state along it. Routes for a
 * single order go through `find`, which knows only the orders that `ordersFor` grants the caller.
 */
import type { WorkOrder, WorkOrderCreateRequest } from '../../src/services/workOrder'
import { paged } from './core/paged'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { routesFor } from './flow/access'
import { EVALUATED, addOrder, fillIn, isOpen, moveState, routesFrom, startState } from './flow/applications'
import { CATALOGUES, findCatalogue } from './flow/flows'
import { findFlow, takeRoute } from './flow/states'
import { countApplication } from './market'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredTopic } from './seed/records'
import { newID } from './seed/session'
import type { StoredWorkOrder } from './seed/workOrders'
import { asOrder, countOrders, listOrders, ordersFor, stateOf } from './workOrderList'

/**
 * Ids are compared as text because they come as text from the path and as numbers from a body. An
 * order that the caller has no part in gets the same 404 as one that doesn't exist. Passing
 * undefined falls back to the id in the path.
 */
const find = (ctx: Context<unknown>, id: unknown = ctx.id) =>
  ordersFor(ctx).find(({ ID }) => String(ID) === String(id)) ?? fail(404, '申请不存在')

/** The spellings that some forms use. */
type SentOrder = Partial<WorkOrder> & { bindTableName?: string; bindTableID?: number | string }

/**
 * The rest is spread last, so a field sent in its regular spelling wins over the variant: with
 * both contactEmail and ContactEmail, the latter stays. contactName is dropped.
 */
function readOrder({ contactEmail, contactName: _, bindTableName, bindTableID, ...order }: SentOrder) {
  return {
    ContactEmail: contactEmail,
    BindTableName: bindTableName,
    BindTableID: bindTableID,
    ...order,
  }
}

/**
 * No text and text that isn't JSON both count as an empty form, so an order with such a FormXML is
 * still taken.
 */
const parse = (text: string | undefined): Record<string, string> => {
  try {
    return JSON.parse(text || '{}')
  } catch {
    return {}
  }
}

/** An order without a form starts the flow of its kind, filled in with what it says. */
function startFlow({ store, account }: Context<unknown>, order: Partial<WorkOrder>) {
  const catalogue = CATALOGUES.find(({ ID }) => ID === Number(order.CatalogueID))
  // Without a catalogue there is no flow to start; `createOrder` then adds the order without a
  // state.
  if (!catalogue) return undefined
  const flow = findFlow(catalogue.FlowID)
  const state = startState(store, flow, { ID: newID(store), account })
  // The values of FormXML come last and replace fields of the order with the same name.
  const form = fillIn(flow.Form, { ...order, ...parse(order.FormXML) })
  // The first open route wins, so the order of the routes matters. Each flow started this way
  // needs one that is open for the filled form, as `moveState` is called without a further check.
  const route = routesFrom(state).find(route => isOpen(route, form))!
  moveState(store, state, route, { by: account?.RealName ?? '', at: now(), form })
  return state
}

/** An application that comes with its form is named by its state, any other by its own id. */
function createOrder(ctx: Context<Partial<WorkOrderCreateRequest>>) {
  const { store, account, body } = ctx
  if (!body.Order?.CatalogueID || !body.Order.Subject) return fail(400, '缺少申请的类别或标题')
  const order = readOrder(body.Order)
  // Only forms can be sent without signing in.
  if (!body.State) requireUser(ctx)
  // One state belongs to one order. This comes before `takeRoute`, so a repeated sending is
  // refused before the state is touched.
  if (body.State && store.workOrders.some(({ FlowStateID }) => FlowStateID === Number(body.State?.StateID))) {
    return fail(409, '该申请已经提交，请勿重复提交')
  }
  const state = body.State ? takeRoute(ctx, body.State) : startFlow(ctx, order)
  // Somebody may have signed in since the form was opened.
  if (state) state.InputerID ??= account?.ID
  const { ID } = addOrder(store, order, { ID: newID(store), at: now(), account, state })
  countApplication(store, order.BindTableName, order.BindTableID)
  return body.State ? { ID, FlowStateID: state?.ID } : ID
}

/** Takes the open route that fires a trigger. */
function trigger(ctx: Context<unknown>, order: StoredWorkOrder, code: string, remarks = '') {
  const { store } = ctx
  const state = store.flowStates.find(({ ID }) => ID === order.FlowStateID)
  // The routes are those for this caller in the present state. An order without a state, a state
  // that has moved on and a trigger that isn't offered to the caller all end in the same 409.
  const route = state && routesFor(ctx, state).find(({ TriggerCode }) => TriggerCode === code)
  if (!route) return fail(409, '该申请的状态已变更，请刷新后重试')
  moveState(store, state, route, { by: requireUser(ctx).RealName, at: now(), remarks })
  return true
}

/** The evaluation closes a work order. */
export function noteWorkOrderEvaluation(store: Store, { BindTableName, BindTableID, InputerID }: StoredTopic) {
  const order = store.workOrders.find(({ ID }) => String(ID) === BindTableID)
  // Ids of different tables may coincide, so the table is compared as well. The evaluation counts
  // only if it comes from the person who filed the order.
  if (BindTableName === 'KXWorkOrder' && order?.InputerID === InputerID) order.TopicStatus = EVALUATED
}

/**
 * Makes a filter for rows with an orderID. As it asks `find`, costs and replies are subject to the
 * same right of access as the order itself.
 */
const ofOrder =
  (ctx: Context<unknown>) =>
  ({ orderID }: { orderID: number }) =>
    orderID === find(ctx, ctx.query.text('OrderID')).ID

export const workOrderRoutes = [
  get('WorkOrder/Index/GetCatalogDTO', ({ query }) => {
    const Catalog = findCatalogue(query.text('catalogueCode')) ?? fail(404, '该服务暂未开通')
    return { FlowID: Catalog.FlowID, Catalog }
  }),
  post<Partial<WorkOrderCreateRequest>>('WorkOrder/Index/Post', createOrder),
  get('WorkOrder/Index/GetPaged', listOrders),
  get('WorkOrder/Index/GetByUser', listOrders),
  get('WorkOrder/Index/GetStatisticsByUser', countOrders),
  get('WorkOrder/Index/Get/:id', ctx => {
    const order = find(ctx)
    // `asOrder` strips the receiver from the order, which is why it is handed over separately
    // here.
    return { Order: asOrder(order), StateVM: stateOf(ctx, order), Receiver: order.receiver }
  }),
  get('WorkOrder/Index/GetServiceOrderLog/:id', ctx => find(ctx).log),
  get('WorkOrder/Index/GetRepairCost', ctx => ctx.store.repairCosts.filter(ofOrder(ctx))),
  get('WorkOrder/Back/GetAll', ctx => ctx.store.orderReplies.filter(ofOrder(ctx))),
  post('WorkOrder/Index/ManagerAuditRemind', ctx => Boolean(find(ctx, ctx.query.text('orderID')))),
  post<unknown>('WorkOrder/Index/Cancel/:id', ctx =>
    trigger(ctx, find(ctx), 'WorkOrderCancelTrigger', typeof ctx.body === 'string' ? ctx.body : ''),
  ),
  put<{ ID?: number; Remark?: string }>('WorkOrder/Index/Withdraw', ctx =>
    trigger(ctx, find(ctx, ctx.body.ID), 'WorkOrderReturnTrigger', ctx.body.Remark),
  ),
  put('WorkOrder/Index/finish/:id', ctx => trigger(ctx, find(ctx), 'WorkOrderFinishTrigger')),
  get('WorkOrder/Question/GetPaged', ({ store, query }) => {
    // An empty type matches all questions, but a park is skipped only when undefined: 0 would be
    // compared like any other id.
    const rows = store.questions.filter(({ ParkID, questionTypeValue, Question }) => {
      const [type, park] = [query.text('questionTypeValue'), query.number('ParkID')]
      return (
        (!type || questionTypeValue === type) &&
        (park === undefined || ParkID === park) &&
        Question.includes(query.text('question'))
      )
    })
    return paged(query, rows)
  }),
]
