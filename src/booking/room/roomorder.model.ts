import { readIfThere } from '@/components/readIfThere'
import { app, formatDate, remember, type Id } from '@/corekit'
import type { InvoiceChoice } from '@/orders/invoice/invoiceChoice'
import type { Member } from '@/services/member'
import {
  resourceOrderService,
  resourceResourceService,
  resourceRoomIndexService,
  type MeetingRoomDetail,
  type ResourceOrderRequest,
  type ResourceStatus,
} from '@/services/resource'
import { ownMember } from '@/session/member.model'
import { bookerEffects } from '../booker'
import { storedWindow } from '../bookingWindow'
import { discountEffects, type DiscountChoice } from '../discounts/discounts'
import { enterParkOf } from '../enterParkOf'
import { placedEffects, placeOrder, type AfterOrder } from '../orderForm'
import type { Booker } from '../rules/order'
import type { ChosenDevice } from '../rules/prices'
import { readSlots, slotBoundaries } from '../rules/slots'
import { openingDay } from '../rules/window'

interface BookedRoom extends MeetingRoomDetail {
  Device?: ChosenDevice[]
}

interface RoomOrderState extends Booker, InvoiceChoice, DiscountChoice {
  /** Null when there is none. */
  roomdetail?: BookedRoom | null
  /** "hh:mm", from the first price period to the last; null without any. */
  openTime?: string | null
  closeTime?: string | null
  currentMember?: Member
  /** The shown day with the opening and the closing time, "yyyy/MM/dd hh:mm". */
  startDate?: string
  endDate?: string
  /** The half hours of the shown day: absent while they come, null when they couldn't be read. */
  resourceStatus?: ResourceStatus | null
  /** The chosen range, "hh:mm". */
  startTime?: string | null
  endTime?: string | null
  orderRemark?: string
}

/** What the slot page was opened with. */
interface BookedResource {
  detailid: Id
  resourceType: Id
}

interface Submission {
  request: ResourceOrderRequest
  successcallback: AfterOrder
}

const dateTime = (text: string) => formatDate(text, 'yyyy/MM/dd hh:mm:ss')

/** A booking from the choice of its half hours to the order. The form above the slots works on the same state. */
const roomorder = app.model({
  namespace: 'roomorder',
  state: {} as RoomOrderState,
  effects: {
    ...bookerEffects,
    ...discountEffects,
    ...placedEffects,
    initPage({ data }: { data: BookedResource }, fx) {
      fx.put({ type: 'getResourceRoomDetailAction', data })
      fx.put({ type: 'getResourceConfig', ID: data.detailid })
    },
    async getResourceRoomDetailAction({ data }: { data: BookedResource }, fx) {
      const roomdetail = await readIfThere(resourceRoomIndexService.getMeetingRoomByResource(data.detailid))
      await enterParkOf(roomdetail?.Resource, fx)
      const { TimePrice = [] } = roomdetail ?? {}
      const openTime = TimePrice.map(({ StartTime }) => StartTime).sort()[0] ?? null
      const closeTime =
        TimePrice.map(({ EndTime }) => EndTime)
          .sort()
          .at(-1) ?? null
      fx.input({ roomdetail, openTime, closeTime })
      if (openTime) fx.put({ type: 'getResourceStatusAction', data, day: openingDay(storedWindow().start) })

      fx.input({ currentMember: await ownMember(fx) })
    },
    /** Shows a day, "yyyy/MM/dd". */
    async getResourceStatusAction({ data, day }: { data: BookedResource; day: string }, fx) {
      const startDate = `${day} ${fx.state.openTime}`
      const endDate = `${day} ${fx.state.closeTime}`
      const isSameDay = fx.state.startDate === startDate && fx.state.resourceStatus !== null
      fx.input({ startDate, endDate, ...(!isSameDay && { resourceStatus: undefined }) })
      const show = (resourceStatus: ResourceStatus | null) => {
        // Another day may have been chosen meanwhile.
        if (fx.state.startDate !== startDate) return
        fx.input({ resourceStatus })
        remember('timeOrderArr', JSON.stringify(slotBoundaries(readSlots(resourceStatus?.Items, day))))
      }
      try {
        const status = await resourceResourceService.getResourceStatus({
          ResourceType: data.resourceType,
          ResourceIDs: [data.detailid],
          StartDate: dateTime(startDate),
          endDate: dateTime(endDate),
        })
        show((status?.Items || [])[0] ?? {})
      } catch (error) {
        // What was read before still stands.
        if (!fx.state.resourceStatus) show(null)
        throw error
      }
    },
    /** What was chosen has been ordered: the next booking starts with nothing. */
    startAnew(_, fx) {
      const { roomdetail } = fx.state
      const Device = roomdetail?.Device?.map(device => ({ ...device, selecCount: 0 }))
      fx.input({ placed: undefined, startTime: null, endTime: null, roomdetail: { ...roomdetail, Device } })
    },
    async initPageDetail(_, fx) {
      await fx.put({ type: 'getCurrentMemberUserAction' })
    },
    async roomSubmitAction({ request, successcallback }: Submission, fx) {
      await placeOrder(fx, request, successcallback, request => resourceOrderService.resourceOrder(request))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    roomorder: typeof roomorder
  }
}
