import { app, hostSettings, pageAddress, type LoginType, type StartCountdown } from '@/corekit'
import { memberService } from '@/services/member'
import { mobileApiAppLoyaltyService } from '@/services/mobileApi'
import { oauthMobileService, oauthService } from '@/services/oauth'
import { currentPark } from '@/session/park'
import { hasScenes, prepareScenes } from '@/session/pushScenes'
import { isStrongPassword } from './security/checks'
import { requestCode } from './security/requestCode'
import { authorise } from './security/socialAuthorisation'
import { signIn } from './signIn'

export const LoginMode = { sms: 0, pwd: 1 } as const

interface State {
  loginType: (typeof LoginMode)[keyof typeof LoginMode]
  /** The agreement is ticked. */
  checked: boolean
  /** A mobile number for the code by SMS; with a password also a user name or an e-mail address. */
  loginName: string
  /** The password or the code. */
  password: string
  /** A sign-in is under way. */
  showloading?: boolean
}

/** How many entries of the history lie above the page that asked for the sign-in. */
interface Depth {
  steps: number
}

const ignore = () => undefined

/** Milliseconds for which the messages may hold up the end of a sign-in. */
const MOST_WAIT = 3000

let openings = 0

/** Whether no sign-in page has been opened since: an answer that comes after that changes nothing. */
function untilNextOpening(): () => boolean {
  const now = openings
  return () => now === openings
}

/** The sign-in form, and all ways to sign in. */
const login = app.model({
  namespace: 'login',
  state: { loginType: LoginMode.sms, checked: true, loginName: '', password: '' } as State,
  reducers: {
    /** Changes between code and password. A mobile number is a user name, too, but not the other way round. */
    swap: (state: State): State =>
      state.loginType === LoginMode.sms
        ? { ...state, loginType: LoginMode.pwd, password: '' }
        : { ...state, loginType: LoginMode.sms, password: '', loginName: '' },
  },
  effects: {
    initPage() {
      openings++
    },

    async sendVerifyCode({ delay }: { delay: StartCountdown }, fx) {
      const { loginName } = fx.state
      await requestCode(delay, () => oauthMobileService.getLoginCode({ username: loginName }))
    },

    /** A number without an account gets one. */
    async smsLogin({ steps }: Depth, fx) {
      const { loginName, password } = fx.state
      const isWanted = untilNextOpening()
      fx.put({ type: 'showLoading' })
      const token = await oauthMobileService.loginNew({ username: loginName, code: password })
      if (!isWanted()) return
      signIn(token)
      if (!hasScenes()) mobileApiAppLoyaltyService.getRegisterLogin().catch(ignore)
      await fx.put({ type: 'getAllSceneAction', steps })
      fx.put({ type: 'hideLoading' })
    },

    /** Somebody with a weak password is signed in, but stays for `onWeak` to have it changed. */
    async pwdLogin({ onWeak }: { onWeak: () => void }, fx) {
      const { loginName, password } = fx.state
      // Keyboards add a blank behind a word.
      const username = loginName.trim()
      const isWanted = untilNextOpening()
      fx.put({ type: 'showLoading' })
      const token = await oauthService.login({ username, password })
      if (!isWanted()) return
      signIn(token)
      if (hostSettings.server.auth?.autoLogin) oauthService.refreshUID({ username, password })
      const { ParkID, ParkName } = currentPark()
      if (ParkID && ParkName && token.uid !== undefined) {
        const park = { CurrentParkID: ParkID, CurrentParkName: ParkName }
        const role = { MemberRoleID: 1, MemberRole: '公众会员', MemberRoleTagValue: 1 } as const
        memberService.config({ ...role, ...park, AccountID: token.uid }).catch(ignore)
      }
      if (isStrongPassword(password)) await fx.put({ type: 'getAllSceneAction', steps: 1 })
      else onWeak()
      fx.put({ type: 'hideLoading' })
    },

    /** The end of every sign-in: the phone is set up for the person's messages, then the page that asked is back. */
    async getAllSceneAction({ steps }: Depth, fx) {
      await Promise.race([prepareScenes(), new Promise(resolve => setTimeout(resolve, MOST_WAIT))])
      fx.goBack(steps)
    },

    /** Goes on at the page that signs in with the account of the network, or binds one to it. */
    async thirdLogin({ network }: { network: LoginType }, fx) {
      const { isLogin, query } = await authorise(network, { isLogin: true })
      if (isLogin) fx.push(`${pageAddress.path}/accountbindmobile${query}`)
      else fx.replace(`${pageAddress.path}${query}`)
    },
  },
})

declare module '@/corekit' {
  interface Models {
    login: typeof login
  }
}
