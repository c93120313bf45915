import { seedNotes } from '../samples'
import { seedActivities } from './activities'
import { seedApplications } from './applications'
import { seedArticles } from './articles'
import { seedComments } from './comments'
import { seedCoupons } from './coupons'
import { seedFiles } from './files'
import { seedInstitutions } from './institutions'
import { seedInvoices } from './invoices'
import { seedLoyalty } from './loyalty'
import { seedMessages } from './messages'
import { seedModules } from './modules'
import { seedOrders } from './orders'
import { seedParks } from './parks'
import { seedPeople } from './people'
import { seedPolicies } from './policies'
import { seedProjects } from './projects'
import { seedQuestions } from './questions'
import { seedResources } from './resources'
import { seedScenes } from './scenes'
import { seedSession } from './session'
import { seedTags } from './tags'

export type { Account } from './people'

/** All that the server remembers: plain lists, one file of first records for each area. */
export const seedStore = () => ({
  ...seedResources(),
  ...seedOrders(),
  ...seedInvoices(),
  ...seedCoupons(),
  ...seedLoyalty(),
  ...seedSession(),
  ...seedParks(),
  ...seedPeople(),
  ...seedInstitutions(),
  ...seedScenes(),
  ...seedFiles(),
  ...seedNotes(),
  ...seedTags(),
  ...seedModules(),
  ...seedActivities(),
  ...seedPolicies(),
  ...seedArticles(),
  ...seedComments(),
  ...seedMessages(),
  ...seedApplications(),
  ...seedQuestions(),
  ...seedProjects(),
})

export type Store = ReturnType<typeof seedStore>
