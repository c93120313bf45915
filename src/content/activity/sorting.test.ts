// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { orderOf, START, turn, type Sorting } from './sorting'

/**
 * Unlike START, every tab begins descending here, so the first tap on one gives ascending.
 */
const TRAININGS: Sorting = { tab: 0, descending: [true, true, true, true] }

test.each<[string, Sorting | undefined, taps: number[], order: string]>([
  ['activities', undefined, [], 'InputTime desc'],
  ['activities', START, [0], 'InputTime asc'],
  ['activities', START, [1], 'Views desc'],
  ['activities', START, [1, 1], 'Views asc'],
  ['activities', START, [1, 3, 1], 'Views asc'],
  ['trainings', TRAININGS, [3], 'StartTime asc'],
  ['trainings', TRAININGS, [3, 3], 'StartTime desc'],
])('%s from %j after the taps %j', (_, start, taps, order) => {
  // Taps are applied from left to right: [1, 3, 1] makes Views descending, leaves it so during the
  // tap on 3, then makes it ascending.
  expect(orderOf(taps.reduce(turn, start))).toBe(order)
})
