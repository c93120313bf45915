/*
 * Checks the picking rules of selection.ts with two kinds of coupon: five worth 30 and two worth
 * 100. Most cases build their picks with fill, turn them into a selection with selectionOf and
 * compare the ids, which show both which coupons were taken and in what order.
 */
import { expect, test } from 'vitest'
// @vitest-environment jsdom
import type { Coupon } from '@/services/coupon'
import { keepAllowed, NO_PICKS, pickLess, pickMore, picksOf, selectionOf, withHeld, type Picks } from './selection'

const kind = (Guid: string, Price: number, DetailIDs: number[]): Coupon => {
  return { Guid, Name: Guid, SceneName: '', Price, Num: DetailIDs.length, DetailIDs }
}
const thirty = kind('a', 30, [11, 12, 13, 14, 15])
const hundred = kind('b', 100, [21, 22])
const coupons = [thirty, hundred]

/** As many as the order takes. */
function fill(coupon: Coupon, amount: number, picks: Picks = NO_PICKS): Picks {
  // pickMore gives undefined once the order is paid for, and the same picks when the kind has run
  // out. Either ends the recursion.
  const next = pickMore(picks, coupon, coupons, amount)
  return next && next !== picks ? fill(coupon, amount, next) : picks
}

// With 30 each against 100, three make 90, so a fourth is allowed and brings 120. At a price of 0
// the first pick is refused already, and selectionOf gives null.
test.each([
  ['the last coupon may go beyond the order', thirty, 100, [11, 12, 13, 14]],
  ['one that pays for all is enough', hundred, 50, [21]],
  ['no more than there are', hundred, 1000, [21, 22]],
  ['nothing for an order without a price', thirty, 0, undefined],
])('%s', (_, coupon, amount, ids) => {
  expect(selectionOf(fill(coupon, amount), coupons)?.couponIDs).toEqual(ids)
})

test('kinds stand in the order in which they were first picked, and leave with their last coupon', () => {
  // The amount of 1000 is far above the 230 picked here, so pickMore never refuses and the
  // assertion holds.
  const step = (picks: Picks, coupon: Coupon) => pickMore(picks, coupon, coupons, 1000)!
  const picks = [hundred, thirty, hundred].reduce(step, NO_PICKS)
  const selection = selectionOf(picks, coupons)
  expect(selection).toMatchObject({ couponIDs: [21, 22, 11], couponNum: 3, deductionPrice: 230 })
  expect(picksOf(selection)).toEqual(picks)
  expect(selectionOf(pickLess(picks, thirty), coupons)?.seletItems.map(({ Guid }) => Guid)).toEqual(['b'])
  expect(selectionOf(pickLess(pickLess(picks, hundred), hundred), coupons)?.couponIDs).toEqual([11])
})

test('another amount keeps what it allows', () => {
  // One coupon of 100 is picked for 50. It covers the raised amount of 100 exactly, so no 30 is
  // added.
  const picks = fill(thirty, 100, fill(hundred, 50))
  expect(selectionOf(picks, coupons)?.couponIDs).toEqual([21])
  // Four were picked for 100. For 40, the first leaves 10 open and the second brings 60, so two
  // stay.
  expect(selectionOf(keepAllowed(fill(thirty, 100), coupons, 40), coupons)?.couponIDs).toEqual([11, 12])
  expect(selectionOf(keepAllowed(fill(thirty, 100), [hundred], 100), [hundred])).toBeNull()
})

test('what the form’s own order holds can be picked again, as far as the new amount allows it', () => {
  // Only coupon 21 is held: its 100 exceeds the 60 already, so filling with thirty adds nothing.
  const held = selectionOf(fill(thirty, 60, fill(hundred, 50)), coupons)
  const left = kind('a', 30, [13, 14, 15])
  expect(withHeld([left], held, 500).map(({ Guid, DetailIDs, Num }) => [Guid, DetailIDs, Num])).toEqual([
    ['a', [13, 14, 15], 3],
    ['b', [21], 1],
  ])
  // Holds 11 and 12, which the server no longer lists in left. withHeld puts them before 13, 14
  // and 15, so keeping two gives the same two.
  const twoOfMany = selectionOf(fill(thirty, 60), coupons)
  const free = withHeld([left], twoOfMany, 500)
  expect(selectionOf(keepAllowed(picksOf(twoOfMany), free, 500), free)?.couponIDs).toEqual(twoOfMany?.couponIDs)
  // A limit of 600 is above the new amount of 500, so the held kind isn't handed back.
  const dear = held && { ...held, seletItems: held.seletItems.map(item => ({ ...item, LimitPrice: 600 })) }
  expect(withHeld([left], dear, 500)).toEqual([left])
})
