/*
 * Mounts the service page at the match's own path and nests the pages that open from it, such as
 * the market, policies, coupons, request forms and surveys. Each builder receives the match of the
 * service page and returns its own routes.
 */
import { brandedFeatureLoginRoutes } from 'account/routes'
import { policyDetailRoutes, policyListRoutes } from 'content/policy/routes'
import { Route, type RouteBuilder } from 'corekit'
import { formPreviewRoutes } from 'flowform/routes'
import { surveyRoutes } from 'parkinfo/survey/routes'
import { applyDetailRoutes } from 'workorder/apply/routes'
import { couponRoutes } from 'orders/coupon/routes'
import { marketInRoutes, marketOrderDetailRoutes, marketRoutes, serviceProductRoutes } from 'market/routes'
import {
  checkInRoutes,
  complainRoutes,
  consultRoutes,
  needRoutes,
  parkingRoutes,
  repairRoutes,
  visitorRoutes,
} from 'workorder/request/routes'
import ServicePage from './ServicePage'

/**
 * The inner `match` hides the outer one on purpose of nesting: the builders must get the inner one
 * to place their pages beneath the service page. They stand side by side without a `Switch`, so
 * nothing here picks just one of them.
 */
export const routes: RouteBuilder = ({ match }) => (
  <Route path={match.path} component={ServicePage}>
    {match => (
      <>
        {couponRoutes(match)}
        {marketInRoutes(match)}
        {marketRoutes(match)}
        {marketOrderDetailRoutes(match)}
        {serviceProductRoutes(match)}
        {policyListRoutes(match)}
        {policyDetailRoutes(match)}
        {repairRoutes(match)}
        {visitorRoutes(match)}
        {needRoutes(match)}
        {consultRoutes(match)}
        {complainRoutes(match)}
        {checkInRoutes(match)}
        {parkingRoutes(match)}
        {formPreviewRoutes(match)}
        {applyDetailRoutes(match)}
        {surveyRoutes(match)}
        {brandedFeatureLoginRoutes(match)}
      </>
    )}
  </Route>
)
