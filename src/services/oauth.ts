import {
  authProvider,
  hostSettings,
  HttpService,
  resolveRequestParams,
  resolveService,
  type Credentials,
  type TokenAnswer,
} from '@/corekit'
import { authorizationService } from './authorization'

/** How the app introduces itself to the server. */
export const clientCredentials = () => {
  const { apiKey } = hostSettings.server
  return { client_id: apiKey?.apiKey, client_secret: apiKey?.secret }
}

class TokenService extends HttpService {
  constructor() {
    super(() => hostSettings.server.auth?.oauth2Url)
  }

  /** Takes the token of a sign-in. What was known of the account before it is forgotten. */
  refreshToken(token: TokenAnswer, autoRefresh?: boolean): void {
    authorizationService.clearCurrentUser()
    authProvider.refreshToken(token, autoRefresh)
  }
}

export class OAuthService extends TokenService {
  login(credentials: Credentials): Promise<TokenAnswer> {
    const body = { ...clientCredentials(), grant_type: 'password', ...credentials }
    return this.httpPost('access_token', body, { allowAnonymous: true })
  }

  /** Only for hosts that allow the automatic sign-in, and after `refreshToken`. */
  refreshUID(credentials: Credentials): void {
    authProvider.refreshUID(credentials)
  }
}

/** Sign-in by a code that comes as a text message. The user name is the mobile number. */
export class OAuthMobileService extends TokenService {
  getLoginCode({ username }: { username: string }): Promise<unknown> {
    const query = { ...clientCredentials(), response_type: 'mobile', username }
    return this.httpGet('authorize', resolveRequestParams(query, { allowAnonymous: true, write: true }))
  }

  /** A number without an account gets one. */
  loginNew({ username, code }: { username: string; code: string }): Promise<TokenAnswer> {
    const query = { ...clientCredentials(), grant_type: 'authorization_mobile', username, code }
    return this.httpGet('access_token', resolveRequestParams(query, { allowAnonymous: true, write: true }))
  }
}

export const oauthService = resolveService(OAuthService)
export const oauthMobileService = resolveService(OAuthMobileService)
