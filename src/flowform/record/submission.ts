import type { CheckControlInit, ControlPermission, FlowForm } from '@/services/flowForm'
import type { FlowRoute, StateVM, TransitStateRequest } from '@/services/stateFlow'
import { chosenIn } from './choices'
import { accessOf, type FormRecord } from './record'
import { savedForm } from './savedForm'
import { pagedEvent } from './sources'

/** The records behind what was chosen from lists in pages. */
const checkControlInits = (record: FormRecord): CheckControlInit[] =>
  record.controls.flatMap(control => {
    const { ControlCode, TriggerEvent: events } = control
    const { BindField, ShowField } = pagedEvent(record, control) ?? {}
    if (!BindField || !ShowField || !record.chosen[ControlCode]) return []
    const rows = chosenIn(record, ControlCode).map(({ id, label }) => ({ [BindField]: id, [ShowField]: label }))
    return rows.length ? [{ ControlCode, Event: events?.[0], Data: JSON.stringify(rows) }] : []
  })

const permissionsOf = (record: FormRecord): ControlPermission[] => [
  ...record.permissions,
  ...Array.from(record.index.cells.keys(), ControlCode => {
    const { isVisible: IsVisible, isEditable: IsEditable } = accessOf(record, ControlCode)
    return { ControlCode, IsVisible, IsEditable }
  }),
]

/** The form as it goes to the server: its definition with all that stands in it. */
export function flowFormOf(state: StateVM, record: FormRecord): FlowForm {
  const saved = savedForm(state)
  // What was chosen earlier, unless the person has chosen something else since.
  const earlier = saved.CheckControlInits?.filter(({ ControlCode }) => !record.chosen[ControlCode]) ?? []
  return {
    ...saved,
    ...state.Flow.Form,
    Controls: [...record.controls],
    Permissions: permissionsOf(record),
    CheckControlInits: [...earlier, ...checkControlInits(record)],
  }
}

/** `FormData`: the form as JSON. */
export const transitRequest = (state: StateVM, route: FlowRoute, FormData: string): TransitStateRequest => ({
  StateID: state.State.ID,
  RouteID: route.RouteID,
  FormData,
  IsDefault: true,
  ViewAsCreator: true,
  Opinions: [],
  Numbers: [],
  IsFavorite: false,
})
