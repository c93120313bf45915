import type { Id } from 'corekit'
import {
  ActionType,
  EnumFlowDataTypes,
  EventType,
  type ControlPermission,
  type DataSource,
  type FormControl,
  type StateVariable,
  type TriggerEvent,
} from 'services/flowForm'
import type { Links, Section } from './layout'

export type Control = FormControl & Links

/** What can be chosen in a field. */
export interface ControlOption {
  label: string
  id?: Id
  /** Of a tag. */
  tagValue?: string
}

/** A record of the server whose fields only the form's definition knows. */
export type Answer = Record<string, unknown>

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
  /** Fields that a condition hides at the moment. */
  readonly hidden: ReadonlySet<string>
  /** Conditions that can't be worked out, in words. */
  readonly notices: readonly string[]
  readonly index: Index
}

/** The place of a cell. */
interface Place {
  table: string
  column: string
  row: string
}

/** What follows from the controls there are, whatever stands in them. */
interface Index {
  positions: ReadonlyMap<string, number>
  cells: ReadonlyMap<string, Place>
  /** The controls from which the cells of new rows are made; nobody sees them. */
  columns: ReadonlySet<string>
  permissions: ReadonlyMap<string, ControlPermission>
  /** The fields that conditions show and hide, with the events that have these conditions. */
  conditional: readonly { code: string; events: readonly TriggerEvent[] }[]
  /** What runs after loading and after each change. */
  scripts: readonly { code: string; script: string }[]
  /** Tells apart the files of the fields. */
  attachTypes: ReadonlyMap<string, number>
  /** The fields that hand their value on to the same target, by `feedName`. */
  feeds: ReadonlyMap<string, readonly string[]>
  /** The fields that add up others. */
  sums: ReadonlySet<string | undefined>
}

export const cellCode = (table: string, column: string, row: string) => `${table}_${column}_${row}`

export const tablesOf = (layout: readonly Section[]) => layout.filter(({ kind }) => kind === 'table')

/** Only the first event of a kind counts. */
export const firstEvent = (control: FormControl | undefined, ...types: EventType[]): TriggerEvent | undefined =>
  control?.TriggerEvent?.find(({ EventType: type }) => types.includes(type))

/** Some servers send it as a text. */
export const isOfType = ({ DataType }: FormControl, type: EnumFlowDataTypes): boolean =>
  String(DataType ?? EnumFlowDataTypes.String) === String(type)

/** Values come as texts, as numbers, or not at all. */
export const asText = (value: unknown): string =>
  typeof value === 'string' ? value : typeof value === 'number' || typeof value === 'boolean' ? String(value) : ''

export const textOf = (control: FormControl | undefined): string => asText(control?.Value)

export const scriptOf = (event: TriggerEvent | undefined): string | undefined =>
  event?.ActionType === ActionType.SCRIPT ? event.ActionArgs : undefined

const CALCULATED = ['RowTo', 'ColumnTo', 'MultiplyTo', 'TotalTo'] as const
export type Calculated = (typeof CALCULATED)[number]

/** What the fields of one calculation have in common; nothing if this one has no part in any of that kind. */
export function feedName(control: Control, link: Calculated, place: Place | undefined): string | undefined {
  const target = control[link]
  if (!target || (link !== 'TotalTo' && !place)) return undefined
  const scope = link === 'TotalTo' ? [] : [place!.table, link === 'ColumnTo' ? place!.column : place!.row]
  return [link, target, ...scope].join('/')
}

/** Adds to the list that stands under a name. */
const addTo = <T>(lists: Map<string, T[]>, name: string, entry: T) => {
  const list = lists.get(name)
  if (list) list.push(entry)
  else lists.set(name, [entry])
}

function indexOf({ layout, controls, rows, permissions }: Omit<FormRecord, 'index'>): Index {
  const positions = new Map<string, number>()
  for (const [i, { ControlCode }] of controls.entries()) {
    if (!positions.has(ControlCode)) positions.set(ControlCode, i)
  }
  const cells = new Map<string, Place>()
  for (const { ctrl: table, cells: columns } of tablesOf(layout)) {
    for (const row of rows[table] ?? []) {
      for (const { code: column } of columns) cells.set(cellCode(table, column, row), { table, column, row })
    }
  }
  const columns = new Set(tablesOf(layout).flatMap(table => table.cells.map(({ code }) => code)))

  const switches = new Map<string, TriggerEvent[]>()
  const scripts: Index['scripts'][number][] = []
  const attachTypes = new Map<string, number>()
  let [files, pictures] = [0, 0]
  for (const control of controls) {
    const code = control.ControlCode
    if (isOfType(control, EnumFlowDataTypes.File)) attachTypes.set(code, 7 * ++files)
    if (isOfType(control, EnumFlowDataTypes.Picture)) attachTypes.set(code, 8 * ++pictures)
    const script = columns.has(code) ? undefined : scriptOf(firstEvent(control, EventType.LOAD))
    if (script) scripts.push({ code, script })
    if (cells.has(code)) continue
    for (const event of control.TriggerEvent ?? []) {
      if (event.EventType !== EventType.CHANGE || !event.Condition) continue
      for (const { ControlCode } of event.DisplayField ?? []) addTo(switches, ControlCode, event)
    }
  }

  const conditional: Index['conditional'][number][] = []
  const feeds = new Map<string, string[]>()
  for (const control of controls) {
    const code = control.ControlCode
    if (columns.has(code)) continue
    const place = cells.get(code)
    const events = switches.get(code) ?? switches.get(place?.column ?? '') ?? []
    if (events.length || (control.ShowID && control.ShowValue)) conditional.push({ code, events })
    for (const link of CALCULATED) {
      const name = feedName(control, link, place)
      if (name) addTo(feeds, name, code)
    }
  }
  const permissionsByCode = new Map(permissions.map(entry => [entry.ControlCode, entry]))
  const sums = new Set(controls.flatMap(({ ColumnTo, TotalTo }) => [ColumnTo, TotalTo]))
  return { positions, cells, columns, permissions: permissionsByCode, conditional, scripts, attachTypes, feeds, sums }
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

const columnPermission = ({ permissions, cells }: Index, code: string) => permissions.get(cells.get(code)?.column ?? '')
