import { HttpService, resolveRequestParams, resolveService, type Id, type PageRequest } from '@/corekit'

export interface Survey {
  ID?: number
  SurveyName?: string
  Description?: string
  PublishTime?: string
  IsValid?: boolean
}

/** A questionnaire in a list. */
export interface SurveyEntry {
  Survey: Survey
  /** The person's own answer sheet. */
  Answer?: { ID: number }
  Status?: number
  UserStatus?: string
}

export const QuestionType = {
  /** One choice. */
  radio: 0,
  /** One choice in a part that folds away. */
  radioSelect: 1,
  /** Several choices. */
  checked: 2,
  text: 3,
  textArea: 4,
  /** A description, to be read. */
  surmery: 9,
} as const

export const SurveyStatus = { noStart: 1, isGoing: 2, isOver: 3 } as const

export const SurveyUserStatus = { hasAnsware: '已回答', noAnsware: '未回答' } as const

export interface SurveyOption {
  ID: number
  SurveyID?: number
  OptionText?: string
  OptionValue?: string
  /** Among several choices. */
  IsChecked?: boolean | null
  /** Of one choice. */
  checked?: boolean
}

export interface QuestionAnswer {
  SurveyID?: number | null
  AnswerID?: number | null
  QuestionID: number
  QuestionType?: number
  OptionID?: number
  Content?: string | null
}

export interface SurveyQuestion {
  QuestionType: number
  Question: {
    ID: number
    SurveyID?: number
    QuestionTitle?: string | null
    QuestionType?: number
    AnswerMin?: number | null
    AnswerMax?: number | null
  }
  Options?: SurveyOption[] | null
  QuestionAnswers?: QuestionAnswer[] | null
}

/** A questionnaire with its questions, and with the answers of somebody. It goes back with all that came with it. */
export interface SurveyPaper {
  SurveyID?: number | null
  Survey?: Survey | null
  Questions?: SurveyQuestion[] | null
  SurveyAnswer?: { SurveyID: Id; AnswerDuration: number } | null
}

export class SurveyService extends HttpService<SurveyEntry> {
  constructor() {
    super('Survey/Index')
  }

  /** The id of the person's own answer sheet, if there is one. */
  async getOwnAnswer(SurveyID: Id): Promise<number | undefined> {
    const query = { userStatus: SurveyUserStatus.hasAnsware, orderBy: 'Answer.InputTime desc' }
    return (await this.findEntry(SurveyID, query))?.Answer?.ID
  }

  /** Whether it can be answered now: a `SurveyStatus`, known of those that the person hasn't answered. */
  async getStatus(SurveyID: Id): Promise<number | undefined> {
    const query = { userStatus: SurveyUserStatus.noAnsware, orderBy: 'Survey.InputTime desc' }
    return (await this.findEntry(SurveyID, query))?.Status
  }

  private async findEntry(SurveyID: Id, query: PageRequest): Promise<SurveyEntry | undefined> {
    const { Items } = await this.getPaged({ ...query, status: '', PageIndex: 1, PageSize: 100, mode: 1 })
    return (Items || []).find(({ Survey }) => Survey.ID === Number(SurveyID))
  }

  getSurveyDetail(id: Id): Promise<SurveyPaper | null | undefined> {
    // It goes back with all that came with it.
    return this.httpGet(this.resolveUrl('GetDetails', id), resolveRequestParams({}, { verbatim: true }))
  }
}

/** `get` takes the id of an answer sheet. */
export class SurveyAnswerService extends HttpService<SurveyPaper | undefined> {
  constructor() {
    super('Survey/Answer')
  }

  /** `userId` is 0 for a visitor. */
  saveSurvey({ survey, userId }: { survey: SurveyPaper; userId: Id }): Promise<unknown> {
    const find = async () => {
      const answer = await surveyService.getOwnAnswer(survey.SurveyID ?? '')
      return answer === undefined ? [] : [answer]
    }
    // What visitors have answered can't be asked for.
    const options = { lookUp: Number(userId) > 0 ? { find, place: '问卷调查' } : {} }
    return this.httpPost(`Save/?userID=${encodeURIComponent(userId)}`, survey, options)
  }
}

export const surveyService = resolveService(SurveyService)
export const surveyAnswerService = resolveService(SurveyAnswerService)
