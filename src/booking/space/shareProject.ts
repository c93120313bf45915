import { currentPark } from 'components/park'
import { shareDescription } from 'components/share/shareRecord'
import { getSharePicture, hostSettings, Mobclick, pageAddress, share } from 'corekit'
import type { SpaceProject } from 'services/resource'
import { projectPicture } from './projectPicture'

/** What a shared link says and shows. */
export const shareContent = ({ ID, ProjectName, ProjectAbbr = '', Introduction }: SpaceProject) => ({
  title: ProjectName || ProjectAbbr,
  desc: shareDescription(Introduction) || '空间展示',
  picture: getSharePicture(projectPicture(ID), '', hostSettings.client.thirdshareLogo),
})

/** The park goes with the link: whoever opens it may be in another one. */
export function sharedAddress(): string {
  const { full, route } = pageAddress
  return `${full}${route.includes('?') ? '&' : '?'}parkid=${currentPark().ParkID ?? ''}`
}

/** Opens the phone's share sheet. Nothing is shared when the person closes it. */
export function shareProject(project: SpaceProject): void {
  const { title, desc, picture } = shareContent(project)
  share(title, desc, picture, sharedAddress()).catch(() => undefined)
  Mobclick.onEventWithLabel('thirdShare', '第三方分享')
}
