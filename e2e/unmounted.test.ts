import { beforeEach, expect, test } from 'vitest'
import type { Account } from '../src/services/authorization'
import { useApp } from './phone'
import { open, see, seeExactly, tap } from './steps'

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
