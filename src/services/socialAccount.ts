import { HttpService, resolveRequestParams, type Id, type PageRequest, type TokenAnswer } from '@/corekit'

/** What the sign-in at a social network gave, to exchange for a token. */
export interface SocialExchange {
  grant_type: 'verification_code' | 'token'
  client_id?: string
  client_secret?: string
  redirect_uri?: string
  code: string
}

/** A token, or without `uid` nothing but the person at the network, to whom no account is bound yet. */
export type SocialAnswer = (TokenAnswer & { uid: Id; openid?: string }) | { uid?: undefined; openid?: string }

/** What the server offers alike for each social network. The services name it after their network. */
export class SocialAccountService extends HttpService {
  protected readonly exchange = (body: SocialExchange): Promise<SocialAnswer> => this.httpPost('access_token', body)

  /** True when it is bound to the signed-in account. */
  protected readonly bind = ({ openID }: { openID: string }): Promise<boolean> =>
    this.httpPost(`Bind?openID=${encodeURIComponent(openID)}`)

  /** True when it is no longer bound. */
  protected readonly unbind = ({ openID }: { openID: string }): Promise<boolean> =>
    this.httpDelete(`UnBind?openID=${encodeURIComponent(openID)}`)

  protected readonly getAccount = (query: PageRequest): Promise<unknown> =>
    this.httpGet('Get', resolveRequestParams(query))

  protected readonly getLogin = (query: PageRequest): Promise<unknown> =>
    this.httpGet('access_token', resolveRequestParams(query))

  protected readonly deleteAccount = (id: Id): Promise<unknown> => this.delete(id)
}
