import type { FormControl, StateVariable } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'
import { settle } from './change'
import type { Control } from './control'
import { readLayout, tablesOf, type Section } from './layout'
import { reindex, type FormRecord } from './record'
import { savedForm } from './savedForm'
import { newCells, newRowName, sumPresets } from './tables'

const FROM_ADDRESS = 'Url参数.'

/** The value of the address can't be decoded when somebody has written a stray "%" into it. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/** What stands in the query of an address, by name. */
export const getUrlParams = (search: string): Record<string, string> =>
  Object.fromEntries(
    search
      .replace(/^\?/, '')
      .split('&')
      .map(piece => piece.split('=').map(decode))
      .flatMap(([name, value]) => (name && value ? [[name, value]] : [])),
  )

interface Surroundings {
  /** The query of the page's address: links fill fields in advance. */
  search: string
  companyName: string
  companyID: string
}

/** The values that fields, conditions and data sources refer to by name. */
export function formVariables(
  variables: readonly StateVariable[],
  { State, Flow }: StateVM,
  { search, companyName, companyID }: Surroundings,
): StateVariable[] {
  const company: Record<string, string | undefined> = {
    '系统变量.当前公司名称': companyName,
    '系统变量.当前公司ID': companyID,
  }
  // The first of a name counts, so no address can pass for another form.
  const own = { StateID: String(State.ID), FlowID: String(Flow.FlowID) }
  const fromAddress = [...Object.entries(own), ...Object.entries(getUrlParams(search))]
  return [
    ...variables.map(variable => ({ ...variable, Value: company[variable.Text] ?? variable.Value })),
    ...fromAddress.map(([name, Value]) => ({ Text: `${FROM_ADDRESS}${name}`, Value })),
  ]
}

/** A default names a variable, or is the value itself if there is no "." in it. */
export function withDefaults(control: Control, variables: readonly StateVariable[]): Control {
  const preset = (value: string | undefined, name: string | undefined) => {
    const variable = name ? variables.find(({ Text }) => Text === name) : undefined
    if (variable) return variable.Value ?? ''
    return value?.includes(FROM_ADDRESS) && name?.includes(FROM_ADDRESS) ? '' : value
  }
  const { DefaultValue } = control
  const Value = preset(control.Value, DefaultValue)
  const literal = DefaultValue?.includes('.') ? undefined : DefaultValue
  return { ...control, Value: Value || literal || Value, HidValue: preset(control.HidValue, control.DefaultHidValue) }
}

/** What a form has before anybody has done anything to it. */
export const UNTOUCHED = {
  firstRecords: {},
  options: {},
  chosen: {},
  fileCounts: {},
  hidden: new Set<string>(),
  notices: [],
}

/** The controls of a form with what its layout says of them. */
export function linkedControls(layout: readonly Section[], controls: readonly FormControl[] = []): Control[] {
  const links = new Map(layout.flatMap(({ cells }) => cells.map(cell => [cell.code, cell.links])))
  return controls.map(control => ({ ...control, ...links.get(control.ControlCode) }))
}

/** What the server has written into a new form goes before the defaults; the name of a default is no value. */
function withFilledIn(control: Control, filledIn: FormControl | undefined): Control {
  const { Value, HidValue } = filledIn ?? {}
  return {
    ...control,
    Value: (Value !== control.DefaultValue && Value) || control.Value,
    HidValue: (HidValue !== control.DefaultHidValue && HidValue) || control.HidValue,
  }
}

/** A form as the person finds it: defaults filled in, and each sub-table with one row. */
export function createRecord(state: StateVM, variables: readonly StateVariable[]): FormRecord {
  const { Flow, CurrentNode, PrimaryNode } = state
  const layout = readLayout(Flow.Template || Flow.FormMobileHtml)
  const filledIn = new Map(savedForm(state).Controls?.map(control => [control.ControlCode, control]))
  const defined = linkedControls(layout, Flow.Form?.Controls).map(control =>
    withFilledIn(withDefaults(control, variables), filledIn.get(control.ControlCode)),
  )
  const tables = tablesOf(layout).map(table => ({ table, row: newRowName([]) }))
  const record = reindex({
    layout,
    controls: [...defined, ...tables.flatMap(({ table, row }) => newCells(defined, table, row))],
    rows: Object.fromEntries(tables.map(({ table, row }) => [table.ctrl, [row]])),
    permissions: CurrentNode?.Permissions ?? PrimaryNode?.Permissions ?? [],
    sources: Flow.Form?.DataSource ?? [],
    variables,
    ...UNTOUCHED,
  })
  const fields = record.controls.map(({ ControlCode }) => ControlCode)
  return settle(sumPresets(record, fields))
}
