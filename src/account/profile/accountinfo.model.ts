import { app } from '@/corekit'
import {
  authorizationService,
  authorizationUserProfileService,
  type Account,
  type AccountEdit,
  type UserProfile,
} from '@/services/authorization'
import '@/session/user.model'
import { readSaved, saveInTurn } from './saveProfile'

interface AccountInfo {
  info?: AccountEdit
  headImage?: UserProfile
}

/** The account with the person's place in the company. Each change is saved as it is made. */
const model = app.model({
  namespace: 'accountinfo',
  state: {} as AccountInfo,
  effects: {
    async getPersonInfoAction(_: object, fx) {
      const { ID } = await authorizationService.getCurrentUser()
      if (ID) fx.input({ info: await readSaved(() => authorizationService.getEdit({ id: ID })) })
    },

    async getHeadImageAction(_: object, fx) {
      fx.input({ headImage: await authorizationUserProfileService.getHeadImage() })
    },

    /** Takes a new avatar, or some changed fields, which show at once. */
    async modifyPersonInfoAction({ data, file }: { data?: Partial<Account>; file?: FormData }, fx) {
      if (file) {
        await authorizationUserProfileService.uploadAvatar(file)
        fx.put({ type: 'user/getAvatar', fail: () => undefined })
        return
      }
      const { info } = fx.state
      if (!info) return
      const changed = { ...info, Account: { ...info.Account, ...data } }
      fx.input({ info: changed })
      try {
        await saveInTurn(() => authorizationService.modifyPersonMessage(changed, info.Account.ID, true))
      } catch (error) {
        // What wasn't saved must not stand there.
        fx.put({ type: 'getPersonInfoAction', fail: () => undefined })
        throw error
      }
    },
  },
})

declare module '@/corekit' {
  interface Models {
    accountinfo: typeof model
  }
}
