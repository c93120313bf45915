/*
 * Lists questionnaires page by page, either those still to answer or those already answered,
 * depending on the status in the address. The search text is kept in the model's state, from which
 * getSurvey reads it, so load() passes on just the status and the page numbers. A tap on an entry
 * leads to the given answers or to a form, whose address depends on whether the person is signed
 * in.
 */
import { CardName } from '@/components/card/CardName'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  friendlyTime,
  isAuth,
  ListComponent,
  PlainText,
  SearchBar,
  setEventWithLabel,
  template,
} from '@/corekit'
import { SurveyStatus, SurveyUserStatus, type SurveyEntry } from '@/services/survey'
import './survey-list.css'
import { ANSWERED } from './survey.model'

/** The questionnaires that wait for an answer, or those that the person has answered. */
class SurveyPage extends ListComponent.Base<'survey'> {
  override headerContent = '问卷调查'

  /**
   * The order of these fields matters, as each is worked out from the one before. An address
   * without a status counts as the list still to answer.
   */
  private readonly status = this.props.match.params.status
  private readonly isAnswered = this.status === ANSWERED
  override needsSignIn = this.isAnswered

  override componentDidMount() {
    const { mySurveyListBrowse, questionnaireSurveyListBrowse } = TrackingEvents
    setEventWithLabel(this.isAnswered ? mySurveyListBrowse : questionnaireSurveyListBrowse)
    this.load(1)
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getSurvey', status: this.status, pageIndex, pages })
  }

  search(key: string) {
    // A missing key equals an empty one, so clearing an empty field doesn't load the list again.
    if (key === (this.props.state.key ?? '')) return
    // Must come before load(1), since the effect takes the key from the state and not from the
    // action.
    this.input({ key })
    this.load(1)
    setEventWithLabel(this.isAnswered ? TrackingEvents.mySurveySearch : TrackingEvents.questionnaireSurveySearch)
  }

  open({ Survey, Answer, Status, UserStatus }: SurveyEntry) {
    if (this.isAnswered) {
      // Goes by the id of the answer, not by that of the questionnaire.
      this.goTo(`surveydetail/${Answer?.ID}`)
      return setEventWithLabel(TrackingEvents.mySurveyDetailView)
    }
    setEventWithLabel(TrackingEvents.questionnaireSurveyView)
    // The form page reads both statuses from the address to decide on its submit bar; the
    // visitors' address carries just the id.
    this.goTo(isAuth() ? `form/${Survey.ID}/${Status}/${UserStatus}` : `/anonymityform/${Survey.ID}`)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="survey-search"
          maxLength={8}
          value={this.props.state.key}
          onChange={key => this.search(key)}
        />
      </>
    )
  }

  override renderItemsContent(entry: SurveyEntry) {
    const { Survey, Status, UserStatus } = entry
    if (!Survey.IsValid) return null
    return (
      <article className="card survey-card">
        <CardName onOpen={() => this.open(entry)}>{Survey.SurveyName}</CardName>
        {Survey.Description && <PlainText text={Survey.Description} lines={3} />}
        <footer className="caption">
          <span>发布时间：{friendlyTime(Survey.PublishTime)}</span>
          {UserStatus === SurveyUserStatus.hasAnsware ? (
            <span>{UserStatus}</span>
          ) : (
            <Button size="small" color="primary" fill="outline" onClick={() => this.open(entry)}>
              {Status === SurveyStatus.isGoing ? '参与调研' : Status}
            </Button>
          )}
        </footer>
      </article>
    )
  }
}

export default template(SurveyPage, 'survey')
