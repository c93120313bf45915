import { BRIDGE_READY } from '../../src/corekit/host/bridge'
import { abilities } from './abilities'
import { raiseKeyboard } from './device'
import { options, type Answer } from './options'
import { reportPayment } from './payment'

interface Call {
  name: string
  data?: unknown
}

/** Messages whose answer goes to the function that asked last, unless they name hooks of their own. */
const ANSWERED_BY_CALLBACK = ['aliPay', 'wechatPay', 'authorizeApp', 'getUserID']

const handlers = new Map<string, (data: string) => void>()
const answers = new Map<string, Answer>(Object.entries(options.answers ?? {}))

const asText = (data: unknown) => (typeof data === 'string' ? data : (JSON.stringify(data) ?? ''))

/** Tests steer the phone and look at what the page asked of it. */
export const phone = {
  calls: [] as Call[],
  /** Analytics events in the order of their sending. */
  events: [] as { eventid: string; eventLabel: string }[],

  /** Sets the answer to all coming calls of an ability; without one, the phone's user is asked again. */
  answer(ability: string, answer?: Answer) {
    if (answer) answers.set(ability, answer)
    else answers.delete(ability)
  },
  /** A message to the page. */
  send(handler: string, data?: unknown) {
    handlers.get(handler)?.(asText(data))
  },
  raiseKeyboard,
}

async function receive(name: string, message?: string): Promise<void> {
  const { hooks, data } = read(message)
  phone.calls.push(data === undefined ? { name } : { name, data })
  const answer = answers.get(name) ?? (await abilities[name]?.(data as never))
  if (!answer || answer === 'silent') return
  if ('resolve' in answer) await reportPayment(name, data)
  if (!hooks) {
    if (ANSWERED_BY_CALLBACK.includes(name))
      phone.send('callback', 'resolve' in answer ? answer.resolve : answer.reject)
  } else if ('resolve' in answer) {
    phone.send('bridgeSuccessCallback', { resolve: hooks.resolve, callbackData: asText(answer.resolve) })
  } else {
    phone.send('bridgeFailCallback', { reject: hooks.reject, callbackData: JSON.stringify(answer.reject ?? null) })
  }
}

/** Parts the names of the hooks from what the page says. */
function read(message?: string): { hooks?: { resolve: string; reject: string }; data?: unknown } {
  let data: unknown = message
  try {
    data = JSON.parse(message ?? '')
  } catch {
    return { data }
  }
  if (typeof data === 'number') return { data: message }
  if (typeof data !== 'object' || data === null || !('resolve' in data && 'reject' in data)) return { data }
  const { resolve, reject, ...rest } = data
  return { hooks: { resolve: String(resolve), reject: String(reject) }, data: rest }
}

function attachBridge(): void {
  window.WebViewJavascriptBridge = {
    init: () => undefined,
    registerHandler: (name, handler) => void handlers.set(name, handler),
    // Messages cross over to the phone, so nothing is answered within the call.
    callHandler: (name, message) => void setTimeout(() => void receive(name, message)),
  }
  document.dispatchEvent(new Event(BRIDGE_READY))
}

export function connect(): void {
  window.addEventListener('park:event', event => {
    phone.events.push((event as CustomEvent<(typeof phone.events)[number]>).detail)
  })
  if (options.bridge === 'none') return
  if (options.bridge) setTimeout(attachBridge, options.bridge)
  else attachBridge()
}

/** Calls, short messages and mails leave the page as addresses. */
export function catchContacts(): void {
  window.navigation?.addEventListener('navigate', event => {
    const [, scheme, value] = /^(tel|sms|mailto):(.*)/.exec(event.destination.url) ?? []
    if (!scheme || value === undefined) return
    event.preventDefault()
    void receive(scheme, decodeURIComponent(value))
  })
}
