/*
 * Works out which single items of a resource are free in a span of days, and checks an order
 * against that. `checkItems` calls `itemsOf` afresh, so the stored orders decide and not what the
 * client last saw. Days are compared as text in year-month-day form.
 */
import dayjs from 'dayjs'
import type { ResourceOrderRequest, ResourceSlot } from '../../src/services/resource'
import { fail } from './core/failure'
import { dayOf } from './counted'
import type { Store } from './seed'
import type { StoredResource } from './seed/resources'
import { heldOrders } from './slots'

/** The single items of a resource. One is taken if an order holds it on any day of the span. */
export function itemsOf(store: Store, resource: StoredResource, start: string, end: string): ResourceSlot[] {
  const [first, last] = [dayOf(start), dayOf(end)]
  // Both ends count: an order that ends on the 5th still blocks a span starting on the 5th.
  const orders = heldOrders(store, resource).filter(
    ({ StartDate, EndDate }) => dayOf(StartDate) <= last && dayOf(EndDate) >= first,
  )
  return Array.from({ length: resource.TotalItems ?? 0 }, (_, i) => {
    // Resource 12 has the items 12001, 12002 and so on; beyond 1000 items the numbers would run
    // into those of resource 13.
    const ItemID = resource.ID * 1000 + i + 1
    const order = orders.find(({ ItemIDs = [] }) => ItemIDs.map(Number).includes(ItemID))
    return {
      ItemID,
      ItemCode: `${first}T00:00:00`,
      EndTime: `${last}T23:59:00`,
      Status: order ? 1 : 0,
      ...(order && { OrderID: order.ID }),
    }
  })
}

/** The checks that no client can be trusted with. */
export function checkItems(store: Store, resource: StoredResource, body: ResourceOrderRequest) {
  const { StartDate, EndDate, Pcs = 0, ItemIDs = [] } = body
  if (dayOf(StartDate) > dayOf(EndDate)) fail(400, '租赁时间不正确')
  if (dayOf(StartDate) < dayjs().format('YYYY-MM-DD')) fail(400, '租赁时间已过，请重新选择')
  // The set drops repeated ids: 12001 sent twice with `Pcs` 2 leaves one and is refused.
  if (Pcs < 1 || new Set(ItemIDs.map(Number)).size !== Pcs) fail(400, '预订个数不正确')
  const free = itemsOf(store, resource, StartDate, EndDate).filter(({ Status }) => Status === 0)
  const isFree = (id: unknown) => free.some(({ ItemID }) => ItemID === Number(id))
  if (!ItemIDs.every(isFree)) fail(409, '很抱歉，预订的资源刚刚被占用，请重新选择')
}
