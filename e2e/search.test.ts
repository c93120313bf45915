/*
 * Drives the app's search in a browser: results that open above the list, an earlier answer that
 * arrives late, a search that fails, and the way from the home screen to activities and articles.
 * Searches go through one helper that fills the field and submits with Enter. Answers are steered
 * from outside the app, by holding a matching request until it is released or by letting the
 * server fail it. Either must be set up before the search that should meet it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { answer, arrive, button, hold, see, seeExactly, tap } from './steps'

const app = useApp()

async function search(page: Page, text: string) {
  // Playwright refuses to fill when a locator matches several elements, so only the visible field
  // may count.
  const bar = page.getByPlaceholder('搜索').filter({ visible: true })
  await bar.fill(text)
  await bar.press('Enter')
}

test('what was found opens above the results, and "更多" leads to all of it', async () => {
  const page = await app.open({ path: '/index', as: 'linzhixia' })
  await button(page, '搜索').tap()
  await search(page, '会议')
  const room = page.locator('.search-section', { hasText: '更多' }).filter({ has: page.getByLabel('更多会议室') })
  const entry = room.locator('.search-entry').first()
  await entry.waitFor()
  const results = page.locator('.page-body').filter({ has: entry })
  const scrolled = () => results.evaluate(element => element.scrollTop)
  // The browser stops at the end of a list shorter than this, so the position really reached is
  // read back. It must be above 0, or the comparison after the return would hold even if the
  // position had been lost.
  await results.evaluate(element => element.scrollTo(0, 999))
  const place = await scrolled()
  expect(place).toBeGreaterThan(0)
  const name = (await entry.locator('.search-entry-title').textContent())!
  await entry.tap()
  await page.waitForFunction(() => location.hash.includes('/3/detail/'))
  await see(page, name)
  await page.goBack()
  await arrive(page, '/index/search')
  await entry.waitFor()
  expect(await scrolled()).toBe(place)
  await button(page, '更多会议室').tap()
  await page.locator('.resource-card').first().waitFor()
  for (const text of await page.locator('.resource-card').allTextContents()) expect(text).toContain('会议')
  await page.goBack()

  await search(page, '工位')
  await page
    .locator('.search-section')
    .filter({ has: page.getByLabel('更多工位') })
    .locator('.search-entry')
    .first()
    .tap()
  await see(page, '工位总数')
  await page.reload()
  await page.goBack()
  await see(page, '搜索历史')
  // Latest first: 会议 was searched before 工位. Both must have outlived the reload above.
  expect(await page.locator('.search-history-key').allTextContents()).toEqual(['工位', '会议'])
  await page.close()
})

test('an answer to an earlier search never replaces that to a later one', async () => {
  const page = await app.open({ path: '/index/search' })
  // %E4%BC%9A is 会 as it stands in an address. 企 is %E4%BC%81, so the second search passes while
  // the first is held.
  const release = await hold(page, /GetGlobalSearchDetail.*key=%E4%BC%9A/)
  await search(page, '会议')
  await search(page, '企业')
  await button(page, '更多政策').waitFor()
  await answer(page, /GetGlobalSearchDetail/, release)
  expect(await button(page, '更多会议室').count()).toBe(0)
  await page.close()
})

test('a search without an answer says so, and not that nothing was found', async () => {
  await app.park('fail', { match: 'GetGlobalSearchDetail', status: 500, errmsg: '服务器忙' })
  const page = await app.open({ path: '/index/search' })
  await search(page, '会议')
  await see(page, '服务器忙')
  // count() looks once and doesn't wait, so the error text has to be on the screen before.
  expect(await page.getByText('没有找到').count()).toBe(0)
  await app.park('fail', { match: 'GetGlobalSearchDetail', times: 0 })
  await tap(page, '重新加载')
  await button(page, '更多会议室').waitFor()
  await page.close()
})

test('the home screen leads to the activities, and the tab stays while an article is open', async () => {
  const page = await app.open({ path: '/index' })
  await button(page, '更多热门活动').tap()
  await arrive(page, '/discover/1')
  await page.locator('.activity-row').first().tap()
  await page.waitForFunction(() => location.hash.includes('/activityDetail/'))
  await page.goBack()
  await tap(page, '资讯')
  await page.locator('.article-row').filter({ visible: true }).first().tap()
  await page.waitForFunction(() => location.hash.includes('/articleDetail/'))
  await page.goBack()
  await page.locator('.article-row').filter({ visible: true }).first().waitFor()
  await seeExactly(page, '资讯')
  // Choosing 资讯 leaves the address as it was, so the address alone can't tell which tab to show
  // after the return.
  await arrive(page, '/discover/1')
  await page.close()
})
