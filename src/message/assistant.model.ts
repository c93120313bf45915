import '@/session/user.model'
import { app, customEvent, storedList, type PagedResult, type PageRequest } from '@/corekit'
import { articleService, type Article } from '@/services/article'
import { globalService } from '@/services/global'
import { DELIVERED, notificationService, type Notification } from '@/services/notification'
import { currentPark } from '@/session/park'
import { stillWanted } from '@/session/stillWanted'
import { readEffects } from './readEffects'

/** A notice, with whether the person has opened it; absent while the server hasn't said so. */
export interface Notice extends Article {
  hasRead?: boolean
}

/** The notices of the current park. */
export const noticeQuery = () => ({ PageIndex: 1, parkID: currentPark().ParkID, CatalogueCode: 'TZTG' })

/** What the secretary calls a message, by the table of its record. One of another table is of the "园区小秘书". */
export const notificationTypeTitles = [
  { type: 'STDContact', title: '园区活动' },
  { type: 'KXPolicy', title: '园区政策' },
  { type: 'STDArticle', title: '园区通知' },
  { type: 'STDSurvey', title: '问卷调查' },
  { type: 'STDSurveyAnswer', title: '问卷调查' },
  { type: 'SYSAccount', title: '系统消息' },
]

/** Where the secretary's messages lead: the id of the record stands between both parts. */
export const notificationTypeRoutes = [
  { type: 'STDContact', beforeUrl: 'activity/detail/', afterUrl: '' },
  { type: 'STDSurveyAnswer', beforeUrl: 'surveydetail/', afterUrl: '' },
  { type: 'KXPolicy', beforeUrl: 'policy/detail/', afterUrl: '' },
  { type: 'STDArticle', beforeUrl: 'article/articleDetail/', afterUrl: '' },
  { type: 'KXResourceOrder', beforeUrl: 'order/detail/', afterUrl: '' },
  { type: 'STDSurvey', beforeUrl: 'form/', afterUrl: '/2/未回答' },
  { type: 'STDMemberCertify', beforeUrl: 'certify/detail/', afterUrl: '' },
]

interface State extends PagedResult<Notification> {
  refreshing?: boolean
  hasMore?: boolean
  noticeList?: Notice[]
}

/** The park's secretary: unread messages and the notices of the home screen. */
const model = app.model({
  namespace: 'assistant',
  shared: true,
  state: {} as State,
  effects: {
    ...readEffects,

    initPage(_, fx) {
      fx.put({ type: 'getNotification', param: { pageSize: 25, PageIndex: 1 } })
      fx.put({ type: 'getnoticeList', data: noticeQuery() })
    },

    /** Messages of the scenes that the person has subscribed to. */
    async getNotification({ param }: { param: PageRequest }, fx) {
      const scenes = storedList<number>('allTakeScenesID')
      if (!scenes) return
      await fx.put({ type: 'user/getCurrentUser' })
      const ownerID = fx.select('user')?.ID
      if (!ownerID) return
      const query = {
        ...DELIVERED,
        ownerID,
        orderBy: 'Delivery.IsRead asc,Message.InputTime desc',
        // Without any scene the server would take all of them.
        sceneID: scenes.length ? scenes : 0,
        ParkID: currentPark().ParkID,
        ...param,
      }
      await fx.page(() => notificationService.getPaged(query))
    },

    async getnoticeList({ data }: { data: ReturnType<typeof noticeQuery> }, fx) {
      const isWanted = stillWanted(data.parkID)
      const notices = (await articleService.getPaged({ PageSize: 25, IsValid: true, ...data })).Items || []
      const BindTableIDs = notices.map(({ ID }) => ID)
      const ask = () => globalService.GetBrowses({ BindTableName: 'STDArticle', BindTableIDs })
      // The notices are worth showing without the marks, too.
      const read = notices.length
        ? await ask().then(
            answer => answer ?? [],
            () => undefined,
          )
        : []
      if (!isWanted()) return
      const hasRead = (id: number) => read?.some(({ BindTableID }) => BindTableID === id)
      fx.input({ noticeList: notices.map(row => ({ ...row, hasRead: hasRead(row.ID) })) })
    },
  },
  subscriptions: [dispatch => customEvent.on('park logout', () => dispatch({ type: 'assistant/init' }))],
})

declare module '@/corekit' {
  interface Models {
    assistant: typeof model
  }
}
