/*
 * Checks how routes become buttons and what follows when one is taken. The builders make a route
 * from node 1 to node 2 and a state that stands at node 1, so a case spells out only what differs.
 */
import { expect, test } from 'vitest'
import type { FlowRoute, StateVM } from '@/services/stateFlow'
import { groupRoutes, isNamed, routesFrom, wayOf, type Way } from './routeList'

const route = (RouteID: number, RouteName: string, more: Partial<FlowRoute> = {}): FlowRoute => {
  return { RouteID, RouteName, FromNodeID: 1, ToNodeID: 2, ...more }
}
/**
 * Node 2 is the only node listed, and its single field takes the argument as IsEditable: false
 * makes a route to it final, true does not.
 */
const state = (IsEditable: boolean, ...Routes: FlowRoute[]): StateVM => ({
  Flow: { FlowID: 1, Process: { Nodes: [{ NodeID: 2, Permissions: [{ ControlCode: 'a', IsEditable }] }], Routes } },
  State: { ID: 9, CurNodeID: 1 },
})

test('routes of one name share a button', () => {
  const routes = [route(1, '提交'), route(2, '取消'), route(3, '提交'), route(4, '退回', { FromNodeID: 2 })]
  // Route 4 begins at node 2 while the state stands at 1, so it drops out. Routes 1 and 3 become
  // one button that carries the data of route 1 and both in All.
  const open = routesFrom(state(true, ...routes))
  expect(groupRoutes(open)).toEqual([{ ...routes[0], All: [routes[0], routes[2]] }, routes[1]])
})

test('codes are compared whole', () => {
  // 'B' fails because the list splits into 'A' and 'AB'; a search within the text would have found
  // it.
  expect(['A', 'AB', 'B', '', undefined].map(code => isNamed('A,AB', code))).toEqual([true, true, false, false, false])
})

const CONFIRM = { ShowType: 1 }
const own = { isTakenOver: false }
const taken = { isTakenOver: true }
const outside = { isTakenOver: false, isOutside: true }
const final = state(false)
const open = state(true)

// A ToNodeID of '2' is turned into a number and finds node 2, whose field is editable. Node 5 is
// not listed, and an unknown node does not count as final, so both routes are sent without a
// question.
test.each<[string, StateVM, FlowRoute, Parameters<typeof wayOf>[2], Way]>([
  ['one that says so', open, route(1, '提交', CONFIRM), own, 'ask'],
  ['one that says so, taken over', final, route(1, '提交', CONFIRM), taken, 'ask'],
  ['one that ends all changes', final, route(1, '提交'), own, 'ask'],
  ['one that ends all changes, taken over', final, route(1, '提交'), taken, 'send'],
  ['one to a node with fields', open, route(1, '提交', { ToNodeID: '2' }), own, 'send'],
  ['one to an unknown node', final, route(1, '提交', { ToNodeID: 5 }), own, 'send'],
  ['one that sends again', final, route(1, '重新提交'), own, 'send'],
  ['one with a page of its own', final, route(1, '提交', { ShowType: 3 }), own, 'send'],
  ['outside, one that says so', open, route(1, '已修好', CONFIRM), outside, 'ask'],
  ['outside, one that ends all changes', final, route(1, '取消'), outside, 'ask'],
  ['outside, one to a node with fields', open, route(1, '继续维修'), outside, 'dialog'],
  ['outside, one with a dialog', final, route(1, '未修好', { ShowType: 2 }), outside, 'dialog'],
  ['outside, one with a page', final, route(1, '补充信息', { ShowType: 3 }), outside, 'page'],
  ['outside, one that is taken over', final, route(1, '修改', CONFIRM), { ...outside, isTakenOver: true }, 'send'],
])('%s', (_, from, route, taker, way) => expect(wayOf(from, route, taker)).toBe(way))
