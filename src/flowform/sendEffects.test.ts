/*
 * Checks whom the next step is given to without asking, and by when it has to be done.
 */
import { expect, test, vi } from 'vitest'
import type { StateRoute } from '@/services/stateFlow'
import { testState } from './record/testForm'
import { getLimitTime, onlyApprovers } from './sendEffects'

const people = (...ids: number[]) => ids.map(ID => ({ ID, RealName: `${ID}`, UserName: `u${ID}` }))
const route = (RouteName: string, ...ids: number[]): StateRoute => {
  const own = { RouteID: 1, RouteName, FromNodeID: 1, ToNodeID: 2 }
  return { ...own, Route: own, Approvers: { Items: people(...ids) } }
}

// Each row holds a title, the first route with its candidates, the preset IDs and the expected
// IDs. The expected 0 is the ID of the entry that stands for nobody. In the last row two presets
// and two candidates leave the choice open.
test.each<[string, StateRoute, number[], number[]]>([
  ['the end', route('同意并结束', 4), [4], [0]],
  ['the preset one among the candidates', route('提交', 4, 5), [5], [5]],
  ['the only candidate, since the preset one is none', route('提交', 4), [5], [4]],
  ['nobody out of several', route('提交', 4, 5), [4, 5], []],
])('the next step goes to %s', (_, first, preset, approvers) => {
  const state = testState({ template: '', controls: {} })
  const CurrentNode = { NodeID: 1, DefaultApprover: { Users: people(...preset) } }
  expect(onlyApprovers({ ...state, CurrentNode }, first).map(({ ID }) => ID)).toEqual(approvers)
})

test('a step has to be done by the end of its last day', () => {
  // Months count from 0, so this is 30 December 2026. No limit and a limit of 0 both mean 3 days,
  // which ends on 2 January 2027.
  vi.useFakeTimers({ now: new Date(2026, 11, 30, 8) })
  expect([getLimitTime(undefined), getLimitTime(0), getLimitTime(1)]).toEqual([
    '2027-01-02 23:59:00',
    '2027-01-02 23:59:00',
    '2026-12-31 23:59:00',
  ])
  vi.useRealTimers()
})
