import type { FlowRoute, StateVM } from 'services/stateFlow'
import { expect, test } from 'vitest'
import { groupRoutes, isAsked, isNamed, routesFrom } from './routeList'

const route = (RouteID: number, RouteName: string, more: Partial<FlowRoute> = {}): FlowRoute => {
  return { RouteID, RouteName, FromNodeID: 1, ToNodeID: 2, ...more }
}
const state = (IsEditable: boolean, ...Routes: FlowRoute[]): StateVM => ({
  Flow: { FlowID: 1, Process: { Nodes: [{ NodeID: 2, Permissions: [{ ControlCode: 'a', IsEditable }] }], Routes } },
  State: { ID: 9, CurNodeID: 1 },
})

test('routes of one name share a button', () => {
  const routes = [route(1, '提交'), route(2, '取消'), route(3, '提交'), route(4, '退回', { FromNodeID: 2 })]
  const open = routesFrom(state(true, ...routes))
  expect(groupRoutes(open)).toEqual([{ ...routes[0], All: [routes[0], routes[2]] }, routes[1]])
})

test('codes are compared whole', () => {
  expect(['A', 'AB', 'B', '', undefined].map(code => isNamed('A,AB', code))).toEqual([true, true, false, false, false])
})

test.each<[string, FlowRoute, { isEditable?: boolean; isTakenOver?: boolean }, boolean]>([
  ['one that says so', route(1, '提交', { ShowType: 1 }), { isEditable: true }, true],
  ['one that says so, taken over', route(1, '提交', { ShowType: 1 }), { isTakenOver: true }, true],
  ['one that ends all changes', route(1, '提交'), {}, true],
  ['one that ends all changes, taken over', route(1, '提交'), { isTakenOver: true }, false],
  ['one to a node with fields', route(1, '提交', { ToNodeID: '2' }), { isEditable: true }, false],
  ['one to an unknown node', route(1, '提交', { ToNodeID: 5 }), {}, false],
  ['one that sends again', route(1, '重新提交'), {}, false],
  ['one with a page of its own', route(1, '提交', { ShowType: 3 }), {}, false],
])('%s', (_, taken, { isEditable = false, isTakenOver = false }, asked) =>
  expect(isAsked(state(isEditable), taken, isTakenOver)).toBe(asked),
)
