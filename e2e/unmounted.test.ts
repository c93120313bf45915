import { beforeEach, expect, test } from 'vitest'
import type { Account } from '../src/services/authorization'
import { takeClock, useApp } from './phone'
import { hear, open, see, seeExactly, settle, tap, turn } from './steps'

const app = useApp('samples')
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
  const saved = async () =>
    (await app.requests<{ Account: Partial<Account> }>()).find(({ method }) => method === 'PUT')?.body?.Account
  await expect.poll(async () => (await saved())?.Gender).toBe(2)
  expect((await saved())?.Dept ?? '').toBe('')
  await page.close()
})

test('a change whose answer gets lost does not take back the next one', async () => {
  const page = await app.open({ path: '/unmounted/account', as: 'chenwanzhou' })
  await seeExactly(page, '陈晚舟')
  await takeClock(page)
  const choose = async (gender: string) => {
    await tap(page, '性别')
    await turn(page, gender)
    await tap(page, '确定')
  }
  const path = /PutAccount/
  let lose = () => {}
  const isLost = new Promise<void>(resolve => (lose = resolve))
  await page.route(path, route => isLost.then(() => route.abort()), { times: 1 })
  await choose('女')
  await Promise.all([page.waitForResponse(path), choose('男')])
  lose()
  await hear(page, '没有收到答复，可能已经完成，请稍后查看')
  await page.clock.runFor(5000)
  await settle(page)
  const saved = (await app.requests<{ Account: Partial<Account> }>()).filter(({ method }) => method === 'PUT')
  expect(saved.map(({ body }) => body?.Account.Gender)).toEqual([1])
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
  await expect.poll(async () => (await calls()).map(({ data }) => data)).toEqual([false])
  await page.close()
})
