import { FootBar } from '@/components/bar/FootBar'
import { isPositionType, isRoomType } from '@/components/resource/kinds'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  callModal,
  formatDate,
  ListPlaceholder,
  NoData,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
  type ActionFor,
  type TrackingEvent,
} from '@/corekit'
import type { OrderOperation, ResourceOrder } from '@/services/resource'
import { evaluatePath } from '../evaluatePath'
import { closing, orderActions, type OrderAction } from '../orderRules'
import { ResourceOrderStatus } from '../orderStatus'
import { OrderStatusTag } from '../OrderStatusTag'
import { isUnpaid } from '../pay/paid'
import PayWaySheet from '../pay/PayWaySheet'
import './myorderdetail.model'
import { BookingSection, OrderHead, RecordSections } from './OrderSections'
import { SettlementSections } from './SettlementSections'
import { UnpaidSection } from './UnpaidCountdown'

/** From an order beneath the result of its payment: that result, the form, the slots and the order. */
const STEPS_OUT_OF_BOOKING = 4

/** A phone that has just woken up may still be without its network. */
const NEXT_TRY = 3000

/** An order with all that can be done about it. */
class OrderDetailPage extends ViewComponent.Base<'myorderdetail', 'user'> {
  override headerContent = '我的订单详情'
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  /** Whether the ways of paying are shown. */
  override state = { isPaying: false }
  private id = ''
  /** Whether the time to pay is over: the order is closed as soon as nothing speaks against it any more. */
  private hasRunOut = false
  private closeQuestion: (() => void) | undefined

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.invoiceOrderView)
    this.id = this.recordID(this.props.match.params.detailid)
    this.refreshData()
  }

  override refresh() {
    this.refreshData()
  }

  override onReturn() {
    this.refresh()
    if (this.hasRunOut) this.timeDownOver()
  }

  refreshData() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
    this.dispatch({ type: 'user/getCurrentUser' })
  }

  /** The order's time to pay has ended. Nothing happens while a way of paying is chosen, or beneath another page. */
  timeDownOver() {
    this.hasRunOut = true
    const mustWait = () => this.state.isPaying || !this.isInFront
    if (mustWait()) return
    const callBack = () => {
      this.hasRunOut = false
      // Neither the question nor the sheet has an order left to act on.
      this.closeQuestion?.()
      this.setState({ isPaying: false })
      toast.success('您的订单已自动取消成功，欢迎再次预订。', 1, () => this.leave())
    }
    const fail = () => void setTimeout(() => this.timeDownOver(), NEXT_TRY)
    this.dispatch({ type: 'closeUnpaidAction', ID: this.id, mustWait, callBack, fail })
  }

  /** After the order has been cancelled. */
  leave() {
    const isBeneathResult = /resourceSubmitSucceed|resourcePaySucceed/.test(this.props.match.url)
    this.goBack(isBeneathResult ? STEPS_OUT_OF_BOOKING : 1)
  }

  /** Closes an unpaid order, or asks for the money of a paid one. */
  refuse(order: ResourceOrder) {
    const params: OrderOperation = isUnpaid(order)
      ? closing(order.ID)
      : { OrderID: order.ID, Summary: '', OrderStatus: 'Unrefunded', Operate: '待退款' }
    const event = isUnpaid(order) ? TrackingEvents.cancelOrderPendingPayment : undefined
    this.confirm({ type: 'orderOperateAction', params, callBack: this.cancelled(event) })
  }

  cancel({ ID }: ResourceOrder) {
    const callBack = this.cancelled(TrackingEvents.cancelPendingOrder)
    this.confirm({ type: 'cancelOrder', params: { id: ID }, callBack })
  }

  cancelled(event?: TrackingEvent) {
    return () => {
      toast.success('您的订单已取消成功，欢迎再次预订。', 1, () => this.leave())
      if (event) setEventWithLabel(event)
    }
  }

  confirm(action: ActionFor<'myorderdetail'>) {
    // What the server refuses, the order as it is now may explain.
    const send = () => this.dispatch(action).then(undefined, () => this.refresh())
    this.closeQuestion = callModal('确认取消订单？', send)
  }

  goOrderPage({ ResourceID, ResourceType, DayPriceType }: ResourceOrder) {
    if (isRoomType(ResourceType)) this.goTo(`orderRoom/${ResourceID}/${ResourceType}`)
    else {
      const today = formatDate(new Date(), 'yyyy/MM/dd')
      const days = `startDate=${encodeURIComponent(`${today} 00:00:00`)}&endDate=${encodeURIComponent(`${today} 23:59:00`)}`
      this.goTo(`orderPosition/${ResourceID}/${ResourceType}/${DayPriceType}?${days}`)
    }
    setEventWithLabel(TrackingEvents.reorderCancelled)
  }

  override hasContent() {
    return this.props.state.order !== undefined
  }

  override renderBody() {
    const { order, payUntil, ...records } = this.props.state
    if (order === undefined) return <ListPlaceholder />
    if (!order) return <NoData text="该订单不存在" />
    return (
      <>
        <OrderHead order={order} person={this.props.user.RealName} status={<OrderStatusTag order={order} />} />
        <UnpaidSection
          order={order}
          until={payUntil}
          isRunning={this.isInFront}
          timeDownOver={() => this.timeDownOver()}
        />
        <BookingSection order={order} />
        <SettlementSections order={order} />
        <RecordSections order={order} records={records} />
        {this.renderPayment(order)}
      </>
    )
  }

  renderPayment(order: ResourceOrder) {
    return this.renderEmbeddedView(PayWaySheet, {
      order: this.state.isPaying ? order : undefined,
      discountAmount: order.DiscountAmount,
      close: () =>
        this.setState({ isPaying: false }, () => {
          if (this.hasRunOut) this.timeDownOver()
        }),
      refresh: () => this.refreshData(),
    })
  }

  renderAction(action: OrderAction, order: ResourceOrder) {
    switch (action) {
      case 'close':
        return this.renderButton('取消订单', () => this.refuse(order), false)
      case 'cancel':
        return this.renderButton('取消订单', () => this.cancel(order))
      case 'pay':
        return this.renderButton('去付款', () => this.setState({ isPaying: true }))
      case 'evaluate':
        return this.renderButton('评价', () => this.goTo(evaluatePath(order)))
      case 'reorder': {
        const isCancelled = order.OrderStatus === ResourceOrderStatus.CANCEL
        return this.renderButton(isCancelled ? '重新预订' : '再次预订', () => this.goOrderPage(order))
      }
    }
  }

  renderButton(text: string, onClick: () => void, isPrimary = true) {
    return (
      <Button key={text} size="large" color={isPrimary ? 'primary' : 'default'} onClick={onClick}>
        {text}
      </Button>
    )
  }

  override renderFooter() {
    const { order, resourceConfigure } = this.props.state
    if (!order?.StartDate) return null
    const actions = orderActions(order, resourceConfigure?.NoResponCancelTime).filter(
      // Parking spaces aren't booked here.
      action => action !== 'reorder' || isRoomType(order.ResourceType) || isPositionType(order.ResourceType),
    )
    if (!actions.length) return null
    return <FootBar>{actions.map(action => this.renderAction(action, order))}</FootBar>
  }
}

export default template(OrderDetailPage, 'myorderdetail', 'user')
