/*
 * Follows policies through the matching by tags, the search, the favourites, the share and the
 * narrowing of explained ones. Most checks compare the texts of the visible rows before and after
 * a step, or ask the park server which requests reached it. Where the app leads people on after a
 * while, the test stops the clock first and moves it by hand, so that nothing depends on how fast
 * the machine is.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { stopClock, useApp } from './phone'
import { arrive, button, hash, hear, open, see, seeExactly, tap, tapPlaceTwice } from './steps'

const app = useApp()
beforeEach(() => app.park('reset', {}))

const LIST = '/service/policyList'
const rows = (page: Page) => page.locator('button.policy-row').filter({ visible: true })
/**
 * `allTextContents` doesn't wait and would give an empty array for a list still loading, hence the
 * wait for a first row. A list without rows therefore ends in a timeout.
 */
const texts = async (page: Page) => {
  await rows(page).first().waitFor()
  return rows(page).allTextContents()
}

test('who comes from the service hall without tags is led to the matching, which changes the list', async () => {
  const page = await app.open({ path: '/service', as: 'zhouyuan' })
  // Has to come before the tap that opens the list, or the time until the app leads on would
  // already be running.
  await stopClock(page)
  await tap(page, '政策匹配')
  const before = await texts(page)
  // The clock is moved once the app has stored this. Moved earlier, the six seconds could pass
  // before the list has got that far.
  await page.waitForFunction(() => localStorage.getItem('StopFit') === '0')
  await page.clock.runFor(6000)
  await arrive(page, `${LIST}/matching`)
  // The steps from here on need time that passes by itself.
  await page.clock.resume()

  await button(page, '下一步').tap()
  await button(page, '市级').tap()
  // The second tap takes the choice back, so the form is confirmed without a level.
  await button(page, '市级').tap()
  await button(page, '确认匹配').tap()
  await hear(page, '政策级别为必选项，请选择')
  // The refusal comes from the app itself: nothing was sent for this person.
  expect(await app.requests('Policy/Index/UserSetTag/1002')).toHaveLength(0)
  await button(page, '国家级').tap()
  await button(page, '确认匹配').tap()
  await hear(page, '正在为你努力匹配...')
  await arrive(page, LIST)
  await rows(page).first().getByText('海洋装备产业链协同创新').waitFor()
  const after = await texts(page)
  expect(after).not.toEqual(before)

  await page.reload()
  expect(await texts(page)).toEqual(after)
  await button(page, '返回').tap()
  await tap(page, '政策匹配')
  await texts(page)
  // Longer than the 6000 ms that were enough the first time, so staying on the list means that
  // nobody is led away again.
  await page.clock.runFor(7000)
  expect(await hash(page)).toBe(`#${LIST}`)
  await page.close()
})

test('whoever has opened something from the list isn’t led away', async () => {
  const page = await app.open({ path: '/service', as: 'zhouyuan' })
  await stopClock(page)
  await tap(page, '政策匹配')
  await texts(page)
  await page.waitForFunction(() => localStorage.getItem('StopFit') === '0')
  await button(page, '搜索政策').tap()
  // Seven seconds are again more than the leading away takes, but the search now lies over the
  // list and must stay.
  await page.clock.runFor(7000)
  expect(await hash(page)).toBe(`#${LIST}/matchsearch`)
  await page.close()
})

test('a refused choice stays, and its message shows', async () => {
  const page = await app.open({ path: `${LIST}/matching`, as: 'linzhixia' })
  await seeExactly(page, '青屿澄衡数字科技（集团）股份有限公司')
  // The second tap falls on whatever has come to the place of "下一步". It must not confirm the
  // matching, so no request may have gone out.
  await tapPlaceTwice(button(page, '下一步'))
  await button(page, '确认匹配').waitFor()
  expect(await app.requests('Policy/Index/UserSetTag/1001')).toHaveLength(0)
  await button(page, '海洋经济').tap()
  // Fails once, so the same tap succeeds the second time without anything being chosen again.
  await app.park('fail', { match: 'UserSetTag', errmsg: '标签服务维护中', times: 1 })
  await button(page, '确认匹配').tap()
  await hear(page, '标签服务维护中')
  expect(await button(page, '海洋经济').getAttribute('aria-pressed')).toBe('true')
  await button(page, '确认匹配').tap()
  await arrive(page, LIST)
  // The last request is taken, since the refused one may be among them. `toMatchObject` compares
  // the length of arrays too, so exactly one tag was saved.
  const [saved] = (await app.requests<{ ApplyTags: object[] }>('Policy/Index/UserSetTag/1001')).slice(-1)
  expect(saved?.body?.ApplyTags).toMatchObject([{ Name: '海洋经济' }])
  await page.close()
})

test('a policy is found, kept and asked about, and the search is remembered', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  await button(page, '更多政策推荐').tap()
  await button(page, '搜索政策').tap()
  await page.getByPlaceholder('请输入政策标题关键字查询').fill('补贴')
  await rows(page).getByText('商标海外注册费用补贴').waitFor()
  const found = await texts(page)
  expect(found).toHaveLength(4)
  await rows(page).filter({ hasText: '安居补贴' }).tap()
  // Its source is no address of the web.
  await see(page, '园区服务中心公告栏')
  expect(await page.getByRole('link').count()).toBe(0)
  await button(page, '收藏').tap()
  await hear(page, '收藏成功')
  await button(page, '政策咨询').tap()
  await arrive(page, '/index/policyList/matchsearch/policydetail/9003/create/zczx')
  await seeExactly(page, '政策咨询')
  await see(page, '咨询描述')
  await button(page, '返回').tap()
  // Either wording will do: what matters is that the policy shows again before the next step back.
  await button(page, '收藏').or(button(page, '已收藏')).waitFor()
  await button(page, '返回').tap()
  await arrive(page, '/index/policyList/matchsearch')
  // Coming back from two pages further on, the search still has its word and its four rows.
  expect(await texts(page)).toEqual(found)

  await open(page, '/my')
  await tap(page, '我的收藏')
  await tap(page, '青屿湾人才安居补贴实施细则')
  await see(page, '有效期限')
  await open(page, '/index')
  await button(page, '更多政策推荐').tap()
  await button(page, '搜索政策').tap()
  await button(page, '补贴').tap()
  // Polled, because the rows may still be those from before the tap when they are first read.
  await expect.poll(() => texts(page)).toEqual(found)
  await page.close()
})

test('the share of a policy counts at the tap, also when the share sheet is closed', async () => {
  // The phone answers the share with a rejection, as it does when the sheet is closed.
  const page = await app.open({ path: '/index/policydetail/9001', phone: { answers: { share: { reject: '' } } } })
  await button(page, '分享').tap()
  await page.waitForFunction(() => window.phone.calls.some(({ name }) => name === 'share'))
  const shared = async () => (await app.requests('Operation/Operation/Share')).map(({ body }) => body)
  // The request may follow the call to the phone a little later, so it is polled. `toEqual` on the
  // whole array also rules out a second count.
  await expect
    .poll(shared)
    .toEqual([{ bindTableID: 9001, bindTableName: 'KXPolicy', ViewName: '政策分享', ViewCode: 'Policy_Share' }])
  await page.close()
})

test('explained policies are narrowed by tags, and those come first in the rows', async () => {
  const page = await app.open({ path: '/discover/1/policy', as: 'linzhixia' })
  await rows(page).first().waitFor()
  await button(page, '筛选').tap()
  // The rows beneath carry the same words.
  const tags = page.locator('.choice-drawer')
  await tags.getByText('资金扶持').tap()
  await tags.getByText('科技创新').tap()
  // Nothing counts before "确定".
  await expect.poll(() => rows(page).count()).toBe(14)
  await button(page, '确定').tap()
  // The two tags leave 7 of the 14 rows.
  await expect.poll(() => rows(page).count()).toBe(7)
  await rows(page).first().getByText('资金扶持').waitFor()
  await rows(page).first().tap()
  // Takes 120 or 121, so it holds whether or not this opening is counted yet.
  await page.getByLabel(/12[01]次浏览/).waitFor()
  expect(await button(page, '政策咨询').count()).toBe(0)
  await page.close()
})
