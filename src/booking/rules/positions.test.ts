/*
 * Covers the price of a position booking, the days its form opens with, and the query for its
 * list. Days are compared as text, which works because year, month and day stand in that order
 * with fixed widths.
 */
import { expect, test } from 'vitest'
// @vitest-environment jsdom
import type { Resource } from '@/services/resource'
import { chooseFirstDay, firstEnd, openingDays } from './dayWindow'
import { positionTotal, unitPrice } from './positionPrice'
import { positionQuery } from './positionQuery'

const station = (DayPrice: number, DayPriceType: number) => ({ DayPrice, DayPriceType }) as Resource

// From 15 January to 14 February is one month, as the 14th comes before the 15th; ending on the
// 15th starts a second. From 10 December to 20 March is three months and a begun fourth: 4 × 60 =
// 240.
test.each([
  ['one day', 1, '2027-01-15', '2027-01-15', 1, 60],
  ['first and last day count', 1, '2026-12-24', '2026-12-25', 2, 240],
  ['a month', 2, '2027-01-15', '2027-02-14', 1, 60],
  ['a day more begins another one', 2, '2027-01-15', '2027-02-15', 1, 120],
  ['over the turn of the year', 2, '2026-12-10', '2027-03-20', 1, 240],
  ['a month from its last day', 2, '2027-03-31', '2027-04-30', 1, 60],
  ['a calendar month', 2, '2027-01-01', '2027-01-31', 3, 180],
  ['no number yet', 1, '2027-01-15', '2027-01-15', 0, 0],
  ['the days are the wrong way round', 1, '2027-01-15', '2027-01-14', 1, 0],
])('%s', (_, type, start, end, count, total) => {
  expect(positionTotal(station(60, type), { start, end, count })).toBe(total)
})

test('a price that is no whole number stays exact', () => {
  expect(positionTotal(station(80.1, 1), { start: '2027-01-01', end: '2027-01-03', count: 1 })).toBe(240.3)
  // The last one has no `DayPriceType`, and whatever isn't per day is shown per month.
  const units = [station(0, 1), station(980, 2), { DayPrice: 80 }].map(unitPrice)
  expect(units).toEqual(['免费', '980元/个/月', '80元/个/月'])
})

// Now is fixed at 10 January 2027, so earlier days are over. In the monthly row the chosen 17th is
// ignored and the end is 14 February.
test.each([
  ['today', undefined, undefined, 1, '2027-01-10', '2027-01-10'],
  ['days of the list', '2027-01-15', '2027-01-17', 1, '2027-01-15', '2027-01-17'],
  ['what is left of them', '2027-01-08', '2027-01-12', 1, '2027-01-10', '2027-01-12'],
  ['today when they are over', '2027-01-08', '2027-01-09', 1, '2027-01-10', '2027-01-10'],
  ['a month at least', '2027-01-15', '2027-01-17', 2, '2027-01-15', '2027-02-14'],
])('a form opens with %s', (_, from, to, type, startDate, endDate) => {
  const window = { start: from && `${from} 00:00:00`, end: to && `${to} 23:59:00` }
  expect(openingDays(window, type, new Date(2027, 0, 10, 9))).toEqual({ startDate, endDate })
})

// A month after 31 January is 28 February, and the day before that is the 27th.
test('the last day of a short month', () => expect(firstEnd('2027-01-31', 2)).toBe('2027-02-27'))

test('an earlier first day keeps the end, any other begins anew', () => {
  const window = { start: '2027-01-15 00:00:00', end: '2027-01-17 23:59:00' }
  expect(chooseFirstDay(window, new Date(2027, 0, 10)).end).toBe(window.end)
  // The 16th lies inside the old window, but being later than its start it still resets the end.
  expect(chooseFirstDay(window, new Date(2027, 0, 16)).end).toBe('2027-01-16 23:59:00')
})

// Undefined means nothing was typed and keeps the address text; an empty text counts as typed and
// clears it.
test.each([
  [undefined, 'A座'],
  ['', ''],
  ['静音', '静音'],
])('what is typed (%o) replaces the text of the address', (key, Key) => {
  const list = {
    resourceType: '2',
    pageIndex: 1,
    parkID: '1',
    addressKey: 'A座',
    start: '2027-01-15 00:00:00',
    end: '',
  }
  expect(positionQuery(list, { key })).toMatchObject({ Key, startDate: '2027/01/15 00:00:00' })
})
