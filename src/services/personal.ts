import { HttpService, resolveRequestParams, resolveService } from '@/corekit'
import type { TableBinding } from './file'

/** What people tell about themselves beside their account: most of it as a text and its code, which the server wants as a number. */
export interface Personal extends TableBinding {
  ID: number
  Country?: string
  CountryValue?: number | string
  Nation?: string
  NationValue?: number | string
  /** Holds the marital status. */
  PoliticalStatus?: string
  PoliticalStatusValue?: number | string
  HighestDegree?: string
  HighestDegreeValue?: number | string
  /** Where the person comes from. */
  Province?: string
  ProvinceValue?: number | string
  City?: string | null
  CityValue?: number | string | null
  /** Joined by commas, like their codes. */
  Interests?: string
  InterestsValue?: string
  /** Signature. */
  Idiograph?: string
}

/** Records are bound to "SYSAccount" and the id of the account. */
export class PersonalService extends HttpService<Personal> {
  constructor() {
    super('Personal/Index')
  }

  /** Nothing when none was saved yet. */
  getByQuery(query: TableBinding): Promise<Personal | undefined> {
    return this.httpGet('GetByQuery', resolveRequestParams(query))
  }
}

export const personalService = resolveService(PersonalService)
