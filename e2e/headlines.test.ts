/*
 * Follows headlines and their comments through reading, writing, liking, answering, sharing and
 * keeping, with one or two people at a time. The tests share the steps that open the headline and
 * that publish a text, while the phone around the page is simulated and records the calls made to
 * it. Refused and delayed answers show that a typed text is lost neither by an error nor by a
 * sign-in, nor by a reply that belongs to another comment.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import { button, hear, hold, see, tap } from './steps'

const app = useApp()

const HEADLINE = '园区与三所高校共建实习基地'
/**
 * If the image ran its handler, the title of the page would change, and a test looks for that. The
 * bold text and the link are there to show what of the markup may remain.
 */
const MARKUP =
  '<img src="data:image/png,x" onerror="document.title=\'taken over\'"><b>报名</b>在哪里？<a href="https://park.example/">这里吗</a>'

/**
 * Waits for the number of views, which shows that the headline has loaded. The number fits a visit
 * that no other has raised before.
 */
async function openHeadline(page: Page) {
  await page.getByRole('button', { name: HEADLINE }).tap()
  await see(page, '931人浏览')
}

/**
 * The tap on the button named `field` opens the line to type and focuses it. The text goes to
 * whatever input has the focus, so comments and replies can share this step.
 */
async function write(page: Page, field: string, text: string) {
  await button(page, field).tap()
  await page.locator('input:focus').fill(text)
  await button(page, '发布').tap()
}

test('a comment is read harmlessly, liked, answered and deleted, and all counts follow', async () => {
  const writer = await app.open({ path: '/discover/2', as: 'zhouyuan' })
  const reader = await app.open({ path: '/discover/2', as: 'shenshuhe' })
  await openHeadline(writer)
  await write(writer, '请输入您的评论', MARKUP)
  await hear(writer, '评论成功')
  await see(writer, '1人回复')
  await button(writer, '评论 1').waitFor()
  // The button shows its prompt again and not the text, so the line to type is closed and emptied.
  await button(writer, '请输入您的评论').waitFor()

  // Doesn't use `openHeadline`, because the writer's visit has already raised the number that it
  // waits for.
  await reader.getByRole('button', { name: HEADLINE }).tap()
  await see(reader, '报名在哪里？')
  expect(await reader.locator('[onerror]').count()).toBe(0)
  expect(await reader.title()).not.toContain('taken over')
  await reader.getByText('这里吗').tap()
  // A link in a comment has to go to the phone, which opens it outside, and must not replace the
  // app.
  await reader.waitForFunction(() => window.phone.calls.some(({ name }) => name === 'openUrlBrowser'))
  // The first is that of the comment, the second that of the headline.
  await button(reader, '点赞 0').first().tap()
  await button(reader, '点赞 1').waitFor()
  // The menu that offers to delete belongs to one's own comments, so the reader finds none.
  expect(await button(reader, '更多操作').count()).toBe(0)
  await button(reader, '刚刚 · 回复').tap()
  await see(reader, '暂无评论')
  await write(reader, '回复...', '在“服务”里登记')
  await hear(reader, '回复成功')
  await reader.getByText('在“服务”里登记').filter({ visible: true }).last().waitFor()
  await button(reader, '返回').last().tap()
  await see(reader, '-查看全部回复 1 条')

  await button(writer, '返回').tap()
  // Both have opened it.
  await see(writer, '933浏览')
  await writer.getByRole('button', { name: HEADLINE }).tap()
  await button(writer, '点赞 1').waitFor()
  await see(writer, '在“服务”里登记')
  await button(writer, '更多操作').tap()
  await tap(writer, '删除')
  await tap(writer, '确定')
  // The answer goes with its comment, and the counts at the head, on the button and in the list
  // all return to 0.
  await see(writer, '0人回复')
  await button(writer, '评论 0').waitFor()
  await button(writer, '返回').tap()
  await writer
    .getByRole('button', { name: `${HEADLINE}，首批岗位一百二十个 动态资讯` })
    .getByText('0评论')
    .waitFor()
  await Promise.all([writer.close(), reader.close()])
})

test('a refused comment keeps its text, and the line to type stands on the iOS keyboard', async () => {
  const page = await app.open({ path: '/discover/2', as: 'zhouyuan', system: 'ios' })
  await openHeadline(page)
  await button(page, '请输入您的评论').tap()
  await page.evaluate(() => window.phone.raiseKeyboard(300))
  // The lower edge of the open line. It is 0 while the line isn't drawn, so the poll simply goes
  // on.
  const foot = async () => {
    const { y = 0, height = 0 } = (await page.locator('.composer.is-open').boundingBox()) ?? {}
    return y + height
  }
  // The screen is 844 high and the keyboard takes 300, so the line has to end at 544, right on top
  // of the keyboard.
  await expect.poll(foot).toBe(844 - 300)
  await button(page, '发布').tap()
  await hear(page, '评论内容不能为空')
  // 301 characters go in and 300 remain: the input cuts at the limit.
  await page.locator('input:focus').fill('长'.repeat(301))
  expect(await page.locator('input:focus').inputValue()).toHaveLength(300)

  await page.locator('input:focus').fill('第一次')
  await app.park('fail', { match: 'Interactive/Topic/Post', errmsg: '评论含有敏感词', times: 1 })
  await button(page, '发布').tap()
  await hear(page, '评论含有敏感词')
  expect(await page.locator('input:focus').inputValue()).toBe('第一次')
  // Publishes again without typing, which works because the refusal has left the text in place.
  await button(page, '发布').tap()
  await see(page, '1人回复')
  await page.waitForFunction(() => window.setHeightFooter === null)
  await page.close()
})

test('signed out, somebody shares a headline, and keeps it after signing in beneath it', async () => {
  const page = await app.open({ phone: { answers: { share: { resolve: 'weixin' } } } })
  await see(page, '元旦假期园区班车')
  await button(page, '更多微头条').tap()
  await openHeadline(page)
  await button(page, '分享').tap()
  await page.waitForFunction(() => window.phone.events.some(({ eventid }) => eventid === 'parkHeadlineWeChatShare'))
  expect(await page.evaluate(() => window.phone.calls.find(({ name }) => name === 'share')?.data)).toMatchObject({
    title: `${HEADLINE}，首批岗位一百二十个`,
    content: '岗位覆盖研发、设计、运营与行政，企业可在“服务”中登记需求。',
  })
  // Undefined until the app has reported the share, which may be after the phone has confirmed it,
  // hence the poll.
  const shared = async () => (await app.requests('Operation/Operation/Share'))[0]?.body
  await expect.poll(shared).toEqual({
    bindTableID: 510,
    bindTableName: 'STDArticle',
    ViewName: '资讯分享',
    ViewCode: 'Article_Share',
  })

  await button(page, '收藏').tap()
  await signIn(page, 'zhouyuan')
  await see(page, '931人浏览')
  // The first tap just led to the sign-in. The headline is still open afterwards, and keeping it
  // takes another tap.
  await button(page, '收藏').tap()
  await hear(page, '收藏成功')
  await button(page, '已收藏').waitFor()
  await page.reload()
  await button(page, '已收藏').waitFor()
  await page.close()
})

test('an answer to a comment outlives the sign-in that it needs', async () => {
  const page = await app.open({ path: '/discover/2/articleDetail/505', system: 'ios' })
  await page.getByText('共读会需要提前报名吗？').tap()
  await write(page, '回复...', '不用，直接来')
  await signIn(page, 'zhouyuan')
  await page.getByText('共读会需要提前报名吗？').first().tap()
  // The text typed before the sign-in stands on the button in place of its prompt, so it can be
  // published without typing it again.
  await button(page, '不用，直接来').waitFor()
  await button(page, '发布').tap()
  await hear(page, '回复成功')
  await button(page, '更多操作').waitFor()
  await page.close()
})

test('a reply that takes its time leaves alone what is typed for another comment', async () => {
  const page = await app.open({ path: '/discover/2/articleDetail/501', as: 'zhouyuan' })
  const open = (comment: string) => page.locator('.comment-row-text').getByText(comment).first().tap()
  await open('这个真的方便')
  await see(page, '建议收到')
  // Keeps the reply on its way until another comment is open and half a sentence is typed there.
  const answer = await hold(page, /Interactive\/TopicPost\/Post/)
  await write(page, '回复...', '同意')
  await page.goBack()
  await page.locator('.reply-sheet').waitFor({ state: 'hidden' })
  await open('恭喜青屿湾')
  await button(page, '回复...').tap()
  await page.locator('input:focus').fill('写了一半')
  answer()
  await hear(page, '回复成功')
  expect(await page.locator('input:focus').inputValue()).toBe('写了一半')
  // The late answer must not put the replies of the first comment into the sheet of the second.
  expect(await page.locator('.reply-sheet').getByText('建议收到').count()).toBe(0)
  await page.close()
})
