import { positionRoutes, roomRoutes } from '@/booking/routes'
import { ArticleHomePage, articleDetailRoutes } from '@/content/routes'
import { lazyPage, Route, type Match } from '@/corekit'

/** Embedded in an order form, and in the page of a resource. */
export const CouponChoosePage = lazyPage(() => import('./CouponChoosePage'))
export const CouponClaimPage = lazyPage(() => import('./CouponClaimPage'))

const CouponCenterPage = lazyPage(() => import('./CouponCenterPage'))
const MyCouponPage = lazyPage(() => import('./MyCouponPage'))
const CouponGiftPage = lazyPage(() => import('./CouponGiftPage'))

/** The coupons that the park offers. Beneath lies all that they can be spent on, and the person's own. */
export const couponRoutes = (match: Match) => (
  <Route path={`${match.path}/coupon`} component={CouponCenterPage}>
    {match => (
      <>
        {roomRoutes(match)}
        {positionRoutes(match)}
        <Route path={`${match.path}/service`} component={ArticleHomePage}>
          {articleDetailRoutes}
        </Route>
        {myCouponRoutes(match)}
      </>
    )}
  </Route>
)

/** The person's own coupons, and above them the park's: the two trees contain each other. */
export const myCouponRoutes = (match: Match) => (
  <Route path={`${match.path}/mine`} component={MyCouponPage}>
    {match => (
      <>
        {roomRoutes(match)}
        {positionRoutes(match)}
        {couponRoutes(match)}
        <Route path={`${match.path}/gift`} component={CouponGiftPage} />
      </>
    )}
  </Route>
)
