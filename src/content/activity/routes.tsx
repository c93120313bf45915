import { featureLoginRoutes } from 'account/routes'
import { pendingPage } from 'components/PendingPage'
import { Route, type Match } from 'corekit'

export { default as HotActivityPage } from './HotActivityPage'

const ActivityDetailPage = pendingPage('活动详情')

/** `loginRoutes`: the sign-in that people who want to register meet beneath an activity. */
export const activityDetailRoutes = (match: Match, loginRoutes = featureLoginRoutes) => (
  <Route path={`${match.path}/activityDetail/:id`} component={ActivityDetailPage}>
    {loginRoutes}
  </Route>
)

/** Where messages lead: the activity stands in the query as "ID". */
export const activitySliderRoutes = (match: Match) => (
  <Route path={`${match.path}/activity/slider`} component={ActivityDetailPage}>
    {featureLoginRoutes}
  </Route>
)
