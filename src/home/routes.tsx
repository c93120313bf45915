import { Route, type RouteBuilder } from 'corekit'
import HomePage from './HomePage'

export const routes: RouteBuilder = ({ match }) => <Route path={match.path} component={HomePage} />
