/*
 * Puts three titled pending pages at the matched path and below it. They are created once, outside
 * the builder, so each route keeps its component between renders.
 */
import { Route, type RouteBuilder } from 'corekit'
import { pendingPage } from 'components/PendingPage'

const ReferralPage = pendingPage('园区推荐')
const SubscribePage = pendingPage('预约看房')
const PartnerServicePage = pendingPage('合作服务')

export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} component={ReferralPage} />
    <Route path={`${match.path}/subscribe`} component={SubscribePage} />
    <Route path={`${match.path}/OTTservices`} component={PartnerServicePage} />
  </>
)
