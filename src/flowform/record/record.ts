import type { Id } from '@/corekit'
import type { AttachRecord } from '@/services/file'
import type { ControlPermission, DataSource, StateVariable } from '@/services/flowForm'
import { cellCode, type Control } from './control'
import { indexOf, type Index } from './formIndex'
import type { Section } from './layout'

/** What can be chosen in a field. */
export interface ControlOption {
  label: string
  id?: Id
  /** Of a tag. */
  tagValue?: string
}

/** A record of the server whose fields only the form's definition knows. */
export type Answer = Record<string, unknown>

export interface Failure {
  readonly code: string
  /** Nothing: the field itself has said what is wrong. */
  readonly message?: string
}

/** A form with all that stands in it. Every change makes a new one, in which what hasn't changed is the same. */
export interface FormRecord {
  readonly layout: readonly Section[]
  /** In the order of the definition; the cells of sub-tables follow at the end. */
  readonly controls: readonly Control[]
  /** The rows of each sub-table, by the letters that the codes of their cells end in. */
  readonly rows: Readonly<Record<string, readonly string[]>>
  readonly permissions: readonly ControlPermission[]
  readonly sources: readonly DataSource[]
  readonly variables: readonly StateVariable[]
  /** What conditions compare with: the first record of a data source, by the control that they test. */
  readonly firstRecords: Readonly<Record<string, Answer | undefined>>
  /** What the server offers for a field. All cells of a column share it. */
  readonly options: Readonly<Record<string, readonly ControlOption[] | undefined>>
  /** What was chosen, where labels alone wouldn't tell it. */
  readonly chosen: Readonly<Record<string, readonly ControlOption[] | undefined>>
  readonly fileCounts: Readonly<Record<string, number | undefined>>
  /** Only of a form that is read: what lies on the server for a field, once that has come. */
  readonly files?: Readonly<Record<string, readonly AttachRecord[] | undefined>>
  /** Fields that a condition hides at the moment. */
  readonly hidden: ReadonlySet<string>
  /** The field that failed the last check, until it passes. */
  readonly wrong?: Failure
  /** Conditions that can't be worked out, in words. */
  readonly notices: readonly string[]
  readonly index: Index
}

/** Where controls or rows have come or gone. */
export const reindex = (record: Omit<FormRecord, 'index'>): FormRecord => ({ ...record, index: indexOf(record) })

export const find = ({ controls, index }: FormRecord, code: string | undefined): Control | undefined =>
  code === undefined ? undefined : controls[index.positions.get(code) ?? -1]

/** What a field means by a name: the cell of that column in its own row, else the field of that code. */
export function findNear(record: FormRecord, from: string, name: string | undefined): Control | undefined {
  if (!name) return undefined
  const { cells, columns } = record.index
  const place = cells.get(from)
  const cell = place && find(record, cellCode(place.table, name, place.row))
  return cell ?? (columns.has(name) ? undefined : find(record, name))
}

export function write(record: FormRecord, code: string, fields: Partial<Control>): FormRecord {
  const position = record.index.positions.get(code)
  const control = position === undefined ? undefined : record.controls[position]
  const isNews = Object.entries(fields).some(([key, value]) => control?.[key as keyof Control] !== value)
  if (!control || !isNews) return record
  const controls = [...record.controls]
  controls[position!] = { ...control, ...fields }
  return { ...record, controls }
}

interface Access {
  isVisible: boolean
  isEditable: boolean
}

/** What the person may do with a field at the moment. Cells have the rights of their column. */
export function accessOf({ index, hidden }: FormRecord, code: string): Access {
  const { IsVisible, IsEditable } = index.permissions.get(code) ?? columnPermission(index, code) ?? {}
  return { isVisible: IsVisible === true && !hidden.has(code), isEditable: IsEditable === true }
}

/** Whether a field stands on the page, if only out of sight: one that an answer hides holds on to its files there. */
export const isDrawn = (record: FormRecord, code: string): boolean =>
  accessOf(record, code).isVisible || record.fileCounts[code] !== undefined

const columnPermission = ({ permissions, cells }: Index, code: string) => permissions.get(cells.get(code)?.column ?? '')
