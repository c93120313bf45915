/*
 * Maps a kind of resource to the tracking events for what people do with it. Pages ask
 * `bookingEvents` once for the kind and then pick the action, so they need no branches by kind.
 * Meeting rooms, work stations and advertising have tables of their own; any other kind falls back
 * to the table for sites.
 */
import { ResourceType } from '@/components/resource/kinds'
import { TrackingEvents } from '@/components/tracking'
import type { Id, ShareType, TrackingEvent } from '@/corekit'

/**
 * No field is optional, so a table for a new kind compiles only when it names an event for each
 * action.
 */
interface BookingEvents {
  view: TrackingEvent
  share: TrackingEvent
  consult: TrackingEvent
  collect: TrackingEvent
  reserve: TrackingEvent
  submit: TrackingEvent
  /**
   * One event for each way to share. If ShareType gains a member, each table below fails to
   * compile until it has an event for it.
   */
  channels: Record<ShareType, TrackingEvent>
}

/**
 * Stands apart from the lookup table because it is the fallback: kinds without an entry there are
 * recorded with these events.
 */
const site: BookingEvents = {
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

/**
 * Partial admits that a number may have no entry, which obliges the lookup to provide a fallback.
 * Keys are numbers while a kind may come as text from an address, so it is converted first; text
 * that is no number becomes NaN, finds nothing here and ends at the sites.
 */
const EVENTS: Partial<Record<number, BookingEvents>> = {
  [ResourceType.MEETING]: {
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
    },
  },
  [ResourceType.WORKING]: {
    view: TrackingEvents.serviceStationDetailView,
    share: TrackingEvents.serviceStationShare,
    consult: TrackingEvents.serviceStationConsultation,
    collect: TrackingEvents.serviceStationCollection,
    reserve: TrackingEvents.serviceStationReservation,
    submit: TrackingEvents.serviceStationSbmitOrders,
    channels: {
      qq: TrackingEvents.serviceStationQQShare,
      weixin: TrackingEvents.serviceStationWeChatShare,
      weibo: TrackingEvents.serviceStationWeiboShare,
      qqspace: TrackingEvents.serviceStationSpaceShare,
    },
  },
  [ResourceType.ADVERTISEMENT]: {
    view: TrackingEvents.serviceAdvertisingDetailView,
    share: TrackingEvents.serviceAdvertisingShare,
    consult: TrackingEvents.serviceAdvertisingConsultation,
    collect: TrackingEvents.serviceAdvertisingCollection,
    reserve: TrackingEvents.serviceAdvertisingReservation,
    submit: TrackingEvents.serviceAdvertisingSbmitOrders,
    channels: {
      qq: TrackingEvents.serviceAdvertisingQQShare,
      weixin: TrackingEvents.serviceAdvertisingWeChatShare,
      weibo: TrackingEvents.serviceAdvertisingWeiboShare,
      qqspace: TrackingEvents.serviceAdvertisingSpaceShare,
    },
  },
}

/** What is recorded on the pages of a resource; studios count as sites. */
export const bookingEvents = (kind: Id): BookingEvents => EVENTS[Number(kind)] ?? site
