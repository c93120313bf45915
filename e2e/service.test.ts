/*
 * Checks the service hall and what hangs on it: the pinned entries that the home screen shows,
 * what visitors and staff may open, the way to a running application, and what remains without the
 * server. Tests open their own pages and name the account they need. A change made in the hall is
 * followed through saving to the home screen, or to another page with the same account. Before
 * pinned entries are changed, the strip has to be complete and at rest.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { useApp } from './phone'
import { signIn } from './signIn'
import {
  answer,
  arrive,
  button,
  hash,
  hear,
  hold,
  move,
  open,
  see,
  settle,
  tap,
  tapPlaceTwice,
  tapTwice,
} from './steps'

const app = useApp()

const pinned = (page: Page) => page.locator('.hall-pinned .entry')
/**
 * Takes the texts of the moment without waiting, so the first look after a change has to be
 * polled.
 */
const names = (page: Page) => page.locator('.home-menus .entry').allTextContents()
/** Until the strip shows five pinned entries and the sign for more, which may be those of the last visit at first. */
async function seeStrip(page: Page) {
  await page.locator('.hall-strip-icons svg').nth(5).waitFor()
  await settle(page)
}

test('the home screen shows what was chosen in the hall, in its order', async () => {
  const page = await app.open({ as: 'linzhixia' })
  await tap(page, '服务')
  await seeStrip(page)
  await tap(page, '编辑')
  await pinned(page).filter({ hasText: '访客预约' }).tap()
  // Only the first attempt to save fails. The hall must stay in editing after it with the removal
  // of 访客预约 kept, as the next steps go on from there and the second save carries both changes.
  await app.park('fail', { match: 'UserProfile/Post', errmsg: '保存失败', times: 1 })
  await tap(page, '确定')
  await hear(page, '保存失败')
  await button(page, '添加优惠券').tap()
  await pinned(page).filter({ hasText: '优惠券' }).waitFor()
  // The library that lets them be dragged leaves its mark there.
  await page.waitForFunction(() =>
    Object.keys(document.querySelector('.hall-pinned') ?? {}).some(key => key.startsWith('Sortable')),
  )
  // The point is half-way across an entry but a fixed 24 pixels below its top: a box at x 100, y
  // 200 with a width of 60 gives [130, 224]. boundingBox() gives null for what isn't visible, so
  // the entry must be shown by then.
  const centre = async (index: number): Promise<[number, number]> => {
    const box = (await pinned(page).nth(index).boundingBox())!
    return [box.x + box.width / 2, box.y + 24]
  }
  // Until the row has come to rest.
  await pinned(page).last().tap({ trial: true })
  const last = (await pinned(page).count()) - 1
  const [x, y] = await centre(0)
  // Drags the entry added last to a point 20 pixels left of the first one's centre, so that it
  // lands before that one. With the first centre at x 60, the move ends at x 40.
  await move(page, [await centre(last), [x - 20, y]])
  await expect.poll(() => pinned(page).first().textContent()).toBe('优惠券')
  await tap(page, '确定')
  await button(page, '编辑').waitFor()

  await tap(page, '首页')
  await expect.poll(async () => (await names(page))[0]).toBe('优惠券')
  // A fresh start shows that the order was really saved and didn't just live in the running page.
  await page.reload()
  await expect.poll(async () => (await names(page))[0]).toBe('优惠券')
  expect(await names(page)).not.toContain('访客预约')
  await page.locator('.home-menus').getByText('优惠券').tap()
  await arrive(page, '/index/coupon')
  await see(page, '会议室预订满减券')
  await page.close()
})

test('a double tap counts once, and a choice that is saved late reaches the home screen', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await seeStrip(page)
  // The hall must still be in editing after the second tap, as the next step removes a pinned
  // entry.
  await tapPlaceTwice(button(page, '编辑'))
  await pinned(page).filter({ hasText: '工位预订' }).tap()
  // Held before the save is sent, so that the home screen is reached while the server's answer is
  // still open.
  const release = await hold(page, /UserProfile\/Post/)
  await tapTwice(button(page, '确定'))
  await tap(page, '首页')
  // The old first entry is still there while the save is open. Once it is released, 会议室预订 moves up
  // into the place of the removed 工位预订.
  await expect.poll(async () => (await names(page))[0]).toBe('工位预订')
  release()
  await expect.poll(async () => (await names(page))[0]).toBe('会议室预订')
  expect(await app.requests('Authorization/UserProfile/Post')).toHaveLength(1)
  await page.close()
})

test('visitors open what is for everybody, and sign in for the rest', async () => {
  // Leaves a choice on the server that differs from the default, for the visitor below to find
  // again after the sign-in.
  const own = await app.open({ path: '/service', as: 'linzhixia' })
  await seeStrip(own)
  await tap(own, '编辑')
  await pinned(own).filter({ hasText: '工位预订' }).tap()
  await tap(own, '确定')
  // Closing the page earlier could cut off the save.
  await expect.poll(() => app.requests('Authorization/UserProfile/Post')).toHaveLength(1)
  await own.close()

  // Nothing has told this phone yet which park it is in.
  const page = await app.open({ path: '/service' })
  await tap(page, '问卷调查')
  await arrive(page, '/survey')
  await open(page, '/service')
  await tap(page, '服务机构')
  await arrive(page, '/service/market/0')
  await page.goBack()
  await tap(page, '物业报修')
  await arrive(page, '/service/login')
  await signIn(page, 'linzhixia')
  // The sign-in leads back to the hall and not on to 物业报修, so that entry has to be tapped once
  // more.
  await arrive(page, '/service')
  await see(page, '首页应用')
  await seeStrip(page)
  await tap(page, '物业报修')
  await arrive(page, '/service/repair')
  await page.goBack()
  await tap(page, '编辑')
  // 工位预订 was removed on the other page, so 会议室预订 in first place shows that the person's own choice
  // has arrived here.
  await expect.poll(() => pinned(page).first().textContent()).toBe('会议室预订')
  await page.close()
})

test('the hall keeps what is for administrators from the rest of the staff', async () => {
  const page = await app.open({ path: '/service', as: 'zhouyuan' })
  await tap(page, '信息填报')
  await see(page, '信息填报功能只对企业管理员开放')
  await page.close()
})

test('whoever has applied to move in comes from the hall to that application, however late the look-up', async () => {
  const page = await app.open({ path: '/service', as: 'gunanqiao' })
  const release = await hold(page, /WorkOrder\/Index\/GetByUser/)
  // Not awaited yet: the listener has to be in place before the tap, or the request could go by
  // unnoticed.
  const asked = page.waitForRequest(/WorkOrder\/Index\/GetByUser/)
  await tap(page, '入驻申请')
  await arrive(page, '/service/create/ruzsq')
  await asked
  await page.goBack()
  await answer(page, /WorkOrder\/Index\/GetByUser/, release)
  // The answer comes after the person has left the form, and must not pull them out of the hall.
  // Only the next tap leads to the application.
  expect(await hash(page)).toBe('#/service')
  await tap(page, '入驻申请')
  await page.waitForFunction(() => location.hash.startsWith('#/service/applyDetail/'))
  await page.goBack()
  // One step back reaches the hall, so the form must not lie between it and the application.
  await arrive(page, '/service')
  await page.close()
})

test('without the server the hall shows the services of the last visit', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await see(page, '空间预订')
  await app.park('fail', { match: '', drop: true })
  await page.reload()
  // The server can't be reached after the reload, so these services come from what the last visit
  // left on the phone.
  await see(page, '空间预订')
  await tap(page, '编辑')
  await hear(page, '首页应用加载中，请稍候')
  expect(await pinned(page).count()).toBe(0)
  await app.park('fail', { match: '', times: 0 })
  // Leaving the hall and coming back has to be enough to load the entries, without another reload.
  await tap(page, '我的')
  await tap(page, '服务')
  await seeStrip(page)
  await tap(page, '编辑')
  await pinned(page).first().waitFor()
  await page.close()
})

test('the weather station keeps its last reading', async () => {
  const page = await app.open({ path: '/service', as: 'linzhixia' })
  await tap(page, '环境监测')
  await see(page, '23.5℃')
  await page.goBack()
  // The first visit must be over by now: with the server cut off, the second can only show what
  // that one has kept.
  await app.park('fail', { match: '', drop: true })
  await tap(page, '环境监测')
  await see(page, '412.6mm')
  await page.close()
})
