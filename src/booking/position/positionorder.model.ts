import '@/session/user.model'
import { app, formatDate, Refusal, type Id } from '@/corekit'
import type { InvoiceChoice } from '@/orders/invoice/invoiceChoice'
import {
  resourceOrderService,
  resourceResourceService,
  type Resource,
  type ResourceOrderRequest,
  type ResourceStatus,
  type ResourceStatusQuery,
} from '@/services/resource'
import { bookerEffects } from '../booker'
import { storedWindow } from '../bookingWindow'
import { discountEffects, type DiscountChoice } from '../discounts/discounts'
import { enterParkOf } from '../enterParkOf'
import { placedEffects, placeOrder, type AfterOrder } from '../orderForm'
import { openingDays } from '../rules/dayWindow'
import type { Booker } from '../rules/order'
import { pickFreeItemIds } from '../rules/positionOrder'

interface PositionOrderState extends Booker, InvoiceChoice, DiscountChoice, Partial<Days> {
  /** As it is for the chosen days; null when it can't be booked. */
  detail?: Resource | null
  /** The single items and which of them are free; absent until it has come for the chosen days. */
  resourceStatus?: ResourceStatus
  /** As typed. */
  num?: string
  orderRemark?: string
}

interface BookedPosition {
  detailid: Id
  resourceType: Id
}

/** The first and the last booked day, "yyyy-MM-dd". */
interface Days {
  startDate: string
  endDate: string
}

interface Submission {
  data: BookedPosition
  request: ResourceOrderRequest
  callback: AfterOrder
}

const silently = () => undefined

const statusQuery = ({ detailid, resourceType }: BookedPosition, { startDate, endDate }: Days) => ({
  ResourceType: resourceType,
  ResourceIDs: [detailid],
  StartDate: formatDate(startDate, 'yyyy/MM/dd 00:00:00'),
  endDate: formatDate(endDate, 'yyyy/MM/dd 23:59:59'),
})

const readStatus = async (query: ResourceStatusQuery): Promise<ResourceStatus> =>
  ((await resourceResourceService.getResourceStatus(query))?.Items || [])[0] ?? {}

/** The booking of work stations and advertising spaces, from their days to the order. */
const positionorder = app.model({
  namespace: 'positionorder',
  state: {} as PositionOrderState,
  effects: {
    ...bookerEffects,
    ...discountEffects,
    ...placedEffects,
    /** `dayPriceType` is what the address says. Some links say something else there, so the resource itself decides. */
    async initPage({ data, dayPriceType }: { data: BookedPosition; dayPriceType: number }, fx) {
      const days = openingDays(storedWindow(), dayPriceType)
      await fx.put({ type: 'chooseDays', data, ...days })
      // In the park of the resource, which is known by now.
      fx.put({ type: 'getCurrentMemberUserAction' })
      const right = openingDays(storedWindow(), fx.state.detail?.DayPriceType)
      const isAsOpened = fx.state.startDate === days.startDate && fx.state.endDate === days.endDate
      if (fx.state.detail && isAsOpened && right.endDate !== days.endDate) {
        await fx.put({ type: 'chooseDays', data, ...right })
      }
    },
    /** What is free, and how much of it, is another thing for other days. */
    async chooseDays({ data, startDate, endDate }: { data: BookedPosition } & Days, fx) {
      fx.input({ startDate, endDate, resourceStatus: undefined })
      const query = statusQuery(data, { startDate, endDate })
      const [detail, resourceStatus] = await Promise.all([
        resourceResourceService.getResourceDetail(data.detailid, query),
        readStatus(query),
      ])
      const [found] = detail?.Items || []
      await enterParkOf(found, fx)
      // Other days may have been chosen meanwhile.
      if (fx.state.startDate !== startDate || fx.state.endDate !== endDate) return
      // Not to be had in these days, but maybe in others: the form stays.
      const taken = fx.state.detail ? { ...fx.state.detail, FreeItems: 0 } : null
      fx.input({ detail: found ?? taken, resourceStatus })
    },
    async positionSubmitAction({ data, request, callback }: Submission, fx) {
      const send = async (request: ResourceOrderRequest) => {
        const { Pcs = 0, StartDate: startDate, EndDate: endDate } = request
        const { placed, resourceStatus } = fx.state
        const isKnown = !placed && resourceStatus
        const status = isKnown ? resourceStatus : await readStatus(statusQuery(data, { startDate, endDate }))
        const ItemIDs = pickFreeItemIds(Pcs, status)
        if (!ItemIDs) throw new Refusal(`可被预订的数目小于${Pcs}个`)
        return resourceOrderService.resourceOrder({ ...request, ItemIDs })
      }
      await placeOrder(fx, request, callback, send).catch((error: unknown) => {
        // Somebody else may have taken them: people see what is left, and the next try takes others.
        const { startDate = '', endDate = '' } = fx.state
        fx.put({ type: 'chooseDays', data, startDate, endDate, fail: silently })
        throw error
      })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    positionorder: typeof positionorder
  }
}
