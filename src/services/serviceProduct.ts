import { HttpService, resolveService, type Id, type PagedResult, type PageRequest } from '@/corekit'
import { agrees, type IsRecent } from './sameRecord'

/** What an institution offers. Its pictures are bound to "KXServiceProduct". */
export interface ServiceProduct {
  ID: number
  CatalogueID?: Id
  CatalogueName?: string
  ProductName: string
  /** Ids and names of the service types, joined by commas; so are those of whom it is for. */
  ServiceCatalogueIDs?: string
  ServiceCatalogueNames?: string
  ServiceObjectIDs?: string
  ServiceObjectNames?: string
  /** 1 free, 2 by negotiation, 3 at a price. */
  ChargeMode?: number
  /** As typed. */
  MinPrice?: string
  MaxPrice?: string
  PriceUnit?: string
  PriceUnitID?: Id
  /** The channel by which it came. */
  Source?: number
  Summary?: string
  ContactPerson?: string
  Mobile?: string
  Email?: string
  InstitutionID?: Id
  InstitutionName?: string
  IsRecommend?: boolean
  /** On the shelf. */
  IsValid?: boolean
  ParkID?: Id | null
  ApplyNumber?: number
  /** When it was last put on the shelf or taken off. */
  ValidTime?: string
  InputerID?: number
}

export class ServiceProductService extends HttpService<ServiceProduct> {
  constructor() {
    super('ServiceProduct/Index')
  }

  /** What is published stands on the shelf from that moment. */
  override post(body: { [Field in keyof ServiceProduct]?: ServiceProduct[Field] | null }): Promise<unknown> {
    const InstitutionID = body.InstitutionID ?? undefined
    const ParkID = body.ParkID ?? undefined
    const find = async (isRecent: IsRecent) => {
      const query = { InstitutionID, ParkID, IsValid: true, PageIndex: 1, PageSize: 20, orderBy: 'ValidTime desc' }
      const newest = (await this.getPaged(query)).Items || []
      return newest.filter(made => isRecent(made.ValidTime) && agrees(body, made, 'ProductName', 'Summary'))
    }
    return this.httpPost('Post', body, { lookUp: { find, place: '产品发布' } })
  }

  getProducts(query: PageRequest): Promise<PagedResult<ServiceProduct>> {
    return this.getPaged(query)
  }

  getProductsID(id: Id): Promise<ServiceProduct> {
    return this.get(id)
  }

  /** Counts a consultation. */
  chagePopularity(id: Id): Promise<unknown> {
    return this.httpGet(this.resolveUrl('ChangePopularity', id))
  }

  /** Puts products on the shelf or takes them off. */
  serviceProductValid(body: { IsValid: boolean; ProductIDs: Id[] }): Promise<unknown> {
    return this.httpPost('ServiceProductValid', body)
  }

  /** `Agree` is what publishers agree to, as HTML. */
  getConfig(): Promise<{ Agree?: string } | undefined> {
    return this.httpGet('GetConfig')
  }
}

export const serviceProductService = resolveService(ServiceProductService)
