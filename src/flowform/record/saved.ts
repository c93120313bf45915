import type { Id } from '@/corekit'
import { EnumFlowDataTypes, type ControlPermission, type StateVariable } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'
import { settle } from './change'
import { cellCode, isOfType, isRichText, textOf, type Control } from './control'
import { linkedControls, UNTOUCHED, withDefaults } from './create'
import { readLayout, tablesOf, type Section } from './layout'
import { accessOf, reindex, type FormRecord } from './record'
import { savedForm } from './savedForm'
import { newCells, newRowName } from './tables'

/** Where a saved form is taken on from: on the way to a node, or along a route, which is offered alone. Each says what can be changed. */
export interface Opening {
  nextNodeID?: Id
  routeID?: Id
}

function permissionsAt(state: StateVM, { nextNodeID, routeID }: Opening): readonly ControlPermission[] {
  const { Flow, CurrentNode, PrimaryNode } = state
  const { Nodes, Routes } = Flow.Process ?? state.Process ?? {}
  if (routeID) return Routes?.find(({ RouteID }) => RouteID === Number(routeID))?.Permissions ?? []
  const next = nextNodeID && Nodes?.find(({ NodeID }) => NodeID === Number(nextNodeID))
  if (next) return (next.Permissions ?? []).filter(entry => entry.IsEditable).map(allowed)
  return CurrentNode?.Permissions ?? PrimaryNode?.Permissions ?? []
}

const allowed = (permission: ControlPermission) => ({ ...permission, IsVisible: true })

/** The rows of a table that were saved, by the letters that their cells end in. */
function savedRows({ ctrl, cells }: Section, saved: readonly Control[]): string[] {
  const starts = cells.map(({ code }) => cellCode(ctrl, code, ''))
  const names = saved.flatMap(({ ControlCode: code }) => {
    const start = starts.find(start => code.startsWith(start))
    return start ? [code.slice(start.length)] : []
  })
  return Array.from(new Set(names))
}

interface Merged {
  controls: Control[]
  rows: Record<string, string[]>
}

/**
 * The saved values in the controls as they are defined today. The saved order stays, since the files of a field are
 * known by its place. What a field asks the server for never comes from there: somebody else may have written it.
 */
function mergeSaved(layout: readonly Section[], state: StateVM): Merged {
  const saved = savedForm(state).Controls ?? []
  const defined = linkedControls(layout, state.Flow.Form?.Controls)
  const rows = Object.fromEntries(tablesOf(layout).map(table => [table.ctrl, savedRows(table, saved)]))
  const cells = tablesOf(layout).flatMap(table => rows[table.ctrl]!.flatMap(row => newCells(defined, table, row)))
  const definitions = new Map([...defined, ...cells].map(control => [control.ControlCode, control]))
  const known = saved.map(({ Value, HidValue, TriggerEvent: _, DefaultHidValue: __, ...control }): Control => {
    const definition = definitions.get(control.ControlCode)
    definitions.delete(control.ControlCode)
    return { ...control, ...definition, Value, HidValue }
  })
  return { controls: [...known, ...definitions.values()], rows }
}

/** A saved form that goes on: what can be changed and is empty has its default, and each sub-table at least one row. */
export function reopenRecord(state: StateVM, variables: readonly StateVariable[], opening: Opening): FormRecord {
  const { Flow } = state
  const layout = readLayout(Flow.Template || Flow.FormMobileHtml)
  const { controls, rows } = mergeSaved(layout, state)
  for (const table of tablesOf(layout)) {
    if (rows[table.ctrl]?.length) continue
    const row = newRowName([])
    rows[table.ctrl] = [row]
    controls.push(...newCells(controls, table, row))
  }
  const record = reindex({
    layout,
    controls,
    rows,
    permissions: permissionsAt(state, opening),
    sources: Flow.Form?.DataSource ?? [],
    variables,
    ...UNTOUCHED,
  })
  const isOpen = (control: Control) =>
    !textOf(control) && !record.index.cells.has(control.ControlCode) && accessOf(record, control.ControlCode).isEditable
  const filled = controls.map(control => (isOpen(control) ? withDefaults(control, variables) : control))
  return settle({ ...record, controls: filled })
}

/** These show unless the node hides them, also where it says nothing of them. */
const isOpenToAll = (control: Control) =>
  isRichText(control) || isOfType(control, EnumFlowDataTypes.File) || isOfType(control, EnumFlowDataTypes.Picture)

/** Opinions and signatures are no part of what an applicant reads. */
const OPINIONS = [2, 3, 5]

/** A saved form to be read: nothing in it can be changed, so nothing says what would be required. */
export function readRecord(state: StateVM, variables: readonly StateVariable[]): FormRecord {
  const { Flow, CurrentNode, PrimaryNode } = state
  const sections = readLayout(Flow.Template || Flow.FormMobileHtml)
  const { controls, rows } = mergeSaved(sections, state)
  const opinions = new Set(
    controls
      .filter(({ StorageRegion: region }) => region && OPINIONS.includes(region))
      .map(control => control.ControlCode),
  )
  const layout = sections.filter(
    ({ kind, cells }) => kind !== 'text' && !(kind === 'field' && opinions.has(cells[0]?.code ?? '')),
  )
  const node = CurrentNode?.NodeType === 0 ? PrimaryNode : CurrentNode
  const permissions = node?.Permissions ?? PrimaryNode?.Permissions ?? []
  const named = new Set(permissions.map(({ ControlCode }) => ControlCode))
  const others = controls.filter(control => !named.has(control.ControlCode) && isOpenToAll(control))
  const record = reindex({
    layout,
    controls: controls.map(control => ({ ...control, ValidationRule: undefined })),
    rows,
    permissions: [
      ...permissions.map(permission => ({ ...permission, IsEditable: false })),
      ...others.map(({ ControlCode }) => ({ ControlCode, IsVisible: true, IsEditable: false })),
    ],
    sources: Flow.Form?.DataSource ?? [],
    variables,
    ...UNTOUCHED,
    files: {},
  })
  return settle(record)
}
