/*
 * Lists the signed-in person's orders that getOrdersAction fetches, each with its refund state
 * and, where its status has a next step, a button for it. The button goes through askForStep, and
 * only a confirmed step reaches take, which dispatches the effect named by the step. Either answer
 * of the server ends in loading page 1 again, so the cards and their buttons follow the new
 * statuses.
 */
import { TrackingEvents } from '@/components/tracking'
import { Button, ListComponent, setEventWithLabel, template, toast } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { OrderCard } from '../OrderCard'
import { renderResourceRefundStatus } from '../orderStatus'
import './myorderrefundorder.model'
import { askForStep, refundStepOf, type RefundStep } from './refundSteps'

/** Refunds: the last tab of the person's orders, or a page of its own. */
class RefundOrderListPage extends ListComponent.Base<'myorderrefundorder'> {
  override headerContent = '退款售后'
  override needsSignIn = true
  override NoDataText = '暂无可退款的订单'

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.refundafter)
  }

  override load(index: number, pages?: number) {
    return this.dispatch({ type: 'getOrdersAction', index, pages })
  }

  take(step: RefundStep, { ID }: ResourceOrder) {
    return this.dispatch({
      type: step.effect,
      orderID: ID,
      callback: isDone => {
        // A refusal reloads at once, without a toast, and isn't tracked.
        if (!isDone) return this.load(1)
        setEventWithLabel(step.event)
        // The reload waits for the end of the toast.
        return toast.success(step.done, 1, () => this.load(1))
      },
    })
  }

  override renderItemsContent(order: ResourceOrder) {
    // A status such as 4 has no step: action is then undefined and the card gets no button.
    const step = refundStepOf(order)
    return (
      <OrderCard
        order={order}
        status={renderResourceRefundStatus(order.OrderStatus)}
        action={
          step && (
            <Button
              color="primary"
              fill="outline"
              size="small"
              onClick={() => askForStep(step, order, () => this.take(step, order))}
            >
              {step.text}
            </Button>
          )
        }
        onOpen={() => this.goTo(`detail/${order.ID}/${order.RoomID}`)}
      />
    )
  }
}

export default template(RefundOrderListPage, 'myorderrefundorder')
