import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { firstScreenDone } from './firstScreen'
import { logout } from './http'
import { TOKEN_KEY } from './http/tokenRecord'
import { model } from './model/app'
import { loadKit } from './overlay/loadKit'
import { PageStack } from './page/PageStack'
import { history } from './router/history'
import { pageStack } from './router/stack'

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
    pageStack.start(routes)
    createRoot(element).render(<PageStack />)
    // Whoever signs out in one tab is gone from all.
    window.addEventListener('storage', ({ key, newValue }) => {
      if (key === TOKEN_KEY && newValue === null) logout()
    })
    // In good time before somebody must be told that the connection has gone.
    void firstScreenDone.then(loadKit)
  },
}
