/*
 * Puts the environment page, loaded on demand, beneath the page whose match it gets.
 */
import { lazyPage, Route, type Match } from '@/corekit'

const EnvironmentMonitorPage = lazyPage(() => import('./EnvironmentMonitorPage'))

export const environmentRoutes = (match: Match) => (
  <Route path={`${match.path}/environment`} component={EnvironmentMonitorPage} />
)
