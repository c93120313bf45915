/*
 * Works out which fields of a form are hidden, and collects a notice for comparisons that make no
 * sense. A conditional field has to pass the test of its deciding field's value first, then the
 * conditions of its events, which are compared as texts, numbers or moments by the type of the
 * field they look at. The result is a copy of the record with its hidden fields and notices
 * replaced, so nothing lingers from earlier values.
 */
import { getDate } from '@/corekit'
import {
  EnumConditionOperation as Operation,
  EnumFlowDataTypes,
  EnumFlowLogicals,
  OperationType,
  type Condition,
} from '@/services/flowForm'
import { asText, isOfType, textOf } from './control'
import { find, findNear, type FormRecord } from './record'

const OPERATION_TEXTS: Record<Operation, string> = {
  [Operation.GreaterThan]: '大于',
  [Operation.GreaterThanOrEqual]: '大于等于',
  [Operation.Equal]: '等于',
  [Operation.LessThan]: '小于',
  [Operation.LessThanOrEqual]: '小于等于',
  [Operation.NotEqual]: '不等于',
  [Operation.Contains]: '包含',
  [Operation.NotContains]: '不包含',
}

/**
 * An operation left out here doesn't exist for the type, and `isSatisfied` turns it into a notice.
 */
type Comparers = Partial<Record<Operation, (left: string, right: string) => boolean>>

const byText: Comparers = {
  [Operation.Equal]: (left, right) => left === right,
  [Operation.NotEqual]: (left, right) => left !== right,
  [Operation.Contains]: (left, right) => left.includes(right),
  [Operation.NotContains]: (left, right) => !left.includes(right),
}

/** What isn't a number is neither equal to anything nor greater or less. */
const byNumber = (read: (text: string) => number): Comparers => ({
  [Operation.Equal]: (left, right) => read(left) === read(right),
  // NaN differs even from itself, so an unreadable text passes this comparison and fails the five
  // others.
  [Operation.NotEqual]: (left, right) => read(left) !== read(right),
  [Operation.GreaterThan]: (left, right) => read(left) > read(right),
  [Operation.GreaterThanOrEqual]: (left, right) => read(left) >= read(right),
  [Operation.LessThan]: (left, right) => read(left) < read(right),
  [Operation.LessThanOrEqual]: (left, right) => read(left) <= read(right),
})

/**
 * Two `Date` objects are equal only if they are the same object, so their milliseconds are
 * compared.
 */
const byMoment = byNumber(text => getDate(text)?.getTime() ?? Number.NaN)

/** Files and pictures can't be compared. */
const COMPARERS: readonly [EnumFlowDataTypes, Comparers][] = [
  [EnumFlowDataTypes.String, byText],
  [EnumFlowDataTypes.Number, byNumber(Number)],
  [EnumFlowDataTypes.Date, byMoment],
  [EnumFlowDataTypes.Time, byMoment],
]

/** Whether a condition holds for a field; `tell` learns of comparisons that make no sense. */
function isConditionMet(
  record: FormRecord,
  code: string,
  condition: Condition,
  tell: (message: string) => void,
): boolean {
  // From left to right, without precedence.
  return (condition.Conditions ?? []).reduce(
    (result, nested) => {
      // Being a function, it is called only while the result is still open; a nested condition
      // that is skipped gives no notice either. "A or B and C" means (A or B) and C, so it fails
      // without C even if A holds.
      const isMet = () => isConditionMet(record, code, nested, tell)
      if (nested.Logical === EnumFlowLogicals.And) return result && isMet()
      return nested.Logical === EnumFlowLogicals.Or ? result || isMet() : result
    },
    isSatisfied(record, code, condition, tell),
  )
}

function isSatisfied(record: FormRecord, code: string, condition: Condition, tell: (message: string) => void): boolean {
  const { ParameterID, ParameterText, Operation: operation, ValueText } = condition
  const control = findNear(record, code, ParameterID)
  const comparers = control && COMPARERS.find(([type]) => isOfType(control, type))?.[1]
  const compare = comparers?.[operation]
  if (compare) return compare(textOf(control), otherValue(record, code, condition))

  // `typeof null` is "object" too, hence the `?.` after this test.
  const other = typeof ValueText === 'object' ? ValueText?.ControlName : ValueText
  const manner = comparers ? `进行“${OPERATION_TEXTS[operation] ?? ''}”` : ''
  tell(`无法将控件${ParameterText ?? ''}的值与${other ?? ''}${manner}比较`)
  return false
}

/**
 * Whatever can't be found becomes an empty text, which is then compared like any other.
 */
function otherValue(record: FormRecord, code: string, { OperationType: type, ...condition }: Condition): string {
  const { ValueText, ParameterID, BindField } = condition
  if (type === OperationType.Variable) {
    return asText(record.variables.find(({ Text }) => Text === ValueText)?.Value)
  }
  if (type === OperationType.DataSource) return asText(record.firstRecords[ParameterID]?.[BindField ?? ''])
  return typeof ValueText === 'object' ? textOf(findNear(record, code, ValueText?.ControlCode)) : asText(ValueText)
}

/** Works out anew which fields the conditions hide. */
export function applyConditions(record: FormRecord): FormRecord {
  // Rows of a sub-table repeat the same conditions; the set keeps one of each notice.
  const notices = new Set<string>()
  const tell = (notice: string) => notices.add(notice)
  const hidden = record.index.conditional.filter(({ code, events }) => {
    const { ShowID, ShowValue } = find(record, code)!
    const decisive = ShowValue ? findNear(record, code, ShowID) : undefined
    // Whole entries count: "x,y" lets "x" and "y" through, but not "xy".
    if (decisive && !ShowValue!.split(',').includes(textOf(decisive))) return true
    // All events have to agree, and a field without any stays visible.
    return !events.every(({ Condition: condition }) => isConditionMet(record, code, condition!, tell))
  })
  return { ...record, hidden: new Set(hidden.map(({ code }) => code)), notices: [...notices] }
}
