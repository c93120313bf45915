import type { AnyModel } from './instance'
import { register } from './registry'
import { run } from './run'
import type { AnyAction, EffectsOf, Model, ReducersOf } from './types'

/** Sends an action from outside any page, by its full name ("user/getCurrentUser"). */
export function dispatch(action: AnyAction): PromiseLike<void> {
  return run(action, undefined, { root: action })
}

interface Definition<S, E, R, EffectNames extends string, ReducerNames extends string> extends Omit<
  Model<S, E, R>,
  'effects' | 'reducers'
> {
  readonly effects?: E & EffectsOf<S, EffectNames, EffectNames | ReducerNames>
  readonly reducers?: R & ReducersOf<S, ReducerNames>
}

// The effects' type comes before the reducers', whose default is empty: omitted reducers would accept any action.
export function model<
  S extends object,
  E = {},
  R = {},
  EffectNames extends string = never,
  ReducerNames extends string = never,
>(definition: Definition<S, E, R, EffectNames, ReducerNames>): Model<S, E, R> {
  register(definition as unknown as AnyModel)
  for (const subscribe of definition.subscriptions ?? []) subscribe(dispatch)
  return definition
}
