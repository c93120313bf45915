/*
 * Shows what people meet when an answer is late, lost or never comes: sign-in, entries of the home
 * screen, writes and forms. Requests are held in the browser, dropped by the park or cut off by
 * taking the context offline. Where a time limit matters, the test takes the page's clock before
 * the request starts and then jumps ahead, so no real half minute passes.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { takeClock, useApp } from './phone'
import { signIn } from './signIn'
import { answer, arrive, button, hash, hear, hold, move, open, see, settle, tap } from './steps'

const app = useApp()

const NO_ANSWER = '网络连接失败，请稍后重试'
/**
 * One second beyond the limit of 30, so that the timer is surely due.
 */
const halfMinute = (page: Page) => page.clock.fastForward(31_000)

/** The home screen of somebody without a certification, long after it has read the member. */
async function openHome() {
  // The reload lets the app start under the taken clock. The five seconds pass only after
  // `settle`, so they count from a finished reading of the member, and a tapped entry asks for the
  // member again.
  const page = await app.open({ as: 'chenwanzhou' })
  await takeClock(page)
  await page.reload()
  await see(page, /冬季产业沙龙/)
  await settle(page)
  await page.clock.fastForward(5000)
  return page
}

test('a sign-in without an answer fails after half a minute, and can be tried again', async () => {
  const page = await app.open({ path: '/my' })
  await takeClock(page)
  await button(page, '请点击登录').tap()
  // The release is dropped, so this request stays unanswered for good; `unroute` below lets only
  // the later attempt through.
  await hold(page, /access_token/)
  await signIn(page, 'linzhixia')
  await see(page, '登录中...')
  await halfMinute(page)
  await hear(page, NO_ANSWER)
  await page.unroute(/access_token/)
  await button(page, '登录').tap()
  await see(page, '员工管理')
})

test('an entry that waits for the member blocks no other one, and asks nothing once somebody has gone on', async () => {
  const page = await openHome()
  const release = await hold(page, /Member\/Index\/Get\//)
  await tap(page, '物业报修')
  await page.locator('.entry[aria-busy=true]').waitFor()
  await page.locator('.entry', { hasText: '更多' }).tap()
  await arrive(page, '/service')
  await answer(page, /Member\/Index\/Get\//, release)
  // `answer` has waited until the page dealt with the member. Without that, the count could be 0
  // merely because the question hadn't come yet.
  expect(await page.getByText('是否去认证企业').count()).toBe(0)
  expect(await hash(page)).toBe('#/service')
})

test('an entry whose member never comes says so after half a minute', async () => {
  const page = await openHome()
  await hold(page, /Member\/Index\/Get\//)
  await tap(page, '物业报修')
  await page.locator('.entry[aria-busy=true]').waitFor()
  await halfMinute(page)
  await hear(page, NO_ANSWER)
  await page.unroute(/Member\/Index\/Get\//)
  await tap(page, '物业报修')
  await see(page, '物业报修功能只对企业用户开放，是否去认证企业？')
})

test('a second tab follows a sign-in, and another person', async () => {
  const first = await app.open({ path: '/my' })
  // A page of the same context shares its storage with the first, but nobody taps in it: what it
  // shows later it has picked up by itself.
  const second = await first.context().newPage()
  await second.goto(first.url())
  await see(second, '请点击登录')
  await first.bringToFront()
  await button(first, '请点击登录').tap()
  await signIn(first, 'linzhixia')
  await see(second, '知夏')
  await arrive(first, '/my')

  await open(first, '/my/login')
  await signIn(first, 'zhouyuan')
  await see(first, '屿安')
  await see(second, '屿安')
})

test('without the list of parks the entries offer another try', async () => {
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await see(page, '知夏')
  await open(page, '/my/setting')
  // Set only now, so that the one failure meets the loading after the sign-out and the retry
  // succeeds.
  await app.park('fail', { match: 'Park/Index/Get', drop: true, times: 1 })
  await button(page, '退出登录').tap()
  await button(page, '加载失败，点击重试').tap()
  await see(page, '停车预约')
})

test('pulling the home screen down loads it anew, and what was missing with it', async () => {
  // Without `times` the failures last, also through repeated attempts, until `times: 0` lifts them
  // below.
  await app.park('fail', { match: 'Park/Index/Get', drop: true })
  await app.park('fail', { match: 'Article/Index/GetPaged', drop: true })
  const page = await app.open({ as: 'linzhixia' })
  await see(page, '加载失败，点击重试')
  await app.park('fail', { match: 'Park/Index/Get', times: 0 })
  await app.park('fail', { match: 'Article/Index/GetPaged', times: 0 })
  // The finger goes down 200 pixels in five steps of 40: y is 140, 180, 220, 260, 300.
  await move(page, [
    [200, 100],
    [200, 300],
  ])
  await see(page, '停车预约')
  await see(page, /^园区与三所高校共建实习基地/)
})

test('a write without an answer blocks the screen for half a minute, and goes on', async () => {
  const page = await app.open({ path: '/my/certifyDetail/4004', as: 'shenshuhe' })
  await see(page, '取消申请')
  await takeClock(page)
  // Here `answer` is the release of the held request and hides the imported helper of that name.
  const answer = await hold(page, /CertifyCancel/)
  await button(page, '取消申请').tap()
  await button(page, '确认').tap()
  await see(page, '提交中...')
  await halfMinute(page)
  await button(page, '返回').tap()
  await arrive(page, '/my')
  // The limit has freed the screen but not given up the write: its late success is still told, on
  // another page.
  answer()
  await hear(page, '取消成功')
})

test('what was typed isn’t left without a question once the network is away, and people hear of that', async () => {
  const page = await app.open({ path: '/my/setting/feedback', as: 'zhouyuan', system: 'ios' })
  await takeClock(page)
  await expect.poll(() => page.getByPlaceholder('手机号码').inputValue()).toBe('138 0013 8001')
  await page.getByText('功能需求').tap()
  const text = page.getByPlaceholder('如果您对我们')
  await text.fill('希望能看到班车时刻表')
  // Nothing of the loading may be under way when the network goes, so that the submission is what
  // waits for it.
  await settle(page)
  await page.context().setOffline(true)
  await button(page, '确认提交').tap()
  await page.clock.fastForward(11_000)
  await hear(page, '暂无网络，正在等待恢复')
  await button(page, '返回').tap()
  await see(page, '当前信息未提交，是否继续退出？')
  await button(page, '取消').tap()
  await page.context().setOffline(false)
  await page.clock.fastForward(5000)
  // Once the network is back, the waiting submission fails instead of going out unasked. The text
  // stays, and the second tap sends it, hence a single request at the end.
  await hear(page, NO_ANSWER)
  expect(await text.inputValue()).toBe('希望能看到班车时刻表')
  await button(page, '确认提交').tap()
  await hear(page, '提交成功,请至我的反馈中关注最新状态！')
  expect(await app.requests('WorkOrder/Index/Post')).toHaveLength(1)
})

test('nor is the correction of an application, which begins with a look at what has become of it', async () => {
  const page = await app.open({ path: '/my/apply/0/0/edit/9101/9601/10307', as: 'linzhixia' })
  await page.getByLabel('企业名称').fill('青屿潮汐能源有限公司')
  await settle(page)
  const correction = /TransitState/
  const release = await hold(page, correction)
  const isOnItsWay = page.waitForRequest(correction)
  await button(page, '修改并重新提交').tap()
  await tap(page, '确定')
  // The request must be in the hold before the network goes. Released offline, it then fails on
  // its way, and `isLost` listens for that beforehand.
  await isOnItsWay
  await page.context().setOffline(true)
  const isLost = page.waitForEvent('requestfailed')
  release()
  await isLost
  await button(page, '返回').tap()
  await see(page, '当前信息未提交，是否继续退出？')
})

test('a correction whose look is lost after a step back goes out all the same', async () => {
  // Gives `goBack` a page of the app to return to.
  const page = await app.open({ path: '/my', as: 'linzhixia' })
  await open(page, '/my/apply/0/0/edit/9101/9601/10307')
  await page.getByLabel('企业名称').fill('青屿潮汐能源有限公司')
  await settle(page)
  const look = /FlowProcess\/GetState\?/
  const release = await hold(page, look)
  const isOnItsWay = page.waitForRequest(look)
  await button(page, '修改并重新提交').tap()
  await tap(page, '确定')
  await isOnItsWay
  await page.goBack()
  await page.context().setOffline(true)
  const isLost = page.waitForEvent('requestfailed')
  release()
  await isLost
  await page.context().setOffline(false)
  // The form is gone by now, so the app itself has to repeat the look and send the correction
  // after it.
  await hear(page, '操作成功!')
})
