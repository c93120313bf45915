import { profileRoutes } from '@/account/profile/routes'
import { lazyPage, Route, type Match } from '@/corekit'

export const CircleHomePage = lazyPage(() => import('./feed/CircleHomePage'))
const CircleListPage = lazyPage(() => import('./circles/CircleListPage'))
const CircleDetailPage = lazyPage(() => import('./circles/CircleDetailPage'))
const CircleAddPage = lazyPage(() => import('./publish/CircleAddPage'))
const CircleTopicDetailPage = lazyPage(() => import('./post/CircleTopicDetailPage'))
const TopicReportPage = lazyPage(() => import('./post/TopicReportPage'))
const AccountHomePage = lazyPage(() => import('./person/AccountHomePage'))

// The pages open one another without end, and so do these.

/** Takes a search text as "key". */
export const circleListRoutes = (match: Match) => (
  <Route path={`${match.path}/circlelist`} component={CircleListPage}>
    {match => (
      <>
        {circleDetailRoutes(match)}
        {circleAddRoutes(match)}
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
        {circleAddRoutes(match)}
      </>
    )}
  </Route>
)

const abovePost = (match: Match) => (
  <>
    {accountHomeRoutes(match)}
    <Route path={`${match.path}/report`} component={TopicReportPage} />
  </>
)

export const topicRoutes = (match: Match) => (
  <Route path={`${match.path}/topic/:topicID`} component={CircleTopicDetailPage}>
    {abovePost}
  </Route>
)

/** Where messages lead: a post with the id of its circle. In a `Switch` it stands before the post alone. */
export const topicInCircleRoutes = (match: Match) => (
  <Route
    path={`${match.path}/topic/:topicID/:ID`}
    accept={({ ID }) => /^\d+$/.test(ID ?? '')}
    component={CircleTopicDetailPage}
  >
    {abovePost}
  </Route>
)

/** A new post, for the circle beneath it if there is one. */
export const circleAddRoutes = (match: Match) => <Route path={`${match.path}/add`} component={CircleAddPage} />

export const accountHomeRoutes = (match: Match) => (
  <Route path={`${match.path}/home/:userID`} component={AccountHomePage}>
    {match => (
      <>
        {topicRoutes(match)}
        {profileRoutes(match)}
        {circleDetailRoutes(match)}
        {accountHomeRoutes(match)}
      </>
    )}
  </Route>
)
