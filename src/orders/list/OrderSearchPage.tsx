import { SearchHistoryPanel } from 'components/search/SearchHistoryPanel'
import { TrackingEvents } from 'components/tracking'
import { Button, isAuth, ListComponent, SearchBar, setEventWithLabel, template } from 'corekit'
import type { ResourceOrder } from 'services/resource'
import { evaluatePath } from '../evaluatePath'
import { OrderCard } from '../OrderCard'
import { canEvaluate } from '../orderRules'
import { renderResourceOrderStatus } from '../orderStatus'
import './myordersearch.model'

/** Finds orders while the person types, and keeps what was searched for. */
class OrderSearchPage extends ListComponent.Base<'myordersearch'> {
  override headerContent = '我的订单'
  override NoDataText = '没有找到相关订单'

  override componentDidMount() {
    this.dispatch({ type: 'getSearchHistory' })
  }

  override onReturn() {
    if (this.props.state.showList) this.reload()
  }

  /** The phone's back key leaves the page without taking the focus from the search bar. */
  override componentWillUnmount() {
    const { key, searchHistory = [] } = this.props.state
    if (isAuth() && !searchHistory.some(entry => entry.key === key)) this.keep()
  }

  override load(index: number, pages?: number) {
    return this.dispatch({ type: 'getOrdersAction', index, pages, key: this.props.state.key ?? '' })
  }

  search(key: string) {
    this.input({ key, showList: true })
    this.dispatch({ type: 'getOrdersAction', index: 1, key })
  }

  /** Once the person has finished typing. */
  keep() {
    const { key } = this.props.state
    if (!key) return
    this.dispatch({ type: 'addSearchHistory', key })
    setEventWithLabel(TrackingEvents.myOrderSearch)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <SearchBar
          className="search-page-bar"
          value={this.props.state.key}
          onChange={key => this.search(key)}
          onSubmit={key => this.search(key)}
          onBlur={() => this.keep()}
          onCancel={() => this.input({ key: '', showList: false })}
        />
      </>
    )
  }

  renderHistory() {
    return (
      <SearchHistoryPanel
        history={this.props.state.searchHistory}
        onChoose={key => this.search(key)}
        onRemove={item => this.dispatch({ type: 'removeSearchHistory', item })}
        onClear={() => this.dispatch({ type: 'removeAll' })}
      />
    )
  }

  override renderItemsContent(order: ResourceOrder) {
    return (
      <OrderCard
        order={order}
        originalPrice
        status={renderResourceOrderStatus(order.OrderStatus, order.CommentStatus)}
        action={
          canEvaluate(order) && (
            <Button color="primary" fill="outline" size="small" onClick={() => this.goTo(evaluatePath(order))}>
              去评价
            </Button>
          )
        }
        onOpen={() => this.goTo(`orderDetails/${order.ID}`)}
      />
    )
  }

  override renderBody() {
    return this.props.state.showList ? this.getListView() : this.renderHistory()
  }
}

export default template(OrderSearchPage, 'myordersearch')
