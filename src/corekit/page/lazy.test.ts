/*
 * Checks in what order lazy modules receive their routes when several are asked for at once, using
 * real timers.
 */
import { expect, test } from 'vitest'
import { loadLazyModule } from './lazy'

test('the pages of one address come from the lowest up, and a failed one holds nobody up', async () => {
  const after = (time: number) => new Promise(resolve => setTimeout(resolve, time))
  const failed = loadLazyModule(() => after(10).then(() => Promise.reject(new Error('offline'))))
  const lower = loadLazyModule(() => after(30).then(() => ({ routes: () => 'lower' })))
  const upper = loadLazyModule(async () => ({ routes: () => 'upper' }))
  for (const module of [failed, lower, upper]) module.load()
  await after(15)
  // After 15 ms `failed` has settled, but `lower` needs 30, so `upper` still waits.
  expect(upper.routes).toBeUndefined()
  await after(30)
  expect([lower.routes, upper.routes].map(Boolean)).toEqual([true, true])
})
