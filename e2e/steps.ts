import type { Locator, Page, Request } from 'playwright-core'
import { expect } from 'vitest'

// What a person does and sees. Covered pages stay in the document, so only what is visible counts.

export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()

/** What holds this text and no other; of several the last. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last()

export const seeExactly = (page: Page, text: string | RegExp) => shown(page, text).waitFor()

export const tap = (page: Page, text: string) => shown(page, text).tap()

declare global {
  interface Window {
    /** What the app has said in passing messages and `hear` hasn't taken yet. */
    said: string[]
  }
}

/** Runs in each page before the app. */
export function keepMessages() {
  const said: string[] = (window.said = [])
  const texts = new WeakMap<Element, string>()
  const messages = document.getElementsByClassName('adm-toast-main')
  new MutationObserver(() => {
    for (const message of messages) {
      const text = message.textContent
      if (text && text !== texts.get(message)) said.push(text)
      texts.set(message, text)
    }
  }).observe(document, { childList: true, characterData: true, subtree: true })
}

/** Waits for a message that goes by itself, and may have gone by now. Each one counts once, and ends those before it. */
export const hear = (page: Page, text: string) =>
  page.waitForFunction(text => {
    const place = window.said.indexOf(text)
    return place >= 0 && window.said.splice(0, place + 1)
  }, text)

/** Faster than the page can draw. */
export const tapTwice = (target: Locator) =>
  target.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })

/** Two quick taps at one place, where the second meets what the first has brought there, however long that takes. */
export const tapPlaceTwice = (target: Locator) =>
  target.evaluate(async (element: HTMLElement) => {
    const soon = performance.now() + 100
    const { left, top, width, height } = element.getBoundingClientRect()
    const changed = new Promise<unknown>(resolve =>
      new MutationObserver(resolve).observe(document, { childList: true, characterData: true, subtree: true }),
    )
    element.click()
    await changed
    const next = document.elementFromPoint(left + width / 2, top + height / 2)
    const second = new MouseEvent('click', { bubbles: true, cancelable: true })
    // The finger doesn't wait for the page.
    Object.defineProperty(second, 'timeStamp', { value: soon })
    next?.dispatchEvent(second)
  })

/** Requests to this path don't go out before the returned function is called. */
export async function hold(page: Page, path: RegExp) {
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(path, route => released.then(() => route.continue()))
  return release
}

/** Lets a held request go, and waits until the page has dealt with its answer. */
export async function answer(page: Page, path: RegExp, release: () => void) {
  const answered = page.waitForResponse(path)
  release()
  await answered
  await rest(page)
}

/** Until all that the last step has set off is through, however long each part takes. */
export const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let i = 0; i < 10; i++) await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  })

/** What a page has asked for: the latest, and all that it still waits for. */
const asked = new WeakMap<Page, { latest?: Request; open: Set<Request> }>()

/** Notes from its start what a page asks for. */
export function watch(page: Page) {
  const open = new Set<Request>()
  asked.set(page, { open })
  page.on('request', latest => {
    // What an earlier document has asked for may never end.
    if (latest.isNavigationRequest()) open.clear()
    asked.set(page, { latest, open: open.add(latest) })
  })
  page.on('requestfinished', request => void open.delete(request))
  page.on('requestfailed', request => void open.delete(request))
}

/**
 * Until the page has got all that it asks for, and has drawn it. For what must not have come by then, and for what must
 * not be under way any more; never while an answer is held.
 */
export async function settle(page: Page) {
  const { latest } = asked.get(page)!
  await rest(page)
  const now = asked.get(page)!
  if (now.open.size || now.latest !== latest) await settle(page)
}

/** Scrolls to where something can be tapped, although the pictures above it still come and push it on. */
export async function reach(page: Page, target: Locator, before?: number): Promise<void> {
  await target.tap({ trial: true })
  await settle(page)
  const place = (await target.boundingBox())?.y
  if (place !== before) await reach(page, target, place)
}

/** What the page does for a step, in calls of functions: other than its time, that is the same on any machine. */
export async function costOf(page: Page, step: () => Promise<void>): Promise<number> {
  const session = await page.context().newCDPSession(page)
  await session.send('Profiler.enable')
  await session.send('Profiler.startPreciseCoverage', { callCount: true })
  await step()
  await settle(page)
  const { result } = await session.send('Profiler.takePreciseCoverage')
  await session.detach()
  return result.flatMap(({ functions }) => functions).reduce((sum, { ranges }) => sum + (ranges[0]?.count ?? 0), 0)
}

/** Until the chosen pictures and files, which are there at once, are on the server as well. */
export const uploaded = (page: Page) =>
  expect.poll(() => page.locator('.adm-progress-bar, .image-upload-state').count()).toBe(0)

/** Turns a wheel of a picker to an entry that may lie far away. The wheels tell their choice a moment later, and would forget one that is made before. */
export async function turn(page: Page, entry: string | RegExp) {
  await shown(page, entry).waitFor()
  await rest(page)
  await shown(page, entry).dispatchEvent('click')
  await rest(page)
}

export const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

/** Opens an address of the app, as the phone or a link would. */
export const open = (page: Page, path: string) => page.evaluate(path => void (location.hash = path), path)

export const arrive = (page: Page, path: string) => page.waitForFunction(path => location.hash === `#${path}`, path)

export const hash = (page: Page) => page.evaluate(() => location.hash)

/** Milliseconds between two reports of a screen about the fingers on it. */
const REPORT = 16

/**
 * Fingers by their places at the start and at the end of a gesture. It is a quick one by the phone's clock, however long
 * the page takes to follow.
 */
export async function move(page: Page, ...fingers: [from: [number, number], to: [number, number]][]) {
  const session = await page.context().newCDPSession(page)
  let time = Date.now()
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      timestamp: (time += REPORT) / 1000,
      touchPoints:
        type === 'touchEnd'
          ? []
          : fingers.map(([[x, y], [toX, toY]], id) => ({ id, x: x + (toX - x) * part, y: y + (toY - y) * part })),
    })
  await touch('touchStart')
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    await touch('touchMove', part)
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }
  await rest(page)
  await touch('touchEnd')
}

/**
 * Two fingers spread on an open picture, until it is larger than `width`: the viewer takes no second finger while the
 * picture still slides in.
 */
export const enlarge = (page: Page, picture: Locator, width: number) =>
  expect
    .poll(async () => {
      await move(
        page,
        [
          [180, 400],
          [80, 300],
        ],
        [
          [210, 440],
          [310, 540],
        ],
      )
      return (await picture.boundingBox())?.width
    })
    .toBeGreaterThan(width)
