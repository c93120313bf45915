/*
 * Checks the slot rules on days written as short rows of characters, one for each half hour.
 * daySlots makes records of such a row and sends them through readSlots, so the tests of taps,
 * arrows and free ranges also depend on how states and times are read. The present moment is
 * passed in; unless a test sets it, it is the morning of the day before, when no slot has begun.
 */
import { expect, test } from 'vitest'
import {
  bookerOf,
  isSlotRangeFree,
  lengthen,
  readSlots,
  shorten,
  slotBoundaries,
  tapSlot,
  type SlotRange,
} from './slots'

const DAY = '2026/12/23 08:00'
const EVE = new Date(2026, 11, 22, 10)

/** A day as a row of slots: free ".", booked "x", closed "-". */
function daySlots(states: string, first = 8, now = EVE, last?: Date) {
  // Counts the minutes from the midnight that begins the 23rd. With `first` 22, the end of the
  // fourth slot is 22 * 60 + 4 * 30 = 1440, which becomes 00:00 on the 24th.
  const at = (i: number) => {
    const minutes = first * 60 + i * 30
    const day = minutes < 24 * 60 ? 23 : 24
    const hour = String(Math.floor(minutes / 60) % 24).padStart(2, '0')
    return `2026-12-${day}T${hour}:${minutes % 60 ? '30' : '00'}:00`
  }
  // Booked slots share one order number, by which bookerOf finds those that belong together.
  const records = Array.from(states, (state, i) => ({
    ItemID: i,
    ItemCode: at(i),
    EndTime: at(i + 1),
    Status: { '.': 0, x: 1, '-': 4 }[state] ?? 9,
    ...(state === 'x' && { OrderID: 7 }),
  }))
  return readSlots(records, DAY, now, last)
}

/**
 * An empty text has no second part and stands for no range at all.
 */
const range = (text: string): SlotRange | undefined => {
  const [start, end] = text.split('-')
  return start && end ? { start, end } : undefined
}
/**
 * A range becomes "start-end"; a word such as "broken", or undefined, has no start and comes back
 * unchanged. So one column of a table can hold both.
 */
const text = (result: unknown) => {
  const { start, end } = (result ?? {}) as Partial<SlotRange>
  return start ? `${start}-${end}` : result
}

// The day of the taps: free from 08:00, booked at 10:30, free again from 11:00, closed at 13:00.
test.each([
  ['nothing chosen', '', '09:00', '09:00-09:30'],
  ['further on', '09:00-09:30', '10:00', '09:00-10:30'],
  ['further back', '09:30-10:00', '08:00', '08:00-10:00'],
  ['right behind the end', '09:00-09:30', '09:30', '09:00-10:00'],
  ['across the booked one', '09:00-10:00', '11:00', 'broken'],
  ['back across the booked one', '11:00-11:30', '10:00', 'broken'],
  ['its first slot', '09:00-10:30', '09:00', 'clear'],
  ['inside', '09:00-10:30', '10:00', 'clear'],
  ['the booked one', '09:00-10:00', '10:30', 'booker'],
  ['a closed one', '', '13:00', 'nothing'],
])('a tap: %s', (_, chosen, tapped, result) => {
  const slots = daySlots('.....x....-')
  const slot = slots.find(({ start }) => start === tapped)!
  const tap = tapSlot(slots, range(chosen), slot)
  expect(typeof tap === 'object' ? text(tap.range) : tap).toBe(result)
})

test.each([
  ['08:00-09:30', '08:00-09:00', '08:00-10:00'],
  ['08:00-08:30', undefined, '08:00-09:00'],
  ['09:30-10:00', undefined, 'broken'],
  ['11:00-12:00', '11:00-11:30', 'end'],
])('the arrows on %s', (chosen, shorter, longer) => {
  // Only 10:00 is booked and the day ends at 12:00. So 09:30-10:00 runs into the booked slot,
  // while 11:00-12:00 already reaches the end of the last one.
  const slots = daySlots('....x...')
  expect(text(shorten(slots, range(chosen)!))).toBe(shorter)
  expect(text(lengthen(slots, range(chosen)!))).toBe(longer)
})

test('a range that was chosen on another day', () => {
  const chosen = range('09:00-10:30')!
  expect(isSlotRangeFree(daySlots('.....'), chosen)).toBe(true)
  // The ways in which the walk from 09:00 to 10:30 fails: 09:30 is booked, the day ends at 10:00,
  // it begins only at 09:30, it has no slots, or the one at 09:30 is missing between free
  // neighbours.
  expect(isSlotRangeFree(daySlots('...x.'), chosen)).toBe(false)
  expect(isSlotRangeFree(daySlots('....'), chosen)).toBe(false)
  expect(isSlotRangeFree(daySlots('.....', 9.5), chosen)).toBe(false)
  expect(isSlotRangeFree([], chosen)).toBe(false)
  const holed = daySlots('.....').filter(({ start }) => start !== '09:30')
  expect(isSlotRangeFree(holed, chosen)).toBe(false)
  // A tap on what is free there starts anew.
  const taken = daySlots('...x.')
  expect(tapSlot(taken, chosen, taken[0]!)).toEqual({ range: { start: '08:00', end: '08:30' } })
  // 09:00 lies inside the old range. Were that range still free, this tap would clear it.
  expect(tapSlot(taken, chosen, taken[2]!)).toEqual({ range: { start: '09:00', end: '09:30' } })
})

test('midnight closes the day', () => {
  const slots = daySlots('....', 22)
  // As "00:00" the last end would be less than each start when compared as text, and no slot would
  // lie in a range up to midnight.
  expect(slotBoundaries(slots)).toEqual(['22:00', '22:30', '23:00', '23:30', '23:59'])
  expect(text(lengthen(slots, range('22:00-23:30')!))).toBe('22:00-23:59')
  expect(lengthen(slots, range('22:00-23:59')!)).toBe('end')
  expect(text(shorten(slots, range('23:00-23:59')!))).toBe('23:00-23:30')
  expect(isSlotRangeFree(slots, range('22:00-23:59')!)).toBe(true)
})

test('slots that have begun are over, booked ones too, and so are days beyond the last one', () => {
  const states = (now: Date, last?: Date) => daySlots('.x.', 8, now, last).map(({ state }) => state)
  // Five seconds after 08:30 the slot of 08:30 has begun; at 08:30:00 sharp it can still be had.
  expect(states(new Date(2026, 11, 23, 8, 30, 5))).toEqual(['off', 'off', 'canselect'])
  expect(states(new Date(2026, 11, 23, 8, 30, 0))).toEqual(['off', 'actived', 'canselect'])
  expect(states(EVE)).toEqual(['canselect', 'actived', 'canselect'])
  expect(states(new Date(2026, 11, 24))).toEqual(['off', 'off', 'off'])
  // The last day counts as a whole day, whatever its time: 23:00 on the 22nd still shuts out the
  // 23rd, and 00:00 on the 23rd lets all of it in.
  expect(states(EVE, new Date(2026, 11, 22, 23))).toEqual(['off', 'off', 'off'])
  expect(states(EVE, new Date(2026, 11, 23))).toEqual(['canselect', 'actived', 'canselect'])
})

test('who booked a slot stands at one of the slots of the order', () => {
  const slots = daySlots('.xx')
  const [free, first, second] = slots
  // Only the first slot of the order names the person; the second one has to find the name through
  // the shared order number.
  first!.record.Order = { ContactPerson: '周屿安', ContactMobile: '13800138001' }
  expect(bookerOf(slots, second!)?.ContactPerson).toBe('周屿安')
  expect(bookerOf(slots, free!)).toBeUndefined()
})
