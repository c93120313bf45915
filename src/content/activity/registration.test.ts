/*
 * Checks the decisions of offerOf against a table: each row gives the status, the head count, the
 * limit and the person's own registrations, then the offer expected. A separate case covers
 * registrations that are not known yet.
 */
import { expect, test } from 'vitest'
// @vitest-environment jsdom
import type { Activity } from '@/services/activity'
import { offerOf, type Offer } from './registration'

const NONE: Partial<Activity>[] = []
const OWN = [{ IsRegistValid: true }]
/**
 * Still an entry in the list: it leaves registering open at status 1, yet is enough to sign in at
 * status 2.
 */
const LAPSED = [{ IsRegistValid: false }]
/** Status, registered, limit. */
type Case = [status: number | undefined, applied: number, most: number | undefined, own: Partial<Activity>[], Offer]

test.each<Case>([
  [1, 5, 10, NONE, 'signUp'],
  [1, 5, 10, LAPSED, 'signUp'],
  [1, 5, undefined, NONE, 'signUp'],
  [1, 5, 10, OWN, { text: '您已报名' }],
  [1, 10, 10, NONE, { text: '已满' }],
  [1, 10, 10, OWN, { text: '您已报名' }],
  [1, 11, 10, NONE, { text: '已满' }],
  [1, 11, 10, OWN, { text: '您已报名' }],
  [2, 11, 10, OWN, { text: '已满' }],
  [2, 5, 10, OWN, 'signIn'],
  [2, 5, 10, LAPSED, 'signIn'],
  [2, 5, 10, NONE, { text: '进行中' }],
  [5, 5, 10, OWN, { text: '已结束' }],
  [0, 5, 10, NONE, { text: '未开始' }],
  [-1, 5, 10, NONE, { text: '未发布' }],
  [9, 5, 10, NONE, undefined],
])('status %s with %i of %s registered, own registrations %j', (ActivityStatus, AppliedMembers, most, own, offer) => {
  // A limit of undefined still takes the default inside offerOf, so the third row counts as having
  // unlimited room.
  const activity = { ID: 1, Title: '', ActivityStatus, AppliedMembers, ApplyMembersMax: most }
  expect(offerOf(activity, own as Activity[])).toEqual(offer)
})

test('nothing is offered while nobody knows whether the person has registered', () => {
  expect(offerOf({ ID: 1, Title: '', ActivityStatus: 1 }, undefined)).toBeUndefined()
})
