import { accountRoutes } from './account'
import type { Route } from './core/route'
import { fileRoutes } from './file'
import { loyaltyRoutes } from './loyalty'
import { memberRoutes } from './member'
import { notificationRoutes } from './notification'
import { oauthRoutes } from './oauth'
import { parkRoutes } from './park'
import { profileRoutes } from './profile'
import { sampleRoutes } from './samples'
import { socialRoutes } from './social'

/** All that the server can do. A new area is a file of routes here and one with its first records in "seed". */
export const routes: readonly Route[] = [
  ...oauthRoutes,
  ...accountRoutes,
  ...profileRoutes,
  ...socialRoutes,
  ...memberRoutes,
  ...loyaltyRoutes,
  ...notificationRoutes,
  ...parkRoutes,
  ...fileRoutes,
  ...sampleRoutes,
]
