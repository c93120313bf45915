/*
 * Checks the ways to sign in, by SMS code, by password and by WeChat, and what has to hold around
 * them: renewal of tokens, a clean change of persons, refusals, and stepping back midway. Codes
 * are read from the messages that the test server records, as no real phone is there to receive
 * them. Where a test is about what was sent, it notes the number of requests so far and looks only
 * at the later ones. That needs the page to be at rest first, or late requests would be counted on
 * the wrong side.
 */
import type { Locator } from 'playwright-core'
import { expect, test } from 'vitest'
import { PASSWORD } from '../dev/server/seed/people'
import { useApp } from './phone'
import { agree, codeFor, signIn, typeCode } from './signIn'
import { arrive, button, hear, hold, open, see, seeExactly, settle, tap } from './steps'

const app = useApp()

test('a code by SMS signs in, a reload keeps that, and an expired token is renewed once for all', async () => {
  const page = await app.open({ path: '/my' })
  await button(page, '请点击登录').tap()
  await page.getByPlaceholder('手机号码').fill('13800138000')
  // Tapped without the agreement on purpose: this must bring the hint and send no one on. The same
  // button works after agree().
  await button(page, '下一步').tap()
  await hear(page, '请阅读并同意用户协议')
  await agree(page)
  await button(page, '下一步').tap()
  // No button follows: the last of the four digits sends the code by itself.
  await page.getByLabel('验证码').pressSequentially(await codeFor(app, '13800138000'))
  await arrive(page, '/my')
  await see(page, '知夏')
  await page.reload()
  await see(page, '知夏')

  // A renewal that the reload cuts off would use up the right to the next one.
  await settle(page)
  await app.park('expireTokens', {})
  const before = (await app.requests<{ grant_type?: string }>()).length
  await page.reload()
  await see(page, '知夏')
  await settle(page)
  const after = (await app.requests<{ grant_type?: string }>()).slice(before)
  // Several requests must have been made for the person, or a single renewal would prove nothing
  // about requests that share it.
  expect(after.filter(({ account }) => account).length).toBeGreaterThan(2)
  expect(after.filter(({ body }) => body?.grant_type === 'refresh_token')).toHaveLength(1)
  await page.close()
})

test('after a sign-out the next person neither sees nor asks for anything of the first', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await see(page, '知夏')
  await open(page, '/index')
  await see(page, '停车预约')
  await open(page, '/my/setting')
  await button(page, '退出登录').tap()
  // The pages visited before have left data of the first person in the app, which the sign-out has
  // to clear.
  await arrive(page, '/index')
  // What the first has set off may still be under way.
  await settle(page)
  const before = (await app.requests<{ grant_type?: string }>()).length

  await open(page, '/my')
  await button(page, '请点击登录').tap()
  await signIn(page, 'zhouyuan')
  await see(page, '屿安')
  await open(page, '/index')
  await see(page, '停车预约')
  await settle(page)
  expect(await page.getByText('知夏').count()).toBe(0)
  // Searches the whole record since the sign-out, bodies included, for what would point to the
  // first person.
  expect(JSON.stringify((await app.requests<{ grant_type?: string }>()).slice(before))).not.toMatch(
    /linzhixia|1001|13800138000/,
  )
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(/1001|13800138000/)
  await page.close()
})

test('what the server refuses is said, and the form stays as typed', async () => {
  const page = await app.open({ path: '/my/login' })
  await signIn(page, 'nobody', 'wrong1')
  await hear(page, '用户名或密码错误')
  expect(await page.getByPlaceholder('用户名/手机号').inputValue()).toBe('nobody')
  expect(await page.getByPlaceholder('请输入密码').inputValue()).toBe('wrong1')
  expect(await button(page, '登录').isEnabled()).toBe(true)

  await tap(page, '手机')
  await page.getByPlaceholder('手机号码').fill('13800138000')
  // Refuses only the first request for a code. The next one, by 获取验证码, goes through and brings the
  // message read below.
  await app.park('fail', { match: 'authorize', errmsg: '验证码发送过于频繁', times: 1 })
  await button(page, '下一步').tap()
  await hear(page, '验证码发送过于频繁')
  await button(page, '获取验证码').tap()
  const code = await codeFor(app, '13800138000')
  // Makes sure that the code is wrong: if the real one happens to be 0000, 1111 is typed,
  // otherwise 0000.
  await page.getByLabel('验证码').fill(code === '0000' ? '1111' : '0000')
  await hear(page, '验证码错误')
  await expect.poll(() => page.getByLabel('验证码').inputValue()).toBe('')
  // The right code must still be accepted after a wrong attempt, without asking for a new one.
  await page.getByLabel('验证码').fill(code)
  await see(page, '知夏')
  await page.close()
})

test('whoever steps back while the sign-in is under way is signed in on the page that asked', async () => {
  const first = await app.open({ path: '/my' })
  await button(first, '请点击登录').tap()
  // In place before the form is sent, so that the person can step back while the answer is still
  // open.
  const answerFirst = await hold(first, /access_token/)
  // Keyboards add a blank behind a word.
  await signIn(first, 'linzhixia ')
  await see(first, '登录中...')
  await first.goBack()
  answerFirst()
  await see(first, '员工管理')
  await first.close()

  const second = await app.open({ path: '/my' })
  await button(second, '请点击登录').tap()
  await agree(second)
  await second.getByPlaceholder('手机号码').fill('13800138000')
  await button(second, '下一步').tap()
  const code = await codeFor(app, '13800138000')
  // Set only now, but before the code is typed, since filling in the code sends it at once.
  const answerSecond = await hold(second, /access_token/)
  await second.getByLabel('验证码').fill(code)
  await second.goBack()
  answerSecond()
  await see(second, '员工管理')
  await second.close()
})

test('somebody without an account signs in by WeChat, and is back on the page that asked', async () => {
  // What the phone answers when asked for the WeChat sign-in. The & in the code checks that it is
  // escaped on its way to the server: put into a query or form as it is, a&b would arrive as a.
  const answers = { otherLogin: { resolve: { isLogin: 'true', type: 1, code: 'a&b' } } }
  const page = await app.open({ path: '/discover/0', phone: { answers } })
  await open(page, '/discover/0/login')
  await button(page, '微信').tap()
  await page.getByPlaceholder('请输入手机号').fill('13900139000')
  await typeCode(app, page, '13900139000')
  await button(page, '绑定').tap()
  await hear(page, '绑定成功')
  await arrive(page, '/discover/0')

  // From now on nothing more is asked.
  await open(page, '/my/setting')
  await button(page, '退出登录').tap()
  await arrive(page, '/index')
  await open(page, '/discover/0')
  await open(page, '/discover/0/login')
  // The number was bound to this WeChat account the first time, so the sign-in now goes straight
  // back to the page.
  await button(page, '微信').tap()
  await arrive(page, '/discover/0')
  await open(page, '/my')
  // The name ends in the last four digits of the number, 13900139000.
  await see(page, '用户9000')
  await page.close()
})

test('by keys alone somebody agrees, signs in and reports a repair', async () => {
  const page = await app.open({ path: '/login' })
  /** Steps on to what has this name, shown at the focus. */
  const reach = async (target: Locator, step = 'Tab'): Promise<void> => {
    await target.waitFor()
    await page.keyboard.press(step)
    if (!(await target.evaluate(element => element === document.activeElement))) await reach(target, step)
  }
  const press = async (target: Locator, key = 'Enter', step?: string) => {
    await reach(target, step)
    await page.keyboard.press(key)
  }
  const type = async (placeholder: string, text: string) => {
    await reach(page.getByPlaceholder(placeholder).filter({ visible: true }))
    await page.keyboard.type(text)
  }
  // Tab reaches the chosen tab only. The arrow key then moves on to the one with name and
  // password.
  await press(page.getByRole('tab', { name: '手机' }), 'ArrowRight')
  await type('用户名/手机号', 'linzhixia')
  await type('请输入密码', PASSWORD)
  await press(page.getByRole('checkbox', { name: '我已阅读并同意' }), 'Space')
  // The button lies before the checkbox in the order of focus, hence the way back with Shift+Tab.
  await press(button(page, '登录'), 'Enter', 'Shift+Tab')
  await arrive(page, '/index')

  await open(page, '/index/repair')
  await press(button(page, '报修类型 请选择报修类型(必选)'))
  await press(page.getByRole('radio', { name: '水电' }), 'Space')
  // Choosing the one type closes the picker by itself, whereas the items below can be several and
  // need 确定.
  await seeExactly(page, '水电')
  await press(button(page, '报修物品 请选择报修物品(必选)'))
  await press(page.getByRole('checkbox', { name: '水龙头漏水' }), 'Space')
  await press(button(page, '确定'))
  await type('请输入报修地址(必填)', 'A座301')
  await type('请输入问题描述(必填)', '茶水间漏水')
  await press(button(page, '确认提交'))
  await hear(page, '提交成功，请至个人中心关注处理进度')
  await page.close()
})
