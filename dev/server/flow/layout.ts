/*
 * Turns short descriptions of fields into the two things a form needs: the markup of its layout
 * and the controls behind it. field sorts the options, and group, table and text arrange the
 * fields into items. From there templateOf writes the items as nested div elements, fieldsOf
 * flattens them into a list, and controlOf makes the control of a single field. The code of a
 * field links both sides, as the id of its element and as ControlCode.
 */
import {
  ActionType,
  EnumFlowDataTypes,
  EventType,
  type FormControl,
  type TriggerEvent,
  type ValidationRule,
} from '../../../src/services/flowForm'

type Kind =
  | 'input'
  | 'number'
  | 'textarea'
  | 'date'
  | 'time'
  | 'datetime'
  | 'select'
  | 'radio'
  | 'checkbox'
  | 'file'
  | 'picture'

/** One field: what a form designer would enter for it. All else of its control follows from the kind. */
export interface Field {
  code: string
  label: string
  kind: Kind
  required?: boolean
  /** Only the form itself writes it. */
  computed?: boolean
  /** Goes along without being shown. */
  hidden?: boolean
  /** Attributes of its element, such as the target of a sum. */
  links?: Record<string, string>
  control?: Partial<FormControl>
}

/**
 * Mixes the settings of a Field with those of a FormControl, so a form can give both in one
 * object.
 */
type Options = Omit<Field, 'code' | 'label' | 'kind' | 'control'> & Partial<FormControl>

export function field(kind: Kind, code: string, label: string, options: Options = {}): Field {
  // Whatever is not one of the four named settings belongs to the control. From required, links
  // and ValidationRule, only ValidationRule ends up in control.
  const { required, computed, hidden, links, ...control } = options
  return { kind, code, label, required, computed, hidden, links, control }
}

/**
 * The shapes have no common tag and are told apart by the keys code, html and table; what has none
 * of them is a group. A new shape needs a key of its own and a branch in both fieldsOf and
 * templateOf.
 */
export type Item =
  | Field
  | { title: string; fields: Field[] }
  | { table: string; title: string; columns: Field[] }
  | { title: string; html: string }

export const group = (title: string, ...fields: Field[]): Item => ({ title, fields })
export const table = (code: string, title: string, ...columns: Field[]): Item => ({ table: code, title, columns })
export const text = (title: string, html: string): Item => ({ title, html })

export function fieldsOf(items: Item[]): Field[] {
  return items.flatMap(item => {
    if ('code' in item) return [item]
    if ('html' in item) return []
    return 'table' in item ? item.columns : item.fields
  })
}

/**
 * A quotation mark becomes &#34;. All four characters are replaced in one pass, so the ampersand
 * of a new reference isn't escaped again.
 */
const escape = (value: string) => value.replace(/[&<>"]/g, character => `&#${character.charCodeAt(0)};`)

const div = (attributes: Record<string, string | undefined>, content: string) => {
  // Empty and undefined values are left out, so a group with the title '' gets no title attribute.
  const written = Object.entries(attributes).map(([name, value]) => (value ? ` ${name}="${escape(value)}"` : ''))
  // The content goes in as it is, since it may be markup. Plain text has to be escaped before, as
  // cell does with the label.
  return `<div${written.join('')}>${content}</div>`
}

const cell = ({ code, kind, label, links }: Field) => div({ id: code, 'data-type': kind, ...links }, escape(label))

/** The layout as the form designer writes it. */
export const templateOf = (items: Item[]) =>
  items
    .map(item => {
      if ('code' in item) return cell(item)
      if ('html' in item) return div({ title: item.title, 'data-type': 'text' }, item.html)
      if ('table' in item) {
        const attributes = { title: item.title, 'data-type': 'table', 'data-ctrl': item.table }
        return div(attributes, item.columns.map(cell).join(''))
      }
      return div({ title: item.title }, item.fields.map(cell).join(''))
    })
    .join('\n')

/**
 * Kinds that are missing here become strings in controlOf. A date and a datetime share one type,
 * and the pattern in TIMES tells them apart.
 */
const DATA_TYPES: Partial<Record<Kind, EnumFlowDataTypes>> = {
  number: EnumFlowDataTypes.Number,
  date: EnumFlowDataTypes.Date,
  datetime: EnumFlowDataTypes.Date,
  time: EnumFlowDataTypes.Time,
  file: EnumFlowDataTypes.File,
  picture: EnumFlowDataTypes.Picture,
}

const CONTROL_TYPES: Partial<Record<Kind, string>> = { radio: 'RadioControl', checkbox: 'CheckboxControl' }

const PLACEHOLDERS: Partial<Record<Kind, string>> = { input: '请输入', number: '请输入', textarea: '请输入' }

/**
 * The pattern wants one character that isn't white space, so an entry of blanks alone counts as
 * empty.
 */
const REQUIRED: ValidationRule = {
  RuleName: '不允许为空',
  ValidationType: 1,
  ValidationArgs: String.raw`\S`,
  ErrorMessage: '{0}不能为空',
}

/** The patterns by which a date field knows its kind. */
const TIMES: Partial<Record<Kind, string>> = { datetime: 'yyyy-MM-dd hh:mm', time: 'hh:mm' }

export function controlOf({ code, label, kind, required, computed, control = {} }: Field): FormControl {
  const { TriggerEvent = [], ValidationRule = [], ...more } = control
  const time = TIMES[kind]
  const own: TriggerEvent[] = []
  // This event must be pushed first, because the merge below keeps the first entry of own when
  // there is a time pattern.
  if (time) own.push({ EventType: EventType.CLICK, ActionType: ActionType.TIME, ActionArgs: time })
  // Nobody can type into a field that does something when the form is loaded.
  if (computed) own.push({ EventType: EventType.LOAD, ActionType: ActionType.SCRIPT, ActionArgs: '' })
  // The order of the properties matters. What the form gives replaces the defaults above it, such
  // as StorageRegion 1 for 0, but events and rules come last because they are merged. Events from
  // the form displace the empty load script yet leave the time picker in front, and the rule for
  // required fields precedes the others.
  return {
    ControlCode: code,
    ControlName: label,
    ControlType: CONTROL_TYPES[kind] ?? 'TextControl',
    DataType: DATA_TYPES[kind] ?? EnumFlowDataTypes.String,
    StorageRegion: 0,
    Placeholder: computed ? '' : PLACEHOLDERS[kind],
    Value: '',
    HidValue: '',
    ...more,
    TriggerEvent: TriggerEvent.length ? [...own.slice(0, time ? 1 : 0), ...TriggerEvent] : own,
    ValidationRule: [...(required ? [REQUIRED] : []), ...ValidationRule],
  }
}
