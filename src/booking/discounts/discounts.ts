import { isPositionType } from '@/components/resource/kinds'
import type { Fx, Id } from '@/corekit'
import { readBetweenOrders, sharing } from '@/orders/pay/orderPayback.model'
import { loyaltyService, type UserLoyalty } from '@/services/loyalty'
import { resourceResourceService, type ResourceConfig, type ResourceOrderRequest } from '@/services/resource'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { placedEffects, type Placed } from '../orderForm'
import {
  deductionsOf,
  IntegralType,
  POSITION_ROUNDINGS,
  ROOM_ROUNDINGS,
  settle,
  withHeldPoints,
} from '../rules/deductions'

/** What an order form holds of coupons and points. Without the figures nothing is taken off. */
export interface DiscountChoice extends Placed {
  /** Whose points pay a part. */
  selectDucType?: IntegralType
  /** How many points are worth one yuan. */
  IntegralWorth?: number
  userIntergral?: UserLoyalty
  resourceConfigure?: ResourceConfig
  /** The points couldn't be read. An order can be made without them, but nobody should pay more unknowingly. */
  lacksPoints?: boolean
}

/** What the chosen coupons and points take off an order of this price, and what is left to pay. */
export function discountsOf(kind: Id, total: number, choice: DiscountChoice) {
  const { couponSelect, selectDucType = IntegralType.NO, userIntergral = {} } = choice
  const coupons = couponSelect?.deductionPrice ?? 0
  const deductions = deductionsOf(
    {
      total,
      coupons,
      ratio: choice.resourceConfigure?.IntegralDeductRatio,
      worth: choice.IntegralWorth,
      personal: userIntergral.PersonalAvailableIntegral,
      company: userIntergral.CompanyAvailableIntegral,
    },
    isPositionType(kind) ? POSITION_ROUNDINGS : ROOM_ROUNDINGS,
  )
  return { deductions, ...settle(total, coupons, deductions[selectDucType]) }
}

type DiscountFields = Pick<ResourceOrderRequest, 'IntegralType' | 'DeductionIntegral' | 'CouponID'>

/** The same as the order names it, worked out for the price that it has when it is sent. */
export function discountFields(kind: Id, total: number, choice: DiscountChoice): DiscountFields {
  const { couponSelect, selectDucType = IntegralType.NO } = choice
  const { points } = discountsOf(kind, total, choice).deductions[selectDucType]
  return {
    ...(points > 0 && { IntegralType: selectDucType, DeductionIntegral: points }),
    ...(couponSelect && { CouponID: [...couponSelect.couponIDs] }),
  }
}

interface Asked {
  /** Gives what the form says at that moment. */
  request: () => ResourceOrderRequest
}

type Tools = Fx<DiscountChoice, keyof typeof discountEffects>

/** For the models of the order forms. */
export const discountEffects = {
  initDiscounts({ request }: Asked, fx: Tools) {
    fx.input({ lacksPoints: false })
    const fail = () => fx.input({ lacksPoints: true })
    fx.put({ type: 'loyalGetConfig', fail })
    fx.put({ type: 'getUserLoyal', request, fail })
    fx.put({ type: 'getResourceConfig', ID: request().ResourceID, fail })
  },
  async loyalGetConfig(_: object, fx: Tools) {
    fx.input({ IntegralWorth: (await loyaltyService.getConfig())?.IntegralWorth })
  },
  /** Read anew for each form: an order may have been paid with them since. */
  async getUserLoyal({ request }: Asked, fx: Tools) {
    const accountID = (await ownMember(fx))?.AccountID
    const parkID = currentPark().ParkID
    if (!accountID || !parkID) return
    const read = async () => {
      const { placed } = fx.state
      const points = await loyaltyService.getUserLoyalty({ accountID, parkID })
      // In this order: what is given back in between would be counted twice.
      await placedEffects.readPlaced({}, fx)
      const held = placed && sharing(fx.state.placed, request())
      return withHeldPoints(points, held?.request)
    }
    fx.input({ userIntergral: await readBetweenOrders(() => fx.state, read) })
  },
  async getResourceConfig({ ID }: { ID: Id }, fx: Tools) {
    fx.input({ resourceConfigure: await resourceResourceService.getResourceConfig(ID) })
  },
}
