/*
 * Checks which fault priceFault reports for a price range, and that it reports one only for
 * products at a price.
 */
import { expect, test } from 'vitest'
import { priceFault } from './priceFault'

const unit = { ID: 1, TagName: '元/次' }

// 10 to 9 without a unit shows the order: the unit is asked for first. 1.5 and 1.9 both count as
// 1, hence equal.
test.each<[string | undefined, string | undefined, typeof unit | undefined, string | undefined]>([
  ['9', '10', unit, undefined],
  [undefined, undefined, undefined, '必须填写最低价格'],
  ['9', '', unit, '必须填写最高价格'],
  ['10', '9', undefined, '必须选择单位'],
  ['10', '9', unit, '最高价格不能低于最低价格'],
  ['1.5', '1.9', unit, '最高价格不能等于最低价格'],
])('from %s to %s', (MinPrice, MaxPrice, chosenUnit, fault) => {
  const choice = { MinPrice, MaxPrice, chosenUnit }
  expect(priceFault({ ...choice, chosenChargeMode: { ID: 3, TagName: '收费' } })).toBe(fault)
  expect(priceFault({ ...choice, chosenChargeMode: { ID: 2, TagName: '面议' } })).toBeUndefined()
})
