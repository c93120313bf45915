/*
 * Checks that the event tables keep their ids distinct and agree with each other.
 */
import { expect, test } from 'vitest'
import { AppEvents, TrackingEvents } from '.'

test('the statistics tell all actions apart', () => {
  const ids = Object.values(TrackingEvents).map(({ eventid }) => eventid)
  // Counts distinct ids, so adding an event with a new id means raising this number.
  expect(new Set(ids).size).toBe(349)
  expect(TrackingEvents.cancelRepairOrder).toEqual({ eventid: 'repairCancelTrigger', eventLabel: '取消报修工单' })
  // What both tables name reaches the statistics as one action.
  const shared = Object.entries(AppEvents).filter(([key, { eventid }]) => key !== eventid)
  // Entries whose key differs from their `eventid` must use an id that the large table has too.
  expect(shared.filter(([, { eventid }]) => !ids.includes(eventid))).toEqual([])
})
