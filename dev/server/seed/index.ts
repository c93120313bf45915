import { seedNotes } from '../samples'
import { seedFiles } from './files'
import { seedParks } from './parks'
import { seedPeople } from './people'
import { seedScenes } from './scenes'
import { seedSession } from './session'

export type { Account } from './people'

/** All that the server remembers: plain lists, one file of first records for each area. */
export const seedStore = () => ({
  ...seedSession(),
  ...seedParks(),
  ...seedPeople(),
  ...seedScenes(),
  ...seedFiles(),
  ...seedNotes(),
})

export type Store = ReturnType<typeof seedStore>
