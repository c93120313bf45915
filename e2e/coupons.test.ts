/*
 * Follows coupons and loyalty points from claiming to paying, correcting an order and giving a
 * coupon away. The sums on the screen are the main evidence: the coupon comes off first, then the
 * points, at 100 points to one yuan. Several tests hold back answers or stop the clock to catch a
 * form while it is still reading. Note that `see` stands for the exact match here, and `seeInText`
 * for the one that finds a part of a text.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { stopClock, useApp } from './phone'
import {
  answer,
  button,
  hear,
  hold,
  open,
  see as seeInText,
  seeExactly as see,
  settle,
  shown,
  tap,
  turn,
} from './steps'

const app = useApp()

const coupon = (page: Page, name: string) => page.locator('.coupon', { hasText: name }).filter({ visible: true })
const MEETING = '会议室预订满减券'

test('a claimed coupon and points pay for a room together', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia', phone: { answers: { aliPay: { resolve: '' } } } })
  await see(page, '5000 积分')
  await tap(page, '优惠券')
  await tap(page, '去领券中心看看')
  await coupon(page, MEETING).getByText('立即领取').tap()
  await coupon(page, MEETING).getByText('立即使用').tap()

  await page.getByRole('button', { name: /^开始时间/ }).tap()
  // Tomorrow keeps 13:00 in the future at whatever hour the test runs. The wheel shows month and
  // day in two digits, so 3 June becomes "06-03".
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000)
  const day = [tomorrow.getMonth() + 1, tomorrow.getDate()].map(part => String(part).padStart(2, '0')).join('-')
  await turn(page, new RegExp(`^${day} 周`))
  await turn(page, '13:00')
  await tap(page, '确定')
  await page.locator('.resource-card', { hasText: '云帆会议室' }).getByText('我要预订').tap()
  await page.getByRole('button', { name: /^13:00 / }).tap()
  await page.getByRole('button', { name: /^14:30 / }).tap()
  // The settings for points fail once. The order still shows its full price, and the points can be
  // loaded by a tap.
  await app.park('fail', { match: 'Loyalty/Index/GetConfig', times: 1 })
  await tap(page, '下一步')
  await see(page, '合计：¥240.00')
  await tap(page, '加载失败，点击重试')

  await tap(page, '使用优惠券')
  await coupon(page, MEETING).locator('.adm-stepper-plus').tap()
  await tap(page, '确定')
  await see(page, '已选1张优惠券 抵扣30.00元')
  await tap(page, '积分优惠')
  await tap(page, '可用4200积分，抵用42元（个人）')
  await tap(page, '确定')
  // 240 less the coupon of 30 is 210, and 4200 points take off another 42, which leaves 168.
  await see(page, '合计：¥168.00')
  await tap(page, '提交订单')
  await tap(page, '支付宝')
  await tap(page, '查看订单详情')
  await see(page, '-30')
  await see(page, '-42')
  await see(page, '¥168.00')

  await open(page, '/my')
  // Of the 5000 points at the beginning, 4200 have been spent.
  await see(page, '800 积分')
  await tap(page, '优惠券')
  await tap(page, '已使用')
  await coupon(page, MEETING).getByText('数量 × 1').waitFor()
  await page.close()
})

test('no more coupons than the order costs, and none that it no longer allows', async () => {
  const page = await app.open({ path: '/my/mine/resource/position/2/order/101/1', as: 'linzhixia' })
  const count = page.getByPlaceholder('12个可被预订（必填）')
  await count.fill('2')
  await tap(page, '使用优惠券')
  const stepper = coupon(page, '工位预订立减券').locator('.adm-stepper-plus')
  await stepper.tap()
  await stepper.tap()
  await tap(page, '确定')
  await see(page, '已选2张优惠券 抵扣40元')
  // Two stations at 60 make 120, less two coupons of 20.
  await see(page, '¥80')

  // A single work station stays below the coupons' threshold.
  await count.fill('1')
  // The coupons have dropped out by themselves, and the full 60 are due.
  await see(page, '不使用优惠券')
  await see(page, '¥60')
  await tap(page, '使用优惠券')
  await see(page, '以下优惠券此订单不可用')
  await page.close()
})

test('coupons and points stay while a number is corrected, and pay for what the form says in the end', async () => {
  // The phone gives no answer to the payment, so the page does not learn how it ended.
  const phone = { answers: { aliPay: 'silent' as const } }
  const page = await app.open({ path: '/my/mine/resource/position/2/order/102/1', as: 'linzhixia', phone })
  const count = page.getByPlaceholder('30个可被预订（必填）')
  const order = () => tap(page, '确认')
  await count.fill('3')
  await tap(page, '积分优惠')
  await tap(page, '可用2700积分，抵用27元（个人）')
  await tap(page, '确定')
  // Three stations at 45 make 135, and the points take off 27.
  await see(page, '¥108')
  await tap(page, '使用优惠券')
  await coupon(page, '工位预订立减券').locator('.adm-stepper-plus').tap()
  await tap(page, '确定')
  // The coupon leaves 115. The points now take off 23 instead of 27, as their share follows the
  // remaining price.
  await see(page, '¥92')
  // Typed in one go.
  await stopClock(page)
  await count.clear()
  await see(page, '¥0')
  // The wait begins before the typing, or a quick answer could be missed.
  const coupons = page.waitForResponse(/GetMemberOrderUseCoupon.*isCanUse=true/)
  await count.pressSequentially('12')
  await page.clock.resume()
  await coupons
  await see(page, '已选1张优惠券 抵扣20元')
  // 540 less 20 is 520. The points are now limited by the balance: 5000 of them take off 50.
  await see(page, '¥470')
  await order()
  await seeInText(page, '支付金额￥470')
  await tap(page, '取消')
  await see(page, '提交成功')

  // The order is not paid yet, and holds all that its successor needs.
  await page.goBack()
  // The unpaid order has taken all the points, yet the form offers them again because that order
  // will give way to the next.
  await see(page, '可用5000积分，抵用50元（个人）')
  await tap(page, '积分优惠')
  await tap(page, '不使用积分优惠')
  await tap(page, '确定')
  await see(page, '¥520')
  await order()
  await seeInText(page, '支付金额￥520')

  // Once the phone takes the money, the order stays, and the next one is another.
  await tap(page, '支付宝')
  await order()
  await tap(page, '取消')
  await see(page, '提交成功')
  await page.goBack()
  await settle(page)
  await see(page, '¥520')
  await tap(page, '使用优惠券')
  await tap(page, '不使用优惠券')
  await tap(page, '确定')
  await see(page, '¥540')
  await order()
  await seeInText(page, '支付金额￥540')
  const closed = await app.requests('Resource/Order/OrderOperate')
  // Three orders were made. The first was closed for its successor; the second had been handed to
  // the phone for payment and stays.
  expect(closed.map(({ body }) => body)).toMatchObject([{ OrderStatus: 'Closed' }])
  await page.close()
})

test('what an order takes while coupons and points are read stays in its form', async () => {
  const page = await app.open({ path: '/my/mine/resource/position/2/order/101/1', as: 'linzhixia' })
  const count = page.getByPlaceholder('12个可被预订（必填）')
  await count.fill('3')
  await tap(page, '使用优惠券')
  const stepper = coupon(page, '工位预订立减券').locator('.adm-stepper-plus')
  await stepper.tap()
  await stepper.tap()
  await tap(page, '确定')
  await see(page, '¥140')
  await tap(page, '积分优惠')
  await tap(page, '可用2800积分，抵用28元（个人）')
  await tap(page, '确定')
  // 180 less 40 is 140, and 28 come off for points.
  await see(page, '¥112')

  // Both are read again, the points since a page above was left.
  const [coupons, points] = [/GetMemberOrderUseCoupon.*isCanUse=true/, /GetUserLoyalty/]
  const [readCoupons, readPoints] = [await hold(page, coupons), await hold(page, points)]
  // These waits are set up before the steps that cause the requests, since a request that has
  // already gone out would not be noticed.
  const asked = [page.waitForRequest(coupons), page.waitForRequest(points)]
  await open(page, '/my/mine/resource/position/2/order/101/1/invoice/edit/0/1')
  await page.goBack()
  await count.fill('4')
  // Both questions are now on their way with their answers held back, which is the state the order
  // has to be sent in.
  await Promise.all(asked)
  // The server makes the order, and takes its time to say so.
  let release = () => {}
  // The executor runs at once, so `release` is already the real function when the route is set up.
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(/Resource\/Order\/Order$/, async route => {
    // The server handles the order here, while the page gets the reply after the release. The
    // answers about coupons and points therefore arrive in between.
    const response = await route.fetch()
    await released
    await route.fulfill({ response })
  })
  await tap(page, '确认')
  await expect.poll(() => app.requests('Resource/Order/Order')).toHaveLength(1)
  await answer(page, coupons, readCoupons)
  await answer(page, points, readPoints)
  release()
  await seeInText(page, '支付金额￥160')
  await settle(page)
  // 240 less 40 is 200, and the points take off 40. The late answers have changed neither this nor
  // the coupons.
  await see(page, '¥160')
  await see(page, '已选2张优惠券 抵扣40元')
  expect(await app.requests('Resource/Order/Order')).toHaveLength(1)
  await page.close()
})

test('one of two coupons goes to a colleague', async () => {
  const page = await app.open({ path: '/my/mine', as: 'linzhixia' })
  const name = '工位预订立减券'
  await coupon(page, name).getByText('数量 × 2').waitFor()
  await coupon(page, name).getByText('转赠').tap()
  await tap(page, '转赠对象')
  await turn(page, '周屿安')
  await tap(page, '确定')
  await see(page, '周屿安')
  // The first try lacks a number and the second asks for more than there are; both are refused
  // before the gift goes through.
  await tap(page, '确认提交')
  await hear(page, '请输入转赠数量')
  const count = page.getByPlaceholder('选择转赠数量')
  await count.fill('3')
  await tap(page, '确认提交')
  await hear(page, '您只有2张该优惠券')
  await count.fill('1')
  // Correcting the number must not lose the chosen colleague.
  await see(page, '周屿安')
  await tap(page, '确认提交')
  await hear(page, '转增成功')
  await coupon(page, name).getByText('数量 × 1').waitFor()
  await page.close()

  // The other side is checked too: the coupon has moved and not merely vanished.
  const colleague = await app.open({ path: '/my/mine', as: 'zhouyuan' })
  await coupon(colleague, name).getByText('数量 × 1').waitFor()
  await colleague.close()
})

test('without a company there is nobody to give to', async () => {
  const page = await app.open({ path: '/my/mine/coupon', as: 'chenwanzhou' })
  await coupon(page, '新年园区通用券').getByText('立即领取').tap()
  await coupon(page, '新年园区通用券').getByText('立即使用').waitFor()
  await button(page, '返回').tap()
  await coupon(page, '新年园区通用券').getByText('转赠').tap()
  await shown(page, '转赠对象').tap()
  await hear(page, '暂无其他用户')
  // The message comes without asking the server for colleagues.
  expect(await app.requests('Member/Index/GetCertifyPaged')).toEqual([])
  await page.close()
})
