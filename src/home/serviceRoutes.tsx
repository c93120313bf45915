import { brandedFeatureLoginRoutes } from 'account/routes'
import { Route, type RouteBuilder } from 'corekit'
import ServicePage from './ServicePage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServicePage}>
    {brandedFeatureLoginRoutes}
  </Route>
)
