import { brandedFeatureLoginRoutes } from 'account/routes'
import { Route, type RouteBuilder } from 'corekit'
import { tabPage } from 'components/TabPage'

const ServicePage = tabPage('服务', 'service')

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServicePage}>
    {brandedFeatureLoginRoutes}
  </Route>
)
