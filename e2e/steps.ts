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

export const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true })

/** Opens an address of the app, as the phone or a link would. */
export const open = (page: Page, path: string) => page.evaluate(path => void (location.hash = path), path)

export const arrive = (page: Page, path: string) => page.waitForFunction(path => location.hash === `#${path}`, path)

export const hash = (page: Page) => page.evaluate(() => location.hash)
