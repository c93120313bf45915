import type { WorkOrder, WorkOrderCreateRequest } from '../../src/services/workOrder'
import { paged } from './core/paged'
import type { Query } from './core/query'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { isReviewed, routesFor } from './flow/access'
import {
  EVALUATED,
  EVALUATION_OPEN,
  addOrder,
  fillIn,
  isOpen,
  moveState,
  routesFrom,
  startState,
} from './flow/applications'
import { CATALOGUES, findCatalogue } from './flow/flows'
import { asStateVM, findFlow, takeRoute } from './flow/states'
import type { Store } from './seed'
import type { StoredTopic } from './seed/comments'
import { now } from './seed/dates'
import { newID } from './seed/session'
import type { StoredWorkOrder } from './seed/workOrders'

/** One's own, and the visits to the company that one looks after. */
const ordersFor = (ctx: Context<unknown>) => {
  const account = requireUser(ctx)
  const { store } = ctx
  return store.workOrders.filter(order => order.InputerID === account.ID || isReviewed(store, order, account))
}

const find = (ctx: Context<unknown>, id: unknown = ctx.id) =>
  ordersFor(ctx).find(({ ID }) => String(ID) === String(id)) ?? fail(404, '申请不存在')

const asOrder = ({ log: _, receiver: __, ...order }: StoredWorkOrder) => order

const stateOf = (ctx: Context<unknown>, { FlowStateID }: StoredWorkOrder) => {
  const state = ctx.store.flowStates.find(({ ID }) => ID === FlowStateID)
  return state && asStateVM(ctx, state)
}

/** The spellings that some forms use. */
type SentOrder = Partial<WorkOrder> & { bindTableName?: string; bindTableID?: number | string }

function readOrder({ contactEmail, contactName: _, bindTableName, bindTableID, ...order }: SentOrder) {
  return {
    ContactEmail: contactEmail,
    BindTableName: bindTableName,
    BindTableID: bindTableID,
    ...order,
  }
}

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
  if (!catalogue) return undefined
  const flow = findFlow(catalogue.FlowID)
  const state = startState(store, flow, { ID: newID(store), account })
  const form = fillIn(flow.Form, { ...order, ...parse(order.FormXML) })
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
  if (body.State && store.workOrders.some(({ FlowStateID }) => FlowStateID === Number(body.State?.StateID))) {
    return fail(409, '该申请已经提交，请勿重复提交')
  }
  const state = body.State ? takeRoute(ctx, body.State) : startFlow(ctx, order)
  const { ID } = addOrder(store, order, { ID: newID(store), at: now(), account, state })
  return body.State ? { ID, FlowStateID: state?.ID } : ID
}

/** The visits that the plain form announces are reviewed with the others. */
const withPlainVisits = (codes: string[]) => (codes.some(code => code.startsWith('fkyy')) ? [...codes, 'fkyy'] : codes)

/** The ids of the wanted kinds; nothing where all are. */
function wantedKinds(query: Query): number[] | undefined {
  const split = (name: string) => query.text(name).split(',').filter(Boolean)
  const ids = [...split('CatalogueID'), ...split('CatalogueIDs')].map(Number)
  const codes = withPlainVisits(split('codes').map(code => code.toLowerCase()))
  if (!ids.length && !codes.length) return undefined
  return [...ids, ...codes.map(code => findCatalogue(code)?.ID ?? 0)]
}

const isHidden = (id: unknown) => CATALOGUES.some(({ ID, isHidden }) => ID === Number(id) && isHidden)

/** The newest first. Some kinds are listed only when they are asked for. */
function listed(ctx: Context<unknown>) {
  const { query } = ctx
  const kinds = wantedKinds(query)
  const key = query.text('key')
  const [from, to] = [query.text('InputTimeStart'), query.text('InputTimeEnd')].map(day => day.replaceAll('/', '-'))
  const equal = (name: string, value: unknown) => [undefined, Number(value)].includes(query.number(name))
  const rows = ordersFor(ctx)
    .filter(order => {
      const { CatalogueID, InputTime = '', Subject = '', OrderNo = '' } = order
      return (
        (kinds
          ? kinds.includes(Number(CatalogueID))
          : query.text('ShowHidCatalogs') === 'true' || !isHidden(CatalogueID)) &&
        equal('InputerID', order.InputerID) &&
        equal('CustomerID', order.CustomerID) &&
        equal('ParkID', order.ParkID) &&
        equal('status', order.Status) &&
        equal('topicStatus', order.TopicStatus) &&
        (Subject.includes(key) || OrderNo.includes(key)) &&
        (!from || InputTime.slice(0, 10) >= from.slice(0, 10)) &&
        (!to || InputTime.slice(0, 10) <= to.slice(0, 10))
      )
    })
    .sort((a, b) => String(b.InputTime).localeCompare(String(a.InputTime)) || b.ID - a.ID)
  const page = paged(query, rows)
  return {
    ...page,
    Items: page.Items.map(order => ({
      Order: asOrder(order),
      State: query.text('IsStateOrder') === 'true' ? stateOf(ctx, order) : undefined,
      Image: pictureOf(ctx.store, order),
    })),
  }
}

const pictureOf = ({ files }: Store, { ID, FlowStateID }: StoredWorkOrder) =>
  files.find(({ BindTableName, BindTableID, Ext }) => {
    const isOwn =
      (BindTableName === 'KXServiceOrder' && BindTableID === String(ID)) ||
      (BindTableName === 'KXFlowState' && BindTableID === String(FlowStateID))
    return isOwn && /^(svg|png|jpe?g|webp|gif)$/.test(Ext)
  })?.Url ?? ''

function count(ctx: Context<unknown>) {
  const { ID } = requireUser(ctx)
  const park = ctx.query.number('ParkID')
  const orders = ctx.store.workOrders.filter(
    ({ InputerID, ParkID, CatalogueID }) => InputerID === ID && Number(ParkID) === park && !isHidden(CatalogueID),
  )
  const of = (status: number) => orders.filter(({ Status }) => Status === status).length
  return {
    待确认: of(0),
    处理中: of(1),
    已完成: of(5),
    待评论: orders.filter(({ TopicStatus }) => TopicStatus === EVALUATION_OPEN).length,
    已退回: of(-1),
  }
}

/** Takes the open route that fires a trigger. */
function trigger(ctx: Context<unknown>, order: StoredWorkOrder, code: string, remarks = '') {
  const { store } = ctx
  const state = store.flowStates.find(({ ID }) => ID === order.FlowStateID)
  const route = state && routesFor(ctx, state).find(({ TriggerCode }) => TriggerCode === code)
  if (!route) return fail(409, '该申请的状态已变更，请刷新后重试')
  moveState(store, state, route, { by: requireUser(ctx).RealName, at: now(), remarks })
  return true
}

/** The evaluation closes a work order. */
export function noteWorkOrderEvaluation(store: Store, { BindTableName, BindTableID, InputerID }: StoredTopic) {
  const order = store.workOrders.find(({ ID }) => String(ID) === BindTableID)
  if (BindTableName === 'KXWorkOrder' && order?.InputerID === InputerID) order.TopicStatus = EVALUATED
}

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
  get('WorkOrder/Index/GetPaged', listed),
  get('WorkOrder/Index/GetByUser', listed),
  get('WorkOrder/Index/GetStatisticsByUser', count),
  get('WorkOrder/Index/Get/:id', ctx => {
    const order = find(ctx)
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
