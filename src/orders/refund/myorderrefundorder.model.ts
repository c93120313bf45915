import { app } from 'corekit'
import { loadOwnOrders, notResourceType, type OrderListState } from '../ownOrders'
import { refundEffects } from './refundEffects'

/** The person's orders whose money has been or can be asked for. */
const myorderrefundorder = app.model({
  namespace: 'myorderrefundorder',
  perPage: true,
  state: {} as OrderListState,
  effects: {
    ...refundEffects,
    async getOrdersAction({ index }: { index: number }, fx) {
      await loadOwnOrders(fx, { PageIndex: index, CommentStatus: '', notResourceType, IsAfterSale: true })
    },
  },
})

declare module 'corekit' {
  interface Models {
    myorderrefundorder: typeof myorderrefundorder
  }
}
