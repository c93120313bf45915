/*
 * Drives the job pages and the résumé form in a browser, and checks both what is shown and which
 * requests went out. The server is reset before each test, and `app.park` brings about what the
 * page can't do itself, such as a failure or an employer's decision. `writeResume` fills in the
 * form and leaves saving to the caller, so that a test can put a refusal or an expired session in
 * between. The first test is one long story: its later steps need the résumé and the application
 * made earlier.
 */
import type { Page } from 'playwright-core'
import { beforeEach, expect, test } from 'vitest'
import type { Resume } from '../src/services/resume'
import { useApp } from './phone'
import { signIn } from './signIn'
import { arrive, button, hear, open, see, seeExactly, tap, tapTwice, turn } from './steps'

const app = useApp()
beforeEach(() => app.park('reset', {}))

/**
 * Reads the salaries in the order shown, so the first and last entries tell how the list is
 * sorted.
 */
const salaries = (page: Page) => page.locator('.job-card strong').filter({ visible: true }).allInnerTexts()
const scrollToEnd = (page: Page) =>
  page
    .locator('.page-body')
    .filter({ visible: true })
    .last()
    .evaluate(body => body.scrollTo(0, body.scrollHeight))

/**
 * Expects the form to be open already. The birth date comes from a picker, which has to be
 * confirmed before the next field is filled.
 */
async function writeResume(page: Page, email: string) {
  await page.getByLabel('姓名').fill('周屿安')
  await tap(page, '请选择出生年月')
  await turn(page, /^1995/)
  await button(page, '确定').tap()
  await page.getByLabel('最高学历').fill('本科')
  await page.getByLabel('联系电话').fill('13800138001')
  await page.getByLabel('联系邮箱').fill(email)
}

test('jobs are narrowed and sorted together, and a résumé written once goes out and is answered', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  await open(page, '/service')
  await tap(page, '人才招聘')
  await see(page, '前端开发工程师')
  await button(page, '工作性质').tap()
  await tap(page, '全职')
  await button(page, '按薪资水平 升序').tap()
  await expect.poll(async () => (await salaries(page))[0]).toBe('30-50K')
  await scrollToEnd(page)
  // Reaching the end of the list adds the second page, and the 18 cards are those of both pages.
  await expect.poll(async () => (await salaries(page)).length).toBe(18)
  // A job without a figure, 面议, comes after the lowest salary.
  expect((await salaries(page)).slice(-2)).toEqual(['20K', '面议'])
  expect(await page.getByText('实习生').count()).toBe(0)
  // The last request is the one for page 2. As `toEqual` allows no other parameters, it shows that
  // the filter and the order were both carried over to the further page.
  const { query } = (await app.requests('Job/Index/GetPaged')).at(-1)!
  expect(query).toEqual({ pageIndex: '2', orderBy: 'MinSalary desc', nature: '1' })

  await tap(page, '工业视觉算法工程师')
  await button(page, '发送简历').tap()
  await hear(page, '尚未创建简历')
  await page.goBack()
  await button(page, '我的招聘').tap()
  await button(page, '我的简历').tap()
  await button(page, '编辑').tap()
  // This address has no dot after the @. The form must refuse it before sending anything, and keep
  // what was typed.
  await writeResume(page, 'zhouyuan@example')
  await button(page, '保存').tap()
  await hear(page, '联系邮箱格式不正确')
  expect(await page.getByLabel('姓名').inputValue()).toBe('周屿安')
  expect(await app.requests('Resume/Index/Post')).toEqual([])
  await page.getByLabel('联系邮箱').fill('zhouyuan@example.com')
  await tapTwice(button(page, '保存'))
  await hear(page, '保存成功')
  await arrive(page, '/my/myJob/myjobdetail')
  await see(page, 'zhouyuan@example.com')

  await button(page, '返回').tap()
  await arrive(page, '/my/myJob')
  await button(page, '返回').tap()
  await tap(page, '工业视觉算法工程师')
  await button(page, '发送简历').tap()
  await hear(page, '简历发送成功！')
  // The application has to be sent before this, or there would be nothing to decide on.
  await app.park('decideOnJobApply', { Status: 1 })
  await page.goBack()
  await button(page, '我的招聘').tap()
  await page.getByRole('tab', { name: '审核通过' }).tap()
  await tap(page, '工业视觉算法工程师')
  // `count()` doesn't wait and would also give 0 on a page that isn't there yet, so the details
  // must be seen first.
  await seeExactly(page, '岗位招聘详情')
  expect(await button(page, '发送简历').count()).toBe(0)

  await page.goBack()
  await button(page, '我的简历').tap()
  await button(page, '编辑').tap()
  await page.getByLabel('所在城市').fill('深圳')
  await button(page, '保存').tap()
  await hear(page, '保存成功')
  // Both saves are done by now. An empty rest shows that the double tap created one résumé and
  // that the later edit didn't create another.
  const [created, ...others] = await app.requests<Resume>('Resume/Index/Post')
  expect(others).toEqual([])
  expect(created?.body).toMatchObject({ Name: '周屿安', Education: '123' })
  const [changed] = (await app.requests<Resume>()).filter(({ path }) => path.startsWith('Resume/Index/Put/'))
  expect(changed?.body).toMatchObject({ Name: '周屿安', City: '深圳' })
  await page.close()
})

test('signed out, a job leads to the sign-in and back', async () => {
  const page = await app.open({ path: '/index/job/jobDetail/6203' })
  await button(page, '发送简历').tap()
  await signIn(page, 'chenwanzhou')
  await arrive(page, '/index/job/jobDetail/6203')
  await button(page, '发送简历').tap()
  await hear(page, '尚未创建简历')
  await page.close()
})

test('an application outlives the job that it was for', async () => {
  const page = await app.open({ as: 'zhouyuan' })
  const Items = [{ ID: 1, Job: null, Status: -1, InputTime: '2026-03-02T09:00:00' }]
  // Has to be in place before the list is opened. Playwright then answers the request itself, with
  // an application whose job is null.
  await page.route(/JobApply\/Index\/MyRecord/, route => route.fulfill({ json: { Items } }))
  await open(page, '/my/myJob')
  await see(page, '该岗位已下架')
  await seeExactly(page, '2026年03月02日')
  await page.close()
})

test('a résumé isn’t saved in the name of whoever signs in next', async () => {
  const page = await app.open({ path: '/my/myJob/myjobedit', as: 'zhouyuan' })
  await writeResume(page, 'zhouyuan@example.com')
  await app.park('expireTokens', {})
  // With the tokens expired and one token request refused, saving ends at the sign-in. `times: 1`
  // lets the sign-in that follows succeed.
  await app.park('fail', { match: 'access_token', status: 400, times: 1 })
  await button(page, '保存').tap()
  await arrive(page, '/my/myJob/myjobedit/login')
  await signIn(page, 'gunanqiao')
  await arrive(page, '/my/myJob/myjobedit')
  // Whatever the second user finds here will do, even an empty field, as long as it isn't the
  // first user's name.
  await expect.poll(() => page.getByLabel('姓名').inputValue()).not.toBe('周屿安')
  const sent = await app.requests()
  expect(sent.filter(({ path }) => /Resume\/Index\/(Post|Put)/.test(path))).toEqual([])
})

test('a résumé that could not be read is not written anew', async () => {
  // Parked before the page opens, because the résumé is read on loading. It fails once, so that
  // reloading succeeds.
  await app.park('fail', { match: 'Resume/Index/MyResume', times: 1, errmsg: '服务器繁忙' })
  const page = await app.open({ path: '/my/myJob/myjobedit', as: 'zhouyuan' })
  await see(page, '服务器繁忙')
  expect(await button(page, '保存').count()).toBe(0)
  await button(page, '重新加载').tap()
  await see(page, '基本信息')

  // A single changed character is enough for leaving to need a confirmation.
  await page.getByLabel('姓名').fill('周')
  await button(page, '返回').tap()
  await see(page, '当前信息未提交，是否继续退出？')
  await page.close()
})
