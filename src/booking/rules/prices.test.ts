/*
 * Checks how a booked time is cut at the borders of the price periods, how the pieces and chosen
 * services add up, and how a price range reads.
 */
import { expect, test } from 'vitest'
import { getMeetingItems, getSelecConfigureCount, getTotalPrice, priceRange, sumOfSegments } from './prices'

/**
 * A period without its own `UnitValue` gets 0, which these tests price by the hour.
 */
const period = (StartTime: string, EndTime: string, Price: number | undefined, UnitValue = 0) => {
  return { StartTime, EndTime, Price, UnitValue }
}
/** By the hour in the morning, by the half hour in the afternoon, free in the evening. */
const PERIODS = [
  period('08:00', '12:00', 50),
  period('12:00', '18:00', 30, 31),
  period('18:00', '20:00', undefined),
  period('20:00', '23:59', 40),
]

// 11:00-13:30 is cut at noon: one hour at 50, then three half hours at 30, making 140. An end at
// 23:59 counts as midnight, so 22:00 gives two full hours. A time that merely touches the first
// period yields no rows.
test.each([
  [
    '11:00-13:30',
    [
      ['11:00-12:00', 1, 50],
      ['12:00-13:30', 1.5, 90],
    ],
    2.5,
    140,
  ],
  ['09:00-10:30', [['09:00-10:30', 1.5, 75]], 1.5, 75],
  ['08:00-12:00', [['08:00-12:00', 4, 200]], 4, 200],
  [
    '11:30-18:30',
    [
      ['11:30-12:00', 0.5, 25],
      ['12:00-18:00', 6, 360],
      ['18:00-18:30', 0.5, 0],
    ],
    7,
    385,
  ],
  ['22:00-23:59', [['22:00-23:59', 2, 80]], 2, 80],
  ['06:00-08:00', [], 0, 0],
])('%s', (text, rows, hours, price) => {
  const [start = '', end = ''] = text.split('-')
  const segments = getMeetingItems(PERIODS, { start, end }, '2026/12/23')
  expect(segments.map(segment => [`${segment.start}-${segment.end}`, segment.hours, segment.price])).toEqual(rows)
  expect(sumOfSegments(segments)).toEqual({ hours, price })
})

test('room and services are rounded each, then added', () => {
  const device = (Price: number, selecCount?: number) => ({
    ID: 1,
    ResourceID: 1,
    DeviceName: '茶歇',
    Price,
    selecCount,
  })
  const room = getMeetingItems(PERIODS, { start: '11:00', end: '13:30' }, '2026/12/23')
  // The room costs 140 and one service 20; a count of 0 or none adds nothing.
  expect(getTotalPrice(room, [device(20, 1), device(99, 0), device(99)])).toBe(160)
  expect(getTotalPrice([], [device(0.1, 3), device(12.2, 1)])).toBe(12.5)
  expect(getTotalPrice(room)).toBe(140)
  expect(getSelecConfigureCount([device(20, 2), device(5), device(5, 8)])).toBe(10)
})

// No periods give an empty text, unlike a price of 0. The range runs from lowest to highest,
// whatever the order.
test.each([
  [[], ''],
  [[0], '免费'],
  [[80], '80元'],
  [[50, 80, 30], '30-80元'],
])('prices %j are shown as "%s"', (prices, text) =>
  expect(priceRange(prices.map(price => period('08:00', '10:00', price)))).toBe(text),
)
