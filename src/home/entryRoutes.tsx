import { positionRoutes, roomRoutes, type BookingOptions } from '@/booking/routes'
import { activityTrainRoutes } from '@/content/activity/routes'
import { policyDetailRoutes, policyListRoutes } from '@/content/policy/routes'
import type { Match } from '@/corekit'
import { fileRoutes } from '@/file/routes'
import { jobRoutes } from '@/job/routes'
import { marketInRoutes, marketOrderDetailRoutes, marketRoutes, serviceProductRoutes } from '@/market/routes'
import { certifyRoutes } from '@/member/certify/routes'
import { contactRoutes } from '@/member/contact/routes'
import { couponRoutes } from '@/orders/coupon/routes'
import { environmentRoutes } from '@/parkinfo/environment/routes'
import { surveyRoutes } from '@/survey/routes'
import { applyDetailRoutes } from '@/workorder/apply/routes'
import { workOrderCreateRoutes } from '@/workorder/create/routes'
import {
  checkInRoutes,
  complainRoutes,
  consultRoutes,
  needRoutes,
  parkingRoutes,
  repairRoutes,
  visitorRoutes,
} from '@/workorder/request/routes'

/** Every feature that an entry of the park can name, on the home screen, in the service hall or among what was found. */
export const entryRoutes = (match: Match, options?: BookingOptions) => (
  <>
    {checkInRoutes(match)}
    {complainRoutes(match)}
    {needRoutes(match)}
    {repairRoutes(match)}
    {consultRoutes(match)}
    {visitorRoutes(match)}
    {parkingRoutes(match)}
    {surveyRoutes(match)}
    {roomRoutes(match, options)}
    {positionRoutes(match, options)}
    {couponRoutes(match)}
    {policyListRoutes(match)}
    {policyDetailRoutes(match)}
    {certifyRoutes(match)}
    {marketInRoutes(match)}
    {marketRoutes(match)}
    {serviceProductRoutes(match)}
    {marketOrderDetailRoutes(match)}
    {workOrderCreateRoutes(match)}
    {applyDetailRoutes(match)}
    {activityTrainRoutes(match)}
    {contactRoutes(match)}
    {jobRoutes(match)}
    {fileRoutes(match)}
    {environmentRoutes(match)}
  </>
)
