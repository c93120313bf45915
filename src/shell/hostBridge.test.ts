/*
 * Plays the host's side of the bridge against the page's glue. The fake bridge collects the
 * handlers that the glue registers, receive() calls them as the host would, and callHandler
 * records what the page sends. Each test begins with start(), because the glue connects while it
 * is being imported.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { BRIDGE_READY } from '@/corekit/host/bridge'

const handlers = new Map<string, (data: string) => void>()
const callHandler = vi.fn()
const bridge = {
  init: vi.fn(),
  registerHandler: (name: string, handler: (data: string) => void) => void handlers.set(name, handler),
  callHandler,
}
const receive = (name: string, data: unknown = '') =>
  handlers.get(name)?.(typeof data === 'string' ? data : JSON.stringify(data))

/** Loads the glue anew, with the bridge there or not. */
async function start({ late = false } = {}) {
  // A cached module would not run again, and so would register nothing with the emptied map.
  vi.resetModules()
  if (!late) window.WebViewJavascriptBridge = bridge
  await import('./hostBridge')
  // Imported after the reset, this is the same instance that the glue uses, so both know the same
  // waiting calls.
  return import('@/corekit/host/bridge')
}

beforeEach(() => {
  handlers.clear()
  vi.clearAllMocks()
})
afterEach(() => {
  delete window.WebViewJavascriptBridge
  window.callback = undefined
  window.closeTips = undefined
})

test('connects at once, or when a late bridge is announced', async () => {
  const listen = vi.spyOn(document, 'addEventListener')
  await start()
  // One for each entry of the glue's handler table; a new message changes this number.
  expect(handlers.size).toBe(11)
  expect(listen).not.toHaveBeenCalledWith(BRIDGE_READY, expect.anything())

  handlers.clear()
  delete window.WebViewJavascriptBridge
  await start({ late: true })
  expect(handlers.size).toBe(0)
  window.WebViewJavascriptBridge = bridge
  document.dispatchEvent(new Event(BRIDGE_READY))
  expect(handlers.size).toBe(11)
})

// Only a text with a brace in it is parsed: [{"ID":7}] becomes a list, while [1,2] stays the text
// it was.
test.each([
  ['an object', '{"ID":7}', { ID: 7 }],
  ['a list of objects', '[{"ID":7}]', [{ ID: 7 }]],
  ['a number', '12', '12'],
  ['a list of numbers', '[1,2]', '[1,2]'],
  ['a word', 'weixin', 'weixin'],
  ['nothing', undefined, undefined],
])('a waiting call gets %s decoded', async (_, callbackData, expected) => {
  const { askHost } = await start()
  const answer = askHost('scan')
  // The page sends the names of its hooks along, and the host's answer has to repeat the right
  // one.
  const { resolve } = JSON.parse(callHandler.mock.calls[0]?.[1] as string) as { resolve: string }
  receive('bridgeSuccessCallback', { resolve, callbackData })
  await expect(answer).resolves.toEqual(expected)
})

test('an answer that cannot be read or that nobody waits for calls nothing', async () => {
  const { askHost } = await start()
  const settled = vi.fn()
  askHost('share').then(settled, settled)
  const { resolve, reject } = JSON.parse(callHandler.mock.calls[0]?.[1] as string) as Record<string, string>
  const alert = vi.spyOn(window, 'alert').mockReturnValue()

  // The window does have a function of this name; it stays uncalled because no call waits under
  // it.
  receive('bridgeSuccessCallback', { resolve: 'alert', callbackData: 'hello' })
  receive('bridgeSuccessCallback', { callbackData: 'hello' })
  receive('bridgeSuccessCallback', { resolve, callbackData: '{broken' })
  receive('bridgeSuccessCallback', 'null')
  receive('bridgeFailCallback', { reject })
  // A failure is always parsed as JSON, so a bare word is dropped and the call goes on waiting;
  // the quoted one below ends it.
  receive('bridgeFailCallback', { reject, callbackData: 'cancelled' })
  await Promise.resolve()
  expect(alert).not.toHaveBeenCalled()
  expect(settled).not.toHaveBeenCalled()

  receive('bridgeFailCallback', { reject, callbackData: '"cancelled"' })
  // The mock stands for both outcomes, so this shows that the call ended once and without a value,
  // not which way.
  await vi.waitFor(() => expect(settled).toHaveBeenCalledExactlyOnceWith(undefined))
})

test('other messages reach the hook that is set when they arrive', async () => {
  await start()
  receive('closeTips')
  window.closeTips = vi.fn()
  receive('closeTips', 'ignored')
  expect(window.closeTips).toHaveBeenCalledExactlyOnceWith()
  const onload = vi.fn()
  window.onload = onload
  receive('load')
  expect(onload).toHaveBeenCalledOnce()
  // The shared clean-up leaves this hook alone, so it is taken off here.
  window.onload = null
})

test('the callback slot keeps the last function and receives each answer', async () => {
  await start()
  receive('callback', 'early')
  expect(window.callback).toBeNull()

  const [first, second] = [vi.fn(), vi.fn()]
  window.qy.pay({ orderInfo: { TradeChannel: '1' }, callback: first })
  window.qy.pay({ orderInfo: { TradeChannel: 2 }, callback: second })
  // Without a channel the call goes to wechatPay, and without a callback the second function keeps
  // the slot.
  window.qy.pay({})
  expect(callHandler.mock.calls).toEqual([
    ['aliPay', '{"TradeChannel":"1"}'],
    ['wechatPay', '{"TradeChannel":2}'],
    ['wechatPay'],
  ])
  receive('callback', 'paid')
  receive('callback', 'again')
  expect(first).not.toHaveBeenCalled()
  expect(second.mock.calls).toEqual([['paid'], ['again']])
})
