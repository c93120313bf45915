/*
 * Builds the title, description and picture of a room's share card and hands them to the page's
 * sharing, with the events for that kind of resource.
 */
import { resourceTypeName } from 'components/resource/kinds'
import { sharePage, type ShareContent } from 'components/share/sharePage'
import { shareDescription } from 'components/share/shareRecord'
import { getSharePicture, hostSettings, removeHtmlTag, type Id } from 'corekit'
import type { Resource } from 'services/resource'
import { roomEvents } from './roomEvents'

interface SharedRoom {
  kind: Id
  room: Resource
  /** Its cover, and all its pictures. */
  pictureSrc?: string
  pictures?: readonly string[]
}

/**
 * A cover whose address contains 'Assets' gives way to the first picture. With no cover at all,
 * the pictures are not tried.
 */
export const shareContent = ({ kind, room, pictureSrc, pictures }: SharedRoom): ShareContent => ({
  title: `${resourceTypeName(kind)}详情`,
  desc: shareDescription(room.Summary),
  picture: getSharePicture(
    // The server's drawing for rooms without a cover.
    pictureSrc?.includes('Assets') ? pictures?.[0] : pictureSrc,
    removeHtmlTag(room.Summary),
    hostSettings.client.thirdshareLogo,
  ),
})

export const shareRoom = (shared: SharedRoom) => sharePage(shareContent(shared), roomEvents(shared.kind), 'thirdShare')
