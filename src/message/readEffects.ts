import type { Fx, Id } from '@/corekit'
import { notificationService, type Notification } from '@/services/notification'

interface Messages {
  Items?: Notification[] | ''
}

export const asRead = (row: Notification): Notification => ({ ...row, Delivery: { ...row.Delivery, IsRead: true } })

/** What people do with their messages, for every model that holds some. */
export const readEffects = {
  /** `callback` runs when the server has noted it. */
  async readNotificationAction({ ID, callback }: { ID: Id; callback?: () => void }, fx: Fx<Messages>) {
    const answer = await notificationService.readNotification(ID)
    // The list may have been loaded anew before the server knew of it.
    if (fx.state.Items) fx.input({ Items: fx.state.Items.map(row => (row.Delivery.ID === ID ? asRead(row) : row)) })
    if (answer) callback?.()
  },

  async deleteNotification({ data, callback }: { data: Id; callback?: (text: string) => void }) {
    await notificationService.deleteNotification(data)
    callback?.('删除成功')
  },
}
