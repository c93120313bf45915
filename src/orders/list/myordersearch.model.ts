/*
 * Finds orders by text and keeps the history of searches in the same state. The history's effects
 * are spread in beside the one that loads the hits.
 */
import type { SearchState } from '@/components/search/SearchPage'
import { searchHistoryEffects } from '@/components/searchHistory'
import { app } from '@/corekit'
import { loadOwnOrders, type OrderListState } from '../ownOrders'

/** A search among all orders, those for parking included. */
const myordersearch = app.model({
  namespace: 'myordersearch',
  state: {} as OrderListState & SearchState,
  effects: {
    ...searchHistoryEffects('MyOrderHistory'),
    // Passes no notResourceType, which is what lets parking orders through, and no status, so each
    // state is searched.
    async getOrdersAction({ index, pages, key }: { index: number; pages?: number; key: string }, fx) {
      await loadOwnOrders(fx, { PageIndex: index, key }, pages)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myordersearch: typeof myordersearch
  }
}
