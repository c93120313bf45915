import { customEvent } from '../events'
import { isAnonymous } from '../http/authProvider'
import type { ServiceError } from '../http/serviceError'
import type { AnyAction } from '../model/types'

/** The button below a failure. */
interface Remedy {
  action: string
  onAction: () => void
}

/** Why something isn't there, and what helps. */
export type Failure = Remedy & { text: string }

export const signIn: Remedy = { action: '登录', onAction: () => customEvent.emit('signIn') }

/** What a page has read by itself in vain, until it asks for the same again. */
export class Failures {
  /** The first one; the same object as long as it says the same. */
  first: Failure | undefined
  private isNobodys = false
  private readonly actions = new Map<string, AnyAction>()

  constructor(private readonly retry: () => void) {}

  add({ errmsg, status }: ServiceError, action: AnyAction): void {
    this.actions.set(action.type, action)
    if (this.first) return
    this.isNobodys = status === 401 && isAnonymous()
    this.first = { text: errmsg, ...this.remedy }
  }

  get remedy(): Remedy {
    return this.isNobodys && isAnonymous() ? signIn : { action: '重新加载', onAction: this.retry }
  }

  /** The page asks for it again, in whatever way: the old failure no longer counts. */
  drop(type: string): void {
    if (this.actions.delete(type) && !this.actions.size) this.first = undefined
  }

  /** Drops all, and gives what reads it again. */
  take(): AnyAction[] {
    const actions = [...this.actions.values()]
    this.actions.clear()
    this.first = undefined
    return actions
  }

  /** Whether the sign-in that was missing is there. */
  get isOver(): boolean {
    return this.first !== undefined && this.isNobodys && !isAnonymous()
  }
}
