/*
 * Plays people on a phone who find, join, change, leave, sign in to and share activities, and who
 * browse trainings. Each test opens its own page, acts through buttons and fields as they are
 * named on the screen, and compares what appears there; many also look at the requests that
 * reached the park server. Failures and slow answers are arranged beforehand, through the park
 * server or by catching requests in the browser.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import { answer, button, hear, hold, rest, see, seeExactly, tap, tapTwice } from './steps'

const app = useApp()
// The tests register, cancel and compare exact figures such as 87 and 22, so each has to start
// from the same data.
beforeEach(() => app.park('reset', {}))

/**
 * A page that is covered by another may still be in the document with the same names, so just the
 * visible matches count.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name }).filter({ visible: true })
const row = (page: Page, title: string | RegExp) =>
  page.locator('.activity-row').filter({ hasText: title, visible: true })
const titles = (page: Page) => page.locator('.activity-row .item-title').filter({ visible: true }).allTextContents()

test('somebody registers after signing in beneath the activity, and all figures follow', async () => {
  const page = await app.open()
  await button(page, '更多热门活动').tap()
  await row(page, '冬季产业沙龙').tap()
  await button(page, '立即报名').tap()
  await signIn(page, 'zhouyuan')
  // Signing in leads back to the activity but doesn't register by itself. The second tap opens the
  // form, filled from the account.
  await button(page, '立即报名').tap()
  expect(await field(page, '企业名称').inputValue()).toBe('青屿澄衡数字科技（集团）股份有限公司')
  expect(await field(page, '姓名').inputValue()).toBe('周屿安')
  // The number is shown in groups but sent without the spaces, as the request below proves.
  expect(await field(page, '手机号').inputValue()).toBe('138 0013 8001')
  expect(await field(page, '邮箱').inputValue()).toBe('zhouyuan@example.com')

  await field(page, '姓名').fill('')
  await field(page, '手机号').fill('123')
  await button(page, '确认报名').tap()
  // Both mistakes are told in a single message, in the order of the fields.
  await hear(page, '姓名不能为空,手机号格式不正确')
  await field(page, '姓名').fill('周屿安')
  await field(page, '手机号').fill('13800138001')
  // Fails a single time, so the same form can be sent again without reopening it. What was typed
  // must survive the refusal.
  await app.park('fail', { match: 'Activity/Index/Regist/', errmsg: '系统正忙，请稍后再报名', times: 1 })
  await button(page, '确认报名').tap()
  await hear(page, '系统正忙，请稍后再报名')
  expect(await field(page, '姓名').inputValue()).toBe('周屿安')

  await tapTwice(button(page, '确认报名'))
  await hear(page, '报名成功')
  await button(page, '您已报名').waitFor()
  await see(page, /已报名 87 人/)
  const sent = await app.requests('Activity/Index/Regist/')
  // The refused try and one from the double tap. A third would mean that the second of the two
  // quick taps was sent as well; the try with the invalid fields never left the phone.
  expect(sent).toHaveLength(2)
  expect(sent[1]?.body).toMatchObject({ ContactName: '周屿安', Mobile: '13800138001', activityID: 1, ParkID: '1' })
  await button(page, '返回').tap()
  // The list beneath must show the new figure too, not the one it was first loaded with.
  await row(page, '冬季产业沙龙').getByText('87人报名').waitFor()
  await page.close()
})

test('a registration is changed and then cancelled', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await tap(page, '我的活动')
  await row(page, '知识产权').tap()
  await button(page, '您已报名').waitFor()
  await button(page, '修改信息').tap()
  // An empty name stays empty.
  await field(page, '姓名').fill('')
  await field(page, '手机号').fill('13900139000')
  await button(page, '确认修改').tap()
  await hear(page, '姓名不能为空')
  await field(page, '姓名').fill('林知夏')
  // Higher than the screen.
  await field(page, '留言').fill('两位同事素食。'.repeat(100))
  await button(page, '确认修改').tap()
  await hear(page, '修改成功')
  // The first request is already the corrected one, so the try with the empty name was stopped on
  // the phone.
  const [changed] = await app.requests('Contact/Index/Put/5102')
  expect(changed?.body).toMatchObject({ ContactName: '林知夏', Mobile: '13900139000' })

  await button(page, '返回').tap()
  await button(page, '取消报名').tap()
  await see(page, '确认取消报名？')
  await tap(page, '确认')
  await hear(page, '已取消报名')
  await row(page, '知识产权').waitFor({ state: 'detached' })
  await button(page, '返回').tap()
  await button(page, '发现').tap()
  await tap(page, '活动')
  await row(page, '知识产权').tap()
  // Cancelling opens the registration again, and the figure in the activity no longer includes
  // this person.
  await button(page, '立即报名').waitFor()
  await see(page, /已报名 22 人/)
  await page.close()
})

test('who has registered signs in with the code of the activity', async () => {
  // What the phone's scanner will return: the code leads straight to the activity with this ID.
  const scan = { resolve: { type: 'Activity', ID: 2 } }
  const page = await app.open({ as: 'linzhixia', phone: { answers: { scan } } })
  await button(page, '扫一扫').tap()
  await button(page, '签到').waitFor()
  const release = await hold(page, /Activity\/Index\/SignIn/)
  // Waiting starts together with the tap, as the request could otherwise be gone before anybody
  // listens. Once it is out, the list can be blocked while the answer is still held back.
  await Promise.all([page.waitForRequest(/Activity\/Index\/SignIn/), button(page, '签到').tap()])
  // The list of the activity, which would show the sign-in, can't be read again.
  await page.route(/Contact\/Index\/GetPaged/, route => route.abort())
  release()
  await hear(page, '签到成功')
  // With the list out of reach, this can come only from the successful sign-in itself. The reload
  // further down then shows that the server has kept it.
  await button(page, '已签到').waitFor()
  await page.unroute(/Contact\/Index\/GetPaged/)
  await page.reload()
  await button(page, '已签到').waitFor()
  await page.close()
})

test('who isn’t on the list of the activity is told so, and nothing is sent', async () => {
  const page = await app.open({ path: '/my/myActivity', as: 'linzhixia' })
  // Null where a list is expected: the app has to take it like an empty one.
  await page.route(/Contact\/Index\/GetPaged/, route => route.fulfill({ json: { Items: null } }))
  await row(page, '健步走').tap()
  await button(page, '签到').tap()
  await hear(page, '没有找到您的报名信息，请联系主办方')
  expect(await app.requests('Activity/Index/SignIn/5101')).toHaveLength(0)
  await page.close()
})

test('trainings stand in the order of the second of two quick taps, and keep their place', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '人才培训')
  // The first page body belongs to the service page, which stays beneath the trainings.
  const list = page.locator('.page-body').nth(1)
  const toEnd = () => list.evaluate(body => body.scrollTo(0, body.scrollHeight))
  const first = (title: string) => list.locator('.activity-row').first().getByText(title).waitFor()
  await first('高效会议与表达')
  // The answer to the first tap comes last.
  const ascending = /Activity\/Index\/GetPaged.*orderBy=StartTime(\+|%20)asc/
  const release = await hold(page, ascending)
  await tapTwice(button(page, '活动时间 降序'))
  await first('消防安全与应急疏散')
  // The late answer to the first tap is let through now and must not replace the rows of the
  // second; hence the same check before and after.
  await answer(page, ascending, release)
  await first('消防安全与应急疏散')

  await toEnd()
  await list.getByText('新员工入园第一课').waitFor()
  // The first scroll brings more rows and makes the list longer, so the end has to be sought once
  // more.
  await toEnd()
  const [before, place] = [await titles(page), await list.evaluate(body => body.scrollTop)]
  expect(before).toHaveLength(18)
  await row(page, '专利撰写技巧').tap()
  await seeExactly(page, '活动介绍')
  // Listening begins before going back, or the response could be missed. The comparison waits
  // until the list has been read again, since that is what might shorten it or move it.
  const reloaded = page.waitForResponse(/Activity\/Index\/GetPaged/)
  await page.goBack()
  await reloaded
  await rest(page)
  expect(await titles(page)).toEqual(before)
  expect(await list.evaluate(body => body.scrollTop)).toBe(place)
  await page.close()
})

test('trainings load again when the server files them elsewhere than thought', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await page.route(/GetByCode\/rencpx/, route => route.fulfill({ json: { ID: 77 } }))
  // Changing the hash moves within the running app. The answer for the catalogue was replaced
  // before, so the trainings meet it on their first visit.
  await page.evaluate(() => void (location.hash = '/index/activityTrain'))
  await see(page, '暂无数据')
  // They go out together, and may arrive in any order.
  const asked = async () =>
    (await app.requests('Activity/Index/GetPaged')).flatMap(({ query }) => query.catalogueID ?? [])
  // The app asks at once with the ID it expects and again with the 77 it is told. Sorting makes
  // the check independent of which comes first.
  await expect.poll(async () => (await asked()).sort()).toEqual(['2393474091450431', '77'])
  await page.close()
})

test('a shared activity without a cover shows its first picture', async () => {
  const phone = { answers: { share: { resolve: 'weixin' } } }
  const page = await app.open({ path: '/index/activityDetail/10', phone })
  await see(page, '活动介绍')
  await page.locator('.activity-pictures img').waitFor()
  await button(page, '分享').tap()
  // The phone notes its calls as they happen; this event tells that sharing is through and the
  // call can be read.
  await page.waitForFunction(() => window.phone.events.some(({ eventid }) => eventid === 'myActivityWeChatShare'))
  const shared = await page.evaluate(() => window.phone.calls.find(({ name }) => name === 'share')?.data)
  // The logo is a download address, as files of the park have, so the picture stands in for the
  // cover.
  expect(shared).toMatchObject({ logo: expect.stringMatching(/File\/Index\/Download/) })
  const counted = async () => (await app.requests('Operation/Operation/Share'))[0]?.body
  await expect.poll(counted).toMatchObject({ bindTableID: 10, ViewCode: 'Activity_Share' })
  await page.close()
})
