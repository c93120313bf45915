import { pendingPage } from 'components/PendingPage'
import { Route, type Match } from 'corekit'

/**
 * Features that the main pages open and that aren't built yet. Whoever builds one exports the builder from the
 * feature's own routes and takes it away here.
 */
export function pending(path: string, title: string) {
  const Page = pendingPage(title)
  return (match: Match) => <Route path={`${match.path}/${path}`} component={Page} />
}

export const contactRoutes = pending('contact', '通讯录')
export const jobRoutes = pending('job', '人才招聘')
