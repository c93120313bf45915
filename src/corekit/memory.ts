/** A list that local storage holds as JSON; nothing when it is missing or unreadable. */
export function storedList<T>(key: string): T[] | undefined {
  try {
    const list: unknown = JSON.parse(localStorage.getItem(key) ?? '')
    return Array.isArray(list) ? (list as T[]) : undefined
  } catch {
    return undefined
  }
}

/** Keeps a text for later where there is room. Nothing that only remembers may stop what is being done. */
export function remember(key: string, text: string): void {
  try {
    localStorage.setItem(key, text)
  } catch {
    // The storage is full.
  }
}
