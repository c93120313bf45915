/*
 * Checks what can be done with an order, given its state, price and dates, and how a remaining
 * time is written. Dates are set relative to the present, because the rules compare them with the
 * clock. Each case overrides a few fields of one base order.
 */
import { expect, test } from 'vitest'
import { formatDate } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { canEvaluate, durationText, orderActions } from './orderRules'

/**
 * Minutes from now, negative for the past: at(-60) is an hour ago.
 */
const at = (minutes: number) => formatDate(new Date(Date.now() + minutes * 60_000), 'yyyy-MM-dd hh:mm:ss')

/**
 * Unless overridden, a paid room booking that starts in 60 minutes and ends in 120.
 */
const order = (fields: Partial<ResourceOrder>): ResourceOrder => ({
  ID: 1,
  OrderNo: 'HY1',
  ResourceID: 1,
  ResourceName: '云帆会议室',
  ResourceType: 3,
  StartDate: at(60),
  EndDate: at(120),
  OrderStatus: 10,
  TotalAmount: 220,
  ...fields,
})
const past = { StartDate: at(-120), EndDate: at(-60) }
/**
 * Finished but not yet rated, the one pair of states that allows an evaluation.
 */
const unrated = { OrderStatus: 4, CommentStatus: 2 }

test.each([
  ['an unpaid order', { OrderStatus: 2 }, ['close', 'pay']],
  ['one to be checked', { OrderStatus: 1 }, ['cancel']],
  ['a cancelled one', { OrderStatus: 32 }, ['reorder']],
  ['a finished one that is over', { ...unrated, ...past }, ['evaluate']],
  ['a finished one still to begin', unrated, ['close', 'evaluate']],
  ['a rated one', { OrderStatus: 4, CommentStatus: 1, ...past }, ['reorder']],
  ['a paid one', {}, []],
  ['a free one that begins late enough', { TotalAmount: 0 }, ['cancel']],
  ['a free one that begins too soon', { TotalAmount: 0, StartDate: at(20) }, []],
  ['a refund', { OrderStatus: 64 }, []],
])('%s can be followed up', (_, fields, actions) => {
  // With a limit of 30 minutes, a free order starting in 60 can be cancelled and one starting in
  // 20 can't.
  expect(orderActions(order(fields), 30)).toEqual(actions)
})

test('without the rules of its room a free order is not cancelled', () => {
  // An undefined limit means no cancelling, even though the order is free and starts in an hour.
  expect(orderActions(order({ TotalAmount: 0 }))).toEqual([])
})

// Both bookings in use began 10 minutes ago. The room, type 3, waits for its end, while type 2
// counts from its start. Without dates the time left is taken as 0, which isn't past.
test.each([
  ['a room after its last minute', { ...unrated, ...past }, true],
  ['a room in use', { ...unrated, StartDate: at(-10) }, false],
  ['a work station from its first day', { ...unrated, ResourceType: 2, StartDate: at(-10) }, true],
  ['an order without dates', { ...unrated, StartDate: '', EndDate: '' }, false],
  ['a rated order', { OrderStatus: 4, ...past }, false],
])('evaluated from a list: %s', (_, fields, can) => expect(canEvaluate(order(fields))).toBe(can))

// 90060 is 86400 + 3600 + 60, so the seconds come to 0 and are left out; 0 leaves nothing at all.
test.each([
  [899, '14分钟59秒'],
  [90060, '1天1时1分钟'],
  [3600, '1时'],
  [0, ''],
])('%i seconds left', (seconds, text) => expect(durationText(seconds)).toBe(text))
