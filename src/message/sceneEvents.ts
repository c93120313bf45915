/*
 * Turns a scene's name and a deed into one tracking event and sends it.
 */
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, type TrackingEvent } from '@/corekit'

/**
 * `EVENTS` needs an event for each of these in every scene, so a new deed doesn't compile until
 * all scenes have one.
 */
type Deed = 'open' | 'browse' | 'readAll' | 'view'

/**
 * The keys are compared with the scene's name as it stands, so a renamed scene is no longer
 * counted.
 */
const EVENTS: Record<string, Record<Deed, TrackingEvent> | undefined> = {
  服务通知: {
    open: TrackingEvents.serviceNotifications,
    browse: TrackingEvents.serviceNotificationListBrowse,
    readAll: TrackingEvents.serviceNotificationMessagesAllRead,
    view: TrackingEvents.serviceNoticeDetailView,
  },
  互动消息: {
    open: TrackingEvents.interactiveMessage,
    browse: TrackingEvents.interactiveMessageBrowse,
    readAll: TrackingEvents.interactiveMessagesAllRead,
    view: TrackingEvents.interactiveNewsDetailView,
  },
  园区推送: {
    open: TrackingEvents.parkPush,
    browse: TrackingEvents.parkPushMessageBrowse,
    readAll: TrackingEvents.parkPushMessagesSentAllRead,
    view: TrackingEvents.parkPushDetailView,
  },
}

/** Records what somebody does with the messages of a scene. The statistics know three of them, by their names. */
export function trackScene(name: string, deed: Deed): void {
  // A name without an entry gives undefined here, and nothing is sent.
  const event = EVENTS[name]?.[deed]
  if (event) setEventWithLabel(event)
}
