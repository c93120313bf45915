/*
 * Reads pages of questionnaires for the current park, with the status from the action and the
 * search text from the state.
 */
import { app, type ListState } from '@/corekit'
import { surveyService, SurveyStatus, SurveyUserStatus, type SurveyEntry } from '@/services/survey'
import { currentPark } from '@/session/park'

/** The list of those that the person has answered; every other one holds those still to answer. */
export const ANSWERED = '1'

/**
 * Rows in one page; several pages are asked for at once by multiplying it.
 */
const PAGE_SIZE = 8

interface Query {
  status: string | undefined
  pageIndex: number
  pages?: number
}

/**
 * The answered list leaves the questionnaire's status open, so closed ones are found as well; the
 * other list asks just for those going on.
 */
const filters = (status: string | undefined) =>
  status === ANSWERED
    ? { userStatus: SurveyUserStatus.hasAnsware, status: '', orderBy: 'Answer.InputTime desc' }
    : { userStatus: SurveyUserStatus.noAnsware, status: SurveyStatus.isGoing, orderBy: 'Survey.InputTime desc' }

/** The park's questionnaires. */
const model = app.model({
  namespace: 'survey',
  state: {} as ListState & { Items?: SurveyEntry[]; key?: string },
  effects: {
    async getSurvey({ status, pageIndex, pages = 1 }: Query, fx) {
      // With pages = 3 the size is 24, so one request for page 1 covers what three requests of 8
      // would.
      const query = {
        ...filters(status),
        PageSize: PAGE_SIZE * pages,
        PageIndex: pageIndex,
        key: fx.state.key ?? '',
        parkID: currentPark().ParkID,
        mode: 1,
      }
      await fx.page(() => surveyService.getPaged(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    survey: typeof model
  }
}
