/*
 * Sends applications to move into a park and reads those of the signed-in person, as a paged list
 * or one by one. The posting method hands over, with the body, a lookup that goes through that
 * same paged list for the record just sent.
 */
import { HttpService, resolveService, type Id, type PagedResult, type PageRequest } from '@/corekit'
import { agrees, type IsRecent } from './sameRecord'

/** A project that asks to move into a park. */
export interface CheckInRequest {
  ProjectName: string
  /** The company behind it. */
  CustomerName: string
  IndustryCategory: string
  OperationState?: string
  Area: string
  Summary: string
  PrincipalUser: string
  Contacts: { ContactName: string; Mobile: string }[]
  Members: { ContactName: string; Position: string; Resume: string }[]
  Products: { MarketSize: string; ProductAdvantage: string }[]
  /** Null when there was no financing. */
  FinancingRecords:
    | {
        Investor: string
        FinancingTime: string
        FinancingAmount: string
        InvestorType?: string
        InvestorTypeValue?: string
      }[]
    | null
  Sources: '网上接入'
  SourcesValue: '2'
  ProductIndex: { Title: string; Date: string; Count: string }[]
  ParkID: Id | null
}

/** Its pictures are bound to "KXProject". */
export interface CheckInApplication extends CheckInRequest {
  ID: number
  /** 1 under review, 2 passed, -1 returned. */
  ApplyStatus?: Id
  InputTime?: string
  /** Why it was returned. */
  Remarks?: string
}

export class CheckinService extends HttpService<CheckInApplication> {
  constructor() {
    super('Checkin/Index')
  }

  postRequestProject(body: CheckInRequest): Promise<CheckInApplication> {
    // Keeps an application only if `isRecent` accepts its `InputTime` and project, company and
    // summary agree with the body, so an older one with the same three texts doesn't pass for the
    // new one.
    const find = async (isRecent: IsRecent) => {
      // `??` drops a null park but would keep an id of 0. An answer without `Items` counts as an
      // empty list, so the filter then finds nothing.
      const own =
        (await this.getMyCheckIn({ ParkID: body.ParkID ?? undefined, PageIndex: 1, PageSize: 10 })).Items || []
      return own.filter(
        made => isRecent(made.InputTime) && agrees(body, made, 'ProjectName', 'CustomerName', 'Summary'),
      )
    }
    return this.httpPost('PostRequestProject', body, { lookUp: { find, place: '我的入驻申请' } })
  }

  getMyCheckIn(query: PageRequest): Promise<PagedResult<CheckInApplication>> {
    return this.httpPage('GetRequestProjectsByUser', query)
  }

  getMyCheckInDetail(id: Id): Promise<CheckInApplication> {
    return this.httpGet(this.resolveUrl('GetRequestProjectInfo', id))
  }
}

export const checkinService = resolveService(CheckinService)
