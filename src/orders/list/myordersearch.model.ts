import { searchHistoryEffects, type SearchHistory } from 'components/search/searchHistory'
import { app } from 'corekit'
import { loadOwnOrders, type OrderListState } from '../ownOrders'

interface OrderSearchState extends OrderListState, SearchHistory {
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
}

/** A search among all orders, those for parking included. */
const myordersearch = app.model({
  namespace: 'myordersearch',
  state: {} as OrderSearchState,
  effects: {
    ...searchHistoryEffects('MyOrderHistory'),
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
