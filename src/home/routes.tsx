import { withIcons } from '@/components/icon/drawings'
import { lazyRoutes, Route, type RouteBuilder } from '@/corekit'
import HomeMainPage from './screen/HomeMainPage'

const featureRoutes = lazyRoutes(withIcons(() => import('./featureRoutes')))

/** The home screen, which comes with the first script, and above it every feature that it opens. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} component={HomeMainPage} root />
    {featureRoutes(match)}
  </>
)
