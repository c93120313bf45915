/*
 * Gives the shared social-account requests their Weibo names under `Weibo/Index`. The aliases are
 * spelled partly `WeiBo`, partly `Weibo`, and callers must match each one exactly.
 */
import { resolveService } from '@/corekit'
import { SocialAccountService } from './socialAccount'

export class WeiboService extends SocialAccountService {
  readonly getWeiBoLoginPost = this.exchange
  readonly bindWeiboAccount = this.bind
  readonly unbindWeiboAccount = this.unbind
  readonly getWeiBoAccount = this.getAccount
  readonly getWeiBoLogin = this.getLogin
  readonly deleteWeiboAccount = this.deleteAccount

  constructor() {
    super('Weibo/Index')
  }
}

export const weiboService = resolveService(WeiboService)
