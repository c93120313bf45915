/*
 * Makes the discover page the root route and hangs the detail and list pages reachable from it
 * below, from activities and policies to circles and search.
 */
import { accountHomeRoutes, circleAddRoutes, circleDetailRoutes, circleListRoutes, topicRoutes } from '@/circle/routes'
import { activityDetailRoutes } from '@/content/activity/routes'
import { policyDetailRoutes, policyListRoutes, policyRoutes } from '@/content/policy/routes'
import { articleDetailRoutes } from '@/content/routes'
import { Route, type RouteBuilder } from '@/corekit'
import { searchRoutes } from '../search/searchRoutes'
import DiscoverPage from './DiscoverPage'

/**
 * The inner match, which Route hands to its children, hides the outer one, so the nested builders
 * work from the root route's match.
 */
export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={DiscoverPage} root>
    {match => (
      <>
        {activityDetailRoutes(match)}
        {articleDetailRoutes(match)}
        {policyListRoutes(match)}
        {policyRoutes(match)}
        {policyDetailRoutes(match)}
        {circleListRoutes(match)}
        {circleDetailRoutes(match)}
        {topicRoutes(match)}
        {accountHomeRoutes(match)}
        {circleAddRoutes(match)}
        {searchRoutes(match)}
      </>
    )}
  </Route>
)
