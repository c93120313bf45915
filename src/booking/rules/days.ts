/*
 * Turns dates into Chinese labels for weekdays and near days.
 */
import { addDays, formatDate, type DateInput } from '@/corekit/format'

/** Monday first. */
export const weekdayLabels = ['周一', '周二', '周三', '周四', '周五', '周六', '周日'] as const

/**
 * Sunday is 0, so `at(-1)` takes the last label.
 */
export const weekdayLabel = (day: Date): string => weekdayLabels.at(day.getDay() - 1) ?? ''

const NEAR_DAYS = ['今天', '明天', '后天']

/** "2026-12-23, 明天": the next three days are named. */
export function dayLabel(day: DateInput, today = new Date()): string {
  const date = formatDate(day)
  // Formatted days are compared, so the hour doesn't matter.
  const name = NEAR_DAYS.find((_, i) => formatDate(addDays(today, i)) === date)
  return name ? `${date}, ${name}` : date
}
