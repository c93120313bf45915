import { getDate } from '../format/date'
import { toast } from '../overlay/toast'
import { signInEnded } from './authProvider'
import { ServiceError } from './serviceError'

/**
 * How to find out whether a write without an answer was carried out. Whatever the server would carry out a second time has
 * one: nothing of that kind is sent again before somebody has looked.
 */
export interface LookUp<T> {
  /**
   * What the server has now that this write can have made, the newest first, each as the answer that would have named it.
   * `isRecent` tells of a record's date whether it can come from this try. Absent where nobody can look: then people decide
   * whether they send it again.
   */
  find?: (isRecent: (date: string | undefined) => boolean) => Promise<readonly T[]>
  /** Where people can see it for themselves, such as "我的申请". */
  place?: string
}

/** Milliseconds that people wait for an answer before they are told that there is none. */
const PATIENCE = 30_000
/** Milliseconds after each look that has failed. */
const PAUSES = [1000, 3000, 0]
/** Milliseconds by which the clocks of phone and server may differ. */
const CLOCKS = 10 * 60_000

/** When the first try began whose end is unknown, by its kind and by what was sent. */
const unanswered = new Map<string, Map<string | undefined, number>>()

/** The records that answers have named: none of them comes from a later try, also after a new start of the app. */
const NAMES_KEY = 'namedRecords'
const MOST_NAMES = 50

const knownNames = () => JSON.parse(localStorage.getItem(NAMES_KEY) ?? '[]') as string[]

const rememberName = (name: string) =>
  localStorage.setItem(NAMES_KEY, JSON.stringify([...knownNames(), name].slice(-MOST_NAMES)))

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

/** Answers name a new record by its id, or by that of its flow state. A mere yes names nothing. */
function idOf(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return typeof answer === 'boolean' ? undefined : answer
  const { ID, FlowStateID } = answer as { ID?: unknown; FlowStateID?: unknown }
  return FlowStateID ?? ID
}

/**
 * Sends a write that people have asked for, once. `kind` is its verb and path, `body` what it says. When the answer gets
 * lost, what the server has made counts as the answer; when none comes, people are told where to look.
 */
export async function sendWrite<T>(
  kind: string,
  body: string | undefined,
  send: () => Promise<T>,
  lookUp?: LookUp<T>,
): Promise<T> {
  // What a person has begun is written in that person's name or not at all.
  if (hasLostPerson()) throw signInEnded()
  const end = watch()
  try {
    const answer = await sendOnce(kind, body, send, lookUp)
    end(false)
    return answer
  } catch (error) {
    const { status } = error as Partial<ServiceError>
    // Without a sign-in nothing has changed, and what is shown couldn't be read anew.
    end(status ? status >= 400 && status < 500 && status !== 401 : !lookUp)
    throw error
  }
}

async function sendOnce<T>(
  kind: string,
  body: string | undefined,
  send: () => Promise<T>,
  lookUp?: LookUp<T>,
): Promise<T> {
  const tries = unanswered.get(kind) ?? new Map<string | undefined, number>()
  unanswered.set(kind, tries)
  const nameOf = (answer: T) => `${kind} ${String(idOf(answer))}`
  const accept = (answer: T): T => {
    tries.delete(body)
    if (lookUp?.find && idOf(answer) !== undefined) rememberName(nameOf(answer))
    return answer
  }
  const look = async (): Promise<{ made: T } | undefined> => {
    if (!lookUp?.find) return undefined
    const since = Math.min(Date.now(), ...tries.values()) - CLOCKS
    const isRecent = (date: string | undefined) => (getDate(date)?.getTime() ?? Infinity) >= since
    const named = knownNames()
    const made = (await lookUp.find(isRecent)).find(answer => !named.includes(nameOf(answer)))
    return made === undefined ? undefined : { made: accept(made) }
  }
  const lookFirst = async () => {
    if (!tries.size) return undefined
    // Where one answer got lost, the next may get lost as well.
    for (const pause of PAUSES) {
      try {
        return await look()
      } catch {
        // An earlier try to write something else leaves no doubt about this one.
        if (!tries.has(body)) return undefined
        await new Promise(resolve => setTimeout(resolve, pause))
      }
    }
    throw new ServiceError(maybeSent(lookUp?.place))
  }

  const earlier = await lookFirst()
  if (earlier) return earlier.made
  if (lookUp && !tries.has(body)) tries.set(body, Date.now())
  const answer = send()
  const found = await afterPatience(answer, look, maybeSent(lookUp?.place))
  if (found) return found.made
  try {
    return accept(await answer)
  } catch (error) {
    // A refusal is an answer.
    const isAnswered = !(error instanceof ServiceError) || error.status !== undefined
    if (isAnswered || !lookUp?.find) tries.delete(body)
    if (!isAnswered && !lookUp?.find) throw new ServiceError(maybeSent(lookUp?.place))
    const made = await lookFirst()
    if (made) return made.made
    throw error
  }
}

/**
 * Ends with the answer, or with what `look` finds in its place when none has come for long. If that finds nothing, people
 * are told, once, and whoever sent it waits on: nobody can say whether the server is still at it.
 */
function afterPatience<Found>(answer: Promise<unknown>, look: () => Promise<Found | undefined>, text: string) {
  return new Promise<Found | undefined>(resolve => {
    let isOver = false
    const timer = setTimeout(async () => {
      const found = await look().catch(() => undefined)
      if (found) resolve(found)
      else if (!isOver) toast.info(text, 5)
    }, PATIENCE)
    const end = () => {
      isOver = true
      clearTimeout(timer)
      resolve(undefined)
    }
    answer.then(end, end)
  })
}
