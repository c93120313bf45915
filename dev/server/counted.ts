import dayjs from 'dayjs'
import type { ResourceOrderItem, ResourceOrderRequest } from '../../src/services/resource'
import { stamp } from './seed/dates'
import type { StoredResource } from './seed/resources'

const STATION = 2
const SPACE = 4
const BY_MONTH = 2

/** Work stations and advertising spaces are booked by their number, for whole days. */
export const isCounted = ({ RoomTypeID }: StoredResource) => RoomTypeID === STATION || RoomTypeID === SPACE

export const dayOf = (date: string) => stamp(date).slice(0, 10)

/** Days, the first and the last one included, and months that have begun. */
function unitsOf({ DayPriceType }: StoredResource, start: string, end: string): number {
  const [first, last] = [dayjs(dayOf(start)), dayjs(dayOf(end))]
  if (DayPriceType !== BY_MONTH) return last.diff(first, 'day') + 1
  const months = 12 * (last.year() - first.year()) + last.month() - first.month()
  return last.date() >= first.date() ? months + 1 : months
}

/** What the order costs, as its one line. */
export function countedLine(resource: StoredResource, body: Partial<ResourceOrderRequest>): ResourceOrderItem {
  const { StartDate = '', EndDate = '', Pcs = 1 } = body
  const { DayPrice: Price = 0 } = resource
  const cents = Math.round(Price * 100) * unitsOf(resource, StartDate, EndDate) * Pcs
  return {
    BindTableName: 'KXResource',
    BindTableID: resource.ID,
    BindTableValue: `${dayOf(StartDate)}至${dayOf(EndDate)}`,
    Quantity: Pcs,
    Price,
    TotalPrice: cents / 100,
  }
}
