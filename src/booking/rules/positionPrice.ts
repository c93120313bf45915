import { ResourceType } from '@/components/resource/kinds'
import { daysBetween, getDate, roundAmount, times } from '@/corekit'
import type { Resource } from '@/services/resource'

/** `DayPriceType` of a price for one day; any other one is for a month. */
const PER_DAY = 1

/** "60元/个/天". */
export const unitPrice = ({ DayPrice, DayPriceType }: Pick<Resource, 'DayPrice' | 'DayPriceType'>): string =>
  DayPrice ? `${DayPrice}元/个/${DayPriceType === PER_DAY ? '天' : '月'}` : '免费'

/** The first and the last day both count. */
const daysOf = (start: string, end: string) => daysBetween(start, end) + 1

/** A month that has begun counts whole. */
function monthsOf(start: string, end: string): number {
  const [from, to] = [getDate(start), getDate(end)]
  if (!from || !to) return 0
  const months = 12 * (to.getFullYear() - from.getFullYear()) + to.getMonth() - from.getMonth()
  return to.getDate() >= from.getDate() ? months + 1 : months
}

/** Advertising spaces are booked one at a time, and have no field for their number. */
export const hasCount = (kind: number | string | undefined): boolean => Number(kind) === ResourceType.WORKING

interface BookedDays {
  /** "yyyy-MM-dd". */
  readonly start: string | undefined
  readonly end: string | undefined
  readonly count: number
}

/** What a booking costs before any deduction; 0 until it can be priced. */
export function positionTotal(resource: Resource | undefined, { start, end, count }: BookedDays): number {
  const { DayPrice = 0, DayPriceType } = resource ?? {}
  if (!start || !end || end < start || !(count > 0)) return 0
  const units = DayPriceType === PER_DAY ? daysOf(start, end) : monthsOf(start, end)
  return roundAmount(times(DayPrice, units * count))
}
