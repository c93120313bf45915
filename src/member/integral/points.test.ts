/*
 * Pins down the helpers behind the points pages: the sign-in strip, the joining and naming of
 * months, and the cutting of large figures.
 */
import { expect, test } from 'vitest'
import { joinMonths, monthName, shortFigure, signDays } from './points'

// The strip has at least seven days and grows with a longer run. Before signing in it starts from
// today's points; afterwards it counts back from tomorrow's, so 4 after three days makes the first
// day 1.
test.each([
  ['nobody has signed in yet', { continuitySignDay: 0, todayIntegral: 5 }, '5 6 7 8 9 10 11', 0],
  ['three days with today', { isSign: true, continuitySignDay: 3, tomorrowIntegral: 4 }, '1 2 3 4 5 6 7', 3],
  ['more than a week', { isSign: true, continuitySignDay: 9, tomorrowIntegral: 10 }, '1 2 3 4 5 6 7 8 9', 9],
])('the strip when %s', (_, state, points, signed) => {
  const days = signDays(state)
  expect(days.map(day => day.points).join(' ')).toBe(points)
  expect(days.filter(({ isSigned }) => isSigned)).toHaveLength(signed)
})

test('a month on two pages is one, and years stand in order', () => {
  const month = (Year: number, Month: number, name: string) => ({ key: { Year, Month }, infos: [{ EventName: name }] })
  // The entries 'a' and 'c' share December 2025 and end up together, behind the newer January. The
  // year is named just where it differs from that of the given date.
  const joined = joinMonths([month(2025, 12, 'a'), month(2026, 1, 'b'), month(2025, 12, 'c')])
  expect(joined.map(({ infos }) => infos?.map(({ EventName }) => EventName).join(''))).toEqual(['b', 'ac'])
  expect(joined.map(month => monthName(month, new Date(2026, 0, 5)))).toEqual(['1月', '2025年12月'])
})

test('figures above a million are cut', () =>
  expect([1_000_000, 1_000_001, undefined].map(shortFigure)).toEqual(['1000000', '99999+', '0']))
