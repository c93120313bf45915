/*
 * Visits the page on which a park presents itself, and checks that what it shows belongs to the
 * park that is meant: the current one, another one chosen later, or the one that a shared link
 * names. Slow answers are played by holding a request until the test releases it, so the test can
 * look at the page before the data has come.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { arrive, button, hold, see, seeExactly, settle, tap } from './steps'

const app = useApp()

const pane = (page: Page) => page.locator('.adm-tabs-content').filter({ visible: true }).first()

test('the park shows itself and its projects, keeps the place, and leaves nothing to the next park', async () => {
  const page = await app.open({ as: 'linzhixia', phone: { answers: { share: { resolve: 'weixin' } } } })
  await page.getByRole('button', { name: '园区概况' }).tap()
  await seeExactly(page, '项目简介')
  await see(page, '广东省深圳市南山区滨湖路88号')
  await tap(page, '空间展示')
  await see(page, '青屿湾一期')
  // What comes late would push the rest on.
  await settle(page)
  // The place is set on the tab's own content, which is what scrolls here, and has to be exactly
  // the same after the way back.
  await pane(page).evaluate(element => (element.scrollTop = 500))
  await page.locator('.space-card .card-name').filter({ visible: true }).nth(2).tap()
  await see(page, '配套资源')
  await button(page, '返回').tap()
  await arrive(page, '/index/impression')
  expect(await pane(page).evaluate(element => element.scrollTop)).toBe(500)

  await button(page, '分享').tap()
  await page.waitForFunction(() => window.phone.calls.some(({ name }) => name === 'share'))
  const [share] = await page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'share'))
  // The link carries the park and the tab: tabindx=1 is the tab with the projects, which was
  // chosen above.
  expect(JSON.stringify(share)).toContain('/index/impression?parkid=1&tabindx=1')

  await button(page, '返回').tap()
  await page.locator('.home-park').tap()
  await tap(page, '云栖谷科创园')
  // Held before the page opens. Until the release the page knows nothing of the new park, so an
  // address of the old one would stand out.
  const release = await hold(page, /ParkBase\/Index\/Get\/2/)
  await button(page, '园区概况').tap()
  await seeExactly(page, '项目简介')
  expect(await page.getByText('滨湖路88号').filter({ visible: true }).count()).toBe(0)
  release()
  await see(page, '广东省深圳市南山区云栖路6号')
  await seeExactly(page, '--㎡')

  await button(page, '返回').tap()
  await button(page, '集团概况').tap()
  await seeExactly(page, '集团介绍')
  await see(page, '青屿集团')
})

test('whoever has applied to move in comes to that application, however late the look-up', async () => {
  const page = await app.open({ as: 'gunanqiao' })
  const release = await hold(page, /WorkOrder\/Index\/GetByUser/)
  await button(page, '园区概况').tap()
  await see(page, '园区地址')
  await button(page, '入驻申请').tap()
  // The form comes first, as the look-up is still held. After the release the app has to move on
  // to the application by itself.
  await arrive(page, '/index/impression/create/ruzsq?anew=1')
  release()
  await page.waitForFunction(() => location.hash.startsWith('#/index/impression/applyDetail/'))
  await see(page, '处理中')
})

test('a shared link shows its own park to whoever opens it, in another park or in none', async () => {
  const path = '/index/impression?parkid=2&tabindx=0'
  // Nobody signed in at first, then somebody. Both have to end in the park of the link when they
  // go back to the home screen.
  for (const as of [undefined, 'linzhixia']) {
    const page = await app.open({ path, as })
    await see(page, '广东省深圳市南山区云栖路6号')
    await button(page, '返回').tap()
    await button(page, '云栖谷科创园').waitFor()
  }
  // A park that isn't known must not be kept: the way back leads to a home screen with an existing
  // one.
  const page = await app.open({ path: '/index/impression?parkid=999' })
  await button(page, '返回').tap()
  await button(page, '青屿湾智慧产业园').waitFor()
})
