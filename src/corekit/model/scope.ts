import type { Instance, Scope } from './instance'

let open: readonly Scope[] = []

/** The router tells which pages are open, the lowest first. */
export function setOpenScopes(scopes: readonly Scope[]): void {
  open = scopes
  scopes.forEach((scope, place) => (scope.order = place))
}

/** The nearest state at or beneath the page that asks; for everybody else the one in front. */
export function findInstance(namespace: string, from?: Scope): Instance | undefined {
  const own = from?.own(namespace)
  if (own) return own
  const holders = open.filter(scope => scope.instances.has(namespace))
  const beneath = from ? holders.filter(scope => scope.order < from.order) : []
  return (beneath.at(-1) ?? holders.at(-1))?.instances.get(namespace)
}
