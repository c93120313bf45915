import { createStore, type StoreApi } from 'zustand/vanilla'
import type { AnyAction, Model } from './types'

export type State = Record<string, unknown>
export type AnyModel = Model<State, Record<string, unknown>, Record<string, unknown>>

/** One held state of a model: the only one of a shared model, or that of one opened page. */
export class Instance {
  readonly store: StoreApi<State>
  /** Whether anything but the flags has come since the start: a page without data shows its failure. */
  hasData = false
  /** Numbers of the latest request of each list. They outlive `init`, so that a late answer is always known as late. */
  readonly tickets = new Map<string, number>()

  constructor(
    public model: AnyModel | undefined,
    readonly namespace: string,
    readonly scope?: Scope,
  ) {
    this.store = createStore<State>(() => initialState(model))
  }

  get state(): State {
    return this.store.getState()
  }

  /** Merges without counting as data. */
  setFlags(flags: State): void {
    this.store.setState(flags)
  }

  /** Runs a reducer; false if there is none of that name. */
  reduce(name: string, action: AnyAction): boolean {
    const own = this.model?.reducers?.[name] as ((state: State, action: AnyAction) => State) | undefined
    if (own) {
      this.store.setState(own(this.state, action), true)
      this.hasData = true
      return true
    }
    const common = commonReducers[name]
    if (!common || !this.model) return false
    common(this, action)
    return true
  }
}

/**
 * Holds the states that belong to one opened page. The router gives each layer a scope and numbers them from the
 * lowest address to the deepest; an embedded page with a state of its own has a scope within that of its outer page.
 */
export class Scope {
  readonly instances = new Map<string, Instance>()
  private place = 0

  constructor(private readonly outer?: Scope) {}

  get order(): number {
    return this.outer ? this.outer.order : this.place
  }

  set order(place: number) {
    this.place = place
  }

  /** The instance here or around this scope, without looking at other pages. */
  own(namespace: string): Instance | undefined {
    return this.instances.get(namespace) ?? this.outer?.own(namespace)
  }
}

export function initialState(model: AnyModel | undefined): State {
  const state = model?.state
  return { ...(typeof state === 'function' ? state() : state) }
}

const reset = (instance: Instance) => {
  instance.store.setState(initialState(instance.model), true)
  instance.hasData = false
}

/** What every model answers. */
const commonReducers: Record<string, (instance: Instance, action: AnyAction) => void> = {
  input(instance, { data }) {
    // A copy, so that pages redraw even when the state's own record was changed in place and put back.
    instance.store.setState({ ...(data as State) })
    instance.hasData = true
  },
  init: reset,
  Init: reset,
  delete(instance, { key }) {
    const { [key as string]: _, ...rest } = instance.state
    instance.store.setState(rest, true)
  },
  showLoading: instance => instance.setFlags({ showloading: true }),
  hideLoading: instance => instance.setFlags({ showloading: false }),
}
