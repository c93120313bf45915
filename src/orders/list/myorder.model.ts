/*
 * Loads the orders of one tab and cancels single orders. Loading turns the tab's two states into
 * the server's filters and leaves the owner and the storing to loadOwnOrders. Cancelling doesn't
 * touch the list, so the caller has to load it again.
 */
import { app, type Id } from '@/corekit'
import { resourceOrderService } from '@/services/resource'
import { loadOwnOrders, notResourceType, type OrderListState } from '../ownOrders'
import type { OrderTab } from './tabs'

interface OrderQuery extends Pick<OrderTab, 'status' | 'commentStatus'> {
  /** From 1. */
  index: number
  pages?: number
  key?: string
}

/** One tab of the person's orders. */
const myorder = app.model({
  namespace: 'myorder',
  state: {} as OrderListState,
  effects: {
    // An empty status or commentStatus, as in the tab of all orders, is passed on as it is.
    async getOrdersAction({ index, pages, status, commentStatus, key }: OrderQuery, fx) {
      const filters = { OrderStatus: status, CommentStatus: commentStatus, notResourceType, key }
      await loadOwnOrders(fx, { PageIndex: index, ...filters }, pages)
    },
    async cancelOrder({ params, callBack }: { params: { id: Id }; callBack: () => void }) {
      // A falsy answer ends quietly without the callback; a rejection goes to whoever dispatched.
      if (await resourceOrderService.cancelOrder(params)) callBack()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myorder: typeof myorder
  }
}
