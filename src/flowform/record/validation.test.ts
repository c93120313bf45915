/*
 * Covers which field of a form fails validation and with what message, and how new forms and data
 * source parameters get their values. Most cases build a record with testRecord from a small
 * template and a map of controls, change it through the functions that change values, and compare
 * what firstFailure or the controls then hold. Records are never changed in place, so each step
 * has to go on from the one returned before.
 */
import { expect, test } from 'vitest'
import {
  CommandType,
  VariableTag,
  type DataSourceParam,
  type FormControl,
  type ValidationRule,
} from '@/services/flowForm'
import { changeValue, putChoice, putValue } from './change'
import { createRecord, formVariables, getUrlParams } from './create'
import { buildDataSourceParams } from './sources'
import { addTableRow } from './tables'
import { cellIn, testRecord, testState, valueIn } from './testForm'
import { firstFailure, recheck } from './validation'

/**
 * The pattern needs one character, but it is the RuleName that makes an empty value fail: without
 * it, passes lets empty text through before trying the pattern.
 */
const must: ValidationRule = {
  RuleName: '不允许为空',
  ValidationType: 1,
  ValidationArgs: '.',
  ErrorMessage: '{0}不能为空',
}
/**
 * Has no RuleName unless `more` brings one, so patterns made here are optional. `more` is spread
 * last and can replace the message.
 */
const rule = (ValidationType: number, ValidationArgs: string, more?: ValidationRule): ValidationRule => {
  return { ValidationType, ValidationArgs, ErrorMessage: '不对', ...more }
}

// Types 1 and 4 are both patterns, and type 0 is put behind the word "value", as in "value >=10".
// Whatever can't be read or isn't known has to pass, so that a broken rule never blocks a form.
test.each<[string, ValidationRule, string, boolean]>([
  ['a required value', must, '', false],
  ['a required value', must, 'x', true],
  ['an optional pattern', rule(1, String.raw`^\d+$`), '', true],
  ['an optional pattern', rule(4, String.raw`^\d+$`), '12a', false],
  ['a pattern without anchors', rule(1, String.raw`\d`), '12a', true],
  ['a pattern that is none', rule(1, '(['), 'a', true],
  ['an expression', rule(0, '>=10'), '8', false],
  ['an expression', rule(0, '>=10'), '12', true],
  ['an expression', rule(0, '>=10'), '', true],
  ['an expression', rule(0, '>=10'), 'abc', false],
  ['an expression', rule(0, "!=''"), 'abc', true],
  ['an expression on another field', rule(0, '<= most'), '6', false],
  ['an expression that is none', rule(0, '.length > 3'), 'a', true],
  ['an unknown check', rule(3, 'validOther'), 'a', true],
  ['an unknown kind', rule(2, '^$'), 'a', true],
])('%s: %j with "%s"', (_, ValidationRule, Value, passes) => {
  // `most` has no place in the template, yet an expression can look it up by name: 6 <= 5 fails.
  const controls = { a: { ValidationRule: [ValidationRule] }, most: { Value: '5' } }
  const record = testRecord({ template: '<div id="a">a</div>', controls })
  expect(firstFailure(putValue(record, 'a', Value)) === undefined).toBe(passes)
})

// The controls are listed in the reverse of the template's order, so the expected order can only
// come from the layout.
test('the first field that fails is named; what can not be seen or changed is not checked', () => {
  const form = {
    template: `<div id="a">a</div><div id="b" showid="a" showvalue="1">b</div><div id="c">c</div>
      <div data-type="table" data-ctrl="t"><div id="d">d</div></div>`,
    controls: Object.fromEntries(['c', 'd', 'b', 'a'].map(code => [code, { ValidationRule: [must, rule(1, 'x')] }])),
    readonly: ['c'],
  }
  let record = testRecord(form)
  // Both rules see an empty value, but only the first fails on it. Field c is just as empty and is
  // passed over because it is read-only.
  expect(firstFailure(record)).toEqual({ code: 'a', message: 'a不能为空' })
  record = changeValue(record, 'a', 'x')
  // Field b is skipped here although it is empty: it shows only when a holds 1, and a now holds x.
  expect(firstFailure(record)?.code).toBe(cellIn(record, 't', 'd', 0))
  // Filling the first row and adding an empty second one moves the failure on, since cells are
  // checked row by row.
  record = addTableRow(changeValue(record, cellIn(record, 't', 'd', 0), 'x'), 't')
  expect(firstFailure(record)?.code).toBe(cellIn(record, 't', 'd', 1))
  // An empty ErrorMessage counts as none, so the general text is used, with the control's name in
  // front exactly as it stands.
  const noText = { a: { ValidationRule: [rule(1, 'x', { ErrorMessage: '' })], ControlName: '$&', Value: 'y' } }
  expect(firstFailure(testRecord({ ...form, controls: noText }))?.message).toBe('$&请输入正确的内容')
})

test('a field that takes one picture refuses two, with a message only if it has one', () => {
  const controls = { a: { DataType: 5, ValidationRule: [{ ValidationType: 1, ValidationArgs: 'picture' }] } }
  const record = testRecord({ template: '<div id="a" data-type="picture">a</div>', controls })
  // Picture rules compare fileCounts and ignore the value, so the count is set directly: 1 passes,
  // 2 fails.
  const with2 = { ...record, fileCounts: { a: 2 } }
  expect(firstFailure({ ...record, fileCounts: { a: 1 } })).toBeUndefined()
  const marked = { ...with2, wrong: firstFailure(with2) }
  // toBe asks for the same object: recheck makes no new record while the message stays the same,
  // even if that message is undefined.
  expect(marked.wrong).toEqual({ code: 'a', message: undefined })
  // The mark goes when the field passes again.
  expect(recheck(marked)).toBe(marked)
  expect(recheck({ ...marked, fileCounts: { a: 1 } }).wrong).toBeUndefined()
})

type Leave = [kind: string, length: string]
/**
 * Builds a leave form with one row for each entry of `leaves`. `rest` goes into both balances,
 * annual and in lieu; `unit` is only the one for time off in lieu.
 */
const leaveForm = (check: string, leaves: Leave[], unit = '天', rest = '3') => {
  const controls = {
    lx: {},
    txtsc: { ValidationRule: [rule(3, check)] },
    sctitle: {},
    txtRemindAnnuals: { Value: rest },
    txtRemindLieu: { Value: rest },
    txtLieuUseUnit: { Value: unit },
  }
  const template = `<div data-type="table" data-ctrl="qj"><div id="lx">类型</div><div id="txtsc">时长</div>
    <div id="sctitle">单位</div></div>`
  // A new record already has one row, so only the entries after the first add another.
  const record = leaves.slice(1).reduce(form => addTableRow(form, 'qj'), testRecord({ template, controls }))
  return leaves.reduce((form, [kind, length], row) => {
    const chosen = putChoice(form, cellIn(form, 'qj', 'lx', row), [{ label: kind }])
    return changeValue(chosen, cellIn(form, 'qj', 'txtsc', row), length)
  }, record)
}

// Leave checks get the whole record, so rows of a kind count together: against a balance of 3, 2 +
// 1 passes and 2 + 1.5 fails, while 2 of another kind beside 3 does no harm. The name "validTxNum"
// contains "validTx", and passes takes the first entry whose name occurs in the argument, so the
// order of LEAVE_CHECKS matters.
test.each<[string, Leave[], boolean, string?, string?]>([
  [
    'validNx',
    [
      ['年假', '2'],
      ['年假', '1'],
    ],
    true,
  ],
  [
    'validNx',
    [
      ['年假', '2'],
      ['年假', '1.5'],
    ],
    false,
  ],
  [
    'validNx',
    [
      ['年假', '3'],
      ['调休', '2'],
    ],
    true,
  ],
  ['validTx', [['调休', '0']], true, '天', '-2'],
  ['validTx', [['调休', '0.5']], false, '天', '-2'],
  ['validTxNum', [['调休', '1.5']], true],
  ['validTxNum', [['调休', '1.5']], false, '小时'],
  ['validTxNum', [['调休', '4']], true, '小时'],
  ['validNum', [['年假', '1.5']], true],
  ['validNum', [['年假', '1.25']], false],
  ['validNum', [['年假', '1.5天']], false],
  ['validPositive', [['年假', '0']], false],
  ['validPositive', [['年假', 'abc']], true],
])('%s of %j is %s (%s, %s)', (check, leaves, passes, unit, rest) => {
  // Cases that leave out unit and rest pass undefined, which brings in the defaults of leaveForm,
  // days and 3.
  expect(firstFailure(leaveForm(check, leaves, unit, rest)) === undefined).toBe(passes)
})

test('time off in lieu has a unit of its own', () => {
  const form = leaveForm(
    '',
    [
      ['调休', '2'],
      ['年假', '1'],
    ],
    '小时',
  )
  // The helper never writes sctitle, so both units come from the code that handles the changes.
  expect([0, 1].map(row => valueIn(form, cellIn(form, 'qj', 'sctitle', row)))).toEqual(['小时', '天'])
})

test('links fill fields in advance, but never name another form', () => {
  // Holds one of each awkward kind: an encoded value, a broken escape that stays as it is, an
  // empty value and a bare flag that are dropped, and a second "=" that ends the value.
  const search = '?SSCP=%E4%BA%91%E6%A1%8C%E9%9D%A2&StateID=1&bad=100%&empty=&a=b=c&flag'
  expect(getUrlParams(search)).toEqual({ SSCP: '云桌面', StateID: '1', bad: '100%', a: 'b' })
  const plan = {
    template: '',
    controls: {
      sscp: { DefaultValue: 'Url参数.SSCP' },
      state: { DefaultValue: 'Url参数.StateID' },
      gone: { DefaultValue: 'Url参数.none', Value: 'Url参数.none' },
      company: { DefaultValue: '系统变量.当前公司名称', DefaultHidValue: '系统变量.当前公司ID' },
      word: { DefaultValue: '一般' },
      kept: { DefaultValue: '一般', Value: '特殊' },
    } satisfies Record<string, Partial<FormControl>>,
  }
  const names = ['系统变量.当前公司名称', '系统变量.当前公司ID']
  const surroundings = { search, companyName: '青屿', companyID: '31' }
  const variables = formVariables(
    names.map(Text => ({ Text, Value: '' })),
    testState(plan),
    surroundings,
  )
  const { controls } = testRecord({ ...plan, variables })
  // 70 is the ID of the state itself; the link's StateID of 1 must not win. A default that names a
  // missing parameter gives empty text instead of its own name, and a value already there is kept
  // over the default.
  expect(controls.map(({ Value }) => Value)).toEqual(['云桌面', '70', '', '青屿', '一般', '特殊'])
  expect(controls[3]?.HidValue).toBe('31')
})

test('what the server has written into a new form goes before its defaults, unless it only names them', () => {
  const word = { DefaultValue: '一般' }
  const state = testState({ template: '', controls: { a: word, b: word, c: { DefaultValue: 'Url参数.none' } } })
  const Controls = [
    { ControlCode: 'a', Value: '特殊', HidValue: '2' },
    { ControlCode: 'b', Value: '' },
    { ControlCode: 'c', Value: 'Url参数.none' },
  ]
  // Saved values travel as JSON in FormData, which testRecord can't set, so the state is changed
  // by hand and given to createRecord.
  state.State.FormData = JSON.stringify({ Controls })
  const { controls } = createRecord(state, [])
  expect(controls.map(({ Value }) => Value)).toEqual(['特殊', '一般', ''])
  expect(controls[0]?.HidValue).toBe('2')
})

test('a data source learns what stands in the form, and which field has to be filled first', () => {
  const param = (Field: string, tag: VariableTag, Variable: string): DataSourceParam => {
    return { Field, VariableTag: tag, Variable }
  }
  const { Table, System, Url, Const } = VariableTag
  // The first two parameters read the same field: the suffix asks for its HidValue, the bare name
  // for its Value.
  const Params = [
    param('company', Table, '单元格.所属企业.隐藏域'),
    param('name', Table, '单元格.所属企业'),
    param('user', System, '系统变量.用户'),
    param('from', Url, 'Url参数.none'),
    param('kind', Const, '1'),
  ]
  const variables = [
    { Text: '单元格.所属企业', ControlCode: 'qy' },
    { Text: '系统变量.用户', Value: '林' },
  ]
  const record = testRecord({ template: '', controls: { qy: { ControlName: '所属企业' } }, variables })
  const source = { Name: 's', CommandType: CommandType.Sql, Params }
  // The field is named once for each parameter that needs it, so twice here. The Url parameter
  // matches no variable and is left out of both lists.
  expect(buildDataSourceParams(record, 'x', source).missing).toEqual(['所属企业', '所属企业'])
  // The id 3 arrives as text, like every parameter.
  expect(buildDataSourceParams(putChoice(record, 'qy', [{ label: '青屿', id: 3 }]), 'x', source)).toEqual({
    params: { company: '3', name: '青屿', user: '林', kind: '1' },
    missing: [],
  })
})
