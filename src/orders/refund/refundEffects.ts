import type { Id } from '@/corekit'
import { resourceOrderService } from '@/services/resource'

interface RefundAction {
  orderID: Id
  /** Whether the server has done it. */
  callback: (isDone: boolean) => void
}

/** The steps of a refund, for each model whose page offers them. */
export const refundEffects = {
  async cancelOrder({ orderID, callback }: RefundAction) {
    callback(await resourceOrderService.cancelOrder({ id: orderID }))
  },
  async cancelRefundOrder({ orderID, callback }: RefundAction) {
    callback(await resourceOrderService.cancelRefundOrder({ orderID }))
  },
  async reRefundOrder({ orderID, callback }: RefundAction) {
    callback(await resourceOrderService.reRefundOrder({ orderID }))
  },
}

export type RefundEffect = keyof typeof refundEffects
