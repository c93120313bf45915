import { resourceTypeName } from 'components/resource/kinds'
import { shareDescription } from 'components/share/shareRecord'
import {
  getSharePicture,
  hostSettings,
  Mobclick,
  pageAddress,
  removeHtmlTag,
  setEventWithLabel,
  share,
  type Id,
} from 'corekit'
import type { Resource } from 'services/resource'
import { bookingEvents } from '../bookingEvents'

interface SharedResource {
  kind: Id
  resource: Resource
  /** Its cover, and all its pictures. */
  pictureSrc?: string
  pictures?: readonly string[]
}

/** What a shared link says and shows. */
export const shareContent = ({ kind, resource, pictureSrc, pictures }: SharedResource) => ({
  title: `${resourceTypeName(kind)}详情`,
  desc: shareDescription(resource.Summary),
  picture: getSharePicture(
    // The server's drawing for resources without a cover.
    pictureSrc?.includes('Assets') ? pictures?.[0] : pictureSrc,
    removeHtmlTag(resource.Summary),
    hostSettings.client.thirdshareLogo,
  ),
})

/** Opens the phone's share sheet. Nothing is shared when the person closes it. */
export function shareResource(shared: SharedResource): void {
  const { title, desc, picture } = shareContent(shared)
  const events = bookingEvents(shared.kind)
  setEventWithLabel(events.share)
  share(title, desc, picture, pageAddress.full).then(
    channel => channel && setEventWithLabel(events.channels[channel]),
    () => undefined,
  )
  Mobclick.onEventWithLabel('thirdShare', '第三方分享')
}
