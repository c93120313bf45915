import { readIfThere } from '@/components/readIfThere'
import '@/session/user.model'
import { app, isAuth, type Id } from '@/corekit'
import { surveyAnswerService, surveyService, type SurveyPaper, type SurveyQuestion } from '@/services/survey'

interface Submission {
  params: { survey: SurveyPaper }
  /** Where people are thanked. */
  thanks: string
  callback: () => void
}

/** A questionnaire that somebody is answering. */
const model = app.model({
  namespace: 'surveyForm',
  state: {} as {
    /** Null when there is no such questionnaire any more. */
    surveyForm?: SurveyPaper | null
    /** The person has answered it already: what is shown are the answers. */
    isAnswered?: boolean
    /** A `SurveyStatus`, where it is known. */
    status?: number
  },
  effects: {
    async getSurveyForm({ data }: { data: Id }, fx) {
      // Who can't be told so finds out in the end.
      const unknown = () => undefined
      const [paper, answer, status] = await Promise.all([
        readIfThere(surveyService.getSurveyDetail(data)),
        isAuth() ? surveyService.getOwnAnswer(data).catch(unknown) : undefined,
        surveyService.getStatus(data).catch(unknown),
      ])
      const answered = answer === undefined ? undefined : await surveyAnswerService.get(answer)
      fx.input({ surveyForm: answered ?? paper, isAnswered: answered !== undefined, status })
    },

    /** Puts a question back with its new answers. */
    answer({ question }: { question: SurveyQuestion }, fx) {
      const { surveyForm } = fx.state
      const Questions = surveyForm?.Questions?.map(row => (row.Question.ID === question.Question.ID ? question : row))
      fx.input({ surveyForm: { ...surveyForm, Questions } })
    },

    /** Visitors may send theirs, too. The thanks take the place of the questionnaire, unless the person has left it. */
    async saveServey({ params, thanks, callback }: Submission, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      await surveyAnswerService.saveSurvey({ survey: params.survey, userId: fx.select('user')?.ID ?? 0 })
      fx.replace(thanks)
      callback()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    surveyForm: typeof model
  }
}
