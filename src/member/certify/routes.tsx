import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'

const CertifyFormPage = lazyPage(() => import('./CertifyFormPage'))
const TrackedCertifyFormPage: PublishedPage = props => <CertifyFormPage {...props} isTracked />
const CertifyDetailPage = lazyPage(() => import('./CertifyDetailPage'))
/** Small views of the certification, for pages that embed them. */
export const CertifyBadge = lazyPage(() => import('./CertifyBadge'))
export const CertifyPromptBanner = lazyPage(() => import('./CertifyPromptBanner'))

interface Options {
  /** Whether a sent application counts in the statistics: it does beneath some features only. */
  isTracked?: boolean
}

const formPage = ({ isTracked }: Options) => (isTracked ? TrackedCertifyFormPage : CertifyFormPage)

export const certifyRoutes = (match: Match, options: Options = {}) => (
  <Route path={`${match.path}/certify`} component={formPage(options)} />
)

export const certifyDetailRoutes = (match: Match) => (
  <Route path={`${match.path}/certifyDetail/:id`} component={CertifyDetailPage}>
    {match => <Route path={`${match.path}/update`} component={CertifyFormPage} />}
  </Route>
)

/** Where messages lead: the certification stands in the query as "ID". */
export const memberSliderRoutes = (match: Match, options: Options = {}) => (
  <Route path={`${match.path}/member/slider`} component={CertifyDetailPage}>
    {match => <Route path={`${match.path}/update`} component={formPage(options)} />}
  </Route>
)
