/** A point in time as pages hold it: from a picker, or a text of the server. */
export type DateInput = Date | string | null | undefined

const MINUTE = 60_000
const HOUR = 60 * MINUTE

const LOCAL = /^(?:(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2}))?)?(?:(?:^|T|\s+)(\d{1,2}):(\d{2})(?::(\d{2})(\.\d+)?)?)?$/
/** What some servers write where there is no date. */
export const NO_DATE = /^0001[-/]0?1[-/]0?1(?=$|T|\s)/
const WITH_ZONE = /\d:\d{2}(\.\d+)?(Z|[+-]\d{2}:\d{2})$/

/**
 * The local point in time that a text names, alike on every phone; nothing when it names none.
 * A time alone means today, and "24:00" is the midnight that ends the day.
 */
export function getDate(value: DateInput): Date | undefined {
  if (!value) return undefined
  const date = value instanceof Date ? value : parse(value.trim())
  return date && !Number.isNaN(date.getTime()) ? date : undefined
}

function parse(text: string): Date | undefined {
  if (NO_DATE.test(text)) return undefined
  if (WITH_ZONE.test(text)) return new Date(text.replaceAll('/', '-').replace(/\s+/, 'T'))
  const [found, year, month, day = 1, hour = 0, minute = 0, second = 0, fraction = 0] = LOCAL.exec(text) ?? []
  if (!found) return undefined
  const date = year ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date()
  date.setHours(Number(hour), Number(minute), Number(second), Math.floor(Number(fraction) * 1000))
  return date
}

/** Invalid for nothing. */
const at = (value: DateInput): Date => new Date(getDate(value) ?? Number.NaN)

const FIELDS: Record<string, (date: Date) => number> = {
  yyyy: date => date.getFullYear(),
  MM: date => date.getMonth() + 1,
  dd: date => date.getDate(),
  hh: date => date.getHours(),
  mm: date => date.getMinutes(),
  ss: date => date.getSeconds(),
}

/** Patterns know yyyy, MM, dd, hh (24 hours), mm and ss; all else stands as it is. */
export function formatDate(value: DateInput, pattern = 'yyyy-MM-dd'): string {
  const date = getDate(value)
  if (!date) return ''
  return pattern.replace(/yyyy|MM|dd|hh|mm|ss/g, field => String(FIELDS[field]?.(date)).padStart(field.length, '0'))
}

export const formatDateTime = (value: DateInput, pattern = 'yyyy-MM-dd hh:mm'): string => formatDate(value, pattern)

export const formatFormalDate = (value: DateInput): string => formatDate(value, 'yyyy年MM月dd日')

/** Today. */
export const formatNow = (): string => formatDate(new Date())

/** The day of a point in time, to compare days as texts. */
export const parseStandard = (value: DateInput): string => formatDate(value)

export function friendlyTime(value: DateInput): string {
  const minutes = Math.trunc((Date.now() - at(value).getTime()) / MINUTE)
  // The server's clock may be a little ahead of the phone's.
  if (minutes < 1) return '刚刚'
  if (minutes < 60) return `${minutes}分钟前`
  const hours = Math.floor(minutes / 60)
  if (hours < 24) return `${hours}小时前`
  const days = Math.floor(hours / 24)
  return days <= 7 ? `${days}天前` : formatDate(value)
}

export function addDays(value: DateInput, days: number): Date {
  const date = at(value)
  date.setDate(date.getDate() + days)
  return date
}

/** A month that is too short gives its last day. */
export function addMonths(value: DateInput, months: number): Date {
  const date = at(value)
  const day = date.getDate()
  date.setMonth(date.getMonth() + months)
  if (date.getDate() !== day) date.setDate(0)
  return date
}

/** What the clock on the wall shows, in milliseconds: a day has 24 hours there, also when the clocks change. */
const wallTime = (date: Date) => date.getTime() - date.getTimezoneOffset() * MINUTE

/** Whole days from one point in time to another; negative when the second is the earlier one. */
export const daysBetween = (start: DateInput, end: DateInput): number =>
  Math.trunc((wallTime(at(end)) - wallTime(at(start))) / (24 * HOUR))

export const hoursBetween = (start: DateInput, end: DateInput): number =>
  Math.trunc((at(end).getTime() - at(start).getTime()) / HOUR)
