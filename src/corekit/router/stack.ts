import type { ReactNode } from 'react'
import { customEvent } from '../events'
import { getToken } from '../http/authProvider'
import { watchWrites, type Watch } from '../http/sending'
import { Scope } from '../model/instance'
import { setOpenScopes } from '../model/scope'
import { toast } from '../overlay/toast'
import type { Layer } from '../page/context'
import { history, type Location } from './history'
import { segments } from './match'
import { resolveRoutes, SIGN_IN, type MatchedRoute } from './routes'

/** A matched route with what belongs to its opened page. It stays the same object as long as the page is open. */
export interface OpenPage extends MatchedRoute {
  readonly layer: Layer
}

interface Stack {
  readonly pages: readonly OpenPage[]
  readonly location: Location
}

const listeners = new Set<() => void>()
let readRoutes: () => ReactNode = () => null
let stack: Stack = { pages: [], location: history.location }

/** The opened pages, the one in front last. */
export const pageStack = {
  get: () => stack,

  subscribe: (listener: () => void): (() => void) => {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },

  start(routes: () => ReactNode): void {
    readRoutes = routes
    history.onNothingBehind(addressBeneath)
    history.onBackKey(() => stack.pages.at(-1)?.layer.onBackKey?.())
    history.listen(pageStack.update)
    watchWrites(watchFront, () => stack.pages.at(-1)?.layer.isLeft ?? false)
    customEvent.on('signIn', openSignIn)
    pageStack.update()
  },

  /** Reads the routes anew: after each arrival, and when a module has come. */
  update: (): void => {
    const { location } = history
    const { routes, redirect } = resolveRoutes(readRoutes(), location.pathname)
    if (redirect !== undefined) return history.replace(redirect)
    const held = new Map(stack.pages.map(page => [page.key, page]))
    const person = getToken()?.uid
    const pages = routes.map((route, i) => {
      const isFront = i === routes.length - 1
      const open = held.get(route.key)
      // Nobody comes back to what somebody else has read or typed, nor to what was made for another query, or for none.
      const isOthers = person !== undefined && open?.layer.isLeft === true
      const isAstray = isFront && location.search !== (open?.layer.search ?? '')
      const canStay = open?.component === route.component && !isOthers && !isAstray
      const page = canStay ? open : { ...route, layer: openLayer() }
      // Whoever signs in anew isn't the person that the sign-in was opened by.
      if (!isSignIn(route.match.url)) page.layer.person ??= person
      if (isFront) page.layer.search = location.search
      return page
    })
    const front = pages.at(-1)?.layer
    // The sign belongs to the page that has shown it: nobody is held up by what was left.
    if (front !== stack.pages.at(-1)?.layer && toast.isLoading) toast.hide()
    setOpenScopes(pages.map(page => page.layer.scope))
    stack = { pages, location }
    for (const listener of [...listeners]) listener()
  },
}

/** After a write whose end surprises, or comes when its page has been left, the page in front may show what no longer holds. */
function watchFront(): Watch {
  const front = () => stack.pages.at(-1)?.layer
  const sender = front()
  const write = {}
  sender?.pendingWrites.add(write)
  const doubt = () => void sender?.pendingWrites.delete(write)
  return {
    doubt,
    end: isSurprising => {
      doubt()
      const shown = front()
      if (isSurprising || shown !== sender) for (const refresh of shown?.refreshers ?? []) refresh()
    },
  }
}

/** Whether the page in front has sent something whose answer is still to come. */
export const isSending = (): boolean => (stack.pages.at(-1)?.layer.pendingWrites.size ?? 0) > 0

const isSignIn = (pathname: string) => segments(pathname).includes(SIGN_IN)

/** Where a step back leads when there is nothing behind. */
function addressBeneath(steps: number): string {
  const page = stack.pages.at(-1 - steps)
  if (!page) return '/index'
  // The sign-in has kept the query of the page that asked for it.
  const { pathname, search } = history.location
  const isAsking = steps === 1 && isSignIn(pathname)
  return page.match.url + (page.layer.search ?? (isAsking ? search : '')) || '/index'
}

/** Above the page in front, unless that belongs to the sign-in itself. */
function openSignIn(): void {
  const { pathname, search } = history.location
  // The query stays, in case that the phone starts the app anew meanwhile.
  if (!isSignIn(pathname)) history.push(`${stack.pages.at(-1)?.match.url}/${SIGN_IN}${search}`)
}

let opened = 0

function openLayer(): Layer {
  const layer: Layer = {
    id: ++opened,
    scope: new Scope(),
    refreshers: new Set(),
    pendingWrites: new Set(),
    element: { current: null },
    get isLeft() {
      return layer.person !== undefined && layer.person !== getToken()?.uid
    },
    get isFront() {
      return stack.pages.at(-1)?.layer === layer
    },
    get isOpen() {
      return stack.pages.some(page => page.layer === layer)
    },
  }
  return layer
}
