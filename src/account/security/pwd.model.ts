/*
 * Resets a password in two steps that share the state: a code is requested for the number, then
 * number, code and new password are sent together. Both steps read the number from the state, so
 * it must not change in between.
 */
import { app, type StartCountdown } from '@/corekit'
import { authorizationService } from '@/services/authorization'
import { signOut } from '@/session/signOut'
import { requestCode } from './requestCode'

/** A new password by a code that goes to the account's mobile number. */
const pwd = app.model({
  namespace: 'pwd',
  state: { phonenumber: '', code: '', password: '' },
  effects: {
    async sendResetCode({ delay }: { delay: StartCountdown }, fx) {
      const { phonenumber } = fx.state
      await requestCode(delay, () => authorizationService.sendResetCode({ Mobile: phonenumber }))
    },
    async submit({ callback }: { callback: () => void }, fx) {
      const { phonenumber, code, password } = fx.state
      // The form has a single password field, so the same value fills both fields of the request.
      await authorizationService.resetPwd({
        Mobile: phonenumber,
        Code: code,
        NewPassword: password,
        ReNewPassword: password,
      })
      callback()
    },
    async logout(_, fx) {
      signOut()
      fx.replace('/')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    pwd: typeof pwd
  }
}
