import { accountRoutes } from './account'
import { activityRoutes } from './activity'
import { appModuleRoutes } from './appModule'
import { articleRoutes } from './article'
import { certificationRoutes } from './certification'
import { checkinRoutes } from './checkin'
import { circleRoutes } from './circle'
import { companyRoutes } from './company'
import type { Route } from './core/route'
import { couponRoutes } from './coupon'
import { fileRoutes } from './file'
import { flowRoutes } from './flow/routes'
import { taskRoutes } from './flow/tasks'
import { institutionRoutes } from './institution'
import { interactiveRoutes } from './interactive'
import { invoiceRoutes } from './invoice'
import { jobRoutes } from './job'
import { libraryRoutes } from './library'
import { loyaltyRoutes } from './loyalty'
import { marketRoutes } from './market'
import { memberRoutes } from './member'
import { messengerRoutes } from './messenger'
import { notificationRoutes } from './notification'
import { oauthRoutes } from './oauth'
import { orderRoutes } from './order'
import { orderStepRoutes } from './orderSteps'
import { parkRoutes } from './park'
import { personalRoutes } from './personal'
import { pointsRoutes } from './points'
import { policyRoutes } from './policy'
import { profileRoutes } from './profile'
import { resourceRoutes } from './resource'
import { sampleRoutes } from './samples'
import { searchRoutes } from './search'
import { socialRoutes } from './social'
import { spaceRoutes } from './space'
import { surveyRoutes } from './survey'
import { tagRoutes } from './tag'
import { workOrderRoutes } from './workOrder'

/** All that the server can do. A new area is a file of routes here and one with its first records in "seed". */
export const routes: readonly Route[] = [
  ...oauthRoutes,
  ...accountRoutes,
  ...profileRoutes,
  ...personalRoutes,
  ...tagRoutes,
  ...socialRoutes,
  ...memberRoutes,
  ...certificationRoutes,
  ...companyRoutes,
  ...institutionRoutes,
  ...marketRoutes,
  ...loyaltyRoutes,
  ...pointsRoutes,
  ...notificationRoutes,
  ...messengerRoutes,
  ...surveyRoutes,
  ...parkRoutes,
  ...fileRoutes,
  ...libraryRoutes,
  ...jobRoutes,
  ...resourceRoutes,
  ...spaceRoutes,
  ...orderRoutes,
  ...orderStepRoutes,
  ...invoiceRoutes,
  ...couponRoutes,
  ...appModuleRoutes,
  ...activityRoutes,
  ...policyRoutes,
  ...articleRoutes,
  ...interactiveRoutes,
  ...circleRoutes,
  ...workOrderRoutes,
  ...checkinRoutes,
  ...flowRoutes,
  ...taskRoutes,
  ...searchRoutes,
  ...sampleRoutes,
]
