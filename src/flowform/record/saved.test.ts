/*
 * Covers a saved form on its two ways back: reopenRecord, to go on at a node or along a route, and
 * readRecord, to look at it. Each test puts saved values as JSON into a state built from one
 * shared plan, then checks the resulting record's rows, values, rights or file numbers. One test
 * follows the record on into the submitted form.
 */
import { expect, test } from 'vitest'
import type { FormControl } from '@/services/flowForm'
import type { StateVM } from '@/services/stateFlow'
import { choose } from './choices'
import { accessOf, find, type FormRecord } from './record'
import { readRecord, reopenRecord } from './saved'
import { flowFormOf } from './submission'
import { testState, valueIn } from './testForm'

const TEMPLATE = `
  <div title="企业"><div id="name" data-type="input">名称</div><div id="tel" data-type="input">电话</div></div>
  <div data-type="table" data-ctrl="t" title="合伙人">
    <div id="who" data-type="input">姓名</div><div id="sum" data-type="number">金额</div>
  </div>
  <div id="file" data-type="file">材料</div>
  <div id="sign" data-type="input">签名</div>`

const FILE = { DataType: 3 }
/**
 * The control late has no block in the template, so it shows what happens to a field that the
 * layout doesn't place.
 */
const plan = {
  template: TEMPLATE,
  controls: {
    name: {},
    tel: { DefaultValue: '138' },
    who: {},
    sum: {},
    file: FILE,
    late: FILE,
    sign: { StorageRegion: 5 },
  },
}
const saved = (values: Record<string, string>): FormControl[] =>
  Object.entries(values).map(([ControlCode, Value]) => ({ ControlCode, Value }))

/**
 * A cell's code joins table, column and row letters, so these four values stand for two rows, aaaa
 * and bbbb.
 */
const ROWS = { t_who_aaaa: '沈书禾', t_sum_aaaa: '3', t_who_bbbb: '陆遥', t_sum_bbbb: '4' }

function savedState(values: Record<string, string>, more: object = {}): StateVM {
  const state = testState(plan)
  // Visibility is set opposite to editability, so a test can tell which of the two flags decided
  // that a field is shown.
  const permissions = (codes: string, IsEditable: boolean) =>
    codes.split(' ').map(ControlCode => ({ ControlCode, IsVisible: !IsEditable, IsEditable }))
  state.Flow.Process = {
    Nodes: [{ NodeID: 5, Permissions: [...permissions('tel who', true), ...permissions('name', false)] }],
    Routes: [{ RouteID: 9, RouteName: '补充', FromNodeID: 1, ToNodeID: 5, Permissions: permissions('name', false) }],
  }
  // Entries of more stand beside Controls in the saved JSON, and would replace it if they had the
  // same key.
  state.State.FormData = JSON.stringify({ Controls: saved(values), ...more })
  return state
}

/**
 * Lists the visible fields in the order of the controls, with an exclamation mark after those that
 * can be edited. Columns and their cells both appear, as both are controls.
 */
const shown = (record: FormRecord) =>
  record.controls.flatMap(({ ControlCode: code }) => {
    const { isVisible, isEditable } = accessOf(record, code)
    return isVisible ? [isEditable ? `${code}!` : code] : []
  })

test('a saved form goes on with its rows, at a node or along a route', () => {
  const state = savedState({ name: '青屿', tel: '', ...ROWS })
  // The node is asked for by the text 5 although its NodeID is a number, so the match must not
  // depend on the type.
  const record = reopenRecord(state, [], { nextNodeID: '5' })
  expect(record.rows).toEqual({ t: ['aaaa', 'bbbb'] })
  expect(valueIn(record, 't_who_bbbb')).toBe('陆遥')
  // The saved tel is empty and this node may edit it, so the default 138 fills it.
  expect(valueIn(record, 'tel')).toBe('138')
  // At a node the editable fields appear even though their IsVisible is false, and name, which is
  // merely visible, is left out.
  expect(shown(record)).toEqual(['tel!', 't_who_aaaa!', 't_who_bbbb!', 'who!'])

  const alongRoute = reopenRecord(state, [], { routeID: 9 })
  expect(shown(alongRoute)).toEqual(['name'])
  // What the person can't change stays as it was saved.
  expect(valueIn(alongRoute, 'tel')).toBe('')
  // Without any saved cells the sub-table still gets one row to fill in.
  expect(reopenRecord(savedState({ name: '青屿' }), [], {}).rows.t).toHaveLength(1)
})

test('what a saved form would ask the server for is left behind', () => {
  const state = savedState({})
  const TriggerEvent = [{ EventType: 4, ActionType: 7, ControllerName: 'Member/Index', ActionApi: 'CertifyCancel' }]
  // The code gone is in neither the template nor the plan, yet its saved control has to survive,
  // without its events.
  const Controls = ['name', 'gone'].map(ControlCode => ({ ControlCode, Value: 'x', TriggerEvent }))
  state.State.FormData = JSON.stringify({ Controls })
  for (const record of [reopenRecord(state, [], {}), readRecord(state, [])]) {
    expect(['name', 'gone'].map(code => find(record, code))).toMatchObject([{ Value: 'x' }, { Value: 'x' }])
    expect(record.controls.flatMap(control => control.TriggerEvent ?? [])).toEqual([])
  }
})

test('files keep the numbers under which they were saved', () => {
  // late is saved before file, so it gets 7 * 1 and file 7 * 2, although the plan lists file
  // first. Numbering by the plan would swap the two fields' attachments.
  const record = reopenRecord(savedState({ late: '', file: '' }), [], {})
  expect([...record.index.attachTypes]).toEqual([
    ['late', 7],
    ['file', 14],
  ])
})

test('what was chosen earlier goes out again, unless something else was chosen', () => {
  const earlier = ['name', 'tel'].map(ControlCode => ({ ControlCode, Data: '[]' }))
  const state = savedState({ name: '青屿' }, { CheckControlInits: earlier, Remark: 'x' })
  // Choosing nothing for tel still counts as a new choice, so its earlier entry is dropped and
  // only that of name goes out.
  const record = choose(reopenRecord(state, [], {}), 'tel', [])
  expect(flowFormOf(state, record)).toMatchObject({ CheckControlInits: [earlier[0]], Remark: 'x' })
})

test('a form that is read shows what its node allows, and files of which that says nothing', () => {
  const state = savedState({ name: '青屿', tel: '', ...ROWS })
  state.CurrentNode = { NodeID: 1, Permissions: [{ ControlCode: 'name', IsVisible: true, IsEditable: true }] }
  // Reading takes the right to edit away: name is marked editable at the node but appears without
  // the exclamation mark.
  expect(shown(readRecord(state, []))).toEqual(['name', 'file', 'late'])
  // An explicit entry hides file, whereas late, which still has none, stays visible.
  state.CurrentNode.Permissions!.push({ ControlCode: 'file', IsVisible: false })
  const record = readRecord(state, [])
  expect(shown(record)).toEqual(['name', 'late'])
  // The default 138 isn't filled in when a form is only read.
  expect(find(record, 'tel')?.Value).toBe('')
  expect(record.layout.some(({ cells }) => cells[0]?.code === 'sign')).toBe(false)
})

test('a form that cannot be read is not taken for an empty one', () => {
  const state = savedState({})
  state.State.FormData = '{"Controls": ['
  expect(() => reopenRecord(state, [], {})).toThrow('表单数据无法读取')
})
