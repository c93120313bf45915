/*
 * Builds the route of the favourites list and nests the detail pages beneath it. The inner match
 * shadows the outer one, so the nested routes start from the favourites path and not from the
 * parent's; the relative paths that favoritePath returns count on that.
 */
import { positionDetailRoutes, roomDetailRoutes } from '@/booking/routes'
import { topicRoutes } from '@/circle/routes'
import { activityDetailRoutes } from '@/content/activity/routes'
import { policyDetailRoutes } from '@/content/policy/routes'
import { articleDetailRoutes } from '@/content/routes'
import { lazyPage, Route, type Match } from '@/corekit'
import { institutionDetailRoutes, productDetailRoutes } from '@/market/routes'

/**
 * The dynamic import defers loading the page's module, while the route builders above are imported
 * at once.
 */
const MyFavoritesPage = lazyPage(() => import('./MyFavoritesPage'))

/** The favourites, and above them the page of each kind. */
export const myFavoritesRoutes = (match: Match) => (
  <Route path={`${match.path}/favorites`} component={MyFavoritesPage}>
    {match => (
      <>
        {activityDetailRoutes(match)}
        {articleDetailRoutes(match)}
        {institutionDetailRoutes(match)}
        {policyDetailRoutes(match)}
        {positionDetailRoutes(match)}
        {roomDetailRoutes(match)}
        {productDetailRoutes(match)}
        {topicRoutes(match)}
      </>
    )}
  </Route>
)
