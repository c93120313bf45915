/*
 * Counts under fake timers how often quick taps start a write.
 */
import { act } from 'react'
import { createRoot } from 'react-dom/client'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Button } from './Button'

const root = createRoot(document.body.appendChild(document.createElement('div')))
const tap = () => act(async () => document.querySelector('button')?.click())
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true)
  vi.useFakeTimers()
})
afterEach(() => {
  // The last tap leaves a write under way; without unmounting, the shared root would keep the
  // taken button for the next case.
  act(() => root.render(null))
  vi.useRealTimers()
})

test.each([
  ['at once', 0],
  ['late', 5000],
])('a double tap writes once, also when the answer comes %s', async (_, delay) => {
  const write = vi.fn(() => new Promise(resolve => setTimeout(resolve, delay)))
  act(() => root.render(<Button onClick={write}>提交</Button>))
  await tap()
  // The quick answer is in by now, so just the rest of SECOND_TAP holds the next tap back.
  await pass(150)
  await tap()
  expect(write).toHaveBeenCalledTimes(1)
  await pass(delay + 500)
  await tap()
  expect(write).toHaveBeenCalledTimes(2)
})
