/*
 * Goes through lists of people and members' homes: someone unfollowed and then removed, a visitor
 * who signs in to follow, and a name saved late. The tests steer by what a person sees, so the
 * counts in tab names, such as "25 关注", serve as the checks that a change has arrived. Those
 * figures rest on the park server being reset before each test by `useApp`. Requests are awaited
 * or held back where the order of events is the point.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hold, move, open, see, settle, tap } from './steps'

const app = useApp()

/**
 * The count is part of the exact name, so waiting for "24 关注" waits for the new number.
 */
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).filter({ visible: true })
const person = (page: Page, name: string) => page.locator('.person').filter({ hasText: name, visible: true })

test('who is no longer followed stays in the list until they are removed', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await page.getByRole('button', { name: '知夏' }).tap()
  await tab(page, '25 关注').tap()
  // On the second page, which stays.
  await person(page, '见川').scrollIntoViewIfNeeded()
  await page.locator('.person').nth(14).scrollIntoViewIfNeeded()
  // A locator looks anew at each use, so this one still serves after the list has been left and
  // opened again.
  const followed = person(page, '承宇')
  await followed.getByRole('button', { name: '取消关注' }).tap()
  await tap(page, '确定')
  await tab(page, '24 关注').waitFor()
  // Without `exact`, "取消关注" would match as well and this would prove nothing.
  await followed.getByRole('button', { name: '关注', exact: true }).waitFor()
  // The tab counts 24 while the list keeps 25 rows: the row outlives the following.
  expect(await page.locator('.person').count()).toBe(25)

  await button(page, '返回').tap()
  await page.getByRole('button', { name: '知夏' }).tap()
  await tab(page, '24 关注').tap()
  await page.locator('.person').nth(14).scrollIntoViewIfNeeded()
  await followed.scrollIntoViewIfNeeded()
  await followed.locator('.swipe-row').evaluate(row => row.scrollTo(row.scrollWidth, 0))
  await followed.getByRole('button', { name: '删除' }).tap()
  await tap(page, '确定')
  await followed.waitFor({ state: 'detached' })
  // The pull that reloads has to begin at the top, and the list was scrolled down to reach the
  // row.
  await page
    .locator('.person-pane')
    .filter({ visible: true })
    .evaluate(pane => pane.scrollTo(0, 0))
  await button(page, '确定').waitFor({ state: 'hidden' })
  await settle(page)
  // Listens before the pull, or a quick answer could be missed.
  const reloaded = page.waitForResponse(/Circle\/Topic\/GetFollow/)
  await move(page, [
    [200, 300],
    [200, 600],
  ])
  await reloaded
  await page.locator('.person').nth(14).scrollIntoViewIfNeeded()
  // `count` below doesn't wait. Once a 21st row is there, a missing name means that it was
  // removed, not that its page is still loading.
  await page.locator('.person').nth(20).waitFor()
  expect(await followed.count()).toBe(0)
  await page.close()
})

test('a visitor signs in beneath a home and follows its member', async () => {
  const page = await app.open({ path: '/discover/0' })
  await page.locator('.post').getByRole('button', { name: '念初' }).first().tap()
  await tab(page, '27 粉丝').waitFor()
  await button(page, '关注').tap()
  await arrive(page, '/discover/0/home/1010/login')
  await signIn(page, 'zhouyuan')
  await arrive(page, '/discover/0/home/1010')
  // Signing in doesn't finish the earlier tap, so "关注" is tapped again. The followers go from 27
  // to 28, and back to 27 at the end.
  await button(page, '关注').tap()
  await button(page, '已关注').waitFor()
  await tab(page, '28 粉丝').waitFor()
  await button(page, '更多操作').tap()
  // Who can't tap goes through the choices by keys.
  await button(page, '取消关注').press('Enter')
  await tap(page, '确认')
  await tab(page, '27 粉丝').waitFor()
  await page.close()
})

test('a name changed beneath the own home shows there, although its saving takes its time', async () => {
  const page = await app.open({ path: '/index', as: 'zhouyuan' })
  await open(page, '/my/home/1002')
  await button(page, '编辑').tap()
  await tap(page, '昵称')
  await page.getByPlaceholder('请输入').filter({ visible: true }).fill('屿安安')
  // Set before the tap on "保存", so that the request can't slip through. It is let go on the home,
  // which therefore has to take up the name while it is already showing.
  const letSave = await hold(page, /PutAccount/)
  await tap(page, '保存')
  await arrive(page, '/my/home/1002/info')
  await button(page, '返回').tap()
  await arrive(page, '/my/home/1002')
  letSave()
  await see(page, '屿安安')
  await page.close()
})
