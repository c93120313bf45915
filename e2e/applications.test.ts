/*
 * Follows applications through the app: correcting, complaining about a repair, reviewing a visit,
 * cancelling, rating and previewing. The tests act on orders that the park server already holds,
 * partly with two phones at once, so that one of them works with an outdated state. Besides the
 * screen they check the requests that were sent, above all the moves from one flow state to the
 * next and the form values in them. Answers are held back or made to fail to bring about moments
 * that would otherwise depend on timing.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { partnership } from '../dev/server/flow/forms/company'
import type { FlowForm } from '../src/services/flowForm'
import type { TransitStateRequest } from '../src/services/stateFlow'
import { useApp } from './phone'
import { arrive, button, hear, hold, open, see, seeExactly, settle, shown, tap, uploaded } from './steps'

const app = useApp()

/** Those that the park has of 林知夏, by what happens to them here. */
const COMPANY = { ID: 9101, stateID: 9601 }
const REPAIR = { ID: 9102, subject: '[物业报修] 空调 出风口持续滴水, 有异响' }
const PARKING = { ID: 9104, subject: '[停车位申请] 地下二层固定车位，靠近B座电梯厅，租期一年' }
const COMPLAINT = { ID: 9106 }
const VISIT = { ID: 9119, subject: '[访客预约] 受访者 洽谈海洋传感器联合研发' }

/**
 * In the order of sending, and with those that the server refused.
 */
const moves = async () =>
  (await app.requests<TransitStateRequest>('StateFlow/FlowProcess/TransitState')).map(({ body }) => body!)

/**
 * The form travels as JSON text inside the request. Only its top controls are searched, not the
 * rows of a table within it.
 */
const valueIn = ({ FormData }: TransitStateRequest, code: string) =>
  (JSON.parse(FormData) as FlowForm).Controls?.find(({ ControlCode }) => ControlCode === code)?.Value

/** An application in the list, by its subject. */
const row = (page: Page, subject: string) =>
  page.locator('.apply-card').filter({ has: page.getByText(subject, { exact: true }), visible: true })

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).filter({ visible: true }).tap()

const photo = {
  name: '现场.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>'),
}

test('a returned application goes out again with its rows and files, corrected', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await tap(page, '申请')
  await openTab(page, '已退回')
  // Whoever taps before the stored files have come goes on with them.
  const files = await hold(page, /File\/Index\/GetAll/)
  await button(page, '修改并重新提交').tap()
  await page.getByLabel('企业名称').waitFor()
  // The button has the same name in both places: the first tap opened the form, this one sends it
  // while the stored files are still held back.
  await button(page, '修改并重新提交').tap()
  files()
  await tap(page, '确定')
  await hear(page, '操作成功!')
  // Sent again, the application no longer belongs under this tab.
  await expect.poll(() => row(page, '【企业开办】').count()).toBe(0)

  await app.park('staff', { order: COMPANY.ID, route: '退回', reason: '缺少合伙协议' })
  await openTab(page, '全部')
  // The park has returned the application behind the app's back. Going to another tab and back
  // makes the list show it.
  await openTab(page, '已退回')
  await row(page, '【企业开办】').getByText('已退回').waitFor()
  // The files fail once while the application itself loads, so the reason must be readable before
  // the retry.
  await app.park('fail', { match: 'File/Index/GetAll', drop: true, times: 1 })
  await tap(page, '【企业开办】')
  await see(page, '退回原因：缺少合伙协议')
  await tap(page, '加载失败，点击重试')
  await see(page, '合伙人身份证明.pdf')
  await see(page, '企业开办材料清单.txt')
  await page.locator('.notice').tap()
  await seeExactly(page, '退回原因')
  await seeExactly(page, '缺少合伙协议')
  await tap(page, '我知道了')

  await app.park('fail', { match: 'File/Index/GetAll', times: 1 })
  await button(page, '修改并重新提交').tap()
  const prices = page.getByLabel('每份金额')
  // The rows of the form must be there although its files have failed; the retry comes only
  // afterwards.
  await expect.poll(() => prices.count()).toBe(2)
  await tap(page, '加载失败，点击重试')
  await see(page, '合伙协议（签字版）.pdf')
  await see(page, '企业开办材料清单.txt')
  // Lowers the total so far that the form takes another route than the first time, which the
  // RouteIDs at the end confirm.
  await prices.first().fill('1000.5')
  const agreement = { name: '合伙协议.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') }
  await page.getByLabel('上传文件').first().setInputFiles([agreement])
  await see(page, '合伙协议.pdf')
  await uploaded(page)
  await button(page, '修改并重新提交').tap()
  await see(page, '您确定修改并重新提交吗?')
  // The person has gone before the answer comes, and the first try to bind the new file gets lost.
  const answer = await hold(page, /TransitState/)
  await app.park('fail', { match: 'File/Index/Post', drop: true, times: 1 })
  await tap(page, '确定')
  await see(page, '提交中...')
  await open(page, `/my/apply/0/0/applyDetail/${COMPANY.ID}/0`)
  // The form has to be gone before the answer is let through. Otherwise the test wouldn't show
  // that message and files are still seen to without it.
  await expect.poll(() => page.getByLabel('企业名称').count()).toBe(0)
  answer()
  await hear(page, '操作成功!')

  await seeExactly(page, '336018')
  // The last name is the new file: it can stand here only if binding it was tried again after the
  // loss. The other two must not get lost on the way.
  for (const name of ['合伙协议（签字版）.pdf', '合伙人身份证明.pdf', '合伙协议.pdf']) await seeExactly(page, name)
  await button(page, '取消申请').waitFor()

  const sent = await moves()
  // Both moves start from the same state, so the application itself was corrected twice. That no
  // other was created is checked below.
  expect(sent.map(({ StateID }) => StateID)).toEqual([COMPANY.stateID, COMPANY.stateID])
  // The smaller total has opened the other one of two ways with one name.
  const [small, large] = partnership.Process.Routes.filter(({ RouteName }) => RouteName === '修改并重新提交')
  // Both routes have the same name, so only the ID tells them apart. The unchanged prices took the
  // second, the lowered one the first.
  expect(sent.map(({ RouteID }) => RouteID)).toEqual([large!.RouteID, small!.RouteID])
  const made = (await app.requests()).filter(({ path }) => /CreateState|WorkOrder\/Index\/Post/.test(path))
  expect(made).toEqual([])
})

test('a repair that did not help is reported from the list, with a reason and a photo', async () => {
  const page = await app.open({ path: '/my/apply/0/0', as: 'linzhixia' })
  const repair = row(page, REPAIR.subject)
  const start = () => repair.getByRole('button', { name: '未修好' }).tap()
  const reason = page.getByPlaceholder('请输入').filter({ visible: true })
  await start()
  await see(page, '您确认未修好吗？')
  await reason.waitFor()
  await button(page, '确定').tap()
  await hear(page, '未修好原因不能为空')
  await see(page, '您确认未修好吗？')
  // Going back closes the question alone; the list stays where it is.
  await page.goBack()
  await expect.poll(() => shown(page, '您确认未修好吗？').count()).toBe(0)
  await arrive(page, '/my/apply/0/0')

  await start()
  await reason.fill('半小时后又开始滴水')
  await page.getByLabel('添加图片').setInputFiles([photo])
  await uploaded(page)
  await page.getByLabel('查看第1张图片').tap({ position: { x: 10, y: 40 } })
  await page.locator('.viewer').waitFor()
  // One step back closes the picture, and the question with its text and photo must still be open
  // beneath it.
  await page.goBack()
  await page.locator('.viewer').waitFor({ state: 'detached' })
  // A passing failure leaves the question open with its text, so the next tap sends the same
  // again.
  await app.park('fail', { match: 'TransitState', status: 400, errmsg: '系统正在结算，请稍后再试', times: 1 })
  await button(page, '确定').tap()
  await hear(page, '系统正在结算，请稍后再试')
  expect(await reason.inputValue()).toBe('半小时后又开始滴水')
  await button(page, '确定').tap()
  await hear(page, '操作成功!')
  await repair.getByText('返修中').waitFor()

  await tap(page, REPAIR.subject)
  await see(page, '半小时后又开始滴水')
  await page.locator('.form-pictures').getByLabel('查看第1张图片').waitFor()
  // Just two requests: the refused one and its repetition. The try without a reason was stopped on
  // the phone.
  const [refused, moved, ...others] = await moves()
  expect(others).toEqual([])
  expect([refused, moved].map(request => valueIn(request!, 'wxhyy'))).toEqual(Array(2).fill('半小时后又开始滴水'))
  // Values that the question doesn't touch go along unchanged, here one with a comma and a blank
  // in it.
  expect(valueIn(moved!, 'bxwp')).toBe('出风口持续滴水, 有异响')
})

test('what another phone has sent meanwhile can be sent no more', async () => {
  const [page, other] = [
    await app.open({ path: '/my/apply/0/0', as: 'linzhixia' }),
    await app.open({ path: '/my/apply/0/0', as: 'linzhixia' }),
  ]
  const reason = (phone: Page) => phone.getByPlaceholder('请输入').filter({ visible: true })
  // Both phones get as far as the filled question before either sends, so both hold the same
  // state.
  for (const phone of [page, other]) {
    await row(phone, REPAIR.subject).getByRole('button', { name: '未修好' }).tap()
    await reason(phone).fill('半小时后又开始滴水')
  }
  await button(other, '确定').tap()
  await hear(other, '操作成功!')
  await button(page, '确定').tap()
  await hear(page, '该申请的状态已变更，请刷新后重试')
  // Unlike after a passing failure the question closes, since its state is over and another try
  // couldn't succeed.
  await expect.poll(() => shown(page, '您确认未修好吗？').count()).toBe(0)

  // Returned, and opened for a correction on both.
  for (const phone of [page, other]) {
    await open(phone, `/my/apply/0/0/applyDetail/${COMPANY.ID}/0`)
    await button(phone, '修改并重新提交').tap()
    await seeExactly(phone, '合伙协议（签字版）.pdf')
  }
  // The other phone goes first and confirms. This one only taps the button and is told without
  // being asked for a confirmation.
  for (const phone of [other, page]) {
    await button(phone, '修改并重新提交').tap()
    if (phone === other) {
      await tap(other, '确定')
      await hear(other, '操作成功!')
    }
  }
  await hear(page, '该申请的状态已变更，请刷新后重试')
  await expect.poll(() => button(page, '修改并重新提交').count()).toBe(0)
  // Nothing else is offered below a form that was opened for a correction, whenever.
  expect(await button(page, '取消申请').count()).toBe(0)
  // After the reload the app must find out again that the correction is outdated, and then end up
  // at the application itself, where its present buttons are offered.
  await page.reload()
  await hear(page, '该申请的状态已变更，请刷新后重试')
  await arrive(page, `/my/apply/0/0/applyDetail/${COMPANY.ID}/0`)
  await button(page, '取消申请').waitFor()
})

test('nobody passes a visit that was corrected since it was read', async () => {
  // Both reviewers use the same account and address, so neither has more rights than the other.
  const review = { path: `/my/visitor/301/myVisitorDetail/${VISIT.ID}/0/1`, as: 'chengyizhou' }
  const [host, colleague] = [await app.open(review), await app.open(review)]
  const take = async (page: Page, name: string) => {
    await button(page, name).tap()
    // Returning needs a reason; the other two steps ask for a confirmation only.
    if (name === '退回') await page.getByPlaceholder('请输入').filter({ visible: true }).fill('人数不对')
    await button(page, '确定').tap()
  }
  // The host must have read the visit before the colleague returns it, or there would be nothing
  // outdated about it.
  await button(host, '通过').waitFor()
  await take(colleague, '退回')
  await hear(colleague, '操作成功!')
  const guest = await app.open({ path: '/my/apply/0/0', as: 'linzhixia' })
  await row(guest, VISIT.subject).getByRole('button', { name: '修改并重新提交' }).tap()
  await guest.getByLabel('陪同人数').fill('9')
  // Whoever goes on while the app still looks what has become of the visit has sent the correction, and isn't asked.
  const look = await hold(guest, /FlowProcess\/GetState\?/)
  await take(guest, '修改并重新提交')
  // Leaves the form while the look at the state is still held. The correction must go out all the
  // same once that is answered.
  await guest.goBack()
  await arrive(guest, '/my/apply/0/0')
  look()
  await hear(guest, '操作成功!')

  await take(host, '通过')
  // The visit waits for a review again, so passing would be possible as such; it is refused
  // because the content is no longer what the host has read. The new number then appears, and a
  // second try counts.
  await hear(host, '该申请的内容已变更，请查看后重试')
  await seeExactly(host, '9')
  await take(host, '通过')
  await hear(host, '操作成功!')
  expect(valueIn((await moves()).at(-1)!, 'ptrs')).toBe('9')
})

test('an application is withdrawn only after a question', async () => {
  const page = await app.open({ path: '/my/apply/1/0', as: 'linzhixia' })
  await row(page, VISIT.subject).getByRole('button', { name: '取消申请' }).tap()
  await see(page, '您确定取消申请吗?')
  await tap(page, '取消')
  // Declining the question must send nothing at all.
  expect(await moves()).toEqual([])
  await row(page, VISIT.subject).getByRole('button', { name: '取消申请' }).tap()
  await tap(page, '确定')
  await hear(page, '操作成功!')
  await expect.poll(() => row(page, VISIT.subject).count()).toBe(0)
  await openTab(page, '已取消')
  await row(page, VISIT.subject).getByText('已取消').waitFor()
})

test('a finished application is rated, and its costs add up', async () => {
  const cost = { Number: 1, ArtificialNumber: 1 }
  const costs = [
    { ...cost, FeeName: '月卡', TotalAmount: 30.1 },
    { ...cost, FeeName: '地锁', TotalAmount: 45.2 },
  ]
  await app.park('staff', { order: PARKING.ID, costs })
  // The first number names the tab.
  const page = await app.open({ path: '/my/apply/4/5', as: 'linzhixia' })
  await row(page, PARKING.subject).getByRole('button', { name: '去评价' }).tap()
  await page.getByRole('radio', { name: '4' }).tap()
  const tag = page.locator('.evaluate-tags button').first()
  await tag.tap()
  // The tag's text is read from the screen instead of being written here, and is looked for again
  // in the finished application.
  const name = await tag.innerText()
  await button(page, '确定').tap()
  await hear(page, '评价成功')
  // Once rated, the order leaves the tab of those that wait for it, but keeps its status under the
  // tab for all.
  await expect.poll(() => row(page, PARKING.subject).count()).toBe(0)
  await openTab(page, '全部')
  await row(page, PARKING.subject).getByText('已完成').waitFor()

  await tap(page, PARKING.subject)
  await see(page, name)
  expect(await page.locator('.apply-rate .adm-rate-star-active').count()).toBe(4)
  await openTab(page, '工单答复')
  await seeExactly(page, '合计：75.3元')
})

test('each message opens its own application, with its own buttons', async () => {
  const first = `/index/ticket_gdgl/slider/${COMPANY.ID}`
  const page = await app.open({ path: first, as: 'linzhixia' })
  await button(page, '修改并重新提交').tap()
  await page.getByLabel('企业名称').waitFor()
  await page.goBack()
  await see(page, '我的企业开办')

  // This application opens on top of the first, and another on top of it. The steps back further
  // down check that each page still has its own buttons, not those of the one opened last.
  await open(page, `/index/ticket_gdgl/slider/${REPAIR.ID}`)
  await button(page, '已修好').waitFor()
  expect(await button(page, '修改并重新提交').count()).toBe(0)
  await open(page, `/index/ticket_gdgl/slider/${COMPLAINT.ID}`)
  await see(page, '噪音扰民')
  await see(page, '受理人信息')
  // Missing elements prove something only after everything has loaded.
  await settle(page)
  expect(await shown(page, '图片信息').count()).toBe(0)
  expect(await page.locator('.foot-bar').filter({ visible: true }).count()).toBe(0)
  await page.goBack()
  await button(page, '已修好').waitFor()
  await page.goBack()
  await button(page, '修改并重新提交').waitFor()
  expect(await button(page, '已修好').count()).toBe(0)

  // Servers may also send nothing in place of what was deleted.
  await page.route(`**/WorkOrder/Index/Get/${PARKING.ID}`, route => route.fulfill({ json: null }))
  await open(page, `/index/ticket_gdgl/slider/${PARKING.ID}`)
  await see(page, '该申请不存在或已被删除')
})

test('the form of a flow can be looked at, and leaves nothing behind', async () => {
  const { FlowID, FlowName, Form } = partnership
  const path = `/service/preview?flowID=${FlowID}&flowName=${encodeURIComponent(FlowName)}`
  const page = await app.open({ path, as: 'linzhixia' })
  await seeExactly(page, FlowName)
  // The reason for a return is the one control that isn't expected here.
  for (const { ControlName = '' } of Form.Controls) if (ControlName !== '退回原因') await seeExactly(page, ControlName)
  expect(await page.locator('.sub-table-number').count()).toBe(1)
  // No bar with buttons at the foot, so the form offers nothing to send it with.
  expect(await page.locator('.foot-bar').filter({ visible: true }).count()).toBe(0)
  await open(page, '/index')
  await expect.poll(() => page.locator('.sub-table-number').count()).toBe(0)
  // Reading is allowed; any other request about flows, orders or files would leave something on
  // the server.
  const written = (await app.requests()).filter(
    ({ path, method }) => method !== 'GET' && /Flow|WorkOrder|File/.test(path),
  )
  expect(written).toEqual([])
})
