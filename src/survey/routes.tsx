/*
 * Maps the addresses of the questionnaires to their pages, each of which is imported when it is
 * first needed. The signed-in branch and the visitors' branch share the same builders for details,
 * form and thanks, and differ in the path that they hand in. Beneath a list, the nested routes get
 * the list's own match, so their addresses continue it.
 */
import { lazyPage, Route, Switch, type Match, type RouteBuilder } from '@/corekit'

const SurveyPage = lazyPage(() => import('./SurveyPage'))
const SurveyDetailPage = lazyPage(() => import('./SurveyDetailPage'))
const SurveyFormPage = lazyPage(() => import('./SurveyFormPage'))
const SurveyFormSuccessPage = lazyPage(() => import('./SurveyFormSuccessPage'))

/** The list of those to answer (0) or already answered (1). */
export const surveyRoutes = (match: Match) => (
  <Route path={`${match.path}/survey/:status`} component={SurveyPage}>
    {match => (
      <>
        {surveyDetailRoutes(match)}
        {surveyFormRoutes(match)}
        {surveyFormSuccessRoutes(match)}
      </>
    )}
  </Route>
)

export const surveyDetailRoutes = (match: Match) => (
  <Route path={`${match.path}/surveydetail/:id`} component={SurveyDetailPage} />
)

/**
 * SurveyFormPage reads all three parameters by these names, and SurveyPage builds the address in
 * this order.
 */
export const surveyFormRoutes = (match: Match) => (
  <Route path={`${match.path}/form/:id/:status/:userStatus`} component={SurveyFormPage} />
)

export const surveyFormSuccessRoutes = (match: Match) => (
  <Route path={`${match.path}/surveysuccess`} component={SurveyFormSuccessPage} />
)

/** The questionnaires that anybody may answer. Beneath their list each address opens one page. */
export const surveyAnonymityRoutes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={SurveyPage} root>
    {match => (
      <Switch>
        {surveyDetailRoutes(match)}
        {surveyFormRoutes(match)}
        {surveyFormSuccessRoutes(match)}
        {surveyAnonymityFormRoutes({ match })}
      </Switch>
    )}
  </Route>
)

/**
 * A bare id matches any single segment, "surveysuccess" included, so within the Switch above this
 * route has to stay last.
 */
export const surveyAnonymityFormRoutes: RouteBuilder = ({ match }) => (
  <Route path={`${match.path}/:id`} component={SurveyFormPage} />
)

export const surveyAnonymityFormSuccessRoutes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={SurveyFormSuccessPage} />
)
