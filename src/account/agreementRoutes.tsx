import { Route, type RouteBuilder } from '@/corekit'
import { AgreementOrvaneComponent, TacticsComponent } from './legal/pages'

/** The legal texts for whoever opens them by their address. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} exact component={AgreementOrvaneComponent} />
    <Route path={`${match.path}/tactics`} component={TacticsComponent} root />
  </>
)
