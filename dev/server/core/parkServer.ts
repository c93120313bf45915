import type { IncomingMessage, ServerResponse } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import { routes } from '../areas'
import { staffControls } from '../flow/controls'
import { type Store, seedStore } from '../seed'
import type { StoredOrder } from '../seed/records'
import { changeOrder } from '../slots'
import { completeRecords, send, toJson } from './answer'
import { readBody } from './body'
import { type Fault, Faults } from './faults'
import { Query } from './query'
import { type Context, Failure, FileAnswer, type Route, fail, matchRoute } from './route'
import { accountOfToken, expireTokens } from './tokens'

/** The path of the server's root. */
export const ROOT = '/park/'

export interface SeenRequest {
  method: string
  path: string
  query: Query
  body: unknown
  /** `LoginName` of the signed-in account. */
  account?: string
}

/** One park with a memory of its own, for a development server or for one file of tests. */
export class ParkServer {
  store: Store = seedStore()
  readonly faults = new Faults()
  readonly requests: SeenRequest[] = []
  readonly #missing = new Set<string>()
  /** Whether each record has all members of its kind: until something is written. */
  #isComplete = false

  /**
   * Everything as on the first day: records, faults and the list of requests. Only ids go on: a phone that keeps a file
   * must not take it for one that comes later.
   */
  reset() {
    this.store = { ...seedStore(), lastID: this.store.lastID }
    this.#isComplete = false
    this.faults.clear()
    this.requests.length = 0
  }

  /** A connect middleware; requests outside the root go on to the next one. */
  handle = (request: IncomingMessage, response: ServerResponse, next?: () => void) => {
    if (request.url?.startsWith(ROOT)) void this.#answer(request, response)
    else if (next) next()
    else send(request, response, 404, 'text/plain', '')
  }

  async #answer(request: IncomingMessage, response: ServerResponse) {
    try {
      const url = new URL(request.url ?? '', 'http://park')
      const path = decodePath(url.pathname.slice(ROOT.length))
      const result = await this.#run(request, path, new Query(url.searchParams))
      if (result === DROPPED) breakOff(response)
      else if (result !== HANGING) sendResult(request, response, result, path[0] === '__dev' ? JSON.stringify : toJson)
    } catch (error) {
      // The caller has gone.
      if (request.errored) return
      if (!(error instanceof Failure)) console.error(`[park] ${request.method} ${request.url?.split('?')[0]}`, error)
      const { status, errmsg } = error instanceof Failure ? error : new Failure(500, '服务器内部错误')
      send(request, response, status, JSON_TYPE, JSON.stringify({ errmsg }), NO_STORE)
    }
  }

  async #run(request: IncomingMessage, path: string[], query: Query): Promise<unknown> {
    const method = request.method === 'HEAD' ? 'GET' : (request.method ?? 'GET')
    const body = await readBody(request)
    if (path[0] === '__dev') {
      this.#isComplete &&= method === 'GET'
      const control = matchRoute(this.#controls, method, path) ?? fail(404, `没有 ${method} ${path.join('/')}`)
      return control.run(this.#context(path, query, body))
    }

    const token = request.headers.authorization
    const account = token ? accountOfToken(this.store, token) : undefined
    const name = path.join('/')
    this.requests.push({ method, path: name, query, body, account: account?.LoginName })

    const fault = this.faults.take(name)
    if (fault?.hang) return HANGING
    if (fault?.drop) return DROPPED
    if (fault?.delay) await wait(fault.delay)
    else if (fault && !fault.lose) fail(fault.status ?? 500, fault.errmsg ?? '服务器繁忙，请稍后重试')

    const route = matchRoute(routes, method, path) ?? this.#reportMissing(method, path)
    if (token && !account) fail(401, '登录已过期，请重新登录')
    if (!this.#isComplete) completeRecords([this.store])
    const isRead = method === 'GET'
    this.#isComplete = isRead
    const answer = await route.run({ ...this.#context(path, query, body), account })
    // Others may have read meanwhile.
    this.#isComplete &&= isRead
    return fault?.lose ? DROPPED : answer
  }

  #context(path: string[], query: Query, body: unknown): Context<unknown> {
    return { id: path.at(-1) ?? '', query, body: body ?? {}, store: this.store }
  }

  #reportMissing(method: string, path: string[]): never {
    const action = `${method} ${path.slice(0, 3).join('/')}`
    if (!this.#missing.has(action)) console.warn(`[park] no such action yet: ${action}`)
    this.#missing.add(action)
    return fail(404, `测试服务器还没有这个接口：${action}`)
  }

  readonly #controls: Route[] = [
    { method: 'POST', path: '__dev/fail', run: ({ body }) => this.faults.add(body as Fault) },
    { method: 'POST', path: '__dev/reset', run: () => this.reset() },
    { method: 'POST', path: '__dev/expireTokens', run: () => expireTokens(this.store) },
    {
      method: 'POST',
      path: '__dev/changeOrder',
      run: ({ body }) => changeOrder(this.store, body as Partial<StoredOrder>),
    },
    ...staffControls,
    { method: 'GET', path: '__dev/requests', run: () => this.requests },
    { method: 'GET', path: '__dev/sms', run: () => this.store.sms },
  ]
}

const HANGING = Symbol('hanging')
const DROPPED = Symbol('dropped')
const JSON_TYPE = 'application/json; charset=utf-8'
const NO_STORE = { 'Cache-Control': 'no-store' }

function decodePath(path: string): string[] {
  try {
    return path.split('/').map(decodeURIComponent)
  } catch {
    return fail(400, '地址格式不正确')
  }
}

/** After the first byte: browsers silently repeat a request whose connection broke before any answer. */
function breakOff(response: ServerResponse) {
  response.writeHead(200, { 'Content-Type': JSON_TYPE, 'Content-Length': 2 })
  response.write('{', () => response.destroy())
}

function sendResult(
  request: IncomingMessage,
  response: ServerResponse,
  result: unknown,
  stringify: (result: unknown) => string | undefined,
) {
  if (result instanceof FileAnswer) {
    const name = result.name && `inline; filename*=UTF-8''${encodeURIComponent(result.name)}`
    send(request, response, 200, result.type, result.content, {
      'Cache-Control': result.isFixed ? 'max-age=31536000, immutable' : 'no-cache',
      'X-Content-Type-Options': 'nosniff',
      // What people uploaded must not run as a page of the app.
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      ...(name && { 'Content-Disposition': name }),
    })
  } else send(request, response, 200, JSON_TYPE, stringify(result) ?? '', NO_STORE)
}
