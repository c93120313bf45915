/*
 * Searches with each change in the search bar, and otherwise offers what was searched for before.
 * `showList` in the model switches between the two: `search` sets it and asks for page 1,
 * cancelling unsets it. A key enters the history through `keep` alone, when the bar loses the
 * focus, a policy is opened or the page goes away, and so not with each letter.
 */
import { Icon } from '@/components/icon/Icon'
import { SearchInvitation } from '@/components/search/SearchHistoryPanel'
import { ChoiceTag, ListComponent, SearchBar, template } from '@/corekit'
import type { Policy } from '@/services/policy'
import './policy-search.css'
import { policyLabels } from './policymatchinglist.model'
import './policymatchingsearch.model'
import { PolicyRow, PolicyRowsPlaceholder } from './PolicyRow'

/** Finds policies while the person types, and keeps what was searched for. */
class PolicySearchPage extends ListComponent.Base<'policymatchingsearch'> {
  override headerContent = '政策匹配'
  override NoDataText = '没有找到相关政策'

  override componentDidMount() {
    this.dispatch({ type: 'getSearchHistory' })
  }

  override refresh() {
    // While the history is shown there are no rows to bring up to date.
    if (this.props.state.showList) this.reload()
  }

  /** The phone's back key leaves the page without taking the focus from the search bar. */
  override componentWillUnmount() {
    this.keep()
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getPolicy', pageIndex, pages })
  }

  search(key: string) {
    // The key has to be in the state before the load, because `getPolicy` is dispatched without
    // it. An empty key is searched for too: deleting the text keeps the list open, and only
    // cancelling leads back to the history.
    this.input({ key, showList: true })
    this.load(1)
  }

  /** Once the person has finished typing. */
  private keep(key = this.props.state.key) {
    if (key) this.dispatch({ type: 'addSearchHistory', key })
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="policy-search-bar"
          placeholder="请输入政策标题关键字查询"
          maxLength={15}
          value={this.props.state.key}
          onChange={key => this.search(key)}
          onSubmit={key => this.search(key)}
          onBlur={() => this.keep()}
          onCancel={() => this.input({ key: '', showList: false })}
        />
      </>
    )
  }

  private renderHistory() {
    const { searchHistory = [] } = this.props.state
    if (!searchHistory.length) return <SearchInvitation />
    // The searched text identifies each entry for React, so the history has to hold a text only
    // once.
    return (
      <section className="card policy-history">
        <h2 className="card-title">历史搜索</h2>
        <button type="button" aria-label="清空历史搜索" onClick={() => this.dispatch({ type: 'removeAll' })}>
          <Icon name="shanchu" size={20} />
        </button>
        {searchHistory.map(({ key }) => (
          <ChoiceTag key={key} chosen={false} onTap={() => this.search(key)}>
            {key}
          </ChoiceTag>
        ))}
      </section>
    )
  }

  override renderPlaceholder() {
    return <PolicyRowsPlaceholder />
  }

  override renderItemsContent(policy: Policy) {
    const open = () => {
      this.keep()
      this.goTo(`policydetail/${policy.ID}`)
    }
    return <PolicyRow policy={policy} labels={policyLabels(policy)} onOpen={open} />
  }

  override renderBody() {
    return this.props.state.showList ? this.getListView() : this.renderHistory()
  }
}

export default template(PolicySearchPage, 'policymatchingsearch')
