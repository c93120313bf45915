import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { button, open, seeExactly as see, shown, tap, turn } from './steps'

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
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000)
  const day = [tomorrow.getMonth() + 1, tomorrow.getDate()].map(part => String(part).padStart(2, '0')).join('-')
  await turn(page, new RegExp(`^${day} 周`))
  await turn(page, '13:00')
  await tap(page, '确定')
  await page.locator('.resource-card', { hasText: '云帆会议室' }).getByText('我要预订').tap()
  await page.getByRole('button', { name: /^13:00 / }).tap()
  await page.getByRole('button', { name: /^14:30 / }).tap()
  await tap(page, '下一步')
  await see(page, '合计：¥240.00')

  await tap(page, '使用优惠券')
  await coupon(page, MEETING).locator('.adm-stepper-plus').tap()
  await tap(page, '确定')
  await see(page, '已选1张优惠券 抵扣30.00元')
  await tap(page, '积分优惠')
  await tap(page, '可用4200积分，抵用42元（个人）')
  await tap(page, '确定')
  await see(page, '合计：¥168.00')
  await tap(page, '提交订单')
  await tap(page, '支付宝')
  await tap(page, '查看订单详情')
  await see(page, '-30')
  await see(page, '-42')
  await see(page, '¥168.00')

  await open(page, '/my')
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
  await see(page, '¥80')

  // A single work station stays below the coupons' threshold.
  await count.fill('1')
  await see(page, '不使用优惠券')
  await see(page, '¥60')
  await tap(page, '使用优惠券')
  await see(page, '以下优惠券此订单不可用')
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
  await tap(page, '确认提交')
  await see(page, '请输入转赠数量')
  const count = page.getByPlaceholder('选择转赠数量')
  await count.fill('3')
  await tap(page, '确认提交')
  await see(page, '您只有2张该优惠券')
  await count.fill('1')
  await see(page, '周屿安')
  await tap(page, '确认提交')
  await see(page, '转增成功')
  await coupon(page, name).getByText('数量 × 1').waitFor()
  await page.close()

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
  await see(page, '暂无其他用户')
  expect(await app.requests('Member/Index/GetCertifyPaged')).toEqual([])
  await page.close()
})
