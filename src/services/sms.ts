/*
 * Requests codes by GET and posts registration, password and binding data under `SMS/Index`. The
 * code requests all go through `sendCode`, which marks them as writes; the posts hand their body
 * on as the caller built it.
 */
import { HttpService, resolveRequestParams, resolveService, type PageRequest } from '@/corekit'

/** The server's older code requests, beside those of the sign-in and the account. */
export class SMSService extends HttpService {
  constructor() {
    super('SMS/Index')
  }

  sendVerifyCode(mobile: string): Promise<unknown> {
    return this.sendCode('SendVerifyCode', { mobile })
  }

  sendLoginCode(mobile: string): Promise<unknown> {
    return this.sendCode('SendLoginCode', { mobile })
  }

  /**
   * Reaches the same action as `sendLoginCode`, but the caller supplies the whole query, `mobile`
   * included.
   */
  sendLoginCode2(query: PageRequest): Promise<unknown> {
    return this.sendCode('SendLoginCode', query)
  }

  sendResetCode(mobile: string): Promise<unknown> {
    return this.sendCode('SendResetCode', { mobile })
  }

  sendBindCode(mobile: string): Promise<unknown> {
    return this.sendCode('SendBindCode', { mobile })
  }

  regist(body: object): Promise<unknown> {
    return this.httpPost('Regist', body)
  }

  restPassword(body: object): Promise<unknown> {
    return this.httpPost('RestPassword', body)
  }

  bindMobile(body: object): Promise<unknown> {
    return this.httpPost('BindMobile', body)
  }

  /**
   * These GETs have an effect, since each call asks for another code, hence `write: true`.
   */
  private sendCode(action: string, query: PageRequest): Promise<unknown> {
    return this.httpGet(action, resolveRequestParams(query, { write: true }))
  }
}

export const smsService = resolveService(SMSService)
