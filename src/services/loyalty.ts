import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

/** The point sets of a member in one park. */
export interface UserLoyalty {
  CompanySetID?: number
  PersonalSetID?: number
  CompanyAvailableIntegral?: number
  PersonalAvailableIntegral?: number
}

export interface LoyaltyConfig {
  /** How many points are worth one yuan. */
  IntegralWorth?: number
  /** Help texts as HTML. */
  IntegralProfile?: string
  IntegralObtain?: string
  IntegralUse?: string
}

export interface LoyaltySet {
  /** The first one holds the points of the whole set. */
  DimensionStatistics?: { TotalPoints?: number }[]
}

export interface LoyaltyOperate {
  EventName?: string
  Remarks?: string
  /** Points with their sign. */
  Times?: number
  InputTime?: string
}

export interface LoyaltyOperateMonth {
  key: { Year: number; Month: number }
  infos?: LoyaltyOperate[]
  /** Points earned in the month. */
  sum?: number
  /** Points used in the month. */
  consumer?: number
}

export interface EventStatistic {
  Infos?: { Name: string; Value: number }[]
  Sum?: number
}

export interface LoyaltyEvent {
  EventName?: string
  /** The text while it is open and the one once it is done, split by "|". */
  AppOperation?: string
  IsOperate?: boolean
  AppIcon?: string
  /** HTML. */
  AppRemarks?: string
  AppRouteKey?: string
}

export interface LoyaltyEventCategory {
  CategoryName?: string
  Children?: LoyaltyEvent[]
}

export class LoyaltyService extends HttpService<LoyaltySet> {
  constructor() {
    super('Loyalty/Index')
  }

  getUserLoyalty(query: { accountID: Id; parkID: Id }): Promise<UserLoyalty | undefined> {
    return this.httpGet('GetUserLoyalty', resolveRequestParams(query))
  }

  getConfig(query?: PageRequest): Promise<LoyaltyConfig | undefined> {
    return this.httpGet('GetConfig', query && resolveRequestParams(query))
  }

  getLoyal(setID: Id): Promise<LoyaltySet | undefined> {
    return this.get(setID)
  }

  getOperatesByMonth(query: PageRequest): Promise<PagedResult<LoyaltyOperateMonth>> {
    return this.httpPage('GetOperatesByMonth', query)
  }

  getOperates(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetOperates', resolveRequestParams(query))
  }
}

export class LoyaltyEventService extends HttpService<LoyaltyEvent> {
  constructor() {
    super('Loyalty/Event')
  }

  getetEventStatistic(query: PageRequest): Promise<EventStatistic | undefined> {
    return this.httpGet('GetEventStatistic', resolveRequestParams(query))
  }

  getIntergralRulue(query: PageRequest): Promise<LoyaltyEventCategory[] | undefined> {
    return this.httpGet('GetEventsByCategory', resolveRequestParams(query))
  }
}

export const loyaltyService = resolveService(LoyaltyService)
export const loyaltyEventService = resolveService(LoyaltyEventService)
