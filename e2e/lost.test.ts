/*
 * Checks what happens when a request's answer never arrives: the page has to look up whether the
 * server acted before it reports or sends again. A `lose` failure lets the server do the work and
 * hides the answer, while `drop` stands for a request that never got there. The page sees the same
 * silence in both cases, so the tests tell them apart by the outcome and by the number of requests
 * recorded. Each failure is parked just before the tap that is to meet it.
 */
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { button, hear, open, see, shown, tap, turn, uploaded } from './steps'

const app = useApp()

/** The server carries out the next request to this path, and nobody hears of it. */
const lose = (match: string) => app.park('fail', { match, lose: true, times: 1 })

test('an order whose answer got lost is there once, and is paid', async () => {
  const phone = { answers: { aliPay: { resolve: '' } } }
  const page = await app.open({ path: '/my/mine/resource/position/2/order/101/1', as: 'linzhixia', phone })
  await page.getByPlaceholder('12个可被预订（必填）').fill('2')
  await lose('Resource/Order/Order')
  await tap(page, '确认')
  await tap(page, '支付宝')
  await see(page, '支付成功')
  // Payment went ahead although no answer came, and with one request the order must have been
  // found and not placed again.
  expect(await app.requests('Resource/Order/Order')).toHaveLength(1)
})

test('an order of an earlier visit doesn’t pass for one that never got to the server', async () => {
  const phone = { answers: { aliPay: { resolve: '' } } }
  const page = await app.open({ path: '/my/mine/resource/position/2/order/101/1', as: 'linzhixia', phone })
  await page.getByPlaceholder('12个可被预订（必填）').fill('2')
  await tap(page, '确认')
  await tap(page, '支付宝')
  await see(page, '支付成功')
  await open(page, '/my/mine/resource/position/2/order/101/1')
  // Makes the page start afresh, so that nothing held in memory from the first visit can help.
  await page.reload()
  // The first order took 2 of the 12 places, which leaves 10. Ordering 2 again makes the new order
  // look just like the old one.
  await page.getByPlaceholder('10个可被预订（必填）').fill('2')
  await app.park('fail', { match: 'Resource/Order/Order', drop: true, times: 1 })
  await tap(page, '确认')
  // The earlier order matches in place and number, and still the page must report a failure
  // instead of going on to payment.
  await hear(page, '网络连接失败，请稍后重试')
})

test('an application whose answer got lost is there once, with its file', async () => {
  const page = await app.open({ path: '/index/create/qykb_hh', as: 'linzhixia' })
  await page.getByLabel('企业名称').fill('青屿新创合伙企业')
  await page.getByLabel('合伙人', { exact: true }).fill('沈书禾')
  await page.getByLabel('份数').fill('3')
  await page.getByLabel('每份金额').fill('100')
  const agreement = { name: '合伙协议.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') }
  await page.getByLabel('上传文件').first().setInputFiles(agreement)
  await see(page, '合伙协议.pdf')
  // The upload must be complete before submitting, since the file is tied to the application
  // afterwards.
  await uploaded(page)
  await lose('WorkOrder/Index/Post')
  await button(page, '提交').tap()
  // Polled because this request follows once the lost application has been found. One added ID
  // means that its file was attached.
  await expect
    .poll(async () => (await app.requests<{ AddIDs: number[] }>('File/Index/Post'))[0]?.body?.AddIDs)
    .toHaveLength(1)
  expect(await app.requests('WorkOrder/Index/Post')).toHaveLength(1)
})

test('a gift whose answer got lost gives away one coupon, not two', async () => {
  const page = await app.open({ path: '/my/mine', as: 'linzhixia' })
  // A locator is looked up anew at each use, so the same one serves for the count before and after
  // the gift.
  const coupon = page.locator('.coupon', { hasText: '工位预订立减券' }).filter({ visible: true })
  await coupon.getByText('数量 × 2').waitFor()
  await coupon.getByText('转赠').tap()
  await tap(page, '转赠对象')
  await turn(page, '周屿安')
  await tap(page, '确定')
  await shown(page, '周屿安').waitFor()
  await page.getByPlaceholder('选择转赠数量').fill('1')
  await lose('Coupon/Index/GivenCoupon')
  await tap(page, '确认提交')
  // From 2 to 1: the gift was carried out once, and the list shows it without a second request.
  await coupon.getByText('数量 × 1').waitFor()
  expect(await app.requests('Coupon/Index/GivenCoupon')).toHaveLength(1)
})

test('where nobody can look, people read where to, and the next tap looks first', async () => {
  const page = await app.open({ path: '/discover/2', as: 'zhouyuan' })
  await page
    .getByText(/^园区与三所高校共建实习基地/)
    .filter({ visible: true })
    .first()
    .tap()
  await tap(page, '请输入您的评论')
  await page.getByPlaceholder('评论...').fill('期待下一期')
  await lose('Interactive/Topic/Post')
  // The lookup fails as well, so the page can't know whether the comment was posted and has to say
  // so.
  await app.park('fail', { match: 'Interactive/Topic/GetPaged' })
  await button(page, '发布').tap()
  await hear(page, '没有收到答复，可能已经提交，请先到“评论”查看')
  // Zero times lifts the failure, and the lookup works again.
  await app.park('fail', { match: 'Interactive/Topic/GetPaged', times: 0 })
  await button(page, '发布').tap()
  await hear(page, '评论成功')
  // The second tap reported success without posting, because it found the comment from the first.
  expect(await app.requests('Interactive/Topic/Post')).toHaveLength(1)
})

test('what somebody else has moved on isn’t taken for what never got to the server', async () => {
  const repair = { path: '/my/apply/0/0/applyDetail/9102/0', as: 'linzhixia' }
  // Both pages are opened before anything changes, so the first still shows the old state when the
  // other moves the repair on.
  const [page, other] = [await app.open(repair), await app.open(repair)]
  await button(page, '未修好').tap()
  await page.getByPlaceholder('请输入').filter({ visible: true }).fill('半小时后又开始滴水')
  await button(other, '已修好').tap()
  await tap(other, '确定')
  await hear(other, '操作成功!')
  // Parked after the other page is done, or it would hit that page's request instead.
  await app.park('fail', { match: 'TransitState', drop: true, times: 1 })
  await button(page, '确定').tap()
  // The state did change, but not through this request, so the page must not report success.
  await hear(page, '该申请的状态已变更，请刷新后重试')
})
