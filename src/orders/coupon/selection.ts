import { plus, times, type Id } from '@/corekit'
import type { Coupon } from '@/services/coupon'
import type { Ordering } from '../ordering'

/** The single coupons picked of each kind, the kinds in the order in which they were first picked. */
export interface Picks {
  readonly selectCouponTypeID: readonly string[]
  readonly selectID: Readonly<Record<string, readonly Id[]>>
}

export const NO_PICKS: Picks = { selectCouponTypeID: [], selectID: {} }

/** What an order form gets. */
export interface CouponSelection {
  /** The kinds, each with the ids that were picked of it. */
  readonly seletItems: readonly (Coupon & { selectCouponsID: readonly Id[] })[]
  /** What they are worth together, which may be more than the order costs. */
  readonly deductionPrice: number
  readonly couponNum: number
  readonly couponIDs: readonly Id[]
}

/** What an order form has ordered. */
export interface OrderForm extends Ordering {
  /** What its own unpaid order holds: that is closed for the next one, which may have them. */
  readonly held?: CouponSelection | null
}

type Coupons = readonly Coupon[]

export const pickedOf = ({ selectID }: Picks, { Guid = '' }: Coupon): readonly Id[] => selectID[Guid] ?? []

function setPicked(picks: Picks, { Guid = '' }: Coupon, ids: readonly Id[]): Picks {
  const others = picks.selectCouponTypeID.filter(id => id !== Guid)
  const isNew = others.length === picks.selectCouponTypeID.length
  return {
    selectCouponTypeID: ids.length ? (isNew ? [...others, Guid] : picks.selectCouponTypeID) : others,
    selectID: { ...picks.selectID, [Guid]: ids },
  }
}

export function selectionOf(picks: Picks, coupons: Coupons): CouponSelection | null {
  const seletItems = picks.selectCouponTypeID.flatMap(id => {
    const coupon = coupons.find(({ Guid }) => Guid === id)
    return coupon ? [{ ...coupon, selectCouponsID: pickedOf(picks, coupon) }] : []
  })
  const couponIDs = seletItems.flatMap(({ selectCouponsID }) => selectCouponsID)
  if (!couponIDs.length) return null
  const prices = seletItems.map(({ selectCouponsID, Price }) => times(selectCouponsID.length, Price))
  return { seletItems, deductionPrice: plus(...prices), couponNum: couponIDs.length, couponIDs }
}

/** One more of a kind, or nothing when those picked pay for the whole order already. The last one may go beyond it. */
export function pickMore(picks: Picks, coupon: Coupon, coupons: Coupons, orderAmount: number): Picks | undefined {
  const { deductionPrice = 0 } = selectionOf(picks, coupons) ?? {}
  if (deductionPrice >= orderAmount) return undefined
  const picked = pickedOf(picks, coupon)
  const next = coupon.DetailIDs?.find(id => !picked.includes(id))
  return next === undefined ? picks : setPicked(picks, coupon, [...picked, next])
}

export const pickLess = (picks: Picks, coupon: Coupon): Picks =>
  setPicked(picks, coupon, pickedOf(picks, coupon).slice(0, -1))

/** What is left of a choice for another amount, with the coupons that may be used for it. */
export function keepAllowed(picks: Picks, coupons: Coupons, orderAmount: number): Picks {
  let kept = NO_PICKS
  for (const id of picks.selectCouponTypeID) {
    const coupon = coupons.find(({ Guid }) => Guid === id)
    if (!coupon) continue
    const held = pickedOf(picks, coupon).filter(id => coupon.DetailIDs?.includes(id))
    for (const _ of held) kept = pickMore(kept, coupon, coupons, orderAmount) ?? kept
  }
  return kept
}

/** The usable coupons with those that an order holds which gives them back. */
export function withHeld(coupons: Coupons, held: CouponSelection | null | undefined, orderAmount: number): Coupon[] {
  const given = (held?.seletItems ?? []).filter(({ LimitPrice = 0 }) => LimitPrice <= orderAmount)
  const kinds = new Map(coupons.map(coupon => [coupon.Guid, coupon]))
  for (const { selectCouponsID, ...kind } of given) {
    // First, so that whoever chooses as many as before has the same ones, and the order stays as it is.
    const DetailIDs = [...new Set([...selectCouponsID, ...(kinds.get(kind.Guid)?.DetailIDs ?? [])])]
    kinds.set(kind.Guid, { ...kind, DetailIDs, Num: DetailIDs.length })
  }
  return [...kinds.values()]
}

export const picksOf = (selection: CouponSelection | null | undefined): Picks =>
  (selection?.seletItems ?? []).reduce<Picks>(
    (picks, coupon) => setPicked(picks, coupon, coupon.selectCouponsID),
    NO_PICKS,
  )
