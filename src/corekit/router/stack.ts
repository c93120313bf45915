import type { ReactNode } from 'react'
import { customEvent } from '../events'
import { getToken, isAnonymous } from '../http/authProvider'
import { watchWrites } from '../http/sending'
import { Scope } from '../model/instance'
import { setOpenScopes } from '../model/scope'
import { AttachGroups } from '../page/attachGroups'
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
    history.onNothingBehind(steps => stack.pages.at(-1 - steps)?.match.url || '/index')
    history.onBackKey(() => stack.pages.at(-1)?.layer.onBackKey?.())
    history.listen(pageStack.update)
    watchWrites(watchFront, () => stack.pages.at(-1)?.layer.person !== undefined && isAnonymous())
    customEvent.on('signIn', openSignIn)
    pageStack.update()
  },

  /** Reads the routes anew: after each arrival, and when a module has come. */
  update: (): void => {
    const { routes, redirect } = resolveRoutes(readRoutes(), history.location.pathname)
    if (redirect !== undefined) return history.replace(redirect)
    const held = new Map(stack.pages.map(page => [page.key, page]))
    const person = getToken()?.uid
    const pages = routes.map(route => {
      const open = held.get(route.key)
      const isOthers = person !== undefined && (open?.layer.person ?? person) !== person
      // Nobody comes back to what somebody else has read or typed.
      const page = open?.component === route.component && !isOthers ? open : { ...route, layer: openLayer() }
      page.layer.person ??= person
      return page
    })
    setOpenScopes(pages.map(page => page.layer.scope))
    stack = { pages, location: history.location }
    for (const listener of [...listeners]) listener()
  },
}

/** After a write whose end surprises, or comes when its page has been left, the page in front may show what no longer holds. */
function watchFront() {
  const front = () => stack.pages.at(-1)?.layer
  const sender = front()
  if (sender) sender.pendingWrites++
  return (isSurprising: boolean) => {
    if (sender) sender.pendingWrites--
    const shown = front()
    if (isSurprising || shown !== sender) for (const refresh of shown?.refreshers ?? []) refresh()
  }
}

/** Whether the page in front has sent something that still waits for its answer. */
export const isSending = (): boolean => (stack.pages.at(-1)?.layer.pendingWrites ?? 0) > 0

/** Above the page in front, unless that belongs to the sign-in itself. */
function openSignIn(): void {
  const { pathname, search } = history.location
  // The query stays, in case that the phone starts the app anew meanwhile.
  if (!segments(pathname).includes(SIGN_IN)) history.push(`${stack.pages.at(-1)?.match.url}/${SIGN_IN}${search}`)
}

let opened = 0

function openLayer(): Layer {
  const layer: Layer = {
    id: ++opened,
    scope: new Scope(),
    attachments: new AttachGroups(),
    refreshers: new Set(),
    pendingWrites: 0,
    element: { current: null },
    get isFront() {
      return stack.pages.at(-1)?.layer === layer
    },
    get isOpen() {
      return stack.pages.some(page => page.layer === layer)
    },
  }
  return layer
}
