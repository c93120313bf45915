/*
 * Plays the host with a mock bridge and checks how messages reach it and how its answers come
 * back. A message names two hooks on the window; the tests read these names from the mock's calls
 * and call them as the host would. Timers are faked, so the wait for a bridge passes at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { askHost, BRIDGE_READY, isWaitingHook, tellHost } from './bridge'
import { PayWay, wechatPay } from './payment'
import { getLocation, scan } from './place'

const callHandler = vi.fn()
/**
 * The bridge must be on the window before the event, since a listener that finds none there just
 * goes on waiting.
 */
const attachBridge = () => {
  window.WebViewJavascriptBridge = { init: vi.fn(), registerHandler: vi.fn(), callHandler }
  document.dispatchEvent(new Event(BRIDGE_READY))
}
const told = () => callHandler.mock.calls.map(([name]) => name as string)

interface Names {
  resolve: string
  reject: string
}

/** The nth message to the host, and a way to call the hooks that it names. */
const sent = (n = 0) => JSON.parse(callHandler.mock.calls[n]?.[1] as string) as Names & Record<string, unknown>
const callHook = (name: string, value?: unknown) =>
  (window as unknown as Record<string, ((value?: unknown) => void) | undefined>)[name]?.(value)

beforeEach(() => {
  // Files before this one may have left messages that still wait for a bridge.
  attachBridge()
  // Taken away again so that each test decides when a bridge comes; the reset below also forgets
  // what the leftover messages called.
  delete window.WebViewJavascriptBridge
  vi.useFakeTimers()
  callHandler.mockReset()
})
afterEach(() => {
  vi.useRealTimers()
  delete window.WebViewJavascriptBridge
})

test('an answer settles its own call once and takes both hooks away', async () => {
  attachBridge()
  const first = askHost('scan', { kind: 'qr' })
  const second = askHost('scan')
  const { resolve, reject, ...data } = sent(0)
  expect(data).toEqual({ kind: 'qr' })
  expect([resolve, reject].every(isWaitingHook)).toBe(true)

  // Answered in reverse order, to show that each question has hooks of its own.
  callHook(sent(1).resolve, 'two')
  callHook(resolve, 'one')
  // The first answer removed this hook too, so the call finds nothing.
  callHook(reject, 'too late')
  await expect(Promise.all([first, second])).resolves.toEqual(['one', 'two'])
  expect([resolve, reject].some(isWaitingHook)).toBe(false)
  expect(window).not.toHaveProperty(resolve)
  expect(window).not.toHaveProperty(reject)
})

test('what is sent before the bridge comes reaches it in order, once', async () => {
  tellHost('setStutasBlack')
  const place = getLocation()
  vi.advanceTimersByTime(1000)
  attachBridge()
  // The listeners ended with the first event, so a second one sends nothing again.
  document.dispatchEvent(new Event(BRIDGE_READY))
  vi.advanceTimersByTime(5000)
  expect(told()).toEqual(['setStutasBlack', 'getLocation'])
  callHook(sent(1).resolve, '')
  await expect(place).resolves.toBeUndefined()
})

test('without a host questions give nothing and payments reject with the order alone; a late one hears the rest', async () => {
  tellHost('jpushRegisterTag', '7')
  const record = { BindTableID: '71', TotalAmount: 35.7, Subject: '云帆厅' }
  const answers = Promise.allSettled([getLocation(), scan(), wechatPay(record, 1, PayWay.wechat)])
  // Longer than the 3000 ms that askHost waits at most.
  vi.advanceTimersByTime(5000)
  expect(await answers).toEqual([
    { status: 'fulfilled', value: undefined },
    { status: 'fulfilled', value: { msg: '' } },
    { status: 'rejected', reason: { id: '71' } },
  ])
  attachBridge()
  // Questions that gave up have stopped listening, while tellHost listens until a bridge comes.
  expect(told()).toEqual(['jpushRegisterTag'])
})
