/*
 * Runs the home screen with its parks, widgets, entries and scanner, on a simulated phone whose
 * answers for location and scanning are set per test. A park is chosen by location, by hand or by
 * a scanned room, and the tests check that the widgets, the stored keys and in part the server
 * agree on it. Failures are arranged on the server by matching requests and lifted again with
 * `times: 0`. Where something must not appear, a test lets the page settle first, since an absence
 * seen too early proves nothing.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Answer } from '../dev/host/options'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, hold, open, see, seeExactly, settle, tap, tapTwice } from './steps'

const app = useApp()

/**
 * Lies near the second park, so the server finds it and the app offers the switch.
 */
const IN_THE_VALLEY: Answer = { resolve: { Address: '滨湖路18号', Longitude: 113.9412, Latitude: 22.5286 } }
const FAR_AWAY: Answer = { resolve: { Address: '长安街1号', Longitude: 116.4, Latitude: 39.9 } }
const QUESTION = '定位到您在云栖谷科创园, 是否进行切换?'

const at = (getLocation: Answer) => ({ answers: { getLocation } })
/**
 * Null when the key isn't there, which the tests below tell apart from a stored value.
 */
const stored = (page: Page, key: string) => page.evaluate(key => localStorage.getItem(key), key)

/** One thing of each widget that only this park has. */
const FIRST_PARK = ['青屿湾智慧产业园', '停车预约', /停水检修/, /高新技术企业认定奖励/, /冬季产业沙龙/]
/**
 * Stands in the same sequence as the list above: name, entry, notice, policy, activity. Tests take
 * both lists as a whole to see whether all widgets show the same park.
 */
const VALLEY = ['云栖谷科创园', '人才培训', /云栖谷班车/, /新材料首批次/, /云栖谷新材料早餐会/]

/**
 * Addresses beneath the home screen, split at the spaces further down, so each part of the text
 * has to end with one. Each is expected to put exactly one page above the home screen.
 */
const FEATURES =
  'contact search certify certifyDetail/1 repair need market/0 serviceProduct/0 consult complain checkin ' +
  'resource/room/3 impression policyList resource/position/2 parking/apply survey/0 resource_order/order ' +
  'ticket_gdgl/slider/1 applyDetail/1/1 articleHome articleDetail/501 article/slider?ID=501 activityDetail/1 ' +
  'activity/slider?ID=1 policy/slider?ID=1 form/1/2/3 surveydetail/1 member/slider?ID=1 settled/slider?ID=1 ' +
  'member/sliderCertify?ID=1 institution/slider?ID=1 login create/WYBX edit/1/2/3 infoReport mysoho ' +
  'routeEdit/1/2/3 notification policydetail/1 noticelist job activityTrain'

test('the nearest park is offered once, and every widget follows the switch', async () => {
  const page = await app.open({ as: 'linzhixia', phone: at(IN_THE_VALLEY) })
  await see(page, QUESTION)
  for (const text of FIRST_PARK) await see(page, text)
  const picture = () => page.locator('.home-banner img').first().getAttribute('src')
  const before = await picture()

  // The phone opens something above, which puts the question off.
  await open(page, '/index/search')
  await page.getByText(QUESTION).waitFor({ state: 'detached' })
  // The question that was put off comes back with the home screen and can be answered then.
  await page.goBack()
  await tap(page, '切换')
  for (const text of VALLEY) await see(page, text)
  for (const text of FIRST_PARK) expect(await page.getByText(text).count(), String(text)).toBe(0)
  await expect.poll(picture).not.toBe(before)

  await page.reload()
  for (const text of VALLEY) await see(page, text)
  await settle(page)
  // The choice outlives the reload, and the location, which is still the same, doesn't raise the
  // question again.
  expect(await page.getByText(QUESTION).count()).toBe(0)
  await page.close()
})

// The last value tells whether the app keeps a mark that the matter is decided. An empty location
// and a place without a park leave it open; a refusal, a failed query and a "no" close it.
test.each<[end: string, place: Answer, isAsked: boolean, isDecided: boolean]>([
  ['no location', { resolve: '' }, false, false],
  ['location refused', { reject: '' }, false, true],
  ['query failed', IN_THE_VALLEY, false, true],
  ['no park near', FAR_AWAY, false, false],
  ['"不切换"', IN_THE_VALLEY, true, true],
])('the first park stays: %s', async (end, place, isAsked, isDecided) => {
  if (end === 'query failed') await app.park('fail', { match: 'GetNearPark' })
  const page = await app.open({ phone: at(place) })
  // In the other cases the question must not come up at all, which is checked after the page has
  // settled.
  if (isAsked) {
    await tap(page, '不切换')
    await page.getByText(QUESTION).waitFor({ state: 'detached' })
  }
  await see(page, /冬季产业沙龙/)
  await settle(page)
  expect(await page.getByText(QUESTION).count()).toBe(0)
  expect(await stored(page, 'ParkName')).toBe('青屿湾智慧产业园')
  expect(await stored(page, 'HasGetNearPark')).toBe(isDecided ? '1' : null)
  await page.close()
})

test('a park picked by hand stays, although no park was near, and the server knows it', async () => {
  const page = await app.open({ as: 'zhouyuan', phone: at(FAR_AWAY) })
  await tap(page, '青屿湾智慧产业园')
  await see(page, '长安街1号')
  await tap(page, '云栖谷科创园')
  await see(page, /云栖谷新材料早餐会/)
  await page.reload()
  await see(page, /云栖谷新材料早餐会/)
  await settle(page)
  expect(await stored(page, 'ParkName')).toBe('云栖谷科创园')
  const noted = await app.requests<{ CurrentParkID?: unknown }>('Member/Index/config')
  // The second park has to be among the noted ones; other values may have been sent before it.
  expect(noted.map(({ body }) => body?.CurrentParkID)).toContain(2)
  await page.close()
})

test('nothing that other features keep of a park shows in the next one', async () => {
  const page = await app.open({ as: 'linzhixia' })
  // Opens the list once in the first park, so that there is something which could wrongly show up
  // in the next.
  await button(page, '更多政策推荐').tap()
  const policies = page.locator('button.policy-row').filter({ visible: true })
  await policies.getByText('企业上市培育扶持办法').waitFor()
  await page.goBack()
  // With the new answer held back, the list can show nothing but leftovers, so it has to be empty
  // until the release.
  const release = await hold(page, /GetRecommandPolicyPaged/)
  await tap(page, '青屿湾智慧产业园')
  await tap(page, '云栖谷科创园')
  await button(page, '云栖谷科创园').waitFor()
  await button(page, '更多政策推荐').tap()
  // Reading the rows doesn't wait, so the page has to be there first; otherwise the empty list
  // would prove nothing.
  await seeExactly(page, '推荐')
  expect(await policies.allTextContents()).toEqual([])
  release()
  await policies.getByText('绿色工厂创建奖励办法').waitFor()
  await page.close()
})

test('the gate asks who is not certified; who is gets in and finds the screen alive on coming back', async () => {
  const stranger = await app.open({ as: 'chenwanzhou' })
  await tap(stranger, '物业报修')
  await see(stranger, '物业报修功能只对企业用户开放，是否去认证企业？')
  await tap(stranger, '认证')
  await arrive(stranger, '/index/certify')
  await stranger.close()

  const page = await app.open({ as: 'zhouyuan' })
  await see(page, /冬季产业沙龙/)
  // What comes late would push the rest on.
  await settle(page)
  const body = page.locator('.page-body').first()
  await body.evaluate(body => void (body.scrollTop = 120))
  await tap(page, '物业报修')
  await arrive(page, '/index/repair')
  // Meanwhile another entry is pinned on another phone.
  await page.evaluate(async () => {
    // Writes the setting past the app, with the token of its own session, so the app can't know of
    // the change and has to ask the server on coming back.
    const { answer } = JSON.parse(localStorage.getItem('auth') ?? '') as { answer: { access_token: string } }
    await fetch('park/Authorization/UserProfile/Post', {
      method: 'POST',
      body: JSON.stringify({ Name: 'HomeMenus1', Value: '401,201', UserID: localStorage.getItem('userID') }),
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${answer.access_token}` },
    })
  })
  await page.goBack()
  await see(page, '通讯录')
  // The new entry arrives while the screen stays where it was: refreshed, but not built anew from
  // the top.
  expect(await body.evaluate(body => body.scrollTop)).toBe(120)
  await page.close()
})

test('the screen follows who is signed in, also when the server ends the session', async () => {
  const page = await app.open()
  await tap(page, '物业报修')
  await signIn(page, 'linzhixia')
  await see(page, /高新技术企业认定奖励/)
  await button(page, '消息').tap()
  await arrive(page, '/index/notification')

  await app.park('reset', {})
  // Together with the reset this ends the session: the server starts afresh, and the request for
  // another token is refused.
  await app.park('fail', { match: 'access_token', status: 400 })
  await page.goBack()
  await page.getByText('政策推荐').waitFor({ state: 'detached' })
  await see(page, /停水检修/)
  // What needs a signed-in person disappears, while the notices, which are for everybody, remain.
  expect(await page.getByRole('button', { name: '消息' }).count()).toBe(0)
  await page.close()
})

test('without the server the copies of the last visit show; with it, another tab and back or one more try loads everything', async () => {
  const page = await app.open({ as: 'linzhixia' })
  for (const text of FIRST_PARK) await see(page, text)
  const picture = await page.locator('.home-banner img').first().getAttribute('src')

  // The empty text matches all requests, so the reload gets no data from the server.
  await app.park('fail', { match: '', drop: true })
  await page.reload()
  await hear(page, '网络连接失败，请稍后重试')
  for (const text of ['停车预约', /高新技术企业认定奖励/]) await see(page, text)
  expect(await page.locator('.home-banner img').first().getAttribute('src')).toBe(picture)
  // Entries, policies and the banner come from stored copies. Notices and activities are missing
  // without the server.
  expect(await page.getByText(/停水检修|冬季产业沙龙/).count()).toBe(0)

  await app.park('fail', { match: '', times: 0 })
  await button(page, '发现').tap()
  await button(page, '首页').tap()
  for (const text of FIRST_PARK) await see(page, text)

  // Just two of the sources fail this time. The single retry has to bring both back.
  for (const match of ['Article', 'Activity']) await app.park('fail', { match, drop: true })
  await page.reload()
  await see(page, '加载失败，点击重试')
  for (const match of ['Article', 'Activity']) await app.park('fail', { match, times: 0 })
  await tap(page, '加载失败，点击重试')
  for (const text of FIRST_PARK) await see(page, text)
  await page.close()
})

test('a very first start without the server says so and can be tried again', async () => {
  // Set before the app opens, so there is no copy from an earlier visit to fall back on.
  await app.park('fail', { match: '', drop: true })
  const page = await app.open()
  await see(page, '网络连接失败，请稍后重试')
  await app.park('fail', { match: '', times: 0 })
  await tap(page, '重新加载')
  for (const text of ['青屿湾智慧产业园', '停车预约', /停水检修/, /冬季产业沙龙/]) await see(page, text)
  await page.close()
})

test('an entry that lies outside of the app opens once, and only at an address of the web', async () => {
  const page = await app.open({ as: 'linzhixia' })
  // The record lives in the page and starts anew with each reload, which is why the last check of
  // this test can expect it to be empty.
  const opened = () => page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'openUrlBrowser'))
  await tapTwice(page.locator('.entry', { hasText: '停车预约' }))
  await expect.poll(async () => (await opened()).map(({ data }) => data)).toEqual(['https://parking.example.com/'])

  // Takes the place of the real entries. Its address is a script and not one of the web, so the
  // app has to tell the user and hand nothing to the phone.
  const entry = { ModuleName: '停车预约', OpenType: 1, RouteKey: 'javascript:alert(1)' }
  await page.route(/GetHomeModules/, route => route.fulfill({ json: [entry] }))
  await page.reload()
  // The entries of the last visit may still be on the screen. Once another of them is gone, the
  // one tapped next is the replaced one.
  await page.getByText('工位预订').waitFor({ state: 'detached' })
  await tap(page, '停车预约')
  await hear(page, '该服务暂时无法打开')
  expect(await opened()).toEqual([])
  await page.close()
})

test('a scanned code opens its address beneath the home screen', async () => {
  // The second id contains slashes and dots. Each slash has to become %2F so that the id stays one
  // part of the address and can't lead to another page.
  for (const [scan, address] of [
    [{ type: 'MeetingRoom', ID: 7 }, '/index/resource/room/3/detail/7/7/31/order/7/3'],
    [{ type: 'Activity', ID: '1/../../my' }, '/index/activityDetail/1%2F..%2F..%2Fmy'],
  ] as const) {
    const page = await app.open({ as: 'linzhixia', phone: { answers: { scan: { resolve: scan } } } })
    await button(page, '扫一扫').tap()
    await arrive(page, address)
    await page.close()
  }
})

test('a scanned room of another park leads there who may book it, and the screen follows; others stay in their park', async () => {
  // This room belongs to the second park, while both people start in the first.
  const phone = { answers: { scan: { resolve: { type: 'MeetingRoom', ID: 21 } } } }
  const stranger = await app.open({ as: 'zhouyuan', phone })
  for (const text of FIRST_PARK.slice(0, 4)) await see(stranger, text)
  await button(stranger, '扫一扫').tap()
  await hear(stranger, '云栖谷科创园园区未认证，请审核通过后使用')
  // The refusal must not have switched the park on the way, so the widgets are compared after a
  // pause.
  await settle(stranger)
  for (const text of FIRST_PARK.slice(0, 4)) await see(stranger, text)
  await stranger.close()

  const page = await app.open({ as: 'sunianchu', phone })
  await see(page, /冬季产业沙龙/)
  await button(page, '扫一扫').tap()
  await see(page, '共创空间会议室')
  await page.goBack()
  // Booking a room there has made its park the current one, and the home screen beneath has
  // followed.
  for (const text of VALLEY) await see(page, text)
  await page.close()
})

test('every feature opens above the home screen, and an unknown address shows it alone', async () => {
  const page = await app.open()
  // Their table comes with the first of them.
  await open(page, '/index/contact')
  await page.getByRole('heading', { name: '通讯录' }).waitFor()
  /** Each address stands between others with fewer or more pages, so that its own can be waited for. */
  const seeLayers = async (address: string, count: number) => {
    await open(page, `/index/${address}`)
    // The short interval keeps the long list quick, and the message names the address that failed.
    await expect.poll(() => page.locator('.layer').count(), { message: address, interval: 10 }).toBe(count)
  }
  for (const address of FEATURES.split(' ')) {
    // Returns to the home screen alone. Going straight from one feature to the next, the count
    // would be 2 before and after and would show nothing.
    await seeLayers('', 1)
    await seeLayers(address, 2)
  }
  for (const address of ['abc', 'parking', 'market', 'member']) {
    // An unknown address counts as the home screen, so here a known feature stands between to make
    // the number change.
    await seeLayers(address, 1)
    await seeLayers('contact', 2)
  }
  // The home screen and three nested pages make four layers.
  await seeLayers('activityTrain/activityDetail/7/login', 4)
  // The sign-in opens above it by itself.
  await seeLayers('visitor', 3)
  await page.close()
})

test('somebody whom the server knows as no member must pick a park, and may keep the present one', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await page.route(/Member\/Index\/Get\//, route => route.fulfill({ json: null }))
  // The page may have asked before.
  await page.reload()
  // Once the parks have come, the home screen goes by what it knows of the person.
  const known = page.waitForResponse(/FastQuery/i)
  // Holds the parks back until the query about the person is answered, which fixes the sequence of
  // two requests that otherwise race.
  await page.route(/Park\/Index\/Get/, route => known.then(() => route.continue()))
  await button(page, '首页').tap()
  await see(page, '选择园区')
  // Without a button to close there is no way around the choice.
  expect(await page.getByRole('button', { name: '关闭' }).count()).toBe(0)
  await page.locator('.park-list').getByText('青屿湾智慧产业园').tap()
  await page.getByText('选择园区').waitFor({ state: 'hidden' })
  // Picking the present park counts as a decision too, so the same mark is stored as after a
  // switch.
  expect(await stored(page, 'HasGetNearPark')).toBe('1')
  await page.close()
})
