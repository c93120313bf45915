/*
 * Follows a person's input through a form record and checks what it sets off: products, column
 * sums and totals, load and change scripts, dependent choices, and fields that conditions show or
 * hide. Records are built from a small HTML template, whose attributes link the fields, and from
 * controls listed by code. The change functions return a new record instead of altering the old
 * one, so the tests hand each result on to the next call.
 */
import { expect, test } from 'vitest'
import { ActionType, EnumConditionOperation, EventType, OperationType, type TriggerEvent } from '@/services/flowForm'
import { changeChoice, changeValue, putChoice } from './change'
import { chosenIn, isAmong, toggled } from './choices'
import { accessOf, type FormRecord } from './record'
import { addTableRow, deleteTableRow } from './tables'
import { cellIn, testRecord, valueIn } from './testForm'
import { firstFailure } from './validation'

/**
 * Load scripts run again whenever an editable record is settled, not only at the start, so with
 * the default type a script keeps its field in step with every change.
 */
const script = (ActionArgs: string, type = EventType.LOAD): { TriggerEvent: TriggerEvent[] } => {
  return { TriggerEvent: [{ EventType: type, ActionType: ActionType.SCRIPT, ActionArgs }] }
}

/**
 * The chain is fs × dj = je per row, the je column into hj, then hj + yf into zj. The attributes
 * are spelled `multiplyTo` and `multiply-to` on purpose: both have to be understood.
 */
const partners = `
  <div title="合伙人" data-type="table" data-ctrl="hhr">
    <div id="fs" data-type="number" multiplyTo="je">份数</div>
    <div id="dj" data-type="number" multiply-to="je">单价</div>
    <div id="je" data-type="number" columnto="hj">金额</div>
    <div id="jedx" data-type="input">大写</div>
  </div>
  <div id="hj" data-type="number" totalto="zj">合计</div>
  <div id="yf" data-type="number" totalto="zj">运费</div>
  <div id="zj" data-type="number">总计</div>
  <div id="dx" data-type="input">大写</div>`

const company = testRecord({
  template: partners,
  controls: {
    fs: {},
    dj: {},
    je: script('rowConvertMoney()'),
    jedx: {},
    hj: {},
    yf: {},
    zj: {},
    dx: script("convertCurrency('zj', 'dx')"),
  },
})

/**
 * Both cells are looked up in the record as it came in, which works because changing a value
 * leaves the rows and their codes alone.
 */
const fill = (record: FormRecord, row: number, count: string, price: string) =>
  changeValue(changeValue(record, cellIn(record, 'hhr', 'fs', row), count), cellIn(record, 'hhr', 'dj', row), price)

test('quantity and price feed the amount, the column, the total and its words, without the row that is deleted', () => {
  // The rows give 3 × 1.1 = 3.3, 2 × 600.5 = 1201 and 1 × 30.26 = 30.26, together 1234.56; freight
  // is still empty and adds nothing.
  let record = fill(company, 0, '3', '1.1')
  record = fill(addTableRow(record, 'hhr'), 1, '2', '600.5')
  record = fill(addTableRow(record, 'hhr'), 2, '1', '30.26')
  const shown = () => ['hj', 'zj', 'dx'].map(code => valueIn(record, code))
  expect(shown()).toEqual(['1234.56', '1234.56', '壹仟贰佰叁拾肆元伍角陆分'])
  expect(valueIn(record, cellIn(record, 'hhr', 'jedx', 1))).toBe('壹仟贰佰零壹元整')

  record = changeValue(record, 'yf', '0.1')
  expect(shown()).toEqual(['1234.56', '1234.66', '壹仟贰佰叁拾肆元陆角陆分'])

  // Without the 1201 of the middle row, 3.3 + 30.26 = 33.56 is left, and 33.66 with the freight of
  // 0.1.
  record = deleteTableRow(record, 'hhr', record.rows.hhr![1]!)
  expect(shown()).toEqual(['33.56', '33.66', '叁拾叁元陆角陆分'])
  expect(record.controls.filter(({ ControlCode }) => ControlCode.startsWith('hhr_je_'))).toHaveLength(2)
  // The row from which new ones are made has no part in it.
  expect(valueIn(record, 'je')).toBe('')
})

test('the last row stays, and an amount of something that is no number stays empty', () => {
  // `toBe` demands the very same record: deleting the only row is refused without making a copy.
  expect(deleteTableRow(company, 'hhr', company.rows.hhr![0]!)).toBe(company)
  const record = fill(company, 0, '3', '约十元')
  expect(valueIn(record, cellIn(record, 'hhr', 'je', 0))).toBe('')
})

test('values that a new row brings along count at once', () => {
  const plan = {
    template: partners,
    controls: { fs: { Value: '2' }, dj: { DefaultValue: '5' }, je: {}, hj: {}, zj: {} },
  }
  const record = testRecord(plan)
  // Nothing has been typed here: 2 × 5 = 10 has to be worked out while the record is created, and
  // the second row brings another 10 when it is added.
  expect(valueIn(record, 'zj')).toBe('10')
  expect(valueIn(addTableRow(record, 'hhr'), 'zj')).toBe('20')
})

test('the total counts all fields that have one, and fields that feed each other come to rest', () => {
  const record = testRecord({
    template: `<div id="a" totalto="x">a</div><div id="b" totalto="x">b</div><div id="c" totalto="y">c</div>
      <div id="x">x</div><div id="y">y</div>`,
    controls: { a: {}, b: {}, c: {}, x: {}, y: {} },
  })
  // The sum takes in the fields with a `totalto`, whichever target they name, so c brings y to 1 +
  // 2 + 5 = 8. x keeps its 3, as c doesn't write there.
  const after = changeValue(changeValue(changeValue(record, 'a', '1'), 'b', '2'), 'c', '5')
  expect(['x', 'y'].map(code => valueIn(after, code))).toEqual(['3', '8'])

  // Each field is the other's total, so handing the 2 on has to end with 2 in both, neither
  // growing nor going round for ever.
  const loop = testRecord({
    template: '<div id="a" totalto="b">a</div><div id="b" totalto="a">b</div>',
    controls: { a: {}, b: {} },
  })
  expect(['a', 'b'].map(code => valueIn(changeValue(loop, 'a', '2'), code))).toEqual(['2', '2'])
})

test('a script writes into the row it belongs to', () => {
  const record = addTableRow(
    testRecord({
      template: `<div data-type="table" data-ctrl="t"><div id="a">a</div><div id="b">b</div></div>`,
      controls: { a: script('b = value * 2; fetch = 1', EventType.CHANGE), b: {} },
    }),
    't',
  )
  const code = cellIn(record, 't', 'a', 1)
  // `fetch = 1` keeps the whole script from taking effect: even the assignment to b before it
  // writes nothing.
  expect(valueIn(changeValue(record, code, '4'), cellIn(record, 't', 'b', 1))).toBe('')
  const readable = {
    ...record,
    controls: record.controls.map(control => ({ ...control, ...script('b = value * 2', EventType.CHANGE) })),
  }
  // Within the row of the changed cell, b means that row's own b: 4 × 2 = 8 lands in row 1, and
  // row 0 stays empty.
  const after = changeValue(readable, code, '4')
  expect([0, 1].map(row => valueIn(after, cellIn(after, 't', 'b', row)))).toEqual(['', '8'])
})

/**
 * `ActionName` is looked up among the `ControlName`s of the record, not among the codes.
 */
const dependent = (ActionName: string): { TriggerEvent: TriggerEvent[] } => {
  return { TriggerEvent: [{ EventType: EventType.CHANGE, ActionType: ActionType.UnitedLevel, ActionName }] }
}

test('a choice hands its ids on and empties what depends on it', () => {
  const record = testRecord({
    template: `<div id="qy" hiddenId="qyid" valueto="qydm">企业</div><div id="lxr" hidden-id="lxrid">联系人</div>
      <div id="dh">电话</div>`,
    controls: { qy: dependent('lxr'), qyid: {}, qydm: {}, lxr: dependent('dh'), lxrid: {}, dh: {} },
  })
  const values = (form: FormRecord) => ['qy', 'qyid', 'qydm', 'lxr', 'lxrid', 'dh'].map(code => valueIn(form, code))
  let form = changeChoice(record, 'qy', [{ label: '青屿', id: 3, tagValue: 'A' }])
  // `putChoice` starts no events, so choosing the contact this way wouldn't empty the phone; a
  // `changeChoice` would.
  form = changeValue(putChoice(form, 'lxr', [{ label: '林知夏', id: 9 }]), 'dh', '138')
  expect(values(form)).toEqual(['青屿', '3', 'A', '林知夏', '9', '138'])
  // The new company has no tag value, which empties qydm. Its event then empties lxr, along with
  // lxrid, and lxr's own event empties dh.
  form = changeChoice(form, 'qy', [{ label: '海岬', id: 4 }])
  expect(values(form)).toEqual(['海岬', '4', '', '', '', ''])
  expect(chosenIn(form, 'lxr')).toEqual([])
})

test('of options with one label the chosen one counts, and commas in labels do no harm', () => {
  const options = [
    { label: '林知夏', id: 1 },
    { label: '林知夏', id: 2 },
    { label: '海岬，青屿,集团', id: 3 },
  ]
  const record = testRecord({ template: '<div id="a">a</div>', controls: { a: { Value: 'x,y', HidValue: '7,8' } } })
  // With only saved texts to go by, the labels and ids are paired by their places: x with 7, y
  // with 8.
  expect(chosenIn(record, 'a')).toEqual([
    { label: 'x', id: '7' },
    { label: 'y', id: '8' },
  ])
  let form = putChoice(record, 'a', [options[1]!, options[2]!])
  // Split at its commas, this text would give three labels for two ids. The choice kept in
  // `chosen` is what still tells the options apart.
  expect(valueIn(form, 'a')).toBe('林知夏,海岬，青屿,集团')
  expect(options.map(option => isAmong(chosenIn(form, 'a'), option))).toEqual([false, true, true])
  // The id comes as the text "2" here and was the number 2 before; ids are compared as texts, so
  // this takes the option out instead of adding it twice.
  form = putChoice(form, 'a', toggled(chosenIn(form, 'a'), { label: '林知夏', id: '2' }))
  expect(form.controls[0]).toMatchObject({ Value: '海岬，青屿,集团', HidValue: '3' })
})

const when = (Operation: EnumConditionOperation, ValueText: string, more = {}) => {
  return { ParameterID: 'a', ParameterText: '甲', Operation, OperationType: OperationType.Value, ValueText, ...more }
}
/**
 * The event belongs to the deciding field and names in `DisplayField` the field that it shows or
 * hides.
 */
const shows = (code: string, Condition: TriggerEvent['Condition']): TriggerEvent => {
  const DisplayField = [{ ControlCode: code }]
  return { EventType: EventType.CHANGE, ActionType: ActionType.SWITCH, DisplayField, Condition }
}

test('conditions show and hide fields, each row by its own values', () => {
  const { Equal, Contains, GreaterThan } = EnumConditionOperation
  // Read from left to right, b is shown for (equal to "xy" and containing "x") or equal to "z".
  const and = { Logical: 0, ...when(Contains, 'x') }
  const or = { Logical: 1, ...when(Equal, 'z') }
  const form = testRecord({
    template: `<div id="a">a</div><div id="b">b</div><div id="c" showid="a" showvalue="x,y">c</div>
      <div id="d" showid="a">d</div><div id="e">e</div>
      <div data-type="table" data-ctrl="t"><div id="k">k</div><div id="l" show-id="k" show-value="1">l</div></div>`,
    controls: {
      a: {
        TriggerEvent: [shows('b', when(Equal, 'xy', { Conditions: [and, or] })), shows('e', when(GreaterThan, '3'))],
      },
      ...{ b: {}, c: {}, d: {}, e: {}, k: {}, l: {} },
    },
  })
  const shown = (record: FormRecord) => ['b', 'c', 'd', 'e'].filter(code => accessOf(record, code).isVisible).join('')
  // "xy" doesn't show c, because "x,y" is a list of whole values. d has no `showvalue`, so its
  // `showid` alone doesn't hide it.
  expect(['', 'x', 'xy', 'z'].map(value => shown(changeValue(form, 'a', value)))).toEqual(['d', 'cd', 'bd', 'bd'])
  // a is a text, and texts have no "greater than": e stays hidden, and the same notice appears
  // once.
  expect(form.notices).toEqual(['无法将控件甲的值与3进行“大于”比较'])

  const two = addTableRow(form, 't')
  const after = changeValue(two, cellIn(two, 't', 'k', 1), '1')
  // l looks at the k of its own row, so a 1 in row 1 shows nothing in row 0.
  expect([0, 1].map(row => accessOf(after, cellIn(after, 't', 'l', row)).isVisible)).toEqual([false, true])
})

test('members without a value may be null', () => {
  const nulls = Object.fromEntries(
    [
      ...['ControlName', 'DataType', 'DefaultValue', 'DefaultHidValue', 'TriggerEvent', 'ValidationRule', 'Value'],
      ...['HidValue', 'Placeholder', 'Tooltip', 'StorageRegion', 'ControlType'],
    ].map(name => [name, null]),
  )
  const event = { EventType: EventType.CLICK, ActionType: null, ActionArgs: null, DisplayField: null, Condition: null }
  const rule = { RuleName: null, ValidationType: 1, ValidationArgs: null, ErrorMessage: null }
  // The types don't allow null in these places, hence the cast.
  const controls = { a: nulls, b: { ...nulls, TriggerEvent: [event], ValidationRule: [rule] } } as never
  const record = testRecord({ template: '<div id="a">a</div><div id="b" showid="a" showvalue="1">b</div>', controls })
  const after = changeValue(record, 'a', '1')
  expect(accessOf(after, 'b').isVisible).toBe(true)
  expect(firstFailure(after)).toBeUndefined()
  expect(valueIn(changeChoice(after, 'b', []), 'b')).toBe('')
})
