import { ActionType, EventType } from '@/services/flowForm'
import { choose } from './choices'
import { applyConditions } from './conditions'
import { firstEvent, scriptOf } from './control'
import { find, findNear, write, type ControlOption, type FormRecord } from './record'
import { runLoadScripts, runScript } from './scripts'
import { updateSums } from './sums'

/** Brings into step what follows from all fields together. In a form that is read, all values are as they were saved. */
export const settle = (record: FormRecord): FormRecord =>
  applyConditions(record.files ? record : runLoadScripts(record))

/** Empties the field that depends on another one, and those that depend on it in turn. */
function clearDependent(record: FormRecord, code: string, above: readonly string[] = []): FormRecord {
  const event = firstEvent(find(record, code), EventType.INPUT, EventType.CHANGE)
  if (event?.ActionType !== ActionType.UnitedLevel) return record
  const named = record.controls.find(({ ControlName }) => ControlName === event.ActionName)
  const target = findNear(record, code, named?.ControlCode)?.ControlCode
  if (!target || target === code || above.includes(target)) return record
  return clearDependent(choose(record, target, []), target, [...above, code])
}

/** What a changed field sets off in others. */
function follow(record: FormRecord, code: string): FormRecord {
  const control = find(record, code)
  if (!control) return record
  const script = scriptOf(firstEvent(control, EventType.INPUT, EventType.CHANGE))
  const scripted = script ? runScript(record, code, script, control.Value) : record
  return settle(updateSums(clearDependent(scripted, code), code))
}

/** The person has typed, or picked a date. */
export const changeValue = (record: FormRecord, code: string, Value: string): FormRecord =>
  follow(write(record, code, { Value }), code)

/** The person has made a choice that others depend on. */
export const changeChoice = (record: FormRecord, code: string, options: readonly ControlOption[]): FormRecord =>
  follow(choose(record, code, options), code)

/** A choice, or a list of uploaded files, that starts neither events nor sums. */
export const putChoice = (record: FormRecord, code: string, options: readonly ControlOption[]): FormRecord =>
  settle(choose(record, code, options))

export const putValue = (record: FormRecord, code: string, Value: string): FormRecord =>
  settle(write(record, code, { Value }))
