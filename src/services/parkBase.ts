import { HttpService, resolveRequestParams, resolveService, type PagedResult, type PageRequest } from '@/corekit'
import type { Favorite, GlobalSearchResult } from './global'
import type { Park } from './park'

/** What a park tells about itself. Its pictures are bound to "kxpark" and this `ID`. */
export interface ParkBase {
  ID: number
  ParkName?: string
  ParkShortName?: string
  Address?: string
  ContactName?: string
  ContactTel?: string
  ServiceTel?: string
  /** Square metres. */
  TotalBulidingArea?: number
  AfforestedArea?: number
  /** Percent. */
  AfforestedRate?: number
  ActualVolumeRate?: number
  RoomRate?: number
  ParkingSpace?: number
  /** HTML. */
  Summary?: string
  Remarks?: string
}

export interface ParkDetail {
  Park?: Park
  ParkBase?: ParkBase
}

export interface NearestPark {
  ParkID: number
  ParkName: string
}

/** `get` takes the id of the park. */
export class ParkBaseService extends HttpService<ParkDetail | undefined> {
  constructor() {
    super('ParkBase/Index')
  }

  /** Nothing when no park is near. */
  GetNearPark(query: { lng: number; lat: number }): Promise<NearestPark | undefined> {
    return this.httpGet('GetNearPark', resolveRequestParams(query))
  }

  getUserFollow(query: PageRequest): Promise<PagedResult<Favorite>> {
    return this.httpPage('GetUserFollow', query)
  }

  getFollowCount(query: PageRequest): Promise<number> {
    return this.httpGet('GetUserFollowCount', resolveRequestParams(query))
  }

  search(key: string): Promise<GlobalSearchResult | undefined> {
    return this.httpGet('GetGlobalSearch', resolveRequestParams({ key }))
  }
}

export const parkBaseService = resolveService(ParkBaseService)
