/*
 * Reads one answered questionnaire into the state, by the id of the answer.
 */
import { app, type Id } from '@/corekit'
import { surveyAnswerService, type SurveyPaper } from '@/services/survey'
import { askAsPerson } from '@/session/stillWanted'

/** A questionnaire as somebody has answered it. */
const model = app.model({
  namespace: 'surveyDetail',
  state: {} as { surveyDetail?: SurveyPaper },
  effects: {
    // When nothing comes back, an empty object is stored, so a finished request differs from one
    // still under way.
    async getSurveyDetail({ id }: { id: Id }, fx) {
      fx.input({ surveyDetail: (await askAsPerson(() => surveyAnswerService.get(id))) ?? {} })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    surveyDetail: typeof model
  }
}
