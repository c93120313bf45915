/*
 * Plays through questionnaires as a visitor, as a member, and as a member who leaves early. Taps
 * and waits drive the page, and `sent` reads which submissions have arrived. The submission itself
 * is steered in two ways: `app.park` has it refused, `hold` keeps it back.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { SurveyPaper } from '../src/services/survey'
import { useApp } from './phone'
import { arrive, button, hear, hold, open, see, seeExactly, shown, tap, tapTwice } from './steps'

const app = useApp()

const sent = () => app.requests<SurveyPaper>('Survey/Answer/Save/')
const submit = (page: Page) => button(page, '确认提交')

test('a visitor answers a questionnaire, whose limits hold and whose answers outlast a refusal', async () => {
  const page = await app.open()
  await page.waitForFunction(() => localStorage.getItem('ParkID'))
  await tap(page, '服务')
  await tap(page, '问卷调查')
  await arrive(page, '/survey')
  await tap(page, '园区食堂满意度调查')
  await arrive(page, '/anonymityform/41')
  await seeExactly(page, '问卷描述')
  await see(page, '1.您最看重哪两点？')

  await submit(page).tap()
  await hear(page, '问卷还未完成，请完成后提交')
  // One choice is too few, and the third, 卫生, is turned down without replacing another, so 口味 and
  // 价格 alone are expected below.
  await tap(page, '口味')
  await submit(page).tap()
  await hear(page, '您最看重哪两点？最少选择2项')
  await tap(page, '价格')
  await tap(page, '卫生')
  await hear(page, '选项最大限制为2')
  await page.getByPlaceholder('请输入').fill('葱油拌面')

  // `times: 1` spends the failure on the next submission, so the second tap goes through with the
  // form as it stands.
  await app.park('fail', { match: 'Survey/Answer', status: 503, errmsg: '系统维护中', times: 1 })
  await submit(page).tap()
  await hear(page, '系统维护中')
  expect(await page.getByPlaceholder('请输入').inputValue()).toBe('葱油拌面')
  await submit(page).tap()
  await see(page, '谢谢您参与调研')
  await arrive(page, '/surveysuccess')
  expect(await button(page, '返回首页').count()).toBe(0)

  const { query, body } = (await sent()).at(-1)!
  expect(query).toEqual({ userID: '0' })
  const answers = body?.Questions?.map(({ QuestionAnswers }) => QuestionAnswers?.map(({ Content }) => Content))
  // The description counts as a question whose content is its own text, which makes three lists
  // for two real questions.
  expect(answers).toEqual([['以下问题针对 A 座一食堂，<br/>不含二楼的面档。'], ['口味', '价格'], ['葱油拌面']])
  expect(body?.SurveyAnswer).toMatchObject({ SurveyID: 41 })
})

test('a member answers from a message, once, and reads both lines again', async () => {
  // The sign-in couldn't ask which kinds of messages there are.
  const page = await app.open({ as: 'linzhixia' })
  await button(page, '消息').locator('.adm-badge-dot').waitFor()
  await button(page, '消息').tap()
  await tap(page, '园区推送')
  await page.getByRole('button', { name: '邀请您聊聊园区的夜间照明' }).tap()
  await see(page, '1.请写下您的建议')
  await page.locator('textarea').filter({ visible: true }).fill('北门太暗\n湖边刚好')
  await tapTwice(submit(page))
  await see(page, '谢谢您参与调研')
  // Both clicks fall before the page can redraw, yet one submission may arrive. The count also
  // needs a list without those of the test before.
  expect(await sent()).toHaveLength(1)
  await button(page, '返回首页').tap()
  await arrive(page, '/index')

  await tap(page, '我的')
  await tap(page, '问卷调查')
  await see(page, '已回答')
  await tap(page, '园区夜间照明意见征集')
  await see(page, '1.请写下您的建议')
  const text = page.locator('textarea').filter({ visible: true })
  expect(await text.inputValue()).toBe('北门太暗\n湖边刚好')
  expect(await text.isDisabled()).toBe(true)
  await button(page, '返回').tap()
  await shown(page, '已回答').waitFor()
})

test('whoever leaves a questionnaire while it is being sent stays where they have gone', async () => {
  const page = await app.open({ path: '/index/survey/0', as: 'linzhixia' })
  await tap(page, '园区夜间照明意见征集')
  await see(page, '1.请写下您的建议')
  await page.locator('textarea').filter({ visible: true }).fill('北门太暗')
  const release = await hold(page, /Survey\/Answer\/Save/)
  await submit(page).tap()
  await see(page, '提交中...')
  await button(page, '返回').tap()
  await arrive(page, '/index/survey/0')
  // Listens before the release, or a quick answer could pass unnoticed.
  const answer = page.waitForResponse(/Survey\/Answer\/Save/)
  release()
  await (await answer).finished()
  // Had the late answer led to the page of thanks, this entry of the list couldn't be tapped.
  await tap(page, '园区健身房课程意向征集')
  await see(page, '1.您想参加哪些课程？')

  // A message about one that has ended long since.
  await open(page, '/index/form/45/2/未回答')
  await see(page, '该问卷已结束')
  // `count` doesn't wait, so the notice has to be seen first: a page not yet drawn has no button
  // either.
  expect(await submit(page).count()).toBe(0)
})
