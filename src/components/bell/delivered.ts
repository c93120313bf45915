/** Selects the messages that were delivered to people in the app, in every query for them. */
export const DELIVERED = { NotificationType: '1', Mailbox: 2 }
