import { getDate } from '../format/date'

type Plain = string | number | boolean

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/**
 * Whether a record of the server holds all that was sent. Servers leave out what is empty, and write numbers and days in
 * their own way.
 */
export function saysTheSame(sent: unknown, held: unknown): boolean {
  if (isRecord(sent))
    return isRecord(held) && Object.entries(sent).every(([name, value]) => saysTheSame(value, held[name]))
  if (isRecord(held)) return false
  const [text, other] = [sent, held].map(value => String((value ?? '') as Plain).trim()) as [string, string]
  return text === other || (getDate(text) !== undefined && getDate(text)?.getTime() === getDate(other)?.getTime())
}
