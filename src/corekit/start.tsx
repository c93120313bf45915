import { unstableSetRender } from 'antd-mobile'
import type { ReactNode } from 'react'
import { createRoot, type Root } from 'react-dom/client'
import { logout } from './http'
import { TOKEN_KEY } from './http/tokenRecord'
import { model } from './model/app'
import { loadKit } from './overlay/loadKit'
import { PageStack } from './page/PageStack'
import { history } from './router/history'
import { pageStack } from './router/stack'

/** Milliseconds that the first screen has for itself. */
const KIT_DELAY = 3000

let routes: () => ReactNode = () => null

export const app = {
  model,
  /** Takes the place of an earlier model of the same name; the held state stays. */
  replaceModel: model,

  router(build: (tools: { history: typeof history }) => ReactNode): void {
    routes = () => build({ history })
  },

  /** Draws the pages of the current address into the element. */
  start(selector: string): void {
    const element = document.querySelector(selector)
    if (!element) throw new Error(`No element ${selector}`)
    adaptKit()
    pageStack.start(routes)
    createRoot(element).render(<PageStack />)
    // Whoever signs out in one tab is gone from all.
    window.addEventListener('storage', ({ key, newValue }) => {
      if (key === TOKEN_KEY && newValue === null) logout()
    })
    // In good time before somebody must be told that the connection has gone.
    setTimeout(() => void loadKit(), KIT_DELAY)
    window.addEventListener('pointerdown', () => void loadKit(), { once: true })
  },
}

/** The kit opens toasts and dialogs with a call that React no longer has. */
function adaptKit(): void {
  const roots = new WeakMap<Element | DocumentFragment, Root>()
  unstableSetRender((node, container) => {
    const root = roots.get(container) ?? createRoot(container)
    roots.set(container, root)
    root.render(node)
    return async () => {
      // React may be drawing just now, and doesn't let go of a tree in the middle of that.
      await Promise.resolve()
      root.unmount()
    }
  })
}
