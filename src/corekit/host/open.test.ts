/*
 * Sends each address through both openers with a fake bridge on the window, and checks that the
 * returned booleans and the calls that reach the host tell the same story.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { openUrlAPP, openUrlBrowser } from './open'

afterEach(() => delete window.WebViewJavascriptBridge)

test.each<[address: string, inBrowser: boolean, inApp: boolean]>([
  ['https://park.example.com/a?b=1#c', true, true],
  ['HTTP://park.example.com', true, true],
  ['parking', false, true],
  ['com.example.parking', false, true],
  ['parking://book?place=3', false, true],
  ['javascript:alert(1)', false, false],
  ['JavaScript:alert(1)', false, false],
  [' java\nscript:alert(1)', false, false],
  ['data:text/html,<script>alert(1)</script>', false, false],
  ['file:///data/data/app/token', false, false],
  ['content://contacts/people', false, false],
  ['intent://scan/#Intent;scheme=zxing;end', false, false],
])('%s', (address, inBrowser, inApp) => {
  const callHandler = vi.fn()
  window.WebViewJavascriptBridge = { init: vi.fn(), registerHandler: vi.fn(), callHandler }
  expect([openUrlBrowser(address), openUrlAPP(address)]).toEqual([inBrowser, inApp])
  // The browser opener runs first above, so its name has to come first in the list. A refused
  // address must leave no call behind; returning false alone wouldn't do.
  const opened = callHandler.mock.calls.map(([name]) => name as string)
  expect(opened).toEqual([...(inBrowser ? ['openUrlBrowser'] : []), ...(inApp ? ['openUrlAPP'] : [])])
})
