import type { Fx } from '@/corekit'
import { ActionType, EventType, OperationType, type Condition, type TriggerEvent } from '@/services/flowForm'
import { askForEvent, askSource, readArgs } from './answers'
import { ask, isChoice, keep, type FormState } from './formEffects'
import { settle } from './record/change'
import { choose, getEventDataSource } from './record/choices'
import { isRichText, textOf, type Control } from './record/control'
import { accessOf, write, type Answer, type ControlOption, type FormRecord } from './record/record'
import { isComplete, sourceOf, tapEvent } from './record/sources'

type LoadFx = Fx<FormState, keyof typeof loadEffects | 'takeNumbers'>

/** A questionnaire shows the options of its questions at once. */
export const QUESTIONNAIRE = 1

/** What the designer has chosen in advance: records, or the ids of some. Of a list in pages, records count as they are. */
function preselected(event: TriggerEvent, options: readonly ControlOption[], isPaged = false): ControlOption[] {
  const chosen = readArgs(event.SelectedValue)
  if (!Array.isArray(chosen)) return []
  return chosen.flatMap((entry: unknown) => {
    const isRecord = typeof entry === 'object' && entry !== null
    const record = isRecord ? getEventDataSource(event, [entry as Answer])[0] : undefined
    const id = String(record ? record.id : entry)
    return options.find(option => String(option.id) === id) ?? (isPaged && record ? record : [])
  })
}

/** The events that a form runs by itself to offer something. */
function loadEvents(control: Control, isQuestionnaire: boolean): TriggerEvent[] {
  const loading = (control.TriggerEvent ?? []).filter(event => event.EventType === EventType.LOAD && isChoice(event))
  const isInline = isQuestionnaire && /^(Radio|Checkbox)Control$/.test(control.ControlType ?? '')
  const inline = isInline ? tapEvent(control) : undefined
  return inline && isChoice(inline) && !loading.includes(inline) ? [...loading, inline] : loading
}

const comparisons = (condition: Condition | undefined): Condition[] =>
  condition ? [condition, ...(condition.Conditions ?? []).flatMap(comparisons)] : []

/** The field of this code, or all cells of that column. */
const fieldsOf = ({ index, controls }: FormRecord, code: string) =>
  controls.filter(({ ControlCode }) => ControlCode === code || index.cells.get(ControlCode)?.column === code)

/** What a form asks the server for by itself. None of it waits for another, and each answer finds the form as it is then. */
export const loadEffects = {
  handleTriggerEvent(_: object, fx: LoadFx) {
    const { form, record } = fx.state
    if (!form || !record) return
    for (const control of record.controls) {
      const code = control.ControlCode
      // The cells share what their column gets.
      if (record.index.cells.has(code)) continue
      for (const event of loadEvents(control, form.Flow.DisplayMode === QUESTIONNAIRE)) {
        ask(fx, fail => fx.put({ type: 'loadOptions', code, event, fail }))
      }
    }
    fx.put({ type: 'loadFirstRecords' })
    fx.put({ type: 'takeNumbers' })
  },

  /** What the conditions of a form compare with. */
  loadFirstRecords(_: object, fx: LoadFx) {
    const { record } = fx.state
    for (const { ControlCode: code, TriggerEvent: events } of record?.controls ?? []) {
      if (record?.index.cells.has(code)) continue
      for (const { ActionType: action, Condition: condition } of events ?? []) {
        if (action !== ActionType.SWITCH) continue
        for (const compared of comparisons(condition)) {
          if (compared.OperationType !== OperationType.DataSource) continue
          ask(fx, fail => fx.put({ type: 'loadFirstRecord', code, compared, fail }))
        }
      }
    }
  },

  async loadOptions({ code, event }: { code: string; event: TriggerEvent }, fx: LoadFx) {
    const { record } = fx.state
    if (!record) return
    const source = event.ActionType === ActionType.CUSTOM ? sourceOf(record, event.Source) : undefined
    // A list in pages is asked for when it is opened, unless something in it is chosen from the start.
    if (source?.IsPage && !(event.SelectedValue && isComplete(record, code, source))) return
    const options = getEventDataSource(event, await askForEvent(fx, code, event))
    const now = fx.state.record!
    const chosen = preselected(event, options, source?.IsPage)
    const fill = (result: FormRecord, control: Control) => {
      // A text begins with what has come, for whoever writes it.
      if (isRichText(control)) {
        const { isEditable } = accessOf(result, control.ControlCode)
        return isEditable ? write(result, control.ControlCode, { Value: options[0]?.label ?? '' }) : result
      }
      return chosen.length ? choose(result, control.ControlCode, chosen) : result
    }
    const filled = fieldsOf(now, code)
      .filter(control => !textOf(control))
      .reduce(fill, now)
    keep(fx, settle({ ...filled, options: { ...now.options, [code]: options } }))
  },

  async loadFirstRecord({ code, compared }: { code: string; compared: Condition }, fx: LoadFx) {
    const { record } = fx.state
    const source = record && sourceOf(record, compared.ValueText)
    if (!source) return
    const [first] = await askSource(record, code, source)
    const now = fx.state.record!
    keep(fx, settle({ ...now, firstRecords: { ...now.firstRecords, [compared.ParameterID]: first } }))
  },
}
