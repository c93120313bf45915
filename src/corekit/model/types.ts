import type { PagedResult } from '../http/paging'
import type { Models } from './models'

/** A callback that gets the text of a failure. Every action may carry one, under either name. */
export interface FailureCallbacks {
  fail?: (errmsg: string) => void
  error?: (errmsg: string) => void
}

/** An action as the layer carries it, whoever answers. */
export interface AnyAction extends FailureCallbacks {
  type: string
  [field: string]: unknown
}

export interface PageOptions {
  /** Where the list stands in the state; at the top if absent. */
  key?: string
  /** How many pages the request asked for in one. */
  pages?: number
}

/**
 * What an effect gets besides its action. `Own` are the names that it can put without a namespace. A model fills them in;
 * effects that several models share name theirs in a type beside them: `type Tools = Fx<State, keyof typeof effects>`.
 */
export interface Fx<out S, in Own extends string = never> {
  /** The own state at this moment. */
  readonly state: Readonly<S>
  /** The state of another model at this moment, or nothing. */
  select<N extends Namespace>(namespace: N): StateOf<N> | undefined
  /** Merges some entries into the own state. */
  input(data: Partial<S>): void
  /**
   * Starts a reducer or effect at once. Awaited, it ends with the effect and hands its failure on. Of the model's own
   * actions the compiler checks the names alone, since it is still reading that model.
   */
  put<T extends string>(action: PutAction<T, Own>): PromiseLike<void>
  /** Loads a page of a list and files its rows. Gives the answer, or nothing when a later request has overtaken it. */
  page<Row>(load: () => Promise<PagedResult<Row>>, options?: PageOptions): Promise<PagedResult<Row> | undefined>
  /** Navigation falls away when the page that started the effect has closed. */
  push(path: string): void
  replace(path: string): void
  go(steps: number): void
  goBack(steps?: number): void
}

export type EffectsOf<S, Names extends string, Own extends string> = {
  [K in Names]: (action: never, fx: Fx<S, NoInfer<Own>>) => unknown
}
export type ReducersOf<S, Names extends string> = { [K in Names]: (state: S, action: never) => S }

export interface Model<S = object, E = object, R = object> {
  readonly namespace: string
  readonly state: S | (() => S)
  readonly effects?: E
  readonly reducers?: R
  /** One state for the whole visit, in place of one for each opened page. */
  readonly shared?: boolean
  /** Run once at registration, to listen to app events. */
  readonly subscriptions?: readonly ((dispatch: (action: AnyAction) => PromiseLike<void>) => void)[]
}

export type Namespace = keyof Models
type ModelOf<N extends Namespace> = Models[N]
export type StateOf<N extends Namespace> = ModelOf<N> extends Model<infer S, infer _E, infer _R> ? Readonly<S> : never

/** The fields that an effect or reducer wants in its action; none if it declares no action. */
type Fields<A> = [A] extends [never] ? object : unknown extends A ? object : A
type EffectFields<F> = F extends (action: infer A, ...rest: never[]) => unknown ? Fields<A> : object
type ReducerFields<F> = F extends (state: never, ...rest: infer A) => unknown
  ? A extends [infer First, ...unknown[]]
    ? Fields<First>
    : object
  : object

type BuiltIn<S, Prefix extends string> =
  | { type: `${Prefix}input`; data: Partial<S> }
  | { type: `${Prefix}delete`; key: keyof S & string }
  | { type: `${Prefix}${'init' | 'Init' | 'showLoading' | 'hideLoading'}` }

type ActionsOf<M, Prefix extends string> =
  M extends Model<infer S, infer E, infer R>
    ? | { [K in keyof E & string]: { type: `${Prefix}${K}` } & EffectFields<E[K]> & FailureCallbacks }[keyof E & string]
      | { [K in keyof R & string]: { type: `${Prefix}${K}` } & ReducerFields<R[K]> }[keyof R & string]
      | BuiltIn<S, Prefix>
    : never

/** An action for another model, by its full name. */
type GlobalAction = { [N in Namespace]: ActionsOf<ModelOf<N>, `${N}/`> }[Namespace]
/** What an effect can put. */
type PutAction<T extends string, Own extends string> = T extends `${string}/${string}`
  ? { type: T } & Extract<GlobalAction, { type: T }>
  : AnyAction & { type: Own | BuiltIn<object, ''>['type'] }
/** All that a page of this namespace can dispatch. */
export type ActionFor<N extends Namespace> = ActionsOf<ModelOf<N>, ''> | GlobalAction
