import { Mobclick, pageAddress, setEventWithLabel, share, type ShareType, type TrackingEvent } from '@/corekit'
import { shownContent, type ShareContent } from './shareContent'

interface ShareEvents {
  share: TrackingEvent
  channels: Record<ShareType, TrackingEvent>
}

/** Opens the phone's share sheet for the page in front. Nothing is shared when the person closes it. */
export function sharePage(
  content: ShareContent,
  events: ShareEvents,
  /** The spelling that the statistics know from this kind of page. */
  shareID: 'thirdShare' | 'thirdshare',
): void {
  const { title, desc, picture } = shownContent(content)
  setEventWithLabel(events.share)
  share(title, desc, picture, pageAddress.linkTo()).then(
    channel => channel && setEventWithLabel(events.channels[channel]),
    () => undefined,
  )
  Mobclick.onEventWithLabel(shareID, '第三方分享')
}
