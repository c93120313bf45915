import { getDate, type Id, type LookUp } from '@/corekit'

/** Tells of a record's date whether it can come from the present try to write it. */
export type IsRecent = Parameters<NonNullable<LookUp<unknown>['find']>>[0]

/** Resolves entities, and leaves tags alone. */
function decode(text: string): string {
  const field = document.createElement('textarea')
  field.innerHTML = text
  return field.value
}

/** What people read of a value, in whatever markup and with whatever blanks. Nothing, 0 and false say nothing. */
function textOf(value: unknown): string {
  const text = value ? String(value as Id) : ''
  const words = text.replace(/<\/?(br|p|div|li)\b[^>]*>/gi, ' ').replace(/<\/?[a-z][^>]*>/gi, '')
  const read = decode(words).replace(/\s+/g, ' ').trim()
  return ['0', 'false'].includes(read) ? '' : read
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null

/**
 * Whether the server holds all that was sent. Servers leave out what is empty, and write numbers, days and markup in their
 * own way.
 */
export function saysTheSame(sent: unknown, held: unknown): boolean {
  if (isRecord(sent)) {
    const fields = isRecord(held) ? held : {}
    return Object.entries(sent).every(([name, value]) => saysTheSame(value, fields[name]))
  }
  const [text, other] = [textOf(sent), textOf(held)]
  return text === other || (getDate(text) !== undefined && getDate(text)?.getTime() === getDate(other)?.getTime())
}

/** Whether a record of a list says what was sent in these fields. Lists may leave some out; those say nothing against it. */
export const agrees = <Sent extends object>(sent: Sent, record: object, ...fields: (keyof Sent & string)[]): boolean =>
  fields.every(field => {
    const held = (record as Sent)[field]
    return held === undefined || saysTheSame(sent[field], held)
  })
