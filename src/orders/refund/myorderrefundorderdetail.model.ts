import { app } from '@/corekit'
import { orderRecordEffects, type OrderRecords } from '../detail/orderRecords'
import { refundEffects } from './refundEffects'

/** An order whose money has been or can be asked for. */
const myorderrefundorderdetail = app.model({
  namespace: 'myorderrefundorderdetail',
  state: {} as OrderRecords,
  effects: { ...orderRecordEffects, ...refundEffects },
})

declare module '@/corekit' {
  interface Models {
    myorderrefundorderdetail: typeof myorderrefundorderdetail
  }
}
