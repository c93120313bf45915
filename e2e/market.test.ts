/*
 * Takes users through the market of institutions and products: finding, sorting, searching,
 * keeping favourites, consulting and applying. Names are read from the visible cards, so an
 * expected list checks the choice and the order at once. Many steps leave a page and come back, by
 * signing in or by going back, and then check that the tab, menus or search are as they were. For
 * applications, the recorded request shows what was really sent.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import type { FlowForm } from '../src/services/flowForm'
import type { WorkOrderCreateRequest } from '../src/services/workOrder'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hash, hear, open, see, seeExactly, shown, tap, tapTwice } from './steps'

const app = useApp()
beforeEach(() => app.park('reset', {}))

const LEGAL = '829631536038622'
const row = (page: Page, name: string) => page.locator('.market-card').filter({ hasText: name, visible: true })
const names = (page: Page) => page.locator('.market-card .card-name').filter({ visible: true }).allInnerTexts()

/** The hall's entry leads here. */
const HALL = '/service/market/0'

test('somebody not signed in finds an institution by its type, and is back there after signing in', async () => {
  const page = await app.open({ path: '/service' })
  await tap(page, '服务机构')
  await arrive(page, HALL)
  await expect.poll(() => names(page)).toContain('青禾财税')
  // Parked once the first list is there, so that it hits the change of type. The old cards must
  // not stay under the new tab, and the reload then succeeds.
  await app.park('fail', { match: 'Institution/Index/GetPaged', errmsg: '系统繁忙，请稍后再试', times: 1 })
  await tap(page, '法律服务')
  await see(page, '系统繁忙，请稍后再试')
  expect(await names(page)).toEqual([])
  await button(page, '重新加载').tap()
  await expect
    .poll(() => names(page))
    .toEqual(['屿间知识产权服务中心', '远山&澄川=合伙', '云麓律师事务所', '澜图企业登记代理'])
  // The number lies inside a card that itself opens the details. The unchanged address afterwards
  // shows that tapping the number only asks about the call.
  await row(page, '远山&澄川=合伙').getByText('13900139102').tap()
  await see(page, '您确定要拨打13900139102？')
  await button(page, '取消').tap()
  expect(await hash(page)).toBe(`#${HALL}`)

  // The details need a sign-in, which must lead back to the list with the chosen type still
  // selected.
  await button(page, '远山&澄川=合伙').tap()
  await signIn(page, 'gunanqiao')
  await arrive(page, HALL)
  expect(await page.getByRole('tab', { name: '法律服务' }).getAttribute('aria-selected')).toBe('true')
  await button(page, '远山&澄川=合伙').tap()
  await see(page, '联系信息')
})

test('an application names its institution in full, counts there, and goes to whoever entered it', async () => {
  const page = await app.open({ path: '/service', as: 'gunanqiao' })
  await tap(page, '服务机构')
  await button(page, '远山&澄川=合伙').tap()
  // Sending the application below raises this to 13, which the details must show on return without
  // a reload.
  await seeExactly(page, '12人申请')
  await tap(page, '服务申请')
  // An & or = would cut the name short if it went through a query string unencoded.
  await seeExactly(page, '远山&澄川=合伙')
  await page.locator('textarea').filter({ visible: true }).fill('三位合伙人的股权方案')
  await button(page, '提交').tap()
  await hear(page, '提交成功，请至个人中心关注处理进度')
  await arrive(page, `${HALL}/detail/703/0`)
  await seeExactly(page, '13人申请')

  const [request] = await app.requests<Required<WorkOrderCreateRequest>>('WorkOrder/Index/Post')
  const { Order, State } = request!.body!
  expect(Order).toMatchObject({
    BindTableName: 'KXInstitutionApply',
    BindTableID: '703',
    PrincipalUser: '周屿安',
    PrincipalUserID: '1002',
  })
  // The form travels as a JSON string inside the request, so it has to be parsed before its
  // controls can be searched.
  const { Controls = [] } = JSON.parse(State.FormData) as FlowForm
  expect(Controls.find(({ ControlName }) => ControlName === '服务机构')?.Value).toBe('远山&澄川=合伙')

  await open(page, '/my')
  await tap(page, '申请')
  await see(page, '【服务申请】')
})

test('products keep their three choices, their search stays within the type, and the back key closes just the menu', async () => {
  const page = await app.open({ path: '/service', as: 'gunanqiao' })
  await tap(page, '服务产品')
  // A menu is opened by the title it has at the moment. Once 按申请量排序 is chosen, for example, the
  // title reads 申请量排序, and that is what has to be tapped next.
  const choose = async (menu: string, option: string) => {
    await tap(page, menu)
    await button(page, option).tap()
  }
  await choose('服务类型', '财税服务')
  await choose('智能排序', '按申请量排序')
  await choose('收费方式', '收费')
  const chosen = ['小微企业代理记账', '高新技术企业认定辅导']
  await expect.poll(() => names(page)).toEqual(chosen)

  await page.getByLabel('搜索').filter({ visible: true }).tap()
  await page.getByPlaceholder('搜索').fill('企业')
  // Both chosen products contain 企业, and so does 企业常年法律顾问 of another type. The unchanged list
  // shows that the search keeps to the type.
  await expect.poll(() => names(page)).toEqual(chosen)
  await button(page, chosen[1]!).tap()
  await see(page, '联系信息')
  // The first step back leaves the details, the second leaves the search.
  await page.goBack()
  await page.goBack()
  const titles = () => page.locator('.menu-bar button').allInnerTexts()
  await expect.poll(titles).toEqual(['财税服务', '申请量排序', '收费'])
  await expect.poll(() => names(page)).toEqual(chosen)

  const option = shown(page, '按咨询量排序')
  // The page's own button and the browser's history must both close the open menu and stay on the
  // same address.
  for (const back of [() => page.getByLabel('返回').filter({ visible: true }).tap(), () => page.goBack()]) {
    await tap(page, '申请量排序')
    await option.waitFor()
    await back()
    await option.waitFor({ state: 'hidden' })
    expect(await hash(page)).toBe('#/service/serviceProduct/0')
  }
})

test('a consultation counts, although nobody calls', async () => {
  const page = await app.open({ path: '/service/serviceProduct/0', as: 'gunanqiao' })
  // Keeps just the two products whose places are compared, so the rest of the list doesn't matter.
  const order = async () => (await names(page)).filter(name => ['知识产权托管服务', '云桌面'].includes(name))
  // Scrolls down first; otherwise a position of 0 after sorting would prove nothing.
  await row(page, '企业常年法律顾问').scrollIntoViewIfNeeded()
  await tap(page, '智能排序')
  await tap(page, '按咨询量排序')
  await expect.poll(order).toEqual(['知识产权托管服务', '云桌面'])
  const list = page.locator('.page-body').filter({ visible: true }).last()
  expect(await list.evaluate(({ scrollTop }) => scrollTop)).toBe(0)
  await button(page, '云桌面').tap()
  // Two quick taps and a cancelled call must still count as exactly one consultation.
  await tapTwice(button(page, '咨询'))
  await see(page, '您确定要拨打')
  await button(page, '取消').tap()
  await expect.poll(async () => (await app.requests('Operation/Operation/AddAnalysis')).length).toBe(1)
  await expect.poll(() => app.requests('ServiceProduct/Index/ChangePopularity/802')).toHaveLength(1)
  await page.goBack()
  // That one consultation is enough to change the order, and the list has to show it on return.
  await expect.poll(order).toEqual(['云桌面', '知识产权托管服务'])
})

test('what was searched for is kept once, in its first place', async () => {
  const page = await app.open({ path: `${HALL}/search` })
  const bar = page.getByPlaceholder('搜索')
  // ABC and abc are kept as two entries. The second 商标 neither adds an entry nor moves the first
  // one.
  for (const key of ['商标', 'ABC', 'abc', '商标']) {
    await bar.tap()
    await bar.fill(key)
    await bar.press('Enter')
  }
  await bar.tap()
  await tap(page, '取消')
  const history = () => page.locator('.search-history-key').allInnerTexts()
  await expect.poll(history).toEqual(['商标', 'ABC', 'abc'])
  await button(page, '删除ABC').tap()
  await expect.poll(history).toEqual(['商标', 'abc'])
  // The history, with the deletion, has to outlast the page.
  await page.reload()
  await expect.poll(history).toEqual(['商标', 'abc'])
})

test('a product found in the search is kept after signing in, and applied for from the favourites', async () => {
  const page = await app.open({ path: '/service' })
  await tap(page, '服务产品')
  await page.getByLabel('搜索').filter({ visible: true }).tap()
  await page.getByPlaceholder('搜索').fill('云桌面')
  await expect.poll(() => names(page)).toEqual(['云桌面'])
  await button(page, '云桌面').tap()
  await button(page, '收藏').tap()
  await signIn(page, 'gunanqiao')
  // Back at the product inside the search, the favourite is tapped again, as the first tap only
  // led to the sign-in.
  await arrive(page, '/service/serviceProduct/0/search/productdetail/802')
  await button(page, '收藏').tap()
  await button(page, '已收藏').waitFor()

  await open(page, '/my')
  await tap(page, '我的收藏')
  await tap(page, '云桌面')
  await tap(page, '服务申请')
  await see(page, '需求描述')
  await seeExactly(page, '云桌面')
})

test('the short forms say what was applied for, and ask for its type', async () => {
  const page = await app.open({
    path: `/index/market/0/detail/702/1/marketApply/${LEGAL}/${encodeURIComponent('屿间&合伙')}`,
    as: 'gunanqiao',
  })
  // Awaits the company of the signed-in user, which is filled in after the page opens.
  await expect.poll(() => page.getByLabel('公司名称').inputValue()).toBe('海岬智能装备有限公司')
  await page.getByPlaceholder('请输入服务描述(必填)').fill('合同审查')
  await button(page, '确认提交').tap()
  await hear(page, '提交成功，请至个人中心关注处理进度')
  const [request] = await app.requests<WorkOrderCreateRequest>('WorkOrder/Index/Post')
  // `FormXML` is compared as text, so the order of its keys counts. Its 公司名称 holds the name from
  // the address, not the company shown in the field.
  expect(request!.body!.Order).toMatchObject({
    BindTableName: 'KXInstitution',
    BindTableID: '702',
    Subject: '[机构服务] 合同审查',
    FormXML: '{"服务类型":"法律服务","公司名称":"屿间&合伙"}',
  })

  // This address leads to a form whose type isn't set yet. With the description filled in, the
  // refusal has to name the type.
  await open(page, '/index/serviceProduct/0/productdetail/802/productApply/云桌面/青屿')
  await page.getByPlaceholder('请输入服务描述(必填)').fill('二十个席位')
  await button(page, '确认提交').tap()
  await hear(page, '服务类型不能为空')
})
