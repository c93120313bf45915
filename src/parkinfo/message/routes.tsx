import { pendingPage } from 'components/PendingPage'
import { articleDetailRoutes } from 'content/routes'
import { Route, type Match } from 'corekit'

export { default as NotificationBellPage } from './NotificationBellPage'

const MessageCentrePage = pendingPage('消息中心')
const NoticeListPage = pendingPage('通知公告')

export const notificationRoutes = (match: Match) => (
  <Route path={`${match.path}/notification`} component={MessageCentrePage}>
    {articleDetailRoutes}
  </Route>
)

export const noticeListRoutes = (match: Match) => (
  <Route path={`${match.path}/noticelist`} component={NoticeListPage}>
    {articleDetailRoutes}
  </Route>
)
