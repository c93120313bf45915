import { plus, times } from 'corekit'
import type { Links } from './layout'
import { find, findNear, textOf, write, type Control, type FormRecord } from './record'

/** As much of a text as is a number; nothing counts as 0. */
const amountOf = (control: Control): number => Number.parseFloat(textOf(control) || '0')

/** A field that holds no number leaves the result empty. */
const asText = (result: number): string => (Number.isFinite(result) ? String(result) : '')

/** The controls that hand their value on to the same target as this one. */
function companions(record: FormRecord, { ControlCode, ...control }: Control, link: keyof Links): Control[] {
  const { cells, columns } = record.index
  const own = cells.get(ControlCode)
  return record.controls.filter(other => {
    if (other[link] !== control[link] || columns.has(other.ControlCode)) return false
    if (link === 'TotalTo') return true
    const place = cells.get(other.ControlCode)
    return (
      place?.table === own?.table && (link === 'ColumnTo' ? place?.column === own?.column : place?.row === own?.row)
    )
  })
}

const LINKS = ['RowTo', 'ColumnTo', 'MultiplyTo', 'TotalTo'] as const

/** Works out what a field feeds, and what that feeds in turn: quantity and price, amount, column, total. */
export function updateSums(
  record: FormRecord,
  code: string,
  links: readonly (keyof Links)[] = LINKS,
  above: readonly string[] = [],
): FormRecord {
  const source = find(record, code)
  let result = record
  for (const link of links) {
    // Only a total adds up fields outside of sub-tables.
    if (!source?.[link] || (link !== 'TotalTo' && !record.index.cells.has(code))) continue
    const target = findNear(result, code, source[link])?.ControlCode
    if (!target || target === code || above.includes(target)) continue
    const amounts = companions(result, source, link)
      .filter(({ ControlCode }) => ControlCode !== target)
      .map(amountOf)
    const value = link === 'MultiplyTo' ? amounts.reduce(times, 1) : plus(0, ...amounts)
    result = assign(result, target, asText(value), [...above, code])
  }
  return result
}

/** A calculated value, and all that follows from it. */
export function assign(record: FormRecord, code: string, Value: string, above?: readonly string[]): FormRecord {
  const result = write(record, code, { Value })
  return result === record ? record : updateSums(result, code, LINKS, above)
}
