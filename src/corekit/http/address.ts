import { hostSettings } from '../settings'
import { ServiceError } from './serviceError'

export const isWebAddress = (address: string) => /^https?:\/\//i.test(address)

/** One slash at the joint, whatever stands at the two ends. */
export const join = (start: string, end: string): string => `${start.replace(/\/+$/, '')}/${end.replace(/^\/+/, '')}`

/** The host opens addresses too, so they are full ones also where the settings name the root by a path. */
export const getRootUrl = (path: string): string =>
  isWebAddress(path) ? path : join(new URL(hostSettings.server.url || '/', window.location.href).href, path)

/**
 * Refuses what would lead a request away from its place below the server root, since some paths come from data.
 * Browsers read "%2e" as a dot and "\" as a slash, and drop control characters.
 */
export function checkPath(path: string): string {
  const way = path.replace(/[?#].*$/s, '').replace(/%2e/gi, '.')
  const leadsAway = /^[a-z][a-z\d+.-]*:|\/\/|[\\\p{Cc}]|(^|\/)\s*\.{1,2}\s*(\/|$)/iu
  if (leadsAway.test(way)) throw new ServiceError('请求地址无效')
  return path
}

/** An address that a picture or the host can open, made of a stored path or address. */
export function transformUrl(stored: string | null | undefined): string {
  if (!stored) return ''
  // The app's own pictures lie under "assets", the server's under "Assets".
  if (isWebAddress(stored) || /^(blob|data):/i.test(stored) || /^(\.\/)?assets\//.test(stored)) return stored
  if (stored.startsWith('//')) return `http:${stored}`
  // File names may hold characters that would end the path.
  const path = stored.replaceAll('#', '%23').replace(/%(?![\da-f]{2})/gi, '%25')
  return new URL(getRootUrl(path)).href
}

/** The same for whoever opens it outside of the page, to whom "./assets/…" says nothing. */
export const wholeAddress = (stored: string): string =>
  stored && new URL(transformUrl(stored), window.location.href).href
