/*
 * Checks the way of a text through an input: what readTyped keeps of it for each kind, how
 * showTyped groups a kept number, and where cursorBehind then puts the cursor.
 */
import { expect, test } from 'vitest'
import { cursorBehind, readTyped, showTyped, type InputKind } from './typed'

test.each<[InputKind, string, string]>([
  ['phone', '138 0013 8000', '13800138000'],
  ['phone', '+86 138-0013-8000', '13800138000'],
  ['phone', '138001380009', '13800138000'],
  ['phone', '8613', '8613'],
  ['digits', '１2a3 4567', '1234'],
  ['decimal', '1a2。5.70', '12.570'],
  ['decimal', '.5', '.5'],
  ['figure', '-1２。5', '-12.5'],
  ['figure', '-1,234,567.80', '-1234567.80'],
  ['figure', '￥-1,000', '-1000'],
  ['figure', '-1,000.5 元 ', '-1000.5'],
  ['figure', '人民币1,000元', '1000'],
  ['figure', 'RMB 1,000', '1000'],
  ['figure', '3单元', '3单元'],
  ['figure', ' 138 0013 8000', '13800138000'],
  ['figure', '2026.5.6-8,10', '2026.5.6-8,10'],
  ['number', '0571-8888 6666', '0571-8888 6666'],
  ['text', ' 林 知夏 ', ' 林 知夏 '],
])('%s takes "%s" as "%s"', (kind, typed, value) => {
  // The limit of 4 cuts after the cleaning: "１2a3 4567" becomes 1234567, then 1234.
  expect(readTyped(kind, typed, kind === 'digits' ? 4 : undefined)).toBe(value)
})

test('a telephone number stands in groups, and the cursor stays behind its figure', () => {
  expect(['', '138', '1380', '1380013', '13800138', '13800138000'].map(value => showTyped('phone', value))).toEqual([
    '',
    '138',
    '138 0',
    '138 0013',
    '138 0013 8',
    '138 0013 8000',
  ])
  // Blanks don't count: three figures end at 3, before the blank, while the fourth lies behind it
  // and gives 5.
  expect([0, 3, 4, 7, 8, 11].map(count => cursorBehind('138 0013 8000', count))).toEqual([0, 3, 5, 8, 10, 13])
})
