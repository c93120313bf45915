import { wholeAddress } from '../http/address'
import { askHost } from './bridge'

export const shareType = { qq: 'qq', weixin: 'weixin', weibo: 'weibo', qqspace: 'qqspace' } as const
export type ShareType = keyof typeof shareType

/**
 * Opens the share sheet. Resolves with the chosen channel and rejects on cancel. Some hosts never answer, so nothing
 * important may wait for it.
 */
export function share(title: string, content: string, picture: string, url: string): Promise<ShareType | undefined> {
  return askHost<ShareType>('share', { title, content, logo: wholeAddress(picture), url }, { needsHost: true })
}

/** The first there is: the address, the first picture in the markup, the fallback. */
export function getSharePicture(address?: string | null, markup?: string | null, fallback?: string | null): string {
  return address || firstPicture(markup) || fallback || ''
}

function firstPicture(markup?: string | null) {
  if (!markup) return ''
  // A parsed document of its own loads and runs nothing.
  const content = new DOMParser().parseFromString(markup, 'text/html')
  return content.querySelector('img[src]:not([src=""])')?.getAttribute('src')
}
