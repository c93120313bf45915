import type { DataSource, FormControl, StateVariable } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'
import { cellCode } from './control'
import { createRecord } from './create'
import { find, type FormRecord } from './record'

interface Plan {
  template: string
  /** Of each control what differs from an empty, visible and editable one, by its code. */
  controls: Record<string, Partial<FormControl>>
  sources?: DataSource[]
  variables?: StateVariable[]
  readonly?: string[]
}

/** A form for tests, as the server would describe it. */
export function testState({ template, controls, sources = [], readonly = [] }: Plan): StateVM {
  const Controls = Object.entries(controls).map(([ControlCode, control]) => {
    return { ControlCode, ControlName: ControlCode, Value: '', ...control }
  })
  const Permissions = Controls.map(({ ControlCode }) => {
    return { ControlCode, IsVisible: true, IsEditable: !readonly.includes(ControlCode) }
  })
  return {
    Flow: { FlowID: 7, Template: template, Form: { Controls, DataSource: sources } },
    State: { ID: 70, CurNodeID: 1 },
    PrimaryNode: { NodeID: 1, Permissions },
  }
}

export const testRecord = (plan: Plan): FormRecord => createRecord(testState(plan), plan.variables ?? [])

/** The code of a cell, by its row from 0. */
export const cellIn = ({ rows }: FormRecord, table: string, column: string, row: number) =>
  cellCode(table, column, rows[table]![row]!)

export const valueIn = (record: FormRecord, code: string) => find(record, code)?.Value
