import { isWebAddress, transformUrl } from '../http/address'
import { askHost, tellHost } from './bridge'

/** Schemes that would run something or reach what the phone keeps. Any other one is that of an app. */
const UNSAFE = /^(javascript|vbscript|data|blob|file|filesystem|content|intent|about|view-source):/i

/** Opens an address of the web outside of the app; false for any other. */
export function openUrlBrowser(address: string): boolean {
  const isSafe = isWebAddress(address)
  if (isSafe) tellHost('openUrlBrowser', address)
  return isSafe
}

/** Opens another app by its key or an address of its own; false for what no app should be asked to open. */
export function openUrlAPP(key: string): boolean {
  // Whoever opens an address drops these characters.
  const isSafe = !UNSAFE.test(key.replace(/[\s\p{Cc}]/gu, ''))
  if (isSafe) tellHost('openUrlAPP', key)
  return isSafe
}

/** Has the phone offer a call, a short message or a mail. */
export function openContact(scheme: 'tel' | 'sms' | 'mailto', value: string): void {
  // Phones need the plus of a country code and the sign in a mail address as they are.
  location.href = `${scheme}:${encodeURIComponent(value).replace(/%2B/g, '+').replace(/%40/g, '@')}`
}

export function download(path: string | undefined | null): void {
  if (path) tellHost('download', transformUrl(path))
}

/** Opens the file in the host's viewer; false if the host can't. */
export async function previewFile(address: string): Promise<boolean> {
  try {
    await askHost('previewFile', { url: transformUrl(address) }, { needsHost: true })
    return true
  } catch {
    return false
  }
}
