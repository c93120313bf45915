/*
 * Builds the route trees for the message centre and for the list of notices, with the pages that
 * open above them. The detail routes come from other folders as functions of a match, so the same
 * page can hang beneath different parents. `messageRoutes` collects those that a message can lead
 * to, and its `:unknown` route catches a single segment that no route before it took. A new route
 * therefore has to stand before that one.
 */
import { accountHomeRoutes, circleDetailRoutes, topicInCircleRoutes, topicRoutes } from '@/circle/routes'
import { activityDetailRoutes, activitySliderRoutes } from '@/content/activity/routes'
import { policySliderRoutes } from '@/content/policy/routes'
import { articleDetailRoutes, articleSliderRoutes } from '@/content/routes'
import { lazyPage, Route, Switch, type Match } from '@/corekit'
import { institutionSliderRoutes } from '@/market/routes'
import { certifyRoutes, memberSliderRoutes } from '@/member/certify/routes'
import { memberSliderCertifyRoutes } from '@/member/staff/routes'
import { resourceOrderRoutes } from '@/orders/routes'
import { surveyDetailRoutes, surveyFormRoutes } from '@/survey/routes'
import { ticketSliderRoutes } from '@/workorder/apply/routes'
import { settledSliderRoutes } from '@/workorder/request/routes'

/**
 * The dynamic imports keep each page in a script of its own, fetched when the page is first
 * needed.
 */
const MessageCentrePage = lazyPage(() => import('./MessageCentrePage'))
const NotificationListPage = lazyPage(() => import('./NotificationListPage'))
const PageLoadFailedPage = lazyPage(() => import('./PageLoadFailedPage'))
const NoticeListPage = lazyPage(() => import('./NoticeListPage'))

/** What a message opens. Some addresses fit several routes: the first one holds. */
const messageRoutes = (match: Match) => (
  <Switch>
    {resourceOrderRoutes(match)}
    {ticketSliderRoutes(match)}
    {articleDetailRoutes(match)}
    {articleSliderRoutes(match)}
    {activitySliderRoutes(match)}
    {activityDetailRoutes(match)}
    {policySliderRoutes(match)}
    {surveyFormRoutes(match)}
    {surveyDetailRoutes(match)}
    {memberSliderRoutes(match, { isTracked: true })}
    {memberSliderCertifyRoutes(match)}
    {certifyRoutes(match, { isTracked: true })}
    {settledSliderRoutes(match)}
    {institutionSliderRoutes(match)}
    {topicInCircleRoutes(match)}
    {accountHomeRoutes(match)}
    {circleDetailRoutes(match)}
    {topicRoutes(match)}
    <Route path={`${match.path}/:unknown`} component={PageLoadFailedPage} />
  </Switch>
)

/**
 * The inner `match` hides the outer one, so everything inside is relative to `/notification`.
 * `messageRoutes` is handed over as a function and gets the match of the list, which puts its
 * pages beneath `/notification/list/:type`. The article routes next to it are called with the
 * centre's match, so an article also opens straight from there, without a list in between.
 */
export const notificationRoutes = (match: Match) => (
  <Route path={`${match.path}/notification`} component={MessageCentrePage}>
    {match => (
      <>
        <Route path={`${match.path}/list/:type`} component={NotificationListPage}>
          {messageRoutes}
        </Route>
        {articleDetailRoutes(match)}
      </>
    )}
  </Route>
)

/** Takes a search text as "key". */
export const noticeListRoutes = (match: Match) => (
  <Route path={`${match.path}/noticelist`} component={NoticeListPage}>
    {articleDetailRoutes}
  </Route>
)
