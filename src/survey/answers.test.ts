/*
 * Checks the pure functions that turn taps and texts into answers, and those that check and
 * complete a questionnaire. Two small builders supply the options and questions, and each test
 * feeds the result of one call into the next, as the form does through its model. The expected ids
 * follow from the builders: survey 5, question 11, options 21 to 23.
 */
import { expect, test } from 'vitest'
import { QuestionType, type SurveyQuestion } from '@/services/survey'
import { choose, complete, findFault, tick, write } from './answers'

/**
 * The value differs from the text, so a test can tell which of the two ends up in Content.
 */
const option = (ID: number) => ({ ID, SurveyID: 5, OptionText: `第${ID}项`, OptionValue: `v${ID}` })

/**
 * The kind stands both on the row and on the inner question, because the functions read it from
 * either place.
 */
const question = (kind: number, more: Partial<SurveyQuestion['Question']> = {}): SurveyQuestion => ({
  QuestionType: kind,
  Question: { ID: 11, SurveyID: 5, QuestionTitle: '早餐', QuestionType: kind, ...more },
  Options: [21, 22, 23].map(option),
  QuestionAnswers: null,
})

test('of one choice only the last one stays, with its flags', () => {
  // The second choice replaces the first: 21 loses its flag and the answer list holds 22 alone.
  // AnswerID stays null here, unlike with ticks and texts.
  const first = choose(question(QuestionType.radio), option(21))
  const { Options, QuestionAnswers } = choose(first, option(22))
  expect(Options?.map(({ checked }) => checked)).toEqual([false, true, false])
  expect(QuestionAnswers).toEqual([
    { SurveyID: 5, AnswerID: null, QuestionID: 11, QuestionType: 0, OptionID: 22, Content: 'v22' },
  ])
})

test('several choices stop at their limit, and a cleared one makes room', () => {
  // With a limit of 2, ticking 21 and 22 fills the list, so 23 is refused. Clearing 21 leaves
  // [22], and 23 is then added at the end.
  const two = [21, 22].reduce((row, id) => tick(row, option(id))!, question(QuestionType.checked, { AnswerMax: 2 }))
  expect(tick(two, option(23))).toBeUndefined()
  const { Options, QuestionAnswers } = tick(tick(two, option(21))!, option(23))!
  expect(Options?.map(({ IsChecked }) => IsChecked)).toEqual([false, true, true])
  expect(QuestionAnswers?.map(({ OptionID }) => OptionID)).toEqual([22, 23])
  expect(QuestionAnswers?.[1]).toEqual({
    SurveyID: 5,
    AnswerID: 11,
    QuestionID: 11,
    QuestionType: 2,
    OptionID: 23,
    Content: 'v23',
  })
})

test('a text keeps its lines, and stays an answer when it is emptied', () => {
  const written = write(question(QuestionType.textArea), '第一行\n第二行')
  expect(written.QuestionAnswers).toEqual([
    { SurveyID: 5, AnswerID: 11, QuestionID: 11, QuestionType: 4, OptionID: 11, Content: '第一行<br/>第二行' },
  ])
  // An emptied text still leaves one answer with empty Content, and findFault counts answers
  // without looking into them.
  expect(findFault([write(written, '')])).toBeUndefined()
})

// One tick against a minimum of 2 names the question and the number. Kind 7 has no answers either,
// yet passes because it isn't among the known kinds.
test.each([
  ['nothing chosen', question(QuestionType.checked, { AnswerMin: 2 }), '问卷还未完成，请完成后提交'],
  ['too few', tick(question(QuestionType.checked, { AnswerMin: 2 }), option(21))!, '早餐最少选择2项'],
  ['a description', question(QuestionType.surmery), undefined],
  ['a kind that nobody knows here', question(7), undefined],
])('what keeps a questionnaire back: %s', (_, row, text) => {
  expect(findFault([row])?.text).toBe(text)
})

test('a sent questionnaire holds all that came with it, the descriptions as answers and its seconds', () => {
  // The title has a line break to show that a description's own title becomes its Content, with
  // the break stored as a tag.
  const paper = { SurveyID: 5, Remarks: null, Questions: [question(QuestionType.surmery, { QuestionTitle: 'A\nB' })] }
  const sent = complete(paper, 12)
  expect(sent).toMatchObject({ SurveyID: 5, Remarks: null, SurveyAnswer: { SurveyID: 5, AnswerDuration: 12 } })
  expect(sent.Questions?.[0]?.QuestionAnswers?.[0]?.Content).toBe('A<br/>B')
})
