/*
 * Books a room for tomorrow and pays for it in the ways that can go wrong: given up, failed,
 * reported late, without any report, or with the answer to the order lost. Each test starts from
 * openForm, which ends at the form that submits the order. Steps back and forward matter as much
 * as the payment, since the form, the submitted order and the result lie above each other in the
 * history. The recorded requests show how many orders the server was really asked for.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { moment } from '../dev/server/seed/dates'
import { useApp } from './phone'
import { arrive, button, hash, hear, open, rest, seeExactly as see, shown, tap, turn } from './steps'

const app = useApp()

/** Turns the wheel of an open picker. */
const choose = async (page: Page, row: string, entry: string) => {
  await tap(page, row)
  await turn(page, entry)
  await tap(page, '确定')
}

const LIST = '/index/resource/room/3'
/**
 * Lies beneath the address of the list, which is where the way back from a finished order has to
 * end.
 */
const FORM = `${LIST}/order/1/1/details`

/** From the list over the half hours of tomorrow to the form. */
async function openForm(page: Page) {
  await open(page, LIST)
  await see(page, '云帆会议室')
  // Has to be stored before the next page opens, so that its half hours start where the button for
  // 14:00 can be found.
  await page.evaluate(start => localStorage.setItem('ResourceStartDate', start), moment(1, '14:00').replace('T', ' '))
  await open(page, `${LIST}/order/1/1`)
  await page.getByRole('button', { name: /^14:00 / }).tap()
  await tap(page, '下一步')
  await see(page, '提交订单')
}

test('an order stays open until its money has come, and no result is left behind', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openForm(page)
  await tap(page, '提交订单')
  await tap(page, '微信')
  // The phone's own sheet offers both.
  await see(page, '支付成功')
  await tap(page, '取消')
  await see(page, '支付失败')
  // The sign of the payment fades out.
  await expect.poll(() => page.locator('.adm-toast-main').count()).toBe(0)

  // The failure gives way to the page of the submitted order, which stays when its own sheet is left.
  await tap(page, '重新支付')
  await tap(page, '取消')
  await see(page, '您的订单已提交成功，请尽快前往支付')
  await tap(page, '立即支付')
  await tap(page, '取消')
  await tap(page, '立即支付')
  await tap(page, '支付宝')
  await tap(page, '支付成功')
  await see(page, '订单完成后，将获得10积分')
  await see(page, '支付宝')

  await page.goBack()
  await see(page, '提交成功')
  // The page of the submitted order is still in the history, but an order that has been paid must
  // not offer paying again.
  await shown(page, '立即支付').waitFor({ state: 'detached' })
  await page.goBack()
  await see(page, '提交订单')
  await page.goForward()
  await page.goForward()
  await see(page, '支付成功')
  await button(page, '返回').last().tap()
  await see(page, '云帆会议室')
  // The button of the result skips the form and the submitted order, unlike a step back in the
  // history.
  expect(await hash(page)).toBe(`#${LIST}`)
  await page.close()
})

test('what has been ordered is paid from the form, not ordered once more; then another time can be had', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { wechatPay: 'silent' } } })
  await openForm(page)
  await tap(page, '提交订单')
  await tap(page, '取消')
  await see(page, '您的订单已提交成功，请尽快前往支付')
  await page.goBack()
  // Nobody is in one's own way.
  await page.goBack()
  // After the return to the half hours the person's own unpaid order must not mark the time as
  // taken.
  await button(page, '14:00 已选择').waitFor()
  await tap(page, '下一步')
  await tap(page, '提交订单')
  // The phone never tells how this one ended.
  await tap(page, '微信')
  await tap(page, '提交订单')
  await tap(page, '支付宝')
  await tap(page, '支付成功')
  await see(page, '订单完成后，将获得10积分')
  // The form has been submitted three times by now, yet one order was placed: the later taps go on
  // with paying the first.
  expect(await app.requests('Resource/Order/Order')).toHaveLength(1)

  // That order is done. Another one can't have the same time.
  await page.goBack()
  await tap(page, '提交订单')
  await hear(page, '很抱歉，该时段刚刚被预订，请重新选择')
  await page.goBack()
  await see(page, '点击上方滑块选择时间(左右滑动查看)')
  await button(page, '14:00 已被预订').waitFor()
  await button(page, '15:00 可预订').tap()
  await tap(page, '下一步')
  await tap(page, '提交订单')
  await see(page, '请选择您的支付方式')
  // The three are the paid order, the one refused for 14:00 and the one for 15:00.
  expect(await app.requests('Resource/Order/Order')).toHaveLength(3)
  await page.close()
})

test('a payment that the phone reports late is still told as one', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openForm(page)
  await tap(page, '提交订单')
  await tap(page, '微信')
  await see(page, '支付成功')
  // Back from the phone's own sheet, where nothing seems to happen, people are asked once more how to pay.
  await shown(page, '提交订单').dispatchEvent('click')
  await see(page, '请选择您的支付方式')
  await shown(page, '支付成功').dispatchEvent('click')
  await see(page, '订单完成后，将获得10积分')
  await rest(page)
  await see(page, '支付成功')
  // One step has to lead to the form. A late report that opened the result twice would leave
  // another result here.
  await page.goBack()
  await see(page, '提交订单')
  await rest(page)
  expect(await hash(page)).toBe(`#${FORM}`)
  await page.close()
})

test('an order whose answer got lost is found again and paid', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await openForm(page)
  // The request reaches the server, which places the order, but its answer is dropped. To the app
  // this looks like a broken network.
  await page.route('**/Resource/Order/Order', async route => {
    await route.fetch()
    await route.abort()
  })
  await tap(page, '提交订单')
  await see(page, '请选择您的支付方式')
  expect(await app.requests('Resource/Order/Order')).toHaveLength(1)

  // What a message opens above the sheet isn't covered by the order's page.
  await open(page, '/my/order/1')
  await see(page, '待支付')
  await rest(page)
  expect(await hash(page)).toBe('#/my/order/1')
  await page.close()
})

test('who paid, and how, is known also after a reload of the page above', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { wechatPay: { resolve: '' } } } })
  await openForm(page)
  await tap(page, '提交订单')
  await tap(page, '微信')
  await tap(page, '查看订单详情')
  await see(page, '我的订单详情')
  // Everything kept in memory is gone, so the result beneath has to know the order and the way of
  // paying from elsewhere.
  await page.reload()
  await see(page, '我的订单详情')
  await page.goBack()
  await see(page, '支付成功')
  await see(page, '微信')
  await page.close()
})

test('an invoice goes to a saved title or to one that is added on the way', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { wechatPay: { resolve: '' } } } })
  await openForm(page)
  await page.getByPlaceholder('请输入备注留言').fill('需要靠窗的位置')
  await page.getByPlaceholder('请输入姓名').fill('林小姐')
  await page.getByRole('switch').tap()
  await choose(page, '发票主体', '个人')
  await tap(page, '发票抬头')
  await tap(page, '确定')
  await hear(page, '至少选择一项，否则无法操作！')
  await tap(page, '林知夏')
  await tap(page, '确定')
  await see(page, '林知夏')

  // Another subject drops the title. The form follows the kind that the new title turns out to have.
  await choose(page, '发票主体', '公司')
  await choose(page, '发票类型', '增值税普通发票')
  await tap(page, '发票抬头')
  await see(page, '青屿澄衡数字科技（集团）股份有限公司')
  await tap(page, '新增')
  await arrive(page, `${FORM}/invoice/edit/0/1`)
  await choose(page, '发票类型', '增值税专用发票')
  // The keys are the names of the fields, from which the placeholders are built. The second value
  // has 16 characters and is refused; the one typed later has 18 and is accepted.
  const typed = {
    公司名称: '拾光文化传播有限公司',
    纳税人识别号: '91440300MA5F0002',
    注册地址: '滨湖路18号',
    注册电话: '13800138003',
    开户银行: '滨湖银行',
    银行账号: '6222000011112222',
  }
  for (const [name, text] of Object.entries(typed)) await page.getByPlaceholder(`请输入${name}（必填）`).fill(text)
  await tap(page, '确认提交')
  await hear(page, '纳税人识别号格式错误')
  await page.getByPlaceholder('请输入纳税人识别号（必填）').fill('91440300MA5F00021X')
  await tap(page, '确认提交')
  await hear(page, '提交成功')
  // An ordinary invoice had been chosen, but the title added on the way is of the special kind, so
  // the form has to show that one.
  await see(page, '增值税专用发票')
  await see(page, '滨湖银行')

  await tap(page, '提交订单')
  await tap(page, '微信')
  await see(page, '支付成功')
  const [title] = await app.requests('Cash/Invoice/Post')
  // The whole body is compared, so a field too many would fail as well as a wrong one.
  expect(title?.body).toEqual({
    BindTableName: 'KXResource',
    BindTableID: 1001,
    ParkID: '1',
    InvoiceTypeID: 2,
    InvoiceType: '增值税专用发票',
    Title: '拾光文化传播有限公司',
    TaxID: '91440300MA5F00021X',
    RegisterAddress: '滨湖路18号',
    RegisterTel: '13800138003',
    BankName: '滨湖银行',
    BankAccount: '6222000011112222',
  })
  const [order] = await app.requests('Resource/Order/Order')
  // A part is enough here. The number of the invoice comes from the server, so its type is checked
  // and not its value.
  expect(order?.body).toMatchObject({
    ContactPerson: '林小姐',
    Description: '需要靠窗的位置',
    IsCashPay: true,
    CashPayTypeValue: 2,
    CashInvoiceID: expect.any(Number),
  })
  await page.close()
})
