import { bookedHours } from '@/components/resource/hours'
import type { ResourceDevice, TimePrice } from '@/services/resource'
import type { SlotRange } from './slots'

/** A service with the number that the person wants of it. */
export interface ChosenDevice extends ResourceDevice {
  readonly selecCount?: number
}

/** The part of a booking that lies in one price period. */
interface PricedSegment extends SlotRange {
  readonly hours: number
  readonly price: number
}

/** `UnitValue` of a price by the half hour; all others are by the hour. */
const HALF_HOUR = 31

/** What the server rounds to: the two decimals of the stored number. */
const twoDecimals = (value: number): number => Number(value.toFixed(2))

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0)

/** Divides the range among the price periods. */
export function getMeetingItems(periods: readonly TimePrice[] = [], range: SlotRange, day: string): PricedSegment[] {
  return periods
    .filter(({ StartTime, EndTime }) => range.end > StartTime && range.start < EndTime)
    .map(({ StartTime, EndTime, Price = 0, UnitValue }) => {
      const start = range.start > StartTime ? range.start : StartTime
      const end = range.end < EndTime ? range.end : EndTime
      const hours = bookedHours(`${day} ${start}`, `${day} ${end}`) ?? 0
      return { start, end, hours, price: hours * Price * (UnitValue === HALF_HOUR ? 2 : 1) }
    })
}

export const sumOfSegments = (segments: readonly PricedSegment[]) => ({
  hours: sum(segments.map(({ hours }) => hours)),
  price: sum(segments.map(({ price }) => price)),
})

export const chosenDevices = (devices: readonly ChosenDevice[] = []) =>
  devices.flatMap(device => (device.selecCount ? [{ ...device, selecCount: device.selecCount }] : []))

export const getSelecConfigureCount = (devices?: readonly ChosenDevice[]): number =>
  sum(chosenDevices(devices).map(({ selecCount }) => selecCount))

export const getSelecConfigurePrice = (devices?: readonly ChosenDevice[]): number =>
  sum(chosenDevices(devices).map(({ selecCount, Price }) => selecCount * Price))

/** Room and services together, before any deduction. */
export const getTotalPrice = (segments: readonly PricedSegment[], devices?: readonly ChosenDevice[]): number =>
  twoDecimals(twoDecimals(getSelecConfigurePrice(devices)) + twoDecimals(sumOfSegments(segments).price))

/** The prices of a room on its detail page: one, or from the lowest to the highest. */
export function priceRange(periods: readonly TimePrice[] = []): string {
  const prices = periods.map(({ Price }) => Price ?? 0)
  if (!prices.length) return ''
  if (prices.length === 1) return prices[0] ? `${prices[0]}元` : '免费'
  return `${Math.min(...prices)}-${Math.max(...prices)}元`
}
