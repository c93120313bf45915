import type { Locator, Page } from 'playwright-core'

// What a person does and sees. Covered pages stay in the document, so only what is visible counts.

export const see = (page: Page, text: string | RegExp) =>
  page.getByText(text).filter({ visible: true }).first().waitFor()

/** What holds this text and no other; of several the last. */
export const shown = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last()

export const seeExactly = (page: Page, text: string | RegExp) => shown(page, text).waitFor()

export const tap = (page: Page, text: string) => shown(page, text).tap()

/** Faster than the page can draw. */
export const tapTwice = (target: Locator) =>
  target.evaluate((element: HTMLElement) => {
    element.click()
    element.click()
  })

/** Requests to this path don't go out before the returned function is called. */
export async function hold(page: Page, path: RegExp) {
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(path, route => released.then(() => route.continue()))
  return release
}

/** Until all that the last step has set off is through, however long each part takes. */
const rest = (page: Page) =>
  page.evaluate(async () => {
    for (let i = 0; i < 10; i++) await new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))
  })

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

/** Fingers by their places at the start and at the end of a gesture. */
export async function move(page: Page, ...fingers: [from: [number, number], to: [number, number]][]) {
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part = 0) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd'
          ? []
          : fingers.map(([[x, y], [toX, toY]], id) => ({ id, x: x + (toX - x) * part, y: y + (toY - y) * part })),
    })
  await touch('touchStart')
  for (const part of [0.2, 0.4, 0.6, 0.8, 1]) {
    await touch('touchMove', part)
    await page.waitForTimeout(20)
  }
  await touch('touchEnd')
}
