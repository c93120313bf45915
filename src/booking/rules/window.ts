import type { PickerEntry } from '@/corekit'
import { addDays, formatDate, fromToday, getDate } from '@/corekit/format'
import { weekdayLabel } from './days'

/**
 * When a room is wanted, both as "yyyy-MM-dd hh:mm:ss". A window lies on one day; its end may be the midnight that closes
 * the day, which is 00:00 of the next one.
 */
export interface BookingWindow {
  readonly start: string
  readonly end: string
}

/** Day and time as the pickers hold them: "2026-12-23" and "14:00", or "24:00" for the midnight that closes the day. */
export type PickedMoment = readonly [day: string, time: string]

const HALF_HOUR = 30 * 60 * 1000
/** Today and a year. */
const DAYS = 366

/** "00:00", "00:30" … "23:30", "24:00". */
export const halfHourTimes: readonly string[] = Array.from(
  { length: 49 },
  (_, i) => `${String(Math.floor(i / 2)).padStart(2, '0')}:${i % 2 ? '30' : '00'}`,
)

const momentText = (date: Date) => formatDate(date, 'yyyy-MM-dd hh:mm:ss')
const readMoment = ([day, time]: PickedMoment): Date => getDate(`${day} ${time}`) ?? new Date()

const halfHourFrom = (start: Date): BookingWindow => ({
  start: momentText(start),
  end: momentText(new Date(start.getTime() + HALF_HOUR)),
})

/** The next half hour that begins after this moment. */
export function defaultWindow(now: Date): BookingWindow {
  const start = new Date(now)
  start.setMinutes(now.getMinutes() < 30 ? 30 : 60, 0, 0)
  return halfHourFrom(start)
}

/** An earlier start on the same day keeps the end. Any other one would leave a window over two days, or an empty one. */
export function chooseStart(window: BookingWindow, moment: PickedMoment): BookingWindow {
  const next = halfHourFrom(readMoment(moment))
  const isSameDay = formatDate(next.start) === formatDate(window.start)
  return isSameDay && next.start < window.start ? { ...window, start: next.start } : next
}

export const chooseEnd = (window: BookingWindow, moment: PickedMoment): BookingWindow => ({
  ...window,
  end: momentText(readMoment(moment)),
})

const dayEntry = (day: Date, times: readonly string[]): PickerEntry => ({
  label: `${formatDate(day, 'MM-dd')} ${weekdayLabel(day)}`,
  value: formatDate(day),
  children: times.map(time => ({ label: time, value: time })),
})

/** Every half hour of a year from now on. */
export const startEntries = (now: Date): PickerEntry[] =>
  Array.from({ length: DAYS }, (_, i) =>
    dayEntry(
      addDays(now, i),
      i ? halfHourTimes : halfHourTimes.filter(time => readMoment([formatDate(now), time]) >= now),
    ),
  )

/** What is left of the day after the start. */
export function endEntries({ start }: BookingWindow): PickerEntry[] {
  const day = getDate(start)
  return day
    ? [
        dayEntry(
          day,
          halfHourTimes.filter(time => time > formatDate(day, 'hh:mm')),
        ),
      ]
    : []
}

/** Both ends as they stand in the pickers, on the day of the start. */
export function pickedMoments({ start, end }: BookingWindow): { start: PickedMoment; end: PickedMoment } {
  const day = formatDate(start)
  return {
    start: [day, formatDate(start, 'hh:mm')],
    end: [day, formatDate(end) === day ? formatDate(end, 'hh:mm') : '24:00'],
  }
}

/** The day on which the slots of a room open, "yyyy/MM/dd": that of the window's start, unless it is over. */
export const openingDay = (start: string | undefined, now = new Date()): string =>
  formatDate(fromToday(start ?? defaultWindow(now).start, now), 'yyyy/MM/dd')
