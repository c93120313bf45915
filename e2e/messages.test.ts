/*
 * Plays people at a phone who read messages in the app, from the dot on the home screen through
 * the scenes and their lists to the record that a message opens. The tests share one app: it opens
 * pages, either signed in by name or through the login form, and its park calls change how the
 * server behaves, such as letting a request fail. Messages are counted among visible elements, so
 * what lies hidden beneath the page in front doesn't count. Numbers that follow an answer of the
 * server are polled.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { type App, useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, move, open, see, seeExactly, settle, shown, tap } from './steps'

const app = useApp()

/** A sign-in stores which kinds of messages are pushed to the phone. */
async function openAs(app: App, name: string) {
  const page = await app.open({ path: '/login' })
  await signIn(page, name)
  await arrive(page, '/index')
  // Having arrived at /index doesn't prove that the two entries are stored, so this polls until
  // both hold something.
  await page.waitForFunction(() => localStorage.getItem('allscenesIDS') && localStorage.getItem('ParkID'))
  return page
}

const back = (page: Page) => button(page, '返回').tap()
const bell = (page: Page) => button(page, '消息')
/**
 * Takes a locator instead of the page, as both the bell and a notice on the home screen can carry
 * a dot.
 */
const dots = (within: ReturnType<typeof bell>) => within.locator('.adm-badge-dot')
const messages = (page: Page) => page.locator('.message').filter({ visible: true })
const message = (page: Page, text: string) => messages(page).filter({ hasText: text })
const unread = (page: Page) => messages(page).getByRole('img', { name: '未读' })
const scene = (page: Page, name: string) =>
  page.locator('.message-scenes .row').filter({ visible: true }).filter({ hasText: name })
/**
 * Evaluating needs a single match: two visible page bodies at once would make Playwright throw
 * instead of measuring the wrong one.
 */
const place = (page: Page) =>
  page
    .locator('.page-body')
    .filter({ visible: true })
    .evaluate(body => body.scrollTop)

test('an answer to a comment reaches its author, who answers in the circle; the dots go when it is read', async () => {
  const post = '/discover/0/circleDetail/101/topic/920'
  const friend = await app.open({ path: post, as: 'zhouyuan' })
  await tap(friend, '膝盖也谢谢你。')
  await button(friend, '回复...').tap()
  await friend.locator('input:focus').fill('下次一起跑')
  await button(friend, '发布').tap()
  await hear(friend, '回复成功')

  const page = await openAs(app, 'hanruotang')
  // The dot has to be seen first. Without this, the count of zero at the end would also hold if no
  // dot had ever come.
  await dots(bell(page)).waitFor()
  await bell(page).tap()
  await see(page, /^您有1条新消息$/)
  await scene(page, '互动消息').tap()
  await message(page, '屿安回复了您的评论').getByRole('button', { name: '屿安回复了您的评论' }).tap()
  await see(page, '膝盖谢谢园区')
  // The record opens beneath the address of its list, so a step back leads to that list. The query
  // behind the question mark is left open.
  expect(await page.evaluate(() => location.hash)).toContain('/index/notification/list/12/topic/920/101?')
  await button(page, '请输入您的评论').tap()
  await page.locator('input:focus').fill('周六早上见')
  await button(page, '发布').tap()
  await hear(page, '评论成功')

  await back(page)
  await message(page, '屿安回复了您的评论').waitFor()
  // The list can be back before its marks have changed, hence the poll instead of one count.
  await expect.poll(() => unread(page).count()).toBe(0)
  await back(page)
  await see(page, /^您有0条新消息$/)
  await back(page)
  await expect.poll(() => dots(bell(page)).count()).toBe(0)
  await open(page, post)
  await see(page, '周六早上见')
})

test('of 20 messages each opens its record, a deleted one leaves the others in place, and all can be marked as read', async () => {
  await app.park('staff', { route: '受理' })
  const page = await openAs(app, 'jiangyubai')
  await bell(page).tap()
  await see(page, /^您有5条新消息$/)
  await scene(page, '服务通知').tap()
  await page.getByRole('button', { name: '您的申请有新进展' }).tap()
  await see(page, '窗户关不严')
  await back(page)
  await page.getByRole('button', { name: '您的企业认证被退回' }).filter({ visible: true }).tap()
  await see(page, '证明材料不清晰，请重新上传工牌或在职证明')
  await arriveAtCertification(page)
  await back(page)

  // Five were new and two of them have been opened, so three remain.
  await expect.poll(() => unread(page).count()).toBe(3)
  await messages(page).last().scrollIntoViewIfNeeded()
  await expect.poll(() => messages(page).count()).toBe(20)
  // The locator is resolved anew: scrolling to the last message brought more of them, and this
  // goes to the one that is last now.
  await messages(page).last().scrollIntoViewIfNeeded()
  await settle(page)
  const before = await place(page)
  // The box is relative to the viewport, so it is measured after the scrolling has settled. The
  // finger then goes from 20 pixels inside the right edge to 40 pixels behind the left one: at x =
  // 0 and a width of 360, from 340 to 40. That uncovers the button for deleting.
  const { x, y, width } = (await messages(page).last().locator('article').boundingBox())!
  await move(page, [
    [x + width - 20, y + 20],
    [x + 40, y + 20],
  ])
  await messages(page).last().getByRole('button', { name: '删除' }).tap()
  await seeExactly(page, '确定删除？')
  await button(page, '确认').tap()
  await hear(page, '已删除')
  await expect.poll(() => messages(page).count()).toBe(19)
  // The list has become shorter by a row, which may shift its end, so a small difference is fine.
  // A jump back to the top of a long list isn't.
  expect(Math.abs((await place(page)) - before)).toBeLessThan(200)

  await button(page, '全部已读').tap()
  await see(page, '确定要将全部消息标为已读吗？')
  await button(page, '确定').tap()
  await expect.poll(() => unread(page).count()).toBe(0)
  expect(await messages(page).count()).toBe(19)
  await back(page)
  await see(page, /^您有0条新消息$/)
})

/**
 * The test above may use this constant although it is declared later, because test bodies run
 * after the whole module has been evaluated.
 */
const arriveAtCertification = (page: Page) =>
  page.waitForFunction(() => location.hash.includes('/member/slider?ID=4005&'))

test('a message that the phone opens shows its own record, also above that of another one', async () => {
  const path = '/index/notification/list/3/activity/slider'
  const page = await app.open({ path: `${path}?ID=1`, as: 'linzhixia' })
  await see(page, '青屿湾冬季产业沙龙')
  // Just the ID differs from the page beneath, so a page that kept its first record would still
  // show the old title.
  await open(page, `${path}?ID=3`)
  await see(page, '加计扣除专题辅导')
})

test('a message whose address nobody knows says so', async () => {
  const page = await app.open({ path: '/index/notification/list/3/future/slider?ID=7', as: 'linzhixia' })
  await see(page, '页面读取失败!')
  await back(page)
  await see(page, '邀请您聊聊园区的夜间照明')
})

test("a message opens also when it can't be marked as read, and the list keeps quiet about it", async () => {
  const page = await app.open({ path: '/index/notification/list/3', as: 'linzhixia' })
  // Without a number of times the failure lasts for the whole test. Opening a message has to hide
  // it, while marking all as read has to tell it.
  await app.park('fail', { match: 'Notification/Index/Read', status: 500, errmsg: '系统繁忙' })
  // Its text opens it as its title does, though it isn't the text that takes the tap.
  await shown(page, '只有一个问题，大约需要一分钟。').tap({ force: true })
  await see(page, '1.请写下您的建议')
  await back(page)
  await expect.poll(() => unread(page).count()).toBe(2)
  expect(await page.getByText('加载失败').count()).toBe(0)
  await button(page, '全部已读').tap()
  await button(page, '确定').tap()
  await hear(page, '系统繁忙')
  expect(await unread(page).count()).toBe(2)
})

test('notices are those that a search has found, and one that was opened loses its dot on the home screen', async () => {
  const page = await app.open({ as: 'linzhixia' })
  const notice = page.locator('.home-notice').filter({ hasText: '停水检修' }).first()
  // Being in the DOM is enough here, which is also what the count at the end looks at.
  await dots(notice).waitFor({ state: 'attached' })
  await button(page, '搜索').tap()
  const search = page.getByPlaceholder('搜索').filter({ visible: true })
  await search.fill('停水')
  await search.press('Enter')
  await page
    .locator('.search-section')
    .filter({ has: page.getByRole('heading', { name: '通知', exact: true }) })
    .getByText('更多')
    .tap()
  await see(page, '查看详情')
  expect(await messages(page).count()).toBe(1)
  await page.getByRole('button', { name: '关于 12 月 26 日 B 座停水检修的通知' }).filter({ visible: true }).tap()
  await see(page, '请提前储水')
  await seeExactly(page, '通告详情')
  // The three steps lead from the notice to the notices found, to the search and to the home
  // screen.
  await back(page)
  await back(page)
  await back(page)
  await expect.poll(() => dots(notice).count()).toBe(0)
})

test('a question or a picture above all pages goes when the phone opens a message, and does nothing', async () => {
  const message = '/index/notification/list/3/activity/slider?ID=1'
  const page = await app.open({ path: '/my/setting', as: 'linzhixia' })
  await tap(page, '清除缓存')
  const question = page.getByText('确认清除缓存吗?')
  await question.waitFor()
  await open(page, message)
  await see(page, '青屿湾冬季产业沙龙')
  await question.waitFor({ state: 'detached' })
  // One step has to be enough. An entry that the question left in the history would keep this from
  // reaching the settings.
  await page.goBack()
  await arrive(page, '/my/setting')

  await open(page, '/discover/0/topic/945')
  await page.getByLabel('查看第1张图片').first().tap()
  const picture = page.locator('.viewer')
  await picture.waitFor()
  await open(page, message)
  await picture.waitFor({ state: 'detached' })
  await page.goBack()
  await arrive(page, '/discover/0/topic/945')

  // A choice belongs to its page, and waits there.
  await open(page, '/discover/0')
  await tap(page, '全部动态')
  const choice = page.getByText('我关注的', { exact: true })
  await choice.waitFor()
  await open(page, '/discover/0/login')
  await choice.waitFor({ state: 'hidden' })
  await page.goBack()
  await choice.waitFor()
})
