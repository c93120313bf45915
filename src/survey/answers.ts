import {
  QuestionType,
  type QuestionAnswer,
  type SurveyOption,
  type SurveyPaper,
  type SurveyQuestion,
} from '@/services/survey'

const stored = (text: string | null | undefined) => (text ?? '').replaceAll('\n', '<br/>')

/** What an answer to any kind of question says of its question. */
const signed = ({ Question }: SurveyQuestion) => ({ QuestionID: Question.ID, QuestionType: Question.QuestionType })

const chosen = (question: SurveyQuestion, option: SurveyOption, AnswerID: number | null): QuestionAnswer => ({
  SurveyID: option.SurveyID,
  AnswerID,
  ...signed(question),
  OptionID: option.ID,
  Content: option.OptionValue,
})

/** A tap on one of the options of which only one counts. */
export const choose = (question: SurveyQuestion, option: SurveyOption): SurveyQuestion => ({
  ...question,
  Options: question.Options?.map(row => ({ ...row, checked: row.ID === option.ID })),
  QuestionAnswers: [chosen(question, option, null)],
})

export const isTicked = ({ QuestionAnswers }: SurveyQuestion, { ID }: SurveyOption): boolean =>
  QuestionAnswers?.some(({ OptionID }) => OptionID === ID) ?? false

/** A tap on one of several options; nothing when there is no room for another one. */
export function tick(question: SurveyQuestion, option: SurveyOption): SurveyQuestion | undefined {
  const answers = question.QuestionAnswers ?? []
  const { ID, AnswerMax } = question.Question
  const IsChecked = !isTicked(question, option)
  if (IsChecked && AnswerMax && answers.length >= AnswerMax) return undefined
  return {
    ...question,
    Options: question.Options?.map(row => (row.ID === option.ID ? { ...row, IsChecked } : row)),
    QuestionAnswers: IsChecked
      ? [...answers, chosen(question, option, ID)]
      : answers.filter(({ OptionID }) => OptionID !== option.ID),
  }
}

/** A typed text takes the question's id for the missing option. */
export function write(question: SurveyQuestion, text: string | null | undefined): SurveyQuestion {
  const { ID, SurveyID } = question.Question
  const { QuestionType } = question
  const answer = { SurveyID, AnswerID: ID, QuestionID: ID, QuestionType, OptionID: ID, Content: stored(text) }
  return { ...question, QuestionAnswers: [answer] }
}

export const isDescription = (question: SurveyQuestion): boolean => question.QuestionType === QuestionType.surmery

const KINDS: readonly number[] = Object.values(QuestionType)

/** Whether people are asked something. A kind that this app doesn't know is left out, and goes back as it came. */
export const isAsked = (question: SurveyQuestion): boolean =>
  KINDS.includes(question.QuestionType) && !isDescription(question)

interface Fault {
  /** The id of the question that isn't answered as it should be. */
  question: number
  text: string
  /** How long people need to read it. */
  seconds: number
}

/** The first thing that keeps a questionnaire from being sent. */
export function findFault(questions: readonly SurveyQuestion[]): Fault | undefined {
  for (const question of questions.filter(isAsked)) {
    const count = question.QuestionAnswers?.length ?? 0
    const { ID, QuestionTitle, AnswerMin } = question.Question
    if (!count) return { question: ID, text: '问卷还未完成，请完成后提交', seconds: 1 }
    if (count < (AnswerMin ?? 0)) return { question: ID, text: `${QuestionTitle}最少选择${AnswerMin}项`, seconds: 2 }
  }
  return undefined
}

/** The questionnaire as it is sent: descriptions answer themselves. */
export const complete = (paper: SurveyPaper, AnswerDuration: number): SurveyPaper => ({
  ...paper,
  Questions: paper.Questions?.map(question =>
    isDescription(question) ? write(question, question.Question.QuestionTitle) : question,
  ),
  SurveyAnswer: { SurveyID: paper.SurveyID ?? '', AnswerDuration },
})
