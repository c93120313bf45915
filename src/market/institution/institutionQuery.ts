import { sizeOfPages, type Id, type PageRequest } from '@/corekit'
import { currentPark } from '@/session/park'

/** Only approved institutions are listed. */
const APPROVED = 2

export interface Wanted {
  /** Id of a service type; empty, absent or 0 for all. */
  type: Id | undefined
  key: string | undefined
  PageIndex: number
  pages?: number
}

/** What the server is asked for, in the list and in its search. */
export const institutionQuery = ({ type, key, PageIndex, pages }: Wanted): PageRequest => ({
  PageIndex,
  PageSize: sizeOfPages(pages),
  ServiceCatalogueIDs: type,
  Status: APPROVED,
  Key: key,
  parkID: currentPark().ParkID,
})
