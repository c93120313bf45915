/*
 * Issues four-digit codes for signing in, resetting a password or changing a mobile number, and
 * checks them later. Each waits in `store.codes` until it is taken or replaced, while its message
 * goes to `store.sms`.
 */
import { randomInt } from 'node:crypto'
import type { SentCode } from '../seed/session'
import { type Context, fail } from './route'

const PURPOSES = { login: '登录', reset: '重置密码', rebind: '换绑手机' }
const MINUTES = 5

export function sendCode(ctx: Context<unknown>, purpose: SentCode['purpose'], mobile: string) {
  if (!/^1[3-9]\d{9}$/.test(mobile)) fail(400, '手机号码格式不正确')
  // The bound is exclusive, so the number is 0 to 9999; 42 becomes 0042.
  const code = String(randomInt(10_000)).padStart(4, '0')
  const { store } = ctx
  store.codes = store.codes.filter(sent => sent.purpose !== purpose || sent.mobile !== mobile)
  store.codes.push({ purpose, mobile, code, expires: Date.now() + MINUTES * 60_000 })
  const text = `【智慧园区】您的${PURPOSES[purpose]}验证码为 ${code}，${MINUTES} 分钟内有效，请勿告诉他人。`
  store.sms.push({ mobile, text })
}

/** Passes only with the last code that was sent for this purpose, and only once. */
export function takeCode({ store }: Context<unknown>, purpose: SentCode['purpose'], mobile: string, code: string) {
  const sent = store.codes.find(entry => entry.purpose === purpose && entry.mobile === mobile && entry.code === code)
  if (!sent) return fail(400, '验证码错误')
  // Removal comes before the test of the time, so an expired code is used up as well.
  store.codes.splice(store.codes.indexOf(sent), 1)
  if (sent.expires < Date.now()) fail(400, '验证码已过期，请重新获取')
}
