/*
 * Shows a person their messages, sums them up by scene, marks them as read and deletes them. Each
 * route that touches messages starts from ownMessages, which limits them to the logged-in account
 * and applies the park and scene of the query. It returns the stored objects, so changes made to
 * them last.
 */
import { paged } from './core/paged'
import { type Context, del, fail, get, post, requireUser } from './core/route'
import type { StoredMessage } from './seed/messages'

const newestFirst = (a: StoredMessage, b: StoredMessage) =>
  b.Message.InputTime.localeCompare(a.Message.InputTime) || b.Delivery.ID - a.Delivery.ID

/** The person's own messages in a park, whoever is asked for. */
function ownMessages(ctx: Context<unknown>): StoredMessage[] {
  const { ID } = requireUser(ctx)
  const { store, query } = ctx
  const scenes = query.list('sceneID').map(Number)
  const parkID = query.number('ParkID')
  return store.messages
    .filter(({ accountID }) => accountID === ID)
    .filter(({ ParkID }) => !ParkID || !parkID || ParkID === parkID)
    .filter(({ Message }) => !scenes.length || scenes.includes(Message.SceneID))
    .sort(newestFirst)
}

function find(ctx: Context<unknown>, id: string): StoredMessage {
  // Searching in ownMessages makes another person's message look like a missing one: both give
  // 404.
  return ownMessages(ctx).find(({ Delivery }) => String(Delivery.ID) === id) ?? fail(404, '消息不存在或已被删除')
}

export const notificationRoutes = [
  get('Notification/Scene/GetAll', ({ store }) => store.scenes),

  get('Notification/Index/GetPaged', ctx => {
    const { query } = ctx
    const isRead = query.text('IsRead')
    const rows = ownMessages(ctx)
      .filter(({ Delivery }) => !isRead || String(Delivery.IsRead) === isRead)
      .filter(({ Message }) => Message.Subject.includes(query.text('key')))
    return paged(
      query,
      rows.map(({ Delivery, Message, Content }) => ({ Delivery, Message, Content })),
    )
  }),

  /** For each scene its newest message, and how many are new. */
  get('Notification/Index/GetScene', ctx => {
    const rows = ownMessages(ctx)
    const summaries = ctx.store.scenes.flatMap(Scene => {
      const own = rows.filter(({ Message }) => Message.SceneID === Scene.ID)
      // Rows are already sorted newest first, so the first one is the newest; a scene without
      // messages gives no summary.
      const [newest] = own
      return newest
        ? [{ Message: newest.Message, Scene, UnRead: own.filter(({ Delivery }) => !Delivery.IsRead).length }]
        : []
    })
    // The summaries are not paged: paged supplies the remaining fields for an empty list, and
    // Items is then replaced.
    return { ...paged(ctx.query, []), Items: summaries }
  }),

  post('Notification/Index/Read', ctx => (find(ctx, ctx.query.text('deliveryID')).Delivery.IsRead = true)),
  post('Notification/Index/ReadAll', ctx => {
    // The query narrows this too: with a sceneID only messages of that scene are marked.
    for (const { Delivery } of ownMessages(ctx)) Delivery.IsRead = true
    return true
  }),
  del('Notification/Index/Delete/:id', ctx => {
    const { messages } = ctx.store
    // indexOf needs the stored object itself; for a copy it would give -1, and splice would remove
    // the last message.
    messages.splice(messages.indexOf(find(ctx, ctx.id)), 1)
    return true
  }),
]
