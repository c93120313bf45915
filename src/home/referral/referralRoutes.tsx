/*
 * Puts the referral page at the matched path and the visit form and partner page below it. Each
 * page has its own dynamic import, so its code can load separately.
 */
import { lazyPage, Route, type RouteBuilder } from '@/corekit'

const ReferralRewardPage = lazyPage(() => import('./ReferralRewardPage'))
const VisitBookingPage = lazyPage(() => import('./VisitBookingPage'))
const PartnerServicePage = lazyPage(() => import('./PartnerServicePage'))

export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} component={ReferralRewardPage} />
    <Route path={`${match.path}/subscribe`} component={VisitBookingPage} />
    <Route path={`${match.path}/OTTservices`} component={PartnerServicePage} />
  </>
)
