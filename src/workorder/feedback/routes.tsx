import { lazyPage, Route, type Match } from '@/corekit'

const FeedbackPage = lazyPage(() => import('./FeedbackPage'))
const FeedbackListPage = lazyPage(() => import('./FeedbackListPage'))
const FeedbackDetailPage = lazyPage(() => import('./FeedbackDetailPage'))

/** The form; above it the person's own feedback, by account and catalogue, and each one of them. */
export const feedbackRoutes = (match: Match) => (
  <Route path={`${match.path}/feedback`} component={FeedbackPage}>
    {match => (
      <Route path={`${match.path}/list/:id/:cateId`} component={FeedbackListPage}>
        {match => <Route path={`${match.path}/detail/:id`} component={FeedbackDetailPage} />}
      </Route>
    )}
  </Route>
)
