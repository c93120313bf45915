import { textOf, type Control } from './control'
import { evaluateFormScript, readValue, type Value } from './expression'
import { convertMoney } from './money'
import { find, findNear, write, type FormRecord } from './record'
import { assign } from './sums'

const CURRENCY = /convertCurrency\(\s*(["'])(.*?)\1\s*,\s*(["'])(.*?)\3\s*\)/
/** The column in which a row has its amount in words. */
const WORDS_COLUMN = 'jedx'

const inWords = (control: Control | undefined): string => {
  const text = textOf(control)
  return text.trim() && !Number.isNaN(Number(text)) ? convertMoney(text) : ''
}

/** Runs the script of a field's event. One that can't be read changes nothing. `value` is what has just been typed. */
export function runScript(record: FormRecord, code: string, script: string, value?: string): FormRecord {
  if (script.includes('convertCurrency')) {
    const [, , source, , target] = CURRENCY.exec(script) ?? []
    const field = findNear(record, code, target)
    return field ? write(record, field.ControlCode, { Value: inWords(findNear(record, code, source)) }) : record
  }
  if (script.includes('rowConvertMoney')) {
    const field = record.index.cells.has(code) ? findNear(record, code, WORDS_COLUMN) : undefined
    return field ? write(record, field.ControlCode, { Value: inWords(find(record, code)) }) : record
  }
  const own: Record<string, Value | undefined> = { id: code, value: value === undefined ? undefined : readValue(value) }
  const lookUp = (name: string) => {
    const field = findNear(record, code, name)
    return field ? readValue(textOf(field)) : own[name]
  }
  const assigned = evaluateFormScript(script, lookUp, name => findNear(record, code, name) !== undefined) ?? []
  let result = record
  for (const [name, outcome] of assigned) {
    result = assign(result, findNear(record, code, name)!.ControlCode, String(outcome))
  }
  return result
}

/** Scripts may build on each other; a circle of them has to end. */
const MOST_ROUNDS = 5

/** Runs the scripts that keep fields in step with others. */
export function runLoadScripts(record: FormRecord): FormRecord {
  let result = record
  for (let round = 0; round < MOST_ROUNDS; round++) {
    const before = result
    for (const { code, script } of record.index.scripts) result = runScript(result, code, script)
    if (result === before) break
  }
  return result
}
