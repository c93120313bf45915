import { withIcons } from '@/components/icon/drawings'
import { dispatch, loadLazyModule, Redirect, Route, Switch } from '@/corekit'
import { routes as homeRoutes } from '@/home/routes'

/** These pages ask for what belongs to a park. Where one of them comes first, it opens once a park is known. */
const inPark = <Module,>(load: () => Promise<Module>) =>
  withIcons(async () => (await Promise.all([load(), dispatch({ type: 'park/find' })]))[0])

const my = loadLazyModule(inPark(() => import('@/member/routes')))
const discover = loadLazyModule(inPark(() => import('@/home/discover/discoverRoutes')))
const service = loadLazyModule(inPark(() => import('@/home/hall/serviceRoutes')))
const accountModule = withIcons(() => import('@/account/routes'))
const login = loadLazyModule(accountModule)
const recommend = loadLazyModule(withIcons(() => import('@/home/referral/referralRoutes')))
const agreement = loadLazyModule(withIcons(() => import('@/account/agreementRoutes')))
const surveyModule = withIcons(() => import('@/survey/routes'))
const survey = loadLazyModule(inPark(async () => ({ routes: (await surveyModule()).surveyAnonymityRoutes })))
const surveyForm = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormRoutes }))
const surveySuccess = loadLazyModule(async () => ({ routes: (await surveyModule()).surveyAnonymityFormSuccessRoutes }))

/** The sign-in above any other page. */
export const signIn = loadLazyModule(async () => ({ routes: (await accountModule()).signInAbove }))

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
