import { brandedFeatureLoginRoutes } from 'account/routes'
import { Route, type RouteBuilder } from 'corekit'
import { marketRoutes, serviceProductRoutes } from 'market/routes'
import ServicePage from './ServicePage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServicePage}>
    {match => (
      <>
        {marketRoutes(match)}
        {serviceProductRoutes(match)}
        {brandedFeatureLoginRoutes(match)}
      </>
    )}
  </Route>
)
