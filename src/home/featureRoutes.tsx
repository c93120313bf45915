import { brandedFeatureLoginRoutes, classicLoginRoutes } from 'account/routes'
import { positionRoutes, roomRoutes } from 'booking/routes'
import { activityDetailRoutes, activitySliderRoutes, activityTrainRoutes } from 'content/activity/routes'
import { policyDetailRoutes, policyListRoutes, policySliderRoutes } from 'content/policy/routes'
import { articleDetailRoutes, articleHomeRoutes, articleSliderRoutes } from 'content/routes'
import type { RouteBuilder } from 'corekit'
import { institutionSliderRoutes, marketInRoutes, marketRoutes, serviceProductRoutes } from 'market/routes'
import { certifyDetailRoutes, certifyRoutes, memberSliderRoutes } from 'member/certify/routes'
import { memberSliderCertifyRoutes } from 'member/staff/routes'
import { resourceOrderRoutes } from 'orders/routes'
import { impressionRoutes } from 'parkinfo/impression/routes'
import { noticeListRoutes, notificationRoutes } from 'parkinfo/message/routes'
import { surveyDetailRoutes, surveyFormRoutes, surveyRoutes } from 'parkinfo/survey/routes'
import { applyDetailRoutes, ticketSliderRoutes } from 'workorder/apply/routes'
import { workOrderCreateRoutes } from 'workorder/create/routes'
import {
  checkInRoutes,
  complainRoutes,
  consultRoutes,
  needRoutes,
  parkingRoutes,
  repairRoutes,
  settledSliderRoutes,
  visitorRoutes,
} from 'workorder/request/routes'
import * as pending from './pendingRoutes'

/** Every feature that the home screen opens. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    {pending.contactRoutes(match)}
    {pending.searchRoutes(match)}
    {certifyRoutes(match)}
    {certifyDetailRoutes(match)}
    {repairRoutes(match)}
    {visitorRoutes(match)}
    {needRoutes(match)}
    {marketInRoutes(match)}
    {marketRoutes(match)}
    {serviceProductRoutes(match)}
    {consultRoutes(match)}
    {complainRoutes(match)}
    {checkInRoutes(match)}
    {roomRoutes(match, { discounts: false })}
    {impressionRoutes(match)}
    {policyListRoutes(match)}
    {positionRoutes(match, { discounts: false })}
    {parkingRoutes(match)}
    {surveyRoutes(match)}
    {resourceOrderRoutes(match)}
    {ticketSliderRoutes(match)}
    {applyDetailRoutes(match)}
    {articleHomeRoutes(match)}
    {articleDetailRoutes(match)}
    {articleSliderRoutes(match)}
    {activityDetailRoutes(match)}
    {activitySliderRoutes(match)}
    {policySliderRoutes(match)}
    {surveyFormRoutes(match)}
    {surveyDetailRoutes(match)}
    {memberSliderRoutes(match)}
    {settledSliderRoutes(match)}
    {memberSliderCertifyRoutes(match)}
    {institutionSliderRoutes(match)}
    {brandedFeatureLoginRoutes(match)}
    {workOrderCreateRoutes(match)}
    {notificationRoutes(match)}
    {policyDetailRoutes(match)}
    {noticeListRoutes(match)}
    {pending.jobRoutes(match)}
    {activityTrainRoutes(match, classicLoginRoutes)}
  </>
)
