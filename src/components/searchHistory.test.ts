/*
 * Checks how a text joins the search history when at most three are kept.
 */
import { expect, test } from 'vitest'
import { withKey } from './searchHistory'

/**
 * Each character becomes one entry, so 'abc' stands for three searches, oldest first.
 */
const entries = (keys: string) => Array.from(keys, key => ({ key }))

test.each([
  ['the first text', '', 'a', 'a'],
  ['a known text keeps its place', 'ab', 'a', 'ab'],
  ['a blank text', 'ab', ' ', 'ab'],
  ['a text too many', 'abc', 'd', 'bcd'],
])('%s', (_, before, key, after) => {
  expect(withKey(entries(before), key, 3)).toEqual(entries(after))
})
