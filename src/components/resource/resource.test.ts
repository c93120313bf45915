/*
 * Checks the name and booking family of a resource kind given as number or text, and the hours of
 * a booked span.
 */
import { expect, test } from 'vitest'
import { bookedHours } from './hours'
import { isPositionType, isRoomType, resourceTypeName } from './kinds'

test.each([
  ['3', '会议室', 'room'],
  [6, '场地', 'room'],
  ['7', '网红直播间', 'room'],
  [2, '工位', 'position'],
  ['4', '广告位', 'position'],
  [5, '', undefined],
  ['会议', '', undefined],
  [undefined, '', undefined],
])('kind %s', (kind, name, family) => {
  expect(resourceTypeName(kind)).toBe(name)
  expect([isRoomType(kind), isPositionType(kind)]).toEqual([family === 'room', family === 'position'])
})

// An end at 23:59 is moved to the next midnight, so 22:00 gives 2 hours and 23:30 gives 0.5, even
// across the year's end.
test.each([
  ['2026-12-23 09:00', '2026-12-23 10:30', 1.5],
  ['2026/12/23 22:00:00', '2026/12/23 23:59:00', 2],
  ['2026-12-31 23:30', '2026-12-31 23:59', 0.5],
  [undefined, '2026-12-23 10:30', undefined],
])('from %s to %s', (start, end, hours) => expect(bookedHours(start, end)).toBe(hours))
