/*
 * Holds a search among the current park's valid policies, with the pages found so far and the
 * search history in one state. getPolicy takes its text from the key in that state, so the key has
 * to be set before it runs.
 */
import { searchHistoryEffects, type SearchHistory } from '@/components/searchHistory'
import { app, type PagedResult } from '@/corekit'
import { policyService, type Policy } from '@/services/policy'
import { currentPark } from '@/session/park'

interface State extends PagedResult<Policy>, SearchHistory {
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
}

const SIZE = 15

const model = app.model({
  namespace: 'policymatchingsearch',
  state: {} as State,
  effects: {
    ...searchHistoryEffects('PolicyMatchSearch', 9),
    async getPolicy({ pageIndex, pages = 1 }: { pageIndex: number; pages?: number }, fx) {
      const { key } = fx.state
      // With pages = 3, one request asks for 45 rows.
      const query = { pageIndex, PageSize: SIZE * pages, parkID: currentPark().ParkID, key, IsValid: true }
      await fx.page(() => policyService.getPaged(query), { pages })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    policymatchingsearch: typeof model
  }
}
