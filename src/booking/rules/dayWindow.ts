import { addDays, addMonths, formatDate, fromToday, type DateInput } from '@/corekit'
import type { BookingWindow } from './window'

/** `DayPriceType` of what is priced by the month; all else is by the day. */
const BY_MONTH = 2

const isMonthly = (dayPriceType: number | string | undefined): boolean => Number(dayPriceType) === BY_MONTH

const fromDay = (day: DateInput) => `${formatDate(day)} 00:00:00`
const toDay = (day: DateInput) => `${formatDate(day)} 23:59:00`

export const today = (now = new Date()): BookingWindow => ({
  start: fromDay(now),
  end: `${formatDate(now)} 23:59:59`,
})

/** An earlier first day widens the window; any other one begins a new window of that day. */
export const chooseFirstDay = (window: BookingWindow, day: Date): BookingWindow => {
  const start = fromDay(day)
  return { start, end: start < window.start ? window.end : toDay(day) }
}

export const chooseLastDay = ({ start }: BookingWindow, day: Date): BookingWindow => ({ start, end: toDay(day) })

/** The earliest last day of a booking: the first day itself, or the end of its month. */
export const firstEnd = (start: DateInput, dayPriceType: number | undefined): string =>
  formatDate(isMonthly(dayPriceType) ? addDays(addMonths(start, 1), -1) : start)

/**
 * The days with which an order form opens, "yyyy-MM-dd": those chosen in the list, but none that is over by now, and never
 * less than can be booked.
 */
export function openingDays(
  { start, end }: Partial<BookingWindow>,
  dayPriceType: number | undefined,
  now = new Date(),
) {
  const startDate = fromToday(start, now)
  const first = firstEnd(startDate, dayPriceType)
  const chosen = formatDate(end)
  // The days chosen in the list say nothing of how many months are wanted.
  return { startDate, endDate: isMonthly(dayPriceType) || chosen < first ? first : chosen }
}
