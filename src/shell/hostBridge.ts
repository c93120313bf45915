// This module runs before the framework loads, so it takes the bridge alone from there.
import { connectHostBridge, isWaitingHook, tellHost } from '@/corekit/host/bridge'

declare global {
  interface Window {
    qy: typeof qy
  }
}

/** Messages of the host and what they do. None is answered. */
const handlers: Record<string, (data: string) => void> = {
  bridgeSuccessCallback: data => answer(data, 'resolve', readResult),
  bridgeFailCallback: data => answer(data, 'reject', text => JSON.parse(String(text))),
  closeModal: data => callHook('closeModal', data),
  isGusture: data => callHook('isGusture', data),
  closeTips: () => callHook('closeTips'),
  refresh: () => callHook('refresh'),
  resetWindow: () => callHook('resetWindow'),
  callback: data => {
    if (typeof window.callback === 'function') window.callback(data)
    else window.callback = null
  },
  logout: () => callHook('logout'),
  load: () => callHook('onload'),
  closeWindowCallback: () => callHook('closeWindowCallback'),
}

export function initHostBridge(): void {
  connectHostBridge(bridge => {
    bridge.init(() => undefined)
    for (const [name, handler] of Object.entries(handlers)) bridge.registerHandler(name, handler)
  })
}

/** Calls a function that a page has put on the window, if it is there at this moment. */
function callHook(name: string, ...data: unknown[]): void {
  const hook = (window as unknown as Record<string, unknown>)[name]
  if (typeof hook === 'function') hook.call(window, ...data)
}

/** Gives an answer to the call that waits for it. What can't be read or belongs to no such call is dropped. */
function answer(data: string, hookKey: 'resolve' | 'reject', read: (text?: string) => unknown): void {
  let name: unknown
  let value: unknown
  try {
    const message = JSON.parse(data) as { resolve?: string; reject?: string; callbackData?: string }
    name = message[hookKey]
    value = read(message.callbackData)
  } catch {
    return
  }
  if (isWaitingHook(name)) callHook(name, value)
}

/** Only objects come as JSON; numbers, flags and words are texts. */
const readResult = (text?: string): unknown =>
  typeof text === 'string' && text.includes('{') ? JSON.parse(text) : text

type Callback = (data: string) => void

interface PayCall {
  orderInfo?: { TradeChannel?: number | string }
  callback?: Callback
}

/** The host answers later, with one "callback" message for whoever asked last. */
function ask(name: string, callback?: Callback, data?: unknown): void {
  if (callback) window.callback = callback
  tellHost(name, data)
}

/** The host's own scripts reach it through this object. */
export const qy = {
  closeWindow() {
    if (!window.WebViewJavascriptBridge) initHostBridge()
    tellHost('closeWindow')
  },
  share: (data: unknown) => tellHost('share', data),
  wechatPay: ({ orderInfo, callback }: PayCall) => ask('wechatPay', callback, orderInfo),
  aliPay: ({ orderInfo, callback }: PayCall) => ask('aliPay', callback, orderInfo),
  pay: (data: PayCall) => (String(data.orderInfo?.TradeChannel) === '1' ? qy.aliPay(data) : qy.wechatPay(data)),
  authorize: (callback?: Callback) => ask('authorizeApp', callback),
  getUserID: (callback?: Callback) => ask('getUserID', callback),
}

initHostBridge()
window.qy = qy
