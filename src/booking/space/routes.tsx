import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'
import { marketInRoutes } from '@/market/routes'
import { certifyRoutes } from '@/member/certify/routes'
import { applyDetailRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'
import { positionDetailRoutes, roomDetailRoutes } from '../routes'

const SpaceShowcasePage = lazyPage(() => import('./SpaceShowcasePage'))
const SpaceDetailPage = lazyPage(() => import('./SpaceDetailPage'))

/** The same projects with what is said of them, embedded in the pages about the park. */
export const SpaceProjectListPage: PublishedPage = props => <SpaceShowcasePage {...props} hasIntroduction />

interface Options {
  /** The points centre counts certifications, and lets people fold away what they have sent. */
  isForPoints?: boolean
}

/** A project beneath a list of them, with all that can be booked there. */
export const spaceDetailRoutes = (match: Match, { isForPoints }: Options = {}) => (
  <Route path={`${match.path}/spacedetail/:id`} component={SpaceDetailPage}>
    {match => (
      <>
        {positionDetailRoutes(match)}
        {roomDetailRoutes(match)}
        {marketInRoutes(match)}
        {certifyRoutes(match, { isTracked: isForPoints })}
        {workOrderCreateRoutes(match)}
        {applyDetailRoutes(match, { folds: isForPoints })}
      </>
    )}
  </Route>
)

/** The list of projects, as the points centre opens it. */
export const spaceRoutes = (match: Match) => (
  <Route path={`${match.path}/space`} component={SpaceShowcasePage}>
    {match => spaceDetailRoutes(match, { isForPoints: true })}
  </Route>
)
