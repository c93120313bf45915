import { ActionType, EventType, VariableTag, type DataSource, type TriggerEvent } from '@/services/flowForm'
import { asText, firstEvent, type Control } from './control'
import { find, findNear, type FormRecord } from './record'

export const sourceOf = (record: FormRecord, name: unknown): DataSource | undefined =>
  record.sources.find(({ Name }) => Name === name)

/** What a tap on a field starts. */
export const tapEvent = (control: Control | undefined) =>
  firstEvent(control, EventType.CLICK) ?? firstEvent(control, EventType.LOAD)

const SILENT = new Set([ActionType.TIME, ActionType.SWITCH, ActionType.UnitedLevel])
const BY_ITSELF = new Set([ActionType.NUM, ActionType.SCRIPT])

/** Whether a tap does anything. */
export function canTap(control: Control): boolean {
  const event = tapEvent(control)
  if (!event || SILENT.has(event.ActionType)) return false
  return event.EventType === EventType.CLICK || !BY_ITSELF.has(event.ActionType)
}

/** The event that chooses from more than one page holds; such a field opens a list of its own. */
export const pagedEvent = (record: FormRecord, { TriggerEvent: events }: Control): TriggerEvent | undefined =>
  events?.find(
    ({ EventType: type, ActionType: action, Source }) =>
      (type === EventType.CLICK || type === EventType.LOAD) &&
      action === ActionType.CUSTOM &&
      sourceOf(record, Source)?.IsPage,
  )

interface Parameters {
  params: Record<string, string>
  /** Names of the fields that have to be filled first. */
  missing: string[]
}

const HIDDEN = '.隐藏域'

/** What a data source wants to know. Variables that mirror a field have its value of this moment. */
export function buildDataSourceParams(record: FormRecord, code: string, { Params }: DataSource): Parameters {
  const params: Parameters['params'] = {}
  const missing: string[] = []
  for (const { Field, VariableTag: tag, ...param } of Params ?? []) {
    const Variable = param.Variable ?? ''
    if (tag === VariableTag.Const) params[Field] = Variable
    else {
      const [name = ''] = tag === VariableTag.Url ? [Variable] : Variable.split(HIDDEN)
      const variable = record.variables.find(({ Text }) => Text === name)
      if (!variable) continue
      const mirrored = findNear(record, code, variable.ControlCode) ?? find(record, variable.ControlCode)
      const { Value, HidValue } = mirrored ?? variable
      params[Field] = asText(name === Variable ? Value : HidValue)
      if (tag !== VariableTag.Url && !Value && !HidValue) {
        missing.push(mirrored?.ControlName ?? variable.ControlName ?? name.split('.').at(-1)!)
      }
    }
  }
  return { params, missing }
}

/** Whether a data source can be asked: an empty parameter would give everybody's records. */
export const isComplete = (record: FormRecord, code: string, source: DataSource): boolean =>
  Object.values(buildDataSourceParams(record, code, source).params).every(Boolean)

/** The path of a controller and its action, as an `Api` source has them. */
export function splitCommand({ CommandText }: DataSource): [controller: string, action: string] {
  const text = CommandText ?? ''
  const slash = text.lastIndexOf('/')
  return [text.slice(0, slash), text.slice(slash + 1)]
}
