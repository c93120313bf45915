/*
 * Drives the countdown button with fake timers and reads the seconds off its text. A tap merely
 * calls the start mock; begin then calls the function that the mock received last, so a tap has to
 * come before it.
 */
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Countdown, type StartCountdown } from './Countdown'

const root = createRoot(document.body.appendChild(document.createElement('div')))
const start = vi.fn<(begin: StartCountdown) => void>()
const tap = () => act(() => document.querySelector('button')?.click())
const pass = (seconds: number) => act(() => void vi.advanceTimersByTime(seconds * 1000))
const text = () => document.querySelector('button')?.textContent

/** Does what the page does when its own checks have passed, and returns what ends the seconds. */
function begin(): () => void {
  let stop: (() => void) | undefined
  // If start was never called, the optional chain ends early and the returned function does
  // nothing.
  act(() => {
    stop = start.mock.lastCall?.[0]()
  })
  return () => act(() => stop?.())
}

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
  act(() => root.render(<Countdown content="获取验证码" start={start} />))
})
afterEach(() => {
  act(() => root.render(null))
  start.mockClear()
  vi.useRealTimers()
})

test('a tap starts nothing by itself; once begun, the button is inert for 60 seconds', () => {
  tap()
  tap()
  expect(start).toHaveBeenCalledTimes(2)
  expect(text()).toBe('获取验证码')

  begin()
  tap()
  expect(start).toHaveBeenCalledTimes(2)
  expect(text()).toBe('60 秒')
  pass(59)
  expect(text()).toBe('1 秒')
  pass(1)
  expect(text()).toBe('获取验证码')
  tap()
  expect(start).toHaveBeenCalledTimes(3)
})

test('a failed request frees the button at once, but never the seconds of a later request', () => {
  tap()
  const stopFirst = begin()
  pass(3)
  stopFirst()
  expect(text()).toBe('获取验证码')

  tap()
  begin()
  // The second request has replaced the first one's timer, so this late stop must leave the 60
  // standing.
  stopFirst()
  expect(text()).toBe('60 秒')
})

test('the seconds go on while the phone lets the page sleep', () => {
  tap()
  begin()
  // Moves the clock without firing timers. The next tick sees 41 seconds gone and shows 60 - 41 =
  // 19.
  vi.setSystemTime(Date.now() + 40_000)
  pass(1)
  expect(text()).toBe('19 秒')
})

test('a page can have the first code asked for by itself', () => {
  // The new key mounts a fresh button in place of the one from beforeEach.
  act(() => root.render(<Countdown key="code" content="获取验证码" start={start} startAfter={500} />))
  pass(0.4)
  expect(start).not.toHaveBeenCalled()
  pass(10)
  expect(start).toHaveBeenCalledTimes(1)
})
