import type { Fx, Id } from 'corekit'
import { notificationService, type Notification } from 'services/notification'

interface Messages {
  Items?: Notification[] | ''
}

/** What people do with their messages, for every model that holds some. */
export const readEffects = {
  /** `callback` runs when the server has noted it. */
  async readNotificationAction({ ID, callback }: { ID: Id; callback?: () => void }, fx: Fx<Messages>) {
    const answer = await notificationService.readNotification(ID)
    // The list may have been loaded anew before the server knew of it.
    const mark = (row: Notification) =>
      row.Delivery.ID === ID ? { ...row, Delivery: { ...row.Delivery, IsRead: true } } : row
    if (fx.state.Items) fx.input({ Items: fx.state.Items.map(mark) })
    if (answer) callback?.()
  },

  async deleteNotification({ data, callback }: { data: Id; callback?: (text: string) => void }) {
    await notificationService.deleteNotification(data)
    callback?.('删除成功')
  },
}
