import type { ReactNode } from 'react'
import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'

const FindPassword = lazyPage(() => import('./FindPasswordPage'))
const ChangePassword = lazyPage(() => import('./ChangePasswordPage'))
const ChangeMobilePage = lazyPage(() => import('./ChangeMobilePage'))
const AccountSafePage = lazyPage(() => import('./AccountSafePage'))
const GestureSafePage: PublishedPage = props => <AccountSafePage {...props} hasGestures />
const GestureSettingPage = lazyPage(() => import('./GestureSettingPage'))
export const ModifyPasswordPage = lazyPage(() => import('./ModifyPasswordPage'))
export const AccountBindMobilePage = lazyPage(() => import('./AccountBindMobilePage'))
export const SocialAccountPage = lazyPage(() => import('./SocialAccountPage'))

/** First step of a forgotten password, in the two layouts of the sign-in. Beneath it lies the new password. */
export const FindPasswordWhitePage: PublishedPage = FindPassword
export const FindPasswordPage: PublishedPage = props => <FindPassword {...props} isClassic />
const ChangePasswordPage: PublishedPage = props => <ChangePassword {...props} isClassic />

/** A new password by a code: "Auth" for the signed-in person, "unAuth" with `phonenumber` for a forgotten one. */
export const changePasswordWhiteRoutes = (match: Match) => (
  <Route path={`${match.path}/changePassword/:type`} component={ChangePassword} />
)
export const changePasswordRoutes = (match: Match) => (
  <Route path={`${match.path}/changePassword/:type`} component={ChangePasswordPage} />
)

/** A new password by the old one; type "1" is the change that a weak password forces after the sign-in. */
export const pchangePasswordRoutes = (match: Match) => (
  <Route path={`${match.path}/pchangePassword/:type`} component={ModifyPasswordPage} />
)

/** Opened after a sign-in at a social network. */
export const accountBindMobileRoutes = (match: Match) => (
  <Route path={`${match.path}/accountbindmobile`} component={AccountBindMobilePage} />
)

export const gestureRoutes = (match: Match) => <Route path={`${match.path}/gestures`} component={GestureSettingPage} />

type Routes = (match: Match) => ReactNode

const safeRoutes = (match: Match, page: PublishedPage, passwordRoutes: Routes, further?: Routes) => (
  <Route path={`${match.path}/safe`} component={page}>
    {match => (
      <>
        {passwordRoutes(match)}
        <Route path={`${match.path}/changeMobile`} component={ChangeMobilePage} />
        <Route path={`${match.path}/social`} component={SocialAccountPage} />
        {gestureRoutes(match)}
        {further?.(match)}
      </>
    )}
  </Route>
)

/** Account and security, for "/my" and its settings. */
export const mySafeRoutes = (match: Match) => safeRoutes(match, AccountSafePage, changePasswordWhiteRoutes)

/** The same for any other parent, with the phone's gesture lock; `further` adds pages of that parent's own. */
export const accountSafeRoutes = (match: Match, further?: Routes) =>
  safeRoutes(match, GestureSafePage, changePasswordRoutes, further)
