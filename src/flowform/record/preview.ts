/*
 * Builds a record from a form's design alone, with all designed fields permitted and one row in
 * each sub-table. Controls are prepared first, the rows' cells are made from them, and the indexed
 * whole is then settled.
 */
import { EventType, type TriggerEvent } from '@/services/flowForm'
import type { Flow } from '@/services/stateFlow'
import { settle } from './change'
import { linkedControls, UNTOUCHED } from './create'
import { readLayout, tablesOf } from './layout'
import { reindex, type FormRecord } from './record'
import { newCells, newRowName } from './tables'

/** Shows or hides other fields. */
const isSwitch = ({ EventType: type, Condition }: TriggerEvent) => type === EventType.CHANGE && Condition !== undefined

/** Every field of a form as it was designed, and each sub-table with one row. */
export function previewRecord({ Template, Form }: Flow): FormRecord {
  const layout = readLayout(Template)
  // Even an empty Condition removes a change event here, since only undefined is let through.
  const controls = linkedControls(layout, Form?.Controls).map(control => {
    return { ...control, TriggerEvent: control.TriggerEvent?.filter(event => !isSwitch(event)) }
  })
  const rows = tablesOf(layout).map(table => ({ table, row: newRowName([]) }))
  // Cells need no permissions of their own: accessOf falls back to those of their column.
  const record = reindex({
    layout,
    controls: [...controls, ...rows.flatMap(({ table, row }) => newCells(controls, table, row))],
    rows: Object.fromEntries(rows.map(({ table, row }) => [table.ctrl, [row]])),
    permissions: controls.map(({ ControlCode }) => ({ ControlCode, IsVisible: true, IsEditable: true })),
    sources: Form?.DataSource ?? [],
    variables: [],
    ...UNTOUCHED,
  })
  return settle(record)
}
