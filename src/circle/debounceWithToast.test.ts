/*
 * Checks both reasons for a refusal, too little time since the last call and a call with the same
 * value still running, on a faked clock that is set by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
// @vitest-environment jsdom
import { toast } from '@/corekit'
import { debounceWithToast } from './debounceWithToast'

const START = 1_000_000
const refused = vi.fn()

beforeEach(() => {
  vi.useFakeTimers({ now: START })
  refused.mockClear()
  vi.spyOn(toast, 'fail').mockImplementation(refused)
})
afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

test('refused calls prolong the refusal', async () => {
  const done: number[] = []
  const join = debounceWithToast(async (at: number) => void done.push(at), 2000)
  // Each call has a value of its own, so only time can refuse it. The call at 0 blocks until 2000,
  // 500 moves that to 2500, 1500 to 3500 and 3400 to 5400, so 5500 runs.
  for (const at of [0, 500, 1500, 3400, 5500]) {
    vi.setSystemTime(START + at)
    join(at)
  }
  expect(done).toEqual([0, 5500])
  expect(refused).toHaveBeenCalledTimes(3)
})

test('what still runs is not started again, however long it takes', async () => {
  const ends: (() => void)[] = []
  const join = debounceWithToast((_: string) => new Promise<void>(end => ends.push(end)), 2000)
  const after = (seconds: number, circle: string) => {
    vi.setSystemTime(START + seconds * 1000)
    join(circle)
  }
  after(0, 'a')
  after(5, 'a')
  // After 5 seconds the time is long over, yet "a" is refused because its first promise is still
  // open.
  expect([ends.length, refused.mock.calls.length]).toEqual([1, 1])
  after(10, 'b')
  expect(ends).toHaveLength(2)
  ends[0]?.()
  // The value is freed in a promise callback, which runs only after the current code yields.
  await Promise.resolve()
  after(15, 'a')
  expect(ends).toHaveLength(3)
})
