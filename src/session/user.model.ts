import { app, customEvent, getToken, isAnonymous } from '@/corekit'
import {
  authorizationService,
  authorizationUserProfileService,
  type Account,
  type UserProfile,
} from '@/services/authorization'
import { forgetPerson, signOut } from './signOut'

type User = Partial<Account> & { avatar?: UserProfile }

/**
 * Reads something of the signed-in person; nothing when there is none. Whoever signs out or in meanwhile never gets, nor
 * hears of the failure of, what was asked for somebody else.
 */
async function readOwn<T>(read: () => Promise<T>): Promise<T | undefined> {
  if (isAnonymous()) return undefined
  const person = getToken()?.uid
  const isSame = () => getToken()?.uid === person
  try {
    const answer = await read()
    if (isSame()) return answer
  } catch (error) {
    if (isSame()) throw error
  }
  return readOwn(read)
}

/** The signed-in account, for the whole app; empty while nobody is signed in. Wait for a lookup, then read the state. */
const user = app.model({
  namespace: 'user',
  shared: true,
  state: {} as User,
  reducers: {
    /** What the server leaves out is empty by now. */
    take: ({ avatar }: User, { account }: { account: Account }): User => ({ ...account, avatar }),
  },
  effects: {
    /** Ends without a callback when nobody is signed in. */
    async getCurrentUser({ callback }: { callback?: (account: Account) => unknown }, fx) {
      const account = (await readOwn(() => authorizationService.getCurrentUser())) as Account | undefined
      fx.put(account ? { type: 'take', account } : { type: 'init' })
      if (account) await callback?.(account)
    },

    /** The account with what only its owner sees, and the avatar. Both may come after the callback. */
    async getCurrentUserFullInfo({ callback }: { callback?: (account: Account) => unknown }, fx) {
      fx.put({ type: 'getAvatar', error: () => undefined })
      await fx.put({
        type: 'getCurrentUser',
        callback: (account: Account) => {
          fx.put({ type: 'getEdit', params: account, error: () => undefined })
          return callback?.(account)
        },
      })
    },

    async getAvatar(_, fx) {
      const avatar = await readOwn(() => authorizationUserProfileService.getHeadImage())
      if (avatar) fx.input({ avatar })
    },

    async getEdit({ params: { ID } }: { params: { ID?: number } }, fx) {
      const edit = ID ? await authorizationService.getEdit({ id: ID }) : undefined
      if (edit && fx.state.ID === ID) fx.input(edit.Account)
    },

    /** The next lookup asks the server again. */
    cleanCurrentUser() {
      authorizationService.clearCurrentUser()
    },

    logout(_, fx) {
      signOut()
      fx.replace('/')
    },
  },
  subscriptions: [
    dispatch => {
      customEvent.on('load clearCache', () => authorizationService.clearCurrentUser())
      customEvent.on('logout', () => {
        forgetPerson()
        void dispatch({ type: 'user/init' })
      })
    },
  ],
})

declare module '@/corekit' {
  interface Models {
    user: typeof user
  }
}
