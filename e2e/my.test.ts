/*
 * Walks through what belongs to a person: the switches for message scenes, the favourites, and the
 * entries of the personal page and its settings. The test of the switches compares three places
 * that have to agree, namely the phone's storage, the request to the server and the tags
 * registered with the phone. The other tests go through tables of labels and addresses, opening an
 * entry and stepping back before the next one, so a wrong step back also fails them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, open, see, tap } from './steps'

const app = useApp()

/**
 * Needs a page on which nobody is signed in, since the button that asks for it has to be there.
 */
async function signInAs(page: Page, name: string) {
  await open(page, '/my')
  await button(page, '请点击登录').tap()
  await signIn(page, name)
  await arrive(page, '/my')
}

const scene = (page: Page, name: string) =>
  page.locator('.adm-list-item', { hasText: name }).filter({ visible: true }).getByRole('switch')

test('a message scene that is switched off stays off, and the next person has scenes of their own', async () => {
  const page = await app.open()
  await page.waitForFunction(() => localStorage.getItem('ParkID'))
  await signInAs(page, 'linzhixia')
  await button(page, '设置').tap()
  await tap(page, '新消息通知')
  const isOn = (name: string) => scene(page, name).getAttribute('aria-checked')
  await expect.poll(() => isOn('园区推送')).toBe('true')
  const tags = () => page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'jpushRegisterTag'))
  // Tags may have been registered before, so their number is kept and the calls after it are
  // looked at alone.
  const before = (await tags()).length

  await scene(page, '园区推送').tap()
  // Switching off one scene leaves 1 and 12. The storage holds them as '[1,12]', the server gets
  // '1,12' and the phone gets 'Scene_1,Scene_12'. The comparisons below take whole lists, so a
  // second request or registration would fail them too.
  await page.waitForFunction(() => localStorage.getItem('allTakeScenesID') === '[1,12]')
  const requests = await app.requests<{ Name?: string; value?: string }>()
  const settings = requests.filter(({ body }) => body?.Name === 'NotificationScene')
  expect(settings.map(({ body }) => body?.value)).toEqual(['1,12'])
  expect((await tags()).slice(before).map(({ data }) => data)).toEqual(['Scene_1,Scene_12'])
  // From here on requests for the current user fail, so after the reload the switches have to
  // appear without that answer. The same failure refuses the tap further down.
  await app.park('fail', { match: 'GetCurrentUser', errmsg: '系统繁忙', times: 99 })
  await page.reload()
  await expect.poll(() => isOn('服务通知')).toBe('true')
  expect(await isOn('园区推送')).toBe('false')
  // What was refused is told, and nothing but another tap repeats it.
  await scene(page, '服务通知').tap()
  await hear(page, '系统繁忙')
  // Zero times lifts the failure again.
  await app.park('fail', { match: 'GetCurrentUser', times: 0 })
  // The refused tap has to have left this switch on. Otherwise this tap would switch it on again,
  // and the stored list would not become empty.
  await scene(page, '服务通知').tap()
  await scene(page, '互动消息').tap()
  await page.waitForFunction(() => localStorage.getItem('allTakeScenesID') === '[]')

  await open(page, '/my/setting')
  await button(page, '退出登录').tap()
  await arrive(page, '/index')
  await signInAs(page, 'shenshuhe')
  await see(page, '书禾')
  await see(page, '待审核')
  // A count doesn't wait, so it means something only because the texts above have already shown
  // that the person's data is there.
  expect(await page.getByText('员工管理').count()).toBe(0)
  await open(page, '/my/setting/infoset')
  await expect.poll(() => isOn('园区推送')).toBe('true')

  await open(page, '/my/setting')
  await button(page, '退出登录').tap()
  await arrive(page, '/index')
  await signInAs(page, 'linzhixia')
  await open(page, '/my/setting/infoset')
  await scene(page, '服务通知').waitFor()
  // What this person switched off before has to come back with the sign-in, although somebody else
  // has used the same phone in between.
  expect(await page.getByRole('switch', { checked: true }).filter({ visible: true }).count()).toBe(1)
  await page.close()
})

test('each favourite opens at its own address, and one that is removed is gone', async () => {
  const page = await app.open({ path: '/my/favorites', as: 'linzhixia' })
  const addresses = [
    ['青屿湾获评省级智慧园区示范单位', 'articleDetail/501'],
    ['远山培训教室（含录播,同声传译）', 'resource/room/3/detail/3/703/1'],
    ['青屿湾冬季产业沙龙：AI 如何走进车间', 'activityDetail/1'],
    ['高新技术企业认定奖励办法', 'policydetail/9001'],
    ['青屿澄衡数字科技（集团）股份有限公司', 'detail/701/1'],
    ['知识产权托管服务', 'productdetail/801/1'],
    ['食堂新开的面档值得一试', 'topic/901'],
  ] as const
  // The list has to be there again after the step back, or the next title could not be tapped.
  for (const [title, path] of addresses) {
    await tap(page, title)
    await arrive(page, `/my/favorites/${path}`)
    await page.goBack()
    await arrive(page, '/my/favorites')
  }

  await button(page, '筛选').tap()
  await tap(page, '机构')
  await button(page, '确定').tap()
  // The row below is evaluated without a filter, which needs exactly one match, so the rows that
  // the filter drops have to be gone first.
  await page.getByText('知识产权托管服务').waitFor({ state: 'detached' })
  // Scrolling by the full width goes beyond the end and is cut off there, which uncovers the
  // button for deleting.
  await page.locator('.swipe-row').evaluate(row => row.scrollTo(row.scrollWidth, 0))
  await button(page, '删除').tap()
  await button(page, '确认').tap()
  await hear(page, '取消收藏成功！')
  await see(page, '暂无数据')
  await page.close()
})

test('all that belongs to the person opens, and asks somebody unknown to sign in', async () => {
  const page = await app.open({ path: '/my' })
  for (const entry of ['订单', '申请', '我的活动', '问卷调查', '我的收藏', '请点击登录']) {
    // Some entries are buttons and others plain text. If both forms match, the first is taken, as
    // a tap on two matches would throw.
    await button(page, entry)
      .or(page.getByText(entry, { exact: true }))
      .first()
      .tap()
    await arrive(page, '/my/login')
    await page.goBack()
    await arrive(page, '/my')
  }
  await button(page, '设置').tap()
  await see(page, '关于我们')
  expect(await page.getByText('账号与安全').count()).toBe(0)
  await page.close()

  const admin = await app.open({ path: '/my', as: 'linzhixia' })
  const entries = [
    ['订单', 'order/0'],
    ['申请', 'apply/0/0'],
    ['SOHO入驻', 'mysoho'],
    ['员工管理', 'staffmanager'],
    ['访客审核', 'visitor/301'],
    ['服务受理', 'marketserviceapply/0/0?code=fuwsl,fuwcp&institutionID=701'],
    ['产品发布', 'serviceProductList/701'],
    ['通讯录', 'contact'],
    ['入驻项目', 'create/ruzsq'],
    ['服务入驻', 'marketOrderDetail/7101'],
    ['我的活动', 'myActivity'],
    ['问卷调查', 'survey/1'],
  ] as const
  for (const [name, path] of entries) {
    await tap(admin, name)
    await arrive(admin, `/my/${path}`)
    // A title with text in the layer that isn't inert shows that the new page has been drawn, not
    // just that the address has changed.
    await admin.locator('.layer:not([inert]) h1:not(:empty)').waitFor()
    await admin.goBack()
    await arrive(admin, '/my')
  }
  await button(admin, '设置').tap()
  const settings = [
    ['个人信息', 'info'],
    ['账号与安全', 'safe'],
    ['意见反馈', 'create/yjfk'],
    ['新消息通知', 'infoset'],
    ['关于我们', 'about'],
  ] as const
  for (const [name, path] of settings) {
    await tap(admin, name)
    await arrive(admin, `/my/setting/${path}`)
    await admin.locator('.layer:not([inert]) h1:not(:empty)').waitFor()
    await admin.goBack()
    await arrive(admin, '/my/setting')
  }
  await admin.close()
})
