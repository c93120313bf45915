/** Gets a value and the name of its field; gives messages, none when all is well. */
export type Rule = (value: unknown, name: string) => string[]

const isEmpty = (value: unknown) =>
  !value ||
  (typeof value === 'string' && !value.trim()) ||
  (typeof value === 'object' && !(value instanceof Date) && Object.keys(value).length === 0)

const rule =
  (passes: (value: unknown) => boolean, message: (name: string) => string): Rule =>
  (value, name) =>
    passes(value) ? [] : [message(name)]

/** Says nothing about an empty value: whether a field may stay empty is for `required` alone. */
const textRule = (passes: (text: string) => boolean, message: (name: string) => string): Rule =>
  rule(value => isEmpty(value) || passes(String(value)), message)

const lengthOf = (text: string) => Array.from(text).length

export const Validators = {
  required: rule(
    value => !isEmpty(value),
    name => `${name}不能为空`,
  ),
  /** The telephone field shows the number in groups, so blanks are fine. */
  cellphone: textRule(
    text => /^1[3-9]\d{9}$/.test(text.replace(/\s/g, '')),
    name => `${name}格式不正确`,
  ),
  email: textRule(
    text => /^[\w.!#$%&'*+/=?^`{|}~-]+@[a-z\d-]+(\.[a-z\d-]+)*\.[a-z]{2,}$/i.test(text),
    name => `${name}格式不正确`,
  ),
  minLength: (least: number) =>
    textRule(
      text => lengthOf(text) >= least,
      name => `${name}不能少于${least}个字`,
    ),
  maxLength: (most: number) =>
    textRule(
      text => lengthOf(text) <= most,
      name => `${name}不能超过${most}个字`,
    ),
  /** For conditions: the name is the whole message, as in `requiredTrue(checked, '请阅读并同意用户协议')`. */
  requiredTrue: rule(
    value => value === true,
    name => name,
  ),
  /** A rule of the form's own, with its own text. */
  own: <T>(passes: (value: T) => boolean, text: string): Rule =>
    rule(
      value => passes(value as T),
      () => text,
    ),
}

/** Several rules for one value. */
export const composeControl = (value: unknown, name: string, ...rules: Rule[]): string[] =>
  rules.flatMap(check => check(value, name))

/**
 * Several fields: the messages of all that fail, in order.
 *
 *     ValidatorControl(
 *       Validators.required(name, '姓名'),
 *       composeControl(mobile, '手机号码', Validators.required, Validators.cellphone),
 *       Validators.requiredTrue(checked, '请阅读并同意用户协议'),
 *     )
 */
export const ValidatorControl = (...fields: string[][]): string[] => fields.flat()
