import { Instance, initialState, type AnyModel, type Scope } from './instance'
import { findInstance } from './scope'

const models = new Map<string, AnyModel>()
const shared = new Map<string, Instance>()

export const isRegistered = (namespace: string) => models.has(namespace)

const isPerPage = (namespace: string) => {
  const model = models.get(namespace)
  return model !== undefined && !model.shared
}

/** Registers a model. Whoever holds a state of that name already keeps it and gets the model's remaining keys. */
export function register(model: AnyModel): void {
  const known = models.has(model.namespace)
  models.set(model.namespace, model)
  const instance = shared.get(model.namespace)
  if (!instance) return
  instance.model = model
  if (!known) instance.setFlags({ ...initialState(model), ...instance.state })
}

/** The one state of a shared model. A page may read it before the model is loaded, and then finds it empty. */
function sharedInstance(namespace: string): Instance {
  let instance = shared.get(namespace)
  if (!instance) shared.set(namespace, (instance = new Instance(models.get(namespace), namespace)))
  return instance
}

/** The state that an action from this scope reaches, or nothing when no model or page answers. */
export function reach(namespace: string, from?: Scope): Instance | undefined {
  if (!models.has(namespace)) return undefined
  return isPerPage(namespace) ? findInstance(namespace, from) : sharedInstance(namespace)
}

/** The state that the page of this scope has for itself, made on first use. */
export function hold(namespace: string, scope: Scope): Instance {
  if (!isPerPage(namespace)) return sharedInstance(namespace)
  let instance = scope.instances.get(namespace)
  if (!instance) scope.instances.set(namespace, (instance = new Instance(models.get(namespace), namespace, scope)))
  return instance
}

/** The state that a page reads beside its own: that of the nearest page beneath, else one of its own. */
export function borrow(namespace: string, scope: Scope): Instance {
  if (!isPerPage(namespace)) return sharedInstance(namespace)
  const found = findInstance(namespace, scope)
  return found && (found.scope?.order ?? 0) <= scope.order ? found : hold(namespace, scope)
}
