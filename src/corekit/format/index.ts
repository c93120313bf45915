export { formatAmount, minus, plus, roundAmount, times } from './amount'
export {
  addDays,
  addMonths,
  daysBetween,
  formatDate,
  formatDateTime,
  formatFormalDate,
  formatNow,
  friendlyTime,
  getDate,
  hoursBetween,
  parseStandard,
} from './date'
export type { DateInput } from './date'
export { fromToday, isPastDay } from './pastDay'
export { dropTags, isBlankHtml, removeHtmlTag } from './html'
export { composeControl, Validators, ValidatorControl } from './validators'
export type { Rule } from './validators'
