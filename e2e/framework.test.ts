/*
 * Checks how pages, overlays, dialogs and the history of the browser work together, on a small app
 * of notes. Pages lie above one another and the covered ones stay in the document, so many lookups
 * are limited to what is visible. The tests move by taps, the back key and the back arrow, then
 * compare the address, the focus and the text that was typed. Where a write is involved, the
 * server is told to refuse, delay or lose an answer, and the number of requests it has seen is
 * checked.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { SECOND_TAP } from '../src/corekit/overlay/secondTap'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hash, hear, open, rest, see, tap, tapPlaceTwice, tapTwice } from './steps'

const app = useApp('samples')

/** Something that would be lost. */
const typeTitle = (page: Page) => page.getByPlaceholder('新标题').filter({ visible: true }).fill('写了一半')

/**
 * The text of the focused element stands for the element itself, which is enough while the labels
 * differ.
 */
const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent)

test('the back key closes an overlay first, then leads back to the page as it was left', async () => {
  const page = await app.open({ path: '/notes', phone: { bridge: 1000 } })
  await page.getByText('便签 12', { exact: true }).scrollIntoViewIfNeeded()
  await tap(page, '便签 12')
  await page.getByPlaceholder('新标题').fill('写了一半')
  await tap(page, '下一张')
  await page.getByText('第 13 张的末尾').scrollIntoViewIfNeeded()
  await page.getByText('打开弹层').filter({ visible: true }).scrollIntoViewIfNeeded()
  await app.park('fail', { match: '', times: 0 })
  // Counted here and compared after the overlay has closed: opening and closing it must not load
  // anything.
  const before = (await app.requests()).length

  await tap(page, '打开弹层')
  await see(page, '弹层内容')
  await page.goBack()
  await page.getByText('弹层内容').waitFor({ state: 'hidden' })
  expect(await hash(page)).toBe('#/notes/note/12/note/13')
  expect(await app.requests()).toHaveLength(before)
  // Who can't see the screen goes on where the overlay, and then the page, was opened.
  expect(await focused(page)).toBe('打开弹层')

  await page.goBack()
  await see(page, '便签 12')
  expect(await page.getByPlaceholder('新标题').inputValue()).toBe('写了一半')
  await expect.poll(() => focused(page)).toBe('下一张')
  await page.goBack()
  await tap(page, '退出')
  await expect.poll(() => focused(page)).toBe('便签 12')
  // Works just if the focus is real: the key has to open the note that the list gave the focus
  // back to.
  await page.keyboard.press('Enter')
  await arrive(page, '/notes/note/12')
  await page.close()
})

test('the same page stands twice above itself, each with its own record', async () => {
  const page = await app.open({ path: '/notes/note/3' })
  await tap(page, '下一张')
  await see(page, '第 4 张的末尾')
  // The note beneath has the same input and is still in the document, hence the filter.
  await page.getByPlaceholder('新标题').filter({ visible: true }).fill('新的四')
  await tap(page, '保存')
  await hear(page, '已保存')
  await see(page, '第 3 张的末尾')
  // Saving has led back to the third note. Its heading must not have taken over the title written
  // to the fourth, though both are the same page.
  expect(await page.getByRole('heading').filter({ visible: true }).textContent()).toBe('便签 3')
  await page.close()
})

test('a navigation from an open overlay or from a dialog leaves no extra step in the history', async () => {
  const page = await app.open({ path: '/notes' })
  await tap(page, '便签 1')
  await tap(page, '打开弹层')
  await tap(page, '从弹层打开')
  await see(page, '第 40 张的末尾')
  // Unsaved text makes leaving ask, so the way back runs through a dialog as well as through the
  // overlay beneath it.
  await typeTitle(page)
  await tap(page, '离开')
  await tap(page, '退出')
  await see(page, '弹层内容')
  expect(await hash(page)).toBe('#/notes/note/1')
  // The overlay is still open and bound again.
  await page.goBack()
  await page.getByText('弹层内容').waitFor({ state: 'hidden' })
  expect(await hash(page)).toBe('#/notes/note/1')
  // One step from the note has to reach the list. An entry left over from the overlay or the
  // dialog would use up this step without a visible effect.
  await page.goBack()
  expect(await hash(page)).toBe('#/notes')
  await page.close()
})

test('an overlay leaves no dead step behind, whatever takes its place', async () => {
  const page = await app.open({ path: '/notes' })
  await tap(page, '便签 1')
  await tap(page, '打开弹层')
  await see(page, '弹层内容')
  // The overlay doesn't survive the reload, but its entry in the history might. A single step back
  // must still reach the list.
  await page.reload()
  await see(page, '第 1 张的末尾')
  await page.goBack()
  await arrive(page, '/notes')

  await tap(page, '便签 1')
  await tap(page, '打开弹层')
  await see(page, '弹层内容')
  // The host opens a page by itself.
  await open(page, '/notes/note/7')
  await see(page, '第 7 张的末尾')
  await page.goBack()
  await see(page, '第 1 张的末尾')
  await page.goBack()
  await arrive(page, '/notes')
  await page.close()
})

test('the back arrow leads on where the history has nothing', async () => {
  // Starts at an address two notes deep, so the history holds no step for the note beneath or for
  // the list.
  const page = await app.open({ path: '/notes/note/1/note/2' })
  const back = button(page, '返回')
  await see(page, '第 2 张的末尾')
  await tap(page, '打开弹层')
  await see(page, '弹层内容')
  // The overlay covers the arrow, where a real tap would not get through, so the click is made
  // inside the page.
  await back.evaluate(arrow => (arrow as HTMLElement).click())
  await see(page, '第 1 张的末尾')
  await back.tap()
  await page.getByText('便签 12', { exact: true }).waitFor()
  expect(await hash(page)).toBe('#/notes')
  await page.close()
})

test('without a network a page says so and can try again; a change is told when it was refused, and keeps what was typed', async () => {
  const page = await app.open({ path: '/notes' })
  await page.getByText('便签 1', { exact: true }).waitFor()
  // Drops the connection for one request, so the retry that the page offers succeeds.
  await app.park('fail', { match: 'Sample/Note/Get/', drop: true, times: 1 })
  await tap(page, '便签 2')
  await see(page, '网络连接失败，请稍后重试')
  await tap(page, '重新加载')
  await see(page, '第 2 张的末尾')

  await app.park('fail', { match: 'Sample/Note/Put/', errmsg: '便签已锁定', times: 1 })
  await page.getByPlaceholder('新标题').fill('改名')
  await tap(page, '保存')
  await hear(page, '便签已锁定')
  expect(await page.getByPlaceholder('新标题').inputValue()).toBe('改名')
  await tap(page, '保存')
  await hear(page, '已保存')
  await page.close()
})

test('a note is written by somebody who is signed in, and once although its answer gets lost', async () => {
  const page = await app.open({ path: '/notes' })
  await tap(page, '写便签')
  await button(page, '登录').tap()
  await signIn(page, 'linzhixia')
  await page.getByPlaceholder('标题').fill('买茶叶')
  // The note reaches the server but the answer doesn't come back. The app has to end with the note
  // saved, and the server must have seen one request.
  await app.park('fail', { match: 'Sample/Note/Post', lose: true, times: 1 })
  await tap(page, '保存')
  await hear(page, '已保存')
  await arrive(page, '/notes')
  expect(await app.requests('Sample/Note/Post')).toHaveLength(1)
  await page.close()
})

test('two quick taps write once and go back once', async () => {
  const page = await app.open({ path: '/notes/note/5' })
  await tap(page, '下一张')
  await see(page, '第 6 张的末尾')
  await page.getByPlaceholder('新标题').filter({ visible: true }).fill('六')
  // The delay keeps the save under way while the second tap arrives; a quick answer could have
  // closed the page by then.
  await app.park('fail', { match: 'Sample/Note/Put/', delay: 300, times: 1 })
  await tapTwice(button(page, '保存'))
  await see(page, '第 5 张的末尾')
  expect(await app.requests('Sample/Note/Put/6')).toHaveLength(1)

  await tap(page, '下一张')
  await see(page, '第 6 张的末尾')
  await tapTwice(button(page, '返回'))
  await see(page, '第 5 张的末尾')
  // A second step back would show with some delay, so the address is compared after everything has
  // come to rest.
  await rest(page)
  expect(await hash(page)).toBe('#/notes/note/5')
  await page.close()
})

test('the second of two quick taps doesn’t close what the first has opened', async () => {
  const page = await app.open({ path: '/notes/note/5' })
  await tapPlaceTwice(button(page, '打开弹层'))
  // From then on a tap beside it counts, and one that has closed it shows.
  const over = SECOND_TAP + (await page.evaluate(() => performance.now()))
  await page.waitForFunction(over => performance.now() > over, over)
  await see(page, '弹层内容')
  await page.touchscreen.tap(200, 100)
  await page.getByText('弹层内容').waitFor({ state: 'hidden' })
  await page.close()
})

test('a question is asked once, however often its button is tapped', async () => {
  const page = await app.open({ path: '/notes/note/7' })
  await typeTitle(page)
  await tapTwice(button(page, '离开'))
  // Answers one dialog. If the two taps had opened a second one, it would still stand there and
  // the next line would time out.
  await tap(page, '取消')
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await tap(page, '离开')
  await page.getByText('退出', { exact: true }).waitFor()
  await page.close()
})

test('a question is asked also where the dialogs could not be loaded', async () => {
  const page = await app.open({ path: '/notes/note/1/note/2' })
  // Blocks the scripts that bring the dialogs, so the question has to come from the browser
  // itself, as a `dialog` event.
  await page.route('**/assets/kit*', route => route.abort())
  // They may have come already.
  await page.reload()
  // Has to listen before the tap, because a dialog of the browser stops the page until it is
  // answered.
  const asked = page.waitForEvent('dialog').then(dialog => dialog.accept())
  await typeTitle(page)
  await tap(page, '离开')
  await asked
  await see(page, '第 1 张的末尾')
  await page.close()
})

test('a list loads further pages at its end', async () => {
  const page = await app.open({ path: '/notes' })
  await page.getByText('便签 15', { exact: true }).scrollIntoViewIfNeeded()
  await page.getByText('便签 30', { exact: true }).scrollIntoViewIfNeeded()
  await page.getByText('便签 45', { exact: true }).scrollIntoViewIfNeeded()
  // The exact number shows that no item is there twice and that no further page was loaded ahead
  // of need.
  expect(await page.locator('.adm-list-item').count()).toBe(45)
  await page.close()
})
