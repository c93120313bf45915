/*
 * Tests the strength rule at its borders: 'a1' ten times has 20 characters and passes, one more
 * letter makes 21 and fails.
 */
import { expect, test } from 'vitest'
import { isStrongPassword } from './checks'

test('a password is strong with 6 to 20 characters that are neither all digits nor all letters', () => {
  const strong = ['abc12!', '!!!!!!', '密码abc1', 'a1'.repeat(10)]
  const weak = ['', '123456', 'abcdef', 'abc1!', `${'a1'.repeat(10)}x`]
  expect(strong.filter(isStrongPassword)).toEqual(strong)
  expect(weak.filter(isStrongPassword)).toEqual([])
})
