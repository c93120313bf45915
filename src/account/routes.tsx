import type { ReactNode } from 'react'
import { hostSettings, lazyPage, Route, type Match, type PublishedPage, type RouteBuilder } from '@/corekit'
import {
  AgreementComponent,
  AgreementOrvaneComponent,
  AgreementWhiteComponent,
  BrandedAgreementComponent,
  TacticsComponent,
  TacticsWhiteComponent,
} from './legal/pages'
import {
  accountBindMobileRoutes,
  changePasswordRoutes,
  changePasswordWhiteRoutes,
  FindPasswordPage,
  FindPasswordWhitePage,
  pchangePasswordRoutes,
} from './security/routes'

export { AgreementOrvaneComponent, TacticsComponent }

const SignInPage = lazyPage(() => import('./login/SignInPage'))
const LoginCodePage = lazyPage(() => import('./login/LoginCodePage'))
const LoginPage: PublishedPage = props => <SignInPage {...props} edition="classic" />
const LoginWhite: PublishedPage = props => <SignInPage {...props} edition="branded" />
const DefaultLoginWhite: PublishedPage = props => <SignInPage {...props} edition="standard" />

interface PageSet {
  login: PublishedPage
  agreement: PublishedPage
  /** Only the white sets have a privacy policy. */
  tactics?: PublishedPage
}

const brandedWhite = { login: LoginWhite, agreement: AgreementOrvaneComponent, tactics: TacticsComponent }
const brandedClassic = { login: LoginPage, agreement: BrandedAgreementComponent }
const standardWhite = { login: DefaultLoginWhite, agreement: AgreementWhiteComponent, tactics: TacticsWhiteComponent }
const standardClassic = { login: LoginPage, agreement: AgreementComponent }

/** The sign-in at the matched address, and beneath it all that it opens. */
function signInRoutes(match: Match, { login, agreement, tactics }: PageSet) {
  const { path } = match
  const white = tactics && (
    <>
      <Route path={`${path}/tactics`} component={tactics} />
      <Route path={`${path}/code`} component={LoginCodePage} />
      {['find', 'phone'].map(name => (
        <Route key={name} path={`${path}/${name}`} component={FindPasswordWhitePage}>
          {changePasswordWhiteRoutes}
        </Route>
      ))}
    </>
  )
  return (
    <>
      <Route path={path} component={login} />
      <Route path={`${path}/agreement`} component={agreement} />
      {white ?? (
        <Route path={`${path}/find`} component={FindPasswordPage}>
          {changePasswordRoutes}
        </Route>
      )}
      {accountBindMobileRoutes(match)}
      {pchangePasswordRoutes(match)}
    </>
  )
}

/** The sign-in pages above a page that asks for them by the relative address "login", in the phone app's theme. */
const above =
  (white: PageSet, classic: PageSet) =>
  ({ path }: Match) => (
    <Route path={`${path}/login`}>
      {match => signInRoutes(match, hostSettings.client.theme === 'white' ? white : classic)}
    </Route>
  )

/** For the features. */
export const featureLoginRoutes = above(standardWhite, standardClassic)
/** For home, service hall, personal centre and the park's impression, in the park's own name. */
export const brandedFeatureLoginRoutes = above(brandedWhite, brandedClassic)
/** For the trainings, which show the classic pages in every theme. */
const classicLoginRoutes = above(standardClassic, standardClassic)

/** The tabs, and what the home screen tells of the park with its projects. */
const BRANDED = /^\/(index|service|my|index\/impression(\/spacedetail\/[^/]+)?)$/

/** For whichever page asks. */
export const signInAbove: RouteBuilder = ({ match }) => {
  if (BRANDED.test(match.path)) return brandedFeatureLoginRoutes(match)
  const isTraining = /\/activityTrain\/activityDetail\/[^/]+$/.test(match.path)
  return (isTraining ? classicLoginRoutes : featureLoginRoutes)(match)
}

/** "/login" itself, whatever the theme; `further` adds pages of whoever mounts it. */
export const loginRoutes = ({ match }: { match: Match }, further?: (match: Match) => ReactNode) => (
  <>
    {signInRoutes(match, brandedWhite)}
    {further?.(match)}
  </>
)

export const routes: RouteBuilder = props => loginRoutes(props)
