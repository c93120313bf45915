/*
 * Checks, on the pages below `/unmounted`, that a choice takes effect at once and lasts: the unit,
 * the account, a picture and the gesture lock. What the screen can't prove is read from the
 * requests that arrived or from the calls the page made to `window.phone`.
 */
import { beforeEach, expect, test } from 'vitest'
import type { Account } from '../src/services/authorization'
import { useApp } from './phone'
import { open, see, seeExactly, tap, turn } from './steps'

const app = useApp('samples')
// The tests share one park. Without the reset, a PUT of one account test would still stand in the
// list that the next compares as a whole.
beforeEach(() => app.park('reset', {}))

test('the library follows the chosen unit, also after a reload', async () => {
  const page = await app.open({ path: '/unmounted', as: 'sunianchu' })
  await tap(page, '文件')
  await see(page, '拍摄排期')
  await open(page, '/unmounted')
  await tap(page, '切换企业')
  await tap(page, '北辰微光半导体有限公司')
  await open(page, '/unmounted/file')
  await see(page, '洁净室操作规程')
  await page.reload()
  await see(page, '洁净室操作规程')
  await page.close()
})

test('a change of the account is saved as it is made, and an empty department stays empty', async () => {
  const page = await app.open({ path: '/unmounted/account', as: 'chenwanzhou' })
  await seeExactly(page, '陈晚舟')
  await tap(page, '性别')
  await tap(page, '女')
  await tap(page, '确定')
  // Undefined until a PUT has arrived, which is why the caller polls.
  const saved = async () =>
    (await app.requests<{ Account: Partial<Account> }>()).find(({ method }) => method === 'PUT')?.body?.Account
  await expect.poll(async () => (await saved())?.Gender).toBe(2)
  // A missing, null or empty department passes; a made-up value would not.
  expect((await saved())?.Dept ?? '').toBe('')
  await page.close()
})

test('changes of the account come one after the other, also when the first has to be repeated', async () => {
  const page = await app.open({ path: '/unmounted/account', as: 'chenwanzhou' })
  await seeExactly(page, '陈晚舟')
  const choose = async (gender: string) => {
    await tap(page, '性别')
    await turn(page, gender)
    await tap(page, '确定')
  }
  let lose = () => {}
  const isLost = new Promise<void>(resolve => (lose = resolve))
  // Only the first request is held and then aborted; its repetition and the later changes pass.
  await page.route(/PutAccount/, route => isLost.then(() => route.abort()), { times: 1 })
  for (const gender of ['女', '男', '女']) await choose(gender)
  lose()
  const saved = async () =>
    (await app.requests<{ Account: Partial<Account> }>())
      .filter(({ method }) => method === 'PUT')
      .map(({ body }) => body?.Account.Gender)
  // The aborted request never arrives, so the leading 2 is its repetition. Had the changes not
  // queued, 1 and 2 would have arrived during the hold, and the list would begin with 1.
  await expect.poll(saved).toEqual([2, 1, 2])
  await page.close()
})

test('a group of one picture shows the newest, and the gesture lock is switched off at once', async () => {
  const page = await app.open({ path: '/unmounted', as: 'linzhixia' })
  const picture = (name: string, fill: string) => ({
    name,
    mimeType: 'image/svg+xml',
    buffer: Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" fill="${fill}"/>`),
  })
  const upload = page.getByLabel('添加图片')
  await upload.setInputFiles([picture('旧.svg', 'red')])
  // Looked up anew at each use, and it must match a single image, so a second picture beside the
  // first would fail as well.
  const shownPicture = page.getByRole('button', { name: /^查看第/ }).locator('img')
  const first = await shownPicture.getAttribute('src')
  await upload.setInputFiles([picture('新.svg', 'blue')])
  await expect.poll(() => shownPicture.getAttribute('src')).not.toBe(first)

  await tap(page, '账号与安全')
  const lock = page.getByRole('switch', { name: '手势密码' })
  await lock.tap()
  await see(page, '手势设置')
  await lock.tap()
  await page.getByText('手势设置').waitFor({ state: 'detached' })
  const calls = () => page.evaluate(() => window.phone.calls.filter(({ name }) => name === 'gesture'))
  // A single `false`: switching on merely opens the settings and tells the phone nothing until a
  // gesture is set.
  await expect.poll(async () => (await calls()).map(({ data }) => data)).toEqual([false])
  await page.close()
})
