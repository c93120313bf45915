/*
 * Checks priceText in its four forms against each charge mode, a missing mode and missing values.
 * The expected texts follow the order row, detail, own, form.
 */
import { expect, test } from 'vitest'
import { priceText } from './price'

const range = { MinPrice: '100', MaxPrice: '500', PriceUnit: '元/次' }

// Without a unit just the detail form turns empty; the others still show the range.
test.each([
  [{ ChargeMode: 1, ...range }, ['免费', '免费', '免费', '免费']],
  [{ ChargeMode: 2, ...range }, ['面议', '面议', '面议', '面议']],
  [{ ChargeMode: 3, ...range }, ['100-500元/次', '100-500\u00a0\u00a0元/次', '￥100-500元/次', '100 ~ 500 元/次']],
  [range, ['100-500元/次', '100-500\u00a0\u00a0元/次', '￥100-500元/次', '100 ~ 500 元/次']],
  [{ ChargeMode: 3, ...range, PriceUnit: undefined }, ['100-500', '', '￥100-500', '100 ~ 500 ']],
  [{ ChargeMode: 3 }, ['', '', '', '']],
])('%o costs', (price, texts) =>
  expect((['row', 'detail', 'own', 'form'] as const).map(form => priceText(price, form))).toEqual(texts),
)
