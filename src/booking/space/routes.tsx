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

/** A project beneath a list of them, with all that can be booked there. */
export const spaceDetailRoutes = (match: Match) => (
  <Route path={`${match.path}/spacedetail/:id`} component={SpaceDetailPage}>
    {match => (
      <>
        {positionDetailRoutes(match)}
        {roomDetailRoutes(match)}
        {marketInRoutes(match)}
        {certifyRoutes(match)}
        {workOrderCreateRoutes(match)}
        {applyDetailRoutes(match)}
      </>
    )}
  </Route>
)

export const spaceRoutes = (match: Match) => (
  <Route path={`${match.path}/space`} component={SpaceShowcasePage}>
    {spaceDetailRoutes}
  </Route>
)
