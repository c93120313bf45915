import {
  getToken,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import { agrees, type IsRecent } from './sameRecord'
import type { WorkOrder, WorkOrderItem } from './workOrder'

/** The row of a service institution. Its pictures are bound to "KXInstitution". */
export interface Organization {
  ID: number
  /** The company that it belongs to. */
  CustomerID?: number
  CatalogueID?: Id
  CatalogueName?: string
  OrganizationName?: string
  OrganizationAbbr?: string
  /** HTML. */
  Summary?: string
  ContactPerson?: string
  Mobile?: string
  Tel?: string
  Email?: string
  Address?: string
  Website?: string
  OfficialAccount?: string
  MicroBlog?: string
  /** Of the person who applied. */
  ApplyMobile?: string
  /** Ids and names of the service types, joined by commas. */
  ServiceCatalogueIDs?: string
  ServiceCatalogueNames?: string
  /** Ids joined by commas, names by dashes. */
  ServiceCityValues?: string
  ServiceCitys?: string
  ParkID?: Id | null
  /** "yyyy-MM-dd". */
  RegistDate?: string
  BusinessCode?: string
  TaxRegistCode?: string
  StateTaxCode?: string
  /** 1 under review, 2 approved, -1 returned. */
  Status?: number
  Inputer?: string
  InputerID?: number
  InputTime?: string
  /** The channel by which it came; 1 is the PC. */
  Source?: number
  ProductNum?: number
  ApplyNumber?: number
  /** How often it was consulted. */
  Popularity?: number
  /** When it was approved. */
  SettleDate?: string
}

export interface Institution {
  Organization: Organization
  CompanyRegistration?: { RegistDate?: string; BusinessCode?: string }
  CompanyTaxation?: { TaxRegistCode?: string; StateTaxCode?: string }
  /** Newer names, to be shown in place of those of the row. */
  OrganizationNameNew?: string
  OrganizationAbbrNew?: string
}

/** Lists hold the bare rows, `get` gives the whole institution. */
export class InstitutionService extends HttpService<Institution | Organization> {
  constructor() {
    super('Institution/Index')
  }

  override get(id: Id): Promise<Institution> {
    return this.httpGet(this.resolveUrl('Get', id))
  }

  override getPaged(query?: PageRequest): Promise<PagedResult<Organization>> {
    return this.httpPage('GetPaged', query)
  }

  /** The id of the new institution. */
  override post(body: Omit<Institution, 'Organization'> & { Organization: Partial<Organization> }): Promise<number> {
    const { Organization: sent } = body
    const find = async (isRecent: IsRecent) => {
      const query = {
        inputerID: getToken()?.uid,
        ParkID: sent.ParkID ?? undefined,
        PageIndex: 1,
        PageSize: 10,
        orderBy: 'InputTime desc',
      }
      const own = (await this.getPaged(query)).Items || []
      return own.filter(made => isRecent(made.InputTime) && agrees(sent, made, 'OrganizationName')).map(({ ID }) => ID)
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '我的服务机构入驻' } })
  }

  getDetail(id: Id): Promise<Institution> {
    return this.get(id)
  }

  getInstitutionByID(id: Id): Promise<Institution> {
    return this.get(id)
  }

  /** With the row as the server has it, for somebody who sends it back. */
  getToEdit(id: Id): Promise<Institution> {
    return this.httpGet(this.resolveUrl('Get', id), resolveRequestParams({}, { verbatim: 'Organization' }))
  }

  /** That of a company, if it has one in the park. */
  getByParkUser(query: { ParkID: Id | null; CustomerID: Id }): Promise<Institution | undefined> {
    return this.httpGet('GetSingle', resolveRequestParams(query))
  }

  /** The order by which a company asked to become an institution, if it did. */
  getInstitutionOrderByUser(query: PageRequest): Promise<WorkOrder | undefined> {
    return this.httpGet('GetInstitutionOrderSingle', resolveRequestParams(query))
  }

  /** The applications that an institution has received. */
  getOrdersByInstitution(query: PageRequest): Promise<PagedResult<WorkOrderItem>> {
    return this.httpPage('GetOrdersByInstitution', query)
  }

  /** Counts a consultation. */
  chagePopularity(id: Id): Promise<unknown> {
    return this.httpGet(this.resolveUrl('ChangePopularity', id))
  }

  getByUser(): Promise<unknown> {
    return this.httpGet('GetByUser')
  }
}

export const institutionService = resolveService(InstitutionService)
