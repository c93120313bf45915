import type { Fx } from '@/corekit'
import type { PlacedOrder } from '@/orders/pay/orderPayback.model'
import { resourceOrderService } from '@/services/resource'

/** What an order form knows of the order that it has made. */
export interface Placed {
  placed?: PlacedOrder
}

/** For the models of the order forms. */
export const placedEffects = {
  /** The order may have been paid or closed elsewhere. */
  async readPlaced(_: object, fx: Fx<Placed>) {
    const { placed } = fx.state
    if (!placed) return
    const order = await resourceOrderService.get(placed.order.ID)
    if (fx.state.placed === placed) fx.input({ placed: order && { ...placed, order } })
  },
}
