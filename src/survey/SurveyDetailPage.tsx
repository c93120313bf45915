/*
 * Asks for one questionnaire by the ID in its path once it is mounted, and shows a placeholder
 * until the state holds it.
 */
import { ListPlaceholder, template, ViewComponent } from '@/corekit'
import './surveyDetail.model'
import { SurveyFields } from './SurveyFields'

/** A questionnaire with the person's own answers. */
class SurveyDetailPage extends ViewComponent.Base<'surveyDetail'> {
  override headerContent = '问卷调查'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'getSurveyDetail', id: this.props.match.params.id ?? '' })
  }

  override renderBody() {
    const { surveyDetail: paper } = this.props.state
    // Without actions the fields are there to be read only.
    return paper ? <SurveyFields paper={paper} /> : <ListPlaceholder />
  }
}

export default template(SurveyDetailPage, 'surveyDetail')
