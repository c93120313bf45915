import { brandedFeatureLoginRoutes } from 'account/routes'
import { policyDetailRoutes, policyListRoutes } from 'content/policy/routes'
import { Route, type RouteBuilder } from 'corekit'
import { marketInRoutes, marketOrderDetailRoutes, marketRoutes, serviceProductRoutes } from 'market/routes'
import ServicePage from './ServicePage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServicePage}>
    {match => (
      <>
        {marketInRoutes(match)}
        {marketRoutes(match)}
        {marketOrderDetailRoutes(match)}
        {serviceProductRoutes(match)}
        {policyListRoutes(match)}
        {policyDetailRoutes(match)}
        {brandedFeatureLoginRoutes(match)}
      </>
    )}
  </Route>
)
