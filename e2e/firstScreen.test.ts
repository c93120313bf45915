/*
 * Checks what the home screen can do before, or without, the files that are loaded after it.
 * `openWithoutTable` makes the table of features fail exactly once, and the tests then show how
 * the app recovers, by a button or by the next tap. The last test cuts off a further file to prove
 * that the icons do not depend on it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { seedModules } from '../dev/server/seed/modules'
import { useApp } from './phone'
import { arrive, button, open, see, seeExactly, tap } from './steps'

const app = useApp()

/** The table of the features above the home screen. */
const TABLE = '**/assets/featureRoutes*.js'

/** Comes to an address beneath the home screen while the table of the features can't be had. */
async function openWithoutTable(page: Page, path: string) {
  await page.route(TABLE, route => route.abort())
  // The wait is set up before the address is opened, and the block is lifted after the failure has
  // been seen. Otherwise the table might still get through.
  const failure = page.waitForEvent('requestfailed', request => request.url().includes('featureRoutes'))
  await open(page, path)
  await failure
  await page.unroute(TABLE)
}

test('a deep address opens all its pages, also after its table could not be loaded', async () => {
  const page = await app.open({ path: '/recommend' })
  await openWithoutTable(page, '/index/articleHome/articleDetail/501')
  await see(page, '页面加载失败')
  await tap(page, '重新加载')
  await see(page, /省级智慧园区示范单位/)
  // One layer for each step of the address: index, articleHome and the article.
  expect(await page.locator('.layer').count()).toBe(3)

  await button(page, '返回').tap()
  // A single step back leads to where the address was opened from, not through the pages beneath
  // the article.
  await arrive(page, '/recommend')
  await page.close()
})

test('a table that failed before anybody needed it comes with the first tap', async () => {
  const page = await app.open({ path: '/recommend' })
  await openWithoutTable(page, '/index')
  // The home screen shows no error; this tap needs the table and fetches it again.
  await button(page, '搜索').tap()
  await seeExactly(page, '搜索')
  await button(page, '返回').tap()
  await arrive(page, '/index')
  await page.close()
})

test('the home screen draws all icons of the service hall without a further file', async () => {
  const modules = seedModules().modules.flatMap(({ Children = [] }) => Children)
  const page = await app.open({ as: 'linzhixia' })
  await page.route('**/assets/rest*.js', route => route.abort())
  await page.route(/GetHomeModules/, route => route.fulfill({ json: modules }))
  // The routes above take effect with a fresh load, as the first one had already fetched its
  // files.
  await page.reload()
  await seeExactly(page, '优惠券')
  // There are more drawings than modules because the screen has icons of its own. A path without
  // data would be an icon that draws nothing.
  expect(await page.locator('.layer:not([inert]) .icon-drawing').count()).toBeGreaterThan(modules.length)
  expect(await page.locator('.icon-drawing path:not([d])').count()).toBe(0)
  await page.close()
})
