import type { ClientSettings, ServerSettings } from '../../src/corekit/settings'

/** How the phone answers a question: with a value, with a refusal, or never. */
export type Answer = { resolve: unknown } | { reject: unknown } | 'silent'

/** What a test's init script may put on the window as `__phone` before this script runs. */
export interface PhoneOptions {
  /** Default: what the browser says it is. */
  phone?: 'android' | 'ios'
  /** Milliseconds until the bridge is announced, "none" for a page outside the phone app. Default: there at once. */
  bridge?: number | 'none'
  answers?: Record<string, Answer>
  /** Height of the keyboard that the iOS phone raises while an input has the focus. */
  keyboard?: number
  /** False: no notes on the screen. */
  notes?: boolean
  server?: ServerSettings
  client?: ClientSettings
}

declare global {
  interface Window {
    __phone?: PhoneOptions
  }
}

/** The same by hand, in the page's address: "/?phone=android&bridge=1000&keyboard=300&notes=0#/index". */
function fromAddress(): PhoneOptions {
  const query = new URLSearchParams(location.search)
  const options: PhoneOptions = {}
  const phone = query.get('phone')
  if (phone === 'android' || phone === 'ios') options.phone = phone
  const bridge = query.get('bridge')
  if (bridge) options.bridge = bridge === 'none' ? bridge : Number(bridge)
  if (query.has('keyboard')) options.keyboard = Number(query.get('keyboard')) || 300
  if (query.has('notes')) options.notes = query.get('notes') !== '0'
  return options
}

export const options: PhoneOptions = { ...fromAddress(), ...window.__phone }
