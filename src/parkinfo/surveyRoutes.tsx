/*
 * Gives the questionnaires three separate entries: the list with the form beneath it, the form
 * alone, and the page after submitting.
 */
import { Route, type RouteBuilder } from 'corekit'
import { pendingPage } from 'components/PendingPage'

const SurveyListPage = pendingPage('问卷调查')
const SurveyFormPage = pendingPage('填写问卷')
const SurveySuccessPage = pendingPage('提交成功')

/** The questionnaires that anybody may answer, and what lies beneath their list. */
export const surveyAnonymityRoutes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={SurveyListPage} root>
    {({ path }) => <Route path={`${path}/:id`} component={SurveyFormPage} />}
  </Route>
)

/**
 * The same form as beneath the list, but with no list page as its parent.
 */
export const surveyAnonymityFormRoutes: RouteBuilder = ({ match }) => (
  <Route path={`${match.path}/:id`} component={SurveyFormPage} />
)

/**
 * Uses the path as it stands, without adding a segment.
 */
export const surveyAnonymityFormSuccessRoutes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={SurveySuccessPage} />
)
