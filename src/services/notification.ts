import {
  HttpService,
  resolveRequestParams,
  resolveService,
  type Id,
  type PagedResult,
  type PageRequest,
} from '@/corekit'

/** A kind of message that people may subscribe to. */
export interface Scene {
  ID: number
  SceneName: string
  SceneCode: string
}

/** Codes of the scenes whose messages are pushed to phones; the message centre shows these alone. */
export const pushSceneCodes = ['WORKORDER', 'ParkPush', 'InteractiveMessage']

/** Selects the messages that were delivered to people in the app, in every query for them. */
export const DELIVERED = { NotificationType: '1', Mailbox: 2 }

/** A message as it was delivered to the signed-in person. */
export interface Notification {
  /** Its `ID` marks the message as read and deletes it. */
  Delivery: { ID: number; IsRead?: boolean }
  Message: {
    SceneID?: number
    NotificationType?: number
    Subject?: string
    SendTime?: string
    InputTime?: string
    BindTableName?: string
    BindTableID?: Id
    /** A route of the app, possibly with a colon in front. */
    ExternalUrl?: string
  }
  /** HTML. */
  Content?: { Summary?: string }
}

/** A scene with one of its messages. */
export interface SceneSummary {
  Message?: Notification['Message']
  Scene?: Scene
  UnRead?: number
}

export class NotificationService extends HttpService<Notification> {
  constructor() {
    super('Notification/Index')
  }

  getScene(query: PageRequest): Promise<PagedResult<SceneSummary> | undefined> {
    return this.httpGet('GetScene', resolveRequestParams(query))
  }

  /** Goes along with opening a message, so a failure stays silent. */
  readNotification(deliveryID: Id): Promise<unknown> {
    return this.httpPost(`Read?deliveryID=${encodeURIComponent(deliveryID)}`, undefined, { write: false })
  }

  readAllNotification(query: { notificationType: Id; sceneID: Id }): Promise<unknown> {
    return this.httpPost(`ReadAll?${resolveRequestParams(query).query}`)
  }

  /** Only `TotalItems` of the answer counts. */
  getNotificationCount(query: PageRequest): Promise<PagedResult<Notification>> {
    return this.getPaged(query)
  }

  deleteNotification(deliveryID: Id): Promise<unknown> {
    return this.delete(deliveryID)
  }
}

export class NotificationSceneService extends HttpService<Scene> {
  constructor() {
    super('Notification/Scene')
  }

  getAllScene(query?: PageRequest): Promise<Scene[] | undefined> {
    return this.getAll(query)
  }
}

export const notificationService = resolveService(NotificationService)
export const notificationSceneService = resolveService(NotificationSceneService)
