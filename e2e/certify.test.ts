/*
 * Follows a certification from the member's form to the administrator's decision and back, with
 * each side on a page of its own where both take part. The tests share the app object, whose
 * recorded requests show what was sent or, just as important, what wasn't. apply carries the form
 * from the choice of a company to the notice of success, and serves first applications and
 * repeated ones alike. Other tests hold, drop or replace the server's answer about the member
 * before the page asks for it.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { arrive, button, hear, hold, open, rest, see, tap } from './steps'

const app = useApp()

const COMPANY = '青屿澄衡数字科技（集团）股份有限公司'

/**
 * Is also fulfilled when the text was never there, so it proves a disappearance only after the
 * text has been seen.
 */
const gone = (page: Page, text: string) => page.getByText(text).first().waitFor({ state: 'hidden' })

/** Fills the certification form and sends it. */
async function apply(page: Page) {
  await tap(page, '请选择认证公司')
  await page.getByPlaceholder('搜索').filter({ visible: true }).fill('澄衡')
  await tap(page, COMPANY)
  await button(page, '确定').tap()
  // A clip of the page itself serves as the picture, which gives the upload a real PNG without a
  // file on disk.
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 200, height: 200 } })
  await page.locator('input[type=file]').last().setInputFiles({ name: '工牌.png', mimeType: 'image/png', buffer })
  // The picture has to be in the form before it is sent, and its preview is the sign of that.
  await page.getByRole('button', { name: '查看第1张图片' }).waitFor()
  await button(page, '确认').tap()
  await see(page, `认证企业：${COMPANY}`)
  // The form's own 确认 is still in the document beneath the question, so last() picks the one that
  // belongs to the question.
  await button(page, '确认').last().tap()
  await hear(page, '提交成功')
}

test('somebody certifies with a picture, the administrator passes it, and the gate opens', async () => {
  const member = await app.open({ as: 'chenwanzhou' })
  await tap(member, '物业报修')
  await tap(member, '认证')
  // Nothing is chosen yet, so this tap must end in a message and leave the form open for apply.
  await button(member, '确认').tap()
  await hear(member, '请选择认证企业')
  await apply(member)
  await arrive(member, '/index')
  await tap(member, '物业报修')
  await hear(member, '您的认证申请正在审核，请审核通过后使用')
  await tap(member, '我的')
  await see(member, '待审核')

  const admin = await app.open({ path: '/my', as: 'linzhixia' })
  await tap(admin, '员工管理')
  // One application waits from the outset, as the test of the staff list further down shows; the
  // one just sent makes two.
  await tap(admin, '您有2个员工认证申请待审核')
  await tap(admin, '陈晚舟')
  await admin.getByRole('button', { name: '查看第1张图片' }).waitFor()
  await button(admin, '审核通过').tap()
  await button(admin, '确认').tap()
  await hear(admin, '操作成功')
  await button(admin, '审核通过').waitFor({ state: 'hidden' })
  await admin.close()

  // The member's page has stayed open and isn't loaded anew. It has to learn of the decision by
  // itself, or the gate would stay shut.
  await tap(member, '首页')
  await tap(member, '物业报修')
  await arrive(member, '/index/repair')
  await member.close()
})

test('a returned application tells why and is sent again; what was withdrawn counts no longer', async () => {
  const admin = await app.open({ path: '/my/staffmanager/approval', as: 'linzhixia' })
  await tap(admin, '沈书禾')
  await button(admin, '审核不通过').tap()
  await button(admin, '确定').tap()
  await hear(admin, '审核原因不能为空')
  await admin.getByPlaceholder('请输入原因').fill('工牌已过期')
  await button(admin, '确定').tap()
  await hear(admin, '操作成功')
  await see(admin, '工牌已过期')
  // Takes the first request of this kind. It carries the reason, so the attempt with an empty one
  // was stopped before anything was sent.
  const [review] = await app.requests('Member/Index/CertifyUpdate')
  expect(review?.body).toMatchObject([
    { IsValid: false, Remarks: '工牌已过期', Operation: '退回审核', OperationValue: -5, UserType: 1, Source: 2 },
  ])
  await admin.close()

  const member = await app.open({ path: '/my', as: 'shenshuhe' })
  await see(member, '已退回')
  await button(member, '立即查看').tap()
  await see(member, '工牌已过期')
  await button(member, '重新提交').tap()
  await apply(member)
  // Sending again leads back to the returned application, which still shows its reason. The new
  // state appears one step further back.
  await see(member, '工牌已过期')
  await button(member, '返回').tap()
  await see(member, '待审核')

  await button(member, '立即查看').tap()
  await button(member, '取消申请').tap()
  await button(member, '确认').tap()
  await hear(member, '取消成功')
  await arrive(member, '/my')
  await see(member, '未认证')
  await member.close()
})

test('a decision isn’t offered again when only its answer got lost', async () => {
  const admin = await app.open({ path: '/my/staffmanager/approval', as: 'linzhixia' })
  await tap(admin, '沈书禾')
  // Loses the answer to the next decision only. The page can't tell this from a failure at once,
  // yet the buttons must go, and the single request below shows that the decision wasn't sent
  // twice.
  await app.park('fail', { match: 'Member/Index/CertifyUpdate', lose: true, times: 1 })
  await button(admin, '审核通过').tap()
  await button(admin, '确认').tap()
  await button(admin, '审核通过').waitFor({ state: 'hidden' })
  expect(await app.requests('Member/Index/CertifyUpdate')).toHaveLength(1)
})

test('an administrator gives a role and unbinds; the back key closes the question alone', async () => {
  const page = await app.open({ path: '/my/staffmanager', as: 'linzhixia' })
  await page.getByPlaceholder('搜索').fill('屿安')
  // The search has taken effect once somebody who doesn't match is gone; only then is the list
  // steady enough to tap.
  await gone(page, '程亦舟')
  await tap(page, '周屿安')
  await button(page, '修改角色').tap()
  await tap(page, '企业管理员')
  await hear(page, '修改成功')
  await gone(page, '修改成功')
  await see(page, '企业管理员')

  await button(page, '企业解绑').tap()
  await see(page, '解绑后，【周屿安】将无法使用企业服务，确定继续解绑吗？')
  // The back key must take away the question and nothing else: the button beneath is still there
  // and no unbinding has been sent.
  await page.goBack()
  await gone(page, '解绑后，【周屿安】将无法使用企业服务，确定继续解绑吗？')
  expect(await button(page, '企业解绑').isVisible()).toBe(true)
  expect(await app.requests('Member/Index/CertifyCancel')).toEqual([])

  await button(page, '企业解绑').tap()
  await button(page, '确认').tap()
  await hear(page, '已解绑')
  await arrive(page, '/my/staffmanager')
  await see(page, '暂无数据')
  const lists = await app.requests('Member/Index/GetCertifyPaged')
  // The set drops repetitions, so the list may be read any number of times, but each time for this
  // company. Query values are strings, hence '301'.
  expect(new Set(lists.map(({ query }) => query.CompanyID))).toEqual(new Set(['301']))
  await page.close()
})

test('somebody whom the server knows as no member yet can certify as well', async () => {
  const page = await app.open({ as: 'chenwanzhou' })
  // Has to be in place before the reload, which makes the page ask again and get null for the
  // member.
  await page.route(/Member\/Index\/Get\//, route => route.fulfill({ json: null }))
  // The page may have asked before.
  await page.reload()
  await open(page, '/my')
  await button(page, '立即认证').tap()
  // With null for the member, the name must come from elsewhere. It may be filled in late, so the
  // value is polled.
  await expect.poll(() => page.getByPlaceholder('请输入真实姓名').inputValue()).toBe('陈晚舟')
  await apply(page)
  const [request] = await app.requests('Member/Index/Certify')
  expect(request?.body).toMatchObject({ MemberID: 2003, RealName: '陈晚舟', Mobile: '13800138002' })
  await page.close()
})

test('who administers no company asks for no staff', async () => {
  const page = await app.open({ path: '/my', as: 'zhouyuan' })
  await see(page, '查看企业通讯录')
  await open(page, '/my/staffmanager/approval')
  await see(page, '暂无数据')
  // An empty record means something only after the page has had time to ask.
  await rest(page)
  expect(await app.requests('Member/Index/GetCertifyPaged')).toEqual([])
  await page.close()
})

test('a staff list that could not be read says so, and comes with the next try', async () => {
  const page = await app.open({ path: '/my/staffmanager', as: 'linzhixia' })
  await page.route('**/Member/Index/Get/*', route => route.abort())
  await page.reload()
  // Covered layers are inert but stay in the document, perhaps with a button of the same name, so
  // the search is limited to the others.
  const retry = page.locator('.layer:not([inert])').getByRole('button', { name: '重新加载' })
  await retry.waitFor()
  // The pattern must be the same as the one given to route, and must be lifted before the tap, or
  // the next try would fail as well.
  await page.unroute('**/Member/Index/Get/*')
  await retry.tap()
  await see(page, '周屿安')
  await see(page, '您有1个员工认证申请待审核')
  await page.close()
})

test('the form waits until the server has said who applies, and keeps what was typed meanwhile', async () => {
  const page = await app.open({ path: '/agreement', as: 'late3' })
  // Set up while another page is shown, so that the form's question about the member is caught
  // when the form opens.
  const release = await hold(page, /Member\/Index\/Get\//)
  await open(page, '/my/certify')
  await page.getByPlaceholder('请输入真实姓名').fill('顾晚')
  expect(await button(page, '确认').isDisabled()).toBe(true)
  release()
  await expect.poll(() => button(page, '确认').isEnabled()).toBe(true)
  // The answer has arrived by now, as the button is enabled, and it must not overwrite the name
  // typed while it was awaited.
  expect(await page.getByPlaceholder('请输入真实姓名').inputValue()).toBe('顾晚')
})

test('a certification that a message names is there again after its new form was loaded anew', async () => {
  const page = await app.open({ path: '/index/member/slider?ID=4005', as: 'jiangyubai' })
  await button(page, '重新提交').tap()
  await see(page, '请选择认证公司')
  // Drops what the page held in memory. The way back must still find the certification from the
  // message, recognised by its reason.
  await page.reload()
  await see(page, '请选择认证公司')
  await button(page, '返回').tap()
  await see(page, '证明材料不清晰，请重新上传工牌或在职证明')
  await page.close()
})
