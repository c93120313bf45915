/*
 * Pins the text in both units; exactly 1024 K still reads in K.
 */
import { expect, test } from 'vitest'
import { formatFileSize } from './fileSize'

test.each([
  [0, '0.00K'],
  [1536, '1.50K'],
  [1_048_576, '1024.00K'],
  [1_049_600, '1.00M'],
  [5_505_024, '5.25M'],
])('%i bytes read %s', (bytes, text) => {
  expect(formatFileSize(bytes)).toBe(text)
})
