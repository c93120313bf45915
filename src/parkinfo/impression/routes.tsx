/*
 * Places the impression page, and the work order and space pages reachable from it, beneath a
 * given match. `isForPoints` picks the variant of the page and is passed on to the space details.
 */
import { spaceDetailRoutes } from '@/booking/space/routes'
import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'
import { applyDetailRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'

const HomeImpressionPage = lazyPage(() => import('./ImpressionPage'))
/**
 * Made once, outside `impressionRoutes`: a component created during each call would be a new type
 * for React, which would then remount the page and lose its state.
 */
const ImpressionPage: PublishedPage = props => <HomeImpressionPage {...props} isForPoints />

interface Options {
  /** The points centre shows less of the park. */
  isForPoints?: boolean
}

export const impressionRoutes = (match: Match, { isForPoints }: Options = {}) => (
  <Route path={`${match.path}/impression`} component={isForPoints ? ImpressionPage : HomeImpressionPage}>
    {match => (
      <>
        {workOrderCreateRoutes(match)}
        {applyDetailRoutes(match)}
        {spaceDetailRoutes(match, { isForPoints })}
      </>
    )}
  </Route>
)
