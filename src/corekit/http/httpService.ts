import { customEvent } from '../events'
import { isWaiting } from '../waiting'
import { checkPath, getRootUrl, join } from './address'
import type { LookUp } from './attempt'
import { isAnonymous, needsName, withToken } from './authProvider'
import type { PagedResult } from './paging'
import { RequestParams, resolveRequestParams, type RequestOptions } from './requestParams'
import { sendWrite } from './sending'
import { ServiceError } from './serviceError'
import { transmit, type Transmission } from './transmit'
import type { UploadTrack } from './upload'

export type Id = string | number

/**
 * Base of the service classes: one class per base path, one method per action of the server.
 * `Row` is the record that the generic operations read.
 */
export class HttpService<Row = unknown> {
  /**
   * @param base A path below the server root. Only a function, which reads it from the settings at the moment of use,
   *   may give a full address.
   */
  constructor(
    private readonly base: string | (() => string | undefined),
    private readonly options: RequestOptions = {},
  ) {
    bindMethods(this)
  }

  get(id: Id): Promise<Row> {
    return this.httpGet(this.resolveUrl('Get', id))
  }

  getPaged(query?: object): Promise<PagedResult<Row>> {
    return this.httpPage('GetPaged', query)
  }

  getAll(query?: object): Promise<Row[]> {
    return this.httpGet('GetAll', query && resolveRequestParams(query))
  }

  post(body?: unknown): Promise<unknown> {
    return this.httpPost('Post', body)
  }

  /** A change does no harm when it comes twice. */
  put(id: Id, body?: unknown): Promise<unknown> {
    return this.httpPut(this.resolveUrl('Put', id), body, { isRepeatable: true })
  }

  delete(id: Id): Promise<unknown> {
    return this.httpDelete(this.resolveUrl('Delete', id))
  }

  /** The action, "/" and the id. */
  resolveUrl(action: string, id?: Id): string {
    // The server would take the address without an id for another request.
    if (id === '') throw new ServiceError('内容不存在', { status: 404 })
    return id === undefined ? action : `${action}/${encodeURIComponent(id)}`
  }

  /** The path under this service's base path. */
  transformUrl(path: string): string {
    const base = typeof this.base === 'string' ? checkPath(this.base) : (this.base() ?? '')
    return join(base, checkPath(path))
  }

  /** The absolute address of a path on the server. */
  getRootUrl(path: string): string {
    return getRootUrl(path)
  }

  /** Without parameters there is no query. An action may have a query of its own. */
  protected httpGet<T>(action: string, params?: RequestParams): Promise<T> {
    const query = params?.query
    const address = query ? `${action}${action.includes('?') ? '&' : '?'}${query}` : action
    return this.send('GET', address, undefined, params?.options, isSilent(params))
  }

  /** A page of a list. An empty answer is an empty list. */
  protected async httpPage<T>(action: string, query?: object): Promise<PagedResult<T>> {
    return (await this.httpGet<PagedResult<T> | undefined>(action, query && resolveRequestParams(query))) ?? {}
  }

  /** The body goes out unchanged as JSON; without one nothing does. */
  protected httpPost<T>(action: string, body?: unknown, options?: RequestOptions): Promise<T> {
    return this.send('POST', action, body, options, isSilent(body))
  }

  protected httpPut<T>(action: string, body?: unknown, options?: RequestOptions): Promise<T> {
    return this.send('PUT', action, body, options, isSilent(body))
  }

  protected httpDelete<T>(action: string): Promise<T> {
    return this.send('DELETE', action, undefined)
  }

  protected httpUpload<T>(action: string, content: Blob | FormData, track: UploadTrack = {}): Promise<T> {
    const form = content instanceof FormData ? content : new FormData()
    if (form !== content) form.append('file', content as Blob)
    return this.send('POST', action, form, undefined, false, track)
  }

  private async send<T>(
    method: Transmission['method'],
    action: string,
    body: unknown,
    options?: RequestOptions,
    silent = false,
    track?: UploadTrack,
  ): Promise<T> {
    const all = { ...this.options, ...options }
    const { allowAnonymous = false, write = method !== 'GET', isRepeatable = false, verbatim, lookUp } = all
    try {
      const path = this.transformUrl(action)
      const transmission: Transmission = {
        method,
        address: this.getRootUrl(path),
        // Written down before any wait for a token: pages empty their forms meanwhile.
        body: body instanceof FormData ? body : JSON.stringify(body),
        track,
        verbatim,
        isCutOff: !write || allowAnonymous || isRepeatable,
      }
      const attempt = (authorization?: string) => transmit<T>(transmission, authorization)
      const request = () => (allowAnonymous ? attempt() : withToken(write, attempt))
      // Files take the time that they take.
      const isWaitedFor = write && !allowAnonymous && !(body instanceof FormData)
      if (!isWaitedFor) return await request()
      return await sendWrite({
        path: `${method} ${path}`,
        body: transmission.body as string | undefined,
        send: request,
        isRepeatable,
        lookUp: lookUp as LookUp<T> | undefined,
      })
    } catch (error) {
      if (!(error instanceof ServiceError)) throw error
      const isNobodys = needsName(error, write)
      if (isNobodys && !error.silent) askForSignIn(write)
      throw new ServiceError(error.errmsg, {
        status: isNobodys ? 401 : error.status,
        write,
        silent: silent || error.silent,
      })
    }
  }
}

/** Opens the sign-in for somebody who has asked for more than everybody gets. Whoever only reads isn't disturbed. */
function askForSignIn(write = false): void {
  if (write || isWaiting()) customEvent.emit('signIn')
}

/** Refuses, as the server would, what can be asked for only in somebody's name. */
export function demandPerson(): void {
  if (!isAnonymous()) return
  askForSignIn()
  throw new ServiceError('请先登录', { status: 401 })
}

/** `ignoreNetError` travels to the server like any parameter, and means us too. */
function isSilent(request: unknown): boolean {
  const params = request instanceof RequestParams ? request.toJSON() : request
  return typeof params === 'object' && params !== null && 'ignoreNetError' in params && params.ignoreNetError === true
}

/** Services hand their methods around on their own, so each stays with its instance. */
function bindMethods(service: object): void {
  const methods: Record<string, unknown> = {}
  for (
    let type: object = Object.getPrototypeOf(service);
    type !== Object.prototype;
    type = Object.getPrototypeOf(type)
  ) {
    for (const [name, { value }] of Object.entries(Object.getOwnPropertyDescriptors(type))) {
      if (name !== 'constructor' && typeof value === 'function') methods[name] ??= value.bind(service)
    }
  }
  Object.assign(service, methods)
}

const services = new Map<new () => unknown, unknown>()

/** The one shared instance of a service class. */
export function resolveService<S>(service: new () => S): S {
  if (!services.has(service)) services.set(service, new service())
  return services.get(service) as S
}
