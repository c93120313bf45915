import { remember } from '@/corekit'
import type { LoyaltyOperateMonth } from '@/services/loyalty'

const MOST = 1_000_000

/** Figures in legends and sums stay short. */
export const shortFigure = (value = 0): string => (value > MOST ? '99999+' : String(value))

/** More points than this are only called many. */
const MOST_SHOWN = 99_999

/** The points that somebody holds, where there is little room. */
export const shortPoints = (points: number | undefined): string =>
  points !== undefined && points > MOST_SHOWN ? `${MOST_SHOWN}+` : String(points ?? '')

const KNOWN = 'intergralFirstLauch'

/** Whether somebody has opened the points on this phone. */
export const isPointsKnown = (): boolean => localStorage.getItem(KNOWN) !== null
export const notePointsKnown = (): void => void remember(KNOWN, 'false')

interface SignState {
  isSign?: boolean
  continuitySignDay?: number
  todayIntegral?: number
  tomorrowIntegral?: number
}

const WEEK = 7

/**
 * The days of the sign-in strip: whether each has been signed, and what it gives, as far as that is known. Seven, or all
 * that were signed in a row.
 */
export function signDays({ isSign, continuitySignDay = 0, todayIntegral, tomorrowIntegral }: SignState) {
  const next = isSign ? tomorrowIntegral : todayIntegral
  return Array.from({ length: Math.max(WEEK, continuitySignDay) }, (_, i) => {
    const isSigned = i < continuitySignDay
    return { day: i + 1, isSigned, points: isSigned ? i + 1 : next && next + i - continuitySignDay }
  })
}

/** A month that came on two pages stands there once, with the records of both. The newest comes first. */
export function joinMonths(months: readonly LoyaltyOperateMonth[]): LoyaltyOperateMonth[] {
  const joined: LoyaltyOperateMonth[] = []
  for (const month of months) {
    const { Year, Month } = month.key
    const place = joined.findIndex(({ key }) => key.Year === Year && key.Month === Month)
    const known = joined[place]
    if (known) joined[place] = { ...known, infos: [...(known.infos ?? []), ...(month.infos ?? [])] }
    else joined.push(month)
  }
  return joined.sort((a, b) => b.key.Year - a.key.Year || b.key.Month - a.key.Month)
}

/** "5月", or "2023年12月" for an earlier year. */
export const monthName = ({ key: { Year, Month } }: LoyaltyOperateMonth, now = new Date()): string =>
  `${Year < now.getFullYear() ? `${Year}年` : ''}${Month}月`
