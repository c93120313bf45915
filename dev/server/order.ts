import type { ResourceOrderItem, ResourceOrderRequest } from '../../src/services/resource'
import { type Context, fail, get, post, put, requireUser } from './core/route'
import { payPartly } from './discounts'
import { awaitInvoice, registerInvoice } from './invoice'
import { checkItems, countedLine, isCounted } from './items'
import { STATUS } from './orderStatus'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredOrder } from './seed/orders'
import type { StoredResource } from './seed/resources'
import { newID } from './seed/session'
import { isFree, logStep, minutesOf, secondsToPay, settleOrders, stamp } from './slots'

/** Cents, so that sums of prices are exact. */
const cents = (yuan: number) => Math.round(yuan * 100)

/** The lines of a room as the server prices them: the price periods that it touches, then the services. */
function roomLines({ periods, devices }: StoredResource, start: string, end: string, wanted: ResourceOrderItem[]) {
  const lines = periods.flatMap(({ StartTime, EndTime, Price = 0, UnitValue }): ResourceOrderItem[] => {
    const from = start > StartTime ? start : StartTime
    const to = end < EndTime ? end : EndTime
    const hours = (minutesOf(to) - minutesOf(from)) / 60
    const TotalPrice = (cents(Price) * hours * (UnitValue === 31 ? 2 : 1)) / 100
    return from < to
      ? [
          {
            BindTableName: 'KXResource',
            BindTableID: 0,
            BindTableValue: `${from}-${to}`,
            Quantity: 1,
            Price,
            TotalPrice,
          },
        ]
      : []
  })
  for (const item of wanted) {
    const device = devices.find(({ ID }) => ID === Number(item.BindTableID)) ?? fail(400, '所选服务已下架，请重新选择')
    const count = Number(item.Quantity)
    if (!(count > 0)) fail(400, '服务数量不正确')
    lines.push({ ...item, Price: device.Price, TotalPrice: (cents(device.Price) * count) / 100 })
  }
  return lines
}

/** An order with all that its pages read. */
export function makeOrder(
  resource: StoredResource,
  body: Partial<ResourceOrderRequest>,
  ID: number,
  InputerID: number,
) {
  const StartDate = stamp(body.StartDate)
  const EndDate = stamp(body.EndDate)
  const lines = isCounted(resource)
    ? [countedLine(resource, body)]
    : roomLines(resource, StartDate.slice(11, 16), EndDate.slice(11, 16), body.OrderItem ?? [])
  const total = lines.reduce((sum, { TotalPrice = 0 }) => sum + cents(TotalPrice), 0) / 100
  const order: StoredOrder = {
    ID,
    InputerID,
    ParkID: resource.ParkID,
    OrderNo: `HY${StartDate.slice(2, 10).replaceAll('-', '')}${String(ID).slice(-6).padStart(6, '0')}`,
    ResourceID: resource.ID,
    ResourceName: resource.RoomName,
    ResourceType: resource.RoomTypeID,
    RoomID: resource.RoomID,
    RoomAddress: resource.Address,
    DayPriceType: resource.DayPriceType,
    StartDate,
    EndDate,
    Pcs: body.Pcs,
    ItemIDs: body.ItemIDs,
    ContactPerson: body.ContactPerson,
    ContactMobile: body.ContactMobile,
    ContactEmail: body.ContactEmail,
    CustomerName: body.CustomerName,
    Description: body.Description,
    OrderItem: lines,
    OrderStatus: total ? STATUS.unpaid : STATUS.check,
    TotalAmount: total,
    OriginalPrice: 0,
    DiscountAmount: 0,
    InputTime: now(),
  }
  return order
}

const shown = (order: StoredOrder) => ({
  ...order,
  UnpaidTime: order.OrderStatus === STATUS.unpaid ? secondsToPay(order) : 0,
})

function checkSlots(store: Store, resource: StoredResource, start: string, end: string) {
  if (start.slice(0, 10) !== end.slice(0, 10) || start >= end) fail(400, '预订时间不正确')
  if (start < now()) fail(400, '预订时间已过，请重新选择')
  if (!isFree(store, resource, start, end)) fail(409, '很抱歉，该时段刚刚被预订，请重新选择')
}

/** Books, after the checks that no client can be trusted with. */
function book(ctx: Context<ResourceOrderRequest>) {
  const { ID: accountID, MemberID } = requireUser(ctx)
  const { body, store } = ctx
  const resource = store.resources.find(({ ID }) => ID === Number(body.ResourceID)) ?? fail(404, '该资源不存在')
  const isCertified = store.certifications.some(
    entry => entry.MemberID === MemberID && entry.ParkID === resource.ParkID && entry.IsValid,
  )
  if (!isCertified) fail(403, `您还未通过${resource.ParkName}的企业认证`)
  if (!resource.IsValid) fail(400, `${resource.RoomName}暂停预订`)
  if (!body.ContactPerson || !/^1\d{10}$/.test(body.ContactMobile ?? '')) fail(400, '请填写预订人的姓名和手机号码')
  if (isCounted(resource)) checkItems(store, resource, body)
  else checkSlots(store, resource, stamp(body.StartDate), stamp(body.EndDate))
  const order = makeOrder(resource, body, newID(store), accountID)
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
    settleOrders(store)
    const order = store.orders.find(({ ID }) => String(ID) === body.BindTableID) ?? fail(404, '订单不存在')
    if (order.OrderStatus !== STATUS.unpaid) fail(409, '订单不在待支付状态')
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
    return shown(
      ctx.store.orders.find(order => String(order.ID) === ctx.id && order.InputerID === ID) ?? fail(404, '订单不存在'),
    )
  }),
  notice('Cash/Alipay/Notify', 1),
  notice('Cash/Wxpay/Notify', 2),
]
