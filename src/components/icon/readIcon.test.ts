import { expect, test } from 'vitest'
import { readIcon } from './readIcon'

test.each([
  ['icon icon-baoxiu color-7', 'wrench-duotone', 7],
  ['#icon-mylist1', 'calendar-check-duotone', undefined],
  ['#icon-icon-oc-handle', 'hourglass-medium-duotone', undefined],
  ['icon icon icon-smalljian type-cut-off', 'minus-circle-fill', undefined],
  ['iconoa icon-guanyu1 color0', 'info-duotone', 0],
  ['daifukuan', 'wallet-duotone', undefined],
  // In a bar the bell is a plain one; as a function with its colour it has two tones.
  ['icon icon-lingdang', 'bell', undefined],
  ['icon icon-lingdang color-2', 'bell-duotone', 2],
  ['icon icon-lightbulb color-3', 'lightbulb-duotone', 3],
  ['icon icon-wechat', 'wechat', undefined],
  ['icon icon-nobody-drew-this color-4', 'circles-four-duotone', 4],
  ['icon-constructor', 'circles-four-duotone', undefined],
  ['', 'circles-four-duotone', undefined],
  [undefined, 'circles-four-duotone', undefined],
])('%s', (text, name, color) => {
  expect(readIcon(text)).toEqual({ name, color })
})
