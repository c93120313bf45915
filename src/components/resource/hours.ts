import { addDays, formatDate, getDate } from '@/corekit/format'

const HOUR = 60 * 60 * 1000

/** Length of a booked span in hours with their half. An end at 23:59 is the midnight that closes the day. */
export function bookedHours(start: string | undefined, end: string): number | undefined {
  const from = getDate(start)
  const to = formatDate(end, 'hh:mm') === '23:59' ? getDate(formatDate(addDays(end, 1))) : getDate(end)
  return from && to && (to.getTime() - from.getTime()) / HOUR
}
