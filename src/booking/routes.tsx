import { isPositionType, isRoomType } from '@/components/resource/kinds'
import { lazyPage, Route, Switch, type Match, type PublishedPage } from '@/corekit'
import { invoiceTitleEditRoutes, orderSubmitResultRoutes } from '@/orders/routes'
import { forgetWindow } from './bookingWindow'

// The phone may have ended the last visit with a list still open. Its window would go on deciding what can be booked.
forgetWindow()

export interface BookingOptions {
  /** Whether the pages beneath offer coupons and points. */
  discounts?: boolean
}

/** A page in both editions. Each is one component, so that it stays open when the routes are read again. */
function editions(Page: PublishedPage<Required<BookingOptions>>) {
  const Plain: PublishedPage = props => <Page {...props} discounts={false} />
  const Discounted: PublishedPage = props => <Page {...props} discounts />
  return ({ discounts = true }: BookingOptions = {}) => (discounts ? Discounted : Plain)
}

const RoomListPage = lazyPage(() => import('./room/RoomListPage'))
const roomDetailPage = editions(lazyPage(() => import('./room/RoomDetailPage')))
const RoomOrderTimePage = lazyPage(() => import('./room/RoomOrderTimePage'))
const roomOrderFormPage = editions(lazyPage(() => import('./room/RoomOrderFormPage')))
const ResourceCommentListPage = lazyPage(() => import('./evaluation/ResourceCommentListPage'))
const PositionListPage = lazyPage(() => import('./position/PositionListPage'))
const positionDetailPage = editions(lazyPage(() => import('./position/PositionDetailPage')))
const positionOrderPage = editions(lazyPage(() => import('./position/PositionOrderPage')))

/** Rooms, sites and studios: the list with all that lies beneath it. */
export const roomRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/resource/room/:resourceType`} component={RoomListPage}>
    {match => (
      <>
        {slotRoutes(match, options)}
        {detailRoutes(match, options)}
      </>
    )}
  </Route>
)

/** The detail alone, at the address that it has beneath the list. */
export const roomDetailRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/resource/room/:resourceType`}>{match => detailRoutes(match, options)}</Route>
)

/** The detail beneath the kind alone, as the search opens it. Stands in a `Switch` beside that of positions. */
export const roomDetailByTypeRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/:resourceType`} accept={({ resourceType }) => isRoomType(resourceType)}>
    {match => detailRoutes(match, options)}
  </Route>
)

/** Books the room of an order once more. */
export const roomReorderRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/orderRoom/:detailid/:resourceType`} component={RoomOrderTimePage}>
    {match => formRoutes(match, options)}
  </Route>
)

const detailRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/detail/:detailid/:roomid/:dayPriceType`} component={roomDetailPage(options)}>
    {match => (
      <Switch>
        {slotRoutes(match, options)}
        <Route path={`${match.path}/roomCommentList`} component={ResourceCommentListPage} />
      </Switch>
    )}
  </Route>
)

const slotRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/order/:detailid/:dayPriceType`} component={RoomOrderTimePage}>
    {match => formRoutes(match, options)}
  </Route>
)

const formRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/details`} component={roomOrderFormPage(options)}>
    {match => (
      <Switch>
        {invoiceTitleEditRoutes(match, 'roomorder')}
        {orderSubmitResultRoutes(match, options)}
      </Switch>
    )}
  </Route>
)

/** Work stations and advertising spaces: the list with all that lies beneath it. */
export const positionRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/resource/position/:resourceType`} component={PositionListPage}>
    {match => (
      <>
        {positionOrderRoutes(match, '/order/:detailid/:dayPriceType', options)}
        {positionDetail(match, options)}
      </>
    )}
  </Route>
)

/** The detail alone, at the address that it has beneath the list. */
export const positionDetailRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/resource/position/:resourceType`}>{match => positionDetail(match, options)}</Route>
)

/** As `roomDetailByTypeRoutes`. */
export const positionDetailByTypeRoutes = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/:resourceType`} accept={({ resourceType }) => isPositionType(resourceType)}>
    {match => positionDetail(match, options)}
  </Route>
)

/** Books the work stations or the advertising space of an order once more. */
export const positionReorderRoutes = (match: Match, options?: BookingOptions) =>
  positionOrderRoutes(match, '/orderPosition/:detailid/:resourceType/:dayPriceType', options)

const positionDetail = (match: Match, options?: BookingOptions) => (
  <Route path={`${match.path}/detail/:detailid/:roomid/:dayPriceType`} component={positionDetailPage(options)}>
    {match => (
      <Switch>
        {positionOrderRoutes(match, '/order', options)}
        <Route path={`${match.path}/positionCommentList`} component={ResourceCommentListPage} />
      </Switch>
    )}
  </Route>
)

const positionOrderRoutes = (match: Match, path: string, options?: BookingOptions) => (
  <Route path={match.path + path} component={positionOrderPage(options)}>
    {match => (
      <Switch>
        {invoiceTitleEditRoutes(match, 'positionorder')}
        {orderSubmitResultRoutes(match, options)}
      </Switch>
    )}
  </Route>
)
