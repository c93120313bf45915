import '@/session/user.model'
import { shownScenes } from '@/components/bell/shownScenes'
import { app, type Id, type ListState } from '@/corekit'
import type { Member } from '@/services/member'
import {
  DELIVERED,
  notificationSceneService,
  notificationService,
  type Notification,
  type Scene,
  type SceneSummary,
} from '@/services/notification'
import { ownMember } from '@/session/member.model'
import { currentPark } from '@/session/park'
import { askAsPerson } from '@/session/stillWanted'
import { asRead, readEffects } from './readEffects'

const PAGE_SIZE = 15

interface State extends ListState {
  Items?: Notification[]
  /** Every scene that the park knows. */
  allNotificationScene?: Scene[]
  /** Those in which the person has messages, with how many are new. */
  notificationScene?: SceneSummary[]
  /** A search text. */
  key?: string
}

interface ListQuery {
  sceneID: Id
  pageIndex: number
  pages?: number
}

/** The signed-in person's messages, by scene. */
const model = app.model({
  namespace: 'notification',
  state: {} as State,
  effects: {
    ...readEffects,

    async initPage(_, fx) {
      await Promise.all([fx.put({ type: 'getAllNotificationSence' }), fx.put({ type: 'getSence' })])
    },

    async getAllNotificationSence(_, fx) {
      fx.input({ allNotificationScene: (await notificationSceneService.getAll()) || [] })
    },

    async getSence(_, fx) {
      const answer = await askAsPerson(async () => {
        const sceneID = await shownScenes()
        await fx.put({ type: 'user/getCurrentUser' })
        const ownerID = fx.select('user')?.ID
        // Without the scenes the server would count those messages, too, that nobody is pushed.
        if (!ownerID || !sceneID.length) return undefined
        return notificationService.getScene({
          ...DELIVERED,
          ownerID,
          PageSize: 10,
          ParkID: currentPark().ParkID,
          orderBy: 'Delivery.ID desc',
          sceneID,
        })
      })
      fx.input({ notificationScene: answer?.Items || [] })
    },

    /** Waits for the account: without the owner the server could answer with other people's messages. */
    async getNotificationList({ sceneID, pageIndex, pages = 1 }: ListQuery, fx) {
      await fx.put({ type: 'user/getCurrentUser' })
      const ownerID = fx.select('user')?.ID
      const query = {
        ...DELIVERED,
        ownerID,
        ParkID: currentPark().ParkID,
        pageSize: PAGE_SIZE * pages,
        sceneID: [sceneID],
        key: fx.state.key ?? '',
        pageIndex,
      }
      await fx.page(async () => (ownerID ? notificationService.getPaged(query) : {}), { pages })
    },

    async readAllNotification({ sceneID, callback }: { sceneID: Id; callback?: () => void }, fx) {
      await notificationService.readAllNotification({ notificationType: DELIVERED.NotificationType, sceneID })
      fx.input({ key: '', Items: (fx.state.Items ?? []).map(asRead) })
      callback?.()
    },

    /** Hands over who the person is in the parks. */
    async getMember({ callback }: { callback: (member: Member | undefined) => void }, fx) {
      callback(await ownMember(fx))
    },
  },
})

declare module '@/corekit' {
  interface Models {
    notification: typeof model
  }
}
