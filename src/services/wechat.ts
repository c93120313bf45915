/*
 * Gives the shared social-account requests their WeChat names under `Wechat/Index`. The aliases
 * copy arrow functions set during `super()`, so they keep `this` even when passed around detached.
 */
import { resolveService } from '@/corekit'
import { SocialAccountService } from './socialAccount'

export class WechatService extends SocialAccountService {
  readonly getWechatLoginPost = this.exchange
  readonly bindWechatAccount = this.bind
  readonly unbindWechatAccount = this.unbind
  readonly getWechatAccount = this.getAccount
  readonly getWechatLogin = this.getLogin
  readonly deleteWechatAccount = this.deleteAccount

  constructor() {
    super('Wechat/Index')
  }
}

export const wechatService = resolveService(WechatService)
