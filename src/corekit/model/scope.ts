import type { Instance } from './instance'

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
