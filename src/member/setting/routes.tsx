/*
 * Mounts the settings page and what can be opened from it, in two levels: settingRoutes hangs its
 * pages below "setting", and aboutRoutes hangs three more below "about". Each level passes on the
 * match that its own Route gives to the child function.
 */
import { profileRoutes } from '@/account/profile/routes'
import { AgreementOrvaneComponent, TacticsComponent } from '@/account/routes'
import { mySafeRoutes } from '@/account/security/routes'
import { lazyPage, Route, Switch, type Match } from '@/corekit'
import { workOrderCreateRoutes } from '@/workorder/create/routes'
import { feedbackRoutes } from '@/workorder/feedback/routes'

const SettingPage = lazyPage(() => import('./SettingPage'))
const NoticeSettingPage = lazyPage(() => import('./NoticeSettingPage'))
const AboutPage = lazyPage(() => import('./AboutPage'))
const NewFeaturePage = lazyPage(() => import('./NewFeaturePage'))

/**
 * Has to be called with the match of the settings page, as settingRoutes does. From /my the
 * release notes then lie at /my/setting/about/version.
 */
const aboutRoutes = (match: Match) => (
  <Route path={`${match.path}/about`} component={AboutPage}>
    {match => (
      <Switch>
        <Route path={`${match.path}/version`} component={NewFeaturePage} />
        <Route path={`${match.path}/agreement`} component={AgreementOrvaneComponent} />
        <Route path={`${match.path}/tactics`} component={TacticsComponent} />
      </Switch>
    )}
  </Route>
)

/**
 * The last parts of these paths are what the settings page passes to goTo, such as infoset, so
 * both change together.
 */
export const settingRoutes = (match: Match) => (
  <Route path={`${match.path}/setting`} component={SettingPage}>
    {match => (
      <>
        {profileRoutes(match)}
        {mySafeRoutes(match)}
        {feedbackRoutes(match)}
        <Route path={`${match.path}/infoset`} component={NoticeSettingPage} />
        {workOrderCreateRoutes(match)}
        {aboutRoutes(match)}
      </>
    )}
  </Route>
)
