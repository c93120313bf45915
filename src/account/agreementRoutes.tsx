import { Route, Switch, type RouteBuilder } from 'corekit'
import { pendingPage } from 'components/PendingPage'

const AgreementPage = pendingPage('用户协议')
const TacticsPage = pendingPage('隐私政策')

export const routes: RouteBuilder = ({ match }) => (
  <Switch>
    <Route path={match.path} exact component={AgreementPage} />
    <Route path={`${match.path}/tactics`} component={TacticsPage} root />
  </Switch>
)
