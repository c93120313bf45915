/*
 * Fills in the forms with which people turn to the park, from repairs, visits and complaints to
 * parking and project entry, and follows several of them to a decision. Each form is completed by
 * tapping and typing, and the request recorded by the server is compared with what the screen
 * showed. Option names and days are mostly read off the page, so the tests depend neither on the
 * date nor on the server's lists. Failures and delays are staged through `app.park` and `hold` to
 * see that entries survive and that nothing is sent twice or too early.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { takeClock, useApp } from './phone'
import { arrive, button, hear, hold, open, rest, see, settle, shown, tap, tapTwice, turn } from './steps'

const app = useApp()

const SENT = '提交成功，请至个人中心关注处理进度'
const HOST = '青屿澄衡数字科技（集团）股份有限公司'
/**
 * The placeholder remains an attribute of a filled field, so this finds fields with a value, too.
 * It matches parts of a placeholder as well.
 */
const field = (page: Page, placeholder: string) => page.getByPlaceholder(placeholder).filter({ visible: true })
/**
 * The orders in the sequence they were sent. What was entered is in `FormXML`, which holds JSON in
 * spite of its name and has to be parsed.
 */
const orders = async () =>
  (await app.requests<{ Order: Record<string, unknown> }>('WorkOrder/Index/Post')).map(({ body }) => body!.Order)
/**
 * A clip of the current screen gives a real PNG of 100 by 100 without a file on disk.
 */
const photo = async (page: Page) => ({
  name: '现场.png',
  mimeType: 'image/png',
  buffer: await page.screenshot({ clip: { x: 0, y: 0, width: 100, height: 100 } }),
})

/** Of two windows the earlier one may still be sliding out. */
async function confirm(page: Page) {
  // A tap on a locator with two matches fails, so this waits until a single button is left.
  await expect.poll(() => button(page, '确定').count()).toBe(1)
  await button(page, '确定').tap()
}

test('a repair is reported with a photo, once, followed and rated', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await tap(page, '物业报修')
  await tap(page, '请选择报修物品(必选)')
  await hear(page, '请先选择报修类型')
  // Types are radio buttons and take effect with the tap. Items are checkboxes, of which several
  // may be chosen, so they need to be confirmed.
  const types = page.locator('.choice-drawer .adm-radio').filter({ visible: true })
  const items = page.locator('.choice-drawer .adm-checkbox').filter({ visible: true })
  await tap(page, '请选择报修类型(必选)')
  await types.first().tap()
  await tap(page, '请选择报修物品(必选)')
  await items.nth(0).tap()
  await items.nth(1).tap()
  await button(page, '确定').tap()
  // The chosen items are joined by a comma and a space, so this text shows that both have reached
  // the form.
  await page.getByText(/, /).filter({ visible: true }).waitFor()
  await tap(page, '报修类型')
  await types.nth(1).tap()
  // They belonged to the other type.
  await tap(page, '请选择报修物品(必选)')
  // Read from the list of the second type, after the change has emptied the row. The order and the
  // later list must carry these names, joined in this sequence.
  const names = [await items.nth(0).innerText(), await items.nth(1).innerText()]
  await items.nth(0).tap()
  await items.nth(1).tap()
  await button(page, '确定').tap()
  await field(page, '请输入报修地址(必填)').fill('B座1102')
  await field(page, '请输入问题描述(必填)').fill('空调不制冷')
  await page.getByLabel('添加图片').setInputFiles(await photo(page))
  await page.getByRole('button', { name: '查看第1张图片' }).waitFor()

  // The first attempt fails, and what was entered has to be there still for the second.
  await app.park('fail', { match: 'WorkOrder/Index/Post', status: 500, errmsg: '系统繁忙', times: 1 })
  await button(page, '确认提交').tap()
  await hear(page, '系统繁忙')
  expect(await field(page, '请输入报修地址(必填)').inputValue()).toBe('B座1102')
  const letBind = await hold(page, /Picture\/Post/)
  await tapTwice(button(page, '确认提交'))
  await hear(page, SENT)
  await arrive(page, '/index')
  // The failed attempt is recorded as well: it comes first and is skipped, the second is the
  // accepted one. Anything in `more` would come from the double tap.
  const [, order, ...more] = await orders()
  expect(more).toHaveLength(0)
  expect(JSON.parse(String(order!.FormXML))).toMatchObject({ 报修物品: names.join(', '), 报修地址: 'B座1102' })

  await tap(page, '物业报修')
  await tap(page, '我的报修')
  const subject = page.getByText(names.join(', ')).filter({ visible: true }).first()
  await subject.tap()
  for (const text of ['B座1102', '空调不制冷']) await see(page, text)
  // The photo gets there later than the person.
  letBind()
  await see(page, '图片信息')
  await button(page, '查看第1张图片').tap()
  await page.locator('.viewer img').waitFor()
  // The back key has to close the picture and leave the report open, which the next `goBack` then
  // leaves.
  await page.goBack()
  await page.locator('.viewer').waitFor({ state: 'detached' })
  expect(await app.requests('File/Picture/Post')).toHaveLength(1)
  // The staff take the report through its stages in this sequence; after the last one a rating is
  // offered.
  for (const route of ['受理', '维修完成', '办结']) await app.park('staff', { route })
  await page.goBack()
  await tap(page, '去评价')
  await see(page, '评价工单')
})

test('a guest announces a visit, and the company passes it', async () => {
  const guest = await app.open({ as: 'chenwanzhou' })
  await tap(guest, '访客预约')
  await expect.poll(() => field(guest, '请输入访客姓名(必填)').inputValue()).toBe('陈晚舟')
  // `exact` is needed because names are otherwise matched in part, and '访客' also occurs in longer
  // ones.
  expect(await guest.getByRole('button', { name: '访客', exact: true }).getAttribute('aria-pressed')).toBe('true')
  await button(guest, '受访者').tap()
  await see(guest, '访客预约功能只对企业用户开放，是否去认证企业？')
  // Declining leaves the guest on the form, in the role of visitor.
  await tap(guest, '取消')

  await tap(guest, '请输入受访企业名称(必填)')
  await field(guest, '搜索').fill('澄衡')
  await tap(guest, HOST)
  // Cancelling must drop the company just tapped. That is why confirming right after reopening
  // complains that nothing is chosen.
  await button(guest, '取消').last().tap()
  await tap(guest, '请输入受访企业名称(必填)')
  await button(guest, '确定').tap()
  await hear(guest, '至少选择一项，否则无法操作！')
  await tap(guest, HOST)
  await button(guest, '确定').tap()
  await field(guest, '请输入陪同人数(必填)').fill('2')
  await tap(guest, '请选择到访时间(必选)')
  // The pattern takes the hour with or without its unit. The minutes stay where the picker has
  // them, so the host's side is checked for 23 and any two digits.
  await turn(guest, /^23时?$/)
  await button(guest, '确定').tap()
  // The form sets the day itself; it is read here to be found again by the host.
  const day = await guest.locator('.adm-list-item', { hasText: '到访日期' }).locator('.row-text').innerText()
  await field(guest, '请输入来访事由(必填)').fill('参观中试车间')
  await field(guest, '请输入受访者姓名(必填)').fill('林知夏')
  await field(guest, '请输入受访者电话(必填)').fill('13800138000')
  await field(guest, '请输入邮箱(必填)').fill('chen@example.com')
  await button(guest, '确认提交').tap()
  await hear(guest, SENT)

  const host = await app.open({ path: '/my', as: 'chengyizhou' })
  await tap(host, '访客审核')
  const row = host.locator('.visit-item', { hasText: '参观中试车间' })
  await row.getByRole('button', { name: '去审核' }).tap()
  for (const text of ['陈晚舟', day, /^23:\d\d$/]) await see(host, text)
  // The button may be called either of the two, and the first visible one is taken.
  await host
    .getByRole('button', { name: /通过|同意/ })
    .filter({ visible: true })
    .first()
    .tap()
  await tap(host, '确定')
  await hear(host, '操作成功!')
  await button(host, '返回').tap()
  await row.getByRole('button', { name: '二维门禁卡' }).waitFor()

  await open(host, '/my')
  await open(host, '/my/visitor/302')
  await see(host, '暂无数据')
  const asked = await app.requests('WorkOrder/Index/GetPaged')
  // The number comes from the address alone. Neither the screen nor any request may go by it.
  expect(asked.map(({ query }) => query.CustomerID)).not.toContain('302')
})

test('whoever announces a visit keeps the chosen role, and sends nothing before it is known whose visit it is', async () => {
  const page = await app.open({ path: '/index/visitor', as: 'linzhixia' })
  // Set after the form has opened once and without a limit, so the reload meets it and keeps
  // failing until it is lifted below.
  await app.park('fail', { match: 'Member/Index/Get/', status: 500, errmsg: '系统繁忙' })
  const answer = await hold(page, /Member\/Index\/Get\//)
  await page.reload()
  // The role is chosen while the person's data is still on its way. It has to outlast both the
  // failure and the new attempt.
  await button(page, '访客').tap()
  expect(await button(page, '确认提交').isDisabled()).toBe(true)
  answer()
  await see(page, '系统繁忙')
  // Another try would join a request that is still under way, and fail with it.
  await settle(page)
  await app.park('fail', { match: 'Member/Index/Get/', times: 0 })
  await button(page, '重新加载').tap()
  await expect.poll(() => field(page, '请输入访客姓名(必填)').inputValue()).toBe('林知夏')
  // Can be read at once, because the poll before it has waited for the data to arrive.
  expect(await button(page, '访客').getAttribute('aria-pressed')).toBe('true')
  expect(await button(page, '确认提交').isEnabled()).toBe(true)
})

test('a visit form that has lain open overnight is for today, and asks for the time again', async () => {
  const page = await app.open({ path: '/index/visitor', as: 'linzhixia' })
  // `setHours` returns the timestamp itself, so this is today at 22:10 as a number of
  // milliseconds.
  const evening = new Date().setHours(22, 10, 0, 0)
  await takeClock(page, { time: evening })
  // The form has to start under the new clock to take its day from it.
  await page.reload()
  await expect.poll(() => field(page, '请输入受访者姓名(必填)').inputValue()).toBe('林知夏')
  const [day, time] = ['到访日期', '到访时间'].map(label =>
    page.locator('.adm-list-item', { hasText: label }).locator('.row-text'),
  )
  // Finds the row by its label, which works whether or not a time is set, and waits until the time
  // shows. It is used once in the evening and once in the morning.
  const chooseTime = async () => {
    await page.locator('.adm-list-item', { hasText: '到访时间' }).tap()
    await turn(page, /^23时?$/)
    await button(page, '确定').tap()
    await expect.poll(() => time!.innerText()).toMatch(/^23:/)
  }
  await chooseTime()
  await field(page, '请输入访客姓名(必填)').fill('陈晚舟')
  await field(page, '请输入访客电话(必填)').fill('13700137000')
  await field(page, '请输入陪同人数(必填)').fill('2')
  await field(page, '请输入来访事由(必填)').fill('参观中试车间')
  const before = await day!.innerText()
  // Ten hours of 3,600,000 ms each turn 22:10 into 08:10 of the next day. Setting the system time
  // fires no timers, so the form has to notice the change of day when it is submitted.
  await page.clock.setSystemTime(evening + 10 * 3600_000)
  await button(page, '确认提交').tap()
  await hear(page, '到访时间不能为空')
  // The day moves on by itself while the time has been emptied, since 23 o'clock was chosen for
  // yesterday.
  await expect.poll(() => day!.innerText()).not.toBe(before)
  await chooseTime()
  const today = await day!.innerText()
  await button(page, '确认提交').tap()
  await hear(page, SENT)
  // A single order with the new day shows that the refused attempt sent nothing.
  const [order, ...more] = await orders()
  expect(more).toHaveLength(0)
  expect(JSON.parse(String(order!.FormXML))).toMatchObject({ 到访日期: today })
})

test('a project asks to move in, and reads why it was returned', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '项目入驻')
  const career = '十五年海洋工程经验\n两项国家级课题'
  await field(page, '请输入项目名称(必填)').fill('听澜二期')
  await tap(page, '请选择项目行业')
  const options = page.locator('.choice-drawer .adm-checkbox').filter({ visible: true })
  // The second tap on index 1 takes that choice back, which leaves 0 and 2. Their names are what
  // the request must contain.
  for (const i of [0, 1, 2, 1]) await options.nth(i).tap()
  const industries = [await options.nth(0).innerText(), await options.nth(2).innerText()]
  await confirm(page)
  await field(page, '请输入公司名称(必填)').fill('青屿澄衡')
  // The number is filled in by the app; waiting for it keeps that from interfering with the next
  // entries.
  await expect.poll(() => field(page, '请输入手机号码(必填)').inputValue()).not.toBe('')
  // Two people are named on this form under the same placeholder; index 1 is the second field.
  await field(page, '请输入姓名(必填)').nth(1).fill('顾南乔')
  // `options` matches the checkboxes of whichever drawer is visible, so the industries must be
  // gone before the positions are opened.
  await expect.poll(() => options.count()).toBe(0)
  await tap(page, '请选择职位(必选)')
  await options.first().tap()
  await confirm(page)
  await field(page, '请输入主要履历(必填)').fill(career)
  await field(page, '请输入产品亮点(必填)').fill('功耗低')
  await field(page, '请输入市场规模(必填)').fill('约 40 亿元')

  // Two indicators are entered and the first is deleted again, to see that exactly the other one
  // is sent.
  for (const title of ['在网节点', '年营收']) {
    await tap(page, '点击添加指标')
    await field(page, '请输入指标名称(必填)').fill(title)
    await confirm(page)
    // One message names everything that is missing, joined by a comma.
    await hear(page, '指标数据不能为空,截止日期不能为空')
    await field(page, '请输入指标数据(必填)').fill('1200')
    await tap(page, '请选择截止时间(必选)')
    // The date picker was opened last, so its button comes last. With the date taken, the first
    // button confirms the indicator itself.
    await button(page, '确定').last().tap()
    await button(page, '确定').first().tap()
    await page.locator('.check-in-indicator', { hasText: title }).waitFor()
  }
  await page.locator('.swipe-row', { hasText: '在网节点' }).getByText('删除').tap()
  await page.locator('.check-in-indicator', { hasText: '在网节点' }).waitFor({ state: 'detached' })

  await page.getByRole('switch').tap()
  await field(page, '请输入融资金额').fill('500')
  await tap(page, '最后融资日期')
  await confirm(page)
  // The picker's own day was accepted, so it is read from the row and expected in the request and
  // in the returned project.
  const day = await page.locator('.adm-list-item', { hasText: '最后融资日' }).locator('.row-text').innerText()
  await tap(page, '请选择投资主体')
  await tap(page, '机构')
  await field(page, '请输入机构名称').fill('远帆资本')
  await button(page, '确认提交').tap()
  await hear(page, SENT)
  const [sent] = await app.requests<Record<string, unknown>>('Checkin/Index/PostRequestProject')
  // Arrays must agree in length even in `toMatchObject`, so a deleted indicator that was sent
  // after all would fail here.
  expect(sent!.body).toMatchObject({
    IndustryCategory: industries.join(', '),
    ProductIndex: [{ Title: '年营收' }],
    FinancingRecords: [{ Investor: '远帆资本', FinancingTime: day }],
  })

  await arrive(page, '/service')
  await tap(page, '项目入驻')
  await tap(page, '我的申请')
  await page.locator('.flow-card', { hasText: '听澜二期' }).getByText('待审核').waitFor()
  // The review answers with the ID of the project, which the address below needs.
  const { ID } = (await app.park('reviewProject', { ApplyStatus: -1, Remarks: '缺少市场数据' })) as { ID: number }
  await open(page, `/index/settled/slider?ID=${ID}`)
  await see(page, '退回理由')
  await see(page, day)
  // The line break in the career has to be visible on the page, otherwise `innerText` would come
  // back without it.
  expect(await shown(page, /^十五年海洋工程经验/).innerText()).toBe(career)
})

test('reports are narrowed by day, and one that waits opens its form', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '信息填报')
  const rows = page.locator('.flow-card')
  // With more than one report to begin with, narrowing and clearing make a visible difference.
  await expect.poll(() => rows.count()).toBeGreaterThan(1)
  const all = await rows.count()
  await button(page, '开始时间').tap()
  // The picker's own day is taken as the beginning, and no report lies within the days that follow
  // from it.
  await button(page, '确定').tap()
  await see(page, '暂无数据')
  await page.locator('.report-days button').first().tap()
  await button(page, '清空').tap()
  await expect.poll(() => rows.count()).toBe(all)

  const name = await rows.filter({ hasText: '待填报' }).locator('.card-name').innerText()
  await tap(page, name)
  const figures = field(page, '请输入')
  // The short placeholder matches all five figures. They have to be waited for, because `all()`
  // takes what is there at the moment and doesn't wait.
  await expect.poll(() => figures.count()).toBe(5)
  for (const figure of await figures.all()) await figure.fill('36')
  await button(page, '提交').tap()
  await rows.filter({ hasText: name }).getByText('已完成').waitFor()
  await tap(page, name)
  // The route is in the hash. A completed report leads to its detail, where the same row opened
  // the form before.
  await page.waitForFunction(() => location.hash.includes('/infoReport/applyDetail/'))

  await open(page, '/my')
  await tap(page, 'SOHO入驻')
  await expect.poll(() => rows.count()).toBe(2)
})

test('the answers to questions are filtered on later pages, too', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '园区咨询')
  await button(page, '筛选').tap()
  await field(page, '搜索').fill('停车')
  await tap(page, '停车出行')
  await button(page, '确定').tap()
  const rows = page.locator('.consult-item')
  // Looks at the latest request each time, so it serves for the first page and for the later one.
  const asked = async () => (await app.requests('WorkOrder/Question/GetPaged')).at(-1)!.query
  await expect.poll(asked).toMatchObject({ question: '停车', questionTypeValue: '2' })
  // Ten rows may be so short that the next ones come by themselves.
  await rows.nth(9).scrollIntoViewIfNeeded()
  await expect.poll(() => rows.count()).toBeGreaterThan(10)
  // The second page has to be asked for with the same filters, or unfiltered answers would be
  // added below the filtered ones.
  expect(await asked()).toMatchObject({ PageIndex: '2', question: '停车', questionTypeValue: '2' })

  const opened = page.locator('.consult-item .adm-collapse-arrow-active')
  await rows.nth(1).getByText(/^Q\./).tap()
  await rows.nth(1).locator('.adm-collapse-arrow-active').waitFor()
  // Counted over all rows: opening one answer must not open others.
  expect(await opened.count()).toBe(1)
  await button(page, '我要咨询').tap()
  await arrive(page, '/service/consult/create/YQZX')
})

test('a form that lacks something says what, and sends nothing', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  // The failure hits the first reading of the complaint types, while the form opens. The form must
  // remain usable, and the choice must read them again later.
  await app.park('fail', { match: 'Tag/Index/GetTagByTagClass', status: 500, times: 1 })
  await tap(page, '物业投诉')
  await expect.poll(() => field(page, '请输入姓名(必填)').inputValue()).toBe('林知夏')
  await button(page, '确认提交').tap()
  await hear(page, '投诉类型不能为空,投诉描述不能为空')
  // The types couldn't be read at first.
  await settle(page)
  await tap(page, '请选择投诉类型(必选)')
  const kinds = page.locator('.choice-drawer .adm-radio').filter({ visible: true })
  await kinds.first().tap()
  // The closing drawer has to be gone before the field beneath it is filled.
  await expect.poll(() => kinds.count()).toBe(0)
  // Whoever corrects what couldn't be sent sends nothing by that.
  await field(page, '请输入投诉描述(必填)').fill('走廊照明损坏')
  await app.park('fail', { match: 'GetByCode', status: 500, errmsg: '系统繁忙', times: 1 })
  await button(page, '确认提交').tap()
  await hear(page, '系统繁忙')
  await tap(page, '投诉类型')
  await kinds.last().tap()
  // Leaves time for a request that must not come: changing the type after a failed attempt isn't
  // another attempt. Whether one was sent is checked at the end of the test.
  await rest(page)

  await open(page, '/service')
  await tap(page, '停车位申请')
  await expect.poll(() => field(page, '请输入姓名(必填)').inputValue()).toBe('林知夏')
  await field(page, '请输入申请描述(必填)').fill('一辆车')
  // Both dates are confirmed as the picker offers them; the start is then moved a year ahead,
  // which puts it after the end.
  for (const title of ['开始日期', '结束日期']) {
    await tap(page, `请选择${title}(必选)`)
    await button(page, '确定').last().tap()
  }
  await shown(page, '开始日期').tap()
  const next = new Date()
  next.setFullYear(next.getFullYear() + 1)
  await turn(page, new RegExp(`^${next.getFullYear()}年?$`))
  await button(page, '确定').last().tap()
  await button(page, '确认提交').tap()
  await hear(page, '开始时间不能大于结束时间')
  // Covers both forms, the complaint that failed and the parking request with its dates in the
  // wrong order.
  expect(await orders()).toHaveLength(0)
})
