import { withoutNulls } from './nulls'
import { setClock } from './serverClock'
import { NO_ANSWER, ServiceError } from './serviceError'
import { upload, type UploadTrack } from './upload'

export interface Transmission {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE'
  address: string
  /** A text is JSON. */
  body?: string | FormData
  /** Of an upload that is followed while it lasts. */
  track?: UploadTrack
  /** Name of the members that keep their nulls; true for the whole answer. */
  verbatim?: string | true
  /** Whether the request has failed when no answer comes for long. Nobody could say whether a write went through. */
  isCutOff?: boolean
}

/** Milliseconds that people wait for an answer. */
const PATIENCE = 30_000

const GATEWAY_TIMEOUT = 504
const REFUSED = 400

/** Sends one request and reads its answer; an empty one gives nothing. */
export async function transmit<T>(
  { method, address, body, track, verbatim, isCutOff }: Transmission,
  authorization?: string,
): Promise<T> {
  const headers = new Headers({ Accept: 'application/json' })
  if (authorization) headers.set('Authorization', authorization)
  if (typeof body === 'string') headers.set('Content-Type', 'application/json')

  const cut = new AbortController()
  const timer = isCutOff ? setTimeout(() => cut.abort(), PATIENCE) : undefined
  let response: Response
  let text: string
  try {
    response = await (track
      ? upload(address, headers, body, track)
      : fetch(address, { method, headers, body, cache: 'no-store', signal: cut.signal }))
    setClock(response.headers.get('Date'))
    text = await response.text()
  } catch {
    throw new ServiceError(NO_ANSWER)
  } finally {
    clearTimeout(timer)
  }
  const answer = parse(text)
  const errmsg = messageIn(answer, response.ok)
  // A gateway that has waited in vain can't say either whether the server has done it.
  if (response.status === GATEWAY_TIMEOUT && !errmsg) throw new ServiceError(NO_ANSWER)
  if (!response.ok) throw new ServiceError(errmsg ?? '服务器繁忙，请稍后重试', { status: response.status })
  // Some servers refuse in a good answer.
  if (errmsg) throw new ServiceError(errmsg, { status: REFUSED })
  // A page of some network on the way (a sign-in of the wireless, say) is no answer of the server.
  if (answer === unreadable) throw new ServiceError(NO_ANSWER)
  return (verbatim === true ? answer : withoutNulls(answer, verbatim)) as T
}

const unreadable = Symbol('unreadable')

function parse(text: string): unknown {
  if (!text.trim()) return undefined
  try {
    return JSON.parse(text)
  } catch {
    return unreadable
  }
}

/** What went wrong. In a good answer with the code 0 it only says that all is well. */
function messageIn(answer: unknown, isOk: boolean): string | undefined {
  const { errmsg, errcode } = Object(answer) as { errmsg?: unknown; errcode?: unknown }
  const isPraise = isOk && String(errcode) === '0'
  return typeof errmsg === 'string' && errmsg.trim() && !isPraise ? errmsg : undefined
}
