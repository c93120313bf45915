/*
 * Mounts the search page at `/search` beneath the given match and nests the routes of what it can
 * open: details, full lists, orders and applications. The nested builders receive the search's own
 * match, so their pages lie beneath it, where the paths from `searchSections` lead. A new kind of
 * result therefore needs its detail and list routes here as well. Room and position details share
 * a `Switch`, because both kinds of path have the form `type/detail/…`.
 */
import { positionDetailByTypeRoutes, roomDetailByTypeRoutes } from '@/booking/routes'
import { circleDetailRoutes, circleListRoutes } from '@/circle/routes'
import { activityDetailRoutes, activityRoutes } from '@/content/activity/routes'
import { articleDetailRoutes, articleHomeRoutes } from '@/content/routes'
import { lazyPage, Route, Switch, type Match } from '@/corekit'
import { institutionDetailRoutes, productDetailRoutes } from '@/market/routes'
import { noticeListRoutes, notificationRoutes } from '@/message/routes'
import { myOrderRoutes } from '@/orders/routes'
import { applyRoutes } from '@/workorder/apply/routes'
import { entryRoutes } from '../entryRoutes'

/**
 * The dynamic import keeps the page's code out of this module's bundle until the page is needed.
 */
const GlobalSearchPage = lazyPage(() => import('./GlobalSearchPage'))

/** The search, and above it all that it finds. */
export const searchRoutes = (match: Match) => (
  <Route path={`${match.path}/search`} component={GlobalSearchPage}>
    {match => (
      <>
        {entryRoutes(match)}
        {circleDetailRoutes(match)}
        {circleListRoutes(match)}
        {articleDetailRoutes(match)}
        {articleHomeRoutes(match)}
        {activityDetailRoutes(match)}
        {activityRoutes(match)}
        {institutionDetailRoutes(match)}
        {productDetailRoutes(match)}
        {myOrderRoutes(match)}
        {applyRoutes(match, { folds: true })}
        {notificationRoutes(match)}
        {noticeListRoutes(match)}
        <Switch>
          {roomDetailByTypeRoutes(match)}
          {positionDetailByTypeRoutes(match)}
        </Switch>
      </>
    )}
  </Route>
)
