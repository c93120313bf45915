/*
 * Checks the whole request that payRequest builds from an order, with three cases for OrderAmount.
 */
import { expect, test } from 'vitest'
import type { ResourceOrder } from '@/services/resource'
import { payRequest } from './payRequest'

const order: ResourceOrder = {
  ID: 88,
  OrderNo: 'HY261224000088',
  ResourceID: 1,
  ResourceName: '云帆会议室',
  ResourceType: 3,
  StartDate: '2026-12-24T14:00:00',
  EndDate: '2026-12-24T15:00:00',
  OrderStatus: 2,
  TotalAmount: 35.7,
}

test.each([
  ['the price before a discount, to the cent', { OriginalPrice: 35.7, DiscountAmount: 12.2 }, 47.9],
  ['what is due, where no other price stands', { OriginalPrice: 0, DiscountAmount: 0.1 }, 35.8],
  ['what is due alone', {}, 35.7],
])('the amount of the order is %s', (_, amounts, OrderAmount) => {
  // Without a third argument DiscountAmount stays 0, even where the order's own 12.2 has gone into
  // OrderAmount.
  expect(payRequest({ ...order, ...amounts }, '1')).toEqual({
    BindTableID: '88',
    BindTableName: 'KXResourceOrder',
    TotalAmount: 35.7,
    Subject: '云帆会议室',
    TradeChannel: 1,
    PaymentType: 'APP',
    ParkID: '1',
    OrderType: 3,
    OrderNO: 'HY261224000088',
    OrderAmount,
    DiscountAmount: 0,
  })
})
