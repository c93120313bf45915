/*
 * Turns a project into title, text and picture, hands them to the share sheet together with an
 * address for the park, and counts the tap.
 */
import { addressWithPark } from '@/components/share/parkAddress'
import { shareDescription } from '@/components/share/shareContent'
import { Mobclick, share } from '@/corekit'
import type { SpaceProject } from '@/services/resource'
import { projectPicture } from './projectPicture'

export const shareContent = ({ ID, ProjectName, ProjectAbbr = '', Introduction }: SpaceProject) => ({
  title: ProjectName || ProjectAbbr,
  desc: Introduction,
  picture: projectPicture(ID),
})

/** Opens the phone's share sheet. Nothing is shared when the person closes it. */
export function shareProject(project: SpaceProject): void {
  const { title, desc, picture } = shareContent(project)
  // A missing or empty description gives way to the fixed text. The catch keeps a rejected share
  // from surfacing as an unhandled rejection.
  share(title, shareDescription(desc) || '空间展示', picture, addressWithPark()).catch(() => undefined)
  // Runs without waiting for the sheet, so a share that is called off counts too.
  Mobclick.onEventWithLabel('thirdShare', '第三方分享')
}
