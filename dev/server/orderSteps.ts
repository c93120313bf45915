/*
 * Lists and counts a person's orders and moves them between statuses: cancelling, asking for a
 * refund, withdrawing that or asking again. Every route reaches orders through ownOrders, which
 * checks the login, settles the store's orders and keeps only the caller's. Changes of status run
 * through move, which accepts only certain starting statuses and logs the step. noteEvaluation
 * stands apart: it takes a stored topic and marks the order that it evaluates.
 */
import type { OrderOperation } from '../../src/services/resource'
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import { STATUS } from './orderStatus'
import type { Store } from './seed'
import type { StoredTopic } from './seed/records'
import type { StoredOrder } from './seed/records'
import { cancelOrder, logStep, settleOrders } from './slots'

const AFTER_SALE = [STATUS.unused, STATUS.refunding, STATUS.refunded, STATUS.refused]
const EVALUATED = 1

/**
 * An empty type equals no resource type, so a query without notResourceType leaves nothing out.
 */
const isBookedAs = ({ ResourceType }: StoredOrder, type: string) => String(ResourceType) === type

/** Lists of numbers come in one text, split by commas. */
const isOneOf = (value: number | undefined, wanted: string) => !wanted || wanted.split(',').includes(String(value))

/** The asking person's own orders, newest first. */
function ownOrders(ctx: Context<unknown>): StoredOrder[] {
  const { ID } = requireUser(ctx)
  // Comes first because it may change statuses that the filters, counts and moves below read.
  settleOrders(ctx.store)
  return ctx.store.orders
    .filter(({ InputerID }) => InputerID === ID)
    .sort((a, b) => b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
}

function listed(ctx: Context<unknown>) {
  const { query, store } = ctx
  const key = query.text('key')
  // All filters must hold together. IsAfterSale comes on top of OrderStatus and keeps only orders
  // with an amount, as a free one has nothing to refund.
  const rows = ownOrders(ctx).filter(order => {
    return (
      isOneOf(order.ParkID, query.text('ParkID')) &&
      isOneOf(order.OrderStatus, query.text('OrderStatus')) &&
      isOneOf(order.CommentStatus, query.text('CommentStatus')) &&
      !isBookedAs(order, query.text('notResourceType')) &&
      (order.ResourceName.includes(key) || order.OrderNo.includes(key)) &&
      (query.text('IsAfterSale') !== 'true' || (AFTER_SALE.includes(order.OrderStatus) && order.TotalAmount > 0))
    )
  })
  const answer = paged(query, rows)
  const configOf = ({ ResourceID }: StoredOrder) => store.resources.find(({ ID }) => ID === Number(ResourceID))?.config
  // Done after paging, so resources are looked up only for the orders on this page. The spread
  // keeps the extra field out of the stored order.
  const Items = answer.Items.map(order => ({ ...order, NoResponCancelTime: configOf(order)?.NoResponCancelTime }))
  return { ...answer, Items }
}

const findOwn = (ctx: Context<unknown>, id: unknown) =>
  ownOrders(ctx).find(({ ID }) => String(ID) === String(id)) ?? fail(404, '订单不存在')

/** Moves an order that stands at one of the given steps. */
function move(ctx: Context<unknown>, id: unknown, from: number[], to: number, Operate: string) {
  const order = findOwn(ctx, id)
  // Guards against stale pages and double clicks: withdrawing a refund takes an order from
  // refunding to unused, so a second call finds unused and gets 409, with nothing changed or
  // logged.
  if (!from.includes(order.OrderStatus)) fail(409, '订单状态已变更，请刷新后重试')
  // Cancelling goes through cancelOrder and not a plain assignment, so a new way to cancel should
  // also come through here.
  if (to === STATUS.cancelled) cancelOrder(ctx.store, order)
  else order.OrderStatus = to
  logStep(ctx.store, order, Operate)
  return true
}

function cancel(ctx: Context<unknown>) {
  const id = ctx.query.text('id')
  // Reads the order first, as its status and amount decide which move applies.
  const { OrderStatus, TotalAmount } = findOwn(ctx, id)
  // An unused order of 80 goes to refunding and waits for an administrator; an unused one of 0, or
  // one still at check, is cancelled at once. An unpaid order gets 409 here, since operate closes
  // those.
  return OrderStatus === STATUS.unused && TotalAmount
    ? move(ctx, id, [STATUS.unused], STATUS.refunding, '您已提交退款申请，请等待管理员审核。')
    : move(ctx, id, [STATUS.check, STATUS.unused], STATUS.cancelled, '您的订单取消成功。')
}

function operate(ctx: Context<OrderOperation>) {
  const { OrderID, OrderStatus, Operate } = ctx.body
  // Closed is the only value told apart; any other asks for a refund, which is open to complete
  // and unused orders. Operate is the text that goes into the log.
  if (OrderStatus === 'Closed') return move(ctx, OrderID, [STATUS.unpaid], STATUS.cancelled, Operate)
  return move(ctx, OrderID, [STATUS.complete, STATUS.unused], STATUS.refunding, Operate)
}

function count(ctx: Context<unknown>) {
  const { query } = ctx
  const orders = ownOrders(ctx).filter(
    order => isOneOf(order.ParkID, query.text('ParkID')) && !isBookedAs(order, query.text('notResourceType')),
  )
  const of = (status: number) => orders.filter(({ OrderStatus }) => OrderStatus === status)
  // The keys are the labels of the answer. Orders in 待评论 are complete ones with CommentStatus 2,
  // so they are counted in 已成功 too; three complete orders, one of them at 2, give 3 and 1.
  return {
    待支付: of(STATUS.unpaid).length,
    待使用: of(STATUS.unused).length,
    已成功: of(STATUS.complete).length,
    待评论: of(STATUS.complete).filter(({ CommentStatus }) => CommentStatus === 2).length,
    待审核: of(STATUS.check).length,
  }
}

/** The evaluation of an order is one of its room as well. */
export function noteEvaluation(store: Store, topic: StoredTopic) {
  const { ID, BindTableName, BindTableID, InputerID, InputTime, Title, IsValid } = topic
  // The topic must come from the person who made the order, so nobody can evaluate another's
  // booking.
  const order = store.orders.find(order => String(order.ID) === BindTableID && order.InputerID === InputerID)
  // The table is tested as well, because a topic bound to some other table may carry the same ID
  // as an order.
  if (BindTableName !== 'KXResourceOrder' || !order) return
  // Takes the order out of the 待评论 count, which looks for CommentStatus 2.
  order.CommentStatus = EVALUATED
  // Put at the front, so the latest evaluation leads the list. The picture stays empty for an
  // anonymous topic and for an account that is not found.
  store.evaluations.unshift({
    ...{ ID, Title, IsValid, InputTime },
    ResourceID: Number(order.ResourceID),
    Inputer: topic.Inputer ?? '',
    ImgUrl: topic.IsAnonymous ? '' : (store.accounts.find(({ ID }) => ID === InputerID)?.Avatar ?? ''),
    RateScore: Number(topic.RateScore),
  })
}

export const orderStepRoutes = [
  get('Resource/Order/GetPaged', listed),
  get('Resource/Order/GetCountByUser', count),
  get('Resource/Order/OrderLog', ctx => {
    const order = findOwn(ctx, ctx.query.text('id'))
    const steps = ctx.store.orderLogs.filter(({ orderID }) => orderID === order.ID)
    // The submission is composed here from the order's own InputTime and put after the logged
    // steps.
    return [...steps, { orderID: order.ID, Operate: '您的订单提交成功。', InputTime: order.InputTime }]
  }),
  get('Resource/Order/CancelOrder', cancel),
  get('Resource/Order/CancelRefundApply', ctx =>
    move(ctx, ctx.query.text('orderID'), [STATUS.refunding], STATUS.unused, '您已取消退款申请。'),
  ),
  get('Resource/Order/AgainRefund', ctx =>
    move(
      ctx,
      ctx.query.text('orderID'),
      [STATUS.refused],
      STATUS.refunding,
      '您已重新提交退款申请，请等待管理员审核。',
    ),
  ),
  post<OrderOperation>('Resource/Order/OrderOperate', operate),
  get('Cash/Pay/GetAll', ctx => {
    // Going through findOwn first keeps payments of other people's orders out of reach.
    const { ID } = findOwn(ctx, ctx.query.text('BindTableID'))
    return ctx.store.payments.filter(({ orderID }) => orderID === ID)
  }),
]
