import { ServiceError } from '../http'
import { toast } from '../overlay/toast'
import { history } from '../router/history'
import { takePress } from '../waiting'
import type { Instance, Scope } from './instance'
import { loadPage } from './pagedList'
import { reach } from './registry'
import type { AnyAction, Fx } from './types'

/** Who started it all: a page, as far as models know pages. */
export interface Caller {
  readonly scope?: Scope
  /** Whether it may still navigate: a closed page must not. */
  readonly isOpen: boolean
  /** Leaves it, once it is in front. */
  goBack?: (steps?: number) => void
  /** Told that something it read by itself has failed, when no callback took that, and by which action it reads it again. */
  readFailed(error: ServiceError, action: AnyAction): void
}

interface Start {
  /** Absent when no page did. */
  caller?: Caller
  /** The action that the page dispatched. */
  root: AnyAction
  /** Whether a person has begun it with a button: then only another tap repeats it. */
  isAskedFor?: boolean
}

/** Who has heard of a failure, by what started it: pages that share a request share its failure too. */
const handled = new WeakMap<object, WeakSet<AnyAction>>()

/** What an action gives back. It isn't a real promise, so that nobody has to wait for it. */
class Running implements PromiseLike<void> {
  /** Whether somebody waits for it. */
  isAwaited = false

  constructor(private readonly end: Promise<void>) {
    end.catch(() => undefined)
  }

  then<A = void, B = never>(
    onEnd?: ((value: void) => A | PromiseLike<A>) | null,
    onFailure?: ((reason: unknown) => B | PromiseLike<B>) | null,
  ): Promise<A | B> {
    this.isAwaited = true
    return this.end.then(onEnd, onFailure)
  }
}

const nothing = new Running(Promise.resolve())

const nameOf = ({ type }: AnyAction) => type.slice(type.indexOf('/') + 1)

/**
 * Runs "namespace/name", or a bare name of the given instance. What nobody answers does nothing. `isInner`: put by an
 * effect, which answers for the failure if it waits for the end.
 */
export function run(action: AnyAction, own: Instance | undefined, start: Start, isInner = false): Running {
  const slash = action.type.indexOf('/')
  const name = nameOf(action)
  const instance = slash < 0 ? own : reach(action.type.slice(0, slash), own?.scope ?? start.caller?.scope)
  const effect = instance?.model?.effects?.[name] as ((action: AnyAction, fx: Fx<object>) => unknown) | undefined
  if (!instance) return nothing
  if (!effect) {
    const isAnswered = instance.reduce(name, action)
    // The compiler doesn't check what is sent from outside any page.
    if (import.meta.env.DEV && !isAnswered) console.warn(`"${instance.namespace}" has no answer to "${name}"`)
    return nothing
  }
  const isPages = start.caller !== undefined && !isInner
  const endLoading = isPages ? toast.takeLoading() : undefined
  if (isPages) start.isAskedFor = takePress() || endLoading !== undefined
  const ended = (async () => {
    await effect(action, effectTools(instance, start))
  })()
  const running: Running = new Running(
    ended.catch((error: unknown) => {
      fail(error, action, instance, start, () => isInner && running.isAwaited)
      throw error
    }),
  )
  if (endLoading) {
    // A moment later, when a failure has been told in its place.
    const end = () => void setTimeout(endLoading)
    ended.then(end, end)
  }
  return running
}

function fail(error: unknown, action: AnyAction, instance: Instance, start: Start, isAwaited: () => boolean): void {
  instance.setFlags({ showloading: false })
  const callbacks = [action.fail, action.error].filter(callback => callback !== undefined)
  if (callbacks.length) {
    markHandled(error, start.root)
    for (const callback of callbacks) callback(messageOf(error))
    return
  }
  // Whoever awaits an effect may do so only after it has failed; a moment later we know who answers for the failure.
  setTimeout(() => {
    if (isAwaited() || isHandled(error, start.root)) return
    markHandled(error, start.root)
    tell(error, action, instance, start)
  })
}

function tell(error: unknown, action: AnyAction, instance: Instance, { caller, root, isAskedFor }: Start): void {
  const isService = error instanceof ServiceError
  if (isService && error.silent) return
  // Whoever has asked for something hears of its end, whichever of its requests failed.
  if ((isAskedFor && action === root) || (isService && error.write)) {
    const errmsg = messageOf(error)
    if (errmsg) toast.fail(errmsg)
    else if (toast.isLoading) toast.hide()
  } else if (isService) {
    // What nobody waits for follows what was asked for, and is read again without it.
    const again = { ...action, type: `${instance.namespace}/${nameOf(action)}` }
    caller?.readFailed(error, isAskedFor ? again : root)
  }
  // A cancelled payment or share rejects with no error; anything else is a fault of ours and goes to the console.
  if (!isService && error instanceof Error) throw error
}

const isHandled = (error: unknown, root: AnyAction) =>
  typeof error === 'object' && error !== null && handled.get(error)?.has(root) === true
function markHandled(error: unknown, root: AnyAction): void {
  if (typeof error !== 'object' || error === null) return
  const told = handled.get(error) ?? new WeakSet()
  handled.set(error, told.add(root))
}

/** A cancelled payment or share rejects without a message. */
function messageOf(error: unknown): string {
  const { errmsg } = (error ?? {}) as { errmsg?: unknown }
  if (typeof errmsg === 'string') return errmsg
  return error instanceof Error ? '操作失败，请稍后重试' : ''
}

function effectTools(instance: Instance, start: Start): Fx<object> {
  const navigate = (move: () => void) => {
    if (start.caller?.isOpen ?? true) move()
  }
  const goBack = (steps?: number) => navigate(() => (start.caller?.goBack ?? history.back)(steps))
  return {
    get state() {
      return instance.state
    },
    select: namespace => reach(namespace, instance.scope ?? start.caller?.scope)?.state as never,
    input: data => void instance.reduce('input', { type: 'input', data }),
    put: action => run(action as AnyAction, instance, start, true),
    page: (load, options) => loadPage(instance, load, options),
    push: path => navigate(() => history.push(path)),
    replace: path => navigate(() => history.replace(path)),
    go: steps => goBack(-steps),
    goBack,
  }
}
