import type { Id } from '../../src/corekit'
import { now } from './seed/dates'
import type { StoredMessage } from './seed/messages'
import { Scene } from './seed/scenes'
import { newID } from './seed/session'

export interface Mailbox {
  messages: StoredMessage[]
  lastID: number
}

interface News {
  to: number | undefined
  scene: number
  /** Without one the message is there in every park. */
  ParkID?: Id | null
  subject: string
  text: string
  table: string
  id: Id
  /** A route of the app, as the park's other programs write it. */
  address?: string
}

/** Tells somebody what has happened. Visitors and first records have no mailbox. */
export function deliver(store: Partial<Mailbox>, { to, scene, ParkID, subject, text, table, id, address }: News) {
  const { messages, lastID } = store
  if (!to || !messages || lastID === undefined) return
  const at = now()
  messages.push({
    accountID: to,
    ParkID: ParkID ? Number(ParkID) : undefined,
    Delivery: { ID: newID(store as Mailbox), IsRead: false },
    Message: {
      SceneID: scene,
      NotificationType: 1,
      Subject: subject,
      SendTime: at,
      InputTime: at,
      BindTableName: table,
      BindTableID: Number(id),
      ExternalUrl: address,
    },
    Content: { Summary: text },
  })
}

export { Scene }
