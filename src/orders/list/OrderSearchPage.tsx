import { Icon } from 'components/icon/Icon'
import { TrackingEvents } from 'components/tracking'
import { Button, isAuth, ListComponent, SearchBar, setEventWithLabel, template } from 'corekit'
import type { ResourceOrder } from 'services/resource'
import { evaluatePath } from '../evaluatePath'
import { OrderCard } from '../OrderCard'
import { canEvaluate } from '../orderRules'
import { renderResourceOrderStatus } from '../orderStatus'
import './myordersearch.model'
import './order-search.css'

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
          className="order-search-bar"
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
    const { searchHistory = [] } = this.props.state
    if (!searchHistory.length) return null
    return (
      <section className="card order-history">
        <header>
          <h2>历史记录</h2>
          <button type="button" aria-label="清空历史记录" onClick={() => this.dispatch({ type: 'removeAll' })}>
            <Icon name="shanchu" size={20} />
          </button>
        </header>
        <ul>
          {searchHistory.map(item => (
            <li key={item.key}>
              <button type="button" className="order-history-key" onClick={() => this.search(item.key)}>
                {item.key}
              </button>
              <button
                type="button"
                aria-label={`删除${item.key}`}
                onClick={() => this.dispatch({ type: 'removeSearchHistory', item })}
              >
                <Icon name="x" size={16} />
              </button>
            </li>
          ))}
        </ul>
      </section>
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
