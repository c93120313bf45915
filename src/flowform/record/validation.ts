import { EnumFlowDataTypes, type ValidationRule } from '@/services/flowForm'
import { cellCode, isOfType, textOf, type Control } from './control'
import { evaluateFormExpression, readValue } from './expression'
import type { Section } from './layout'
import { LEAVE_CHECKS } from './leave'
import { accessOf, find, findNear, type Failure, type FormRecord } from './record'

const REQUIRED = '不允许为空'
/** Stands for the pattern of a field that takes one picture. */
const ONE_PICTURE = 'picture'

export const isRequired = ({ ValidationRule: rules }: Control): boolean =>
  rules?.some(({ RuleName }) => RuleName?.includes(REQUIRED)) ?? false

export const takesOnePicture = ({ ValidationRule: rules }: Control): boolean =>
  rules?.some(({ ValidationArgs }) => ValidationArgs === ONE_PICTURE) ?? false

const isPictureRule = (control: Control, { ValidationArgs }: ValidationRule) =>
  ValidationArgs === ONE_PICTURE && isOfType(control, EnumFlowDataTypes.Picture)

/** A rule that can't be read counts as passed. */
function passes(record: FormRecord, control: Control, rule: ValidationRule): boolean {
  const { ValidationType, ValidationArgs, RuleName } = rule
  const args = ValidationArgs ?? ''
  const value = textOf(control)
  switch (ValidationType) {
    case 0: {
      const lookUp = (name: string) => {
        if (name === 'value') return readValue(value)
        const field = findNear(record, control.ControlCode, name)
        return field && readValue(textOf(field))
      }
      return !value || evaluateFormExpression(`value ${args}`, lookUp) !== false
    }
    case 1:
    case 4:
      if (isPictureRule(control, rule)) return (record.fileCounts[control.ControlCode] ?? 0) <= 1
      return (!value && !RuleName?.includes(REQUIRED)) || matches(args, value)
    case 3:
      return LEAVE_CHECKS.find(([name]) => args.includes(name))?.[1](record) ?? true
    default:
      return true
  }
}

function matches(pattern: string, value: string): boolean {
  try {
    return new RegExp(pattern).test(value)
  } catch {
    return true
  }
}

function messageOf(control: Control, rule: ValidationRule): string | undefined {
  const name = control.ControlName ?? ''
  // A function, since "$" in a name would mean something in a text.
  if (rule.ErrorMessage) return rule.ErrorMessage.replace('{0}', () => name)
  return isPictureRule(control, rule) ? undefined : `${name}请输入正确的内容`
}

/** The fields of a block as they follow each other on the screen. */
const codesOf = ({ rows }: FormRecord, { kind, ctrl, cells }: Section): string[] =>
  kind === 'table'
    ? (rows[ctrl] ?? []).flatMap(row => cells.map(({ code }) => cellCode(ctrl, code, row)))
    : cells.map(({ code }) => code)

/** What the person can't see or change isn't checked. */
function failureOf(record: FormRecord, code: string): Failure | undefined {
  const { isVisible, isEditable } = accessOf(record, code)
  const control = isVisible && isEditable ? find(record, code) : undefined
  const failed = control?.ValidationRule?.find(rule => !passes(record, control, rule))
  return control && failed && { code, message: messageOf(control, failed) }
}

/** The first field that can't go out as it is. */
export function firstFailure(record: FormRecord): Failure | undefined {
  for (const code of record.layout.flatMap(section => codesOf(record, section))) {
    const failure = failureOf(record, code)
    if (failure) return failure
  }
  return undefined
}

/** Checks the marked field again: whatever has changed may have mended it. */
export function recheck(record: FormRecord): FormRecord {
  const { wrong } = record
  if (!wrong) return record
  const now = failureOf(record, wrong.code)
  return now && now.message === wrong.message ? record : { ...record, wrong: now }
}
