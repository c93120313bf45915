import { routes as loginRoutes } from 'account/routes'
import { loadLazyModule, Redirect, Route, Switch } from 'corekit'
import { routes as homeRoutes } from 'home/routes'

const my = loadLazyModule(() => import('member/routes'))
const discover = loadLazyModule(() => import('home/discoverRoutes'))
const service = loadLazyModule(() => import('home/serviceRoutes'))
const recommend = loadLazyModule(() => import('home/referralRoutes'))
const agreement = loadLazyModule(() => import('account/agreementRoutes'))
const surveyModule = () => import('parkinfo/surveyRoutes')
const survey = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityRoutes }))
const surveyForm = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormRoutes }))
const surveySuccess = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormSuccessRoutes }))

/**
 * The top-level paths. Each module is loaded when its path is first entered; that of the home screen comes with the
 * entry, because nearly every visit begins there and a second file would hold up the first paint, and with it come the
 * sign-in routes, which stand beneath the home screen too.
 */
export const rootRoutes = (
  <Switch>
    <Route path="/index">{match => homeRoutes({ match })}</Route>
    <Route path="/my" component={my} />
    <Route path="/discover/:tabID" component={discover} />
    <Route path="/service" component={service} />
    <Route path="/recommend" component={recommend} />
    <Route path="/login">{match => loginRoutes({ match })}</Route>
    <Route path="/agreement" component={agreement} />
    <Route path="/survey" component={survey} />
    <Route path="/anonymityform" component={surveyForm} />
    <Route path="/surveysuccess" component={surveySuccess} />
    <Redirect to="/index" />
  </Switch>
)
