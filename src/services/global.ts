import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'
import type { TableBinding } from './file'
import type { FollowRecord } from './interactive'
import type { AppModule } from './mobileApp'

/** A found record: which of the fields it has depends on its kind. */
export interface SearchEntry {
  ID: number
  Title?: string
  CircleName?: string
  RoomName?: string
  OrganizationName?: string
  ProductName?: string
  /** HTML, but for policies, which keep it one level deeper. */
  ContentHTML?: string
  Content?: { ContentHTML?: string }
  ContentTEXT?: string
  CircleAbout?: string
  Summary?: string
  Remarks?: string
  CatalogueName?: string
  InputTime?: string
  ApplyStartTime?: string
  RoomTypeID?: number
  RoomID?: number
  DayPriceType?: number
  ServiceCatalogueIDs?: string
}

type SearchKind =
  | 'Activity'
  | 'Article'
  | 'Policy'
  | 'Circle'
  | 'MeetingRoom'
  | 'Station'
  | 'Advertising'
  | 'Venue'
  | 'Institution'
  | 'ServiceProduct'

export interface GlobalSearchResult extends Partial<Record<SearchKind, SearchEntry[]>> {
  AppModule?: AppModule[]
  HasWorkOrder?: boolean
  HasResourceOrder?: boolean
}

export interface Favorite {
  follow: FollowRecord
}

/** Counts of what waits for an administrator, by function. */
export type AdminCounters = Record<string, number | undefined>

export class GlobalService extends HttpService {
  constructor() {
    super('Global/Index')
  }

  getGlobalSearch(query: PageRequest): Promise<GlobalSearchResult | undefined> {
    return this.httpGet('GetGlobalSearch', resolveRequestParams(query))
  }

  getGlobalSearchDetail(query: PageRequest): Promise<GlobalSearchResult | undefined> {
    return this.httpGet('GetGlobalSearchDetail', resolveRequestParams(query))
  }

  getUserFollowCount(query: { InputerId: Id }): Promise<number> {
    return this.httpGet('GetUserFollowCount', resolveRequestParams(query))
  }

  getUserFollow(query: PageRequest): Promise<PagedResult<Favorite>> {
    return this.httpPage('GetUserFollow', query)
  }

  /** Notes that the person has opened a record. No user asked for it, so a failure stays silent. */
  PostBrowse(body: TableBinding): Promise<unknown> {
    return this.httpPost('PostBrowse', body, { write: false })
  }

  /** Those of the records that the person has opened. */
  GetBrowses(body: { BindTableName: string; BindTableIDs: Id[] }): Promise<{ BindTableID: number }[] | undefined> {
    return this.httpPost('GetBrowses', body, { write: false })
  }

  GetAdminModule(query: PageRequest): Promise<AdminCounters | undefined> {
    return this.httpGet('GetAdminModule', resolveRequestParams(query))
  }
}

export const globalService = resolveService(GlobalService)
