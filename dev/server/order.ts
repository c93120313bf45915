/*
 * Books resources, shows an order to the person who made it and takes in payment notices. book
 * validates the request, has makeOrder price it and stores the result; an order with something to
 * pay waits at unpaid until a notice moves it to unused. Orders leave through shown, which adds
 * the time left to pay.
 */
import type { ResourceOrderRequest } from '../../src/services/resource'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { isCounted } from './counted'
import { payPartly } from './discounts'
import { awaitInvoice, registerInvoice } from './invoice'
import { checkItems } from './items'
import { makeOrder } from './makeOrder'
import { STATUS } from './orderStatus'
import type { Store } from './seed'
import { now, stamp } from './seed/dates'
import type { StoredOrder } from './seed/records'
import type { StoredResource } from './seed/resources'
import { newID } from './seed/session'
import { isFree, logStep, secondsToPay, settleOrders } from './slots'

/**
 * UnpaidTime is worked out for each answer and not stored; it is 0 for any status but unpaid.
 */
const shown = (order: StoredOrder) => ({
  ...order,
  UnpaidTime: order.OrderStatus === STATUS.unpaid ? secondsToPay(order) : 0,
})

function checkSlots(store: Store, resource: StoredResource, start: string, end: string) {
  // Stamps are compared as text, and their first ten characters are the day. A booking must stay
  // within one day, which the pricing in roomLines depends on.
  if (start.slice(0, 10) !== end.slice(0, 10) || start >= end) fail(400, '预订时间不正确')
  if (start < now()) fail(400, '预订时间已过，请重新选择')
  if (!isFree(store, resource, start, end)) fail(409, '很抱歉，该时段刚刚被预订，请重新选择')
}

/** Books, after the checks that no client can be trusted with. */
function book(ctx: Context<ResourceOrderRequest>) {
  const { ID: accountID, MemberID } = requireUser(ctx)
  const { body, store } = ctx
  const resource = store.resources.find(({ ID }) => ID === Number(body.ResourceID)) ?? fail(404, '该资源不存在')
  // The certification must be valid and for the park of this resource; one for another park does
  // not help.
  const isCertified = store.certifications.some(
    entry => entry.MemberID === MemberID && entry.ParkID === resource.ParkID && entry.IsValid,
  )
  if (!isCertified) fail(403, `您还未通过${resource.ParkName}的企业认证`)
  if (!resource.IsValid) fail(400, `${resource.RoomName}暂停预订`)
  if (!body.ContactPerson || !/^1\d{10}$/.test(body.ContactMobile ?? '')) fail(400, '请填写预订人的姓名和手机号码')
  // Counted resources have their items checked, all others their time slot.
  if (isCounted(resource)) checkItems(store, resource, body)
  else checkSlots(store, resource, stamp(body.StartDate), stamp(body.EndDate))
  const order = makeOrder(resource, body, newID(store), accountID)
  // The order is not in the store yet, so an error thrown here leaves no booking behind.
  payPartly(ctx, order, resource)
  store.orders.push(order)
  if (body.IsCashPay) registerInvoice(store, order, Number(body.CashInvoiceID))
  return shown(order)
}

interface PaidRecord {
  BindTableID: string
  TotalAmount: number
}

/** What a payment provider reports to the server, whatever the phone tells its page. */
const notice = (path: string, TradeChannelID: number) =>
  post<PaidRecord>(path, ({ store, body }) => {
    // Has to run before the status is read, so that the checks below see what it changed.
    settleOrders(store)
    const order = store.orders.find(({ ID }) => String(ID) === body.BindTableID) ?? fail(404, '订单不存在')
    // A repeated notice finds the order at unused and gets 409, so the payment is recorded only
    // once.
    if (order.OrderStatus !== STATUS.unpaid) fail(409, '订单不在待支付状态')
    // Compared strictly with the stored total, so an amount sent as text is refused as well.
    if (order.TotalAmount !== body.TotalAmount) fail(400, '支付金额与订单不符')
    order.OrderStatus = STATUS.unused
    awaitInvoice(store, order)
    store.payments.push({ orderID: order.ID, TradeChannelID, TotalAmount: order.TotalAmount })
    logStep(store, order, '您的订单支付成功。')
    return true
  })

export const orderRoutes = [
  put<ResourceOrderRequest>('Resource/Order/Order', book),
  get('Resource/Order/Get/:id', ctx => {
    const { ID } = requireUser(ctx)
    settleOrders(ctx.store)
    // Someone else's order gives the same 404 as an unknown one.
    return shown(
      ctx.store.orders.find(order => String(order.ID) === ctx.id && order.InputerID === ID) ?? fail(404, '订单不存在'),
    )
  }),
  notice('Cash/Alipay/Notify', 1),
  notice('Cash/Wxpay/Notify', 2),
]
