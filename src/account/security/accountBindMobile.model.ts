import { app, pageAddress, Refusal, ServiceError, toast, type LoginType, type StartCountdown } from '@/corekit'
import { authorizationService, type SocialBinding } from '@/services/authorization'
import { oauthMobileService } from '@/services/oauth'
import '../login.model'
import { signOut } from '@/session/signOut'
import { signIn } from '../signIn'
import { exchangeCode, networks } from './networks'
import { requestCode } from './requestCode'
import { authorise } from './socialAuthorisation'

/** The binding lies above a sign-in page, and that above the page that asked for it. */
const STEPS_BACK = 2

interface State {
  /** The bound accounts. */
  social?: SocialBinding[]
  /** The person at a network to whom no account is bound yet. It stays in memory: nobody else may find it. */
  openID?: string
  phoneNumber: string
  smsCode: string
}

interface Success {
  success: (text: string) => void
}

/** A code that a network gave for an exchange. */
interface Authorised {
  network: LoginType
  thirdcode: string
}

/** Binds accounts at social networks: those of the signed-in person, and the one by which somebody signs in first. */
const accountBindMobile = app.model({
  namespace: 'accountBindMobile',
  state: { phoneNumber: '', smsCode: '' } as State,
  effects: {
    async accountAccess(_, fx) {
      fx.input({ social: (await authorizationService.getSocialAccount()) ?? [] })
    },
    /** After a change: until the server has said what is bound now, a tap would ask for the same again. */
    accessAnew(_, fx) {
      fx.put({ type: 'delete', key: 'social' })
      fx.put({ type: 'accountAccess' })
    },
    async socialThirdLogin({ network }: { network: LoginType }, fx) {
      const { isLogin, query } = await authorise(network, { isLogin: false })
      if (isLogin) fx.push(`/login/accountbindmobile${query}`)
      // A network may give the same code again, and pages only see new addresses.
      else fx.replace(`${pageAddress.path}${query}&random=${Math.random()}`)
    },
    async socialGetThirdAccountBindAction({ network, thirdcode, success }: Authorised & Success, fx) {
      const { openid } = await exchangeCode(network, thirdcode)
      const isBound = openid !== undefined && (await networks[network].bind({ openID: openid }))
      fx.put({ type: 'accessAnew' })
      if (!isBound) throw new Refusal('绑定失败')
      success('绑定成功')
    },
    async accountUnBindAction({ network, openID, success }: { network: LoginType; openID: string } & Success, fx) {
      if (!(await networks[network].unbind({ openID }))) throw new Refusal('解除绑定失败')
      fx.put({ type: 'accessAnew' })
      success('解除绑定成功')
    },

    /** Signs in to the account that is bound to the person at the network; without one, that person is kept. */
    async checkThirdAccess({ network, thirdcode }: Authorised, fx) {
      fx.put({ type: 'showLoading' })
      const answer = await exchangeCode(network, thirdcode)
      if (answer.uid === undefined) {
        if (!answer.openid) throw new ServiceError('授权已失效，请返回重新授权')
        fx.input({ openID: answer.openid })
        toast.fail('请先绑定手机号')
      } else {
        signIn(answer)
        await fx.put({ type: 'login/getAllSceneAction', steps: STEPS_BACK })
      }
      fx.put({ type: 'hideLoading' })
    },
    async accountBMsendVerifyCode({ delay }: { delay: StartCountdown }, fx) {
      const { phoneNumber } = fx.state
      await requestCode(delay, () => oauthMobileService.getLoginCode({ username: phoneNumber }))
    },
    async smsLoginAndBindThird({ network, success }: { network: LoginType } & Success, fx) {
      const { phoneNumber, smsCode, openID = '' } = fx.state
      signIn(await oauthMobileService.loginNew({ username: phoneNumber, code: smsCode }))
      try {
        if (!(await networks[network].bind({ openID }))) throw new Refusal('绑定失败')
      } catch (error) {
        // Without the binding the sign-in is undone: the person wanted both.
        signOut()
        throw error
      }
      success('绑定成功')
      await fx.put({ type: 'login/getAllSceneAction', steps: STEPS_BACK })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    accountBindMobile: typeof accountBindMobile
  }
}
