/*
 * Chooses the set of tracking events for a kind of room. The kind is turned into a number first,
 * so "3" and 3 are treated alike; whatever isn't the meeting type, even a text that is no number,
 * gets the site events.
 */
import { ResourceType } from 'components/resource/kinds'
import { TrackingEvents } from 'components/tracking'
import type { Id, ShareType } from 'corekit'

/**
 * Sets the shape for both groups. The satisfies clause makes the compiler demand a channel for
 * each ShareType while the exact types are kept.
 */
const meeting = {
  view: TrackingEvents.serviceMeetingDetailView,
  share: TrackingEvents.serviceMeetingShare,
  consult: TrackingEvents.serviceMeetingConsultation,
  collect: TrackingEvents.serviceMeetingCollection,
  reserve: TrackingEvents.serviceMeetingReservation,
  submit: TrackingEvents.serviceMeetingSbmitOrders,
  channels: {
    qq: TrackingEvents.serviceMeetingQQShare,
    weixin: TrackingEvents.serviceMeetingWeChatShare,
    weibo: TrackingEvents.serviceMeetingWeiboShare,
    qqspace: TrackingEvents.serviceMeetingSpaceShare,
  } satisfies Record<ShareType, unknown>,
}

/**
 * Typed after meeting, so an event added there must be added here too before it compiles.
 */
const site: typeof meeting = {
  view: TrackingEvents.serviceSiteDetailView,
  share: TrackingEvents.serviceSiteShare,
  consult: TrackingEvents.serviceSiteConsultation,
  collect: TrackingEvents.serviceSiteCollection,
  reserve: TrackingEvents.serviceSiteReservation,
  submit: TrackingEvents.serviceSiteSbmitOrders,
  channels: {
    qq: TrackingEvents.serviceSiteQQShare,
    weixin: TrackingEvents.serviceSiteWeChatShare,
    weibo: TrackingEvents.serviceSiteWeiboShare,
    qqspace: TrackingEvents.serviceSiteSpaceShare,
  },
}

/** What is recorded on the pages of a room; studios count as sites. */
export const roomEvents = (kind: Id) => (Number(kind) === ResourceType.MEETING ? meeting : site)
