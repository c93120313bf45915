/*
 * Puts the lists of the imported seeds into one object, the state that the server starts with.
 * Each seed returns an object of named lists and the spreads merge them; if two used the same
 * name, the later would silently replace the earlier. A seed that needs the records of another
 * calls it directly, as seedContacts calls seedPeople, and so doesn't rely on the order here.
 */
import { seedActivities } from './activities'
import { seedApplications } from './applications'
import { seedArticles } from './articles'
import { seedCircles } from './circles'
import { seedComments } from './comments'
import { seedContacts } from './contacts'
import { seedCoupons } from './coupons'
import { seedFiles } from './files'
import { seedInvoices } from './invoices'
import { seedJobs } from './jobs'
import { seedLibrary } from './library'
import { seedLoyalty } from './loyalty'
import { seedMarket } from './market'
import { seedMessages } from './messages'
import { seedModules } from './modules'
import { seedNotes } from './notes'
import { seedOrders } from './orders'
import { seedParks } from './parks'
import { seedPeople } from './people'
import { seedPolicies } from './policies'
import { seedPositions } from './positions'
import { seedProjects } from './projects'
import { seedQuestions } from './questions'
import { seedResources } from './resources'
import { seedScenes } from './scenes'
import { seedSession } from './session'
import { seedSurveys } from './surveys'
import { seedTags } from './tags'

export type { Account } from './people'

/** All that the server remembers: plain lists, one file of first records for each area. */
export const seedStore = () => ({
  ...seedResources(),
  ...seedPositions(),
  ...seedOrders(),
  ...seedInvoices(),
  ...seedCoupons(),
  ...seedLoyalty(),
  ...seedSession(),
  ...seedParks(),
  ...seedPeople(),
  ...seedMarket(),
  ...seedScenes(),
  ...seedFiles(),
  ...seedNotes(),
  ...seedTags(),
  ...seedModules(),
  ...seedActivities(),
  ...seedContacts(),
  ...seedPolicies(),
  ...seedArticles(),
  ...seedComments(),
  ...seedCircles(),
  ...seedMessages(),
  ...seedSurveys(),
  ...seedApplications(),
  ...seedQuestions(),
  ...seedProjects(),
  ...seedJobs(),
  ...seedLibrary(),
})

/**
 * Follows from what the seeds return, so a new list needs no second declaration. Lists that start
 * empty, such as tipoffs, are cast in their seed, as an empty literal doesn't tell the type of its
 * elements.
 */
export type Store = ReturnType<typeof seedStore>
