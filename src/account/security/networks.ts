/*
 * Gathers in one table whatever differs between the social networks, so that the page and the
 * model look up a login type instead of branching on it. The page takes names, marks and platform
 * codes from it, the model the calls that bind and unbind. The exchange of a code reads its grant
 * and redirect from the same entry.
 */
import type { MarkName } from '@/components/icon/names'
import { AppEvents } from '@/components/tracking'
import { hostSettings, loginType, socialType, type LoginType, type TrackingEvent } from '@/corekit'
import { clientCredentials } from '@/services/oauth'
import { qqService } from '@/services/qq'
import type { SocialAnswer, SocialExchange } from '@/services/socialAccount'
import { wechatService } from '@/services/wechat'
import { weiboService } from '@/services/weibo'

interface Network {
  name: string
  mark: MarkName
  /** The server's code. */
  platform: string
  bindEvent: TrackingEvent
  grant: SocialExchange['grant_type']
  /**
   * A key into the host's redirect addresses, not an address itself. WeChat and QQ share the first
   * key.
   */
  redirect: 'qqredirect_uri' | 'weiboredirect_uri'
  exchange: (body: SocialExchange) => Promise<SocialAnswer>
  /**
   * False means that the binding did not happen; the model's effects turn it into a Refusal. The
   * same holds for `unbind`.
   */
  bind: (request: { openID: string }) => Promise<boolean>
  unbind: (request: { openID: string }) => Promise<boolean>
}

/**
 * The Record type makes the compiler demand an entry for each login type. The service functions
 * are stored apart from their service objects, so they must not rely on `this` being the service.
 */
export const networks: Readonly<Record<LoginType, Network>> = {
  [loginType.wechat]: {
    name: '微信',
    mark: 'wechat',
    platform: socialType.WeChat,
    bindEvent: AppEvents.c_app_Myself_weChatBind,
    grant: 'verification_code',
    redirect: 'qqredirect_uri',
    exchange: wechatService.getWechatLoginPost,
    bind: wechatService.bindWechatAccount,
    unbind: wechatService.unbindWechatAccount,
  },
  [loginType.qq]: {
    name: 'QQ',
    mark: 'qq',
    platform: socialType.QQ,
    bindEvent: AppEvents.c_app_Myself_qqBind,
    grant: 'token',
    redirect: 'qqredirect_uri',
    exchange: qqService.getQQLoginPost,
    bind: qqService.bindQQAccount,
    unbind: qqService.unbindQQAccount,
  },
  [loginType.weibo]: {
    name: '微博',
    mark: 'sinaweibo',
    platform: socialType.WeiBo,
    bindEvent: AppEvents.c_app_Myself_weiboBind,
    grant: 'token',
    redirect: 'weiboredirect_uri',
    exchange: weiboService.getWeiBoLoginPost,
    bind: weiboService.bindWeiboAccount,
    unbind: weiboService.unbindWeiboAccount,
  },
}

/** Changes the code of an authorisation into the person's id at the network, and into a token if an account is bound. */
export function exchangeCode(type: LoginType, code: string): Promise<SocialAnswer> {
  // For QQ this yields the grant 'token' and the key 'qqredirect_uri'.
  const { exchange, grant, redirect } = networks[type]
  return exchange({
    grant_type: grant,
    ...clientCredentials(),
    redirect_uri: hostSettings.server.redirectUrl?.[redirect],
    code,
  })
}
