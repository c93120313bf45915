/*
 * Builds the routes for requests, consulting, visits and check-in. Each exported function takes
 * the match of the page above and hangs its path beneath it, so the same branch can be mounted in
 * several places. Children are functions of the new match, which is how nested paths grow. Pages
 * are loaded lazily, so a form's code is fetched when it is needed.
 */
import { lazyPage, Route, type Match, type PublishedPage } from '@/corekit'
import { certifyRoutes } from '@/member/certify/routes'
import { accessCardRoutes, applyRoutes, visitReviewRoutes } from '../apply/routes'
import { workOrderCreateRoutes } from '../create/routes'

/**
 * TypedRequestPage has two named exports and no default, so the wanted one is wrapped as the
 * default that the other lazy imports bring along themselves.
 */
const requestsPage = (name: 'ComplainPage' | 'NeedPage') =>
  lazyPage(async () => ({ default: (await import('./TypedRequestPage'))[name] }))

const RepairPage = lazyPage(() => import('./RepairPage'))
const ComplainPage = requestsPage('ComplainPage')
const NeedPage = requestsPage('NeedPage')
const ParkingPage = lazyPage(() => import('./ParkingPage'))
const ViewRoomPage = lazyPage(() => import('./ViewRoomPage'))
const ConsultPage = lazyPage(() => import('../consult/ConsultPage'))
const ConsultAskPage = lazyPage(() => import('../consult/ConsultAskPage'))
const VisitorPage = lazyPage(() => import('../visit/VisitorPage'))
const VisitorAuditListPage = lazyPage(() => import('../visit/VisitorAuditListPage'))
const CheckInPage = lazyPage(() => import('../checkin/CheckInPage'))
const MyCheckInPage = lazyPage(() => import('../checkin/MyCheckInPage'))
/**
 * Stands on two routes: beneath the person's list with an :id in the path, and at settled/slider,
 * whose path has none.
 */
const MyCheckInDetailPage = lazyPage(() => import('../checkin/MyCheckInDetailPage'))

/** A request form, with the person's own requests beneath it. */
const form = (path: string, Page: PublishedPage) => (match: Match) => (
  <Route path={`${match.path}/${path}`} component={Page}>
    {match => applyRoutes(match, { folds: true })}
  </Route>
)

/**
 * Under a match of /home this gives /home/repair, and the person's own requests are nested beneath
 * that. The call to form runs while the module loads, so form and the page constants must be
 * declared above it.
 */
export const repairRoutes = form('repair', RepairPage)
export const complainRoutes = form('complain', ComplainPage)
export const needRoutes = form('need', NeedPage)
export const parkingRoutes = form('parking/apply', ParkingPage)
export const viewRoomRoutes = form('viewRoom', ViewRoomPage)

/** The park's answers, and a form to ask for one. */
export const consultRoutes = (match: Match) => (
  <Route path={`${match.path}/consult`} component={ConsultPage}>
    {match => (
      <>
        {workOrderCreateRoutes(match)}
        {form('ask', ConsultAskPage)(match)}
      </>
    )}
  </Route>
)

/**
 * The nested certify routes are there because VisitorPage sends an uncertified host to certify, a
 * path relative to this one. The audit list below uses a longer path, whose companyID that page
 * reads from its match.
 */
export const visitorRoutes = (match: Match) => (
  <Route path={`${match.path}/visitor`} component={VisitorPage}>
    {match => (
      <>
        {certifyRoutes(match, { isTracked: true })}
        {applyRoutes(match, { folds: true })}
      </>
    )}
  </Route>
)

/** The visits to a company, for those who look after it. */
export const visitorAuditRoutes = (match: Match) => (
  <Route path={`${match.path}/visitor/:companyID`} component={VisitorAuditListPage}>
    {match => (
      <>
        {visitReviewRoutes(match)}
        {accessCardRoutes(match)}
      </>
    )}
  </Route>
)

/** Projects that ask to move into the park. */
export const checkInRoutes = (match: Match) => (
  <Route path={`${match.path}/checkin`} component={CheckInPage}>
    {myCheckInRoutes}
  </Route>
)

/**
 * Used by checkInRoutes above its own declaration. That works because the name is read when
 * checkInRoutes is called; a call while this module is still loading would throw.
 */
export const myCheckInRoutes = (match: Match) => (
  <Route path={`${match.path}/myCheckIn`} component={MyCheckInPage}>
    {match => <Route path={`${match.path}/myCheckInDetail/:id`} component={MyCheckInDetailPage} />}
  </Route>
)

/** One of them, as messages open it. */
export const settledSliderRoutes = (match: Match) => (
  <Route path={`${match.path}/settled/slider`} component={MyCheckInDetailPage} />
)
