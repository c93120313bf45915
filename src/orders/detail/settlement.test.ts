/*
 * Checks the deduction rows of settlementOf against one order with a room, a device, a coupon and
 * a points line.
 */
import { expect, test } from 'vitest'
import type { ResourceOrder } from '@/services/resource'
import { settlementOf } from './settlement'

const item = (BindTableName: string, TotalPrice: number) => ({ BindTableName, BindTableID: 1, TotalPrice })

/**
 * The full price counts only the first two lines: 35.7 + 12.2 = 47.90. The coupon row is summed
 * from Coupons, 20.1 + 0.2 = 20.3, not read from the KXCoupon line.
 */
const order = {
  TotalAmount: 12.3,
  Coupons: [{ Price: 20.1 }, { Price: 0.2 }],
  OrderItem: [
    item('KXResource', 35.7),
    item('KXResourceDevice', 12.2),
    item('KXCoupon', -20.3),
    item('KXLoyaltySet', -15.3),
  ],
} as ResourceOrder

test('what coupons and points took off stands beside the full price', () => {
  expect(settlementOf(order).deduction).toEqual([
    ['资源总价', '47.90'],
    ['优惠券抵扣', '-20.3'],
    ['积分抵扣', '-15.3'],
    ['订单总计', '¥12.30'],
  ])
  expect(settlementOf({ ...order, TotalAmount: 0, Coupons: [] }).deduction).toContainEqual(['优惠券抵扣', '0'])
})

test('a coupon alone is no reason for it', () => {
  // slice(0, 3) drops the points line, and without it deduction is undefined.
  expect(settlementOf({ ...order, OrderItem: order.OrderItem?.slice(0, 3) }).deduction).toBeUndefined()
})
