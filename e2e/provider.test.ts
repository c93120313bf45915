/*
 * Plays both sides of the service market: companies that enrol, publish products and handle
 * applications, and people who search, apply and rate. Several tests start from `applyToJoin`,
 * which leaves an enrolment waiting for a decision. `app.park` then acts for the staff by passing
 * or returning it, or makes chosen requests fail. Where two pages are open as different people,
 * they meet through the server alone: one changes something, and the other has to load or search
 * again to notice.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import type { Organization } from '../src/services/institution'
import type { ServiceProduct } from '../src/services/serviceProduct'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, hold, open, see, seeExactly, shown, tap, tapTwice } from './steps'

const app = useApp()
// A company enrols once, so without the reset a second `applyToJoin` would meet the enrolment of
// the test before instead of an empty form.
beforeEach(() => app.park('reset', {}))

const COMPANY = '海岬智能装备有限公司'
/**
 * Enrolments, new institutions and service applications are all confirmed with this sentence, so
 * hearing it doesn't tell which of them was sent.
 */
const sent = '提交成功，请至个人中心关注处理进度'

/**
 * A small SVG made in memory, so no file is needed on disk. The name goes into the title, which
 * makes the contents differ from picture to picture.
 */
const picture = (name: string) => ({
  name,
  mimeType: 'image/svg+xml',
  buffer: Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg"><title>${name}</title></svg>`),
})
/**
 * `place` counts the visible inputs from 0. All names go into one input at once, which is how a
 * group is given more than it may hold.
 */
const addPictures = (page: Page, place: number, ...names: string[]) =>
  page.getByLabel('添加图片').filter({ visible: true }).nth(place).setInputFiles(names.map(picture))

/** The administrator of a company without enrolment applies to offer services. */
async function applyToJoin() {
  const page = await app.open({ path: '/service', as: 'gunanqiao' })
  await tap(page, '服务机构')
  await tap(page, '成为服务商')
  // The company's name comes in by itself. Waiting for it keeps the entries below from racing with
  // the form's own filling in.
  await expect.poll(() => page.getByLabel('公司名称').inputValue()).toBe(COMPANY)
  await shown(page, '服务类别').tap()
  await tap(page, 'IT服务')
  await button(page, '确定').tap()
  await page.locator('textarea').filter({ visible: true }).fill('海洋装备的远程诊断')
  await page.getByLabel('公司地址').fill('滨湖路88号C座')
  await page.getByLabel('公司网站').fill('https://haijia.example.com')
  await button(page, '提交').tap()
  await hear(page, sent)
  // The page is handed back as soon as the confirmation is heard. A caller that depends on a
  // certain screen has to open it or wait for it.
  return page
}

test('a returned enrolment is corrected, and the company is listed once it is passed', async () => {
  const page = await applyToJoin()
  await app.park('staff', { route: '退回', reason: '公司地址不完整' })
  await open(page, '/my')
  await tap(page, '服务入驻')
  const steps = page.locator('.enrolment-steps')
  await steps.getByText('已退回').waitFor()
  // `innerText` may put line breaks between the status and its time, hence `\s+`. A returned
  // enrolment has to show the time to the second, a passed one at least the day.
  expect(await steps.innerText()).toMatch(/已退回\s+\d{4}-\d\d-\d\d\s+\d\d:\d\d:\d\d/)
  await button(page, '修改并重新提交').tap()
  await expect.poll(() => page.getByLabel('公司地址').inputValue()).toBe('滨湖路88号C座')
  await page.getByLabel('公司地址').fill('滨湖路88号C座1201室')
  // The same label does two things: the first tap opened the form with the earlier entries, this
  // one sends the correction, after a confirmation.
  await button(page, '修改并重新提交').tap()
  await button(page, '确定').tap()
  await steps.getByText('审批处理').waitFor()

  await app.park('staff', { route: '通过' })
  // Leaving the page and entering it again makes it ask for the decision taken meanwhile.
  await page.goBack()
  await tap(page, '服务入驻')
  await see(page, '我的机构')
  expect(await steps.innerText()).toMatch(/成功入驻\s+\d{4}-\d\d-\d\d/)
  await open(page, '/service')
  await tap(page, '服务机构')
  await tap(page, 'IT服务')
  await button(page, COMPANY).tap()
  await seeExactly(page, '滨湖路88号C座1201室')
})

test('a company enrols once, also when the server can’t say whether it has', async () => {
  const page = await applyToJoin()
  await arrive(page, '/service/market/0')
  // Nobody has applied, but that says nothing about the person whose sign-in ends meanwhile.
  await app.park('expireTokens', {})
  // The one failure is meant for the attempt to renew the expired sign-in. It is used up by the
  // time the person signs in again, which therefore succeeds.
  await app.park('fail', { match: 'access_token', status: 400, times: 1 })
  await open(page, '/service/market/0/create/fwjgrz')
  await button(page, '登录').tap()
  await signIn(page, 'gunanqiao')
  // The address opened was that of a new enrolment, yet the existing one has to appear, because
  // the lookup is made once it is known who is asking.
  await page.locator('.enrolment-steps').getByText('审批处理').waitFor()
  await page.goBack()
  await arrive(page, '/service/market/0')

  const lookUp = 'Institution/Index/GetInstitutionOrderSingle'
  // Without `times` the failure lasts until it is lifted by `times: 0` below.
  await app.park('fail', { match: lookUp, errmsg: '系统繁忙，请稍后再试' })
  await button(page, '成为服务商').tap()
  await see(page, '系统繁忙，请稍后再试')
  // A failed lookup must not pass for "no enrolment yet": offering the form here would let the
  // company enrol a second time.
  expect(await page.getByLabel('公司名称').count()).toBe(0)
  await app.park('fail', { match: lookUp, times: 0 })
  await button(page, '重新加载').tap()
  await page.locator('.enrolment-steps').getByText('审批处理').waitFor()
  await page.goBack()
  await arrive(page, '/service/market/0')
})

test('an enrolled institution keeps its contact data up to date', async () => {
  const page = await applyToJoin()
  await app.park('staff', { route: '通过' })
  await open(page, '/my')
  await tap(page, '服务入驻')
  await see(page, '我的机构')
  await page.getByLabel('修改联系信息').tap()
  await page.getByLabel('联系人').waitFor()
  // The phone has ended the app meanwhile.
  await page.reload()
  // Reloading drops whatever the app held in memory, so the form has to build itself up again from
  // its address.
  await page.getByLabel('联系人').fill('')
  await button(page, '保存').tap()
  await hear(page, '联系人不能为空')
  await page.getByLabel('联系人').fill('顾南乔')
  await page.getByLabel('公司网站').fill('https://new.example.com')
  await button(page, '保存').tap()
  await hear(page, '修改成功')
  await tap(page, '联系信息')
  await seeExactly(page, 'https://new.example.com')

  // The path goes on after `Put/`, so it is compared by its beginning. The first such request must
  // already hold the new contact, which means that the attempt with an empty name sent nothing.
  const [change] = (await app.requests<{ ID: number; Organization: Organization }>()).filter(({ path }) =>
    path.startsWith('Institution/Index/Put/'),
  )
  // Category and address weren't touched, but have to go along with the changed contact.
  expect(change!.body!.Organization).toMatchObject({
    OrganizationName: COMPANY,
    ServiceCatalogueNames: 'IT服务',
    Address: '滨湖路88号C座',
    ContactPerson: '顾南乔',
  })
})

test('a product is published once, found at its price, and gone when it is taken off the shelf', async () => {
  const page = await applyToJoin()
  await app.park('staff', { route: '通过' })
  await open(page, '/my')
  await tap(page, '产品发布')
  await page.getByLabel('新增服务产品').tap()
  await page.getByLabel('产品名称').fill('水下机器人巡检')
  // Both rows work alike: open the choice, pick one entry, confirm.
  for (const [row, choice] of [
    ['服务类型', 'IT服务'],
    ['服务对象', '个人'],
  ] as const) {
    await tap(page, row)
    await tap(page, choice)
    await button(page, '确定').tap()
  }

  const setPrices = async (min: string, max: string) => {
    await page.getByPlaceholder('最低价').fill(min)
    await page.getByPlaceholder('最高价').fill(max)
    await button(page, '确定').tap()
  }
  await tap(page, '服务价格')
  await tap(page, '收费')
  // Two mistakes at once: no unit is chosen, and 10 is above 9. The missing unit is reported
  // first, the order of the prices only after '元/次' has been picked.
  await setPrices('10', '9')
  await hear(page, '必须选择单位')
  await tap(page, '元/次')
  await button(page, '确定').tap()
  await hear(page, '最高价格不能低于最低价格')
  await setPrices('9', '10')
  await seeExactly(page, '9 ~ 10 元/次')
  // The back key gives back the old price.
  await expect.poll(() => page.locator('.choice-drawer').filter({ visible: true }).count()).toBe(0)
  // The drawer had to be gone before this tap, or it could meet the one still closing.
  await tap(page, '服务价格')
  await tap(page, '免费')
  await page.goBack()
  await seeExactly(page, '9 ~ 10 元/次')

  // The list is back before the picture is bound, and shows it then.
  const letBind = await hold(page, /File\/Picture\/Post/)
  await addPictures(page, 0, '巡检.svg')
  // The second tap must not publish another product; the length of `posted` checks that.
  await tapTwice(button(page, '确认提交'))
  await hear(page, '服务产品新增成功')
  await seeExactly(page, '已上架（1）')
  letBind()
  const posted = await app.requests<ServiceProduct>('ServiceProduct/Index/Post')
  expect(posted).toHaveLength(1)
  // A function rather than a number, so that each round of the poll counts afresh.
  const logos = async () => (await app.requests<{ BindTableName: string }>('File/Picture/Post')).length
  await expect.poll(logos).toBe(1)
  const logo = page.locator('.product-shelf img').filter({ visible: true })
  await expect.poll(() => logo.getAttribute('src')).toMatch(/Download/)

  const other = await app.open({ path: '/service', as: 'luxingye' })
  await tap(other, '服务产品')
  await other.getByLabel('搜索').filter({ visible: true }).tap()
  const search = (key: string) => other.getByPlaceholder('搜索').fill(key)
  await search('水下')
  // The same price is written '9 ~ 10 元/次' in the form and without spaces in the search results.
  await seeExactly(other, '9-10元/次')
  await button(page, '下架').tap()
  await see(page, '您确定要下架？')
  await button(page, '确认').tap()
  await seeExactly(page, '已上架（0）')
  // The key differs from the one before, so the list is asked for anew. The product's name
  // contains both, so it would be found if it were still on the shelf.
  await search('水下机器人')
  await see(other, '没有找到相关内容')

  await tap(page, '已下架（1）')
  await button(page, '上架').tap()
  await button(page, '确认').tap()
  await tap(page, '已上架（1）')
  // The picture has to come through being taken off the shelf and put back.
  await expect.poll(() => logo.getAttribute('src')).toMatch(/Download/)
  await search('水下')
  await button(other, '水下机器人巡检').tap()
  await tap(other, '服务申请')
  await other.locator('textarea').filter({ visible: true }).fill('每月巡检一次')
  await button(other, '提交').tap()
  await hear(other, sent)
  await open(page, '/my')
  await button(page, '服务受理').locator('.adm-badge-dot').waitFor()
  await tap(page, '服务受理')
  await seeExactly(page, '每月巡检一次')
})

test('both shelves are counted, however quickly one goes on to the other', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  // Holds the answer for the shelf shown first. It arrives when the other shelf is already open,
  // and its count of 2 has to get into the tab all the same.
  const release = await hold(page, /ServiceProduct\/Index\/GetPaged.*IsValid=true/)
  await tap(page, '产品发布')
  await tap(page, '已下架（0）')
  await see(page, '暂无数据')
  release()
  await seeExactly(page, '已上架（2）')
})

test('an institution is entered with three pictures, followed, and listed once it has been passed', async () => {
  const page = await app.open({ path: '/service' })
  await tap(page, '服务机构入驻')
  await arrive(page, '/service/marketIn/login')
  // Turning back from the sign-in leads to the page that asked for it, which now offers a button
  // to try again.
  await page.goBack()
  await button(page, '登录').tap()
  await signIn(page, 'hanruotang')
  await page.getByLabel('公司名称').fill('韩氏测绘')
  await tap(page, '服务类别')
  await tap(page, '其他')
  // Two files are one too many for a group. Neither is taken, so all three inputs are still there
  // afterwards.
  await addPictures(page, 0, 'a.svg', 'b.svg')
  await hear(page, '文件数量超过限制！')
  expect(await page.getByLabel('添加图片').count()).toBe(3)
  // A group that holds its picture offers no further one, so the next is always the first.
  for (const name of ['logo.svg', '资质.svg', '执照.svg']) await addPictures(page, 0, name)
  await page.getByPlaceholder('请输入公司简介').fill('测绘\n与监测')
  for (const [label, value] of Object.entries({
    公司联系人: '韩若棠',
    电子邮箱: 'han@example.com',
    公司地址: '滨湖路88号',
  })) {
    await page.getByLabel(label).fill(value)
  }
  await page.getByPlaceholder('请输入手机号码(必填)').first().fill('13800138011')

  // Fails once, with a message that the person has to read as it stands. The entries must survive,
  // including the line break in the introduction.
  await app.park('fail', { match: 'Institution/Index/Post', status: 400, errmsg: '系统正在结算，请稍后再试', times: 1 })
  await button(page, '确认提交').tap()
  await hear(page, '系统正在结算，请稍后再试')
  expect(await page.getByPlaceholder('请输入公司简介').inputValue()).toBe('测绘\n与监测')
  await tapTwice(button(page, '确认提交'))
  await hear(page, sent)
  await arrive(page, '/service')

  await tap(page, '服务机构入驻')
  await tap(page, '我的申请')
  // One failed attempt and a double tap have to leave a single application.
  await expect.poll(() => page.locator('.join-item').allInnerTexts()).toHaveLength(1)
  await page.locator('.join-item').getByText('待审核').tap()
  await see(page, '申请人信息')
  await expect.poll(() => page.locator('.join-pictures img').count()).toBe(3)
  const bound = await app.requests<{ CustomType: number }>('File/Picture/Post')
  // A set, because the order in which the pictures are bound doesn't matter. The kinds 0, 2 and 3
  // must all occur, and no other.
  expect(new Set(bound.map(({ body }) => body!.CustomType))).toEqual(new Set([0, 2, 3]))

  await app.park('reviewInstitution', { Status: 2 })
  await open(page, '/service')
  await tap(page, '服务机构')
  await tap(page, '其他')
  await button(page, '韩氏测绘').tap()
  // `innerText` contains a line break only where the page really shows one.
  await expect.poll(() => page.locator('.market-introduction').innerText()).toBe('测绘\n与监测')
})

test('what an institution is asked for is accepted in its row, finished in its detail, and rated', async () => {
  const apply = async (login: string, text: string) => {
    const page = await app.open({ path: '/service/serviceProduct/0/productdetail/802', as: login })
    await tap(page, '服务申请')
    await page.locator('textarea').filter({ visible: true }).fill(text)
    await button(page, '提交').tap()
    await hear(page, sent)
    return page
  }
  // The tags are part of the text: the row is looked up with them, so they must be shown as typed
  // and not turned into bold print.
  const applicant = await apply('gunanqiao', '二十席<b>云桌面</b>')
  await apply('luxingye', '暂时不需要')

  // Hits every request with this in its path and lasts until lifted. The page has to offer another
  // try instead of leaving out what it couldn't read.
  await app.park('fail', { match: 'Institution/', errmsg: '系统繁忙，请稍后再试' })
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await see(page, '系统繁忙，请稍后再试')
  await app.park('fail', { match: 'Institution/', times: 0 })
  await button(page, '重新加载').tap()
  await button(page, '服务受理').locator('.adm-badge-dot').waitFor()
  await tap(page, '服务受理')
  const row = (text: string) => page.locator('.apply-card').filter({ hasText: text, visible: true })
  await row('二十席<b>云桌面</b>').getByRole('button', { name: '受理' }).tap()
  await button(page, '确定').tap()
  await row('二十席').getByText('处理中').waitFor()
  await row('二十席').locator('.card-name').tap()
  await see(page, '申请详情')
  await button(page, '办结').tap()
  await button(page, '确定').tap()
  await hear(page, '操作成功!')
  await expect.poll(() => button(page, '办结').count()).toBe(0)

  await open(applicant, '/my/apply/4/5')
  await button(applicant, '去评价').tap()
  await applicant.getByRole('radio', { name: '4' }).tap()
  await applicant.locator('.evaluate-tags button').first().tap()
  // The wording comes from the server, so it is read here and looked for again on the
  // institution's side.
  const tag = await applicant.locator('.evaluate-tags button').first().innerText()
  await button(applicant, '确定').tap()
  await expect.poll(() => button(applicant, '去评价').count()).toBe(0)

  // The detail was loaded before the rating existed, so it is left and opened once more.
  await page.goBack()
  await row('二十席').locator('.card-name').tap()
  await see(page, '我的评价')
  await seeExactly(page, tag)
  expect(await page.locator('.apply-rate .adm-rate-star-active').count()).toBe(4)

  await page.goBack()
  await row('暂时不需要').getByRole('button', { name: '退回' }).tap()
  await button(page, '确定').tap()
  await hear(page, '操作成功!')
  await page.getByRole('tab', { name: '已退回' }).tap()
  await row('暂时不需要').waitFor()
  // The finished application must not turn up among the returned ones. Waiting for the row first
  // makes sure that the tab has loaded.
  expect(await page.locator('.apply-card').count()).toBe(1)
})

test('nobody reads what another institution is asked for', async () => {
  const page = await app.open({
    path: '/my/marketserviceapply/0/0?code=fuwsl,fuwcp&institutionID=702',
    as: 'linzhixia',
  })
  await see(page, '暂无申请')
  // Query values are strings and stand in quotes here, so a longer number such as 1702 doesn't
  // match. The id from the address must not even be asked for.
  expect(JSON.stringify(await app.requests())).not.toContain('"702"')
})
