import { Route, type RouteBuilder } from 'corekit'
import { pendingPage } from 'components/PendingPage'

const LoginPage = pendingPage('登录')

export const routes: RouteBuilder = ({ match }) => <Route path={match.path} component={LoginPage} />
