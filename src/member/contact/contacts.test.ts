/*
 * Checks the letter that a name gets and the order and flags of the grouped list.
 */
import { expect, test } from 'vitest'
import { bucketContactsByInitial } from './contacts'
import { initialOf } from './initials'

test.each([
  ['欧阳靖', 'O'],
  ['Amy', 'A'],
  ['émile', '#'],
  ['3号前台', '#'],
  ['', '#'],
  [undefined, '#'],
  // As surnames they read otherwise than in most words.
  ['单晓彤', 'S'],
  ['曾一鸣', 'Z'],
  ['解雨臣', 'X'],
  ['尉迟恭', 'Y'],
  ['龘小龙', 'D'],
])('%s stands under %s', (name, letter) => {
  expect(initialOf(name)).toBe(letter)
})

test('letters follow one another, people of one letter keep their order, and who has no name comes last', () => {
  // Each ID is the position in this list. amy (2) and 安歌 (3) share A in the order given, and the
  // empty name (0) moves from first to last.
  const names = ['', '周屿安', 'amy', '安歌', '张三']
  const contacts = bucketContactsByInitial(names.map((RealName, ID) => ({ ID, ParkID: 1, Account: { ID, RealName } })))
  expect(contacts.map(({ ID, initial, isFirst, isLast }) => [ID, initial, isFirst, isLast])).toEqual([
    [2, 'A', true, false],
    [3, 'A', false, true],
    [1, 'Z', true, false],
    [4, 'Z', false, true],
    [0, '#', true, true],
  ])
})
