type Handler = () => void

const handlers = new Map<string, Set<Handler>>()

/**
 * App-wide events: "load", "clearCache", "logout", "signIn" (the sign-in opens above the page in front) and whatever
 * features agree on.
 */
export const customEvent = {
  emit(name: string): void {
    for (const handler of [...(handlers.get(name) ?? [])]) handler()
  },
  /** Several names stand in one text, split at blanks. Returns the function that ends the listening. */
  on(names: string, handler: Handler): () => void {
    const list = names.split(/\s+/).filter(Boolean)
    for (const name of list) handlers.set(name, (handlers.get(name) ?? new Set()).add(handler))
    return () => list.forEach(name => handlers.get(name)?.delete(handler))
  },
}
