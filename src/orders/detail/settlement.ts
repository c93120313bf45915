import { formatAmount, plus } from '@/corekit/format'
import type { ResourceOrder, ResourceOrderItem } from '@/services/resource'

const ROOM = 'KXResource'
const SERVICE = 'KXResourceDevice'
const POINTS = 'KXLoyaltySet'
const COUPON = 'KXCoupon'

const sum = (items: readonly ResourceOrderItem[]) => plus(...items.map(({ TotalPrice = 0 }) => TotalPrice))

/** The lines of an order by what they stand for: booked hours, services, and what was taken off. */
export function settlementOf({ OrderItem = [], Coupons = [], TotalAmount }: ResourceOrder) {
  const of = (table: string) => OrderItem.filter(({ BindTableName }) => BindTableName === table)
  const services = of(SERVICE)
  const points = of(POINTS)[0]
  const priced = OrderItem.filter(({ BindTableName }) => BindTableName !== POINTS && BindTableName !== COUPON)
  const coupons = plus(...Coupons.map(({ Price }) => Price))
  return {
    segments: of(ROOM),
    services,
    serviceTotal: sum(services),
    /** Only of an order that points paid for in part. */
    deduction: points && [
      ['资源总价', formatAmount(sum(priced))],
      ['优惠券抵扣', coupons ? `-${coupons}` : '0'],
      ['积分抵扣', String(points.TotalPrice ?? 0)],
      ['订单总计', TotalAmount ? money(TotalAmount) : '¥0'],
    ],
  }
}

export const money = (price = 0): string => `¥${formatAmount(price)}`
