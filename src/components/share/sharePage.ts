import { Mobclick, pageAddress, setEventWithLabel, share, type ShareType, type TrackingEvent } from '@/corekit'

/** What a shared link says and shows. */
export interface ShareContent {
  title: string
  desc: string
  picture: string
}

export interface ShareEvents {
  share: TrackingEvent
  channels: Record<ShareType, TrackingEvent>
}

/** Opens the phone's share sheet for the page in front. Nothing is shared when the person closes it. */
export function sharePage(
  { title, desc, picture }: ShareContent,
  events: ShareEvents,
  /** The spelling that the statistics know from this kind of page. */
  shareID: 'thirdShare' | 'thirdshare',
): void {
  setEventWithLabel(events.share)
  share(title, desc, picture, pageAddress.full).then(
    channel => channel && setEventWithLabel(events.channels[channel]),
    () => undefined,
  )
  Mobclick.onEventWithLabel(shareID, '第三方分享')
}
