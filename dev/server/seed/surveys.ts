/*
 * Keeps questionnaires as short rows and expands them into the nested papers that are handed out.
 * survey() fills in the fields that entries have in common, paperOf() numbers the questions and
 * options and leaves out the server's own fields, and answered() sends one survey through
 * paperOf() to make a completed answer. seedSurveys() returns both kinds of record for the store.
 */
import type { QuestionAnswer, SurveyPaper, SurveyQuestion } from '../../../src/services/survey'
import { moment } from './dates'

/** Kinds of questions. */
const [ONE, FOLDED, SEVERAL, LINE, LINES, DESCRIPTION] = [0, 1, 2, 3, 4, 9]

/**
 * An undefined kind counts as ONE. The options are one string that is cut at spaces, so the text
 * of an option can't contain a space itself.
 */
type Row = [kind: number | undefined, title: string, options?: string, limits?: { min?: number; max?: number }]

interface StoredSurvey {
  ID: number
  ParkID: number
  SurveyName: string
  Description: string
  PublishTime: string
  InputTime: string
  IsValid: boolean
  /** 1 to come, 2 open, 3 over. */
  Status: number
  rows: Row[]
}

/**
 * A survey starts out valid and with Status 2. An entry that differs spreads the result and
 * overrides it, as survey 45 does with Status 3.
 */
const survey = (ID: number, ParkID: number, days: number, SurveyName: string, Description: string, ...rows: Row[]) => {
  const at = moment(days, '09:00')
  return { ID, ParkID, SurveyName, Description, PublishTime: at, InputTime: at, IsValid: true, Status: 2, rows }
}

const SURVEYS: StoredSurvey[] = [
  survey(
    41,
    1,
    -1,
    '园区食堂满意度调查',
    '为了让大家吃得更好，食堂想听听您的意见。\n大约需要两分钟。',
    [DESCRIPTION, '以下问题针对 A 座一食堂，\n不含二楼的面档。'],
    [SEVERAL, '您最看重哪两点？', '口味 价格 卫生 速度', { min: 2, max: 2 }],
    [LINE, '您希望增加什么菜品？'],
  ),
  survey(42, 1, -2, '园区夜间照明意见征集', '哪里太暗，哪里太亮？请告诉我们。', [LINES, '请写下您的建议']),
  survey(
    43,
    1,
    -12,
    '通勤班车满意度调查',
    '班车线路将在新年调整，请告诉我们您的乘坐习惯。',
    [ONE, '您多久乘坐一次班车？', '每天 每周几次 偶尔'],
    [FOLDED, '您在哪一站上车？', '滨湖路站 南屿大道站 海岸城站 科技园站'],
    [LINES, '您对班车还有什么建议？'],
  ),
  survey(
    44,
    1,
    -15,
    '园区健身房课程意向征集',
    '投票结果将决定明年一季度的课表。',
    [SEVERAL, '您想参加哪些课程？', '瑜伽 动感单车 搏击 普拉提 拉伸', { max: 3 }],
    [FOLDED, '您方便的时间', '早晨 午休 傍晚 周末'],
    [ONE, '您愿意带同事一起来吗？', '愿意 看情况'],
  ),
  { ...survey(45, 1, -60, '秋季运动会反馈', '', [LINES, '您的建议']), Status: 3 },
  survey(51, 2, -3, '云栖谷夜班车需求调查', '末班车延长后是否够用？', [ONE, '末班车时间合适吗？', '合适 太早']),
]

/** The questionnaire as it is handed out, with fields that matter to the server alone. */
export function paperOf({ ID: SurveyID, SurveyName, Description, rows }: StoredSurvey): SurveyPaper {
  const Questions = rows.map(([kind = ONE, title, options = '', { min, max } = {}], i) => {
    // Ids are built from their parents: the second question of survey 41 is 4101, and its third
    // option 41012. They stay unique for up to a hundred questions with ten options each.
    const ID = SurveyID * 100 + i
    // Dropping empty pieces leaves a text question with no options instead of a blank one, and
    // makes doubled spaces harmless.
    const Options = options
      .split(' ')
      .filter(Boolean)
      .map((text, n) => ({ ID: ID * 10 + n, SurveyID, OptionText: text, OptionValue: text, IsChecked: false, Sort: n }))
    const Question = { ID, SurveyID, QuestionTitle: title, QuestionType: kind, AnswerMin: min, AnswerMax: max }
    return { QuestionType: kind, Question: { ...Question, Remarks: undefined }, Options, QuestionAnswers: [] }
  })
  const Survey = { SurveyName, Description, Watermark: undefined }
  // TypeScript checks a literal for excess fields but not what is spread into it, so Channel
  // passes whether or not SurveyPaper declares it.
  return { SurveyID, Survey, Questions, SurveyAnswer: undefined, ...{ Channel: undefined } }
}

interface StoredAnswer {
  ID: number
  SurveyID: number
  /** 0 for a visitor. */
  userID: number
  InputTime: string
  paper: SurveyPaper
}

/** What somebody answered before the app was opened: option by option, then the text. */
function answered(): StoredAnswer {
  // The assertion holds only as long as survey 43 stays in SURVEYS.
  const paper = paperOf(SURVEYS.find(({ ID }) => ID === 43)!)
  const answer = ({ Question, Options }: SurveyQuestion, i: number): QuestionAnswer => {
    // Question i takes option i: 每天 for the first, 南屿大道站 for the second. The third has no options,
    // so the free text is used and OptionID falls back to the question's own id, 4302.
    const option = Options?.[i]
    const Content = option?.OptionValue ?? '早班车再早十分钟<br/>就更好了'
    return { SurveyID: 43, AnswerID: null, QuestionID: Question.ID, OptionID: option?.ID ?? Question.ID, Content }
  }
  const Questions = paper.Questions?.map((question, i) => ({ ...question, QuestionAnswers: [answer(question, i)] }))
  return { ID: 4301, SurveyID: 43, userID: 1001, InputTime: moment(-6, '12:40'), paper: { ...paper, Questions } }
}

/**
 * The copies keep changes to a survey's own fields out of SURVEYS; the rows arrays inside are
 * still shared.
 */
export const seedSurveys = () => ({ surveys: SURVEYS.map(row => ({ ...row })), surveyAnswers: [answered()] })
