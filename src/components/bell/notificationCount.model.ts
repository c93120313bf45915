/*
 * Keeps the number of unread messages that the bell shows as a dot. Both ways in end in
 * getNotificationCount, which gathers the scenes, then the user, and asks the server for a total
 * filtered by owner, park and scenes. On "park logout" the model's init is dispatched.
 */
import '@/session/user.model'
import { app, customEvent } from '@/corekit'
import { DELIVERED, notificationService } from '@/services/notification'
import { currentPark } from '@/session/park'
import { stillWanted } from '@/session/stillWanted'
import { shownScenes } from './shownScenes'

/** How many messages of the current park the person hasn't read. */
const model = app.model({
  namespace: 'notificationCount',
  shared: true,
  state: {} as { notificationCount?: number },
  effects: {
    async initPage(_, fx) {
      await fx.put({ type: 'getNotificationCount' })
    },

    async getNotificationCount(_, fx) {
      // Taken before the first await, so that the check at the end covers all the waiting in
      // between.
      const isWanted = stillWanted()
      const SceneID = await shownScenes()
      // Last: whoever signs out while something is awaited is nobody's owner any more.
      await fx.put({ type: 'user/getCurrentUser' })
      const ownerID = fx.select('user')?.ID
      // Without a person or any scene the server isn't asked, and the count in the state stays as
      // it was.
      if (!ownerID || !SceneID.length) return
      const { TotalItems } = await notificationService.getNotificationCount({
        ...DELIVERED,
        IsRead: 'false',
        ownerID,
        ParkID: currentPark().ParkID,
        SceneID,
      })
      if (isWanted()) fx.input({ notificationCount: TotalItems })
    },
  },
  subscriptions: [dispatch => customEvent.on('park logout', () => dispatch({ type: 'notificationCount/init' }))],
})

declare module '@/corekit' {
  interface Models {
    notificationCount: typeof model
  }
}
