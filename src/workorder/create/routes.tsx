/*
 * Maps the addresses of applications to pages that are loaded when they are first needed. The two
 * lists, of reports and of SOHO applications, get routes of their own beneath them, so that an
 * application opened from a list has an address that extends the list's.
 */
import { withAttachPreviewRoute } from '@/components/preview/routes'
import { lazyPage, Route, Switch, type Match } from '@/corekit'
import { applyDetailRoutes } from '../apply/routes'

const WorkOrderCreatePage = lazyPage(() => import('./WorkOrderCreatePage'))
const VisitorCreatePage = lazyPage(() => import('./VisitorCreatePage'))
/**
 * Serves two shapes of address: one ends in nextNodeID, the other in routeID. The page passes both
 * parameters on to its form, and the one that the address lacks is undefined. Renaming a parameter
 * in a path means renaming it in the page too.
 */
const WorkOrderEditPage = lazyPage(() => import('./WorkOrderEditPage'))
const InfoReportListPage = lazyPage(() => import('../report/InfoReportListPage'))
const MySohoListPage = lazyPage(() => import('../report/MySohoListPage'))

/** Beneath the lists of reports and of SOHO applications. */
const ownFlowRoutes = (match: Match) => (
  <Switch>
    {withAttachPreviewRoute({ path: `${match.path}/edit/:id/:stateID/:nextNodeID`, component: WorkOrderEditPage })}
    {applyDetailRoutes(match)}
  </Switch>
)

/** Applications by the form of their catalogue, and the pages around them: one address shows one of them. */
export const workOrderCreateRoutes = ({ path }: Match) => (
  <Switch>
    {withAttachPreviewRoute({ path: `${path}/create/:code`, component: WorkOrderCreatePage })}
    {withAttachPreviewRoute({ path: `${path}/edit/:id/:stateID/:nextNodeID`, component: WorkOrderEditPage })}
    {withAttachPreviewRoute({ path: `${path}/workorder/visitor`, component: VisitorCreatePage })}
    <Route path={`${path}/infoReport`} component={InfoReportListPage}>
      {ownFlowRoutes}
    </Route>
    <Route path={`${path}/mysoho`} component={MySohoListPage}>
      {ownFlowRoutes}
    </Route>
    {withAttachPreviewRoute({ path: `${path}/routeEdit/:id/:stateID/:routeID`, component: WorkOrderEditPage })}
  </Switch>
)
