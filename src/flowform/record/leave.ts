import { cellCode, textOf } from './control'
import { find, findNear, write, type FormRecord } from './record'

/** The codes that forms for leave have in common: length and unit of a leave, and what remains of each kind. */
const DAYS_ID = 'txtsc'
const UNIT_ID = 'sctitle'
const NJ_ID = 'txtRemindAnnuals'
const TX_ID = 'txtRemindLieu'
const TX_UNIT_ID = 'txtLieuUseUnit'

const ANNUAL = '年假'
const IN_LIEU = '调休'

/** What stands in a field, else the first that the server offers for it. */
const valueOf = (record: FormRecord, code: string): string =>
  textOf(find(record, code)) || (record.options[code]?.[0]?.label ?? '')

const numberOf = (text: string): number => Number.parseFloat(text || '0')

/** The lengths of all leaves of one kind. */
function lengthsOf(record: FormRecord, kind: string): string[] {
  return Array.from(record.index.cells)
    .filter(([code]) => textOf(find(record, code)) === kind)
    .map(([, { table, row }]) => textOf(find(record, cellCode(table, DAYS_ID, row))))
}

/** The lengths of all leaves that have one. */
const allLengths = (record: FormRecord): string[] =>
  Array.from(record.index.cells)
    .filter(([, { column }]) => column === DAYS_ID)
    .map(([code]) => textOf(find(record, code)))
    .filter(Boolean)

const exceeds = (record: FormRecord, kind: string, limit: number) =>
  lengthsOf(record, kind).reduce((sum, length) => sum + numberOf(length), 0) > limit

/**
 * The checks that a form can name, in the order in which they are looked for in its text.
 * What isn't a number passes all but those that ask for one.
 */
export const LEAVE_CHECKS: readonly [name: string, check: (record: FormRecord) => boolean][] = [
  ['validNx', record => !exceeds(record, ANNUAL, numberOf(valueOf(record, NJ_ID)))],
  [
    'validTxNum',
    record =>
      valueOf(record, TX_UNIT_ID) !== '小时' ||
      lengthsOf(record, IN_LIEU).every(length => Number.isInteger(Number(length))),
  ],
  ['validTx', record => !exceeds(record, IN_LIEU, Math.max(0, numberOf(valueOf(record, TX_ID))))],
  ['validNum', record => allLengths(record).every(length => Number.isInteger(Number(length) * 2))],
  ['validPositive', record => !allLengths(record).some(length => numberOf(length) <= 0)],
]

/** Time off in lieu may count in hours, all other leave counts in days. */
export function changeUnit(record: FormRecord, code: string, kind: string): FormRecord {
  const target = findNear(record, code, record.index.cells.has(code) ? UNIT_ID : DAYS_ID)
  if (!target || !kind) return record
  if (kind !== IN_LIEU) return write(record, target.ControlCode, { Value: '天' })
  return find(record, TX_UNIT_ID) ? write(record, target.ControlCode, { Value: valueOf(record, TX_UNIT_ID) }) : record
}
