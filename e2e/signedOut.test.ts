/*
 * Checks what happens without a valid sign-in: personal pages offer it, public pages lead to it
 * when a person is needed, and a session that ends midway must not cost the work begun. The
 * sign-in opens as a further page, at the address below it plus /login, and closes again
 * afterwards. Sessions are ended by a pair of helpers that must be used in turn, as nobody can
 * sign in until the second has lifted the refusal set by the first. Requests recorded by the
 * server show what was sent, and for whom.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hash, hear, hold, open, see, settle, tap, uploaded } from './steps'

const app = useApp()

/** What messages, links and the phone may open while nobody is signed in, and what belongs to one person. */
const PERSONAL =
  '/my/order/0 /my/order/0/orderDetails/8106 /my/refundorder/0 /my/invoice /my/invoice/title /my/mine /my/mine/gift ' +
  '/my/apply/0/0 /my/applyDetail/9101/0 /my/visitor/302 /my/marketserviceapply/0/0 /my/serviceProductList/702 ' +
  '/my/integral /my/info /my/integral/info/edit /my/safe /my/safe/changeMobile /my/safe/changePassword/Auth ' +
  '/my/setting/infoset /my/favorites /my/contact /my/contact/contactDetail/4006 /my/myJob /my/myJob/myjobedit ' +
  '/my/survey/1 /my/staffmanager /my/staffmanager/approval /my/certify /my/certifyDetail/4004 /my/myActivity /index/file ' +
  '/index/file/fileSubList/1/login /index/surveydetail/1 /index/infoReport /index/mysoho /index/notification ' +
  '/index/notification/list/12 /index/ticket_gdgl/slider/9101 /index/member/slider?ID=4005 ' +
  '/index/member/sliderCertify?ID=4005 /index/settled/slider?ID=1 /discover/0/add /index/resource_order/order?ID=8106'

test('whatever belongs to a person offers the sign-in, and comes by itself after it', async () => {
  const page = await app.open({ path: '/my' })
  // The addresses are parted by single blanks, so each line of the list but the last has to end in
  // one. Without it two addresses would run together into one.
  for (const path of PERSONAL.split(' ')) {
    // The page before stands there a moment longer.
    await page.evaluate(() => document.querySelectorAll('.layer').forEach(layer => layer.classList.add('before')))
    await open(page, path)
    await page.locator('.layer:not(.before):not([inert]) .state-view', { hasText: /^请先登录\s*登录$/ }).waitFor()
    // The address must stay as it was: the page offers the sign-in in its own place and doesn't
    // redirect. The path as message tells which address failed.
    expect(await hash(page), path).toBe(`#${path}`)
  }
  // This button belongs to the last address of the list, /index/resource_order/order?ID=8106. The
  // rest of the test relies on that one staying last.
  await button(page, '登录').tap()
  await arrive(page, '/index/resource_order/order/login?ID=8106')
  // The phone may end the app while the person looks for the code.
  await page.reload()
  await signIn(page, 'linzhixia')
  // The query must have outlived both the detour and the reload, or the page wouldn't know which
  // order to show.
  await arrive(page, '/index/resource_order/order?ID=8106')
  await see(page, '订单编号')
})

test('in public pages, too, what needs a person leads to the sign-in first and then goes on', async () => {
  const page = await app.open({ path: '/discover/0' })
  await tap(page, '全部动态')
  await tap(page, '我关注的')
  await button(page, '登录').tap()
  await signIn(page, 'linzhixia')
  await arrive(page, '/discover/0')
  await page.locator('.post').first().waitFor()

  const visitor = await app.open({ path: '/index/impression/spacedetail/51' })
  await button(visitor, '工位').tap()
  await visitor.locator('.space-room .card-name').first().tap()
  await arrive(visitor, '/index/impression/spacedetail/51/login')

  // Whoever signs in above a form sends it for the own company.
  const applicant = await app.open({ path: '/index/create/fuwcp' })
  await applicant.getByLabel('联系人').fill('周先生')
  await applicant.getByLabel('联系电话').fill('13900139000')
  await applicant.locator('textarea').fill('20 人使用')
  // Opened above the filled form, which has to keep its fields, since it is sent below without
  // being filled again.
  await open(applicant, '/index/create/fuwcp/login')
  await signIn(applicant, 'linzhixia')
  await button(applicant, '提交').tap()
  await hear(applicant, '提交成功，请至个人中心关注处理进度')
  const [sent] = await app.requests<{ Order: object }>('WorkOrder/Index/Post')
  // Nobody was signed in when the form opened, so the company must be looked up when it is sent,
  // not when it is opened.
  expect(sent!.body!.Order).toMatchObject({ CustomerID: 301 })
})

/** The server takes no token any more, and gives none until somebody signs in again. */
async function endSignIn() {
  // An expired token alone would be renewed without the person noticing. Refusing access_token as
  // well makes the renewal fail, and with it the session.
  await app.park('expireTokens', {})
  await app.park('fail', { match: 'access_token', status: 400 })
}
async function signInAgain(page: Page, name: string) {
  // Signing in uses the same access_token request as a renewal, so the refusal has to be lifted
  // first.
  await app.park('fail', { match: 'access_token', times: 0 })
  await signIn(page, name)
}

test('a sign-in that ends above a form leaves what was typed to the same person alone', async () => {
  const page = await app.open({ path: '/discover/0/add', as: 'linzhixia' })
  const text = page.getByPlaceholder('写些什么和大家分享...')
  const pictures = page.locator('.picture-picker img')
  const posts = () => app.requests<{ ContentHTML: string }>('Interactive/Topic/Post')
  // Fills the form, waits for the picture and for the page to come to rest, and only then ends the
  // session. So it is the tap on publishing that runs into the refusal, and not a request left
  // over from before.
  const write = async () => {
    await text.fill('中午一起去湖边走走？')
    const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>')
    await page.getByLabel('添加图片').setInputFiles({ name: '湖.svg', mimeType: 'image/svg+xml', buffer })
    await expect.poll(() => pictures.count()).toBe(1)
    await uploaded(page)
    await settle(page)
    await endSignIn()
    await button(page, '确定发布').tap()
    await arrive(page, '/discover/0/add/login')
  }

  await write()
  // Without a sign-in nothing goes out, however often it is sent.
  await page.goBack()
  await button(page, '确定发布').tap()
  await arrive(page, '/discover/0/add/login')
  await signInAgain(page, 'linzhixia')
  await arrive(page, '/discover/0/add')
  expect(await text.inputValue()).toBe('中午一起去湖边走走？')
  // Signing in leads back to the form but must not send it. The post goes out with the next tap
  // only.
  expect(await posts()).toHaveLength(0)
  await button(page, '确定发布').tap()
  await arrive(page, '/discover/0')
  // Three taps on publishing, two of them without a valid sign-in, may leave just one picture on
  // the server.
  await expect.poll(() => app.requests('File/Picture/Post')).toHaveLength(1)
  expect((await posts()).map(({ account }) => account)).toEqual(['linzhixia'])

  await open(page, '/discover/0/add')
  await write()
  await signInAgain(page, 'zhouyuan')
  await arrive(page, '/discover/0/add')
  // Polled, since the form may be emptied a moment after the address has changed. What linzhixia
  // typed must not be shown to zhouyuan, let alone be sent in that name.
  await expect.poll(() => text.inputValue()).toBe('')
  expect(await pictures.count()).toBe(0)
})

test('a sign-in that ends between a complaint and its photo closes the form, and then asks about the photo', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '物业投诉')
  await tap(page, '请选择投诉类型(必选)')
  await tap(page, '环境卫生')
  await page.getByPlaceholder('请输入投诉描述(必填)').fill('走廊里有积水')
  const buffer = Buffer.from('<svg xmlns="http://www.w3.org/2000/svg"/>')
  await page.getByLabel('添加图片').setInputFiles({ name: '走廊.svg', mimeType: 'image/svg+xml', buffer })
  await uploaded(page)
  await settle(page)
  const photo = /File\/Picture\/Post/
  const release = await hold(page, photo)
  // Listens before the tap, or the request could be missed.
  const isOnItsWay = page.waitForRequest(photo)
  await button(page, '确认提交').tap()
  await isOnItsWay
  // The complaint has been taken by now and its photo is held on the way. Ending the session
  // before the release makes the photo alone meet the refusal.
  await endSignIn()
  release()
  await arrive(page, '/service/complain/login')
  await page.locator('.adm-toast-main').waitFor({ state: 'hidden' })
  await signInAgain(page, 'linzhixia')
  await see(page, '附件保存失败')
  await arrive(page, '/service')
  await tap(page, '重试')
  await hear(page, '附件已保存')
  // Trying again may send the photo only. A second complaint would show up here.
  expect(await app.requests('WorkOrder/Index/Post')).toHaveLength(1)
  // The last request counts, as the list may also hold the attempt that was refused.
  expect((await app.requests('File/Picture/Post')).at(-1)?.account).toBe('linzhixia')
})

test('a window above a list keeps what was typed while somebody signs in again', async () => {
  const page = await app.open({ path: '/my/apply/0/0', as: 'linzhixia' })
  await button(page, '未修好').tap()
  const reason = page.getByPlaceholder('请输入').filter({ visible: true })
  await reason.fill('半小时后又开始滴水')
  await settle(page)
  await endSignIn()
  await button(page, '确定').tap()
  await arrive(page, '/my/apply/0/0/login')
  await signInAgain(page, 'linzhixia')
  await arrive(page, '/my/apply/0/0')
  // The window has to come back open and filled, as the next tap confirms it without typing
  // anything again.
  await expect.poll(() => reason.inputValue()).toBe('半小时后又开始滴水')
  await button(page, '确定').tap()
  await hear(page, '操作成功!')
})

test('whoever only reads isn’t asked to sign in when the sign-in has ended', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await see(page, '停车预约')
  await settle(page)
  await endSignIn()
  await page.reload()
  await see(page, '停车预约')
  // Waits until the app has noticed the end of the session and dropped it. Checked any earlier,
  // the address would prove nothing.
  await page.waitForFunction(() => !localStorage.getItem('auth'))
  await settle(page)
  expect(await hash(page)).toBe('#/index')
})
