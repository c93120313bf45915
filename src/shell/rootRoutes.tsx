import { withIcons } from 'components/icon/drawings'
import { loadLazyModule, Redirect, Route, Switch } from 'corekit'
import { routes as homeRoutes } from 'home/routes'

const my = loadLazyModule(withIcons(() => import('member/routes')))
const discover = loadLazyModule(withIcons(() => import('home/discoverRoutes')))
const service = loadLazyModule(withIcons(() => import('home/serviceRoutes')))
const login = loadLazyModule(withIcons(() => import('account/routes')))
const recommend = loadLazyModule(withIcons(() => import('home/referralRoutes')))
const agreement = loadLazyModule(withIcons(() => import('account/agreementRoutes')))
const surveyModule = withIcons(() => import('parkinfo/survey/routes'))
const survey = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityRoutes }))
const surveyForm = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormRoutes }))
const surveySuccess = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormSuccessRoutes }))

/**
 * The top-level paths. Each module is loaded when its path is first entered; the home screen comes with the entry,
 * because nearly every visit begins there and a second file would hold up the first paint.
 */
export const rootRoutes = (
  <Switch>
    <Route path="/index">{match => homeRoutes({ match })}</Route>
    <Route path="/my" component={my} />
    <Route path="/discover/:tabID" component={discover} />
    <Route path="/service" component={service} />
    <Route path="/recommend" component={recommend} />
    <Route path="/login" component={login} />
    <Route path="/agreement" component={agreement} />
    <Route path="/survey" component={survey} />
    <Route path="/anonymityform" component={surveyForm} />
    <Route path="/surveysuccess" component={surveySuccess} />
    <Redirect to="/index" />
  </Switch>
)
