import { getDate, type DateInput } from '../format/date'

export type DateMode = 'date' | 'time' | 'datetime' | 'month'

export interface DateLimits {
  min: Date
  max: Date
}

const UNITS = ['年', '月', '日', '时', '分']

/** The wheels of each mode, by their place among the units. */
const WHEELS: Record<DateMode, readonly number[]> = {
  date: [0, 1, 2],
  time: [3, 4],
  datetime: [0, 1, 2, 3, 4],
  month: [0, 1],
}

type Fields = [year: number, month: number, day: number, hour: number, minute: number]

const fieldsOf = (date: Date): Fields => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
]
const toDate = ([year, month, day, hour, minute]: Fields) => new Date(year, month - 1, day, hour, minute)
const daysIn = ([year, month]: Fields) => new Date(year, month, 0).getDate()

/** Drops what the mode has no wheel for, so that a limit of today, 15:00, takes in today as a day. */
function roundDown(mode: DateMode, date: Date): Date {
  const [year, month, day, hour, minute] = fieldsOf(date)
  if (mode === 'month') return toDate([year, month, 1, 0, 0])
  return mode === 'date' ? toDate([year, month, day, 0, 0]) : toDate([year, month, day, hour, minute])
}

/** Years that can be reached where the page sets no limits. */
const YEARS_BACK = 100
const YEARS_AHEAD = 20

export function readLimits(mode: DateMode, min: DateInput, max: DateInput): DateLimits {
  const year = new Date().getFullYear()
  return {
    min: roundDown(mode, getDate(min) ?? new Date(year - YEARS_BACK, 0)),
    max: roundDown(mode, getDate(max) ?? new Date(year + YEARS_AHEAD, 11, 31, 23, 59)),
  }
}

/** The moment that the wheels show, within the limits: of 31 January a turn to February makes its last day. */
export function pickDate(mode: DateMode, date: Date, { min, max }: DateLimits, values: readonly string[] = []): Date {
  const fields = fieldsOf(roundDown(mode, date))
  WHEELS[mode].forEach((unit, i) => {
    if (values[i] !== undefined) fields[unit] = Number(values[i])
  })
  fields[2] = Math.min(fields[2], daysIn(fields))
  return new Date(Math.max(min.getTime(), Math.min(max.getTime(), toDate(fields).getTime())))
}

/** What the wheels offer at a moment: a limit counts for a unit when all greater units stand at it. */
export function dateWheels(mode: DateMode, date: Date, { min, max }: DateLimits) {
  const at = fieldsOf(date)
  const [first, last] = [fieldsOf(min), fieldsOf(max)]
  const least = [first[0], 1, 1, 0, 0]
  const most = [last[0], 12, daysIn(at), 23, 59]
  const isAt = (limit: Fields, unit: number) => at.slice(0, unit).every((value, i) => value === limit[i])

  const columns = WHEELS[mode].map(unit => {
    const from = (isAt(first, unit) ? first : least)[unit] ?? 0
    const to = (isAt(last, unit) ? last : most)[unit] ?? 0
    return Array.from({ length: to - from + 1 }, (_, i) => {
      const value = String(from + i)
      return { value, label: `${value.padStart(2, '0')}${UNITS[unit]}` }
    })
  })
  return { columns, values: WHEELS[mode].map(unit => String(at[unit])) }
}
