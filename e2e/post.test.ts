/*
 * Plays readers and authors of circle posts and checks what a post goes through: comments,
 * replies, likes, favourites, sharing, reports and deletion. The tests act through buttons and
 * fields, wait for what the app shows in answer, and then compare what `app.requests` recorded
 * with what was entered. The helpers at the top look at visible elements, because a screen that
 * was left behind can still be in the document. Expected counts build on each other within a test,
 * so steps can't change places without changing the numbers.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Tipoff, TopicPost } from '../src/services/interactive'
import { useApp } from './phone'
import { arrive, button, enlarge, hear, move, open, reach, see, seeExactly, shown, tap } from './steps'

const app = useApp()

const FIRST = '七点的滨水步道'
/**
 * A locator looks again at every use, so an index such as `nth(11)` counts the posts visible at
 * that moment.
 */
const posts = (page: Page) => page.locator('.post').filter({ visible: true })
const post = (page: Page, text: string) => posts(page).filter({ hasText: text })
/** Opens a circle from the feed. */
async function openCircle(name: string) {
  const page = await app.open({ path: '/discover/0', as: 'zhouyuan' })
  await page.locator('.hot-circle').getByRole('button', { name }).tap()
  await see(page, '/ 成员')
  return page
}
/**
 * `evaluate` insists on a single match, so this fails if two page bodies are visible at once.
 */
const place = (page: Page) =>
  page
    .locator('.page-body')
    .filter({ visible: true })
    .evaluate(body => body.scrollTop)

/**
 * The tap has to leave an input focused, since that is how the text field is found. Nothing is
 * awaited after sending; the caller checks the new count.
 */
async function write(page: Page, field: string, text: string) {
  await button(page, field).tap()
  await page.locator('input:focus').fill(text)
  await button(page, '发布').tap()
}

/** The bar below a post: comments and likes. */
async function seeCounts(page: Page, comments: number, likes: number) {
  // Both counts are waited for, not read once, so a late update passes and a wrong number ends in
  // a timeout.
  await button(page, `评论 ${comments}`).waitFor()
  await page.locator('.composer').filter({ visible: true }).getByLabel(`点赞 ${likes}`).waitFor()
}

test('what happens on the 12th post of a circle shows in the circle, at the same place', async () => {
  const page = await openCircle('滨水晨跑打卡')
  await see(page, FIRST)
  // Indexes start at 0: this is the tenth post, and the twelfth is `nth(11)`. Scrolling here first
  // lets a list that loads as it goes get that far.
  await posts(page).nth(9).scrollIntoViewIfNeeded()
  const twelfth = posts(page).nth(11)
  await reach(page, twelfth.locator('.post-text'))
  // Compared again after coming back, so nothing may scroll the list between this line and the
  // tap.
  const before = await place(page)
  await twelfth.locator('.post-text').tap()
  await see(page, '同款，第三次就不磨了。')
  await seeCounts(page, 1, 2)

  await button(page, '请输入您的评论').tap()
  await button(page, '发布').tap()
  await hear(page, '评论内容不能为空')
  // One character more than the field takes: of the 201 only 200 may be left.
  await page.locator('input:focus').fill('长'.repeat(201))
  expect(await page.locator('input:focus').inputValue()).toHaveLength(200)
  await page.locator('input:focus').fill('<加油>')
  // The server says no without an error.
  await page.route(/TopicPost\/Post/, route => route.fulfill({ json: false }), { times: 1 })
  // The route above answers once with `false`, so this attempt fails and the next one gets through
  // to the server.
  await button(page, '发布').tap()
  await hear(page, '操作失败，请稍后重试')
  // The draft must survive the failure, either as the label of the closed bar or in an input that
  // kept its focus. It is sent next without being typed again.
  await button(page, '<加油>').or(page.locator('input:focus')).tap()
  await button(page, '发布').tap()
  await hear(page, '评论成功')
  await see(page, '<加油>')
  await seeCounts(page, 2, 2)

  await tap(page, '同款，第三次就不磨了。')
  await button(page, '发布').tap()
  await hear(page, '请输入回复内容！')
  await button(page, '回复...').tap()
  await page.locator('input:focus').fill('贴纸')
  await button(page, '清除').tap()
  // Clearing must not take the focus away, as both this check and the next `fill` find the field
  // by it.
  await expect.poll(() => page.locator('input:focus').inputValue()).toBe('')
  await page.locator('input:focus').fill('<贴个创可贴>')
  await button(page, '发布').tap()
  await hear(page, '回复成功')
  // The sheet and the post beneath it each have a way back; the last one in the document closes
  // the sheet.
  await button(page, '返回').last().tap()
  await page.locator('.reply-sheet').waitFor({ state: 'hidden' })
  // Neither its text nor that of the comment is taken for markup.
  await see(page, '屿安 ：<贴个创可贴>')
  await see(page, '-查看全部回复 1 条')
  // A reply counts as a comment: 1 at first, 2 with the comment, 3 now. The deletion further down
  // makes it 2 again, which the list must show as well.
  await seeCounts(page, 3, 2)
  const [comment, reply] = (await app.requests<TopicPost>('Interactive/TopicPost/Post')).map(({ body }) => body)
  // `toMatchObject` tells strings from numbers, so the comment carries '101' as text. The reply is
  // bound to what it answers instead, with `BindTableID` equal to `ReplyID`, and shares the
  // comment's `TopicID`.
  expect(comment).toMatchObject({ BindTableID: '101', ContentHTML: '<加油>', Inputer: '屿安' })
  expect(reply).toMatchObject({ BindTableID: reply?.ReplyID, ReplyPerson: '屿安', TopicID: comment?.TopicID })

  await page.locator('.composer').filter({ visible: true }).getByLabel('点赞 2').tap()
  await seeCounts(page, 3, 3)
  // The delete menu is for authors alone.
  expect(await button(page, '更多操作').count()).toBe(1)
  await button(page, '更多操作').tap()
  await tap(page, '删除')
  await tap(page, '确定')
  await hear(page, '删除成功')
  await seeCounts(page, 2, 3)

  await button(page, '返回').tap()
  await twelfth.getByLabel('评论 2').waitFor()
  await twelfth.getByLabel('点赞 3').waitFor()
  // Read once and compared to the pixel, so the list must already be back in place when its new
  // counts show.
  expect(await place(page)).toBe(before)
  await expect.poll(() => posts(page).count()).toBe(19)
  await page.close()
})

test("a post of another circle, opened from its author's home, has its own comments", async () => {
  const page = await openCircle('滨水晨跑打卡')
  const other = '给C座会展中心的年终展'
  await post(page, FIRST).getByRole('button', { name: '念初' }).tap()
  await see(page, '设计师，早起散步，拍湖边的光。')
  await post(page, other).locator('.post-text').tap()
  await see(page, '箭头再粗一点，老远就能看见。')
  await seeCounts(page, 1, 8)
  await write(page, '请输入您的评论', '很好找')
  await seeCounts(page, 2, 8)
  const [sent] = await app.requests<TopicPost>('Interactive/TopicPost/Post')
  // The same kind of request carries '101' when the post is opened from within the circle; from
  // the author's home it must go without.
  expect(sent?.body).not.toHaveProperty('BindTableID')
  await button(page, '返回').tap()
  await post(page, other).getByLabel('评论 2').waitFor()
  await button(page, '返回').tap()
  await seeExactly(page, '滨水晨跑打卡')
  await post(page, FIRST).getByLabel('评论 5').waitFor()
  // An empty list would give 0 too, so this means something only after the first post has been
  // found.
  expect(await post(page, other).count()).toBe(0)
  await page.close()
})

test('a kept post is looked through and shared, until its author deletes it', async () => {
  const page = await app.open({
    path: '/discover/0',
    as: 'zhouyuan',
    phone: { answers: { share: { resolve: 'weixin' } } },
  })
  await post(page, FIRST).locator('.post-text').tap()
  await button(page, '收藏').tap()
  await hear(page, '收藏成功')
  await button(page, '返回').tap()
  await button(page, '我的').tap()
  await tap(page, '我的收藏')
  await tap(page, '滨水晨跑打卡')

  await button(page, '查看第1张图片').tap()
  await see(page, '1 / 3')
  await move(page, [
    [320, 420],
    [60, 420],
  ])
  await see(page, '2 / 3')
  const picture = page.locator('.adm-image-viewer-image-wrapper').nth(1)
  // `boundingBox` gives null for an element that isn't visible; the width is then 0.
  const { width = 0 } = (await picture.boundingBox()) ?? {}
  await enlarge(page, picture, width)
  // Going back may close the viewer alone, since the post's own share button is tapped next.
  await page.goBack()
  await page.locator('.viewer').waitFor({ state: 'hidden' })

  await button(page, '分享').tap()
  await expect.poll(() => app.requests('Operation/Operation/Share')).toHaveLength(1)
  const [shared] = await app.requests('Operation/Operation/Share')
  expect(shared?.body).toMatchObject({ bindTableID: 101, ViewCode: 'Circle_Share' })
  // Zero holds at any earlier moment too, so this waits for the share to have been recorded.
  expect(await app.requests('MobileApi/AppLoyalty/ThirdShare')).toHaveLength(0)
  // The title takes at most 40 characters of the post. This text has 39 and therefore arrives
  // whole.
  expect(await page.evaluate(() => window.phone.calls.find(({ name }) => name === 'share')?.data)).toMatchObject({
    title: '七点的滨水步道，太阳刚好从两栋楼中间升起来。一圈四十分钟，还能赶上第一壶热茶。'.slice(0, 40),
  })
  await button(page, '返回').tap()
  await arrive(page, '/my/favorites')

  // The reader's page stays open on the favourites, so the post disappears behind their back and
  // the entry there can still be tapped.
  const author = await app.open({ path: '/my', as: 'sunianchu' })
  await author.getByRole('button', { name: '念初' }).tap()
  await author.getByRole('tab', { name: '6 动态' }).waitFor()
  await post(author, FIRST).getByRole('button', { name: '删除' }).tap()
  await tap(author, '确定')
  await author.getByRole('tab', { name: '5 动态' }).waitFor()
  await post(author, FIRST).waitFor({ state: 'detached' })
  await author.close()

  await tap(page, '滨水晨跑打卡')
  await see(page, '这条动态已被删除')
  await button(page, '返回').last().tap()
  await arrive(page, '/my/favorites')
  await page.close()
})

test('a post without a circle is kept under its beginning', async () => {
  const page = await app.open({ path: '/discover/0/topic/940', as: 'zhouyuan' })
  await button(page, '收藏').tap()
  await hear(page, '收藏成功')
  await open(page, '/my/favorites')
  // With no circle to name it, the entry goes by the post's text, where the test before found it
  // by the circle's name.
  await tap(page, '海岬智能装备新厂房今天封顶，谢谢园区一路帮忙。')
  await button(page, '查看第9张图片').waitFor()
  await page.close()
})

test('a report takes the post and its evidence along', async () => {
  const page = await app.open({ path: '/discover/0/topic/945/report', as: 'zhouyuan' })
  await page.getByPlaceholder('请填写举报原因').fill('广告')
  // The path is relative to the working directory, so the tests have to be started from the
  // project's root.
  const buffer = readFileSync('dev/server/pictures/park.svg')
  await page.locator('input[type=file]').setInputFiles({ name: 'a.svg', mimeType: 'image/svg+xml', buffer })
  await button(page, '提交').tap()
  await hear(page, '提交成功')
  await arrive(page, '/discover/0/topic/945')
  await see(page, FIRST)
  const [report] = await app.requests<Tipoff>('Interactive/Tipoff/Post')
  expect(report?.body).toMatchObject({ BindTableName: 'STDTopic', BindTableID: 945, ReasonValue: '广告', Source: 2 })
  // The picture is bound by a request of its own, which may come after the page has moved on.
  await expect.poll(() => app.requests('File/Picture/Post')).toHaveLength(1)
  const [evidence] = await app.requests<{ AddIDs: number[] }>('File/Picture/Post')
  expect(evidence?.body?.AddIDs).toHaveLength(1)
  await page.close()
})

test('signing in beneath a post leads back to it, whatever its address looks like', async () => {
  const page = await app.open({ path: '/index/notification/list/12/topic/945/101' })
  await see(page, FIRST)
  await seeCounts(page, 5, 16)
  await button(page, '关注').tap()
  await arrive(page, '/index/notification/list/12/topic/945/101/login')
  // The shorter address, without the last part, has to lead to the sign-in form as well.
  await open(page, '/index/notification/list/12/topic/945/login')
  await shown(page, '账号').waitFor()
  await page.close()
})
