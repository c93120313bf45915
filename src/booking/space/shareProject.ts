import { addressWithPark } from '@/components/share/parkAddress'
import { shareDescription } from '@/components/share/shareRecord'
import { getSharePicture, hostSettings, Mobclick, share } from '@/corekit'
import type { SpaceProject } from '@/services/resource'
import { projectPicture } from './projectPicture'

/** What a shared link says and shows. */
export const shareContent = ({ ID, ProjectName, ProjectAbbr = '', Introduction }: SpaceProject) => ({
  title: ProjectName || ProjectAbbr,
  desc: shareDescription(Introduction) || '空间展示',
  picture: getSharePicture(projectPicture(ID), '', hostSettings.client.thirdshareLogo),
})

/** Opens the phone's share sheet. Nothing is shared when the person closes it. */
export function shareProject(project: SpaceProject): void {
  const { title, desc, picture } = shareContent(project)
  share(title, desc, picture, addressWithPark()).catch(() => undefined)
  Mobclick.onEventWithLabel('thirdShare', '第三方分享')
}
