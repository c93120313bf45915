/*
 * Checks how a booking window is proposed, changed and shown in the pickers, with most rows close
 * to midnight, the end of a month or the end of a year. The functions that depend on the present
 * moment get it as an argument, so the results don't change with the day on which the tests run.
 */
import { expect, test } from 'vitest'
import { getDate } from '@/corekit'
import { dayLabel } from './days'
import { chooseEnd, chooseStart, defaultWindow, endEntries, openingDay, pickedMoments, startEntries } from './window'

/**
 * A text that can't be read becomes an invalid date and not the present moment, so a mistyped row
 * doesn't pass for today.
 */
const at = (text: string) => getDate(text) ?? new Date(Number.NaN)
const window = (start: string, end: string) => ({ start: `${start}:00`, end: `${end}:00` })

// Minutes below 30 go to the half hour, all others to minute 60, which Date carries over into the
// next hour, day, month or year. At 10:00 sharp the proposal is therefore 10:30.
test.each([
  ['2026-12-23 10:10', '2026-12-23 10:30', '2026-12-23 11:00'],
  ['2026-12-23 10:40', '2026-12-23 11:00', '2026-12-23 11:30'],
  ['2026-12-23 10:00', '2026-12-23 10:30', '2026-12-23 11:00'],
  ['2026-12-23 23:10', '2026-12-23 23:30', '2026-12-24 00:00'],
  ['2026-11-30 23:40', '2026-12-01 00:00', '2026-12-01 00:30'],
  ['2026-12-31 23:59', '2027-01-01 00:00', '2027-01-01 00:30'],
])('a list opened at %s asks for %s', (now, start, end) => expect(defaultWindow(at(now))).toEqual(window(start, end)))

// Only a start that is earlier on the same day keeps the end of 12:00; every other one gets an end
// half an hour later.
test.each([
  ['an earlier start keeps the end', '09:00', '12-23', '2026-12-23 09:00', '2026-12-23 12:00'],
  ['a later one sets it anew', '14:00', '12-23', '2026-12-23 14:00', '2026-12-23 14:30'],
  ['so does the same one', '10:30', '12-23', '2026-12-23 10:30', '2026-12-23 11:00'],
  ['and an earlier time of another day', '09:00', '12-24', '2026-12-24 09:00', '2026-12-24 09:30'],
  ['and an earlier day', '18:00', '12-22', '2026-12-22 18:00', '2026-12-22 18:30'],
  ['the last half hour ends at midnight', '23:30', '12-31', '2026-12-31 23:30', '2027-01-01 00:00'],
  ['midnight begins the next day', '24:00', '12-31', '2027-01-01 00:00', '2027-01-01 00:30'],
])('%s', (_, time, day, start, end) => {
  const before = window('2026-12-23 10:30', '2026-12-23 12:00')
  expect(chooseStart(before, [`2026-${day}`, time])).toEqual(window(start, end))
})

test('a window that ends at midnight', () => {
  const late = window('2026-12-31 22:30', '2026-12-31 23:00')
  const closed = chooseEnd(late, ['2026-12-31', '24:00'])
  expect(closed).toEqual(window('2026-12-31 22:30', '2027-01-01 00:00'))
  // The end is stored as 00:00 of January 1st, but the picker has only the day of the start and
  // shows it as 24:00.
  expect(pickedMoments(closed).end).toEqual(['2026-12-31', '24:00'])
  expect(chooseStart(closed, ['2026-12-31', '22:00']).end).toBe(closed.end)
})

test('the pickers offer no time that is over', () => {
  // Passing undefined selects the default entries, those of 23:45, for another day.
  const timesOf = (entries = startEntries(at('2026-12-22 23:45')), day = 0) =>
    entries[day]?.children?.map(({ value }) => value)
  expect(timesOf()).toEqual(['24:00'])
  expect(timesOf(undefined, 1)).toHaveLength(49)
  // A time that equals the present moment is still offered.
  expect(startEntries(at('2026-12-22 10:30'))[0]?.children?.[0]?.value).toBe('10:30')
  expect(startEntries(at('2026-12-22 10:30'))).toHaveLength(366)
  expect(startEntries(at('2026-12-22 10:30'))[5]).toMatchObject({ label: '12-27 周日', value: '2026-12-27' })
  // The times are compared as texts, and "24:00" comes after "23:30", so midnight remains as the
  // one possible end.
  expect(endEntries(window('2026-12-23 23:30', '2026-12-24 00:00'))).toEqual([
    { label: '12-23 周三', value: '2026-12-23', children: [{ label: '24:00', value: '24:00' }] },
  ])
})

test.each([
  ['2026/12/31 08:00', '2026-12-31, 今天'],
  ['2027-01-01', '2027-01-01, 明天'],
  ['2027-01-02', '2027-01-02, 后天'],
  ['2027-01-03', '2027-01-03'],
])('the day %s is shown as %s', (day, label) => expect(dayLabel(day, at('2026-12-31 23:50'))).toBe(label))

// Without a start the proposal of 23:40 counts, which begins at 00:00 on January 1st. A start on a
// day that is over gives way to today.
test.each([
  ['2027-01-05 14:00:00', '2027/01/05'],
  [undefined, '2027/01/01'],
  ['2026-12-30 14:00:00', '2026/12/31'],
])('late on New Year’s Eve, the slots for %s open on %s', (start, day) =>
  expect(openingDay(start, at('2026-12-31 23:40'))).toBe(day),
)
