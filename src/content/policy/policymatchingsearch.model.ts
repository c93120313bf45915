import { currentPark } from 'components/park'
import { storedList } from 'components/storedList'
import { app, type PagedResult } from 'corekit'
import { policyService, type Policy } from 'services/policy'

interface SearchEntry {
  key: string
}

interface State extends PagedResult<Policy> {
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
  /** The oldest in front. */
  searchHistory?: SearchEntry[]
}

const HISTORY = 'PolicyMatchSearch'
const MOST = 9
const SIZE = 15

const readHistory = () => storedList<SearchEntry>(HISTORY) ?? []

/** A text that is new and not blank pushes out the oldest one. */
export function remember(history: readonly SearchEntry[], key: string): SearchEntry[] {
  if (!key.trim() || history.some(entry => entry.key === key)) return [...history]
  return [...history, { key }].slice(-MOST)
}

const model = app.model({
  namespace: 'policymatchingsearch',
  state: {} as State,
  effects: {
    getSearchHistory(_, fx) {
      fx.input({ searchHistory: readHistory() })
    },
    addSearchHistory({ key }: SearchEntry, fx) {
      const searchHistory = remember(readHistory(), key)
      if (searchHistory.length) localStorage.setItem(HISTORY, JSON.stringify(searchHistory))
      fx.input({ searchHistory })
    },
    removeAll(_, fx) {
      localStorage.removeItem(HISTORY)
      fx.input({ searchHistory: [] })
    },
    async getPolicy({ pageIndex, pages = 1 }: { pageIndex: number; pages?: number }, fx) {
      const { key } = fx.state
      const query = { pageIndex, PageSize: SIZE * pages, parkID: currentPark().ParkID, key, IsValid: true }
      await fx.page(() => policyService.getPaged(query), { pages })
    },
  },
})

declare module 'corekit' {
  interface Models {
    policymatchingsearch: typeof model
  }
}
