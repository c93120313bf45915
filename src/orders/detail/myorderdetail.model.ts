import '@/session/user.model'
import { app, type Id } from '@/corekit'
import {
  resourceOrderService,
  resourceResourceService,
  type OrderOperation,
  type ResourceConfig,
} from '@/services/resource'
import { closing } from '../orderRules'
import { ResourceOrderStatus } from '../orderStatus'
import { mayBeClosed } from '../pay/paid'
import { orderRecordEffects, silently, type OrderRecords } from './orderRecords'

interface CloseUnpaid {
  ID: Id
  /** Whether the order has to stay open for now. */
  mustWait: () => boolean
  /** Once the order is closed, whoever has closed it. */
  callBack: () => void
}

const myorderdetail = app.model({
  namespace: 'myorderdetail',
  state: {} as OrderRecords & { resourceConfigure?: ResourceConfig },
  effects: {
    ...orderRecordEffects,
    async getOrderDetailAction(action: { ID: Id }, fx) {
      await orderRecordEffects.getOrderDetailAction(action, fx)
      const { order } = fx.state
      if (order) fx.put({ type: 'getResourceConfig', ID: order.ResourceID, fail: silently })
    },
    async getResourceConfig({ ID }: { ID: Id }, fx) {
      fx.input({ resourceConfigure: await resourceResourceService.getResourceConfig(ID) })
    },
    async orderOperateAction({ params, callBack }: { params: OrderOperation; callBack: () => void }) {
      if (await resourceOrderService.orderOperate(params)) callBack()
    },
    async cancelOrder({ params, callBack }: { params: { id: Id }; callBack: () => void }) {
      if (await resourceOrderService.cancelOrder(params)) callBack()
    },
    /**
     * The time to pay is over. Until the order has been read again, the money may have come, or the server may have
     * closed the order by itself.
     */
    async closeUnpaidAction({ ID, mustWait, callBack }: CloseUnpaid, fx) {
      // Its countdown has done its part.
      fx.input({ payUntil: undefined })
      await fx.put({ type: 'getOrderDetailAction', ID })
      const { order, payUntil } = fx.state
      if (!order || mustWait()) return
      if (order.OrderStatus === ResourceOrderStatus.CANCEL) callBack()
      // Nobody asked for it: should it fail, the server closes the order in its own time.
      else if (mayBeClosed(order) && !payUntil)
        fx.put({ type: 'orderOperateAction', params: closing(ID), callBack, fail: silently })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    myorderdetail: typeof myorderdetail
  }
}
