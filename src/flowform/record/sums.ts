import { plus, times } from '@/corekit'
import { textOf, type Control } from './control'
import { feedName, type Calculated } from './formIndex'
import { find, findNear, write, type FormRecord } from './record'

/** As much of a text as is a number; nothing counts as 0. */
const amountOf = (control: Control | undefined): number => Number.parseFloat(textOf(control) || '0')

/** A field that holds no number leaves the result empty. */
const showResult = (result: number): string => (Number.isFinite(result) ? String(result) : '')

const LINKS: readonly Calculated[] = ['RowTo', 'ColumnTo', 'MultiplyTo', 'TotalTo']

/** Works out what a field feeds, and what that feeds in turn: quantity and price, amount, column, total. */
export function updateSums(
  record: FormRecord,
  code: string,
  links: readonly Calculated[] = LINKS,
  above: readonly string[] = [],
): FormRecord {
  const source = find(record, code)
  const place = record.index.cells.get(code)
  let result = record
  for (const link of links) {
    const name = source && feedName(source, link, place)
    const target = name && findNear(result, code, source[link])?.ControlCode
    if (!target || target === code || above.includes(target)) continue
    const amounts = (result.index.feeds.get(name) ?? [])
      .filter(fed => fed !== target)
      .map(fed => amountOf(find(result, fed)))
    const value = link === 'MultiplyTo' ? amounts.reduce(times, 1) : plus(0, ...amounts)
    result = assign(result, target, showResult(value), [...above, code])
  }
  return result
}

/** A calculated value, and all that follows from it. */
export function assign(record: FormRecord, code: string, Value: string, above?: readonly string[]): FormRecord {
  const result = write(record, code, { Value })
  return result === record ? record : updateSums(result, code, LINKS, above)
}
