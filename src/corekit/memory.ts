/** A list that local storage holds as JSON; nothing when it is missing or unreadable. */
export function storedList<T>(key: string): T[] | undefined {
  try {
    const list: unknown = JSON.parse(localStorage.getItem(key) ?? '')
    return Array.isArray(list) ? (list as T[]) : undefined
  } catch {
    return undefined
  }
}

/** Keeps a text for later, and gives whether there was room. Nothing that only remembers may stop what is being done. */
export function remember(key: string, text: string): boolean {
  try {
    localStorage.setItem(key, text)
    return true
  } catch {
    // The storage is full.
    return false
  }
}

/** A list of the latest entries that outlives the app; where the storage is full, it lasts as long as the app runs. */
export function keptList<T>(key: string, most: number) {
  let roomless: readonly T[] | undefined
  return {
    read: (): readonly T[] => roomless ?? storedList<T>(key) ?? [],
    write(list: readonly T[]): void {
      const latest = list.slice(-most)
      roomless = remember(key, JSON.stringify(latest)) ? undefined : latest
    },
  }
}
