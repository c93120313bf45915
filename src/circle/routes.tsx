import { featureLoginRoutes } from 'account/routes'
import { pendingPage } from 'components/PendingPage'
import { lazyPage, Route, type Match } from 'corekit'

export const CircleHomePage = lazyPage(() => import('./feed/CircleHomePage'))
const CircleListPage = lazyPage(() => import('./circles/CircleListPage'))
const CircleDetailPage = lazyPage(() => import('./circles/CircleDetailPage'))
const CircleAddPage = lazyPage(() => import('./publish/CircleAddPage'))
const CircleTopicDetailPage = pendingPage('动态详情')
const AccountHomePage = pendingPage('个人主页')

// The pages open one another without end, and so do these.

/** Takes a search text as "key". */
export const circleListRoutes = (match: Match) => (
  <Route path={`${match.path}/circlelist`} component={CircleListPage}>
    {match => (
      <>
        {circleDetailRoutes(match)}
        {circleAddRoutes(match)}
        {featureLoginRoutes(match)}
      </>
    )}
  </Route>
)

export const circleDetailRoutes = (match: Match) => (
  <Route path={`${match.path}/circleDetail/:ID`} component={CircleDetailPage}>
    {match => (
      <>
        {topicRoutes(match)}
        {accountHomeRoutes(match)}
        {featureLoginRoutes(match)}
        {circleAddRoutes(match)}
      </>
    )}
  </Route>
)

export const topicRoutes = (match: Match) => (
  <Route path={`${match.path}/topic/:topicID`} component={CircleTopicDetailPage} />
)

/** A new post, for the circle beneath it if there is one. */
export const circleAddRoutes = (match: Match) => <Route path={`${match.path}/add`} component={CircleAddPage} />

export const accountHomeRoutes = (match: Match) => (
  <Route path={`${match.path}/home/:userID`} component={AccountHomePage} />
)
