// @vitest-environment jsdom
import { toast } from 'corekit'
import { expect, test, vi } from 'vitest'
import { debounceWithToast } from './debounceWithToast'

test('refused calls prolong the refusal', () => {
  vi.useFakeTimers({ now: 1_000_000 })
  const refused = vi.spyOn(toast, 'fail').mockImplementation(() => undefined)
  const done: number[] = []
  const join = debounceWithToast((at: number) => done.push(at), 2000)
  for (const at of [0, 500, 1500, 3400, 5500]) {
    vi.setSystemTime(1_000_000 + at)
    join(at)
  }
  expect(done).toEqual([0, 5500])
  expect(refused).toHaveBeenCalledTimes(3)
  vi.useRealTimers()
  vi.restoreAllMocks()
})
