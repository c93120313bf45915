import { transformUrl } from '../http/address'
import { askHost, tellHost } from './bridge'

export const openUrlBrowser = (address: string): void => tellHost('openUrlBrowser', address)

/** Opens another app by its key. */
export const openUrlAPP = (key: string): void => tellHost('openUrlAPP', key)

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
