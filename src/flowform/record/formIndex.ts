import { EnumFlowDataTypes, EventType, type ControlPermission, type TriggerEvent } from '@/services/flowForm'
import { cellCode, firstEvent, isOfType, scriptOf, type Control } from './control'
import { tablesOf, type Section } from './layout'

/** The place of a cell. */
export interface Place {
  table: string
  column: string
  row: string
}

/** What follows from the controls there are, whatever stands in them. */
export interface Index {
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
  /** The fields that count together, by `feedName`. */
  feeds: ReadonlyMap<string, readonly string[]>
  /** The fields that add up others. */
  sums: ReadonlySet<string | undefined>
}

const CALCULATED = ['RowTo', 'ColumnTo', 'MultiplyTo', 'TotalTo'] as const
export type Calculated = (typeof CALCULATED)[number]

/**
 * What the fields of one calculation have in common; nothing if this one has no part in any of that kind. A form has one
 * total, whichever fields show it.
 */
export function feedName(control: Control, link: Calculated, place: Place | undefined): string | undefined {
  const target = control[link]
  if (!target || (link !== 'TotalTo' && !place)) return undefined
  const scope = link === 'TotalTo' ? [] : [target, place!.table, link === 'ColumnTo' ? place!.column : place!.row]
  return [link, ...scope].join('/')
}

/** Adds to the list that stands under a name. */
const addTo = <T>(lists: Map<string, T[]>, name: string, entry: T) => {
  const list = lists.get(name)
  if (list) list.push(entry)
  else lists.set(name, [entry])
}

interface Indexed {
  layout: readonly Section[]
  controls: readonly Control[]
  rows: Readonly<Record<string, readonly string[]>>
  permissions: readonly ControlPermission[]
}

export function indexOf({ layout, controls, rows, permissions }: Indexed): Index {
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
