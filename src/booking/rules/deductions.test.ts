// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { deductionsOf, hasDeduction, POSITION_ROUNDINGS, ROOM_ROUNDINGS, settle } from './deductions'

/**
 * Each row overrides part of this. The large balances let the 20 percent share set the limit
 * unless a row lowers them.
 */
const basis = { total: 0, coupons: 0, ratio: 20, worth: 100, personal: 100_000, company: 100_000 }

// In the second row 15 percent of 33.33 is 4.9995: up gives 5 yuan, down 4.99. In the fourth, 1000
// points at 300 a yuan round up to 3.34, which would cost 1002 points, so the balance caps them at
// 1000.
test.each([
  [
    'balances below the most',
    { total: 160, coupons: 30, ratio: 10, personal: 1000, company: 500 },
    [1000, 10],
    [500, 5],
  ],
  ['rooms: a person up to the cent, a company down', { total: 33.33, ratio: 15 }, [500, 5], [499, 4.99]],
  ['an odd worth', { total: 50, worth: 3, personal: 10, company: 10 }, [10, 3.34], [9, 3.33]],
  [
    'never more points than there are',
    { total: 100, worth: 300, personal: 1000, company: 1000 },
    [1000, 3.34],
    [999, 3.33],
  ],
  ['a coupon worth more than the order', { total: 100, coupons: 120 }, [0, 0], [0, 0]],
  ['points without a worth pay nothing', { total: 100, worth: 0 }, [0, 0], [0, 0]],
  ['no setting for the resource', { total: 100, ratio: undefined }, [0, 0], [0, 0]],
])('%s', (_, given, personal, company) => {
  const deductions = deductionsOf({ ...basis, ...given }, ROOM_ROUNDINGS)
  expect([deductions[1], deductions[2]].map(({ points, price }) => [points, price])).toEqual([personal, company])
  // The personal points can stand for both, as in each row both sides are zero or neither is.
  expect(hasDeduction(deductions)).toBe(personal[0]! > 0)
})

test('positions round down for both, and a coupon lowers both', () => {
  expect(deductionsOf({ ...basis, total: 33.33, ratio: 15 }, POSITION_ROUNDINGS)[1]).toEqual({
    points: 499,
    price: 4.99,
  })
  // The share is taken after the coupon: 20 percent of 250, not of 300.
  expect(deductionsOf({ ...basis, total: 300, coupons: 50 }, POSITION_ROUNDINGS)[2]).toEqual({
    points: 5000,
    price: 50,
  })
})

// The first row is 240 - 42 - 30 = 168.
test.each([
  ['points first, then the coupon', 240, 30, 42, 168],
  ['decimal amounts', 8.05, 5, 0, 3.05],
  ['a coupon pays no more than is left', 50, 100, 0, 0],
])('%s', (_, total, coupons, price, due) => expect(settle(total, coupons, { points: 0, price }).due).toBe(due))
