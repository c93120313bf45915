import { formatDate } from './date'

/** Whether a moment lies before today, or there is none. */
export const isPastDay = (moment: string | undefined, now = new Date()): boolean => formatDate(moment) < formatDate(now)

/** A form may lie open overnight: a day that has passed becomes today, "yyyy-MM-dd". */
export const fromToday = (day: string | undefined, now = new Date()): string =>
  formatDate(isPastDay(day, now) ? now : day)
