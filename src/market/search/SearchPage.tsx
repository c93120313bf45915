import { SearchHistoryPanel } from 'components/search/SearchHistoryPanel'
import { ListComponent, SearchBar, setEventWithLabel, type Id, type TrackingEvent } from 'corekit'

/**
 * Finds institutions or products while the person types, among those of the service type that the list had chosen. Each
 * kind brings its rows and its way to ask.
 */
export abstract class SearchPage extends ListComponent.Base<'marketSearch' | 'productSearch'> {
  abstract searchEvent: TrackingEvent
  override NoDataText = '没有找到相关内容'
  /** The list above which the search was opened hands it over. */
  protected readonly type = this.props.location.state as Id | undefined

  override componentDidMount() {
    this.dispatch({ type: 'getSearchHistory' })
  }

  /** An answer that a later one has overtaken isn't shown. */
  private search(key: string, showList = true) {
    this.input({ key, showList })
    this.ask({ key, PageIndex: 1 })
  }

  override load(PageIndex: number, pages?: number) {
    return this.ask({ key: this.props.state.key ?? '', PageIndex, pages })
  }

  protected abstract ask(wanted: { key: string; PageIndex: number; pages?: number }): unknown

  /** Once the person has finished typing. */
  private keep() {
    const { key } = this.props.state
    if (!key) return
    this.dispatch({ type: 'addSearchHistory', key })
    setEventWithLabel(this.searchEvent)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="search-page-bar"
          value={this.props.state.key}
          onFocus={() => this.search('')}
          onChange={key => this.search(key)}
          onSubmit={key => this.search(key)}
          onBlur={() => this.keep()}
          onCancel={() => this.search('', false)}
        />
      </>
    )
  }

  override renderBody() {
    const { showList, searchHistory } = this.props.state
    if (showList) return this.getListView()
    return (
      <SearchHistoryPanel
        history={searchHistory}
        onChoose={key => this.search(key)}
        onRemove={item => this.dispatch({ type: 'removeSearchHistory', item })}
        onClear={() => this.dispatch({ type: 'removeAll' })}
      />
    )
  }
}
