import { minus, roundAmount, times } from '@/corekit'
import type { UserLoyalty } from '@/services/loyalty'
import type { ResourceOrderRequest } from '@/services/resource'

/** Whose points pay part of an order: `IntegralType` of the order. */
export const IntegralType = { NO: 0, MORE: 1, LITTER: 2 } as const
export type IntegralType = (typeof IntegralType)[keyof typeof IntegralType]

/** What points and coupons may do for an order. */
interface DeductionBasis {
  /** Before any deduction. */
  readonly total: number
  /** Face value of the chosen coupons. */
  readonly coupons: number
  /** Percent of an order that points may pay. */
  readonly ratio: number | undefined
  /** How many points are worth one yuan. */
  readonly worth: number | undefined
  readonly personal: number | undefined
  readonly company: number | undefined
}

/** The points of a person and of the company, with those that an order holds which gives them back. */
export function withHeldPoints(
  points: UserLoyalty = {},
  { IntegralType: owner, DeductionIntegral = 0 }: Partial<ResourceOrderRequest> = {},
): UserLoyalty {
  const { PersonalAvailableIntegral = 0, CompanyAvailableIntegral = 0 } = points
  if (owner === IntegralType.MORE)
    return { ...points, PersonalAvailableIntegral: PersonalAvailableIntegral + DeductionIntegral }
  if (owner === IntegralType.LITTER)
    return { ...points, CompanyAvailableIntegral: CompanyAvailableIntegral + DeductionIntegral }
  return points
}

/** How amounts that points pay are brought to whole cents. */
interface Roundings {
  readonly personal: 'up' | 'down'
  readonly company: 'up' | 'down'
}

export const ROOM_ROUNDINGS: Roundings = { personal: 'up', company: 'down' }
export const POSITION_ROUNDINGS: Roundings = { personal: 'down', company: 'down' }

export interface Deduction {
  readonly points: number
  /** Yuan. */
  readonly price: number
}

const NOTHING: Deduction = { points: 0, price: 0 }

/** Divisions leave tiny remainders that would count as a whole cent. */
const exact = (value: number) => Number(value.toFixed(6))
const toCents = (yuan: number, rounding: 'up' | 'down') =>
  (rounding === 'up' ? Math.ceil : Math.floor)(exact(yuan * 100)) / 100

function deduct({ total, coupons, ratio = 0, worth = 0 }: DeductionBasis, balance = 0, rounding: 'up' | 'down') {
  if (!(worth > 0) || !(balance > 0)) return NOTHING
  const most = toCents(times(minus(total, Math.min(coupons, total)), ratio) / 100, rounding)
  const price = balance > times(worth, most) ? most : toCents(balance / worth, rounding)
  // Rounded up, an amount may cost a little more than there is.
  const points = Math.min(balance, Math.floor(roundAmount(times(worth, price))))
  return points > 0 ? { points, price } : NOTHING
}

type Deductions = Record<IntegralType, Deduction>

export const deductionsOf = (basis: DeductionBasis, roundings: Roundings): Deductions => ({
  [IntegralType.NO]: NOTHING,
  [IntegralType.MORE]: deduct(basis, basis.personal, roundings.personal),
  [IntegralType.LITTER]: deduct(basis, basis.company, roundings.company),
})

/** Whether points are worth offering. */
export const hasDeduction = (deductions: Deductions): boolean =>
  deductions[IntegralType.MORE].price >= 0.01 || deductions[IntegralType.LITTER].price > 0.01

/** Points come first, and coupons pay what is left, as far as they reach. */
export function settle(total: number, coupons: number, { price }: Deduction) {
  const afterPoints = minus(total, price)
  const couponPrice = Math.min(coupons, afterPoints)
  return { afterPoints, couponPrice, due: roundAmount(minus(afterPoints, couponPrice)) }
}
