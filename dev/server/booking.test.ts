// @vitest-environment node
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { issueToken } from './core/tokens'
import { startParkServer } from './index'

/**
 * One server runs for the whole file, so whatever a test writes to its store stays there until the
 * next reset.
 */
let server: Awaited<ReturnType<typeof startParkServer>>
beforeAll(async () => void (server = await startParkServer()))
// The fixed numbers in the tests, such as 5000 points or 12 free places, hold only for a freshly
// reset park.
beforeEach(() => server.park.reset())
afterAll(() => server.close())

/**
 * A day ahead keeps the bookings out of the past at whatever hour the tests run. The month and day
 * are padded to two digits, as in 2030/03/07.
 */
const tomorrow = () => {
  const day = new Date(Date.now() + 24 * 60 * 60 * 1000)
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].map(part => String(part).padStart(2, '0')).join('/')
}

/**
 * Issues a token for the account straight from the store, so no login request is needed. The
 * parsed answer comes back whatever the HTTP status was, which is why refusals are recognised by
 * their `errmsg`.
 */
async function call(method: string, path: string, body?: object, login = 'linzhixia') {
  const { store } = server.park
  const { access_token } = issueToken(
    store,
    store.accounts.find(({ LoginName }) => LoginName === login)!,
  )
  const response = await fetch(server.url + path, {
    method,
    headers: { Authorization: `Bearer ${access_token}` },
    body: body && JSON.stringify(body),
  })
  return response.json()
}

/**
 * `more` is spread last, so a test can add fields to a valid booking or replace them.
 */
const order = (from: string, to: string, more = {}) => ({
  BindTableName: 'KXResource',
  BindTableID: '1',
  ResourceID: '1',
  StartDate: `${tomorrow()} ${from}`,
  EndDate: `${tomorrow()} ${to}`,
  ContactPerson: '林知夏',
  ContactMobile: '13800138000',
  OrderItem: [],
  ...more,
})

/**
 * Asks for the room's whole day and picks the slot whose code contains the time after a `T`, so
 * `11:00` finds the half hour that starts then.
 */
async function statusOf(time: string) {
  const query = {
    ResourceType: '3',
    ResourceIDs: ['1'],
    StartDate: `${tomorrow()} 08:00:00`,
    endDate: `${tomorrow()} 18:00:00`,
  }
  const { Items } = await call('POST', 'Resource/Resource/GetRoomResourceStatus', query)
  return Items[0].Items.find(({ ItemCode }: { ItemCode: string }) => ItemCode.includes(`T${time}`))
}

test('a booking takes its half hours from everybody, until nobody has paid for it in time', async () => {
  const OrderItem = [{ BindTableName: 'KXResourceDevice', BindTableID: 11, BindTableValue: '精品茶歇', Quantity: 3 }]
  const made = await call('PUT', 'Resource/Order/Order', order('09:30', '11:30', { OrderItem }))
  expect(made).toMatchObject({
    OrderStatus: 2,
    TotalAmount: 40 + 180 + 107.1,
    ResourceName: '云帆会议室',
    UnpaidTime: 1800,
  })
  expect(await statusOf('11:00')).toMatchObject({ Status: 1, Order: { ContactPerson: '林知夏' } })
  // The end of a booking is exclusive: 09:30 to 11:30 takes the slot that starts at 11:00 and
  // leaves the one at 11:30 free.
  expect((await statusOf('11:30')).Status).toBe(0)
  // Only the first of the two half hours is taken, and by another account; one overlapping slot is
  // enough for a refusal.
  expect((await call('PUT', 'Resource/Order/Order', order('11:00', '12:00'), 'zhouyuan')).errmsg).toContain(
    '刚刚被预订',
  )

  // Backdating the order replaces waiting for the payment time to run out. The refused booking
  // above left no order, so the last one is still `made`.
  server.park.store.orders.at(-1)!.InputTime = '2026-01-01T08:00:00'
  expect((await statusOf('11:00')).Status).toBe(0)
  expect(await call('GET', `Resource/Order/Get/${made.ID}`)).toMatchObject({ OrderStatus: 32, UnpaidTime: 0 })
})

test.each([
  ['in the past', { StartDate: '2026/01/05 09:30', EndDate: '2026/01/05 10:00' }, '预订时间已过'],
  ['over a booked half hour', order('08:30', '10:00'), '刚刚被预订'],
  ['in the lunch break', order('12:00', '12:30'), '刚刚被预订'],
  ['without a mobile number', { ContactMobile: '' }, '手机号码'],
  ['a service of another room', { OrderItem: [{ BindTableID: 20, Quantity: 1 }] }, '已下架'],
])('the server refuses a booking %s', async (_, wrong, errmsg) => {
  // `wrong` is spread last, so each row spoils just the fields it names. Nothing is booked
  // beforehand in this test, so the taken half hours come from the park as it is after a reset.
  const answer = await call('PUT', 'Resource/Order/Order', { ...order('14:00', '15:00'), ...wrong })
  expect(answer.errmsg).toContain(errmsg)
})

test('only the certified book, and only the provider says that money has come', async () => {
  expect((await call('PUT', 'Resource/Order/Order', order('14:00', '15:00'), 'chenwanzhou')).errmsg).toContain(
    '企业认证',
  )
  const { ID, TotalAmount } = await call('PUT', 'Resource/Order/Order', order('14:00', '15:00'))
  const notice = { BindTableID: String(ID), TotalAmount }
  // A wrong amount is refused without spoiling the order: the same notice with the right total is
  // accepted next.
  expect((await call('POST', 'Cash/Wxpay/Notify', { ...notice, TotalAmount: 1 })).errmsg).toContain('金额')
  expect(await call('POST', 'Cash/Wxpay/Notify', notice)).toBe(true)
  expect((await call('GET', `Resource/Order/Get/${ID}`)).OrderStatus).toBe(10)
  // Somebody else's order is answered as not existing, rather than as forbidden.
  expect((await call('GET', `Resource/Order/Get/${ID}`, undefined, 'zhouyuan')).errmsg).toBe('订单不存在')
})

// ---- Work stations and advertising spaces

const day = (months: number, date: number) => {
  const now = new Date()
  const day = new Date(now.getFullYear(), now.getMonth() + months, date)
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].map(part => String(part).padStart(2, '0')).join('-')
}

/** `resourceID` is 101 for a station at 60 a day, 107 for a space at 3000 a month. */
const places = (resourceID: number, from: string, to: string, items: number[], more = {}) => ({
  BindTableName: 'KXResource',
  ResourceID: String(resourceID),
  StartDate: `${from} 00:00:00`,
  EndDate: `${to} 23:59:00`,
  Pcs: items.length,
  ItemIDs: items.map(item => resourceID * 1000 + item),
  ContactPerson: '林知夏',
  ContactMobile: '13800138000',
  ...more,
})

/**
 * A place counts as free only if no day of the range is taken.
 */
async function freeItems(id: number, from: string, to: string) {
  const query = { ResourceType: '2', ResourceIDs: [String(id)], StartDate: from, EndDate: to }
  return (await call('POST', `Resource/Resource/GetRoomResource/${id}`, query)).Items[0].FreeItems
}

test('places are counted by the day, and each can be had once', async () => {
  const [first, last] = [day(1, 10), day(1, 11)]
  const order = await call('PUT', 'Resource/Order/Order', places(101, first, last, [1, 2]))
  // Both the first and the last day are paid for: 2 places × 2 days × 60 = 240.
  expect(order).toMatchObject({ TotalAmount: 240, OrderStatus: 2, Pcs: 2 })
  // This range shares only its first day with the order, yet both places are missing: 12 - 2 = 10.
  // From the day after, all 12 are free again.
  expect(await freeItems(101, last, day(1, 20))).toBe(10)
  expect(await freeItems(101, day(1, 12), day(1, 20))).toBe(12)
  const again = places(101, last, last, [2])
  expect((await call('PUT', 'Resource/Order/Order', again)).errmsg).toContain('刚刚被占用')
  // From the 10th to the 10th of the next month is a month and one day; the extra day starts a
  // second month, so 2 × 3000 = 6000.
  expect(await call('PUT', 'Resource/Order/Order', places(107, first, day(2, 10), [1]))).toMatchObject({
    TotalAmount: 6000,
  })
  const spring = new Date().getFullYear() + 1
  // April has no 31st, so a month that begins on 31 March lasts through 30 April and costs 3000
  // once. Taking next year keeps these dates in the future.
  const month = places(107, `${spring}-03-31`, `${spring}-04-30`, [1])
  expect(await call('PUT', 'Resource/Order/Order', month)).toMatchObject({ TotalAmount: 3000 })
})

const points = async () =>
  (await call('GET', 'Loyalty/Index/GetUserLoyalty?accountID=1001&parkID=1')).PersonalAvailableIntegral

test('coupons and points pay a part, and come back with a cancelled order', async () => {
  const paid = places(101, day(1, 10), day(1, 11), [1, 2], { CouponID: [6901, 6902], IntegralType: 1 })
  const order = await call('PUT', 'Resource/Order/Order', { ...paid, DeductionIntegral: 4000 })
  // Two coupons take 240 down to 200, and 4000 points at 100 to the unit take off another 40,
  // which leaves 160.
  expect(order).toMatchObject({ TotalAmount: 160, OriginalPrice: 240, Coupons: [{ Price: 20 }, { Price: 20 }] })
  // The points leave the balance when the order is made, before any payment: 5000 - 4000 = 1000.
  expect(await points()).toBe(1000)
  const own = 'Coupon/Index/GetMyCoupon?ParkID=1&status='
  expect((await call('GET', own + 2)).Items).toContainEqual(expect.objectContaining({ CouponID: 607, Num: 2 }))

  const closing = { OrderID: order.ID, OrderStatus: 'Closed', Operate: '您的订单取消成功。', Summary: '' }
  expect(await call('POST', 'Resource/Order/OrderOperate', closing)).toBe(true)
  expect(await points()).toBe(5000)
  expect((await call('GET', own + 1)).Items).toHaveLength(2)
})

test.each([
  ['more points than a fifth of the price', { IntegralType: 1, DeductionIntegral: 4900 }, '上限'],
  ["somebody else's points", { IntegralType: 1, DeductionIntegral: 5100 }, '积分不足'],
  ['a coupon for parking', { CouponID: [6903] }, '不适用'],
  ['a coupon that is over', { CouponID: [6905] }, '已失效'],
])('the server refuses %s', async (_, discounts, errmsg) => {
  // The order costs 240, so a fifth is 48, or 4800 points. 4900 is over that limit but within the
  // balance of 5000; 5100 is over both, and the expected message shows that the balance is tested
  // first.
  const order = places(101, day(1, 10), day(1, 11), [1, 2], discounts)
  expect((await call('PUT', 'Resource/Order/Order', order)).errmsg).toContain(errmsg)
  // A refused order must leave nothing behind: neither points nor places may be held for it.
  expect([await points(), await freeItems(101, day(1, 10), day(1, 10))]).toEqual([5000, 12])
})
