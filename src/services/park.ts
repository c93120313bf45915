import { HttpService, resolveService, type PagedResult, type PageRequest } from '@/corekit'

export interface Park {
  ID: number
  ParkName: string
  ShortName?: string
}

/** A group of work orders or services, found by its code. */
export interface Catalogue {
  ID: number
  CatalogName: string
  CatalogCode?: string
  /** 1 is the first level below the root. */
  Layer?: number
  SystemID?: number
}

/** `get` reads the list here, so it isn't the one that every service has. */
const ParkListService = HttpService<Park> as new (basePath: string) => Omit<HttpService<Park>, 'get'>

export class ParkService extends ParkListService {
  constructor() {
    super('Park/Index')
  }

  get(query?: PageRequest): Promise<PagedResult<Park>> {
    return this.getPaged(query)
  }
}

export class ParkCatalogueService extends HttpService<Catalogue> {
  constructor() {
    super('Park/Catalogue')
  }

  /** Nothing when the park has none of that code. */
  getCateByCode(code: string): Promise<Catalogue | undefined> {
    return this.httpGet(this.resolveUrl('GetByCode', code))
  }
}

export const parkService = resolveService(ParkService)
export const parkCatalogueService = resolveService(ParkCatalogueService)
