import { lazyPage, Route, type Match } from '@/corekit'

export const ProfilePage = lazyPage(() => import('./ProfilePage'))
const ProfileFieldEditPage = lazyPage(() => import('./ProfileFieldEditPage'))
const PersonalInfoPage = lazyPage(() => import('./PersonalInfoPage'))
const PersonalInfoEditPage = lazyPage(() => import('./PersonalInfoEditPage'))

/** The account with the person's place in the company, for whoever mounts it. */
export const AccountInfoPage = lazyPage(() => import('./AccountInfoPage'))

/** The profile, where each field is saved by itself. */
export const profileRoutes = (match: Match) => (
  <Route path={`${match.path}/info`} component={ProfilePage}>
    {match => <Route path={`${match.path}/edit/:type/:name`} component={ProfileFieldEditPage} />}
  </Route>
)

/** The personal information, changed in one form. */
export const personalInfoRoutes = (match: Match) => (
  <Route path={`${match.path}/info`} component={PersonalInfoPage}>
    {match => <Route path={`${match.path}/edit`} component={PersonalInfoEditPage} />}
  </Route>
)
