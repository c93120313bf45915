import { paged } from './core/paged'
import { get, requireUser } from './core/route'

export const notificationRoutes = [
  get('Notification/Scene/GetAll', ({ store }) => store.scenes),

  /** The person's own messages, whoever is asked for. */
  get('Notification/Index/GetPaged', ctx => {
    const { ID } = requireUser(ctx)
    const { store, query } = ctx
    const scenes = query.list('sceneID').map(Number)
    const isRead = query.text('IsRead')
    const rows = store.messages
      .filter(({ accountID, ParkID }) => accountID === ID && ParkID === query.number('ParkID'))
      .filter(({ Message }) => !scenes.length || scenes.includes(Message.SceneID))
      .filter(({ Delivery }) => !isRead || String(Delivery.IsRead) === isRead)
    return paged(
      query,
      rows.map(({ Delivery, Message, Content }) => ({ Delivery, Message, Content })),
    )
  }),
]
