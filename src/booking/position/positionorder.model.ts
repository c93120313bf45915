import '@/session/user.model'
import { app, formatDate, ServiceError, toast, type Id } from '@/corekit'
import type { InvoiceChoice } from '@/orders/invoice/invoiceChoice'
import { heldOrder, type PlacedOrder } from '@/orders/pay/orderPayback.model'
import {
  resourceOrderService,
  resourceResourceService,
  type Resource,
  type ResourceOrder,
  type ResourceOrderRequest,
  type ResourceStatus,
} from '@/services/resource'
import { currentPark } from '@/session/park'
import { bookerEffects } from '../booker'
import { storedWindow } from '../bookingWindow'
import { discountEffects, type DiscountChoice } from '../discounts/discounts'
import { openingDays } from '../rules/dayWindow'
import type { Booker } from '../rules/order'
import { pickFreeItemIds, positionOrder } from '../rules/positionOrder'

interface PositionOrderState extends Booker, InvoiceChoice, DiscountChoice {
  /** As it is for the chosen days; null when it can't be booked. */
  detail?: Resource | null
  /** The single items and which of them are free; absent until it has come for the chosen days. */
  resourceStatus?: ResourceStatus
  /** The first and the last booked day, "yyyy-MM-dd". */
  startDate?: string
  endDate?: string
  /** As typed. */
  num?: string
  orderRemark?: string
  /** The order that has been made of all this. */
  placed?: PlacedOrder
}

interface BookedPosition {
  detailid: Id
  resourceType: Id
}

interface Submission extends BookedPosition {
  count: number
  /** What coupons and points take off. */
  discounts: Partial<ResourceOrderRequest>
  callback: (order: ResourceOrder) => void
}

const silently = () => undefined

/** The booking of work stations and advertising spaces, from their days to the order. */
const positionorder = app.model({
  namespace: 'positionorder',
  state: {} as PositionOrderState,
  effects: {
    ...bookerEffects,
    ...discountEffects,
    /** `dayPriceType` is what the address says. Some links say something else there, so the resource itself decides. */
    async initPage({ data, dayPriceType }: { data: BookedPosition; dayPriceType: number }, fx) {
      fx.put({ type: 'getCurrentMemberUserAction' })
      fx.put({ type: 'getResourceConfig', ID: data.detailid, fail: silently })
      const days = openingDays(storedWindow(), dayPriceType)
      await fx.put({ type: 'chooseDays', data, ...days })
      const right = openingDays(storedWindow(), fx.state.detail?.DayPriceType)
      const isAsOpened = fx.state.startDate === days.startDate && fx.state.endDate === days.endDate
      if (fx.state.detail && isAsOpened && right.endDate !== days.endDate) {
        await fx.put({ type: 'chooseDays', data, ...right })
      }
    },
    async getResourceConfig({ ID }: { ID: Id }, fx) {
      fx.input({ resourceConfigure: await resourceResourceService.getResourceConfig(ID) })
    },
    /** What is free, and how much of it, is another thing for other days. */
    async chooseDays({ data, startDate, endDate }: { data: BookedPosition; startDate: string; endDate: string }, fx) {
      fx.input({ startDate, endDate, resourceStatus: undefined })
      const query = {
        ResourceType: data.resourceType,
        ResourceIDs: [data.detailid],
        StartDate: formatDate(startDate, 'yyyy/MM/dd 00:00:00'),
        endDate: formatDate(endDate, 'yyyy/MM/dd 23:59:59'),
      }
      const [detail, status] = await Promise.all([
        resourceResourceService.getResourceDetail(data.detailid, query),
        resourceResourceService.getResourceStatus(query),
      ])
      // Other days may have been chosen meanwhile.
      if (fx.state.startDate !== startDate || fx.state.endDate !== endDate) return
      // Not to be had in these days, but maybe in others: the form stays.
      const taken = fx.state.detail ? { ...fx.state.detail, FreeItems: 0 } : null
      fx.input({ detail: (detail?.Items || [])[0] ?? taken, resourceStatus: (status?.Items || [])[0] ?? {} })
    },
    async positionSubmitAction({ detailid, resourceType, count, discounts, callback }: Submission, fx) {
      const { startDate = '', endDate = '', placed, orderRemark: remark, ...typed } = fx.state
      const parkID = currentPark().ParkID ?? null
      const booking = { ...typed, remark, startDate, endDate, count, resourceID: detailid, parkID }
      const request = { ...positionOrder(booking), ...discounts }
      const held = placed && (await heldOrder(placed, request))
      if (held) return callback(held)

      if (placed || !fx.state.resourceStatus) {
        await fx.put({ type: 'chooseDays', data: { detailid, resourceType }, startDate, endDate })
      }
      const ItemIDs = pickFreeItemIds(count, fx.state.resourceStatus)
      if (!ItemIDs) {
        toast.fail(`可被预订的数目小于${count}个`, 1)
        return
      }
      try {
        const order = await resourceOrderService.resourceOrder({ ...request, ItemIDs })
        fx.input({ placed: { ID: order.ID, request, coupons: fx.state.couponSelect } })
        callback(order)
      } catch (error) {
        // Refused: somebody else may have taken them. People see what is left, and the next try takes others.
        if (error instanceof ServiceError && error.status) {
          fx.put({ type: 'chooseDays', data: { detailid, resourceType }, startDate, endDate, fail: silently })
        }
        throw error
      }
    },
  },
})

declare module '@/corekit' {
  interface Models {
    positionorder: typeof positionorder
  }
}
