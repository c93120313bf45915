import type { Id } from '@/corekit'
import { formatDate } from '@/corekit/format'
import type { ResourceSlot } from '@/services/resource'

/** Free, booked, or not to be had. */
type SlotState = 'canselect' | 'actived' | 'off'

/** A half hour of the shown day. Times are "hh:mm" and compared as texts; the midnight that closes the day is "23:59". */
export interface DaySlot {
  readonly start: string
  readonly end: string
  readonly state: SlotState
  readonly record: ResourceSlot
}

export interface SlotRange {
  readonly start: string
  readonly end: string
}

const FREE = 0
const BOOKED = 1
const CLOSED = [3, 4]

/** Slots or places as they are without an order that gives way to the next one. */
export const withoutOrder = (records: readonly ResourceSlot[] = [], ID: Id | undefined): readonly ResourceSlot[] =>
  ID === undefined
    ? records
    : records.map(record => (Number(record.OrderID) === Number(ID) ? { ...record, Status: FREE } : record))

/**
 * The slots of a day as they stand at this moment. What has begun can't be had any more, whoever booked it, and neither
 * can days beyond the last one that may be booked.
 */
export function readSlots(
  records: readonly ResourceSlot[] = [],
  day: string,
  now = new Date(),
  last?: Date,
): DaySlot[] {
  const present = formatDate(now, 'yyyy-MM-dd hh:mm:ss')
  const isTooFar = last !== undefined && formatDate(day) > formatDate(last)
  return records.map(record => {
    const start = formatDate(record.ItemCode, 'hh:mm')
    const end = formatDate(record.EndTime, 'hh:mm')
    const isClosed = isTooFar || CLOSED.includes(record.Status) || `${formatDate(day)} ${start}:00` < present
    const state = isClosed ? 'off' : record.Status === BOOKED ? 'actived' : 'canselect'
    return { start, end: end === '00:00' ? '23:59' : end, state, record }
  })
}

/** The start of each slot and the end of the last one. */
export const slotBoundaries = (slots: readonly DaySlot[]): string[] => [
  ...slots.map(({ start }) => start),
  ...slots.slice(-1).map(({ end }) => end),
]

export const isInRange = ({ start }: DaySlot, range: SlotRange | undefined): boolean =>
  range !== undefined && start >= range.start && start < range.end

/** Whether free slots follow each other from the range's start to its end. */
export function isSlotRangeFree(slots: readonly DaySlot[], range: SlotRange): boolean {
  let reached = range.start
  for (const slot of slots) {
    if (!isInRange(slot, range)) continue
    if (slot.state !== 'canselect' || slot.start !== reached) return false
    reached = slot.end
  }
  return reached === range.end
}

/** What a tap on a slot asks for: a new range, to drop the old one, to see who booked it, or what can't be done. */
type SlotTap = { readonly range: SlotRange } | 'clear' | 'booker' | 'broken' | 'nothing'

export function tapSlot(slots: readonly DaySlot[], chosen: SlotRange | undefined, tapped: DaySlot): SlotTap {
  if (tapped.state === 'actived') return 'booker'
  if (tapped.state === 'off') return 'nothing'
  const { start, end } = tapped
  // A range from another day may not be free on this one, and would keep every slot from being chosen.
  if (!chosen || !isSlotRangeFree(slots, chosen)) return { range: { start, end } }
  if (isInRange(tapped, chosen)) return 'clear'
  const range = start < chosen.start ? { start, end: chosen.end } : { start: chosen.start, end }
  return isSlotRangeFree(slots, range) ? { range } : 'broken'
}

/** The range without its last slot; nothing when that was all. */
export function shorten(slots: readonly DaySlot[], chosen: SlotRange): SlotRange | undefined {
  const last = slots.filter(slot => isInRange(slot, chosen)).at(-1)
  return last && last.start > chosen.start ? { start: chosen.start, end: last.start } : undefined
}

/** The range with the slot behind it, or why there is none to be had. */
export function lengthen(slots: readonly DaySlot[], chosen: SlotRange): SlotRange | 'end' | 'broken' {
  if (chosen.end === slots.at(-1)?.end) return 'end'
  const next = slots.find(({ start }) => start === chosen.end)
  return next?.state === 'canselect' ? { start: chosen.start, end: next.end } : 'broken'
}

/** Who booked a slot. Of an order's slots perhaps only one names the person. */
export function bookerOf(slots: readonly DaySlot[], { record }: DaySlot): ResourceSlot['Order'] {
  if (record.Order) return record.Order
  return slots.find(slot => record.OrderID && slot.record.OrderID === record.OrderID && slot.record.Order)?.record.Order
}
