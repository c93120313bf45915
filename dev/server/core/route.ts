import type { Account, Store } from '../seed'
import { Failure, fail } from './failure'
import type { Query } from './query'

export { Failure, fail }

export interface Context<Body> {
  /** What follows the action in the path: the 7 of "Member/Index/Get/7". */
  id: string
  query: Query
  /** The parsed JSON; of a form, its fields by name; {} when the request has none. */
  body: Body
  store: Store
  /** Who sent the request, by its access token. */
  account?: Account
}

type Handler<Body> = (ctx: Context<Body>) => unknown

export interface Route {
  method: string
  /** "<Base path>/<Action>", with "/:id" behind it where the action takes one. */
  path: string
  // A method, so that handlers with a narrower body fit in one list.
  run(ctx: Context<unknown>): unknown
}

export const get = (path: string, run: Handler<unknown>): Route => ({ method: 'GET', path, run })
export const post = <Body>(path: string, run: Handler<Body>): Route => ({ method: 'POST', path, run })
export const put = <Body>(path: string, run: Handler<Body>): Route => ({ method: 'PUT', path, run })
export const del = (path: string, run: Handler<unknown>): Route => ({ method: 'DELETE', path, run })

export function requireUser(ctx: Context<unknown>): Account {
  return ctx.account ?? fail(401, '请先登录')
}

/** An answer that isn't JSON. */
export class FileAnswer {
  constructor(
    readonly type: string,
    readonly content: Uint8Array,
    readonly name?: string,
    /** Never changes under its address, so that phones may keep it. */
    readonly isFixed = false,
  ) {}
}

/** Segments are compared decoded and whole, so an id may hold a slash. */
export function matchRoute(routes: readonly Route[], method: string, path: readonly string[]): Route | undefined {
  return routes.find(route => {
    const pattern = route.path.split('/')
    return (
      route.method === method &&
      pattern.length === path.length &&
      pattern.every((part, index) => (part === ':id' ? path[index] !== '' : part === path[index]))
    )
  })
}
