/*
 * Checks both edges of the clock error that `canBeSince` tolerates, before and after an answer has
 * told the time, with fake timers holding the phone's clock still.
 */
import { expect, test, vi } from 'vitest'

test('a phone whose clock is some minutes off finds what it has sent, also where no answer tells the time', async () => {
  // Other tests have told it the time.
  vi.resetModules()
  const { canBeSince, setClock } = await import('./serverClock')
  const now = new Date(2026, 4, 6, 10)
  vi.useFakeTimers({ now })
  const isFound = (minutes: number) =>
    canBeSince(new Date(now.getTime() + minutes * 60_000).toISOString(), now.getTime())
  setClock(null)
  // At -11 the record lies 1 minute before the window, so `past` wraps to 29, above 20.
  expect([-11, -9, 9, 11].map(isFound)).toEqual([false, true, true, false])
  setClock(now.toUTCString())
  expect([-3, -1, 1, 3].map(isFound)).toEqual([false, true, true, false])
  vi.useRealTimers()
})
