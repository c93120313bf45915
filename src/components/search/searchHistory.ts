import { storedList } from 'components/storedList'
import type { Fx } from 'corekit'

export interface SearchEntry {
  key: string
}

export interface SearchHistory {
  /** In the order in which the texts were first searched. */
  searchHistory?: SearchEntry[]
}

/** What a search page keeps of what was searched for, under a key of local storage. Its model carries these effects. */
export function searchHistoryEffects(storageKey: string) {
  const read = () => storedList<SearchEntry>(storageKey) ?? []
  const store = (searchHistory: SearchEntry[], fx: Fx<SearchHistory>) => {
    localStorage.setItem(storageKey, JSON.stringify(searchHistory))
    fx.input({ searchHistory })
  }
  return {
    getSearchHistory(_: object, fx: Fx<SearchHistory>) {
      fx.input({ searchHistory: read() })
    },
    addSearchHistory({ key }: SearchEntry, fx: Fx<SearchHistory>) {
      const history = read()
      store(history.some(entry => entry.key === key) ? history : [...history, { key }], fx)
    },
    removeSearchHistory({ item }: { item: SearchEntry }, fx: Fx<SearchHistory>) {
      store(
        read().filter(({ key }) => key !== item.key),
        fx,
      )
    },
    removeAll(_: object, fx: Fx<SearchHistory>) {
      localStorage.removeItem(storageKey)
      fx.input({ searchHistory: [] })
    },
  }
}
