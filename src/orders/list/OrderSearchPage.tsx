/*
 * Searches the person's orders and shows each hit as a card that opens its details. The base page
 * decides when to search and calls ask, which hands the text and page to the model; the model's
 * state supplies the hits and the history. A hit offers evaluation when it is due, but no
 * cancellation, unlike the tabs of orders.
 */
import { SearchPage, type Wanted } from '@/components/search/SearchPage'
import { TrackingEvents } from '@/components/tracking'
import { Button, isAuth, template } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { evaluatePath } from '../evaluatePath'
import { OrderCard } from '../OrderCard'
import { canEvaluate } from '../orderRules'
import { OrderStatusTag } from '../OrderStatusTag'
import './myordersearch.model'

/** Finds orders while the person types, and keeps what was searched for. */
class OrderSearchPage extends SearchPage<'myordersearch'> {
  override headerContent = '我的订单'
  override needsSignIn = true
  override NoDataText = '没有找到相关订单'
  override searchEvent = TrackingEvents.myOrderSearch

  /** The phone's back key leaves the page without taking the focus from the search bar. */
  override componentWillUnmount() {
    // The history may not have been loaded yet and then counts as empty.
    const { key, searchHistory = [] } = this.props.state
    // A text that the history already has isn't kept a second time; without sign-in nothing is
    // kept.
    if (isAuth() && !searchHistory.some(entry => entry.key === key)) this.keep()
  }

  /**
   * Renames PageIndex to index, the name under which the model's effect expects it.
   */
  override ask({ key, PageIndex: index, pages }: Wanted) {
    return this.dispatch({ type: 'getOrdersAction', index, pages, key })
  }

  override renderItemsContent(order: ResourceOrder) {
    return (
      <OrderCard
        order={order}
        originalPrice
        status={<OrderStatusTag order={order} />}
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
}

export default template(OrderSearchPage, 'myordersearch')
