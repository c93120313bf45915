import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'

export { default as HotActivityPage } from './HotActivityPage'

/** The park's activities; `activityDetailRoutes` must lie beneath it wherever it is mounted. */
export const ActivityListPage = lazyPage(() => import('./ActivityListPage'))
const ActivityDetailPage = lazyPage(() => import('./ActivityDetailPage'))
const MyActivityPage = lazyPage(() => import('./MyActivityPage'))

const ParkActivityPage: PublishedPage = props => <ActivityListPage {...props} title="园区活动" isSortable />
const TalentTrainingPage: PublishedPage = props => (
  <ActivityListPage {...props} title="人才培训" isSortable catalogue="rencpx" />
)

const detail = (path: string) => <Route path={path} component={ActivityDetailPage} />

export const activityDetailRoutes = (match: Match) => detail(`${match.path}/activityDetail/:id`)

/** Where messages lead: the activity stands in the query as "ID". */
export const activitySliderRoutes = (match: Match) => detail(`${match.path}/activity/slider`)

/** Takes a search text as "key". */
export const activityRoutes = (match: Match) => (
  <Route path={`${match.path}/activity`} component={ParkActivityPage}>
    {activityDetailRoutes}
  </Route>
)

/** What the person has registered for. There the registration can be changed. */
export const myActivityRoutes = (match: Match) => (
  <Route path={`${match.path}/myActivity`} component={MyActivityPage}>
    {match => detail(`${match.path}/myActivityDetail/:id/:ismyactivity`)}
  </Route>
)

export const activityTrainRoutes = (match: Match) => (
  <Route path={`${match.path}/activityTrain`} component={TalentTrainingPage}>
    {activityDetailRoutes}
  </Route>
)
