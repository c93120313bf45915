import {
  getToken,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
  isAuth,
  type RequestOptions,
} from '@/corekit'
import { existing } from './existing'
import type { Catalogue } from './park'
import { agrees, type IsRecent } from './sameRecord'
import type { StateVM, TransitStateRequest } from './stateFlow'
import { WorkOrderStatus } from './status'

/** The list in which people find what they have asked for. */
const OWN_ORDERS = '我的申请'

/** An application of a person to the park. Its files are bound to "KXServiceOrder". */
export interface WorkOrder {
  ID: number
  OrderNo?: string
  Subject?: string
  Description?: string
  CatalogueID?: Id
  CatalogueName?: string
  /** 0 waiting, 1 under way, 5 finished, -1 returned, -5 cancelled. */
  Status: number
  /** 6 to be evaluated, 7 evaluated. */
  TopicStatus?: number
  FlowStateID?: number
  /** Text. */
  FlowStateStatus?: string
  InputTime?: string
  Inputer?: string
  ContactPerson?: string
  ContactMobile?: string
  ContactEmail?: string
  /** Some forms send these two in this spelling. */
  contactEmail?: string
  contactName?: string
  CustomerID?: Id
  CustomerName?: string
  /** JSON of an object: what was typed, by the labels of the form. */
  FormXML?: string
  BindTableName?: string
  BindTableID?: Id
  ParkID?: Id | null
  ParkName?: string | null
  PrincipalUserID?: Id
  PrincipalUser?: string
  ServiceMode?: string
  ServiceModeValue?: number
  IsCharge?: number
  /** The channel, as a text and its code. */
  Sources?: string
  SourcesValue?: Id
}

export interface WorkOrderCreateRequest {
  Order: Partial<WorkOrder>
  /** Of an application that goes through a flow. */
  State?: TransitStateRequest
}

export interface WorkOrderItem {
  Order: WorkOrder
  State?: StateVM
  /** Server path of a picture. */
  Image?: string
}

export interface WorkOrderDetail {
  Order: WorkOrder
  StateVM?: StateVM
  /** Who sees to it; absent while nobody does. */
  Receiver?: { Avatar?: string; RealName?: string; NickName?: string; UserName?: string; Mobile?: string }
}

export interface WorkOrderLog {
  Inputer?: string
  InputTime: string
  Description?: string
  Remarks?: string
}

/** A reply to the applicant. */
export interface WorkOrderBack {
  Inputer?: string
  InputTime: string
  /** Empty for a plain reply. */
  Type?: string
  /** HTML. */
  Remarks?: string
}

export interface RepairCost {
  FeeName?: string
  /** Of material. */
  Number?: number
  /** Of labour. */
  ArtificialNumber?: number
  /** Yuan. */
  TotalAmount?: number
  Inputer?: string
  InputTime?: string
}

/** What others have asked the park. */
export interface ConsultQuestion {
  Question: string
  /** HTML. */
  Answer?: string
}

export type WorkOrderStatistics = Partial<Record<'待确认' | '处理中' | '已完成' | '待评论' | '已退回', number>>

export class WorkOrderService extends HttpService<WorkOrderDetail> {
  constructor() {
    super('WorkOrder/Index', { verbatim: 'DataSource' })
  }

  override get(id: Id): Promise<WorkOrderDetail> {
    return existing(super.get(id))
  }

  override getPaged(query?: PageRequest): Promise<PagedResult<WorkOrderItem>> {
    return super.getPaged(query)
  }

  /**
   * Names the new order by its flow state, or by its id where no flow is involved. `place`: the list in which people find it.
   */
  override post(body: Required<WorkOrderCreateRequest>, place?: string): Promise<{ FlowStateID: number }>
  override post(body: WorkOrderCreateRequest, place?: string): Promise<number>
  override post(body: WorkOrderCreateRequest, place = OWN_ORDERS): Promise<unknown> {
    const find = (isRecent: IsRecent) => this.findPosted(body, isRecent)
    return this.httpPost('Post', body, isAuth() ? { lookUp: { find, place } } : undefined)
  }

  /** One's own orders of the same kind that say the same, as `post` would have named them. */
  private async findPosted({ Order, State }: WorkOrderCreateRequest, isRecent: IsRecent): Promise<unknown[]> {
    const { CatalogueID, ParkID } = Order
    const query = {
      CatalogueID,
      ParkID: ParkID ?? undefined,
      InputerID: getToken()?.uid,
      ShowHidCatalogs: true,
      PageIndex: 1,
      PageSize: 20,
    }
    const own = ((await this.getByUser(query)).Items || []).map(({ Order }) => Order)
    if (State) {
      const sent = own.filter(({ FlowStateID }) => FlowStateID === Number(State.StateID))
      return sent.map(({ FlowStateID }) => ({ FlowStateID }))
    }
    const isSame = (order: WorkOrder) =>
      isRecent(order.InputTime) && agrees(Order, order, 'Subject', 'Description', 'FormXML')
    return own.filter(isSame).map(({ ID }) => ID)
  }

  /** Whether an order has come to a status. */
  private readonly stands = (id: Id, status: number): RequestOptions => ({
    lookUp: { find: async () => ((await this.get(id)).Order.Status === status ? [true] : []), place: OWN_ORDERS },
  })

  getByUser(query: PageRequest): Promise<PagedResult<WorkOrderItem>> {
    return this.httpPage('GetByUser', { ...query, IsStateOrder: true })
  }

  getStatisticsByUser(query: { ParkID: Id | null }): Promise<WorkOrderStatistics | undefined> {
    return this.httpGet('GetStatisticsByUser', resolveRequestParams({ ...query, IsStateOrder: true }))
  }

  /** The catalogue of a code, and the flow whose form opens an application. */
  getCatalogDTO(code: string): Promise<{ FlowID?: number; Catalog?: Catalogue } | undefined> {
    return this.httpGet(`GetCatalogDTO?catalogueCode=${encodeURIComponent(code)}`)
  }

  getLog(id: Id): Promise<WorkOrderLog[] | undefined> {
    return this.httpGet(this.resolveUrl('GetServiceOrderLog', id))
  }

  getRepairCost(query: { OrderID: Id }): Promise<RepairCost[] | undefined> {
    return this.httpGet('GetRepairCost', resolveRequestParams(query))
  }

  remindAdmin({ orderID }: { orderID: Id }): Promise<unknown> {
    return this.httpPost(`ManagerAuditRemind?orderID=${encodeURIComponent(orderID)}`)
  }

  /** The reason goes out as a bare text. */
  cancelApplay({ orderID, remark }: { orderID: Id; remark: string }): Promise<unknown> {
    return this.httpPost(this.resolveUrl('Cancel', orderID), remark, this.stands(orderID, WorkOrderStatus.cancel))
  }

  refuse(body: { ID: Id; Remark: string }): Promise<unknown> {
    return this.httpPut('Withdraw', body, this.stands(body.ID, WorkOrderStatus.Back))
  }

  finish(id: Id): Promise<unknown> {
    return this.httpPut(this.resolveUrl('finish', id), undefined, this.stands(id, WorkOrderStatus.Finish))
  }

  getInstitutionOrderByUser(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetInstitutionOrderByUser', resolveRequestParams(query))
  }

  getStatisticsByCatalogue(): Promise<unknown> {
    return this.httpGet('GetStatisticsByCatalogue')
  }

  getAppVersion(typeID: Id): Promise<unknown> {
    return this.httpGet('GetNewVersion', resolveRequestParams({ typeID }))
  }
}

export class WorkOrderBackService extends HttpService<WorkOrderBack> {
  constructor() {
    super('WorkOrder/Back')
  }

  getAllOrderBack(query: { OrderID: Id }): Promise<WorkOrderBack[]> {
    return this.getAll(query)
  }
}

export class WorkOrderQuestionService extends HttpService<ConsultQuestion> {
  constructor() {
    super('WorkOrder/Question')
  }
}

export class WorkOrderCatalogueService extends HttpService<Catalogue> {
  constructor() {
    super('WorkOrder/Catalogue')
  }

  getCateByCode(code: string): Promise<Catalogue | undefined> {
    return this.httpGet(this.resolveUrl('GetByCode', code))
  }
}

export const workOrderService = resolveService(WorkOrderService)
export const workOrderBackService = resolveService(WorkOrderBackService)
export const workOrderQuestionService = resolveService(WorkOrderQuestionService)
export const workOrderCatalogueService = resolveService(WorkOrderCatalogueService)
