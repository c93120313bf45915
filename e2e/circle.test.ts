/*
 * Drives the app through the feed of posts and its circles: liking and following, joining and
 * leaving, publishing with and without a circle, signing in on the way, and searching. The tests
 * open their pages through the shared `app`, as a named account or signed out, act by what is
 * visible, and compare the screen with the requests that the server has received. Faults are set
 * through `app.park` before the action that is to meet them. `hold` keeps matching requests back
 * until the function it returns is called, which makes the states in between observable.
 */
import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { Topic } from '../src/services/interactive'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, hold, reach, see, seeExactly, settle, shown, tap, tapTwice } from './steps'

const app = useApp()

/**
 * A page that lies beneath another stays in the document with its posts, so the hidden ones have
 * to be left out.
 */
const posts = (page: Page) => page.locator('.post').filter({ visible: true })
const texts = (page: Page) => page.locator('.post-text').filter({ visible: true }).allInnerTexts()
/**
 * A circle stands as a row in the full list and as a card among the hot ones; both count as its
 * row here.
 */
const row = (page: Page, name: string) =>
  page.locator('.circle-row, .hot-circle').filter({ hasText: name, visible: true })
/** Opens one of the circles that are listed. */
async function enter(page: Page, name: string) {
  // The name picks the button that opens the circle, as the same row also holds the one for
  // joining.
  await row(page, name).getByRole('button', { name }).tap()
  await see(page, '/ 成员')
}

/** Scrolls on until so many posts are there. */
async function scrollTo(page: Page, count: number) {
  // Scrolling happens once per call, and then the wait begins. Callers therefore go up by five
  // posts at a time; a larger jump could wait for posts that nothing asks for.
  await posts(page).last().scrollIntoViewIfNeeded()
  await page.waitForFunction(count => document.querySelectorAll('.layer:not([inert]) .post').length >= count, count)
}

/**
 * The file is handed over from memory under its own name. The path is relative, so the tests have
 * to run from the root of the project.
 */
const picture = (name: string) => ({
  name: `${name}.svg`,
  mimeType: 'image/svg+xml',
  buffer: readFileSync(`dev/server/pictures/${name}.svg`),
})

test('the 15th post of the feed is liked in its place, and its author followed', async () => {
  const page = await app.open({ path: '/index', as: 'zhouyuan' })
  await button(page, '发现').tap()
  await see(page, '七点的滨水步道')
  await scrollTo(page, 10)
  await scrollTo(page, 15)
  // `nth` counts from 0, so 14 is the 15th post. The locator looks it up anew at each use, which
  // is why nothing may be inserted above it meanwhile.
  const post = posts(page).nth(14)
  await reach(page, post.getByRole('button', { name: /^点赞/ }))
  // A post that has gone has no box. Infinity then makes the difference below Infinity or NaN, and
  // both fail the comparison instead of passing as "not moved".
  const place = async () => (await post.boundingBox())?.y ?? Infinity
  const before = await place()
  await app.park('fail', { match: 'Interactive/Follow/Follow', errmsg: '系统繁忙', times: 1 })
  await post.getByRole('button', { name: /^点赞/ }).tap()
  await hear(page, '系统繁忙')
  // The refused like has to be taken back before the next try, or the second tap would undo it.
  await post.getByRole('button', { name: /^点赞/, pressed: false }).waitFor()
  // While the message lies above the mark, a tap would scroll the feed.
  await page.locator('.adm-toast-main').waitFor({ state: 'hidden' })
  // The mark turns before the server has heard of it.
  const letLike = await hold(page, /Interactive\/Follow\/Follow/)
  await post.getByRole('button', { name: /^点赞/ }).tap()
  await post.getByRole('button', { name: /^点赞/, pressed: true }).waitFor()
  letLike()
  // Two requests: the one refused above and the one just let go. The author is followed further
  // down, after this count.
  await expect.poll(() => app.requests('Interactive/Follow/Follow')).toHaveLength(2)
  await post.getByRole('button', { name: /^点赞/, pressed: true }).waitFor()
  // Late pictures may push it on a little.
  expect(Math.abs((await place()) - before)).toBeLessThan(100)
  const author = await post.locator('.item-title').innerText()
  await post.getByRole('button', { name: '关注', exact: true }).tap()
  await post.getByRole('button', { name: '已关注' }).waitFor()

  for (const count of [20, 25, 30, 35, 40, 45]) await scrollTo(page, count)
  // The set drops repeats, so a portion of the feed that came twice in place of another would
  // leave fewer than 45 texts.
  expect(new Set(await texts(page)).size).toBe(45)
  await page.locator('.list-view-end').waitFor({ state: 'detached' })

  await button(page, '全部动态').tap()
  await tap(page, '我关注的')
  await button(page, '我关注的').waitFor()
  await posts(page).first().waitFor()
  // The wait above is also met by a post that still stands there from the whole feed, so the names
  // are read after the page has come to rest.
  await settle(page)
  const authors = await posts(page).locator('.item-title').allInnerTexts()
  expect(new Set(authors)).toContain(author)
  // Whom somebody has followed before.
  expect(new Set(authors).size).toBeLessThanOrEqual(2)
  expect(authors).not.toContain('屿安')
  await page.close()
})

test('a second tap on joining is refused, and the circle counts one member more', async () => {
  const page = await app.open({ path: '/discover/0', as: 'zhouyuan' })
  await button(page, '更多热门话题').tap()
  await row(page, '食堂今天吃什么').waitFor()
  await page.locator('.circle-row').last().scrollIntoViewIfNeeded()
  const circle = row(page, '绿植交换')
  await circle.scrollIntoViewIfNeeded()
  // Text like "成员 12" gives 12, and the poll below then waits for "13". Without a match this is
  // NaN, and the poll fails.
  const members = Number(/成员 (\d+)/.exec(await circle.innerText())?.[1])
  // The first request is kept under way so that the second tap surely falls into it.
  const letJoin = await hold(page, /Index\/Join/)
  await tapTwice(circle.getByRole('button', { name: '参与', exact: true }))
  await hear(page, '操作太频繁啦，请稍后重试~')
  // The button has turned although the server has not received the request yet.
  await circle.getByRole('button', { name: '已参与' }).waitFor()
  letJoin()
  await expect.poll(async () => /成员 (\d+)/.exec(await circle.innerText())?.[1]).toBe(String(members + 1))
  expect((await app.requests()).filter(({ path }) => path.startsWith('Circle/Index/Join'))).toHaveLength(1)
  await enter(page, '绿植交换')
  await seeExactly(page, `${members + 1} / 成员`)
  await button(page, '发表动态').waitFor()
  // Also when the list of members can't be read anew.
  await app.park('fail', { match: 'Contact/Index/GetContact' })
  await button(page, '已参与').tap()
  await button(page, '确定').tap()
  await seeExactly(page, `${members} / 成员`)
  await button(page, '参与').waitFor()
  // `count` does not wait, so it has to follow the line above, which shows that leaving has taken
  // effect.
  expect(await button(page, '发表动态').count()).toBe(0)
  await page.close()
})

test('a member publishes two lines and two pictures into a circle', async () => {
  const page = await app.open({ path: '/discover/0', as: 'zhouyuan' })
  await enter(page, '午休咖啡角')
  await button(page, '发表动态').tap()
  await seeExactly(page, '午休咖啡角')
  await button(page, '确定发布').tap()
  await hear(page, '帖子内容不能为空')
  // The line break and the tag are there to show that the text comes back on the page exactly as
  // typed.
  await page.getByPlaceholder('写些什么和大家分享...').fill('新豆子两包\n<b>自取</b>')
  await page.locator('input[type=file]').setInputFiles([picture('room-lounge'), picture('valley')])
  // The pictures are bound only after the page has closed.
  const letBind = await hold(page, /Picture\/Post/)
  // The first post is refused once; the second tap sends the same form again without anything
  // being filled in anew.
  await app.park('fail', { match: 'Interactive/Topic/Post', errmsg: '内容含有敏感词', times: 1 })
  await button(page, '确定发布').tap()
  await hear(page, '内容含有敏感词')
  await button(page, '确定发布').tap()
  await hear(page, '提交成功')
  await posts(page).filter({ hasText: '新豆子两包' }).waitFor()
  const post = posts(page).first()
  expect(await post.locator('.post-text').innerText()).toBe('新豆子两包\n<b>自取</b>')
  // Released after the text of the post has been checked, so the post is known to appear before
  // its pictures are bound.
  letBind()
  await post.locator('.post-pictures img').nth(1).waitFor()
  // The refused attempt is recorded too, so the last request is the one that counts. In it the
  // line break has become a tag.
  const [sent] = (await app.requests<Topic>('Interactive/Topic/Post')).slice(-1)
  expect(sent?.body).toMatchObject({
    BindTableValue: '午休咖啡角',
    ContentHTML: '新豆子两包<br><b>自取</b>',
    CompanyName: '青屿澄衡数字科技（集团）股份有限公司',
    Inputer: '屿安',
  })

  // Another account sees the post as well, so it does not merely stand in the page of its author.
  const other = await app.open({ path: '/discover/0', as: 'shenshuhe' })
  await see(other, '新豆子两包')
  await Promise.all([page.close(), other.close()])
})

/** Writes a post above the feed and opens the picker. */
async function writePost(page: Page, text: string) {
  await button(page, '发表动态').tap()
  // The first of the circles that the person has joined.
  await page.locator('.row').filter({ hasText: '同步至滨水晨跑打卡' }).waitFor()
  await page.getByPlaceholder('写些什么和大家分享...').fill(text)
  await page.locator('.row').filter({ hasText: '同步至' }).tap()
}

async function publish(page: Page) {
  await tap(page, '确定')
  // The picker has to be gone before the form beneath it can be tapped.
  await page.locator('.select-circle').waitFor({ state: 'hidden' })
  await button(page, '确定发布').tap()
  await hear(page, '提交成功')
  // This takes the first post on record, so a test may publish just once through this function.
  const [sent] = await app.requests<Topic>('Interactive/Topic/Post')
  return sent?.body
}

test('a post goes to the circle that is picked', async () => {
  const page = await app.open({ path: '/discover/0', as: 'linzhixia' })
  await writePost(page, '今天换一家')
  await see(page, '湖边摄影社')
  // The back key closes the picker and not the page.
  await page.goBack()
  await page.locator('.select-circle').waitFor({ state: 'hidden' })
  await page.locator('.row').filter({ hasText: '同步至' }).tap()
  await page.getByPlaceholder('搜索').filter({ visible: true }).fill('食堂')
  // The other circle leaving the list shows that the search has taken effect before a result is
  // tapped.
  await shown(page, '湖边摄影社').waitFor({ state: 'hidden' })
  await tap(page, '食堂今天吃什么')
  expect(await publish(page)).toMatchObject({ BindTableID: 104, BindTableValue: '食堂今天吃什么' })
  await posts(page).filter({ hasText: '今天换一家' }).waitFor()
  await button(page, '更多热门话题').tap()
  await enter(page, '食堂今天吃什么')
  await see(page, '今天换一家')
  await page.close()
})

test('a post without a circle stands in the feed alone', async () => {
  const page = await app.open({ path: '/discover/0', as: 'linzhixia' })
  await writePost(page, '没有话题的一句话')
  await tap(page, '不选择话题')
  // The field has to be absent altogether, not merely empty.
  expect(await publish(page)).not.toHaveProperty('BindTableID')
  await posts(page).filter({ hasText: '没有话题的一句话' }).waitFor()
  // This is the circle that the form had preset, so a choice that was not cleared would show up
  // here. The wait for a known post comes first because `count` does not wait.
  await enter(page, '滨水晨跑打卡')
  await see(page, '七点的滨水步道')
  expect(await shown(page, '没有话题的一句话').count()).toBe(0)
  await page.close()
})

test('signing in beneath the feed leads back to the same place', async () => {
  const page = await app.open({ path: '/discover/0' })
  await see(page, '七点的滨水步道')
  const circle = row(page, '午休咖啡角')
  await circle.getByRole('button', { name: '去参与' }).tap()
  await arrive(page, '/discover/0/login')
  await signIn(page, 'staff15')
  await arrive(page, '/discover/0')
  // Signing in does not carry out the interrupted joining; the button still offers it and is
  // tapped again.
  await circle.getByRole('button', { name: '去参与' }).tap()
  await circle.getByRole('button', { name: '已参与' }).waitFor()
  await page.close()
})

test('a search shows only circles with its word, also after one of them has been joined', async () => {
  const page = await app.open({ path: '/index', as: 'staff15' })
  await button(page, '搜索').tap()
  await page.getByPlaceholder('搜索').filter({ visible: true }).fill('咖啡')
  await page.keyboard.press('Enter')
  await button(page, '更多话题').tap()
  const circle = row(page, '午休咖啡角')
  await circle.getByRole('button', { name: '参与', exact: true }).tap()
  await circle.getByRole('button', { name: '已参与' }).waitFor()
  // Joining must not bring back circles without the word. Hidden rows are counted too.
  expect(await page.locator('.circle-row').count()).toBe(1)
  await page.close()
})
