import type { ShareContent } from '@/components/share/sharePage'
import { shareDescription } from '@/components/share/shareRecord'
import { getSharePicture, hostSettings, transformUrl } from '@/corekit'

/** What a shared institution or product says and shows. `picture` is a stored path. */
export const shareContent = (
  title: string | undefined,
  summary: string | undefined,
  picture: string | undefined,
): ShareContent => ({
  title: title ?? '',
  desc: shareDescription(summary),
  picture: getSharePicture(transformUrl(picture), summary, hostSettings.client.thirdshareLogo),
})
