import { activityDetailRoutes, activitySliderRoutes } from '@/content/activity/routes'
import { policySliderRoutes } from '@/content/policy/routes'
import { articleDetailRoutes, articleHomeRoutes, articleSliderRoutes } from '@/content/routes'
import type { RouteBuilder } from '@/corekit'
import { institutionSliderRoutes } from '@/market/routes'
import { certifyDetailRoutes, memberSliderRoutes } from '@/member/certify/routes'
import { memberSliderCertifyRoutes } from '@/member/staff/routes'
import { noticeListRoutes, notificationRoutes } from '@/message/routes'
import { resourceOrderRoutes } from '@/orders/routes'
import { impressionRoutes } from '@/parkinfo/impression/routes'
import { surveyDetailRoutes, surveyFormRoutes } from '@/survey/routes'
import { ticketSliderRoutes } from '@/workorder/apply/routes'
import { settledSliderRoutes } from '@/workorder/request/routes'
import { entryRoutes } from './entryRoutes'
import { searchRoutes } from './search/searchRoutes'

/** Every feature that the home screen opens. */
export const routes: RouteBuilder = ({ match }) => (
  <>
    {entryRoutes(match, { discounts: false })}
    {searchRoutes(match)}
    {certifyDetailRoutes(match)}
    {impressionRoutes(match)}
    {resourceOrderRoutes(match)}
    {ticketSliderRoutes(match)}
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
    {notificationRoutes(match)}
    {noticeListRoutes(match)}
  </>
)
