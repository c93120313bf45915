/*
 * Fills in and submits the approval forms of the app in a browser, against a park server that the
 * tests can steer, and checks the orders that arrive there. A test opens a form as some user,
 * reaches its fields by label or row, waits for uploads, submits, and reads the recorded requests
 * once the message of success has come. The answers travel as JSON text inside the state of an
 * order, so the helpers unpack them before values are compared. Some tests change the design that
 * the server hands out, which has to be arranged before the form opens; others hold an answer back
 * to fix the order of events.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { partnership } from '../dev/server/flow/forms/company'
import { visitByGuest } from '../dev/server/flow/forms/visit'
import { controlOf, field as design, fieldsOf, table, templateOf } from '../dev/server/flow/layout'
import { ActionType, EventType, type FlowForm } from '../src/services/flowForm'
import type { StateVM } from '../src/services/stateFlow'
import type { WorkOrderCreateRequest } from '../src/services/workOrder'
import { useApp } from './phone'
import {
  answer,
  arrive,
  button,
  costOf,
  hear,
  hold,
  open,
  see,
  seeExactly,
  settle,
  shown,
  tap,
  tapTwice,
  uploaded,
} from './steps'

const app = useApp()
// Many tests take the first recorded order for their own or expect an empty list, so they need a
// server without the records of the test before.
beforeEach(() => app.park('reset', {}))

/** The row of a field, by its name. */
const field = (page: Page, name: string) =>
  page
    .locator('[data-code]')
    .filter({ has: page.getByText(name, { exact: true }), visible: true })
    .first()

/**
 * Refused attempts are in this list too, ahead of the one that succeeded, so a test that makes the
 * server fail once has to skip or expect the first entry.
 */
const orders = async () =>
  (await app.requests<Required<WorkOrderCreateRequest>>('WorkOrder/Index/Post')).map(({ body }) => body!)

const formOf = ({ State }: Required<WorkOrderCreateRequest>): FlowForm => JSON.parse(State.FormData)
/**
 * Gives undefined for an unknown code. Fields in the rows of a table carry a suffix after their
 * code, so tests look for those by prefix instead.
 */
const valueOf = (order: Required<WorkOrderCreateRequest>, code: string) =>
  formOf(order).Controls?.find(({ ControlCode }) => ControlCode === code)?.Value

/**
 * The bytes differ by name, so two documents are two different files. Within this module the name
 * hides the DOM's own `document`.
 */
const document = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from(`%PDF ${name}`) })
const photo = {
  name: '门头.svg',
  mimeType: 'image/svg+xml',
  buffer: Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>'),
}
const sent = '提交成功，请至个人中心关注处理进度'

/** Has the server's designer change the forms that open from now on. */
const redesign = (page: Page, change: (state: StateVM) => void) =>
  page.route('**/CreateState', async route => {
    // The server answers for real and just the body is replaced, so the status stays its own.
    // `change` works on the state in place; what it returns is ignored.
    const response = await route.fetch()
    const state = (await response.json()) as StateVM
    change(state)
    await route.fulfill({ response, json: state })
  })

/**
 * Count and price are text because they are typed as they stand, which lets a test choose how many
 * decimals are entered.
 */
type Partner = [name: string, count: string, price: string]

/**
 * Expects a fresh form. The rows are addressed by position, so partner i has to land in row i.
 */
async function fillCompany(page: Page, ...partners: Partner[]) {
  await page.getByLabel('企业名称').fill('青屿新创合伙企业')
  for (const [i, [name, count, price]] of partners.entries()) {
    // The form begins with one empty row, so one is added from the second partner on. Adding for
    // the first too would leave an empty row at the end.
    if (i) await page.getByLabel('添加合伙人信息').tap()
    // Without `exact` the label of the button that adds a partner would match as well, since it
    // contains the same word, and the positions would shift.
    await page.getByLabel('合伙人', { exact: true }).nth(i).fill(name)
    await page.getByLabel('份数').nth(i).fill(count)
    await page.getByLabel('每份金额').nth(i).fill(price)
  }
}

/**
 * The upload fields share one label, so `place` counts them from 0 in the order of the form.
 */
const attach = (page: Page, place: number, name: string) =>
  page
    .getByLabel('上传文件')
    .nth(place)
    .setInputFiles([document(name)])

test('the shares of partners add up, in words too', async () => {
  const page = await app.open({ as: 'linzhixia' })
  // Only this park has the entry on its home screen.
  await tap(page, '青屿湾智慧产业园')
  await tap(page, '云栖谷科创园')
  await tap(page, '企业开办')
  await tap(page, '合伙企业')
  await button(page, '确定').tap()
  // 3 × 1.1 + 2 × 600.5 + 1 × 30.26 = 3.30 + 1201.00 + 30.26 = 1234.56. In binary floating point 3
  // × 1.1 is slightly more than 3.3, so the exact text also shows that the sum is rounded.
  const first: Partner = ['沈书禾', '3', '1.1']
  await fillCompany(page, first, ['海岬智能装备有限公司', '2', '600.5'], ['陆遥', '1', '30.26'])
  await seeExactly(page, '1234.56')
  await seeExactly(page, '壹仟贰佰叁拾肆元伍角陆分')

  // The button to delete lies at the right end of the row, so scrolling the second row there
  // stands for the swipe of a finger.
  await page
    .locator('.swipe-row')
    .nth(1)
    .evaluate(row => row.scrollTo({ left: row.scrollWidth }))
  await button(page, '删除').nth(1).tap()
  await see(page, '确定删除？')
  await button(page, '确认').tap()
  // Without the second partner 1201.00 is gone: 1234.56 − 1201.00 = 33.56. The words have to
  // follow the figures.
  await seeExactly(page, '33.56')
  await seeExactly(page, '叁拾叁元伍角陆分')

  await attach(page, 0, '合伙协议.pdf')
  await uploaded(page)
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  expect(['czze', 'czdx'].map(code => valueOf(order!, code))).toEqual(['33.56', '叁拾叁元伍角陆分'])
  // Three rows were filled and one was deleted, so two controls with this prefix may travel. A
  // third would mean that the deleted row was sent along.
  expect(formOf(order!).Controls?.filter(({ ControlCode }) => ControlCode.startsWith('hhr_xm_'))).toHaveLength(2)

  // The total of 33.56 leads to the first route of the process. The next test enters enough to get
  // the second, so the two together show that the total decides.
  const [small] = partnership.Process.Routes
  expect(order!.State.RouteID).toBe(small!.RouteID)
})

test('of two ways with one name the total opens one', async () => {
  const page = await app.open({ path: '/index/create/qykb_hh', as: 'linzhixia' })
  // 50 × 12500 = 625000, which has to lead to the second route although the user taps the same
  // button as for a small total.
  await fillCompany(page, ['沈书禾', '50', '12500'])
  await attach(page, 0, '合伙协议.pdf')
  await uploaded(page)
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  const [, large] = partnership.Process.Routes
  expect(order!.State.RouteID).toBe(large!.RouteID)
})

test('whoever leaves before one of the two is found, or is just being asked about it, has not sent the application', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await open(page, '/index/create/qykb_hh')
  await fillCompany(page, ['沈书禾', '3', '1.1'])
  await attach(page, 0, '合伙协议.pdf')
  await uploaded(page)
  // This request looks for the route after the tap on the button and before an order is created.
  // Both rounds below step back while it is pending.
  const path = /GetStateRoutes/
  // Stops a submission half way: the route is being looked up, its answer is held, and the
  // question about leaving is on the screen. The caller gets what lets the answer through and
  // decides when it comes.
  const submitAndStepBack = async () => {
    const way = await hold(page, path)
    // The wait has to begin before the tap, or a quick request could pass unseen and the test
    // would hang.
    const isAsked = page.waitForRequest(path)
    await button(page, '提交').tap()
    await isAsked
    await page.goBack()
    await see(page, '当前信息未提交，是否继续退出？')
    return way
  }
  // In the first round the answer comes while the question is still open. Cancelling then returns
  // to the form, and the submission must not go on by itself.
  await answer(page, path, await submitAndStepBack())
  await tap(page, '取消')
  // In the second round the form is left first and the answer comes after it is gone.
  const way = await submitAndStepBack()
  await tap(page, '退出')
  await arrive(page, '/index')
  await answer(page, path, way)
  // An empty list proves something just when nothing is under way any more; an order sent late
  // would otherwise be missed.
  await settle(page)
  expect(await orders()).toEqual([])
})

test('a contact is chosen among those of the company, and goes with it', async () => {
  const page = await app.open({ path: '/index/create/ruzsq', as: 'linzhixia' })
  await field(page, '联系人').tap()
  await see(page, '请先选择所属企业')

  // Leaves the form with the company shown in its row, so a caller can go on to the contacts at
  // once.
  const chooseCompany = async (key: string, name: string) => {
    await field(page, '所属企业').tap()
    await page.getByPlaceholder('搜索').fill(key)
    // The search has to narrow the list to one before the tap, or the tap could hit a list that is
    // about to be replaced.
    await expect.poll(() => page.locator('.choice-drawer .adm-radio').count()).toBe(1)
    await tap(page, name)
    await field(page, '所属企业').getByText(name).waitFor()
  }
  await chooseCompany('海岬', '海岬智能装备有限公司')
  await field(page, '联系人').tap()
  const rows = page.locator('.approval-form-selectds .adm-radio')
  await expect.poll(() => rows.count()).toBeGreaterThan(0)
  // Remembers the length of the first page, which tells below whether scrolling has brought
  // another.
  const firstPage = await rows.count()
  await rows.last().scrollIntoViewIfNeeded()
  await expect.poll(() => rows.count()).toBeGreaterThan(firstPage)
  // The third row past the first page. Choosing there makes the reopened list show a choice that
  // its first page doesn't contain.
  const chosen = rows.nth(firstPage + 2)
  // Has to be read before the list closes, since the contacts are not known to the test by name.
  const name = await chosen.innerText()
  await chosen.tap()
  await button(page, '确定').tap()
  await field(page, '联系人').getByText(name).waitFor()

  await field(page, '联系人').tap()
  // The further page may have come by itself, when the end of the list was in sight while the window slid in.
  await expect.poll(() => rows.count()).toBeGreaterThanOrEqual(firstPage)
  await rows.last().scrollIntoViewIfNeeded()
  await page.locator('.approval-form-selectds .adm-radio-checked').getByText(name).waitFor()
  await button(page, '取消').tap()

  // A contact belongs to one company, so another company has to empty the row again, back to its
  // prompt.
  await chooseCompany('拾光', '拾光文化传播有限公司')
  await field(page, '联系人').getByText('请选择').waitFor()
})

test('a leave names a colleague who stands in, and the departments to be told', async () => {
  const page = await app.open({ path: '/index/create/qjsq', as: 'linzhixia' })
  await field(page, '工作代理人').tap()
  await see(page, '周屿安')
  await page.getByPlaceholder('搜索').fill('程')
  await expect.poll(() => page.locator('.choice-drawer .adm-radio').count()).toBe(1)
  await tap(page, '程亦舟')
  await field(page, '工作代理人').getByText('程亦舟').waitFor()
  // Several departments may be chosen, so the list stays open until it is confirmed. The names are
  // joined with a comma, in the row and in the order alike.
  await field(page, '知会部门').tap()
  await tap(page, '研发二部')
  await tap(page, '运营部')
  await button(page, '确定').tap()
  await field(page, '知会部门').getByText('研发二部,运营部').waitFor()

  await field(page, '请假类型').tap()
  await tap(page, '年假')
  await field(page, '开始时间').tap()
  await tap(page, '确定')
  await page.getByLabel('时长').fill('6')
  await field(page, '请假事由').getByRole('textbox').fill('回乡探亲')
  // Six days are refused for want of balance, 2.5 are accepted. The form stays open in between, so
  // just the duration is typed again.
  await button(page, '提交').tap()
  await see(page, '年假余额不足')
  await page.getByLabel('时长').fill('2.5')
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  expect(['dlr', 'zhbm'].map(code => valueOf(order!, code))).toEqual(['程亦舟', '研发二部,运营部'])
})

test('an answer of the questionnaire brings a question that has to be answered, or takes it away', async () => {
  const page = await app.open({ path: '/my/setting', as: 'linzhixia' })
  await tap(page, '意见反馈')
  await tap(page, '使用建议')
  await tap(page, '不需要')
  await tap(page, '不满意')
  await see(page, '哪里让您不满意？')
  // The question has appeared through the answer before it and is mandatory now, so the submission
  // stops in the form and no order goes out.
  await button(page, '提交').tap()
  await see(page, '哪里让您不满意？不能为空')
  expect(await orders()).toEqual([])

  // A picture stays with its question, whether that is asked or not.
  await page.getByLabel('添加图片').setInputFiles([photo])
  const picture = button(page, '查看第1张图片')
  await picture.waitFor()
  await uploaded(page)
  // Going back and forth between the two answers hides and shows the question with its picture.
  // The upload was awaited before, so what returns is the finished picture.
  await tap(page, '满意')
  await expect.poll(() => shown(page, /哪里让您不满意？|相关图片/).count()).toBe(0)
  await tap(page, '不满意')
  await picture.waitFor()
  await tap(page, '满意')
  await picture.waitFor({ state: 'hidden' })
  // The question is hidden at this moment: it no longer blocks the submission, and its picture
  // goes along nevertheless.
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  // Undefined until the request has come, hence the poll. One id joined is that id as text, and
  // the field of the order has to hold the same.
  const bound = async () => (await app.requests<{ AddIDs: number[] }>('File/Picture/Post'))[0]?.body?.AddIDs.join()
  await expect.poll(bound).toBe(valueOf(order!, 'jt'))
})

test('files are bound to the one application that two taps and a refusal leave', async () => {
  const page = await app.open({ path: '/index/create/qykb_hh', as: 'linzhixia' })
  await fillCompany(page, ['沈书禾', '3', '1.1'])
  // Holds the uploads so that the first tap on the button surely comes while files are pending,
  // which the form has to refuse.
  const letUploads = await hold(page, /UploadChunk/)
  await attach(page, 0, '合伙协议.pdf')
  await attach(page, 1, '身份证明.pdf')
  await page.getByLabel('添加图片').setInputFiles([photo])
  await button(page, '提交').tap()
  await hear(page, '图片正在上传中')
  letUploads()
  await uploaded(page)

  // Refuses one order after all uploads are done. The form must keep its text and files for the
  // next attempt, which the lines below check.
  await app.park('fail', { match: 'WorkOrder/Index/Post', status: 400, errmsg: '系统正在结算，请稍后再试', times: 1 })
  await button(page, '提交').tap()
  await hear(page, '系统正在结算，请稍后再试')
  expect(await page.getByLabel('企业名称').inputValue()).toBe('青屿新创合伙企业')
  await see(page, '身份证明.pdf')

  // Both taps fall on a form that is ready to send, so a missing guard would show as a third
  // request in the list.
  await tapTwice(button(page, '提交'))
  await hear(page, sent)
  // The first request is the refused one, the second the accepted one. Whatever follows would be a
  // duplicate.
  const [, { State }, ...others] = (await orders()) as [unknown, Required<WorkOrderCreateRequest>]
  expect(others).toEqual([])
  // Reduces the requests of both kinds, documents and pictures, to the state, the type and the
  // number of files that each binds.
  const saves = async () =>
    (await app.requests<{ BindTableID: number; CustomType: number; AddIDs: number[] }>())
      .filter(({ path }) => /^File\/(Index|Picture)\/Post$/.test(path))
      .map(({ body }) => [body!.BindTableID, body!.CustomType, body!.AddIDs.length])
  // One file for each of the three types, all bound to the state of the accepted order. The
  // comparison includes the sequence, so documents come before the picture.
  await expect.poll(saves).toEqual([7, 14, 8].map(type => [State.StateID, type, 1]))
})

test('somebody who is not signed in applies for the product that a link names', async () => {
  // The query names the record to bind and the text for the product field, so the form opens with
  // that field filled.
  const link = 'create/fuwcp?BindTableName=KXServiceProduct&BindTableID=12&SSCP=云桌面'
  const page = await app.open({ path: `/index/${link}` })
  await field(page, '服务产品').getByText('云桌面').waitFor()
  await field(page, '需求描述').getByRole('textbox').fill('20 人使用，需要数据隔离')
  await page.getByLabel('联系人').fill('周先生')
  await page.getByLabel('联系电话').fill('13900139000')
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  // The id is the text '12' and not a number, because it is taken from the address. With nobody
  // signed in, a fixed wording stands for the person.
  expect(order!.Order).toMatchObject({
    BindTableName: 'KXServiceProduct',
    BindTableID: '12',
    Subject: '【服务产品】',
    Inputer: '匿名提交',
  })
  expect(order!.State.DefaultApprovers).toEqual([{ ID: 1, Name: 'System' }])
})

test('a way that asks first sends the form as it stands, and asks again after a refusal', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await redesign(page, ({ Flow }) => {
    // With this value on its routes the form asks before it sends. The change works on what the
    // server hands out, hence before the form is opened.
    for (const way of Flow.Process?.Routes ?? []) way.ShowType = 1
  })
  await open(page, '/index/create/fuwcp')
  const need = field(page, '需求描述').getByRole('textbox')
  await need.fill('10 人使用')
  await button(page, '提交').tap()
  await see(page, '您确定提交吗?')
  await tap(page, '取消')
  // Changed after the question was cancelled. The order must carry this text and not the one that
  // stood there at the first tap.
  await need.fill('20 人使用')
  await app.park('fail', { match: 'WorkOrder/Index/Post', status: 400, errmsg: '系统正在结算', times: 1 })
  await button(page, '提交').tap()
  await tap(page, '确定')
  await hear(page, '系统正在结算')

  await need.fill('30 人使用')
  await button(page, '提交').tap()
  await tap(page, '确定')
  await hear(page, sent)
  // The cancelled question has sent nothing, the refused attempt carries the second text and the
  // accepted one the third.
  expect((await orders()).map(order => valueOf(order, 'Description'))).toEqual(['20 人使用', '30 人使用'])
})

test('a form has the text that it begins with, the hints in its rows, and what fields do as somebody comes and goes', async () => {
  const page = await app.open({ as: 'linzhixia' })
  const { LOAD, FOCUS, BLUR } = EventType
  // The parameter has the name of the enum so that the shorthand fits the property. As a type the
  // name still means the enum.
  const script = (EventType: EventType, ActionArgs: string) => ({
    EventType,
    ActionType: ActionType.SCRIPT,
    ActionArgs,
  })
  const tag = (EventType: EventType, ActionArgs: string) => ({ EventType, ActionType: ActionType.TAG, ActionArgs })
  // A small form with one case per field: a number in a table row, two texts filled by a tag on
  // loading, and an input that runs an empty script on loading, offers choices on focus and copies
  // itself into the last field on blur.
  const items = [
    table('fy', '费用', design('number', 'ye', '余额')),
    design('textarea', 'sm', '说明', { StorageRegion: 1, TriggerEvent: [tag(LOAD, 'FLOW/wentlx')] }),
    design('textarea', 'hf', '答复模板', { StorageRegion: 1, TriggerEvent: [tag(LOAD, 'FLOW/wentlx')] }),
    design('input', 'lx', '类型', {
      TriggerEvent: [script(LOAD, ''), tag(FOCUS, 'FLOW/gongslx'), script(BLUR, 'bz = lx')],
    }),
    design('input', 'bz', '备注'),
  ]
  await redesign(page, ({ Flow, CurrentNode, PrimaryNode }) => {
    // Puts a row of plain text before the number field. `$&` stands for the matched text, so the
    // field itself is kept.
    Flow.Template = templateOf(items).replace('<div id="ye"', '<div data-type="text">欠款<b>小于零</b></div>$&')
    Flow.Form!.Controls = fieldsOf(items).map(controlOf)
    // One of the two texts is neither visible nor editable at this step. It must stay empty in the
    // order, although its design asks for the same default text as the other.
    const all = Flow.Form!.Controls.map(({ ControlCode }) => {
      const isOurs = ControlCode !== 'hf'
      return { ControlCode, IsVisible: isOurs, IsEditable: isOurs }
    })
    // Either node may be absent. Both get the same list, so it doesn't matter which of them the
    // form goes by.
    for (const node of [CurrentNode, PrimaryNode]) if (node) node.Permissions = all
  })
  // Delays the default text until the editor is ready, which is the harder sequence: the text has
  // to get into an editor that already stands there.
  const text = await hold(page, /GetTagByTagClass.*wentlx/)
  await open(page, '/index/create/fuwcp')
  await expect.poll(() => button(page, '加粗').isEnabled()).toBe(true)
  text()
  await field(page, '说明').getByText('功能异常').waitFor()

  await see(page, '欠款小于零')
  // Typed key by key, so the field passes through "-" and "-12.", which are not finished numbers
  // and must not be dropped on the way.
  await page.getByLabel('余额').pressSequentially('-12.5')
  const kind = page.getByLabel('类型')
  await kind.tap()
  await see(page, '个人独资企业')
  // The back key closes the choices but not the form, and another tap has to open them again.
  await page.goBack()
  await kind.tap()
  await tap(page, '个人独资企业')
  await expect.poll(() => kind.innerText()).toBe('个人独资企业')
  await button(page, '提交').tap()
  await hear(page, sent)
  const [order] = await orders()
  expect(['sm', 'lx', 'bz'].map(code => valueOf(order!, code))).toEqual(['功能异常', '个人独资企业', '个人独资企业'])
  // That one is written by whoever passes the form on.
  expect(valueOf(order!, 'hf') ?? '').toBe('')
  // Found by prefix, because the code of a field in a table row goes on after the code of the
  // field.
  const balance = formOf(order!).Controls?.find(({ ControlCode }) => ControlCode.startsWith('fy_ye_'))
  expect(balance?.Value).toBe('-12.5')
})

test('a visit is announced in the role that was chosen last', async () => {
  const page = await app.open({ as: 'linzhixia' })
  const formOfHost = /GetCatalogDTO.*FKYY_sfz/
  const release = await hold(page, formOfHost)
  // The request for the first role has to be under way before the role changes. The wait is set up
  // together with the opening so that it can't be missed.
  await Promise.all([page.waitForRequest(formOfHost), open(page, '/index/workorder/visitor')])
  await tap(page, '访客')
  await see(page, '受访企业名')
  // The answer for the role that was left arrives last and must not bring its form back; the
  // fields filled next exist for the guest.
  await answer(page, formOfHost, release)
  await page.getByLabel('陪同人数').fill('2')
  for (const name of ['到访日期', '到访时间']) {
    await field(page, name).tap()
    await tap(page, '确定')
    // The picker has handed over its value when the prompt is gone. The next tap would otherwise
    // come too early.
    await expect.poll(() => field(page, name).innerText()).not.toContain('请选择')
  }
  await field(page, '来访事由').getByRole('textbox').fill('洽谈海洋传感器联合研发')
  await field(page, '受访企业名').tap()
  await tap(page, '海岬智能装备有限公司')
  await page.getByLabel('受访者姓名').fill('陆遥')
  await page.getByLabel('受访者电话').fill('13700137000')
  await button(page, '提交').tap()
  await hear(page, sent)

  const [order] = await orders()
  expect(order!.Order).toMatchObject({ CatalogueID: 7012, CustomerName: '海岬智能装备有限公司' })
  // Exactly one state was created, that of the guest's flow, so the abandoned role has left
  // nothing on the server.
  const states = await app.requests<{ FlowID: number }>('StateFlow/FlowProcess/CreateState')
  expect(states.map(({ body }) => body!.FlowID)).toEqual([visitByGuest.FlowID])
  expect(valueOf(order!, 'sfz')).toBe('陆遥')
})

test('typing costs about the same in a long form', async () => {
  const page = await app.open({ path: '/index/create/qykb_hh', as: 'linzhixia' })
  const rows = page.locator('.sub-table-number')
  // Brings the table to `count` rows. The clicks are made inside the browser in one go, since more
  // than seventy real taps would be slow.
  const grow = async (count: number) => {
    await page.getByLabel('添加合伙人信息').evaluate(
      (add: HTMLElement, taps) => {
        for (let i = 0; i < taps; i++) add.click()
      },
      count - (await rows.count()),
    )
    await expect.poll(() => rows.count()).toBe(count)
  }
  const input = page.getByLabel('份数').first()
  const costOfTyping = async () => {
    // Emptied before the measurement, so both runs pay for the same six keys and nothing else.
    await input.fill('')
    return costOf(page, () => input.pressSequentially('123456'))
  }
  // Counting rows doesn't wait for them, so the form has to be there before the first call to
  // `grow`.
  await input.waitFor()
  await grow(4)
  const short = await costOfTyping()
  await grow(75)
  // The total adds up all rows. To draw them anew would cost ten times as much.
  expect(await costOfTyping()).toBeLessThan(4 * short)
})
