import { Route, type RouteBuilder } from 'corekit'
import { tabPage } from 'components/TabPage'

const DiscoverPage = tabPage('发现', 'discover')

export const routes: RouteBuilder = ({ match }) => <Route path={match.path} component={DiscoverPage} root />
