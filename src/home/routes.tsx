import { withIcons } from '@/components/icon/drawings'
import { dispatch, lazyRoutes, Route, type RouteBuilder } from '@/corekit'
import HomeMainPage from './screen/HomeMainPage'

/** A park to ask for, where a feature comes first. Without the list of parks the home screen says what went wrong. */
const findPark = () => dispatch({ type: 'park/find' }).then(undefined, () => undefined)

const featureRoutes = lazyRoutes(withIcons(async () => (await Promise.all([import('./featureRoutes'), findPark()]))[0]))

/** The home screen, which comes with the first script, and above it every feature that it opens. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} component={HomeMainPage} root />
    {featureRoutes(match)}
  </>
)
