import '@/session/user.model'
import { app, getToken, jpushRegisterTag, remember, storedList } from '@/corekit'
import { authorizationUserProfileService } from '@/services/authorization'
import type { Scene } from '@/services/notification'

/** The scenes whose messages are pushed to phones, as the sign-in has stored them. */
export const allScenes = () => storedList<Scene>('allscenes') ?? []
export const takenScenes = () => storedList<number>('allTakeScenesID')

/** The choice of no scene at all: an empty one would come back as if the person had never chosen. */
const NONE = '0'

/** Ends when the last change has been saved: the next one builds on it. */
let saved: Promise<unknown> = Promise.resolve()

const model = app.model({
  namespace: 'noticesetting',
  shared: true,
  state: {} as { takeScences?: string },
  effects: {
    /** Subscribes to a scene, or ends the subscription if `take` says that there is one. */
    async postTake({ item, take }: { item: Scene; take: boolean }, fx) {
      const change = saved.then(async () => {
        const taken = takenScenes()
        await fx.put({ type: 'user/getCurrentUser' })
        const UserID = fx.select('user')?.ID
        if (!taken || !UserID) return
        const value = (take ? taken.filter(id => id !== item.ID) : [...taken, item.ID]).join() || NONE
        const setting = { AppID: 1, GroupID: 0, Group: '系统', Name: 'NotificationScene', value, UserID } as const
        await authorizationUserProfileService.postTake(setting)
        await fx.put({ type: 'getTake' })
      })
      saved = change.catch(() => undefined)
      await change
    },

    /** Registers the phone for the scenes that the server has noted. */
    async getTake(_, fx) {
      const person = getToken()?.uid
      const takeScences = (await authorizationUserProfileService.getHeadImage())?.NotificationScene
      if (typeof takeScences !== 'string' || getToken()?.uid !== person) return
      const taken = takeScences === NONE ? [] : takeScences.split(',').map(Number)
      const pushed = allScenes().filter(({ ID }) => taken.includes(ID))
      jpushRegisterTag(pushed.map(({ ID }) => `Scene_${ID}`).join())
      remember('allTakeScenesID', JSON.stringify(taken))
      fx.input({ takeScences })
    },
  },
})

declare module '@/corekit' {
  interface Models {
    noticesetting: typeof model
  }
}
