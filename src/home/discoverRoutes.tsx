/*
 * Makes the discover page the root route, with articles, circles, topics, accounts and login
 * nested below it. The nested builders receive the match that Route passes on, not the outer one
 * of the same name.
 */
import { featureLoginRoutes } from 'account/routes'
import { accountHomeRoutes, circleAddRoutes, circleDetailRoutes, circleListRoutes, topicRoutes } from 'circle/routes'
import { articleDetailRoutes } from 'content/routes'
import { Route, type RouteBuilder } from 'corekit'
import DiscoverPage from './DiscoverPage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={DiscoverPage} root>
    {match => (
      <>
        {articleDetailRoutes(match)}
        {circleListRoutes(match)}
        {circleDetailRoutes(match)}
        {topicRoutes(match)}
        {accountHomeRoutes(match)}
        {featureLoginRoutes(match)}
        {circleAddRoutes(match)}
      </>
    )}
  </Route>
)
