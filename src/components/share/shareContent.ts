import { getSharePicture, hostSettings, removeHtmlTag } from '@/corekit'

/** What a page tells of itself when it is shared. */
export interface ShareContent {
  title?: string
  /** Text or markup, of which the beginning is shown. */
  desc?: string
  /** Without one it is the first in the markup, else the host's own. */
  picture?: string
}

const DESCRIPTION_LENGTH = 40

/** The beginning of a text, as shares describe it. */
export const shareDescription = (markup: string | undefined) => removeHtmlTag(markup).slice(0, DESCRIPTION_LENGTH)

/** What a shared link says and shows. */
export const shownContent = ({ title = '', desc, picture }: ShareContent) => ({
  title,
  desc: shareDescription(desc),
  picture: getSharePicture(picture, desc, hostSettings.client.thirdshareLogo),
})
