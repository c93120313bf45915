/*
 * Books work stations and advertising spaces from the choice of days to the payment, the
 * cancelling and the invoice. `openList` leads to the list for tomorrow and the day after, while
 * other tests go straight to an order form by its address. Prices and free places are worked out
 * from the state after the reset: 12 places in A座开放工位, at ¥60 a day each. Several tests hold or
 * fail the request `Resource/Order/Order` and then count how often it was sent, since an order
 * must neither be lost nor doubled.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { takeClock, useApp } from './phone'
import { answer, button, hash, hear, hold, open, see as seeInText, seeExactly as see, shown, tap, turn } from './steps'

const app = useApp()

/**
 * `setDate` carries over the end of a month: one day after 31 January is 1 February.
 */
const inDays = (days: number) => {
  const day = new Date()
  day.setDate(day.getDate() + days)
  return day
}

/** Turns the wheels of an open sheet to a day. Those of year and month begin with the present ones. */
async function chooseDay(page: Page, day: Date, now = new Date()) {
  const two = (part: number) => String(part).padStart(2, '0')
  // A wheel is turned just where the day differs from the present. On 31 December the next day
  // takes all three: the new year, "01月" and "01日".
  if (day.getFullYear() !== now.getFullYear()) await turn(page, `${day.getFullYear()}年`)
  if (day.getMonth() !== now.getMonth()) await turn(page, `${two(day.getMonth() + 1)}月`)
  await turn(page, `${two(day.getDate())}日`)
  await tap(page, '确定')
}

const card = (page: Page, name: string) => page.locator('.resource-card', { hasText: name })

/** From the home screen to the work stations of tomorrow and the day after. */
async function openList(page: Page) {
  await tap(page, '工位预订')
  await page.getByRole('button', { name: /^开始日期/ }).tap()
  // Both days count: one place from tomorrow to the day after costs two days.
  await chooseDay(page, inDays(1))
  await page.getByRole('button', { name: /^结束日期/ }).tap()
  await chooseDay(page, inDays(2))
}

/**
 * The placeholder begins with the number of free places, which changes from test to test, so the
 * pattern holds on to its end.
 */
const typeCount = (page: Page, count: string) => page.getByPlaceholder(/个可被预订（必填）$/).fill(count)

test('two work stations for two days are paid, and taken for everybody else', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { aliPay: { resolve: '' } } } })
  await openList(page)
  await card(page, 'A座开放工位').getByText('我要预订').tap()
  // One more than the 12 places there are.
  await typeCount(page, '13')
  await tap(page, '确认')
  await hear(page, '预订的资源已被占用')
  await typeCount(page, '0')
  await tap(page, '确认')
  await hear(page, '预订个数不能为空')
  await typeCount(page, '2')
  // 2 places × 2 days × ¥60.
  await see(page, '¥240')
  await tap(page, '确认')
  await tap(page, '支付宝')
  await see(page, '支付成功')
  const [order] = await app.requests<{ ItemIDs: number[] }>('Resource/Order/Order')
  // The places are named one by one, as many as `Pcs` says. A third ID would fail, as arrays must
  // agree in length.
  expect(order?.body).toMatchObject({ Pcs: 2, ItemIDs: [101001, 101002] })
  expect(order?.body).not.toHaveProperty('CouponID')
  await page.close()

  const other = await app.open({ as: 'zhouyuan' })
  await openList(other)
  // 12 places less the 2 just paid. The other resource keeps its 30, so the booking counts against
  // its own.
  await card(other, 'A座开放工位').getByText('10个可被预订').waitFor()
  await card(other, '滨水共享工位').getByText('30个可被预订').waitFor()
  await other.close()
})

test('an order that was cancelled before its payment is booked again', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page)
  await card(page, 'A座静音工位').getByText('A座静音工位').tap()
  await see(page, '工位总数')
  await tap(page, '我要预订')
  await typeCount(page, '1')
  // Keeps the order under way, so that the field can be tried in the meantime.
  const send = await hold(page, /Resource\/Order\/Order$/)
  await tap(page, '确认')
  // What is under way can't be corrected any more.
  const field = (await page.getByLabel('预订个数').boundingBox())!
  // Touches the bare place on the screen, since a locator's `tap` would wait for the field to be
  // enabled. If the typed "2" got in, the order would no longer be for one place.
  await page.touchscreen.tap(field.x + field.width / 2, field.y + field.height / 2)
  await page.keyboard.type('2')
  send()
  // One place for two days costs ￥161, so the two places below come to ￥322.
  await seeInText(page, '支付金额￥161')
  await tap(page, '取消')
  await see(page, '您的订单已提交成功，请尽快前往支付')

  // Afterwards it can: the next order has the place of the first as well.
  await page.goBack()
  await typeCount(page, '2')
  await tap(page, '确认')
  await seeInText(page, '支付金额￥322')
  await tap(page, '取消')

  // The form keeps its order: another tap pays for that one.
  await page.goBack()
  await tap(page, '确认')
  await see(page, '请选择您的支付方式')
  await tap(page, '取消')
  await tap(page, '查看订单详情')
  await tap(page, '取消订单')
  await tap(page, '确定')
  await hear(page, '您的订单已取消成功，欢迎再次预订。')

  await open(page, '/my')
  await tap(page, '订单')
  await tap(page, 'A座静音工位')
  await tap(page, '重新预订')
  await typeCount(page, '2')
  // Two places for the price that one had for two days: the new form counts a single day.
  await see(page, '¥161')
  await tap(page, '确认')
  await see(page, '请选择您的支付方式')
  const orders = await app.requests<{ Pcs: number }>('Resource/Order/Order')
  // The first order, the corrected one and the one booked again. The tap that paid for the kept
  // order sent nothing new, or there would be a fourth.
  expect(orders.map(({ body }) => body?.Pcs)).toEqual([1, 2, 2])
  await page.close()
})

test('whoever leaves a silent form and orders the same again hears no refusal of what they have', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  // Taken before the order, so that the wait for an answer can be passed at once instead of in
  // real time.
  await takeClock(page)
  const path = /Resource\/Order\/Order$/
  const order = async () => {
    await open(page, '/my/mine/resource/position/2/order/101/1')
    await typeCount(page, '2')
    await tap(page, '确认')
  }
  const first = await hold(page, path)
  await order()
  await see(page, '提交中...')
  // Goes past the time the app waits for an answer. The first order is still held, so the app
  // can't know whether it arrived.
  await page.clock.fastForward(31_000)
  await hear(page, '没有收到答复，可能已经提交，请先到“我的订单”查看')
  await page.goBack()
  // The route added last is asked first, so this one lets the second order through to the server,
  // and with `times: 1` nothing after it.
  await page.route(path, route => route.continue(), { times: 1 })
  await order()
  await see(page, '请选择您的支付方式')
  // The first order gets its answer now, when the second is already at the payment. That late
  // answer must not bring up a message.
  await answer(page, path, first)
  expect(await app.requests('Resource/Order/Order')).toHaveLength(2)
  expect(await page.evaluate(() => window.said)).toEqual([])
  await page.close()
})

test('an advertising space among the favourites is priced by the month', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await tap(page, '广告位预订')
  await tap(page, 'B座连廊广告位')
  await see(page, '3000元/个/月')
  await tap(page, '收藏')
  await see(page, '已收藏')
  await open(page, '/my')
  // Kept in one park and opened in another: it is booked in its own, where the person has a company.
  await page.evaluate(() => localStorage.setItem('ParkID', '2'))
  await tap(page, '我的收藏')
  await tap(page, 'B座连廊广告位')
  await see(page, '优惠活动')
  await tap(page, '我要预订')
  await see(page, '¥3000')
  // An empty value counts as false, so this waits until the form has filled in the company by
  // itself.
  await page.waitForFunction(() => document.querySelector<HTMLInputElement>('[placeholder^=请输入公司名称]')?.value)

  const now = new Date()
  // `Date` carries months over the end of the year: two months after November is January of the
  // next year.
  const day = (months: number, day: number) => new Date(now.getFullYear(), now.getMonth() + months, day)
  const text = (date: Date) =>
    [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => String(part).padStart(2, '0')).join('-')
  await tap(page, '开始日期')
  await chooseDay(page, day(1, 10))
  // A month from the 10th ends on the 9th of the next one: 10 March to 9 April, for ¥3000. One day
  // more begins a second month, which is charged in full: ¥6000.
  await see(page, text(day(2, 9)))
  await see(page, '¥3000')
  await tap(page, '结束日期')
  await chooseDay(page, day(2, 10))
  await see(page, '¥6000')
  await page.close()
})

test('what the server refuses stays as it was typed', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page)
  await card(page, 'A座开放工位').getByText('我要预订').tap()
  await typeCount(page, '3')
  await page.getByPlaceholder('请输入备注留言').fill('靠窗，三人相邻')
  // Remembers the address of the form, to show afterwards that the refusal has led nowhere else.
  const form = await hash(page)
  await app.park('fail', { match: 'Resource/Order/Order', errmsg: '该资源正在盘点，请稍后预订', status: 409, times: 1 })
  await tap(page, '确认')
  await hear(page, '该资源正在盘点，请稍后预订')
  expect(await hash(page)).toBe(form)
  await shown(page, '靠窗，三人相邻').waitFor()
  // 3 places × 2 days × ¥60: the count and the days have survived the refusal too.
  await see(page, '¥360')
  await button(page, '确认').tap()
  await see(page, '请选择您的支付方式')
  const [, order] = await app.requests('Resource/Order/Order')
  expect(order?.body).toMatchObject({ Pcs: 3, Description: '靠窗，三人相邻' })
  await page.close()
})

test('whoever comes too late sees how many work stations are left', async () => {
  const path = '/my/mine/resource/position/2/order/101/1'
  const [page, other] = [await app.open({ path, as: 'linzhixia' }), await app.open({ path, as: 'zhouyuan' })]
  // Both counts are typed while each form still offers 12. `as const` keeps every pair a page and
  // a string, which the loop needs to take them apart.
  for (const [phone, count] of [[page, '3'] as const, [other, '11'] as const]) {
    await phone.getByPlaceholder('12个可被预订（必填）').fill(count)
  }
  await tap(other, '确认')
  await see(other, '请选择您的支付方式')
  await tap(page, '确认')
  // The other order took 11 of the 12. The 3 asked for here no longer fit, and the form corrects
  // its placeholder to the 1 that is left.
  await page.getByPlaceholder('1个可被预订（必填）').waitFor()
})

test('an invoice title is added on the way, and the invoice follows its order', async () => {
  const phone = { answers: { wechatPay: { resolve: '' } } }
  const page = await app.open({ path: '/index/resource/position/2/order/101/1', as: 'linzhixia', phone })
  await typeCount(page, '1')
  // Opens the part of the form that asks for the invoice.
  await page.getByRole('switch').tap()
  const choose = async (row: string, entry: string) => {
    await tap(page, row)
    await turn(page, entry)
    await tap(page, '确定')
  }
  await choose('发票主体', '公司')
  await choose('发票类型', '增值税普通发票')
  await tap(page, '发票抬头')
  await tap(page, '新增')
  await see(page, '资质信息')
  await page.getByPlaceholder('请输入公司名称（必填）').filter({ visible: true }).fill('汀步设计工作室')
  await page.getByPlaceholder('请输入纳税人识别号（必填）').fill('91440300MA5EXAMPLE')
  await tap(page, '确认提交')
  await see(page, '汀步设计工作室')
  await see(page, '¥60')
  await tap(page, '确认')
  // Leaves the order unpaid but standing. Its invoice therefore begins as "预登记" and moves to "待开票"
  // once the order is paid from the invoice itself.
  await tap(page, '取消')
  await hear(page, '提交成功')

  await open(page, '/my')
  await tap(page, '发票')
  // Made once and used on both visits to the list, as it finds the card anew each time.
  const invoice = page.locator('.invoice-card', { hasText: '汀步设计工作室' })
  await invoice.getByText('预登记').waitFor()
  await invoice.getByText('订单明细').tap()
  await tap(page, '去付款')
  await tap(page, '微信')
  await see(page, '支付成功')
  await open(page, '/my/invoice')
  await invoice.getByText('待开票').waitFor()
  await invoice.getByText('发票明细').tap()
  await see(page, '91440300MA5EXAMPLE')
  await page.close()
})

test('a tab that could not be loaded shows nothing of the one before', async () => {
  const page = await app.open({ path: '/my/invoice', as: 'linzhixia' })
  await see(page, '暂无开票记录')
  const match = 'Cash/Invoice/GetPaged'
  await app.park('fail', { match, errmsg: '开票系统维护中' })
  await tap(page, '已开票')
  // Both tabs are empty and say so in the same words, so the words alone don't tell which one was
  // read. The error in between shows that the first tab's text had gone.
  await see(page, '开票系统维护中')
  await app.park('fail', { match, times: 0 })
  await tap(page, '重新加载')
  await see(page, '暂无开票记录')
  await page.close()
})
