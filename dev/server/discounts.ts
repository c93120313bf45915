/*
 * Lowers the price of a new order by coupons and loyalty points, and gives both back for a
 * cancelled one. The coupons are checked first, because the points may only pay a share of what
 * they leave. Each used coupon then carries the order's ID, and the order carries the set and the
 * number of its points; returnDiscounts relies on these two marks.
 */
import type { ResourceOrderRequest } from '../../src/services/resource'
import { type Context, fail, requireUser } from './core/route'
import { redeem } from './coupon'
import { STATUS } from './orderStatus'
import { balanceOf, ownSets, WORTH } from './points'
import type { Store } from './seed'
import { now } from './seed/dates'
import type { StoredOrder } from './seed/records'
import type { StoredResource } from './seed/resources'

const SCENES: Record<number, string> = { 2: 'STATION', 3: 'MEETINGROOM', 4: 'ADSENSE' }
const sceneOf = ({ RoomTypeID }: StoredResource) => SCENES[RoomTypeID] ?? 'YARD'

const PERSONAL = 1
const UNUSED = 1
const USED = 2

/** Lets coupons and points pay part of a new order, after checking them all. They are held until it is cancelled. */
export function payPartly(ctx: Context<ResourceOrderRequest>, order: StoredOrder, resource: StoredResource) {
  const { store, body } = ctx
  const { ID: accountID } = requireUser(ctx)
  const { IntegralType, DeductionIntegral = 0, CouponID } = body
  const gross = order.TotalAmount
  const { entries, prices } = redeem(store, accountID, CouponID ?? [], sceneOf(resource), gross)
  // Coupons worth more than the order take it down to 0 and no further; the surplus is lost.
  const coupons = Math.min(
    gross,
    prices.reduce((sum, price) => sum + price, 0),
  )
  const { personal, company } = ownSets(ctx, order.ParkID)
  const set = IntegralType === PERSONAL ? personal : company
  if (DeductionIntegral) {
    // The ratio is a percentage of what the coupons leave, and WORTH turns money into points. For
    // 200 with 50 in coupons and a ratio of 20, points may pay 30, which makes 30 * WORTH of them.
    // Without a ratio the limit is 0.
    const most = ((gross - coupons) * (resource.config.IntegralDeductRatio ?? 0) * WORTH) / 100
    if (!set || DeductionIntegral > balanceOf(store, set)) return fail(400, '积分不足，请重新选择')
    // A cent more, for clients that round up.
    if (DeductionIntegral > most + WORTH / 100) return fail(400, '积分抵扣超出该订单的上限')
    store.loyaltyEntries.push({
      ...{ setID: set.ID, EventName: '积分抵扣', category: '空间预订', Remarks: order.ResourceName },
      ...{ Times: -DeductionIntegral, InputTime: now() },
    })
  }
  const points = DeductionIntegral / WORTH
  if (!coupons && !points) return undefined
  // Marked only here, after the last check that can refuse the order; earlier, a refused order
  // would keep the coupons.
  entries.forEach(entry => Object.assign(entry, { status: USED, orderID: order.ID }))
  const line = (BindTableName: string, price: number) => ({ BindTableName, BindTableID: 0, TotalPrice: -price })
  const TotalAmount = Math.round((gross - coupons - points) * 100) / 100
  // If nothing is left to pay, the order goes straight to STATUS.unused.
  return Object.assign(order, {
    OriginalPrice: gross,
    TotalAmount,
    OrderStatus: TotalAmount ? order.OrderStatus : STATUS.unused,
    Coupons: prices.map(Price => ({ Price })),
    OrderItem: [
      ...(order.OrderItem ?? []),
      ...(coupons ? [line('KXCoupon', coupons)] : []),
      ...(points ? [line('KXLoyaltySet', points)] : []),
    ],
    points: set && { setID: set.ID, count: DeductionIntegral },
  })
}

/** A cancelled order gives back what it has taken. */
export function returnDiscounts(store: Store, order: StoredOrder) {
  for (const entry of store.heldCoupons) {
    if (entry.orderID === order.ID) Object.assign(entry, { status: UNUSED, orderID: undefined })
  }
  const { points, ResourceName } = order
  if (!points) return
  store.loyaltyEntries.push({
    ...{ setID: points.setID, EventName: '积分退回', category: '空间预订', Remarks: ResourceName },
    ...{ Times: points.count, InputTime: now() },
  })
  // With the mark gone, a second call doesn't return the points again.
  order.points = undefined
}
