import { customEvent } from '../events'
import { hostSettings } from '../settings'
import { getRootUrl, join } from './address'
import { ServiceError } from './serviceError'
import { dropToken, keepToken, readToken, type TokenAnswer, type TokenRecord } from './tokenRecord'
import { transmit } from './transmit'

export interface Credentials {
  username: string
  password: string
}

/** Name and password for signing in again. They live in this variable alone: never in storage, logs or analytics. */
let credentials: Credentials | undefined

/** Silent once somebody else has signed in, who hasn't asked for anything yet. */
export const signInEnded = (silent = isAuth()) => new ServiceError('登录已失效，请重新登录', { status: 401, silent })

/** The renewal under way, which all requests that need it wait for. */
let renewal: { of: string; end: Promise<void> } | undefined

export const isAuth = (): boolean => readToken() !== undefined
export const isAnonymous = (): boolean => !isAuth()

/** The whole token record, for the host. */
export const getToken = (): TokenAnswer | undefined => readToken()?.answer

/** Signs out without a request. A renewal that is still under way finds its token gone and changes nothing. */
export function logout(): void {
  credentials = undefined
  dropToken()
  customEvent.emit('logout')
}

const asQuery = (name: string, value?: string) => (value ? `${name}=${encodeURIComponent(value)}` : '')

export const authProvider = {
  /** Takes the token of a sign-in at once. */
  refreshToken(answer: TokenAnswer, autoRefresh = false): void {
    credentials = undefined
    keepToken(answer, autoRefresh)
  },
  /** For signing in again by itself when the server no longer renews the token. Called after `refreshToken`. */
  refreshUID({ username, password }: Credentials): void {
    credentials = { username, password }
  },
  /** The value of the `Authorization` header; "" while nobody is signed in. */
  getCurrentToken: (): string => authorization(readToken()) ?? '',
  /** The token as query text, for an address that is opened outside the requests. */
  getUrlToken: (): string => asQuery('access_token', getToken()?.access_token),
  getSid: (): string => asQuery('sid', getToken()?.sid),
  getRid: (): string => asQuery('rid', getToken()?.rid),
}

const authorization = (record: TokenRecord | undefined) => record && `Bearer ${record.answer.access_token}`

/**
 * Sends a request with the token, renewed before it expires or once the server has refused it.
 * A refused request wasn't carried out, so it may go out again.
 */
export async function withToken<T>(write: boolean, send: (authorization?: string) => Promise<T>): Promise<T> {
  const owner = readToken()
  if (!owner) return send()
  if (owner.autoRefresh && owner.renewAt && owner.renewAt <= Date.now()) await renew(owner)
  const record = successor(owner, write)
  const answer = await sendFor(record, write, send)
  // What was read for one person goes no further once another one has signed in.
  if (!write) successor(owner, write)
  return answer
}

async function sendFor<T>(
  record: TokenRecord | undefined,
  write: boolean,
  send: (authorization?: string) => Promise<T>,
): Promise<T> {
  try {
    return await send(authorization(record))
  } catch (error) {
    if (!record || !isRefusal(error)) throw error
    await renew(record)
    const next = successor(record, write)
    if (next) return send(authorization(next))
    // Whoever isn't let in without a name had one a moment ago.
    return send().catch((error: unknown) => {
      throw needsName(error, write) ? signInEnded() : error
    })
  }
}

const isRefusal = (error: unknown) => error instanceof ServiceError && error.status === 401

/** Whether a sign-in may help. Some servers forbid reading what belongs to a person, in place of asking who reads. */
export const needsName = (error: unknown, write: boolean): boolean =>
  isAnonymous() && (isRefusal(error) || (!write && error instanceof ServiceError && error.status === 403))

/**
 * The record to go on with after a wait, in which the person may have signed out or another one in. No request goes
 * out in the name of somebody else. Without a name only reads do: public pages then show what everybody may see.
 */
function successor(owner: TokenRecord, write: boolean): TokenRecord | undefined {
  const record = readToken()
  if (record ? record.answer.uid === owner.answer.uid : !write) return record
  throw signInEnded()
}

/** Ends when the record is renewed or the person signed out; rejects when the server gave no answer. */
function renew(record: TokenRecord): Promise<void> {
  const of = record.answer.access_token
  if (renewal?.of !== of) {
    const end = inTurn(() => replace(record)).finally(() => {
      if (renewal?.end === end) renewal = undefined
    })
    renewal = { of, end }
  }
  return renewal.end
}

/** A refresh token may serve only once, so open tabs that renew at the same time take turns. */
async function inTurn(run: () => Promise<void>): Promise<void> {
  if ('locks' in navigator) await navigator.locks.request('auth', run)
  else await run()
}

async function replace(record: TokenRecord): Promise<void> {
  const isHeld = () => getToken()?.access_token === record.answer.access_token
  // Another request or another tab may have been faster.
  if (!isHeld()) return
  const { refresh_token } = record.answer
  let answer: TokenAnswer | undefined
  if (record.autoRefresh && refresh_token) answer = await requestToken({ grant_type: 'refresh_token', refresh_token })
  if (!answer && credentials && isHeld()) {
    const again = credentials
    answer = await requestToken({ grant_type: 'password', ...again })
    if (answer?.uid !== record.answer.uid) answer = undefined
  }
  // What comes after a sign-out, or after somebody else has signed in, is no longer wanted.
  if (!isHeld()) return
  if (answer) keepToken({ ...record.answer, ...answer }, record.autoRefresh)
  else logout()
}

/** Nothing when the server refuses. */
async function requestToken(grant: Record<string, string>): Promise<TokenAnswer | undefined> {
  const { auth, apiKey } = hostSettings.server
  try {
    const answer = await transmit<TokenAnswer | undefined>({
      method: 'POST',
      address: getRootUrl(join(auth?.oauth2Url ?? '', 'access_token')),
      body: JSON.stringify({ client_id: apiKey?.apiKey, client_secret: apiKey?.secret, ...grant }),
      isCutOff: true,
    })
    return answer?.access_token ? answer : undefined
  } catch (error) {
    const { status = 0 } = error as ServiceError
    // Any other failure says nothing about the token: the server is out of reach, overloaded or broken.
    if ([400, 401, 403].includes(status)) return undefined
    throw error
  }
}
