/*
 * Checks the date wheels from both sides: which entries they offer at a given moment within
 * limits, and which date comes out when they are turned. Expected texts go by labels and formatted
 * dates, so a change of wording fails here too.
 */
import { expect, test } from 'vitest'
import { formatDateTime, getDate } from '../format/date'
import { dateWheels, pickDate, readLimits, type DateMode } from './dateWheels'

/** Each wheel by its first and last entry. */
function ends(mode: DateMode, at: string, min?: string, max?: string): string {
  const { columns } = dateWheels(mode, getDate(at) ?? new Date(), readLimits(mode, min, max))
  return columns.map(column => `${column[0]?.label}-${column.at(-1)?.label}`).join(' ')
}

// A limit narrows a wheel only while the wheels before it stand at that limit: from 15:20 the
// minutes start at 20 in hour 15, but at 00 in hour 16.
test.each<[DateMode, string, string, string, string]>([
  ['date', '2026-12-23', '2026-12-23 15:00', '2027-01-31', '2026年-2027年 12月-12月 23日-31日'],
  ['date', '2027-01-05', '2026-12-23 15:00', '2027-01-31', '2026年-2027年 01月-01月 01日-31日'],
  ['time', '2026-12-23 15:30', '2026-12-23 15:20', '2026-12-24', '15时-23时 20分-59分'],
  ['time', '2026-12-23 16:30', '2026-12-23 15:20', '2026-12-23 18:00', '15时-18时 00分-59分'],
  ['month', '2026-12-31', '2026-12-31', '2027-02-01', '2026年-2027年 12月-12月'],
])('%s wheels at %s, from %s to %s', (mode, at, min, max, expected) => {
  expect(ends(mode, at, min, max)).toBe(expected)
})

// A day the month lacks becomes its last, so 2027-2-31 gives 02-28. Too early a date becomes the
// lower limit as a whole, without its 15:00: 2026-1-31 gives 12-23, not 12-31.
test.each<[DateMode, string, string[], string]>([
  ['date', '2027-01-31', ['2027', '2', '31'], '2027-02-28 00:00'],
  ['date', '2027-01-31', ['2026', '1', '31'], '2026-12-23 00:00'],
  ['datetime', '2027-01-31 10:20', ['2028', '2', '29', '9', '5'], '2028-02-29 09:05'],
  ['month', '2027-01-31', ['2027', '2'], '2027-02-01 00:00'],
])('%s: from %s the wheels turn to %s', (mode, at, values, expected) => {
  const limits = readLimits(mode, '2026-12-23 15:00', '2030-01-01')
  expect(formatDateTime(pickDate(mode, getDate(at) ?? new Date(), limits, values))).toBe(expected)
})
