import { toast } from '../overlay/toast'
import { getToken, signInEnded } from './authProvider'
import { insist, isUnanswered, pause } from './insist'
import { recordNames } from './recordNames'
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

/** Nobody knows what has become of a write. */
export class Doubt extends ServiceError {}

/** Milliseconds that people wait for an answer before they are told that there is none. */
const PATIENCE = 30_000
/** So long before that the app looks for itself, since the answer to that may stay away too. */
const LOOK = 3000
/** So often a server that has no time for it is asked what it has. */
const MOST_LOOKS = 3

const NO_SIGN_IN = 401
const CONFLICT = 409

/** When the first try of a write began whose end is unknown, by who writes what. */
const doubts = new Map<string, number>()
/** Writes whose answers didn't name what they have made. */
const nameless = new Set<string>()

/** Sends a write once, and ends when it is known what has become of it. */
export class Attempt<T> {
  private readonly person = getToken()?.uid

  /** `key`: who writes what. */
  constructor(
    private readonly key: string,
    private readonly path: string,
    private readonly lookUp: LookUp<T> = {},
  ) {}

  /** `release` is called when nobody can say whether the server is still at it: then people may send it once more. */
  run(send: () => Promise<T>, release: () => void): Promise<T> {
    let timers: ReturnType<typeof setTimeout>[] = []
    const end = new Promise<T>((resolve, reject) => {
      const accept = (answer: T) => resolve(this.accept(answer))
      const look = () =>
        insist(() => this.look(), Infinity).then(
          made => (made === undefined ? release() : accept(made)),
          () => undefined,
        )
      const tell = () => this.isPersonThere && toast.info(this.doubt, 5)
      timers = [setTimeout(look, PATIENCE - LOOK), setTimeout(tell, PATIENCE)]
      this.carryOut(send).then(accept, reject)
    })
    return end.finally(() => timers.forEach(clearTimeout))
  }

  private async carryOut(send: () => Promise<T>): Promise<T> {
    await this.nameEarlier()
    const earlier = doubts.has(this.key) ? await this.lookOn() : undefined
    if (earlier !== undefined) return earlier
    if (this.lookUp.find && !doubts.has(this.key)) doubts.set(this.key, serverNow())
    try {
      return await send()
    } catch (error) {
      // A refusal is an answer.
      if (!isUnanswered(error)) doubts.delete(this.key)
      const made = isUnanswered(error) ? await this.lookOn() : undefined
      if (made === undefined) throw error
      return made
    }
  }

  /** What was written before in the same words, and has no name yet, doesn't come from this try. */
  private async nameEarlier(): Promise<void> {
    if (!nameless.delete(this.key)) return
    const same = await this.find(() => true).catch(() => [])
    for (const made of same) recordNames.remember(this.path, made)
  }

  private accept(answer: T): T {
    doubts.delete(this.key)
    if (this.lookUp.find && !recordNames.remember(this.path, answer)) nameless.add(this.key)
    return answer
  }

  /** Looks for what this write has made until the network answers. */
  private async lookOn(looks = 1): Promise<T | undefined> {
    if (!this.lookUp.find) throw new Doubt(this.doubt)
    try {
      return await insist(() => this.look(), Infinity)
    } catch (error) {
      const { status = 0 } = error as Partial<ServiceError>
      if (status === NO_SIGN_IN) throw error
      // Another look would be refused, too: from here on people decide.
      if (status < 500) doubts.delete(this.key)
      if (status === CONFLICT) throw error
      if (status < 500 || looks === MOST_LOOKS) throw new Doubt(this.doubt)
    }
    await pause(1000)
    return this.lookOn(looks + 1)
  }

  private async look(): Promise<T | undefined> {
    const since = doubts.get(this.key) ?? serverNow()
    const same = await this.find(date => canBeSince(date, since))
    return same.find(made => !recordNames.has(this.path, made))
  }

  private readonly find: NonNullable<LookUp<T>['find']> = async isRecent => {
    const same = (await this.lookUp.find?.(isRecent)) ?? []
    // Nobody looks into what somebody else has written.
    if (!this.isPersonThere) throw signInEnded()
    return same
  }

  private get isPersonThere(): boolean {
    return getToken()?.uid === this.person
  }

  private get doubt(): string {
    const { place } = this.lookUp
    return place ? `没有收到答复，可能已经提交，请先到“${place}”查看` : '没有收到答复，可能已经完成，请稍后查看'
  }
}
