/*
 * Prices a booking from the stored resource and builds the order record for it. A counted resource
 * gets one line from countedLine, any other gets its lines from roomLines; makeOrder adds them up,
 * and the total decides the first status. The order is only returned, so the caller has to store
 * it.
 */
import type { ResourceOrderItem, ResourceOrderRequest } from '../../src/services/resource'
import { fail } from './core/failure'
import { countedLine, isCounted } from './counted'
import { STATUS } from './orderStatus'
import { minutesOf, now, stamp } from './seed/dates'
import type { StoredOrder } from './seed/records'
import type { StoredResource } from './seed/resources'

/** Cents, so that sums of prices are exact. */
const cents = (yuan: number) => Math.round(yuan * 100)

/** The lines of a room as the server prices them: the price periods that it touches, then the services. */
function roomLines({ periods, devices }: StoredResource, start: string, end: string, wanted: ResourceOrderItem[]) {
  // Start and end are clock times such as 09:30, compared as text, which works because hours and
  // minutes have two digits.
  const lines = periods.flatMap(({ StartTime, EndTime, Price = 0, UnitValue }): ResourceOrderItem[] => {
    const from = start > StartTime ? start : StartTime
    const to = end < EndTime ? end : EndTime
    const hours = (minutesOf(to) - minutesOf(from)) / 60
    // With Price 50, a period 08:00-10:00 and a booking 09:30-11:00, half an hour overlaps: 5000 *
    // 0.5 / 100 = 25, or 50 when UnitValue is 31.
    const TotalPrice = (cents(Price) * hours * (UnitValue === 31 ? 2 : 1)) / 100
    // A period that the booking misses or merely touches has from >= to and gives no line; its
    // negative or zero hours are dropped here.
    return from < to
      ? [
          {
            BindTableName: 'KXResource',
            BindTableID: 0,
            BindTableValue: `${from}-${to}`,
            Quantity: 1,
            Price,
            TotalPrice,
          },
        ]
      : []
  })
  for (const item of wanted) {
    const device = devices.find(({ ID }) => ID === Number(item.BindTableID)) ?? fail(400, '所选服务已下架，请重新选择')
    const count = Number(item.Quantity)
    // Written as a negation so that NaN, from a missing or unreadable quantity, is refused too.
    if (!(count > 0)) fail(400, '服务数量不正确')
    // Price and TotalPrice come after the spread, so the stored price replaces whatever price the
    // request carried.
    lines.push({ ...item, Price: device.Price, TotalPrice: (cents(device.Price) * count) / 100 })
  }
  return lines
}

/** An order with all that its pages read. */
export function makeOrder(
  resource: StoredResource,
  body: Partial<ResourceOrderRequest>,
  ID: number,
  InputerID: number,
) {
  const StartDate = stamp(body.StartDate)
  const EndDate = stamp(body.EndDate)
  // Only the clock part reaches roomLines, so both stamps must lie on the same day; checkSlots
  // sees to that before book calls makeOrder.
  const lines = isCounted(resource)
    ? [countedLine(resource, body)]
    : roomLines(resource, StartDate.slice(11, 16), EndDate.slice(11, 16), body.OrderItem ?? [])
  // Adding whole cents avoids float drift: 0.1 and 0.2 become 10 + 20 = 30, thus 0.3.
  const total = lines.reduce((sum, { TotalPrice = 0 }) => sum + cents(TotalPrice), 0) / 100
  // In OrderNo, a start on 2024-05-09 and ID 42 give HY240509000042. A total of 0 leaves nothing
  // to pay, so such an order starts at check instead of unpaid.
  const order: StoredOrder = {
    ID,
    InputerID,
    ParkID: resource.ParkID,
    OrderNo: `HY${StartDate.slice(2, 10).replaceAll('-', '')}${String(ID).slice(-6).padStart(6, '0')}`,
    ResourceID: resource.ID,
    ResourceName: resource.RoomName,
    ResourceType: resource.RoomTypeID,
    RoomID: resource.RoomID,
    RoomAddress: resource.Address,
    DayPriceType: resource.DayPriceType,
    StartDate,
    EndDate,
    Pcs: body.Pcs,
    ItemIDs: body.ItemIDs,
    ContactPerson: body.ContactPerson,
    ContactMobile: body.ContactMobile,
    ContactEmail: body.ContactEmail,
    CustomerName: body.CustomerName,
    Description: body.Description,
    OrderItem: lines,
    OrderStatus: total ? STATUS.unpaid : STATUS.check,
    TotalAmount: total,
    OriginalPrice: 0,
    DiscountAmount: 0,
    InputTime: now(),
  }
  return order
}
