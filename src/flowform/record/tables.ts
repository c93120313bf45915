/*
 * Adds and deletes rows of sub-tables, returning a new record each time. The list of row names and
 * the cell controls change together, and reindex then takes in both. Sums follow, because
 * updateSums looks up cells and feeds in the index, and settle closes each change.
 */
import { settle } from './change'
import { cellCode, type Control } from './control'
import { type Section, tablesOf } from './layout'
import { find, reindex, type FormRecord } from './record'
import { updateSums } from './sums'

const LETTERS = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ'

export const randomLetters = (count: number): string =>
  Array.from({ length: count }, () => LETTERS[Math.floor(Math.random() * LETTERS.length)]).join('')

/** The letters by which the cells of a row belong together. */
export function newRowName(taken: readonly string[]): string {
  const name = randomLetters(4)
  // A name already taken is drawn again; 52 letters in four places give about 7.3 million names,
  // so this seldom recurses.
  return taken.includes(name) ? newRowName(taken) : name
}

const codesIn = ({ ctrl, cells }: Section, row: string) => cells.map(({ code }) => cellCode(ctrl, code, row))

/** Every cell of a row is a control of its own, made from that of its column. */
export const newCells = (controls: readonly Control[], { ctrl, cells }: Section, row: string): Control[] =>
  cells.flatMap(({ code }) => {
    const column = controls.find(({ ControlCode }) => ControlCode === code)
    return column ? [{ ...column, ControlCode: cellCode(ctrl, code, row) }] : []
  })

const tableOf = ({ layout }: FormRecord, ctrl: string) => tablesOf(layout).find(table => table.ctrl === ctrl)

export function addTableRow(record: FormRecord, ctrl: string): FormRecord {
  const table = tableOf(record, ctrl)
  if (!table) return record
  const rows = record.rows[ctrl] ?? []
  const row = newRowName(rows)
  const controls = [...record.controls, ...newCells(record.controls, table, row)]
  const grown = reindex({ ...record, controls, rows: { ...record.rows, [ctrl]: [...rows, row] } })
  // New cells copy the Value of their column, so a preset amount has to be added to the sums now,
  // before anybody types in the row.
  return settle(sumPresets(grown, codesIn(table, row)))
}

export function deleteTableRow(record: FormRecord, ctrl: string, row: string): FormRecord {
  const table = tableOf(record, ctrl)
  const rows = record.rows[ctrl]?.filter(name => name !== row)
  // The last row can't go: deleting it would leave an empty list, so the record comes back
  // unchanged.
  if (!table || !rows?.length) return record
  const gone = new Set(codesIn(table, row))
  const controls = record.controls.filter(({ ControlCode }) => !gone.has(ControlCode))
  const left = reindex({ ...record, controls, rows: { ...record.rows, [ctrl]: rows } })
  // One remaining row is enough, since updateSums adds up everything that feeds a target, not just
  // the field passed in. With 2, 3 and 5 in a column, deleting the 3 gives 7.
  const sums = codesIn(table, rows[0]!).reduce((sum, code) => updateSums(sum, code, ['ColumnTo', 'TotalTo']), left)
  return settle(sums)
}

/** Fields that come with a value count in the sums from the start. */
export const sumPresets = (record: FormRecord, codes: readonly string[]): FormRecord =>
  codes
    .filter(code => !record.index.columns.has(code) && find(record, code)?.Value)
    .reduce((result, code) => updateSums(result, code), record)
