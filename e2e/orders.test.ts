/*
 * Follows orders for rooms through paying, running out, refunds, evaluation and search. Most of
 * the paying revolves around one unpaid order, which is changed on the server behind the app's
 * back while a page shows it. Time is moved in two places: the server's order is made older and
 * the page's clock is put forward. The recorded requests then tell whether the app has closed the
 * order, since a payment that has begun must keep it open.
 */
import dayjs from 'dayjs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { moment } from '../dev/server/seed/dates'
import { useApp } from './phone'
import { arrive, button, hear, hold, open, rest, seeExactly as see, settle, tap } from './steps'

const app = useApp()

const card = (page: Page, room: string) =>
  page.locator('.order-card', { hasText: room }).filter({ visible: true }).first()

const UNPAID = 8101
/**
 * The ages that are given to the order count back from this span, so it has to equal the time that
 * the app and the server allow.
 */
const MINUTES_TO_PAY = 30
/**
 * Matches 20 to 29 minutes, which an order made moments ago shows as soon as a few seconds of its
 * 30 minutes are gone.
 */
const TIME_LEFT = /^2\d分钟/

/** Leaves so much time to pay. */
const leave = (minutes: number) => {
  // The time left is set through the age: leave(10) makes the order 20 minutes old, and leave(0)
  // makes it 30.
  const made = dayjs().subtract(MINUTES_TO_PAY - minutes, 'minute')
  return app.park('changeOrder', { ID: UNPAID, InputTime: made.format('YYYY-MM-DDTHH:mm:ss') })
}

/** Lets the time to pay pass, for the server and on the phone. */
async function runOut(page: Page, left = MINUTES_TO_PAY) {
  await leave(0)
  await page.evaluate(minutes => {
    // The old function is kept, as the new one would otherwise call itself. The change lives in
    // the page, so a reload sets the clock right again; the minutes have to cover what the page
    // still shows as left.
    const { now } = Date
    Date.now = () => now() + minutes * 60_000
  }, left)
}
const paid = { answers: { wechatPay: { resolve: '' } } }

test('an unpaid order runs out on its page, and is booked again from there', async () => {
  const page = await app.open({ path: '/my/order/1', as: 'linzhixia', phone: paid })
  await card(page, '云帆会议室').tap()
  await see(page, TIME_LEFT)
  // The phone wakes up at the end of the time, and its network later.
  await app.park('fail', { match: `Resource/Order/Get/${UNPAID}`, times: 1 })
  await runOut(page)
  await hear(page, '您的订单已自动取消成功，欢迎再次预订。')
  // The array is compared with its length, so the order is closed once, although the first look-up
  // after the end failed.
  expect(await app.requests('Resource/Order/OrderOperate')).toMatchObject([{ body: { OrderStatus: 'Closed' } }])
  await arrive(page, '/my/order/1')
  await see(page, '暂无订单')

  await tap(page, '已取消')
  await card(page, '云帆会议室').tap()
  // The page for booking starts at this stored time, tomorrow at 14:00, written with a space where
  // the seed's moment has a T.
  await page.evaluate(start => localStorage.setItem('ResourceStartDate', start), moment(1, '14:00').replace('T', ' '))
  // As if a message had opened it in another park.
  await page.evaluate(() => localStorage.setItem('ParkID', '2'))
  await tap(page, '重新预订')
  await page.getByRole('button', { name: /^14:00 / }).tap()
  await tap(page, '下一步')
  await tap(page, '提交订单')
  await tap(page, '微信')
  await see(page, '支付成功')

  // The new order lies above the old one, which rests meanwhile.
  const ofOldOrder = () => app.requests(`Resource/Order/Get/${UNPAID}`)
  // The number of look-ups so far. It has to be the same after the new order has opened, which
  // shows that the old page beneath asks for nothing.
  const before = (await ofOldOrder()).length
  await tap(page, '查看订单详情')
  await see(page, '待使用')
  await see(page, '您的订单支付成功。')
  expect(await ofOldOrder()).toHaveLength(before)
  await page.close()
})

test('an order that is being paid stays open beyond its time', async () => {
  const page = await app.open({ path: `/my/order/1/orderDetails/${UNPAID}`, as: 'linzhixia', phone: paid })
  await see(page, TIME_LEFT)
  await tap(page, '去付款')
  await runOut(page)
  // The payment has to begin after the page has noticed the end of the time, so the countdown must
  // be gone first.
  await page.getByText(TIME_LEFT).waitFor({ state: 'detached' })
  // The server hears of the money later than the person.
  await app.park('fail', { match: 'Cash/Wxpay/Notify', times: 1 })
  await tap(page, '微信')
  await see(page, '支付成功')
  // The phone has ended the app meanwhile.
  await page.reload()
  await see(page, '支付成功')
  await page.goBack()
  await see(page, '已支付，等待确认')
  // Leaves the page time to change its mind, as the count below looks just once.
  await rest(page)
  expect(
    await page
      .getByText(/待支付|去付款|取消订单/)
      .filter({ visible: true })
      .count(),
  ).toBe(0)
  expect(await app.requests('Resource/Order/OrderOperate')).toEqual([])
  await page.close()
})

test('an order whose payment has begun stays open, also when the phone has started the app anew', async () => {
  // The order is made older before the page opens, so the page starts with ten minutes left.
  await leave(10)
  const phone = { answers: { wechatPay: 'silent' as const } }
  const page = await app.open({ path: `/my/order/1/orderDetails/${UNPAID}`, as: 'linzhixia', phone })
  await tap(page, '去付款')
  await tap(page, '微信')
  // The reload must not come before the payment has reached the phone, or there would be no begun
  // payment to remember.
  await expect.poll(() => page.evaluate(() => window.phone.calls.some(({ name }) => name === 'wechatPay'))).toBe(true)
  await settle(page)
  await page.reload()
  // Ten minutes become nine as soon as a few seconds have passed, so both are accepted.
  const left = page.getByText(/^(9|10)分钟/)
  await left.waitFor()
  await runOut(page, 10)
  await left.waitFor({ state: 'detached' })
  await settle(page)
  expect(await app.requests('Resource/Order/OrderOperate')).toEqual([])
  await page.close()
})

test('an order that has changed meanwhile is shown as it is, once a step has been refused', async () => {
  const page = await app.open({ path: `/my/order/1/orderDetails/${UNPAID}`, as: 'linzhixia' })
  await see(page, '待支付')
  await tap(page, '去付款')
  // The order changes while the sheet for paying is open, so the page still believes that it can
  // be paid. The refusal has to make it load the order again, which then shows as cancelled.
  await app.park('changeOrder', { ID: UNPAID, OrderStatus: 32 })
  await tap(page, '微信')
  await hear(page, '订单状态已变更')
  await see(page, '已取消')
  await app.park('changeOrder', { ID: UNPAID, OrderStatus: 2 })
  await open(page, '/my/order/1')
  await card(page, '云帆会议室').tap()
  await see(page, '待支付')
  await app.park('changeOrder', { ID: UNPAID, OrderStatus: 10 })
  await tap(page, '取消订单')
  await tap(page, '确定')
  await hear(page, '订单状态已变更，请刷新后重试')
  await see(page, '待使用')
  expect(await page.getByText('去付款').count()).toBe(0)

  // Whatever the phone reports, the server knows whether the money has come, or who has closed the order.
  for (const [OrderStatus, outcome] of [
    [32, '订单已取消'],
    [10, '订单完成后，将获得10积分'],
  ] as const) {
    // The round before has left the order cancelled, so it is made payable again.
    await app.park('changeOrder', { ID: UNPAID, OrderStatus: 2 })
    await open(page, '/my/order/1')
    await card(page, '云帆会议室').tap()
    await tap(page, '去付款')
    await tap(page, '微信')
    // This is the button in the phone's own sheet, which waits for a tap here. That leaves time to
    // change the order before the failure is reported.
    await see(page, '支付失败')
    await app.park('changeOrder', { ID: UNPAID, OrderStatus })
    await tap(page, '支付失败')
    await see(page, outcome)
  }
  await page.close()
})

test('the order of a message is still there when the app has started anew above it', async () => {
  const page = await app.open({ path: '/index/resource_order/order?ID=8106', as: 'linzhixia' })
  await tap(page, '评价')
  await see(page, '匿名评价')
  // After the reload the page beneath has to be built from its address when the step back reaches
  // it.
  await page.reload()
  await see(page, '匿名评价')
  await page.goBack()
  await see(page, '汀步贵宾接待室')
  await see(page, '待评价')
  await page.close()
})

test('a refund is asked for, withdrawn and asked for again; a refusal of the server is no success', async () => {
  const page = await app.open({ path: '/my/order/3', as: 'linzhixia' })
  await card(page, '观海会议室').waitFor()
  await tap(page, '退款售后')
  const order = card(page, '观海会议室')
  // The card is a locator and is looked up at every use, so it also finds the card after the list
  // has been drawn again.
  const take = async (step: string) => {
    await order.getByText(step).tap()
    await tap(page, '确定')
  }

  // Holding back the answer makes the time in between visible: the page has to say that it is
  // submitting, and must not tell of success yet.
  const answer = await hold(page, /CancelOrder/)
  await take('申请退款')
  await see(page, '提交中...')
  expect(await page.getByText('您已提交退款申请成功。').count()).toBe(0)
  answer()
  await hear(page, '您已提交退款申请成功。')
  await order.getByText('处理中').waitFor()
  await take('取消申请')
  await hear(page, '退款申请已取消成功。')

  // Fails once, so the same step gets through when it is repeated.
  await app.park('fail', { match: 'CancelOrder', status: 409, errmsg: '财务系统正在结算，请稍后再试', times: 1 })
  await take('申请退款')
  await hear(page, '财务系统正在结算，请稍后再试')
  expect(await page.getByText('您已提交退款申请成功。').count()).toBe(0)
  await take('申请退款')
  await hear(page, '您已提交退款申请成功。')

  // The detail of the same order knows the step as well.
  await order.getByText('处理中').waitFor()
  // A tap goes to the middle by default. This one lands near the upper left corner, to open the
  // order instead of pressing something on the card.
  await order.tap({ position: { x: 40, y: 40 } })
  await see(page, '处理进度')
  await tap(page, '取消申请')
  await tap(page, '确定')
  await hear(page, '退款申请已取消成功。')
  await arrive(page, '/my/order/3')
  await order.getByText('申请退款').waitFor()
  await page.close()
})

test('an anonymous evaluation stands on the page of the room under a masked name', async () => {
  const page = await app.open({ path: '/my/order/4', as: 'linzhixia' })
  await card(page, '汀步贵宾接待室').getByText('去评价').tap()
  await tap(page, '环境整洁')
  await page.getByRole('radio', { name: '3' }).tap()
  // Another number of stars brings other words to choose from. The old word has to be gone, and
  // the evaluation below shows just the two chosen afterwards.
  await page.getByText('环境整洁').waitFor({ state: 'detached' })
  await tap(page, '设备陈旧')
  await tap(page, '环境一般')
  // Stars and words alone are not enough: without a text the evaluation is refused.
  await tap(page, '确认提交')
  await hear(page, '评论内容不能为空')
  await page.getByPlaceholder('写下您的评价吧').fill('沙发很舒服，投影有些暗。')
  await tap(page, '匿名评价')
  await tap(page, '确认提交')
  await hear(page, '评价成功')
  await arrive(page, '/my/order/4')
  await see(page, '暂无订单')

  await open(page, '/index/resource/room/3/detail/5/705/1')
  const evaluation = page.locator('.evaluation', { hasText: '知****夏' })
  await evaluation.getByText('沙发很舒服，投影有些暗。').waitFor()
  await evaluation.getByText('设备陈旧,环境一般').waitFor()
  await evaluation.getByLabel('3星').waitFor()
  await page.close()
})

test('a tab whose orders fail to come shows none of another tab', async () => {
  const page = await app.open({ path: '/my/order/5', as: 'linzhixia' })
  await card(page, '朝露会议室').waitFor()
  await app.park('fail', { match: 'Resource/Order/GetPaged', errmsg: '订单服务升级中', times: 1 })
  await tap(page, '待审核')
  await see(page, '订单服务升级中')
  // The card was visible before the tab changed, so orders kept from the other tab would be
  // counted here.
  expect(await card(page, '朝露会议室').count()).toBe(0)
  await tap(page, '重新加载')
  await card(page, '共享讨论间').waitFor()
  await page.close()
})

test('an order is found by its room, and the search is remembered', async () => {
  const page = await app.open({ path: '/my/order/0', as: 'linzhixia' })
  await card(page, '云帆会议室').waitFor()
  // The list doesn't show the parking space, so finding it below proves that the search reaches
  // further than what is on the page.
  expect(await page.getByText(/车位/).count()).toBe(0)
  const search = button(page, '搜索订单')
  await search.tap()
  await page.getByPlaceholder('搜索').fill('车位')
  await card(page, '地下二层 B2-118 车位').tap()
  await see(page, '预订信息')
  await page.goBack()
  await page.goBack()
  await arrive(page, '/my/order/0')

  await search.tap()
  await see(page, '历史记录')
  await tap(page, '车位')
  await card(page, '地下二层 B2-118 车位').waitFor()

  await page.getByPlaceholder('搜索').fill('观海')
  await card(page, '观海会议室').waitFor()
  // This search is left without opening a result and has to be remembered all the same.
  await page.goBack()
  await search.tap()
  await see(page, '观海')
  await page.close()
})
