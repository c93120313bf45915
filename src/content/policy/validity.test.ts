// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { validityOf } from './validity'

// With neither time given, validityOf returns what formatDate made of the missing end, so the last
// row pins that down too.
test.each([
  ['2026-03-01T00:00:00', '2027-02-28T00:00:00', '2026-03-01~2027-02-28'],
  ['2026-03-01T00:00:00', undefined, '2026-03-01起'],
  [undefined, '2027-02-28T00:00:00', '2027-02-28止'],
  [undefined, undefined, ''],
])('from %s to %s: "%s"', (EffectTime, ExpirationTime, text) => {
  expect(validityOf({ ID: 1, EffectTime, ExpirationTime })).toBe(text)
})
