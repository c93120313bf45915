/*
 * Checks what a form tells those who handle it and what goes to the server when it is read or sent
 * on. The effects and `readState` run with their real services; the stubbed `fetch` hands the part
 * of the address after `FlowProcess/` to `answers` and keeps that query in `asked` and a JSON body
 * in `sent`. Both lists start empty in each test, but `answers` stays as the last test left it, so
 * a test that reaches the server sets its own.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Fx } from '@/corekit'
import type { StateVM } from '@/services/stateFlow'
import type { FormState } from './formEffects'
import { editableOpinions, opinionsOf, signaturesOf, tipsOf } from './handling'
import { handlingEffects, type HandlingState } from './handlingEffects'
import { readState } from './readState'
import { testRecord, testState } from './record/testForm'

/**
 * Field a is an opinion (region 1) and b a signature (region 5). 原因 has no region and no place in
 * the template, so it counts as neither and only lends its value to the hint.
 */
const plan = {
  template: '<div id="a" data-type="textarea">意见</div><div id="b" data-type="input">签名</div>',
  controls: {
    a: { StorageRegion: 1, ControlID: 'A', Value: '同意' },
    b: { StorageRegion: 5 },
    原因: { Value: '缺少协议' },
  },
}
const form = testState(plan)

let answers: (query: string) => Response
let asked: string[]
let sent: unknown[]
beforeEach(() => {
  asked = []
  sent = []
  Object.assign(window, { server: { url: 'https://park.test/' } })
  vi.stubGlobal('fetch', async (address: string, { body }: RequestInit) => {
    const query = address.split('FlowProcess/')[1]!
    asked.push(query)
    if (typeof body === 'string') sent.push(JSON.parse(body))
    return answers(query)
  })
})

test('the hint of a node holds what its fields say', () => {
  // Type 1 is taken literally, while type 0 names a field after the prefix 单元格. and gives its
  // value. No field is called 没有, so the third piece adds nothing.
  const Nodes = [
    {
      NodeID: 1,
      TipsFormats: [
        { DefaultValueType: 1, DefaultValue: '退回原因：' },
        { DefaultValueType: 0, DefaultValue: '单元格.原因' },
        { DefaultValueType: 0, DefaultValue: '单元格.没有' },
      ],
    },
  ]
  const returned: StateVM = { ...form, Flow: { ...form.Flow, Process: { Nodes } } }
  expect(tipsOf(returned, testRecord(plan))).toBe('退回原因：缺少协议')
  expect(tipsOf(form, testRecord(plan))).toBe('')
})

test('opinions and signatures count where they can be written', () => {
  expect([editableOpinions(form), signaturesOf(form)].map(fields => fields.length)).toEqual([1, 1])
  expect(opinionsOf(form)).toEqual([{ OpinionControlID: 'A', SignContent: '同意', SignFlag: 0 }])
  expect(signaturesOf(testState({ ...plan, readonly: ['b'] }))).toEqual([])
})

test('whoever no longer handles a form still reads it', async () => {
  answers = query => {
    if (!query.startsWith('GetState?')) return Response.json([])
    // Only the request that marks the form as read is refused, so a second one without the mark
    // gets through: two `GetState` queries in all.
    if (!query.includes('MarkAsRead')) return Response.json(form)
    return Response.json({ errmsg: '您已不是当前表单的处理人' }, { status: 403 })
  }
  expect((await readState({ StateID: 70, MarkAsRead: true })).form).toEqual(form)
  expect(asked.filter(query => query.startsWith('GetState?'))).toHaveLength(2)
  answers = () => Response.json({ errmsg: '申请不存在' }, { status: 404 })
  await expect(readState({ StateID: 70, MarkAsRead: true })).rejects.toMatchObject({ errmsg: '申请不存在' })
})

test('a saved form knows the company that is looked up while it comes', async () => {
  answers = query => Response.json(query.startsWith('GetState?') ? form : [{ Text: '系统变量.当前公司名称' }])
  // The name is stored in a microtask, after `readState` has already begun.
  const lookup = Promise.resolve().then(() => localStorage.setItem('CompanyName', '青屿'))
  const { variables } = await readState({ StateID: 70 }, lookup)
  expect(variables[0]?.Value).toBe('青屿')
})

test('a form that has moved on since it was opened, or was changed, is not sent', async () => {
  const [route] = [{ RouteID: 1, RouteName: '同意', FromNodeID: 1, ToNodeID: 2 }]
  const send = async (CurNodeID: number, approvals: { ID: number }[] = [], more?: object) => {
    // No `put` or `input` here: `sendState` may only read the state.
    const fx = { state: { form, route, approvals } } as unknown as Fx<FormState & HandlingState>
    answers = query =>
      Response.json(query.startsWith('GetState') ? { ...form, State: { ID: 70, CurNodeID, ...more } } : 'sent')
    const [successCallback, failCallback] = [vi.fn(), vi.fn()]
    await handlingEffects.sendState({ successCallback, failCallback }, fx)
    return [successCallback.mock.calls, failCallback.mock.calls]
  }
  expect(await send(1)).toEqual([[['sent']], []])
  expect(await send(2)).toEqual([[], [[true]]])
  // The node is the same this time, but another value in the form stops the sending too.
  const FormData = JSON.stringify({ Controls: [{ ControlCode: 'a', Value: '不同意' }] })
  expect(await send(1, [], { FormData })).toEqual([[], [[true]]])
  expect(asked.filter(query => query === 'SendState')).toHaveLength(1)

  await send(1, [{ ID: 0 }])
  await send(1, [{ ID: 4 }])
  // Refused attempts leave no body. The first entry comes from the successful send above, without
  // approvals; an ID of 0 gives an empty list instead of `false`.
  expect(sent).toMatchObject([{ Approvers: false }, { Approvers: [] }, { Approvers: [{ ID: 4 }] }])
})
