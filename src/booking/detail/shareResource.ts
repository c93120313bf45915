import { resourceTypeName } from '@/components/resource/kinds'
import { sharePage, type ShareContent } from '@/components/share/sharePage'
import { shareDescription } from '@/components/share/shareRecord'
import { getSharePicture, hostSettings, removeHtmlTag, type Id } from '@/corekit'
import type { Resource } from '@/services/resource'
import { bookingEvents } from '../bookingEvents'

interface SharedResource {
  kind: Id
  resource: Resource
  /** Its cover, and all its pictures. */
  pictureSrc?: string
  pictures?: readonly string[]
}

/** What a shared link says and shows. */
export const shareContent = ({ kind, resource, pictureSrc, pictures }: SharedResource): ShareContent => ({
  title: `${resourceTypeName(kind)}详情`,
  desc: shareDescription(resource.Summary),
  picture: getSharePicture(
    // The server's drawing for resources without a cover.
    pictureSrc?.includes('Assets') ? pictures?.[0] : pictureSrc,
    removeHtmlTag(resource.Summary),
    hostSettings.client.thirdshareLogo,
  ),
})

export const shareResource = (shared: SharedResource) =>
  sharePage(shareContent(shared), bookingEvents(shared.kind), 'thirdShare')
