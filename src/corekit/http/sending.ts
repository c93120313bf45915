import { toast } from '../overlay/toast'
import { isWaiting } from '../waiting'
import { Attempt, Doubt, type LookUp } from './attempt'
import { getToken, signInEnded } from './authProvider'
import { insist, isUnanswered } from './insist'
import type { ServiceError } from './serviceError'

/** Who watches a write. */
export interface Watch {
  /** No answer may come any more, so what was typed may still be needed. */
  doubt: () => void
  /**
   * `isSurprising`: something is otherwise than people were shown, since the server has refused the write, or nobody knows
   * what has become of it.
   */
  end: (isSurprising: boolean) => void
}

/** Told of each write as it begins. */
type Watcher = () => Watch

let watch: Watcher = () => ({ doubt: () => undefined, end: () => undefined })
let hasLostPerson = () => false

/** Milliseconds after which people are told that the network is away, and may do something else. */
const PATIENCE = 10_000

/** `isNobodys`: whether the page that writes belongs to somebody who isn't signed in any more. */
export function watchWrites(watcher: Watcher, isNobodys: () => boolean): void {
  watch = watcher
  hasLostPerson = isNobodys
}

/** Tells of several requests as of one write. After `doubt` each of them says for itself whether it is being sent. */
export { watch as beginWrite }

export interface Write<T> {
  /** Its verb and path, and what it says. */
  path: string
  body: string | undefined
  send: () => Promise<T>
  /** It does no harm when it comes twice. */
  isRepeatable?: boolean
  lookUp?: LookUp<T>
}

/**
 * Sends a write that people have asked for, once. When the answer gets lost, what the server has made counts as the answer;
 * when none comes, people are told where to look.
 */
export async function sendWrite<T>(write: Write<T>): Promise<T> {
  const person = getToken()?.uid
  const { doubt, end } = watch()
  let isLost = false
  // What a person has begun is written in that person's name or not at all, however long the app looks for the network.
  const send = () => {
    if (hasLostPerson() || getToken()?.uid !== person) throw signInEnded()
    return write.send().catch((error: unknown) => {
      isLost ||= isUnanswered(error)
      if (isLost) doubt()
      throw error
    })
  }
  const timer = setTimeout(() => {
    doubt()
    if (isLost && isWaiting() && getToken()?.uid === person) toast.info('暂无网络，正在等待恢复')
  }, PATIENCE)
  try {
    const answer = await (write.isRepeatable ? insist(async () => send()) : sendOnce({ ...write, send }))
    end(false)
    return answer
  } catch (error) {
    const { status } = error as Partial<ServiceError>
    // Without a sign-in nothing has changed, and what is shown couldn't be read anew.
    end(status ? status >= 400 && status < 500 && status !== 401 : error instanceof Doubt)
    // Whoever has signed out meanwhile, and stands on another page, isn't asked to sign in again for it.
    const isOver = status === 401 && getToken()?.uid !== person && !hasLostPerson()
    throw isOver ? signInEnded(true) : error
  } finally {
    clearTimeout(timer)
  }
}

/** What is being written, by who writes what. */
const underWay = new Map<string, Promise<unknown>>()

function sendOnce<T>({ path, body, send, lookUp }: Write<T>): Promise<T> {
  const key = `${getToken()?.uid} ${path} ${body}`
  // A further tap waits for the same end.
  const same = underWay.get(key) as Promise<T> | undefined
  if (same) return same
  const release = () => {
    if (underWay.get(key) === end) underWay.delete(key)
  }
  const end: Promise<T> = new Attempt(key, path, lookUp).run(send, () => release()).finally(release)
  underWay.set(key, end)
  return end
}
