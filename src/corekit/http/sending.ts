import { toast } from '../overlay/toast'
import { getToken, signInEnded } from './authProvider'
import { insist, isUnanswered, pause } from './insist'
import { canBeSince, serverNow } from './serverClock'
import { ServiceError } from './serviceError'

/**
 * How to find out whether a write without an answer was carried out. Whatever the server would carry out a second time has
 * one: nothing of that kind is sent again before somebody has looked.
 */
export interface LookUp<T> {
  /**
   * What the server has now that says the same as this write, the newest first, each as the answer that would have named it.
   * `isRecent` tells of a record's date whether it can come from this try. Refuses with the status 409 what can't be written
   * any more. Absent where nobody can look: then people decide whether they send it again.
   */
  find?: (isRecent: (date: string | undefined) => boolean) => Promise<readonly T[]>
  /** Where people can see it for themselves, such as "我的申请". */
  place?: string
}

/** Milliseconds that people wait for an answer before they are told that there is none. */
const PATIENCE = 30_000

const CONFLICT = 409

/** When the first try of a write began whose end is unknown, by who writes what. */
const doubts = new Map<string, number>()
/** What is being written: a further tap waits for the same end. */
const underWay = new Map<string, Promise<unknown>>()
/** Writes whose answers didn't name what they have made. */
const nameless = new Set<string>()

/** The records that answers have named: none of them comes from a later try, also after a new start of the app. */
const NAMES_KEY = 'namedRecords'
const MOST_NAMES = 50

const knownNames = () => JSON.parse(localStorage.getItem(NAMES_KEY) ?? '[]') as string[]

/** Gives whether there was a name. */
function rememberName(name: string | undefined): boolean {
  if (name) localStorage.setItem(NAMES_KEY, JSON.stringify([...knownNames(), name].slice(-MOST_NAMES)))
  return name !== undefined
}

/** Answers name a new record by its id, or by that of its flow state. A mere yes names nothing. */
function nameOf(path: string, answer: unknown): string | undefined {
  const { ID, FlowStateID } = Object(answer) as { ID?: unknown; FlowStateID?: unknown }
  const id = typeof answer === 'object' ? (FlowStateID ?? ID) : answer
  return typeof id === 'number' || typeof id === 'string' ? `${path} ${id}` : undefined
}

const maybeSent = (place: string | undefined) =>
  place ? `没有收到答复，可能已经提交，请先到“${place}”查看` : '没有收到答复，可能已经完成，请稍后查看'

/**
 * Told of each write as it begins. What that gives is told of its end, and whether that means that something is otherwise
 * than people were shown: the server has refused it, or nobody knows what has become of it.
 */
type Watcher = () => (isSurprising: boolean) => void

let watch: Watcher = () => () => undefined
let hasLostPerson = () => false

/** `isNobodys`: whether the page that writes belongs to somebody who isn't signed in any more. */
export function watchWrites(watcher: Watcher, isNobodys: () => boolean): void {
  watch = watcher
  hasLostPerson = isNobodys
}

/** Tells of several requests as of one write. */
export const beginWrite: Watcher = () => watch()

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
  // What a person has begun is written in that person's name or not at all.
  if (hasLostPerson()) throw signInEnded()
  const { send, isRepeatable, lookUp } = write
  const end = watch()
  try {
    const answer = await (isRepeatable ? insist(send) : sendOnce(write))
    end(false)
    return answer
  } catch (error) {
    const { status } = error as Partial<ServiceError>
    // Without a sign-in nothing has changed, and what is shown couldn't be read anew.
    end(status ? status >= 400 && status < 500 && status !== 401 : !isRepeatable && !lookUp)
    throw error
  }
}

function sendOnce<T>(write: Write<T>): Promise<T> {
  const key = `${getToken()?.uid} ${write.path} ${write.body}`
  const same = underWay.get(key) as Promise<T> | undefined
  if (same) return same
  const release = () => {
    if (underWay.get(key) === end) underWay.delete(key)
  }
  const end: Promise<T> = untilKnown(key, write, () => release()).finally(release)
  underWay.set(key, end)
  return end
}

/**
 * Ends when it is known what has become of a write. `release` lets people send it once more: when nobody can say whether the
 * server is still at it.
 */
function untilKnown<T>(key: string, { path, send, lookUp = {} }: Write<T>, release: () => void): Promise<T> {
  const { find, place } = lookUp
  const person = getToken()?.uid
  const findSame: typeof find = async isRecent => {
    const same = (await find?.(isRecent)) ?? []
    // Nobody looks into what somebody else has written.
    if (getToken()?.uid !== person) throw signInEnded()
    return same
  }
  const look = async (): Promise<T | undefined> => {
    const since = doubts.get(key) ?? serverNow()
    const known = knownNames()
    return (await findSame(date => canBeSince(date, since))).find(made => !known.includes(nameOf(path, made) ?? ''))
  }
  /** Until the network answers. A server that has no time for it is asked a few times. */
  const lookOn = async (tries = 3): Promise<T | undefined> => {
    if (!find) throw new ServiceError(maybeSent(place))
    try {
      return await insist(look, Infinity)
    } catch (error) {
      const { status = 0 } = error as Partial<ServiceError>
      if (status === CONFLICT) {
        doubts.delete(key)
        throw error
      }
      if (status < 500 || tries === 1) throw new ServiceError(maybeSent(place))
    }
    await pause(1000)
    return lookOn(tries - 1)
  }
  const run = async () => {
    if (nameless.delete(key)) {
      const before = await findSame(() => true).catch(() => [])
      for (const made of before) rememberName(nameOf(path, made))
    }
    const earlier = doubts.has(key) ? await lookOn() : undefined
    if (earlier !== undefined) return earlier
    if (find && !doubts.has(key)) doubts.set(key, serverNow())
    try {
      return await send()
    } catch (error) {
      // A refusal is an answer.
      if (!isUnanswered(error)) doubts.delete(key)
      const made = isUnanswered(error) ? await lookOn() : undefined
      if (made === undefined) throw error
      return made
    }
  }
  const accept = (answer: T) => {
    doubts.delete(key)
    if (find && !rememberName(nameOf(path, answer))) nameless.add(key)
    return answer
  }
  return new Promise((resolve, reject) => {
    const timer = setTimeout(async () => {
      try {
        const made = await look()
        if (made !== undefined) return resolve(accept(made))
        release()
      } catch {
        // The network is still away.
      }
      if (isWaiting) toast.info(maybeSent(place), 5)
    }, PATIENCE)
    let isWaiting = true
    const end = run().finally(() => {
      isWaiting = false
      clearTimeout(timer)
    })
    end.then(answer => resolve(accept(answer)), reject)
  })
}
