import { ActionType, type TriggerEvent } from '@/services/flowForm'
import { asText, textOf } from './control'
import { changeUnit } from './leave'
import { find, findNear, write, type Answer, type ControlOption, type FormRecord } from './record'

/** The field that names a record, where the event doesn't say it. */
const NAMES: Partial<Record<ActionType, string>> = { [ActionType.USER]: 'RealName', [ActionType.DEPT]: 'DeptName' }

/** What the server's records offer to choose from; the event names their fields. */
export function getEventDataSource(event: TriggerEvent, answers: readonly Answer[]): ControlOption[] {
  const { ShowField, BindField, ActionType: action } = event
  const name = ShowField || NAMES[action] || 'TagName'
  return answers.map(answer => ({
    label: asText(answer[name]),
    id: asText(answer[BindField || 'ID']) || undefined,
    tagValue: asText(answer.TagValue) || undefined,
  }))
}

const joined = (texts: (string | undefined)[]) => texts.map(text => text ?? '').join()

const labelsOf = (options: readonly ControlOption[]) => joined(options.map(({ label }) => label))

const split = (text: string | undefined) => (text ? text.split(',') : [])

/** What is chosen in a field. Without the choice itself, texts and ids belong together by their places. */
export function chosenIn(record: FormRecord, code: string): readonly ControlOption[] {
  const control = find(record, code)
  const value = textOf(control)
  const known = record.chosen[code]
  if (known && labelsOf(known) === value) return known
  const labels = split(value)
  const ids = split(control?.HidValue)
  if (labels.length !== ids.length && ids.length === 1) return [{ label: value, id: ids[0] }]
  return labels.map((label, i) => ({ label, id: labels.length === ids.length ? ids[i] : undefined }))
}

/** Several options may have one label; it counts only where there is no id. */
export const isSameOption = (one: ControlOption, other: ControlOption): boolean =>
  one.id === undefined || other.id === undefined ? one.label === other.label : String(one.id) === String(other.id)

export const isAmong = (options: readonly ControlOption[], option: ControlOption): boolean =>
  options.some(other => isSameOption(other, option))

export const toggled = (options: readonly ControlOption[], option: ControlOption): ControlOption[] =>
  isAmong(options, option) ? options.filter(other => !isSameOption(other, option)) : [...options, option]

/** Puts a choice into a field, and its ids and tag values where the field hands them on to. */
export function choose(record: FormRecord, code: string, options: readonly ControlOption[]): FormRecord {
  const control = find(record, code)
  if (!control) return record
  const ids = joined(options.map(({ id, label }) => String(id ?? label)))
  let result = write(record, code, { Value: labelsOf(options), HidValue: ids })
  const handOn = (name: string | undefined, Value: string) => {
    const target = findNear(record, code, name)
    if (target) result = write(result, target.ControlCode, { Value })
  }
  handOn(control.HiddenID, joined(options.map(({ id }) => id?.toString())))
  handOn(control.ValueTo, joined(options.map(({ tagValue }) => tagValue)))
  const [only, ...others] = options
  if (only && !others.length) result = changeUnit(result, code, only.label)
  return { ...result, chosen: { ...result.chosen, [code]: options } }
}
