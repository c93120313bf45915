import { FootBar } from '@/components/bar/FootBar'
import { isPositionType, isRoomType } from '@/components/resource/kinds'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  callModal,
  formatDate,
  ListPlaceholder,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
  type ActionFor,
  type Location,
  type TrackingEvent,
} from '@/corekit'
import type { OrderOperation, ResourceOrder } from '@/services/resource'
import { evaluatePath } from '../evaluatePath'
import { closing, orderActions, type OrderAction } from '../orderRules'
import { renderResourceOrderStatus, ResourceOrderStatus } from '../orderStatus'
import PayWaySheet from '../pay/PayWaySheet'
import './myorderdetail.model'
import { BookingSection, OrderHead, RecordSections } from './OrderSections'
import { SettlementSections } from './SettlementSections'
import { UnpaidCountdown } from './UnpaidCountdown'

/** From an order beneath the result of its payment: that result, the form, the slots and the order. */
const STEPS_OUT_OF_BOOKING = 4

/** A phone that has just woken up may still be without its network. */
const NEXT_TRY = 3000

/** An order with all that can be done about it. */
class OrderDetailPage extends ViewComponent.Base<'myorderdetail', 'user'> {
  override headerContent = '我的订单详情'
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  /** The order while its ways of paying are shown. */
  override state: { toPay?: ResourceOrder } = {}
  private id = ''
  /**
   * While the phone takes a payment, the order must stay open; after one that succeeded as well, for the server may hear
   * of the money later than the person comes back.
   */
  private isPaying = false
  /** Whether the order is to be closed as soon as nothing speaks against it any more. */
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

  override onReturn({ pathname }: Location) {
    this.refresh()
    const above = pathname.slice(this.props.match.url.length)
    if (above.includes('/resourcePaySucceed/')) this.isPaying = true
    if (this.hasRunOut) this.timeDownOver()
  }

  refreshData() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
    this.dispatch({ type: 'user/getCurrentUser' })
  }

  /**
   * The order's time to pay has ended. What is being paid at this moment is left alone until that has ended too, and
   * beneath another page nothing happens.
   */
  timeDownOver() {
    const mustWait = () => {
      this.hasRunOut = this.isPaying || this.state.toPay !== undefined || !this.isInFront
      return this.hasRunOut
    }
    if (mustWait()) return
    const callBack = () => {
      // Neither the question nor the sheet has an order left to act on.
      this.closeQuestion?.()
      this.setState({ toPay: undefined })
      toast.success('您的订单已自动取消成功，欢迎再次预订。', 1, () => this.leave())
    }
    const fail = () => void setTimeout(() => this.timeDownOver(), NEXT_TRY)
    this.dispatch({ type: 'closeUnpaidAction', ID: this.id, mustWait, callBack, fail })
  }

  /** After the order has been cancelled. */
  leave() {
    // A step back from here would close the page above.
    if (!this.isInFront) return
    const isBeneathResult = /resourceSubmitSucceed|resourcePaySucceed/.test(this.props.match.url)
    this.goBack(isBeneathResult ? STEPS_OUT_OF_BOOKING : 1)
  }

  /** Closes an unpaid order, or asks for the money of a paid one. */
  refuse({ ID, OrderStatus }: ResourceOrder) {
    const isUnpaid = OrderStatus === ResourceOrderStatus.UNPAID
    const params: OrderOperation = isUnpaid
      ? closing(ID)
      : { OrderID: ID, Summary: '', OrderStatus: 'Unrefunded', Operate: '待退款' }
    const event = isUnpaid ? TrackingEvents.cancelOrderPendingPayment : undefined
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
    this.closeQuestion = callModal('确认取消订单？', () => {
      toast.loading('提交中...')
      // What the server refuses, the order as it is now may explain.
      this.dispatch(action).then(undefined, () => this.refreshData())
    })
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
    if (!order) return <ListPlaceholder />
    return (
      <>
        <OrderHead
          order={order}
          person={this.props.user.RealName}
          status={renderResourceOrderStatus(order.OrderStatus, order.CommentStatus)}
        />
        {order.OrderStatus === ResourceOrderStatus.UNPAID && (
          <UnpaidCountdown until={payUntil} isRunning={this.isInFront} timeDownOver={() => this.timeDownOver()} />
        )}
        <BookingSection order={order} />
        <SettlementSections order={order} />
        <RecordSections order={order} records={records} />
        {this.renderPayment(order)}
      </>
    )
  }

  renderPayment({ DiscountAmount }: ResourceOrder) {
    return this.renderEmbeddedView(PayWaySheet, {
      order: this.state.toPay,
      discountAmount: DiscountAmount,
      close: isPaying => {
        this.isPaying = isPaying
        this.setState({ toPay: undefined }, () => {
          if (this.hasRunOut) this.timeDownOver()
        })
      },
      open: route => {
        this.isPaying = false
        this.goTo(route)
      },
    })
  }

  renderAction(action: OrderAction, order: ResourceOrder) {
    switch (action) {
      case 'close':
        return this.renderButton('取消订单', () => this.refuse(order), false)
      case 'cancel':
        return this.renderButton('取消订单', () => this.cancel(order))
      case 'pay':
        return this.renderButton('去付款', () => this.setState({ toPay: order }))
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
