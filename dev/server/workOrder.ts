import type { WorkOrderCreateRequest } from '../../src/services/workOrder'
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import { now } from './seed/dates'
import type { StoredWorkOrder } from './seed/workOrders'
import { newID } from './seed/session'

const find = (ctx: Context<unknown>) => {
  const { ID } = requireUser(ctx)
  const order = ctx.store.workOrders.find(order => String(order.ID) === ctx.id && order.InputerID === ID)
  return order ?? fail(404, '申请不存在')
}

const asOrder = ({ log: _, ...order }: StoredWorkOrder) => order

export const workOrderRoutes = [
  post<Partial<WorkOrderCreateRequest>>('WorkOrder/Index/Post', ctx => {
    const account = requireUser(ctx)
    const { Order } = ctx.body
    if (!Order?.CatalogueID || !Order.Subject) return fail(400, '缺少申请的类别或标题')
    const ID = newID(ctx.store)
    const { contactEmail, contactName: _, ...fields } = Order
    ctx.store.workOrders.push({
      ContactEmail: contactEmail,
      ...fields,
      ID,
      Status: 0,
      InputerID: account.ID,
      Inputer: account.UserName,
      InputTime: now(),
      log: [{ InputTime: now(), Inputer: account.RealName, Remarks: '提交了申请' }],
    })
    return ID
  }),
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
