import type { ReactNode } from 'react'
import { createRoot } from 'react-dom/client'
import { firstScreenDone } from './firstScreen'
import { getToken, logout } from './http'
import { personIn, TOKEN_KEY } from './http/tokenRecord'
import { dispatch, model } from './model/app'
import { loadKit } from './overlay/loadKit'
import { PageStack } from './page/PageStack'
import { history } from './router/history'
import { pageStack } from './router/stack'

/** Whether this tab still shows what belongs to somebody whom another tab has signed out. */
let isOutdated = false

/** Another tab has stored or dropped a token. A renewed one changes nothing. */
function followPerson(before: string | null, now: string | null): void {
  if (now === null) {
    // Somebody else is signed out just before the next person is signed in: that one's token must stay.
    isOutdated = getToken() !== undefined
    if (!isOutdated) logout()
  } else if (isOutdated || (before !== null && personIn(before) !== personIn(now))) window.location.reload()
  else if (before === null) void dispatch({ type: 'auth/refresh' })
}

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
    // Whoever signs out or in does so in all tabs.
    window.addEventListener('storage', ({ key, oldValue, newValue }) => {
      if (key === TOKEN_KEY) followPerson(oldValue, newValue)
    })
    // In good time before somebody must be told that the connection has gone.
    void firstScreenDone.then(loadKit)
  },
}
