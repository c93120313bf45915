/*
 * Holds the list of orders for the refund page: getOrdersAction fills it through loadOwnOrders,
 * and the shared refundEffects carry out the steps.
 */
import { app } from '@/corekit'
import { loadOwnOrders, notResourceType, type OrderListState } from '../ownOrders'
import { refundEffects } from './refundEffects'

/** The person's orders whose money has been or can be asked for. */
const myorderrefundorder = app.model({
  namespace: 'myorderrefundorder',
  state: {} as OrderListState,
  effects: {
    ...refundEffects,
    async getOrdersAction({ index, pages }: { index: number; pages?: number }, fx) {
      // loadOwnOrders spreads these filters last, so a ParkID or PageSize given here would replace
      // its own.
      await loadOwnOrders(fx, { PageIndex: index, CommentStatus: '', notResourceType, IsAfterSale: true }, pages)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myorderrefundorder: typeof myorderrefundorder
  }
}
