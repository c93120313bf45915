import { resolveService } from '@/corekit'
import { SocialAccountService } from './socialAccount'

export class QQService extends SocialAccountService {
  readonly getQQLoginPost = this.exchange
  readonly bindQQAccount = this.bind
  readonly unbindQQAccount = this.unbind
  readonly getQQAccount = this.getAccount
  readonly getQQLogin = this.getLogin
  readonly deleteQQAccount = this.deleteAccount

  constructor() {
    super('QQ/Index')
  }
}

export const qqService = resolveService(QQService)
