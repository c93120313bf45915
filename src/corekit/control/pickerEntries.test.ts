/*
 * Checks how keys of the wheels turn into chosen entries and into columns, on a tree where one
 * province has children and the other none.
 */
import { expect, test } from 'vitest'
import { chosenEntries, entryKey, wheelColumns } from './pickerEntries'

const zhejiang = {
  label: '浙江省',
  value: 33,
  children: [
    { label: '杭州市', value: '' },
    { label: '宁波市', value: 2 },
  ],
}
const options = [{ label: '北京市', value: 11 }, zhejiang]
const labels = (keys: string[], isFree: boolean) =>
  wheelColumns(options, keys, isFree).map(column => column.map(({ label }) => label))

test('without a choice the first wheel stands at "请选择", which chooses nothing', () => {
  const [first] = wheelColumns(options, [], true)
  expect(first?.[0]?.label).toBe('请选择')
  expect(chosenEntries(options, [first?.[0]?.value ?? 'none'])).toEqual([])
  // The depth comes from the deepest branch, so the second wheel exists, empty, before a province
  // is chosen.
  expect(labels([], false)).toEqual([['北京市', '浙江省'], []])
})

test('a choice leads through the children, and an empty value is one like any other', () => {
  expect(labels([entryKey(33)], false)).toEqual([
    ['北京市', '浙江省'],
    ['杭州市', '宁波市'],
  ])
  // The key of an empty value is "=", not the empty text of no choice, so the first city can be
  // found.
  expect(chosenEntries(options, [entryKey(33), entryKey('')])).toEqual([zhejiang, zhejiang.children[0]])
  // The second wheel may still stand at a city of the province chosen before.
  expect(chosenEntries(options, [entryKey(11), entryKey(2)])).toEqual([options[0]])
})
