import type { WorkOrderCreateRequest } from '../../src/services/workOrder'
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import { takeRoute } from './flow/states'
import { now } from './seed/dates'
import type { StoredWorkOrder } from './seed/workOrders'
import { newID } from './seed/session'

const find = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  const order = ctx.store.workOrders.find(order => String(order.ID) === ctx.id && order.InputerID === ID)
  return order ?? fail(404, '申请不存在')
}

const asOrder = ({ log: _, ...order }: StoredWorkOrder) => order

/** An application that goes through a flow is named by its state, any other by its own id. */
function createOrder(ctx: Context<Partial<WorkOrderCreateRequest>>) {
  const { Order, State } = ctx.body
  if (!Order?.CatalogueID || !Order.Subject) return fail(400, '缺少申请的类别或标题')
  // Only forms can be sent without signing in.
  const account = State ? ctx.account : requireUser(ctx)
  const state = State && takeRoute(ctx, State)
  const ID = newID(ctx.store)
  const { contactEmail, contactName: _, ...fields } = Order
  ctx.store.workOrders.push({
    ContactEmail: contactEmail,
    ...fields,
    ID,
    Status: 0,
    FlowStateID: state?.ID,
    InputerID: account?.ID,
    Inputer: account?.UserName ?? Order.Inputer,
    InputTime: now(),
    log: [{ InputTime: now(), Inputer: account?.RealName ?? Order.Inputer, Remarks: '提交了申请' }],
  })
  return state ? { ID, FlowStateID: state.ID } : ID
}

export const workOrderRoutes = [
  post<Partial<WorkOrderCreateRequest>>('WorkOrder/Index/Post', createOrder),
  get('WorkOrder/Index/GetPaged', ctx => {
    const { store, query } = ctx
    const { ID } = requireUser(ctx)
    const status = query.number('status')
    const catalogue = query.number('CatalogueID')
    const rows = store.workOrders
      .filter(order => order.InputerID === ID && ID === query.number('inputerID'))
      .filter(order => catalogue === undefined || Number(order.CatalogueID) === catalogue)
      .filter(order => status === undefined || order.Status === status)
      .map(order => ({ Order: asOrder(order) }))
      .reverse()
      .sort((a, b) => String(b.Order.InputTime).localeCompare(String(a.Order.InputTime)))
    return paged(query, rows)
  }),
  /** Those of one kind, the newest first: the home screen asks whether somebody has applied to move in. */
  get('WorkOrder/Index/GetByUser', ctx => {
    const { ID } = requireUser(ctx)
    const rows = ctx.store.workOrders
      .filter(order => order.InputerID === ID && Number(order.CatalogueID) === ctx.query.number('CatalogueID'))
      .map(order => ({ Order: asOrder(order) }))
      .reverse()
    return paged(ctx.query, rows)
  }),
  get('WorkOrder/Index/Get/:id', ctx => ({ Order: asOrder(find(ctx)) })),
  get('WorkOrder/Index/GetServiceOrderLog/:id', ctx => find(ctx).log),
]
