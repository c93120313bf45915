/*
 * Books meeting rooms the way a phone's owner does, from the home screen through list, slot page
 * and form to the payment, and checks both what is shown and what was sent. The helpers build on
 * each other: openList picks tomorrow's time, openForm adds the room and two half hours, and the
 * tests go on from there. The stretches of code share one app object, which opens pages, makes
 * chosen requests fail and gives back those it recorded. Dates are reckoned from the day of the
 * run, so no test depends on a fixed calendar day.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Answer } from '../dev/host/options'
import { takeClock, useApp } from './phone'
import { answer, button, hash, hear, hold, open, seeExactly as see, shown, tap, tapTwice, turn } from './steps'

const app = useApp()

const PAID: Answer = { resolve: '' }

/** Year, month and day, counted from today. */
const dayAhead = (days: number) => {
  // setDate carries over the end of a month, so one day after 31 January is 1 February. Months
  // count from zero, hence the + 1, and padding turns 2 into 02, the form in which pages and
  // requests carry the parts.
  const day = new Date()
  day.setDate(day.getDate() + days)
  return [day.getFullYear(), day.getMonth() + 1, day.getDate()].map(part => String(part).padStart(2, '0'))
}
/**
 * A function and not a constant, so that the day is read when a test needs it and not once when
 * the module loads.
 */
const tomorrow = () => dayAhead(1)

/** From the home screen to the list, for half an hour of tomorrow. */
async function openList(page: Page, time: string) {
  await tap(page, '会议室预订')
  await page.getByRole('button', { name: /^开始时间/ }).tap()
  // Drops the year: for 2 May the pattern is ^05-02 周, the beginning of a wheel entry that goes on
  // with the weekday.
  await turn(page, new RegExp(`^${tomorrow().slice(1).join('-')} 周`))
  await turn(page, time)
  await tap(page, '确定')
}

/** On the slot page. */
async function showDay(page: Page, days: number) {
  const [year, month, day] = dayAhead(days)
  await tap(page, '预订时间')
  for (const entry of [`${year}年`, `${month}月`, `${day}日`]) await turn(page, entry)
  await tap(page, '确定')
  // Waits for the new day to be shown, or the next tap could still meet the slots of the former
  // one. The filter leaves out the same date where it stands unseen, since waitFor accepts only
  // one match.
  await page.getByText(`${year}-${month}-${day}`).filter({ visible: true }).waitFor()
}

const card = (page: Page, room: string) => page.locator('.resource-card', { hasText: room })
const book = (page: Page, room: string) => card(page, room).getByText('我要预订').tap()
/**
 * The name of a slot's button goes on after the time, as in “10:30 不可订”. The pattern ends with the
 * space, so a slot is found whether it can be had or not.
 */
const slot = (page: Page, time: string) => page.getByRole('button', { name: new RegExp(`^${time} `) })

/**
 * Counts refused orders as well as accepted ones. The lengths expected below hold only while the
 * record starts empty for each test.
 */
const ordersSent = () => app.requests('Resource/Order/Order')

/** How the phone's owner answers the payment from now on. */
const payWith = (page: Page, answer: Answer) =>
  page.evaluate(answer => ['aliPay', 'wechatPay'].forEach(way => window.phone.answer(way, answer)), answer)

/** From the home screen to the form, with an hour of tomorrow afternoon. */
async function openForm(page: Page, room: string) {
  await openList(page, '14:00')
  await book(page, room)
  await slot(page, '14:00').tap()
  await slot(page, '14:30').tap()
  // Each slot lasts half an hour and the range ends with its last slot, so 14:00 and 14:30 make
  // 14:00-15:00. Seeing the sum proves that both taps were taken; callers then tap 下一步 themselves.
  await see(page, '14:00-15:00,1.0小时')
}

test('a room with a service and an invoice is paid on the phone, and taken for everybody else', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { wechatPay: PAID } } })
  await openForm(page, '云帆会议室')
  const more = page.locator('.room-service', { hasText: '精品茶歇' }).locator('.adm-stepper-plus')
  await more.tap()
  await more.tap()
  await expect.poll(() => page.getByRole('spinbutton', { name: '精品茶歇' }).inputValue()).toBe('2')
  await tap(page, '下一步')
  // Two servings at 35.70 make 71.40, which leaves 120.00 of the 191.40 for the room.
  await see(page, '¥191.40')

  await page.getByRole('switch').tap()
  await tap(page, '发票主体')
  await turn(page, '公司')
  await tap(page, '确定')
  await tap(page, '发票类型')
  await turn(page, '增值税普通发票')
  await tap(page, '确定')
  await tap(page, '发票抬头')
  await tap(page, '新增')
  // The slash, percent sign, ampersand and spaces would be damaged if the name went through an
  // address unescaped. The form must show it again unchanged below.
  await page.getByPlaceholder('请输入公司名称（必填）').fill('屿安/研发 50% & 合作社')
  await page.getByPlaceholder('请输入纳税人识别号（必填）').fill('91440300MA5EXAMPLE')
  await tap(page, '确认提交')
  await see(page, '屿安/研发 50% & 合作社')
  await tap(page, '提交订单')
  await tap(page, '微信')
  await see(page, '支付成功')
  await see(page, '云帆会议室')

  const day = tomorrow().join('/')
  const [order] = await ordersSent()
  // toEqual fails on an additional field too, so this pins down the whole body. Only the invoice's
  // id is left open, as its title was added a moment ago.
  expect(order?.body).toEqual({
    BindTableName: 'KXResource',
    BindTableID: '1',
    ResourceID: '1',
    StartDate: `${day} 14:00`,
    EndDate: `${day} 15:00`,
    ContactPerson: '林知夏',
    ContactMobile: '13800138000',
    ContactEmail: 'linzhixia@example.com',
    CustomerName: '青屿澄衡数字科技（集团）股份有限公司',
    MemberName: '林知夏',
    IsCashPay: true,
    CashPayType: null,
    CashPayTypeValue: 1,
    CashInvoiceID: expect.any(Number),
    ParkID: '1',
    OrderItem: [
      {
        BindTableName: 'KXResourceDevice',
        BindTableID: 11,
        BindTableValue: '精品茶歇',
        ResourceID: 1,
        Quantity: 2,
        Price: 35.7,
      },
    ],
  })
  // toMatchObject compares the length of an array, so a second payment or a call of aliPay would
  // fail here, while further fields in data are allowed.
  const calls = await page.evaluate(() => window.phone.calls.filter(({ name }) => name.endsWith('Pay')))
  expect(calls).toMatchObject([
    { name: 'wechatPay', data: { TotalAmount: 191.4, OrderAmount: 191.4, TradeChannel: 1 } },
  ])
  await page.close()

  const other = await app.open({ as: 'zhouyuan' })
  await openList(other, '14:00')
  await card(other, '云帆会议室').getByText('已占用').waitFor()
  await card(other, '云帆会议室').getByText('云帆会议室').tap()
  await see(other, '不可预订')
  await other.close()
})

test('after a failed payment a second one takes the place of the failure', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { aliPay: { reject: 'failed' } } } })
  await openForm(page, '听澜洽谈室')
  await tap(page, '下一步')
  // Kept to compare with after the payment: one step back from the success must lead here, which
  // it can't if the failure has kept a place of its own in the history.
  const form = await hash(page)
  await tap(page, '提交订单')
  await tap(page, '支付宝')
  await see(page, '支付失败')
  // Has to come before the next try, because the phone would go on refusing with the answer given
  // at the start.
  await payWith(page, PAID)
  await tap(page, '重新支付')
  await tap(page, '支付宝')
  await see(page, '支付成功')
  await page.goBack()
  await page.waitForFunction(address => location.hash === address, form)
  await page.close()
})

test('an order whose payment was put off is paid from its own page', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { wechatPay: PAID } } })
  await openForm(page, '听澜洽谈室')
  await tap(page, '下一步')
  await tap(page, '提交订单')
  await see(page, '请选择您的支付方式')
  await tap(page, '取消')
  await see(page, '您的订单已提交成功，请尽快前往支付')
  await tap(page, '立即支付')
  await tap(page, '微信')
  await see(page, '支付成功')
  // Paying later must use the order that is already there and not send another.
  expect(await ordersSent()).toHaveLength(1)
  await page.close()
})

test('a free room is booked from the list, which is then as it was left', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page, '10:00')
  await button(page, '筛选').tap()
  await tap(page, '计费方式')
  await tap(page, '免费')
  await tap(page, '确定')
  // Waits for the card to leave the document. This room costs money, so its absence shows that the
  // filter has taken hold.
  await card(page, '云帆会议室').waitFor({ state: 'detached' })
  // No room stands there, but this is never confirmed.
  await button(page, '筛选').tap()
  await tap(page, '青屿湾三期人才公寓')
  await page.goBack()
  // Read only after the step back has closed the filter, so that it is the address of the bare
  // list.
  const list = await hash(page)

  await book(page, '共享讨论间')
  await slot(page, '10:00').tap()
  await tap(page, '下一步')
  await see(page, '10:00-10:30')
  // count() doesn't wait, so a zero means something only because the form's time was seen first.
  expect(await page.getByText('发票信息').count()).toBe(0)
  await tap(page, '提交订单')
  await hear(page, '提交成功，管理员将尽快为您审核~')
  await page.waitForFunction(address => location.hash === address, list)
  await page.getByRole('button', { name: /^开始时间.*10:00/ }).waitFor()
  // This room would be missing if the unconfirmed choice of a building had been applied. The
  // checks after it show that the list knows of the new booking and still leaves out rooms that
  // cost money.
  await card(page, '100%静音电话间').waitFor()
  await card(page, '共享讨论间').getByText('已占用').waitFor()
  expect(await card(page, '云帆会议室').count()).toBe(0)
  await page.close()
})

test('a range needs free half hours all along; who holds the others can be called', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page, '09:00')
  await book(page, '松涛会议室')
  await slot(page, '09:00').tap()
  // The range would run from 09:00 to 10:30 and take in 09:30, which somebody else holds. The
  // refusal leaves the earlier choice of one half hour as it was.
  await slot(page, '10:00').tap()
  await hear(page, '很抱歉，请选择连续的时间段预订~')
  await see(page, '09:00-09:30,0.5小时')
  await slot(page, '09:30').tap()
  await tap(page, '联系方式：13800138001')
  await see(page, '您确定要拨打13800138001？')
  await tap(page, '取消')

  await button(page, '增加半小时').tap()
  await hear(page, '很抱歉，请选择连续的时间段预订')

  // A range stays chosen when another day is shown, on which it may not be free.
  await showDay(page, 4)
  // Half an hour more makes 09:00-10:00. That works on this day, while it was refused for tomorrow
  // because of 09:30.
  await button(page, '增加半小时').tap()
  await see(page, '09:00-10:00,1.0小时')
  // Brings the hour back to the day on which its second half is taken. The clash then has to be
  // noticed by 下一步, before the form opens.
  await showDay(page, 1)
  await tap(page, '下一步')
  await hear(page, '很抱歉，请选择连续的时间段预订')
  expect(await hash(page)).not.toContain('details')
  await page.close()
})

test('two quick taps make one order; a refused one keeps the form', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page, '10:00')
  await book(page, '共享讨论间')
  await slot(page, '10:00').tap()
  await tap(page, '下一步')
  await page.getByPlaceholder('请输入备注留言').fill('需要靠窗的位置')
  await page.getByPlaceholder('请输入姓名').fill('林小姐')

  // Refuses just the next order. Its text must reach the user, and what was typed must outlast the
  // way back to the slots and forward again.
  await app.park('fail', { match: 'Resource/Order/Order', status: 409, errmsg: '该时段刚刚被预订', times: 1 })
  await tap(page, '提交订单')
  await hear(page, '该时段刚刚被预订')
  await page.goBack()
  await tap(page, '下一步')
  expect(await page.getByPlaceholder('请输入备注留言').inputValue()).toBe('需要靠窗的位置')
  expect(await page.getByPlaceholder('请输入姓名').inputValue()).toBe('林小姐')

  // No status is given here, so the order succeeds, only 300 ms later. That leaves the second tap
  // time to arrive while the first is still under way.
  await app.park('fail', { match: 'Resource/Order/Order', delay: 300, times: 1 })
  await tapTwice(shown(page, '提交订单'))
  await hear(page, '提交成功，管理员将尽快为您审核~')
  // One is the refused order and one comes from the double tap; a third would mean that both taps
  // had sent.
  expect(await ordersSent()).toHaveLength(2)
  await page.close()
})

test('all evaluations of a room lie behind its page, whatever its name holds', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openList(page, '10:00')
  await card(page, '创客 & 咖啡洽谈角').getByText('创客 & 咖啡洽谈角').tap()
  await see(page, '用户评价')
  const detail = await hash(page)
  await tap(page, '更多')
  await see(page, '创客 & 咖啡洽谈角评论')
  const rows = page.locator('.evaluation-list .evaluation')
  // nth counts from zero: once the eighth row is in view, the thirteenth has to appear.
  await rows.nth(7).scrollIntoViewIfNeeded()
  await rows.nth(12).waitFor()
  await page.goBack()
  expect(await hash(page)).toBe(detail)
  await see(page, '用户评价')
  await page.close()
})

test('a later end holds for the room as well; a half hour that begins can no longer be had', async () => {
  const page = await app.open({ as: 'linzhixia' })
  // Set before the list opens, so that the page reckons from 10:10. The first half hour still to
  // begin is then 10:30.
  await takeClock(page, { time: new Date().setHours(10, 10, 0, 0) })
  await tap(page, '会议室预订')
  await page.getByRole('button', { name: /^结束时间/ }).tap()
  await turn(page, '12:00')
  await tap(page, '确定')
  await card(page, '朝露会议室').getByText('朝露会议室').tap()
  await see(page, '用户评价')
  await tap(page, '我要预订')
  await slot(page, '10:30').tap()
  await see(page, '10:30-11:00,0.5小时')
  // The format is minutes and seconds: 25 minutes lead from 10:10 to 10:35, past the beginning of
  // the chosen slot. runFor fires the timers on the way, so the page can notice by itself.
  await page.clock.runFor('25:00')
  await button(page, '10:30 不可订').waitFor()
  await page.close()
})

test('a list that was left open overnight shows what is free today', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await takeClock(page, { time: new Date().setHours(18, 10, 0, 0) })
  const starts = (day: string, time: string) => page.getByRole('button', { name: `开始时间 ${day} ${time}` }).waitFor()
  const [today, next] = [dayAhead(0).join('-'), dayAhead(1).join('-')]
  await tap(page, '会议室预订')
  await starts(today, '18:30')
  // Fourteen hours after 18:10 it is 08:10 of the next day, so the next half hour begins at 08:30.
  await page.clock.fastForward('14:00:00')
  await starts(next, '08:30')
  await card(page, '云帆会议室').waitFor()
  const asked = await app.requests('Resource/Resource/GetRoomResource')
  // The length counts too: one request for each of the two windows and none besides. Waiting for
  // the card first makes sure that the second has been answered.
  expect(asked.map(({ body }) => body)).toMatchObject([
    { StartDate: `${today} 18:30:00` },
    { StartDate: `${next} 08:30:00` },
  ])

  // The same behind a room's page.
  await card(page, '云帆会议室').getByText('云帆会议室').tap()
  await see(page, '用户评价')
  await page.clock.fastForward('24:00:00')
  await page.goBack()
  await starts(dayAhead(2).join('-'), '08:30')
  await page.getByRole('button', { name: /^开始时间/ }).tap()
  const days = page.locator('.adm-picker-view-column-item').filter({ visible: true })
  expect(await days.first().innerText()).toContain(dayAhead(2).slice(1).join('-'))
  await page.close()
})

test('the window of a visit that the phone has ended no longer holds', async () => {
  const page = await app.open({ as: 'linzhixia' })
  // At this time the room is taken.
  await openList(page, '15:30')
  await card(page, '云帆会议室').getByText('已占用').waitFor()
  // Ends the visit in which 15:30 of tomorrow was chosen. The room is then opened by its address,
  // without passing the list.
  await page.reload()
  await open(page, '/index/resource/room/3/detail/1/701/1')
  await see(page, '用户评价')
  await tap(page, '我要预订')
  // The last half hour of a day is too short for a booking.
  const isOver = new Date(Date.now() + 30 * 60_000).getDate() !== new Date().getDate()
  // At 14:00 the offer is for today. From 23:30 on, half an hour more falls on the next day, so
  // the offer must be for tomorrow.
  await see(page, isOver ? /, 明天$/ : /, 今天$/)
  await page.close()
})

test('who leaves the form before the answer hears of the order', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openForm(page, '听澜洽谈室')
  await tap(page, '下一步')
  await see(page, '预订人信息')
  const answer = await hold(page, /Resource\/Order\/Order/)
  await tap(page, '提交订单')
  await see(page, '提交中...')
  await page.goBack()
  // Whoever comes back can't order once more meanwhile.
  await tap(page, '下一步')
  await see(page, '提交中...')
  answer()
  await hear(page, '您的订单已提交成功，请尽快前往支付')
  // The order exists by now, so the same button leads to its payment and sends nothing new, which
  // the count below confirms.
  await tap(page, '提交订单')
  await see(page, '请选择您的支付方式')
  expect(await ordersSent()).toHaveLength(1)
  await page.close()
})

test('a form whose order gets no answer takes another one, which the first leaves alone when it comes', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { aliPay: PAID } } })
  await openForm(page, '听澜洽谈室')
  await tap(page, '下一步')
  await see(page, '预订人信息')
  await takeClock(page)
  const path = /Resource\/Order\/Order$/
  const answer = await hold(page, path)
  await tap(page, '提交订单')
  await see(page, '提交中...')
  // Long enough for the form to give up waiting, without the test waiting as long.
  await page.clock.fastForward(31_000)
  await hear(page, '没有收到答复，可能已经提交，请先到“我的订单”查看')
  // Playwright asks the route added last first, so the second order passes while the first is
  // still held.
  await page.route(path, route => route.continue())
  await page.goBack()
  // Another day keeps the two orders from competing for the same hour, and lets the paid one be
  // told by its date at the end.
  await showDay(page, 3)
  await tap(page, '下一步')
  await tap(page, '提交订单')
  await see(page, '请选择您的支付方式')
  // The late answer arrives while the second order's payment is being chosen. It may be announced,
  // but must not replace the order that gets paid.
  answer()
  await hear(page, '您的订单已提交成功，请尽快前往支付')
  await tap(page, '支付宝')
  await see(page, '支付成功')
  await see(page, new RegExp(dayAhead(3).join('[-/]')))
  await page.close()
})

const REFUSAL = '很抱歉，该时段刚刚被预订，请重新选择'

test('whoever stays on a form without an answer can order again, and hears no refusal of what they have', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openForm(page, '听澜洽谈室')
  await tap(page, '下一步')
  await see(page, '预订人信息')
  await takeClock(page)
  const path = /Resource\/Order\/Order$/
  // Sends an order and returns while its request is still held. The caller gets the release and so
  // decides when each of the two is answered.
  const order = async () => {
    const release = await hold(page, path)
    await tap(page, '提交订单')
    await see(page, '提交中...')
    return release
  }
  const first = await order()
  await page.clock.fastForward(31_000)
  const second = await order()
  first()
  await see(page, '请选择您的支付方式')
  // The second order asks for the hour that the first has just been given. Both reach the server,
  // but a refusal would only mislead somebody who already has the room.
  await answer(page, path, second)
  expect(await ordersSent()).toHaveLength(2)
  expect(await page.evaluate(() => window.said)).not.toContain(REFUSAL)
  await page.close()
})
