/*
 * Drives UnpaidCountdown with a fake clock to check when it asks for the order to be read again.
 * The tests share one root, emptied after each of them; show sets an end 15 minutes ahead, pass
 * moves time on and text reads what is drawn.
 */
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { UnpaidCountdown } from './UnpaidCountdown'

const MINUTE = 60_000
const root = createRoot(document.body.appendChild(document.createElement('div')))
const timeDownOver = vi.fn<() => void>()
/**
 * act flushes the state set by the interval, so that text reads the DOM after the last tick.
 */
const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms))
const show = (isRunning: boolean) => {
  const until = Date.now() + 15 * MINUTE
  act(() => root.render(<UnpaidCountdown until={until} isRunning={isRunning} timeDownOver={timeDownOver} />))
}
const text = () => document.querySelector('.order-amount')?.textContent

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
})
afterEach(() => {
  // Unmounting clears the interval while the fake timers that made it are still in place.
  act(() => root.render(null))
  timeDownOver.mockClear()
  vi.useRealTimers()
})

test('it ends once, at the moment that was fixed, and rests beneath another page', () => {
  show(true)
  pass(1000)
  expect(text()).toBe('14分钟59秒')
  pass(15 * MINUTE)
  expect(text()).toBe('')
  expect(timeDownOver).toHaveBeenCalledTimes(1)
  show(false)
  // This goes past the new end too, but with isRunning false there is no interval to notice it.
  pass(16 * MINUTE)
  expect(timeDownOver).toHaveBeenCalledTimes(1)
})

test.each([
  ['slept through the end', 20],
  ['has had its clock set back', -60],
])('the order is read again once the phone %s', (_, minutes) => {
  show(true)
  pass(1000)
  // The clock moves without firing timers. 899 seconds were left; at the next tick 20 minutes
  // ahead gives 0 and 60 minutes back gives 4498, and either ends the count.
  vi.setSystemTime(Date.now() + minutes * MINUTE)
  pass(1000)
  expect(timeDownOver).toHaveBeenCalledTimes(1)
})
