/*
 * Lists the person's orders under tabs and offers what can be done with each order. The address
 * gives the first tab, and the state holds the open one; load reads its filters from there, so a
 * new tab must be in the state before its orders are asked for. The refund tab is the exception:
 * it embeds a page of its own, and mounting, refreshing and changing tabs skip the load for it.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { TrackingEvents } from '@/components/tracking'
import { Button, callModal, ListComponent, setEventWithLabel, Tabs, template, toast } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { evaluatePath } from '../evaluatePath'
import { OrderCard } from '../OrderCard'
import { canCancelFree, canEvaluate } from '../orderRules'
import { ResourceOrderStatus } from '../orderStatus'
import { OrderStatusTag } from '../OrderStatusTag'
import RefundOrderListPage from '../refund/RefundOrderListPage'
import './myorder.model'
import { resourceOrderTabs, trackOrderTab, type OrderTab } from './tabs'

/** The person's bookings by their state. */
class MyOrderPage extends ListComponent.Base<'myorder'> {
  override headerContent = '我的订单'
  override needsSignIn = true
  override NoDataText = '暂无订单'
  /**
   * An address ending in 4 opens the tab at place 4. Without a number this is NaN, which the tab
   * getter catches.
   */
  override state = { tab: Number(this.props.match.params.index) }
  /** The search text that the list was opened with. */
  private readonly key = this.getSearchParam('key')

  override componentDidMount() {
    if (!this.isRefund) this.load(1)
    setEventWithLabel(TrackingEvents.myOrderListBrowse)
  }

  override refresh() {
    if (!this.isRefund) this.reload()
  }

  get tab(): OrderTab {
    // A place that no tab has, such as 9 or NaN, falls back to the first tab, which shows all
    // orders.
    return resourceOrderTabs[this.state.tab] ?? resourceOrderTabs[0]!
  }

  /** Refunds have a list of their own. */
  get isRefund() {
    return this.tab.status === ResourceOrderStatus.REFUND
  }

  override load(index: number, pages?: number) {
    const { status, commentStatus } = this.tab
    // The search text goes along with each load, so it still applies after a change of tab.
    return this.dispatch({ type: 'getOrdersAction', index, pages, status, commentStatus, key: this.key })
  }

  /**
   * The list is emptied and loaded in the callback of setState, because only then do isRefund and
   * load see the new tab.
   */
  openTab(tab: number) {
    this.setState({ tab }, () => {
      // What the other tab held must not stand under this one, should its orders fail to come.
      this.dispatch({ type: 'init' })
      if (!this.isRefund) this.load(1)
    })
    // Runs outside that callback, so it takes the status from the argument; this.state.tab may
    // still be the old one here.
    trackOrderTab(resourceOrderTabs[tab]?.status ?? '')
  }

  openOrder({ ID }: ResourceOrder) {
    this.goTo(`orderDetails/${ID}`)
    setEventWithLabel(TrackingEvents.myOrderDetailView)
  }

  cancelOrder({ ID }: ResourceOrder) {
    // The model calls this only if the server accepted the cancellation. The list is then loaded
    // from page 1, so the order shows its new state.
    const callBack = () => toast.success('您的订单已取消成功，欢迎再次预订。', 1, () => this.load(1))
    callModal('确认取消订单？', () => this.dispatch({ type: 'cancelOrder', params: { id: ID }, callBack }))
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="搜索订单" onClick={() => this.goTo('orderSearch')} />
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={resourceOrderTabs} index={this.state.tab} stretch={false} onChange={tab => this.openTab(tab)} />
      </>
    )
  }

  /**
   * At most one button is shown. The two rules ask for different order states, so their order here
   * doesn't decide between them.
   */
  renderAction(order: ResourceOrder) {
    if (canEvaluate(order)) {
      return (
        <Button color="primary" fill="outline" size="small" onClick={() => this.goTo(evaluatePath(order))}>
          去评价
        </Button>
      )
    }
    // Without a NoResponCancelTime on the order the rule says no, and the button stays away.
    if (canCancelFree(order, order.NoResponCancelTime)) {
      return (
        <Button size="small" onClick={() => this.cancelOrder(order)}>
          取消订单
        </Button>
      )
    }
    return undefined
  }

  override renderItemsContent(order: ResourceOrder) {
    return (
      <OrderCard
        order={order}
        originalPrice
        status={<OrderStatusTag order={order} />}
        action={this.renderAction(order)}
        onOpen={() => this.openOrder(order)}
      />
    )
  }

  override renderBody() {
    return this.isRefund ? this.renderEmbeddedView(RefundOrderListPage, {}) : this.getListView()
  }
}

export default template(MyOrderPage, 'myorder')
