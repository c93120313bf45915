/*
 * Keeps the three password fields and passes them on unchanged; comparing the new password with
 * its repetition is not done here.
 */
import { app } from '@/corekit'
import { authorizationService } from '@/services/authorization'
import { signOut } from '@/session/signOut'

/** A new password by the old one. */
const changepassword = app.model({
  namespace: 'changepassword',
  state: { OldPassword: '', NewPassword: '', ReNewPassword: '' },
  effects: {
    async resetPasswordAction({ callback }: { callback: () => void }, fx) {
      const { OldPassword, NewPassword, ReNewPassword } = fx.state
      await authorizationService.changePwd({ OldPassword, NewPassword, ReNewPassword })
      // A rejected change throws above, so the callback runs only after a successful one.
      callback()
    },
    async logout(_, fx) {
      signOut()
      fx.goBack()
    },
  },
})

declare module '@/corekit' {
  interface Models {
    changepassword: typeof changepassword
  }
}
