import { storedList } from 'components/storedList'
import { app } from 'corekit'
import { loadOwnOrders, type OrderListState } from '../ownOrders'

interface SearchEntry {
  key: string
}

interface OrderSearchState extends OrderListState {
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
  /** In the order in which the texts were first searched. */
  searchHistory?: SearchEntry[]
}

const HISTORY = 'MyOrderHistory'

const readHistory = () => storedList<SearchEntry>(HISTORY) ?? []

const store = (searchHistory: SearchEntry[]) => {
  localStorage.setItem(HISTORY, JSON.stringify(searchHistory))
  return { type: 'input', data: { searchHistory } }
}

/** A search among all orders, those for parking included. */
const myordersearch = app.model({
  namespace: 'myordersearch',
  state: {} as OrderSearchState,
  effects: {
    getSearchHistory(_, fx) {
      fx.input({ searchHistory: readHistory() })
    },
    addSearchHistory({ key }: SearchEntry, fx) {
      const searchHistory = readHistory()
      if (!searchHistory.some(entry => entry.key === key)) searchHistory.push({ key })
      fx.put(store(searchHistory))
    },
    removeSearchHistory({ item }: { item: SearchEntry }, fx) {
      fx.put(store(readHistory().filter(({ key }) => key !== item.key)))
    },
    removeAll(_, fx) {
      localStorage.removeItem(HISTORY)
      fx.input({ searchHistory: [] })
    },
    async getOrdersAction({ index, pages, key }: { index: number; pages?: number; key: string }, fx) {
      await loadOwnOrders(fx, { PageIndex: index, key }, pages)
    },
  },
})

declare module 'corekit' {
  interface Models {
    myordersearch: typeof myordersearch
  }
}
