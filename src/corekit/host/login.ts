import { askHost, isYes, tellHost } from './bridge'

/** The networks as the host and our addresses name them. */
export const loginType = { wechat: 1, qq: 2, weibo: 3 } as const
export type LoginType = (typeof loginType)[keyof typeof loginType]

/** The server's codes for the same three, in `OpenPlatformCode`. */
export const socialType = { WeChat: 'WeChat', QQ: 'QQ', WeiBo: 'WeiBo' } as const

export interface SocialLogin {
  isLogin: boolean
  type: LoginType
  /** For one exchange at the park's server. */
  code: string
}

/** Has the network sign its user in. Rejects without a message when the user refuses or there is no host. */
export async function otherLogin(type: LoginType, { isLogin }: { isLogin: boolean }): Promise<SocialLogin> {
  const answer = await askHost<SocialLogin>('otherLogin', { type, isLogin }, { needsHost: true })
  return { type, code: '', ...answer, isLogin: isYes(answer?.isLogin) }
}

/** Hands the host the token record, for its own requests. */
export function postBridgeSetAnonymousToken(token: object | undefined): void {
  if (token) tellHost('postBridgeSetAnonymousToken', token)
}
