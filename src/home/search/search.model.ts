import { searchHistoryEffects, type SearchHistory } from '@/components/searchHistory'
import { app, remember, storedList } from '@/corekit'
import { globalService, type GlobalSearchResult } from '@/services/global'
import { currentPark } from '@/session/park'

const HISTORY = 'HotSearchHistory'
const MOST = 6

interface HistoryEntry {
  tip: number
  key: string
}

interface State extends SearchHistory {
  /** What was found last. */
  datas?: GlobalSearchResult
  /** As typed. */
  key?: string
  /** Whether what was found is shown, and not the history. */
  showList?: boolean
  /** What was asked for last: an answer to anything else comes too late. */
  asked?: string
}

const { removeAll: removeAllSearchHistory, ...history } = searchHistoryEffects(HISTORY, MOST)

const model = app.model({
  namespace: 'search',
  state: {} as State,
  effects: {
    ...history,
    removeAllSearchHistory,

    initPage(_: object, fx) {
      fx.input({ key: '' })
      fx.put({ type: 'getSearchHistory' })
    },

    async getGlobalSearchDetail({ data: key }: { data: string }, fx) {
      fx.input({ asked: key })
      if (!key) return fx.input({ datas: undefined })
      const query = { key, IsValid: true, ParkID: currentPark().ParkID, InstitutionStatus: 2, PageSize: 2 }
      const isWanted = () => fx.state.asked === key
      try {
        const datas = (await globalService.getGlobalSearchDetail(query)) ?? {}
        if (isWanted()) fx.input({ datas })
      } catch (error) {
        // The failure of a search that another one has overtaken concerns nobody.
        if (isWanted()) throw error
      }
    },

    /** The newest comes first here; a text that is there keeps its place. */
    addSearchHistory({ tip, key }: HistoryEntry, fx) {
      const stored = storedList<HistoryEntry>(HISTORY) ?? []
      const isNew = key.trim() && !stored.some(entry => entry.key === key)
      const searchHistory = isNew ? [{ tip, key }, ...stored].slice(0, MOST) : stored
      if (isNew) remember(HISTORY, JSON.stringify(searchHistory))
      fx.input({ searchHistory })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    search: typeof model
  }
}
