/*
 * Builds the routes of the message centre and of the notice list, with the pages that can be
 * opened from them nested beneath.
 */
import { accountHomeRoutes, circleDetailRoutes, topicInCircleRoutes, topicRoutes } from 'circle/routes'
import { pendingPage } from 'components/PendingPage'
import { articleDetailRoutes } from 'content/routes'
import { Route, Switch, type Match } from 'corekit'

export { default as NotificationBellPage } from './NotificationBellPage'

const MessageCentrePage = pendingPage('消息中心')
const NoticeListPage = pendingPage('通知公告')

/**
 * The inner `match` hides the outer one, so the addresses beneath continue from `/notification`.
 * Articles stand outside the `Switch` and are matched independently of the circle routes.
 */
export const notificationRoutes = (match: Match) => (
  <Route path={`${match.path}/notification`} component={MessageCentrePage}>
    {match => (
      <>
        {articleDetailRoutes(match)}
        <Switch>
          {topicInCircleRoutes(match)}
          {accountHomeRoutes(match)}
          {circleDetailRoutes(match)}
          {topicRoutes(match)}
        </Switch>
      </>
    )}
  </Route>
)

/**
 * `articleDetailRoutes` is handed over uncalled; it gets the match of this route, so an article
 * lies beneath `/noticelist`.
 */
export const noticeListRoutes = (match: Match) => (
  <Route path={`${match.path}/noticelist`} component={NoticeListPage}>
    {articleDetailRoutes}
  </Route>
)
