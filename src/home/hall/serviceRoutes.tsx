/*
 * Mounts the service hall at the matched path and nests the entries' features, with discounts off,
 * and form previews beneath it.
 */
import { Route, type RouteBuilder } from '@/corekit'
import { formPreviewRoutes } from '@/flowform/routes'
import { entryRoutes } from '../entryRoutes'
import ServiceHallPage from './ServiceHallPage'

export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServiceHallPage}>
    {match => (
      <>
        {entryRoutes(match, { discounts: false })}
        {formPreviewRoutes(match)}
      </>
    )}
  </Route>
)
