import type { ReactNode } from 'react'
import { ListComponent, SearchBar, setEventWithLabel, type ActionFor, type ListState, type Namespace } from '@/corekit'
import type { StateOf, TrackingEvent } from '@/corekit'
import type { SearchEntry, SearchHistory } from '../searchHistory'
import { SearchHistoryPanel } from './SearchHistoryPanel'

export interface SearchState extends ListState, SearchHistory {
  key?: string
  /** Whether the results are shown, and not the history. */
  showList?: boolean
}

export interface Wanted {
  key: string
  PageIndex: number
  pages?: number
}

/**
 * Base of the pages that find records while the person types, and keep what was searched for. Their model has the state
 * above and carries `searchHistoryEffects`.
 */
export abstract class SearchPage<N extends Namespace> extends ListComponent.Base<N> {
  /** Recorded when the person has finished typing. */
  abstract readonly searchEvent: TrackingEvent

  abstract ask(wanted: Wanted): unknown

  protected get found() {
    return this.props.state as SearchState
  }

  override componentDidMount() {
    this.act({ type: 'getSearchHistory' })
  }

  override load(PageIndex: number, pages?: number) {
    return this.ask({ key: this.found.key ?? '', PageIndex, pages })
  }

  override refresh() {
    if (this.found.showList) this.reload()
  }

  protected show(data: Pick<SearchState, 'key' | 'showList'>) {
    this.input(data as unknown as Partial<StateOf<N>>)
  }

  /** An answer that a later one has overtaken isn't shown. */
  protected search(key: string) {
    this.show({ key, showList: true })
    this.ask({ key, PageIndex: 1 })
  }

  protected keep() {
    const { key } = this.found
    if (!key) return
    this.act({ type: 'addSearchHistory', key })
    setEventWithLabel(this.searchEvent)
  }

  protected focus(): void {}

  protected cancel() {
    this.show({ key: '', showList: false })
  }

  private act(action: { type: string; key?: string; item?: SearchEntry }) {
    this.dispatch(action as unknown as ActionFor<N>)
  }

  override renderHeader(): ReactNode {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="search-page-bar"
          value={this.found.key}
          onFocus={() => this.focus()}
          onChange={key => this.search(key)}
          onSubmit={key => this.search(key)}
          onBlur={() => this.keep()}
          onCancel={() => this.cancel()}
        />
      </>
    )
  }

  override renderBody() {
    const { showList, searchHistory } = this.found
    if (showList) return this.getListView()
    return (
      <SearchHistoryPanel
        history={searchHistory}
        onChoose={key => this.search(key)}
        onRemove={item => this.act({ type: 'removeSearchHistory', item })}
        onClear={() => this.act({ type: 'removeAll' })}
      />
    )
  }
}
