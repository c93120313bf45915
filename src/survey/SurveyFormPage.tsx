/*
 * Loads one questionnaire by the id in the address, lets the person fill it in and sends it. Each
 * tap or text goes through a pure function from answers.ts, which returns a new question; the
 * model then puts that question back by its id, so the answers live in the model and not in this
 * class. Submitting checks the questions, completes the paper and hands the model the thank-you
 * address and a tracking callback.
 */
import { SubmitBar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { ListPlaceholder, NoData, NoticeBar, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import { SurveyStatus, SurveyUserStatus, type SurveyOption, type SurveyQuestion } from '@/services/survey'
import { choose, complete, findFault, tick, write } from './answers'
import { SurveyFields } from './SurveyFields'
import './surveyForm.model'

/**
 * A status without an entry here, such as one that is going on, gives undefined and so no notice.
 */
const CLOSED: Partial<Record<number, string>> = {
  [SurveyStatus.noStart]: '该问卷尚未开始',
  [SurveyStatus.isOver]: '该问卷已结束',
}

/** A questionnaire to be answered, also by visitors. */
class SurveyFormPage extends ViewComponent.Base<'surveyForm'> {
  override headerContent = '问卷调查'
  override barShadow = 'theme-white' as const

  /**
   * Taken when the page object is built, so the seconds sent with the answers include the loading
   * time.
   */
  private readonly openedAt = Date.now()
  private readonly isForVisitors = this.props.match.path.includes('anonymityform')

  override componentDidMount() {
    this.dispatch({ type: 'getSurveyForm', data: this.props.match.params.id ?? '' })
  }

  private readonly actions = {
    choose: (question: SurveyQuestion, option: SurveyOption) => this.answer(choose(question, option)),
    write: (question: SurveyQuestion, text: string) => this.answer(write(question, text)),
    tick: (question: SurveyQuestion, option: SurveyOption) => {
      // Undefined means that AnswerMax is reached; the stored question is then left as it was.
      const answered = tick(question, option)
      if (answered) this.answer(answered)
      else toast.fail(`选项最大限制为${question.Question.AnswerMax}`)
    },
  }

  private answer(question: SurveyQuestion) {
    this.dispatch({ type: 'answer', question })
  }

  submit() {
    const { surveyForm: paper } = this.props.state
    // While the paper is loading, or when there is none, a tap on the bar sends nothing.
    if (!paper?.Questions) return undefined
    const fault = findFault(paper.Questions)
    if (fault) {
      document
        .querySelector(`[data-question="${fault.question}"]`)
        ?.scrollIntoView({ behavior: 'smooth', block: 'center' })
      return toast.info(fault.text, fault.seconds)
    }
    // Whole seconds, rounded down: 12,900 ms counts as 12.
    const survey = complete(paper, Math.floor((Date.now() - this.openedAt) / 1000))
    const thanks = this.isForVisitors ? '/surveysuccess' : '/service/survey/0/surveysuccess'
    const callback = () => setEventWithLabel(TrackingEvents.submitQuestionnaireSurvey)
    return this.dispatch({
      type: 'saveServey',
      params: { survey },
      thanks,
      callback,
    })
  }

  /** Why it can't be answered, unless the person has done so. Messages lead here long after it has closed. */
  private get closed() {
    // The loaded status wins over the one in the address. A visitor's address has none, which
    // gives NaN and matches no entry.
    const { isAnswered, status = Number(this.props.match.params.status) } = this.props.state
    return isAnswered ? undefined : CLOSED[status]
  }

  override renderBody() {
    const { surveyForm: paper, isAnswered } = this.props.state
    const { closed } = this
    // Null means that no such questionnaire exists, undefined that it hasn't come yet.
    if (!paper) return paper === null ? <NoData text="该问卷不存在或已被删除" /> : <ListPlaceholder />
    return (
      <>
        {closed && <NoticeBar>{closed}</NoticeBar>}
        <SurveyFields paper={paper} actions={isAnswered || closed ? undefined : this.actions} />
      </>
    )
  }

  override renderFooter() {
    const { isAnswered, surveyForm } = this.props.state
    if (isAnswered || surveyForm === null || this.closed) return null
    const { status, userStatus } = this.props.match.params
    const isOpen = Number(status) === SurveyStatus.isGoing && userStatus === SurveyUserStatus.noAnsware
    return (isOpen || this.isForVisitors) && <SubmitBar submit={() => this.submit()} />
  }
}

export default template(SurveyFormPage, 'surveyForm')
