/*
 * Shows one order with its records and the state of its refund, and offers in the footer the step
 * that fits its status. Mounting keeps the ID from the address and dispatches initPage; body and
 * footer are drawn from the model's state. A tap on the step asks for confirmation before take
 * sends its effect.
 */
import { FootBar } from '@/components/bar/FootBar'
import { Button, ListPlaceholder, NoData, template, toast, ViewComponent } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { BookingSection, OrderHead, RecordSections } from '../detail/OrderSections'
import { UnpaidSection } from '../detail/UnpaidCountdown'
import { renderResourceRefundStatus } from '../orderStatus'
import './myorderrefundorderdetail.model'
import { askForStep, refundStepOf, type RefundStep } from './refundSteps'

/** An order and how far its refund has come. */
class RefundOrderDetailPage extends ViewComponent.Base<'myorderrefundorderdetail'> {
  override headerContent = '我的订单详情'
  override needsSignIn = true
  private id = ''

  override componentDidMount() {
    // Has to come before refreshData, which sends this ID.
    this.id = this.recordID(this.props.match.params.detailid)
    this.refreshData()
  }

  override refresh() {
    this.refreshData()
  }

  refreshData() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
  }

  take(step: RefundStep, { ID }: ResourceOrder) {
    // Success leads back a page once the toast is over; a refusal reads the order again, so that
    // the footer offers what its status allows now.
    const callback = (isDone: boolean) => {
      if (isDone) toast.success(step.doneInDetail ?? step.done, 1, () => this.goBack())
      else this.refreshData()
    }
    // When the service call throws, the callback isn't reached; a rejected dispatch ends in a
    // refresh here.
    return this.dispatch({ type: step.effect, orderID: ID, callback }).then(undefined, () => this.refresh())
  }

  override hasContent() {
    // An order of null counts as content, since renderBody has a text for it; only undefined means
    // that nothing has been read yet.
    return this.props.state.order !== undefined
  }

  override renderBody() {
    // Whatever else the state holds goes to RecordSections as records, including a field added
    // later.
    const { order, payUntil, ...records } = this.props.state
    if (order === undefined) return <ListPlaceholder />
    if (!order) return <NoData text="该订单不存在" />
    return (
      <>
        <OrderHead order={order} person={order.ContactPerson} status={renderResourceRefundStatus(order.OrderStatus)} />
        <UnpaidSection
          order={order}
          until={payUntil}
          isRunning={this.isInFront}
          timeDownOver={() => this.refreshData()}
        />
        <BookingSection order={order} />
        <RecordSections order={order} records={records} />
      </>
    )
  }

  override renderFooter() {
    const { order } = this.props.state
    // Only the statuses 10, 64 and 138 have a step; with another one, or without a StartDate,
    // there is no footer.
    const step = order?.StartDate && refundStepOf(order)
    if (!step) return null
    return (
      <FootBar>
        <Button color="primary" size="large" onClick={() => askForStep(step, order, () => this.take(step, order))}>
          {step.text}
        </Button>
      </FootBar>
    )
  }
}

export default template(RefundOrderDetailPage, 'myorderrefundorderdetail')
