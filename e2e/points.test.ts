/*
 * Follows the points centre from the daily sign-in to the features where points and coupons are
 * used, the booking of work stations above all. What goes wrong is ordered from the park server by
 * `app.park('fail', …)`, and `hold` keeps an answer back for as long as a test needs the app to
 * wait. The expected totals build on the state after the reset: 5000 points and three signed days
 * for `linzhixia`.
 */
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { arrive, button, open, see, seeExactly, tap, hold, shown, tapTwice } from './steps'

const app = useApp()

test('the daily sign-in earns points, and an open rule leads to its feature', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await tap(page, '5000 积分')
  await seeExactly(page, '连续3天')
  const days = page.locator('.points-days .is-signed')
  expect(await days.count()).toBe(3)
  // The space after the part closes a number: a label that reads "每日签到 : 120 " isn't taken for one
  // with 12.
  const income = (part: string) => page.getByRole('img', { name: new RegExp(`^收入（本月）：.*${part} `) })
  // On the first of a month nothing has been earned by it yet.
  const [, before = 0] = /每日签到 : (\d+)/.exec((await income('空间预订').getAttribute('aria-label')) ?? '') ?? []
  // At three o'clock of the ring, once it has closed.
  await income('空间预订').evaluate(ring => Promise.all(ring.getAnimations({ subtree: true }).map(run => run.finished)))
  await income('空间预订').tap({ position: { x: 119, y: 66 } })
  await seeExactly(page, /^空间预订 : \d+ \([\d.]+%\)$/)
  await tap(page, '签到')
  // The sign-in earns 4 points: 5000 becomes 5004, the signed days go from 3 to 4, and the month's
  // share grows by the same 4. With 8 earned before, the ring has to read 12.
  await seeExactly(page, '5004')
  await page.waitForFunction(() => document.querySelectorAll('.points-days .is-signed').length === 4)
  await income(`每日签到 : ${Number(before) + 4}`).waitFor()
  await tap(page, '积分记录')
  await see(page, '连续签到4天')

  await tap(page, '企业')
  await seeExactly(page, '12300')
  // The person's own points stay what they are.
  await button(page, '返回').tap()
  await tap(page, '5004 积分')
  await tap(page, '个人')
  await seeExactly(page, '5004')
  await tap(page, '去看看')
  await tap(page, '青屿湾一期')
  await tap(page, '工位')
  await tap(page, 'A座开放工位')
  await seeExactly(page, '优惠活动')
  await page.close()
})

test('one can sign in for the day while the server keeps silent about the days before', async () => {
  // One request fails, so the days before stay unknown and show as "--". The sign-in has to work
  // without them.
  await app.park('fail', { match: 'DailyCheck/IsSign', times: 1 })
  const page = await app.open({ path: '/my/integral', as: 'linzhixia' })
  await seeExactly(page, '赚积分')
  await seeExactly(page, '连续--天')
  await tap(page, '签到')
  await seeExactly(page, '5004')
  await page.close()
})

test('the points centre says once that nothing could be read, and then reads all of it', async () => {
  // Without `times` the failure lasts, until the same match is sent with `times: 0`. It must be
  // lifted before "重新加载" is tapped.
  await app.park('fail', { match: 'Loyalty' })
  const page = await app.open({ path: '/my/integral', as: 'linzhixia' })
  await button(page, '重新加载').waitFor()
  // `count` doesn't wait, hence the `waitFor` before it. Several parts of the page can't be read,
  // yet they share one button.
  expect(await button(page, '重新加载').count()).toBe(1)
  await app.park('fail', { match: 'Loyalty', times: 0 })
  await button(page, '重新加载').tap()
  await seeExactly(page, '收入（本月）')
  await seeExactly(page, '问卷调查')
  await page.close()
})

test('a work station of a project is for certified people', async () => {
  const space = '/my/integral/space/spacedetail/51'
  const visitor = await app.open({ path: space, as: 'chenwanzhou' })
  const answer = await hold(visitor, /Member\/Index\/Get\//)
  // The page had loaded before the hold was set. Loading it again brings the request about the
  // member under the hold.
  await visitor.reload()
  await tap(visitor, '工位')
  await tapTwice(shown(visitor, 'A座开放工位'))
  // The room is busy as long as it isn't known who asks. Both taps fall into that time, and
  // together they may bring one message, as the count below checks.
  await visitor.locator('.space-room[aria-busy=true]').waitFor()
  answer()
  await see(visitor, '工位预订功能只对企业用户开放')
  expect(await visitor.getByText('工位预订功能只对企业用户开放').count()).toBe(1)
  await tap(visitor, '认证')
  await arrive(visitor, `${space}/certify`)
  await visitor.close()

  const page = await app.open({ path: space, as: 'linzhixia' })
  await tap(page, '工位')
  await tap(page, 'A座开放工位')
  await seeExactly(page, '优惠活动')
  await tap(page, '领劵')
  const coupon = page.locator('.coupon', { hasText: '工位预订立减券' })
  await coupon.getByText('已领取', { exact: true }).waitFor()
  await page.locator('.coupon', { hasText: '新年园区通用券' }).getByText('立即领取').tap()
  await page.locator('.coupon', { hasText: '新年园区通用券' }).getByText('已领取', { exact: true }).waitFor()
  const [claim] = await app.requests('Coupon/Index/MemberGetCoupon')
  // The claim carries the room from which the coupons were opened, not just the coupon.
  expect(claim?.body).toMatchObject({ BindInfos: { Name: 'A座开放工位', Code: 'KXResource', ID: 101 } })
  await page.close()
})

test('the list of projects goes on after its first page', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await open(page, '/my/integral/space')
  await seeExactly(page, '青屿湾一期')
  // Waits for the entry to be in the document, so a list that ends too early fails here by its
  // timeout.
  await page.getByText('临风产业楼').scrollIntoViewIfNeeded()
  await page.close()
})
