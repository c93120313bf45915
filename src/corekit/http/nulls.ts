import { NO_DATE } from '../format/date'

const isNothing = (member: unknown) => member === null || (typeof member === 'string' && NO_DATE.test(member))

/**
 * The answer without nulls, both members and entries of lists: defaults apply to what is absent, but not to null. Members
 * named `verbatim` stay as they came. Records are copied, since engines read records with deleted members slowly.
 */
export function withoutNulls(value: unknown, verbatim?: string): unknown {
  if (typeof value !== 'object') return value
  if (value === null) return undefined
  if (Array.isArray(value)) return value.filter(entry => entry !== null).map(entry => withoutNulls(entry, verbatim))
  const record = value as Record<string, unknown>
  const result: Record<string, unknown> = {}
  // Lists of 10,000 comments come in one answer: by `Object.entries` this would take five times as long.
  for (const name of Object.keys(record)) {
    const member = record[name]
    if (!isNothing(member)) result[name] = name === verbatim ? member : withoutNulls(member, verbatim)
  }
  return result
}
