import { remember, storedList, type Fx } from '@/corekit'

export interface SearchEntry {
  key: string
}

/** The part of a search model's state that these effects keep. */
export interface SearchHistory {
  /** In the order in which the texts were first searched. */
  searchHistory?: SearchEntry[]
}

/** A text that is new and not blank comes last, and pushes out the oldest beyond the `most`. */
export function withKey(history: readonly SearchEntry[], key: string, most = Infinity): SearchEntry[] {
  if (!key.trim() || history.some(entry => entry.key === key)) return [...history]
  return [...history, { key }].slice(-most)
}

/** What a search model does with the texts that the phone keeps under `name`, to be spread into its effects. */
export function searchHistoryEffects(name: string, most?: number) {
  const read = () => storedList<SearchEntry>(name) ?? []
  const store = (searchHistory: SearchEntry[], fx: Fx<SearchHistory>) => {
    if (searchHistory.length) remember(name, JSON.stringify(searchHistory))
    else localStorage.removeItem(name)
    fx.input({ searchHistory })
  }
  return {
    getSearchHistory: (_: object, fx: Fx<SearchHistory>) => fx.input({ searchHistory: read() }),
    addSearchHistory: ({ key }: SearchEntry, fx: Fx<SearchHistory>) => store(withKey(read(), key, most), fx),
    removeSearchHistory: ({ item }: { item: SearchEntry }, fx: Fx<SearchHistory>) =>
      store(
        read().filter(({ key }) => key !== item.key),
        fx,
      ),
    removeAll: (_: object, fx: Fx<SearchHistory>) => store([], fx),
  }
}
