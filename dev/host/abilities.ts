/*
 * Plays the phone's side of the messages that the page sends. `receive` in phone.ts looks an entry
 * up by the message's name, unless a test has set an answer for it, and awaits what it returns. An
 * entry asks the user through `choose`, answers at once, or shows a note and returns nothing, in
 * which case the page gets no reply.
 */
import { loginType } from '../../src/corekit/host/login'
import { shareType } from '../../src/corekit/host/share'
import type { Answer } from './options'
import { choose, note } from './surface'

type Data = Record<string, unknown>

/** What the phone does with a message: it may ask its user, and answers those messages that expect it. */
type Ability = (data: never) => Answer | void | Promise<Answer | void>

/**
 * `previewFile` compares with this very object, so a choice must hand over the constant and not an
 * equal copy.
 */
const done: Answer = { resolve: '' }
const refused: Answer = { reject: '' }

/**
 * Only 支付成功 carries `resolve`, and for that `receive` awaits `reportPayment` before the page hears
 * of it. A `TotalAmount` of 12.5 is shown as ￥12.5, without rounding.
 */
const pay =
  (name: string): Ability =>
  ({ Subject, TotalAmount }: Data) =>
    choose<Answer>({
      title: name,
      figure: `￥${String(TotalAmount)}`,
      text: typeof Subject === 'string' ? Subject : '',
      choices: [
        ['支付成功', done],
        ['支付失败', { reject: 'failed' }],
        ['取消', refused],
      ],
    })

const networks: Record<number, string> = { [loginType.wechat]: '微信', [loginType.qq]: 'QQ', [loginType.weibo]: '微博' }

const LOCATION_KEY = 'phone.location'

/**
 * Starts anew with each page load, unlike the location answer, which outlives it in localStorage.
 */
let isGestureOn = false

export const abilities: Record<string, Ability> = {
  aliPay: pay('支付宝'),
  wechatPay: pay('微信支付'),

  share: ({ title, content }: Data) =>
    choose<Answer>({
      title: '分享到',
      text: `${String(title)}\n${String(content)}`,
      choices: [
        ['微信', { resolve: shareType.weixin }],
        ['QQ', { resolve: shareType.qq }],
        ['微博', { resolve: shareType.weibo }],
        ['QQ空间', { resolve: shareType.qqspace }],
        ['取消', refused],
      ],
    }),

  // The flag goes back as a number, so `isLogin: true` is answered with 1. A type that `networks`
  // lacks gets the title 社交账号授权.
  otherLogin: ({ type, isLogin }: { type: number; isLogin: boolean }) =>
    choose<Answer>({
      title: `${networks[type] ?? '社交账号'}授权`,
      text: '青屿汇申请使用你的账号信息',
      // One person has one account in each network, so each time the server meets the same one.
      choices: [
        ['允许', { resolve: { isLogin: isLogin ? 1 : 0, type, code: `stand-in-${type}` } }],
        ['拒绝', refused],
      ],
    }),

  getLocation: async () => {
    // A phone asks once and remembers.
    const remembered = localStorage.getItem(LOCATION_KEY)
    if (remembered) return JSON.parse(remembered) as Answer
    const answer = await choose<Answer>({
      title: '允许使用你的位置？',
      choices: [
        ['允许', { resolve: { Address: '广东省深圳市南山区滨湖路18号', Longitude: 113.9412, Latitude: 22.5286 } }],
        ['无法定位', done],
        ['拒绝', refused],
      ],
    })
    // A refusal is stored too, so after 拒绝 the sheet stays away until the key is removed.
    localStorage.setItem(LOCATION_KEY, JSON.stringify(answer))
    return answer
  },

  scan: () =>
    choose<Answer>({
      title: '扫一扫',
      choices: [
        ['会议室二维码', { resolve: { type: 'MeetingRoom', ID: 1 } }],
        ['活动二维码', { resolve: { type: 'Activity', ID: 2 } }],
        ['取消', { resolve: { msg: '已取消' } }],
      ],
    }),

  previewFile: ({ url }: { url: string }) =>
    choose<Answer>({
      title: '预览文件',
      text: url,
      choices: [
        ['打开', done],
        ['无法打开', refused],
      ],
    }).then(answer => {
      if (answer === done) note('在新窗口查看文件', { link: url, seconds: 8 })
      return answer
    }),

  openUrlBrowser: (url: string) => note(`用浏览器打开 ${url}`, { link: url, seconds: 8 }),
  download: (url: string) => note(`下载 ${url}`, { link: url, seconds: 8 }),
  openUrlAPP: (key: string) => note(`打开应用 ${key}`),
  gotoMap: ({ name, address }: Data) => note(`导航到 ${String(name)}，${String(address)}`),
  // `catchContacts` also reaches these three by the scheme of an address, so their keys must stay
  // `tel`, `sms` and `mailto`.
  tel: (number: string) => note(`拨打 ${number}`),
  sms: (number: string) => note(`发短信给 ${number}`),
  mailto: (address: string) => note(`发邮件给 ${address}`),

  jpushRegister: (alias: string) => note(`推送别名 ${alias}`),
  jpushRegisterTag: (tags: string) => note(`推送标签 ${tags || '无'}`),
  jpushRemove: () => note('已关闭推送'),

  getVersion: () => ({ resolve: '3.2.0' }),
  getHotUpdateVersion: () => ({ resolve: '3.2.15' }),
  checkNewVersion: () => note('已是最新版本'),
  clearCache: () => done,

  isGesture: () => ({ resolve: isGestureOn ? '1' : '0' }),
  // Sends no reply; the page learns the new state by asking `isGesture`.
  gesture: (on: boolean) => {
    isGestureOn = on
  },
  modifyGesture: () => note('绘制新的手势密码'),

  closeWindow: () => note('关闭窗口'),
  authorizeApp: () => done,
  getUserID: () => done,
}
