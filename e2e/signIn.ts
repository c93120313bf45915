import type { Page } from 'playwright-core'
import { PASSWORD } from '../dev/server/seed/people'
import type { App } from './phone'
import { button, tap } from './steps'

const WHITE = { tab: '账号', name: '用户名/手机号' }
export const CLASSIC = { tab: '账号密码登录', name: '请输入用户名、手机号或邮箱' }

const field = (page: Page, placeholder: string) => page.getByPlaceholder(placeholder).filter({ visible: true })

/** Ticks the agreement, unless it is ticked already; a tap on the text itself might open it. */
export async function agree(page: Page) {
  const isAgreed = await page.locator('.adm-checkbox-checked').isVisible()
  if (!isAgreed) await page.getByText('我已阅读并同意').tap({ position: { x: 5, y: 5 } })
}

/** Fills the open sign-in form and sends it. */
export async function signIn(page: Page, name: string, password = PASSWORD, form = WHITE) {
  await tap(page, form.tab)
  await field(page, form.name).fill(name)
  await field(page, '请输入密码').fill(password)
  await agree(page)
  await button(page, '登录').tap()
}

const messages = async (app: App) => (await app.park('sms')) as { mobile: string; text: string }[]

/** The code of the latest message to a number, which may still be on its way. `from`: how many messages are too old. */
export async function codeFor(app: App, mobile: string, from = 0): Promise<string> {
  const text = (await messages(app))
    .slice(from)
    .filter(sent => sent.mobile === mobile)
    .at(-1)?.text
  return /验证码为 (\d{4})/.exec(text ?? '')?.[1] ?? codeFor(app, mobile, from)
}

/** Has a code sent and types it. */
export async function typeCode(app: App, page: Page, mobile: string) {
  const { length } = await messages(app)
  await button(page, '获取验证码').tap()
  await field(page, '请输入短信验证码').fill(await codeFor(app, mobile, length))
}
