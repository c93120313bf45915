import type { SearchHistory } from 'components/search/searchHistory'
import type { ListState } from 'corekit'

export interface SearchState<Row> extends ListState, SearchHistory {
  Items?: Row[]
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
}
