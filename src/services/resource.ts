import {
  getToken,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
  type RequestOptions,
} from '@/corekit'
import type { TableBinding } from './file'
import type { Topic } from './interactive'
import { agrees, type IsRecent } from './sameRecord'

/** The list in which people find what they have booked. */
const OWN_ORDERS = '我的订单'

/** A room, a place or a space that people can book. Its record is bound to "KXResource". */
export interface Resource {
  ID: number
  /** What lies behind it; the pictures are bound to "KXRoom" and this id. */
  RoomID: number
  RoomName: string
  /** 2 work station, 3 meeting room, 4 advertising space, 5 parking, 6 site, 7 studio. */
  RoomTypeID: number
  DayPrice?: number
  /** 1 by the day, 2 by the month. */
  DayPriceType?: number
  /** Still free in the window asked for. */
  FreeItems?: number
  TotalItems?: number
  /** Square metres. */
  ChargingArea?: number
  /** Persons. */
  MaxCapacity?: number
  BuildingName?: string
  Address?: string
  ContactPerson?: string
  ContactTel?: string
  /** HTML. */
  Summary?: string
  /** Plain text with line breaks. */
  Remarks?: string
  FileUsageUrl?: string
  ImgUrls?: string[]
  /** False when it can't be booked now. */
  IsValid?: boolean
  ParkID?: Id
  ParkName?: string
}

/** The window goes by either spelling. Dates are "yyyy/MM/dd hh:mm:ss", also with dashes. */
interface ResourceWindow {
  ResourceType: Id
  StartDate?: string
  EndDate?: string
  startDate?: string
  endDate?: string
}

export interface ResourceQuery extends ResourceWindow {
  /** From 1. */
  PageIndex: number
  PageSize?: number
  /** Search text. */
  Key: string
  parkID: Id | null
  IsFilterEffective: true
  OrderBy: string
  /** Value of an equipment tag. */
  TagIDs?: Id
  MinCapacity?: number | null
  MaxCapacity?: number | null
  ProjectID?: Id
  BuildingID?: Id
  IsCharge?: boolean
}

/** Asks for certain resources in a window. */
export interface ResourceStatusQuery extends ResourceWindow {
  ResourceIDs: Id[]
}

/** A half hour of a room, or one of the items that are booked by their number. */
export interface ResourceSlot {
  ItemID: Id
  /** When it starts. */
  ItemCode: string
  EndTime: string
  /** 0 free, 1 booked, 3 and 4 not to be had. */
  Status: number
  OrderID?: Id
  /** Who booked it. */
  Order?: { ContactPerson?: string; ContactMobile?: string }
}

/** The slots of one resource, in the order of time. */
export interface ResourceStatus {
  Items?: ResourceSlot[]
}

/** Booking rules. */
export interface ResourceConfig {
  /** How many days can be booked, today included. */
  BookingDay?: number
  /** Percent of an order that points may pay. */
  IntegralDeductRatio?: number
  /** A confirmed free order can be cancelled until so many minutes before its start. */
  NoResponCancelTime?: number
}

/** The price in a part of the day. The parts make up the open hours. */
export interface TimePrice {
  TimeInterval?: string
  /** "hh:mm", like the end. */
  StartTime: string
  EndTime: string
  /** Absent or 0 is free. */
  Price?: number
  Unit?: string
  /** 0 by the hour, 31 by the half hour. */
  UnitValue?: number
}

/** A service that can be booked with a room. */
export interface ResourceDevice {
  ID: number
  ResourceID: number
  DeviceName: string
  Price: number
  Unit?: string
}

export interface MeetingRoomDetail {
  MeetingRoom?: {
    RoomName?: string
    MaxCapacity?: number
    Address?: string
    ContactPerson?: string
    ContactTel?: string
    TagList?: string[]
  }
  Resource?: Resource
  TimePrice?: TimePrice[]
  Device?: ResourceDevice[]
}

/** A group of buildings with rooms. Its pictures are bound to "KXRoomProject". */
export interface SpaceProject {
  ID: number
  ProjectName: string
  ProjectAbbr?: string
  Address?: string
  BuildingArea?: number
  ParkingNum?: number
  /** HTML. */
  Introduction?: string
}

export interface SpaceBuilding {
  ID: number
  BuildingName: string
}

/** A room as the space showcase lists it. */
export interface SpaceRoom {
  ID: number
  ResourceID?: number
  RoomName?: string
  RoomTypeID?: number
  DayPriceType?: number
  EstimateArea?: number
  ActualArea?: number
  MaxCapacity?: number
  BuildingName?: string
  Address?: string
  DayPrice?: number
  FileUsageUrl?: string
  ImgUrls?: string[]
}

/** One line of an order. A client writes only booked services, "KXResourceDevice". */
export interface ResourceOrderItem extends TableBinding {
  /** Name of the service, or the text of a period. */
  BindTableValue?: string
  ResourceID?: Id
  Quantity?: number
  Price?: number
  /** As the server priced it. */
  TotalPrice?: number
}

/** What a booking and its order have in common. */
interface Booking {
  ResourceID: Id
  StartDate: string
  EndDate: string
  /** How many items, where they are booked by their number. */
  Pcs?: number
  ContactPerson?: string
  ContactMobile?: string
  ContactEmail?: string
  CustomerName?: string
  /** The person's remark. */
  Description?: string
  OrderItem?: ResourceOrderItem[]
}

/** Books a resource. The binding names it once more. */
export interface ResourceOrderRequest extends Booking, TableBinding {
  BindTableName: 'KXResource'
  ItemIDs?: Id[]
  MemberName?: string
  /** Whether an invoice is wanted; the next four say which. */
  IsCashPay?: boolean
  CashPayType?: string | null
  CashPayTypeValue?: Id | null
  CashID?: Id | null
  CashInvoiceID?: Id | null
  ParkID: Id | null
  /** 1 personal points, 2 those of the company. */
  IntegralType?: number
  DeductionIntegral?: number
  /** Ids of the single coupons used. */
  CouponID?: Id[] | null
}

export interface ResourceOrder extends Booking {
  ID: number
  OrderNo: string
  ResourceName: string
  /** As `RoomTypeID` of a resource. */
  ResourceType: number
  RoomID?: number
  RoomAddress?: string
  DayPriceType?: number
  /**
   * 1 to be checked, 2 unpaid, 4 complete, 8 refused, 10 to be used, 32 cancelled, 64 refund asked for, 128 refunded,
   * 138 refund refused.
   */
  OrderStatus: number
  CommentStatus?: number
  /** What is due; 0 when there is nothing to pay. */
  TotalAmount: number
  OriginalPrice?: number
  DiscountAmount?: number
  /** Seconds left to pay. */
  UnpaidTime?: number
  InputTime?: string
  Coupons?: { Price: number }[]
  /** In lists: a confirmed free order can be cancelled until so many minutes before its start. */
  NoResponCancelTime?: number
}

/** A step in the life of an order. */
export interface ResourceOrderLog {
  Operate: string
  InputTime: string
}

/** Cancels an order or asks for its money. */
export interface OrderOperation {
  OrderID: Id
  OrderStatus: 'Closed' | 'Unrefunded'
  Operate: string
  Summary: string
}

export type ResourceOrderCount = Partial<Record<'待支付' | '待使用' | '已成功' | '待评论' | '待审核', number>>

export class ResourceResourceService extends HttpService<Resource> {
  constructor() {
    super('Resource/Resource')
  }

  getResource(body: ResourceQuery): Promise<PagedResult<Resource>> {
    return this.httpPost('GetRoomResource', body, { write: false })
  }

  /** One entry for each resource asked for. */
  getResourceStatus(body: ResourceStatusQuery): Promise<PagedResult<ResourceStatus> | undefined> {
    return this.httpPost('GetRoomResourceStatus', body, { write: false })
  }

  /** The resource is the only item. */
  getResourceDetail(id: Id, body: ResourceStatusQuery): Promise<PagedResult<Resource> | undefined> {
    return this.httpPost(this.resolveUrl('GetRoomResource', id), body, { write: false })
  }

  /** Evaluations. */
  getResourceTopic(query: PageRequest & { id: Id }): Promise<PagedResult<Topic>> {
    return this.httpPage(this.resolveUrl('GetResourceTopic', query.id), query)
  }

  getResourceConfig(id: Id): Promise<ResourceConfig | undefined> {
    return this.httpGet(this.resolveUrl('GetResourceConfig', id))
  }
}

export class ResourceRoomIndexService extends HttpService {
  constructor() {
    super('Resource/RoomIndex')
  }

  /** The projects of a park: with their statistics page by page, else all at once. */
  getResource(query: PageRequest & { statistics: true }): Promise<PagedResult<SpaceProject>>
  getResource(query: { parkID: Id | null }): Promise<SpaceProject[]>
  getResource(query: object): Promise<unknown> {
    return this.httpGet('GetProjects', resolveRequestParams(query))
  }

  getBuildinds(projectID: Id, query: { parkID: Id | null }): Promise<SpaceBuilding[]> {
    return this.httpGet(this.resolveUrl('GetBuildings', projectID), resolveRequestParams(query))
  }

  getMeetingRoomByResource(id: Id): Promise<MeetingRoomDetail> {
    return this.httpGet(this.resolveUrl('GetMeetingRoomByResource', id))
  }

  getRoomStatistics(query: PageRequest): Promise<PagedResult<SpaceRoom> | undefined> {
    return this.httpGet('GetRoomStatistics', resolveRequestParams(query))
  }

  getProjectStatisticsWithID(id: Id): Promise<SpaceProject | undefined> {
    return this.httpGet(this.resolveUrl('GetProject', id))
  }

  getMeetingRoomInfo(id: Id): Promise<unknown> {
    return this.httpGet(this.resolveUrl('GetMeetingRoomInfo', id))
  }

  getProjectStatistics(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetProjectStatistics', resolveRequestParams(query))
  }
}

export class ResourceOrderService extends HttpService<ResourceOrder> {
  constructor() {
    super('Resource/Order')
  }

  resourceOrder(body: ResourceOrderRequest): Promise<ResourceOrder> {
    const { ResourceID, CouponID } = body
    const find = async (isRecent: IsRecent) => {
      const own =
        (await this.getPaged({ InputerID: getToken()?.uid, ResourceID, PageIndex: 1, PageSize: 20 })).Items || []
      const same = own.filter(
        order =>
          isRecent(order.InputTime) && agrees(body, order, 'ResourceID', 'StartDate', 'EndDate', 'Pcs', 'Description'),
      )
      const orders = await Promise.all(same.map(({ ID }) => this.get(ID)))
      return orders.filter(({ Coupons }) => (Coupons?.length ?? 0) === (CouponID?.length ?? 0))
    }
    return this.httpPut('Order', body, { lookUp: { find, place: OWN_ORDERS } })
  }

  /** A step has been taken when the order has come to one of these statuses. */
  private leadsTo(id: Id, ...statuses: number[]): RequestOptions {
    const find = async () => (statuses.includes((await this.get(id)).OrderStatus) ? [true] : [])
    return { lookUp: { find, place: OWN_ORDERS } }
  }

  /** True when it is done. */
  orderOperate(body: OrderOperation): Promise<boolean> {
    return this.httpPost(
      'OrderOperate',
      body,
      this.leadsTo(body.OrderID, ...(body.OrderStatus === 'Closed' ? [32] : [64, 128])),
    )
  }

  getOrderLog(id: Id): Promise<ResourceOrderLog[]> {
    return this.httpGet(`OrderLog?id=${encodeURIComponent(id)}`)
  }

  getOrderCount(query: { notResourceType: string; ParkID: Id | null }): Promise<ResourceOrderCount | undefined> {
    return this.httpGet('GetCountByUser', resolveRequestParams(query))
  }

  /** True when it is cancelled. */
  cancelOrder(query: { id: Id }): Promise<boolean> {
    return this.httpGet(
      'CancelOrder',
      resolveRequestParams(query, { write: true, ...this.leadsTo(query.id, 32, 64, 128) }),
    )
  }

  /** Withdraws the request for a refund; true when it is done. */
  cancelRefundOrder(query: { orderID: Id }): Promise<boolean> {
    const options = { write: true, ...this.leadsTo(query.orderID, 4, 10) }
    return this.httpGet('CancelRefundApply', resolveRequestParams(query, options))
  }

  /** Asks for a refund once more; true when it is done. */
  reRefundOrder(query: { orderID: Id }): Promise<boolean> {
    const options = { write: true, ...this.leadsTo(query.orderID, 64, 128) }
    return this.httpGet('AgainRefund', resolveRequestParams(query, options))
  }
}

export const resourceResourceService = resolveService(ResourceResourceService)
export const resourceRoomIndexService = resolveService(ResourceRoomIndexService)
export const resourceOrderService = resolveService(ResourceOrderService)
