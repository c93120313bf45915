/*
 * Checks where somebody who has applied already is led: to the path of that application, or to
 * undefined where a new one may be made.
 */
import { expect, test } from 'vitest'
import { followedEnrolment } from './enrolment'
import { followedMoveIn } from './moveIn'

test('whoever has applied to move in follows that, unless it is over', () => {
  const follow = (Status: number, isReturnedOver?: boolean) =>
    followedMoveIn([{ Order: { ID: 7, Status } }, { Order: { ID: 6, Status: 1 } }], isReturnedOver)
  // The first order alone decides, so 6 never shows up. Status -5 is the cancelled one; -1,
  // returned, still counts until isReturnedOver is set.
  expect([follow(0), follow(5), follow(-1), follow(-5)]).toEqual([
    'applyDetail/7/0',
    'applyDetail/7/5',
    'applyDetail/7/-1',
    undefined,
  ])
  expect([follow(0, true), follow(-1, true), followedMoveIn([])]).toEqual(['applyDetail/7/0', undefined, undefined])
})

test('a company enrols once, whether it has applied here or was entered otherwise', () => {
  const application = (Status: number) => ({ ID: 71, Status })
  expect(followedEnrolment(application(1), undefined)).toBe('marketOrderDetail/71')
  expect(followedEnrolment(application(-5), undefined)).toBeUndefined()
  // With no application the order ID becomes 0 and pcadd carries the institution.
  expect(followedEnrolment(undefined, { ID: 8, Source: 1 })).toBe('marketOrderDetail/0?pcadd=8')
  expect(followedEnrolment(undefined, { ID: 8, Source: 2 })).toBeUndefined()
})
