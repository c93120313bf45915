import { pendingPage } from 'components/PendingPage'
import { withAttachPreviewRoute } from 'components/preview/routes'
import { lazyPage, Route, Switch, type Match } from 'corekit'

const WorkOrderCreatePage = lazyPage(() => import('./WorkOrderCreatePage'))
const VisitorCreatePage = lazyPage(() => import('./VisitorCreatePage'))
const WorkOrderEditPage = lazyPage(() => import('./WorkOrderEditPage'))
const InfoReportPage = pendingPage('信息填报')
const SohoPage = pendingPage('SOHO入驻')

/** Applications by the form of their catalogue, and the pages around them: one address shows one of them. */
export const workOrderCreateRoutes = ({ path }: Match) => (
  <Switch>
    {withAttachPreviewRoute({ path: `${path}/create/:code`, component: WorkOrderCreatePage })}
    {withAttachPreviewRoute({ path: `${path}/edit/:id/:stateID/:nextNodeID`, component: WorkOrderEditPage })}
    {withAttachPreviewRoute({ path: `${path}/workorder/visitor`, component: VisitorCreatePage })}
    <Route path={`${path}/infoReport`} component={InfoReportPage} />
    <Route path={`${path}/mysoho`} component={SohoPage} />
    {withAttachPreviewRoute({ path: `${path}/routeEdit/:id/:stateID/:routeID`, component: WorkOrderEditPage })}
  </Switch>
)
