/*
 * Checks the list of colleagues: its order and headings, searching and calling, the retry after a
 * failed search, who may see whom, and the time it takes to draw a long list. The tests share one
 * `app`, and the server is reset before each of them. Most checks compare the visible names with
 * the number of requests for colleagues, because several rules are about not asking the server at
 * all.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import { useApp } from './phone'
import { button, costOf, open, see, seeExactly, tap } from './steps'

const app = useApp()
// Faults and changes made by one test must not reach the next.
beforeEach(() => app.park('reset', {}))

const search = (page: Page) => page.getByPlaceholder('搜索').filter({ visible: true })
const names = (page: Page) => page.locator('.contact-row .card-name').filter({ visible: true })

/** Headings and names as they stand below one another. */
const listed = async (page: Page) =>
  (await page.locator('.contact-initial, .contact-row .card-name').allInnerTexts()).join(' ')

test('colleagues stand under the first letters of their names, and one is found and called', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  await open(page, '/service')
  await tap(page, '通讯录')
  await seeExactly(page, 'Amy')
  // The beginning is checked here and the end after scrolling, where the names under # come last.
  expect(await listed(page)).toMatch(/^A Amy C .* O 欧阳靖 P /)
  await page
    .locator('.page-body')
    .last()
    .evaluate(body => body.scrollTo(0, body.scrollHeight))
  await seeExactly(page, '小舟')
  expect(await listed(page)).toMatch(/ # 小舟$/)

  await search(page).fill('欧 阳')
  await expect.poll(() => names(page).allInnerTexts()).toEqual(['欧阳靖'])
  // The count is kept to show later that the next search made no request.
  const { length } = await app.requests('Member/Index/GetCertifyPaged')
  // This differs from the search before in its blanks alone, which do not count, so the result at
  // hand has to serve.
  await search(page).fill('欧阳 ')
  await tap(page, '欧阳靖')
  await see(page, 'late1@example.com')
  await button(page, '打电话').tap()
  await button(page, '确认').tap()
  // The page hands the call to the phone, which records it; nothing is dialled.
  await page.waitForFunction(() => window.phone.calls.some(({ name }) => name === 'tel'))
  expect(await app.requests('Member/Index/GetCertifyPaged')).toHaveLength(length)
  await page.close()
})

test('a search that has failed is made again', async () => {
  const page = await app.open({ path: '/index/contact', as: 'zhouyuan' })
  await seeExactly(page, 'Amy')
  // An empty result comes first, so that the failure below cannot be mistaken for it.
  await search(page).fill('没有这个人')
  await see(page, '暂无数据')
  await app.park('fail', { match: 'Member/Index/GetCertifyPaged', times: 1, errmsg: '服务器繁忙' })
  await search(page).fill('欧阳')
  await see(page, '服务器繁忙')
  // The word stays in the field, and loading again repeats the search for it.
  await button(page, '重新加载').tap()
  await seeExactly(page, '欧阳靖')
  await page.close()
})

test('where somebody is not certified there are no colleagues, and nobody is asked for', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  // The park is read from the storage, so it is switched before the next address is opened.
  await page.evaluate(() => localStorage.setItem('ParkID', '2'))
  await open(page, '/service/contact')
  await see(page, '暂无数据')
  expect(await app.requests('Member/Index/GetCertifyPaged')).toEqual([])

  // An address may name the card of anybody.
  await open(page, '/my/contact/contactDetail/4006')
  await see(page, '通讯录中没有此联系人')
  // Back in the first park the same card meets another refusal: it is withheld and not just
  // missing from the list.
  await page.evaluate(() => localStorage.setItem('ParkID', '1'))
  await open(page, '/index/contact/contactDetail/4006')
  await see(page, '没有权限')
  await page.close()
})

test('opening a list of 2000 takes hardly longer than one of 50', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  // The remainder picks the surname: ID 1 gives 白, ID 6 gives 安. The wait for 安 below thus needs
  // at least six colleagues.
  const colleague = (ID: number) => ({
    ID,
    ParkID: 1,
    Account: { ID, RealName: `${'安白陈丁方高'.charAt(ID % 6)}同事${ID}` },
  })
  const openList = async (count: number) => {
    // The answer is made up on the spot, so the server's own work on 2000 people does not enter
    // the measurement.
    await page.route(/GetCertifyPaged/, route =>
      route.fulfill({
        json: { Items: Array.from({ length: count }, (_, i) => colleague(i + 1)), CurrentPage: 1, TotalPages: 1 },
      }),
    )
    const cost = await costOf(page, async () => {
      await open(page, '/index/contact')
      await see(page, /^安同事/)
    })
    await page.unroute(/GetCertifyPaged/)
    await open(page, '/index')
    // The old rows have to be gone, or the next run would find its name at once and measure
    // nothing.
    await page.locator('.contact-row').first().waitFor({ state: 'detached' })
    return cost
  }
  // The first run also pays for what is loaded just once, so its cost is thrown away.
  await openList(50)
  const short = await openList(50)
  // Forty times the colleagues may cost less than twice as much, which rules out drawing all rows
  // at once.
  expect(await openList(2000)).toBeLessThan(2 * short)
  await page.close()
})
