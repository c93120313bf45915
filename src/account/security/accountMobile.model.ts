/*
 * Holds the fields of the form for a new mobile number and sends them to the authorization
 * service. The password goes along only when the code is requested; the binding itself sends the
 * number and the code.
 */
import { app, type StartCountdown } from '@/corekit'
import { authorizationService } from '@/services/authorization'
import { signOut } from '@/session/signOut'
import { requestCode } from './requestCode'

/** Moves the account to another mobile number: confirmed by the password and a code sent to the new number. */
const accountMobile = app.model({
  namespace: 'accountMobile',
  state: { password: '', contactMobile: '', code: '' },
  effects: {
    async sendBindCode({ delay }: { delay: StartCountdown }, fx) {
      const { contactMobile, password } = fx.state
      await requestCode(delay, () => authorizationService.sendBindCode({ mobile: contactMobile, password }))
    },
    async bindMobile({ callback }: { callback: () => void }, fx) {
      const { contactMobile, code } = fx.state
      await authorizationService.bindMobile({ mobile: contactMobile, code })
      // Reached only if the service did not throw, so a failed binding never reports success to
      // the page.
      callback()
    },
    async logout(_, fx) {
      signOut()
      fx.replace('/login')
    },
  },
})

declare module '@/corekit' {
  interface Models {
    accountMobile: typeof accountMobile
  }
}
