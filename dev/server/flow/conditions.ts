/*
 * Decides whether a form meets the condition of a route, by finding the control that the condition
 * names and comparing its value with a fixed text.
 */
import { type Condition, EnumConditionOperation as Is, type FormControl } from '../../../src/services/flowForm'

/** Routes compare with fixed values only. */
export type RouteCondition = Condition & { ValueText: string }

/**
 * The four orderings compare numbers, so '9' is less than '10'; text that is no number becomes NaN
 * and fails all four. The others compare text, so '5.0' doesn't equal '5'.
 */
const COMPARERS: Record<Is, (left: string, right: string) => boolean> = {
  [Is.GreaterThan]: (left, right) => Number(left) > Number(right),
  [Is.GreaterThanOrEqual]: (left, right) => Number(left) >= Number(right),
  [Is.Equal]: (left, right) => left === right,
  [Is.LessThan]: (left, right) => Number(left) < Number(right),
  [Is.LessThanOrEqual]: (left, right) => Number(left) <= Number(right),
  [Is.NotEqual]: (left, right) => left !== right,
  [Is.Contains]: (left, right) => left.includes(right),
  [Is.NotContains]: (left, right) => !left.includes(right),
}

/** Whether a route is open for what stands in the form. */
export const holds = (controls: FormControl[], { ParameterID, Operation, ValueText }: RouteCondition) =>
  COMPARERS[Operation](controls.find(({ ControlCode }) => ControlCode === ParameterID)?.Value ?? '', ValueText)
