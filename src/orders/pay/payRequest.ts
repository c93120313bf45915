import { plus, roundAmount } from '@/corekit/format'
import type { PayRequest } from '@/services/cash'
import type { ResourceOrder } from '@/services/resource'

/** What the phone needs to take the payment of an order. Only some pages name the discount apart. */
export const payRequest = (order: ResourceOrder, ParkID: string | undefined, DiscountAmount = 0): PayRequest => ({
  BindTableID: String(order.ID),
  BindTableName: 'KXResourceOrder',
  TotalAmount: order.TotalAmount,
  Subject: order.ResourceName,
  TradeChannel: 1,
  PaymentType: 'APP',
  ParkID: ParkID ?? null,
  OrderType: order.ResourceType,
  OrderNO: order.OrderNo,
  OrderAmount: roundAmount(plus(order.OriginalPrice || order.TotalAmount, order.DiscountAmount ?? 0)),
  DiscountAmount,
})
