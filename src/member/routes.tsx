import { Route, type RouteBuilder } from 'corekit'
import { tabPage } from 'components/TabPage'

const MyPage = tabPage('我的', 'my')

export const routes: RouteBuilder = ({ match }) => <Route path={match.path} component={MyPage} />
