/*
 * Lists surveys, hands out their papers and takes in the answers, from members as well as
 * visitors. The list joins each survey with the caller's own sheet, which decides whether it
 * counts as answered. What `save` accepts goes into `surveyAnswers`, where the list and the
 * reading of a sheet look it up again together with the user's ID.
 */
import type { SurveyPaper } from '../../src/services/survey'
import { toJson } from './core/answer'
import { paged } from './core/paged'
import { type Context, fail, get, post } from './core/route'
import { now } from './seed/dates'
import { newID } from './seed/session'
import { paperOf } from './seed/surveys'

const [ANSWERED, OPEN] = ['已回答', '未回答']

function entries({ store, query, account }: Context<unknown>) {
  const [status, parkID] = [query.number('status'), query.number('parkID')]
  return store.surveys
    .filter(({ ParkID, IsValid }) => IsValid && (!parkID || ParkID === parkID))
    .filter(({ SurveyName, Status }) => SurveyName.includes(query.text('key')) && (!status || Status === status))
    .map(({ rows: _, ParkID: __, Status, ...Survey }) => {
      // Visitors' sheets are stored with userID 0, while `account?.ID` is undefined for a visitor,
      // so none is found for them and every survey stays open.
      const sheet = store.surveyAnswers.find(({ SurveyID, userID }) => SurveyID === Survey.ID && userID === account?.ID)
      const Answer = sheet && { ID: sheet.ID, InputTime: sheet.InputTime }
      return { Survey, Answer, Status, UserStatus: sheet ? ANSWERED : OPEN }
    })
    .filter(({ UserStatus }) => UserStatus === query.text('userStatus'))
}

const find = ({ store }: Context<unknown>, id: unknown) =>
  store.surveys.find(({ ID, IsValid }) => IsValid && ID === Number(id)) ?? fail(404, '问卷不存在或已结束')

/** The name of the first field that was sent out and hasn't come back. */
function missing(sent: unknown, returned: unknown, name = '问卷'): string | undefined {
  if (typeof sent !== 'object' || sent === null) return returned === undefined ? name : undefined
  if (typeof returned !== 'object' || returned === null) return name
  // Arrays are walked by index. With { a: { b: 1 } } sent and { a: {} } returned the answer is
  // "b". Only presence counts: changed values and additional fields pass.
  for (const [key, value] of Object.entries(sent)) {
    const lost = missing(value, (returned as Record<string, unknown>)[key], key)
    if (lost) return lost
  }
  return undefined
}

/** Anybody may answer: visitors as often as they like, members once. */
function save(ctx: Context<SurveyPaper>) {
  const { store, body: paper, query, account } = ctx
  const survey = find(ctx, paper.SurveyID)
  const userID = account?.ID ?? 0
  // The query names who is answering, 0 for a visitor, so a paper opened under one login isn't
  // stored under another.
  if (query.number('userID') !== userID) return fail(400, '答题人与登录用户不一致')
  if (survey.Status !== 2) return fail(409, '该问卷已结束')
  // Parsed JSON holds no undefined, so a field that is unset in the store isn't demanded back.
  const lost = missing(JSON.parse(toJson(paperOf(survey)) ?? ''), paper)
  if (lost) return fail(400, `问卷数据不完整：${lost}`)
  if (userID && store.surveyAnswers.some(row => row.SurveyID === survey.ID && row.userID === userID)) {
    return fail(409, '您已回答过该问卷')
  }
  const ID = newID(store)
  store.surveyAnswers.push({ ID, SurveyID: survey.ID, userID, InputTime: now(), paper })
  return ID
}

export const surveyRoutes = [
  get('Survey/Index/GetPaged', ctx => paged(ctx.query, entries(ctx))),
  get('Survey/Index/GetDetails/:id', ctx => paperOf(find(ctx, ctx.id))),
  get('Survey/Answer/Get/:id', ({ store, account, id }) => {
    const sheet = store.surveyAnswers.find(({ ID, userID }) => String(ID) === id && userID === account?.ID)
    return sheet?.paper ?? fail(404, '答卷不存在')
  }),
  post('Survey/Answer/Save/', save),
]
