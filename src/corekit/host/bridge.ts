/** The phone application that shows the page offers this on the window. Data travel as text. */
export interface HostBridge {
  init(onMessage: (data: string) => void): void
  registerHandler(name: string, handler: (data: string) => void): void
  callHandler(name: string, data?: string): void
}

declare global {
  interface Window {
    WebViewJavascriptBridge?: HostBridge
  }
}

/** The document's event for a bridge that comes after the page. */
export const BRIDGE_READY = 'WebViewJavascriptBridgeReady'

/** After this time from the page's start, whoever waits for an answer is told that there is no host. */
const LATEST_BRIDGE = 3000

/** Hands over the bridge: at once if it is there, else when the host announces it. Returns what ends the waiting. */
export function connectHostBridge(use: (bridge: HostBridge) => void): () => void {
  const connect = () => {
    if (!window.WebViewJavascriptBridge) return
    end()
    use(window.WebViewJavascriptBridge)
  }
  const end = () => document.removeEventListener(BRIDGE_READY, connect)
  if (window.WebViewJavascriptBridge) connect()
  else document.addEventListener(BRIDGE_READY, connect)
  return end
}

/** Sends a message that has no answer, however late the bridge comes. Texts go as they are, all else as JSON. */
export function tellHost(name: string, data?: unknown): void {
  const message = data === undefined ? [] : [typeof data === 'string' ? data : JSON.stringify(data)]
  connectHostBridge(bridge => bridge.callHandler(name, ...message))
}

const hooks = window as unknown as Record<string, unknown>
const waiting = new Set<string>()
let calls = 0

/** Whether the name is that of a hook whose call the host hasn't answered yet. */
export const isWaitingHook = (name: unknown): name is string => typeof name === 'string' && waiting.has(name)

/**
 * Asks the host, which answers by calling one of the two hooks named in the message. An empty answer is nothing. Without
 * a host the question gives nothing, or rejects if `needsHost` says that only a host can do the thing.
 */
export function askHost<T>(name: string, data?: object, { needsHost = false } = {}): Promise<T | undefined> {
  return new Promise((resolve, reject) => {
    const names = { resolve: `hostResolve${++calls}`, reject: `hostReject${calls}` }
    const end = (settle: () => void) => {
      for (const hook of Object.values(names)) {
        waiting.delete(hook)
        delete hooks[hook]
      }
      settle()
    }
    hooks[names.resolve] = (answer?: T | '') => end(() => resolve(answer === '' ? undefined : answer))
    // Why the host or its user refuses is nothing that a page could show.
    hooks[names.reject] = () => end(reject)
    for (const hook of Object.values(names)) waiting.add(hook)

    const giveUp = () => {
      stopWaiting()
      end(needsHost ? reject : () => resolve(undefined))
    }
    const timer = window.WebViewJavascriptBridge ? undefined : setTimeout(giveUp, LATEST_BRIDGE - performance.now())
    const stopWaiting = connectHostBridge(bridge => {
      clearTimeout(timer)
      bridge.callHandler(name, JSON.stringify({ ...data, ...names }))
    })
  })
}

/** The hosts spell a yes in four ways. */
export const isYes = (answer: unknown): boolean => ['1', 'true'].includes(String(answer))
