/*
 * Checks isNewer on parts compared as numbers, versions of unequal length, a plain number and a
 * missing version on either side.
 */
import { expect, test } from 'vitest'
import { isNewer } from './appVersion'

test.each([
  ['1.10.0', '1.9.0', true],
  ['1.9.0', '1.10.0', false],
  ['2.0', '1.99.99', true],
  ['3.2.1', '3.2.1', false],
  ['3.2.1', '3.2', true],
  ['3.2', '3.2.0', false],
  [2, '1.8', true],
  ['1.0', undefined, false],
  [undefined, '1.0', false],
])('whether %s is newer than %s: %s', (version, than, answer) => expect(isNewer(version, than)).toBe(answer))
