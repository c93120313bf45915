/*
 * Tells the server of events such as a login, a share or a bound account, with one GET request for
 * each call. The methods keep no state of their own and don't depend on one another. Answers are
 * typed unknown, so a caller must narrow one before reading it.
 */
import { HttpService, resolveRequestParams, resolveService, type Id, type PageRequest } from '@/corekit'

/** The record that was shared. */
export interface ThirdShareQuery {
  bindTableID: Id
  bindTableName: string
  /**
   * May be left out: the id and table name are enough for the type.
   */
  bindTableValue?: string
}

/** Asks for the loyalty points of an event of the account. Nobody waits for them. */
export class MobileApiAppLoyaltyService extends HttpService {
  constructor() {
    super('MobileApi/AppLoyalty')
  }

  /**
   * Sends no parameters; the call itself is the whole message.
   */
  getRegisterLogin(): Promise<unknown> {
    return this.httpGet('RegisterLogin')
  }

  /**
   * Takes the percentage as text, so its format is up to the caller.
   */
  getPerfectInformation(query: { percent: string }): Promise<unknown> {
    return this.httpGet('PerfectInformation', resolveRequestParams(query))
  }

  getThirdShare(query: ThirdShareQuery): Promise<unknown> {
    return this.httpGet('ThirdShare', resolveRequestParams(query))
  }

  getBindWeChat(query: PageRequest): Promise<unknown> {
    return this.httpGet('BindWeChat', resolveRequestParams(query))
  }

  getBindQQ(query: PageRequest): Promise<unknown> {
    return this.httpGet('BindQQ', resolveRequestParams(query))
  }

  getBindWeibo(query: PageRequest): Promise<unknown> {
    return this.httpGet('BindWeibo', resolveRequestParams(query))
  }
}

export const mobileApiAppLoyaltyService = resolveService(MobileApiAppLoyaltyService)
