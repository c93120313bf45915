/*
 * Assembles the routes of the personal centre by calling the route builders of many features with
 * one and the same match. MyPage sits at the path itself and is marked as root; the other routes
 * are its siblings in a fragment, not its children. Several builders, such as those for surveys,
 * orders and certification, are called again inside integralRoutes with a deeper match, so a
 * change to one of them shows in both places. MyPage is imported directly and loads with this
 * module.
 */
import { profileRoutes } from '@/account/profile/routes'
import { mySafeRoutes } from '@/account/security/routes'
import { accountHomeRoutes } from '@/circle/routes'
import { myActivityRoutes } from '@/content/activity/routes'
import { lazyPage, Route, type RouteBuilder } from '@/corekit'
import { myJobRoutes } from '@/job/routes'
import { marketOrderDetailRoutes, serviceProductListRoutes } from '@/market/routes'
import { notificationRoutes } from '@/message/routes'
import { myCouponRoutes } from '@/orders/coupon/routes'
import { myInvoiceRoutes, myOrderRoutes, refundOrderRoutes } from '@/orders/routes'
import { surveyRoutes } from '@/survey/routes'
import { applyDetailRoutes, applyRoutes, marketServiceApplyRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'
import { visitorAuditRoutes } from '@/workorder/request/routes'
import { certifyDetailRoutes, certifyRoutes } from './certify/routes'
import { contactRoutes } from './contact/routes'
import { myFavoritesRoutes } from './favorites/routes'
import { integralRoutes } from './integral/routes'
import MyPage from './MyPage'
import { settingRoutes } from './setting/routes'
import { staffManagerRoutes } from './staff/routes'

/**
 * Unlike MyPage, this page is imported on demand, so its module isn't part of what the personal
 * centre needs at the start.
 */
const MyCodePage = lazyPage(() => import('./MyCodePage'))

/** The personal centre, and above it all that belongs to the person. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    <Route path={match.path} component={MyPage} root />
    <Route path={`${match.path}/code`} component={MyCodePage} />
    {settingRoutes(match)}
    {certifyRoutes(match)}
    {certifyDetailRoutes(match)}
    {integralRoutes(match)}
    {notificationRoutes(match)}
    {myActivityRoutes(match)}
    {applyRoutes(match)}
    {applyDetailRoutes(match)}
    {marketServiceApplyRoutes(match)}
    {marketOrderDetailRoutes(match)}
    {myOrderRoutes(match, { discounts: false })}
    {refundOrderRoutes(match)}
    {workOrderCreateRoutes(match)}
    {surveyRoutes(match)}
    {myFavoritesRoutes(match)}
    {profileRoutes(match)}
    {mySafeRoutes(match)}
    {accountHomeRoutes(match)}
    {myInvoiceRoutes(match)}
    {myCouponRoutes(match)}
    {serviceProductListRoutes(match)}
    {staffManagerRoutes(match)}
    {visitorAuditRoutes(match)}
    {contactRoutes(match)}
    {myJobRoutes(match)}
  </>
)
