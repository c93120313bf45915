import { browser } from '../../src/corekit/host/browser'
import { options } from './options'

const userAgents = {
  android:
    'Mozilla/5.0 (Linux; Android 14; Phone) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/126.0.0.0 Mobile Safari/537.36',
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148',
}

/** Lets the browser pass for the wanted phone. */
export function becomeDevice(): void {
  if (options.phone) {
    Object.defineProperty(navigator, 'userAgent', { value: userAgents[options.phone], configurable: true })
  }
  // The page knows the iOS host by this object.
  if (browser.versions.ios) window.webkit = { messageHandlers: { bridgeMessage: { postMessage: () => undefined } } }
}

/** The phone draws its keyboard over the page, which keeps its height and sees less of itself. */
function cover(height: number): void {
  const screen = window.visualViewport
  if (!screen) return
  Object.defineProperty(screen, 'height', { value: window.innerHeight - height, configurable: true })
  screen.dispatchEvent(new Event('resize'))
}

/** Tells the page how high the iOS keyboard stands, as the phone does while an input has the focus. */
export function raiseKeyboard(height: number): void {
  cover(height)
  window.setHeightComment?.(height)
  window.setHeightFooter?.(height)
}

/** By hand: the keyboard comes up with each focus. The page sets its hooks on the focus too, hence the delay. */
export function followFocus(): void {
  const height = options.keyboard
  if (!height || !browser.versions.ios) return
  document.addEventListener('focusin', event => {
    if ((event.target as Element).matches('input, textarea')) setTimeout(() => raiseKeyboard(height), 250)
  })
  document.addEventListener('focusout', () => cover(0))
}
