import { featureLoginRoutes } from 'account/routes'
import { activityDetailRoutes } from 'content/activity/routes'
import { policyDetailRoutes, policyListRoutes, policyRoutes } from 'content/policy/routes'
import { articleDetailRoutes } from 'content/routes'
import { Route, type RouteBuilder } from 'corekit'
import DiscoverPage from './DiscoverPage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={DiscoverPage} root>
    {match => (
      <>
        {activityDetailRoutes(match)}
        {articleDetailRoutes(match)}
        {policyListRoutes(match)}
        {policyRoutes(match)}
        {policyDetailRoutes(match)}
        {featureLoginRoutes(match)}
      </>
    )}
  </Route>
)
