/*
 * Builds the orders of the first account and derives their logs and payments. The order of steps
 * matters: the rows of OWN become orders, payPartly changes one of them in place, a parking order
 * is added, and only then are logs and payments read from the finished list. An order's status
 * selects its log texts in STEPS and, through PAID, whether it has a payment.
 */
import dayjs from 'dayjs'
import { makeOrder } from '../makeOrder'
import { ago, moment } from './dates'
import { seedParks } from './parks'
import { seedPeople } from './people'
import type { StoredOrder } from './records'
import { seedResources } from './resources'

/**
 * The day counts from today, negative for the past. The fields in more are spread last, so they
 * win over all others.
 */
type Own = [resourceID: number, day: number, start: string, end: string, status: number, more?: Partial<StoredOrder>]

const TO_BE_EVALUATED = { CommentStatus: 2 }
const EVALUATED = { CommentStatus: 1 }

/** Bookings of the first person at every step that an order can stand at, newest first. */
const OWN: Own[] = [
  [1, 8, '14:00', '16:00', 2, { Description: '客户来访，请提前打开空调。\n需要两支无线话筒。' }],
  [7, 7, '10:00', '11:00', 1],
  [12, 6, '09:30', '11:30', 10],
  [7, 9, '14:00', '15:00', 10],
  [20, 10, '19:00', '21:00', 64],
  [5, -1, '14:00', '16:00', 4, TO_BE_EVALUATED],
  [3, -3, '09:00', '11:30', 4, EVALUATED],
  [13, -4, '16:00', '17:00', 32],
  [18, 12, '08:00', '12:00', 138],
  [19, -15, '13:00', '18:00', 128],
  [15, 5, '10:00', '12:00', 8],
  ...[17, 21, 26, 33, 38, 45, 52].map((day, i): Own => [(i % 3) + 1, -day, '10:00', '11:30', 4, EVALUATED]),
]

/** The steps since an order was made, by where it stands. */
const STEPS: Record<number, string[]> = {
  4: ['您的订单已完成，欢迎评价。', '您的订单支付成功。'],
  8: ['审核未通过：该时段已安排园区活动，请改订其他时段。'],
  10: ['您的订单支付成功。'],
  32: ['您的订单取消成功。'],
  64: ['您已提交退款申请，请等待管理员审核。', '您的订单支付成功。'],
  128: ['退款已原路退回。', '您已提交退款申请，请等待管理员审核。', '您的订单支付成功。'],
  138: ['退款申请未通过：场地布置已开工。', '您已提交退款申请，请等待管理员审核。', '您的订单支付成功。'],
}
const PAID = [4, 10, 64, 128, 138]

export function seedOwnOrders() {
  const { ID: accountID, RealName, Mobile, Email } = seedPeople().accounts[0]!
  const { resources } = seedResources()
  const person = {
    ContactPerson: RealName,
    ContactMobile: Mobile,
    ContactEmail: Email,
    CustomerName: seedParks().companies.find(({ ID }) => ID === 301)?.CustomerName,
  }
  // InputTime is 5 minutes ago for the first row. Later rows go back 200 minutes per place, plus
  // the days that a past booking lies behind: day -3 at index 6 gives 3 * 1440 + 1200 = 5520
  // minutes. Future days add nothing.
  const orders = OWN.map(([resourceID, day, start, end, OrderStatus, more], i): StoredOrder => {
    const resource = resources.find(({ ID }) => ID === resourceID)!
    const times = { StartDate: moment(day, start), EndDate: moment(day, end) }
    const order = makeOrder(resource, { ...person, ...times }, 8101 + i, accountID)
    // The newest one waits for its payment.
    return { ...order, OrderStatus, InputTime: ago(i ? Math.max(0, -day) * 1440 + i * 200 : 5), ...more }
  })

  // Picked by position: the sixth row of OWN, yesterday's booking of resource 5. A row inserted
  // above it would pass another order to payPartly.
  const [, , , , , complete] = orders
  if (complete) payPartly(complete)
  orders.push({
    ...orders[0]!,
    ...{ ID: 8199, OrderNo: 'CW000199', ResourceType: 5, ResourceName: '地下二层 B2-118 车位', RoomID: undefined },
    ...{ RoomAddress: 'A座地下二层', OrderStatus: 10, OrderItem: [], Description: '', InputTime: ago(9000) },
  })

  // The texts in STEPS run from newest to oldest, so the last one gets the earliest time: the
  // three of status 128 fall 21, 14 and 7 minutes after the order. Statuses 1 and 2 have no steps
  // and give no logs.
  const orderLogs = orders.flatMap(({ ID, OrderStatus, InputTime }) =>
    (STEPS[OrderStatus] ?? []).map((Operate, i, steps) => ({
      orderID: ID,
      Operate,
      InputTime: dayjs(InputTime)
        .add((steps.length - i) * 7, 'minute')
        .format('YYYY-MM-DDTHH:mm:ss'),
    })),
  )
  // Orders with a total of 0 have no payment. The index counts after the filter, so the channels
  // alternate between 1 and 2 among the paid orders.
  const payments = orders
    .filter(({ OrderStatus, TotalAmount }) => PAID.includes(OrderStatus) && TotalAmount)
    .map(({ ID, TotalAmount }, i) => ({ orderID: ID, TradeChannelID: (i % 2) + 1, TotalAmount }))
  return { orders, orderLogs, payments }
}

/** With services, and with a coupon and points that took part of the price off. */
function payPartly(order: StoredOrder) {
  order.OrderItem = [
    ...(order.OrderItem ?? []),
    { BindTableName: 'KXResourceDevice', BindTableID: 51, BindTableValue: '精品茶歇', Quantity: 8, TotalPrice: 285.6 },
    { BindTableName: 'KXResourceDevice', BindTableID: 50, BindTableValue: '桌签制作', Quantity: 6, TotalPrice: 30 },
    { BindTableName: 'KXCoupon', BindTableID: 1, TotalPrice: -20 },
    { BindTableName: 'KXLoyaltySet', BindTableID: 1, TotalPrice: -15.6 },
  ]
  order.Coupons = [{ Price: 20 }]
  // These totals are fixed and have to be kept in step with the items above: 555.6 - 20 - 15.6 =
  // 520. The two services make up 315.6, which leaves 240 for the booking itself.
  order.OriginalPrice = 555.6
  order.TotalAmount = 520
}
