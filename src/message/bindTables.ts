import type { Notification } from '@/services/notification'

/** The records that messages are about, by the server's names of their tables. */
export const NotificationBindTable = {
  ACTIVITY: 'STDContact',
  POLICY: 'KXPolicy',
  RESOURCE_ORDER: 'KXResourceOrder',
  ARTICLE: 'STDArticle',
  SURVEY: 'STDSurvey',
  ACCOUNT: 'SYSAccount',
  WORKORDER: 'KXWorkOrder',
  SURVEYANSWER: 'STDSurveyAnswer',
  TOPICPOST: 'STDTopicPost',
  MEMBERCERTIFY: 'STDMemberCertify',
  SERVICE_ORDER: 'KXServiceOrder',
  CHECKIN: 'KXCheckin',
} as const

/** What the park's secretary calls a message; one of another table is of the "园区小秘书". */
export const notificationTypeTitles: readonly { type: string; title: string }[] = [
  { type: NotificationBindTable.ACTIVITY, title: '园区活动' },
  { type: NotificationBindTable.POLICY, title: '园区政策' },
  { type: NotificationBindTable.ARTICLE, title: '园区通知' },
  { type: NotificationBindTable.SURVEY, title: '问卷调查' },
  { type: NotificationBindTable.SURVEYANSWER, title: '问卷调查' },
  { type: NotificationBindTable.ACCOUNT, title: '系统消息' },
]

/** Where the secretary's messages lead: the id of the record stands between both parts. */
export const notificationTypeRoutes: readonly { type: string; beforeUrl: string; afterUrl: string }[] = [
  { type: NotificationBindTable.ACTIVITY, beforeUrl: 'activity/detail/', afterUrl: '' },
  { type: NotificationBindTable.SURVEYANSWER, beforeUrl: 'surveydetail/', afterUrl: '' },
  { type: NotificationBindTable.POLICY, beforeUrl: 'policy/detail/', afterUrl: '' },
  { type: NotificationBindTable.ARTICLE, beforeUrl: 'article/articleDetail/', afterUrl: '' },
  { type: NotificationBindTable.RESOURCE_ORDER, beforeUrl: 'order/detail/', afterUrl: '' },
  { type: NotificationBindTable.SURVEY, beforeUrl: 'form/', afterUrl: '/2/未回答' },
  { type: NotificationBindTable.MEMBERCERTIFY, beforeUrl: 'certify/detail/', afterUrl: '' },
]

/** The page of a record that the message names by its id. */
export function notificationDetailPath({ Message }: Pick<Notification, 'Message'>): string | undefined {
  const id = encodeURIComponent(Message.BindTableID ?? '')
  switch (Message.BindTableName) {
    case 'STDActivity':
      return `activityDetail/${id}`
    case 'STDSurvey':
      return `form/${id}/2/未回答`
    case 'STDSurveyAnswer':
      return `surveydetail/${id}`
    default:
      return undefined
  }
}
