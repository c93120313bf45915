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

/** Turns a wheel of an open picker to an entry, which may lie far away. */
export async function turnTo(page: Page, entry: string | RegExp) {
  await shown(page, entry).dispatchEvent('click')
  // The wheels tell their choice a moment later, and would forget one that is made before; no hand is that quick.
  await page.evaluate(() => new Promise(resolve => setTimeout(resolve, 50)))
}

export const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

/** Opens an address of the app, as the phone or a link would. */
export const open = (page: Page, path: string) => page.evaluate(path => void (location.hash = path), path)

export const arrive = (page: Page, path: string) => page.waitForFunction(path => location.hash === `#${path}`, path)

export const hash = (page: Page) => page.evaluate(() => location.hash)
