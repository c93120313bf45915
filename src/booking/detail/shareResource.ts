import { resourceTypeName } from '@/components/resource/kinds'
import type { ShareContent } from '@/components/share/shareContent'
import { sharePage } from '@/components/share/sharePage'
import { hostSettings, type Id } from '@/corekit'
import type { Resource } from '@/services/resource'
import { bookingEvents } from '../bookingEvents'

interface SharedResource {
  kind: Id
  resource: Resource
  /** Its cover, and all its pictures. */
  pictureSrc?: string
  pictures?: readonly string[]
}

export const shareContent = ({ kind, resource, pictureSrc, pictures }: SharedResource): ShareContent => ({
  title: `${resourceTypeName(kind)}详情`,
  desc: resource.Summary,
  // The server's drawing for resources without a cover lies below "Assets". Pictures of the text aren't taken.
  picture: (pictureSrc?.includes('Assets') ? pictures?.[0] : pictureSrc) || hostSettings.client.thirdshareLogo,
})

export const shareResource = (shared: SharedResource) =>
  sharePage(shareContent(shared), bookingEvents(shared.kind), 'thirdShare')
