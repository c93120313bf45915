/*
 * Pins the bar's look at four offsets: the top, below the change of letter colour, exactly on it
 * at 40, and beyond 100, where opacity and shadow are capped.
 */
import { expect, test } from 'vitest'
import { barLook } from './barLook'

test.each([
  [0, 'rgba(255, 255, 255, 0)', 'var(--grey-line)', 0],
  [20, 'rgba(255, 255, 255, 0.2)', 'var(--grey-line)', 0.02],
  [40, 'rgba(255, 255, 255, 0.4)', 'rgba(0, 0, 0, 0.4)', 0.04],
  [150, 'rgba(255, 255, 255, 1)', 'rgba(0, 0, 0, 1)', 0.1],
])('scrolled by %d pixels', (y, backgroundColor, color, shadow) => {
  expect(barLook(y)).toEqual({
    'background-color': backgroundColor,
    color,
    'box-shadow': `0 3px 4px rgba(0, 0, 0, ${shadow})`,
  })
})
