/*
 * Follows two events to the window listener and the statistics script, collecting both kinds of
 * arrival in one list so that their order is checked too.
 */
import { expect, test } from 'vitest'
import { Mobclick, setEventWithLabel } from './analytics'

test('events reach listeners and the statistics script, whose faults stay its own', () => {
  const seen: unknown[] = []
  window.addEventListener('park:event', event => seen.push((event as CustomEvent).detail))
  setEventWithLabel({ eventid: 'scan', eventLabel: '扫一扫' })
  const onEvent = (...event: string[]) => {
    seen.push(event)
    throw new Error('broken')
  }
  // Set after the first event, which therefore reaches the listener alone.
  Object.assign(window, { statistics: { onEvent } })
  Mobclick.onEventWithLabel('thirdShare', '第三方分享')
  expect(seen).toEqual([
    { eventid: 'scan', eventLabel: '扫一扫' },
    { eventid: 'thirdShare', eventLabel: '第三方分享' },
    ['thirdShare', '第三方分享'],
  ])
})
