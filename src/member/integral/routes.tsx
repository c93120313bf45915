/*
 * Builds the routes of the points centre: the centre's own page, with the routes of many other
 * features mounted beneath it. integralRoutes takes the match of whoever embeds it and hangs the
 * centre at "integral" below that path. The child function receives a match of its own, which
 * hides the outer one, and each builder in it is called with that inner match. Some builders also
 * get options here that the personal centre doesn't pass, such as isTracked for certifyRoutes and
 * folds for applyRoutes.
 */
import { personalInfoRoutes, ProfilePage } from '@/account/profile/routes'
import { SocialAccountPage } from '@/account/security/routes'
import { positionRoutes, roomRoutes } from '@/booking/routes'
import { spaceRoutes } from '@/booking/space/routes'
import { activityRoutes } from '@/content/activity/routes'
import { policyListRoutes } from '@/content/policy/routes'
import { articleHomeRoutes } from '@/content/routes'
import { lazyPage, Route, type Match } from '@/corekit'
import { marketRoutes, serviceProductRoutes } from '@/market/routes'
import { myOrderRoutes } from '@/orders/routes'
import { impressionRoutes } from '@/parkinfo/impression/routes'
import { surveyRoutes } from '@/survey/routes'
import { applyDetailRoutes, applyRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'
import { feedbackRoutes } from '@/workorder/feedback/routes'
import {
  checkInRoutes,
  complainRoutes,
  consultRoutes,
  needRoutes,
  repairRoutes,
  viewRoomRoutes,
  visitorRoutes,
} from '@/workorder/request/routes'
import { certifyRoutes } from '../certify/routes'

/**
 * The import stands inside a function, so building the routes doesn't request the page's module;
 * that waits until lazyPage calls the function.
 */
const IntegralCentrePage = lazyPage(() => import('./IntegralCentrePage'))
/**
 * Mounted with the inner match: where the outer path is /my, this page answers to
 * /my/integral/help.
 */
const IntegralHelpPage = lazyPage(() => import('./IntegralHelpPage'))
/** The person's points, for pages that embed them. */
export const IntegralBadge = lazyPage(() => import('./IntegralBadge'))

/** The points centre. Beneath it lies all by which a person earns and spends points. */
export const integralRoutes = (match: Match) => (
  <Route path={`${match.path}/integral`} component={IntegralCentrePage}>
    {match => (
      <>
        <Route path={`${match.path}/help`} component={IntegralHelpPage} />
        {roomRoutes(match)}
        {positionRoutes(match)}
        {certifyRoutes(match, { isTracked: true })}
        <Route path={`${match.path}/social`} component={SocialAccountPage} />
        {feedbackRoutes(match)}
        {activityRoutes(match)}
        {surveyRoutes(match)}
        {policyListRoutes(match)}
        {viewRoomRoutes(match)}
        {visitorRoutes(match)}
        {needRoutes(match)}
        {consultRoutes(match)}
        {repairRoutes(match)}
        {complainRoutes(match)}
        {checkInRoutes(match)}
        {applyRoutes(match, { folds: true })}
        {myOrderRoutes(match)}
        {marketRoutes(match)}
        {impressionRoutes(match, { isForPoints: true })}
        {serviceProductRoutes(match)}
        {workOrderCreateRoutes(match)}
        <Route path={`${match.path}/modifyPersonInfo`} component={ProfilePage} />
        {personalInfoRoutes(match)}
        {spaceRoutes(match)}
        {articleHomeRoutes(match)}
        {applyDetailRoutes(match, { folds: true })}
      </>
    )}
  </Route>
)
