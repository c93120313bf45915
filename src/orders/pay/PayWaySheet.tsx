import { Icon } from '@/components/icon/Icon'
import { Popup, template, toast, ViewComponent, type PayWay } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import './orderPayback.model'
import { isUnpaid } from './paid'
import './pay-way-sheet.css'
import { payWayOptions } from './payWays'

interface PayWaySheetProps {
  /** The sheet is open while there is an order to pay. */
  order: ResourceOrder | undefined
  /** Takes the order away again: the phone takes its money, or the sheet was left. */
  close: () => void
  /** Reads the order anew. */
  refresh: () => void
  /** Leaving the sheet without a choice opens the page of the submitted order. */
  opensSubmitted?: boolean
  /** What the payment names as the order's discount. */
  discountAmount?: number
  /** Shows the page that follows, in place of opening it above this one. */
  open?: (route: string) => void
}

/** Asks how an order is to be paid, pays it, and opens the page that tells the outcome. */
class PayWaySheet extends ViewComponent.Base<'orderPayback', never, PayWaySheetProps> {
  override state: { shown?: ResourceOrder } = {}

  /** The closing sheet still shows its order. */
  static getDerivedStateFromProps({ order }: PayWaySheetProps) {
    return order ? { shown: order } : null
  }

  override componentDidUpdate() {
    const { order, close } = this.props
    if (!order || isUnpaid(order)) return
    // Paid meanwhile: the page of the order says so, or the one that has opened above says more.
    if (this.isInFront) this.leave()
    else close()
  }

  open(route: string) {
    const { open } = this.props
    if (open) open(route)
    else this.goTo(route)
  }

  /** The order may have been paid or closed elsewhere since the page has read it. */
  pay(payway: PayWay) {
    const { order } = this.props
    // A second tap comes while the first one waits.
    if (!order || toast.isLoading) return
    toast.loading('提交中...')
    this.dispatch({ type: 'readOrder', ID: order.ID, callBack: now => this.askPhone(payway, now) })
  }

  private askPhone(payway: PayWay, now: ResourceOrder | undefined) {
    const { order, discountAmount, close, refresh } = this.props
    // Left meanwhile.
    if (!order || !this.isInFront) return
    if (!now || !isUnpaid(now) || now.TotalAmount !== order.TotalAmount) {
      toast.info('订单状态已变更')
      refresh()
      return
    }
    close()
    const open = (route: string) => this.open(route)
    this.dispatch({ type: 'apppay', payway, order: now, discountAmount, paysuccess: open, payerr: open })
  }

  leave() {
    const { order, opensSubmitted, close } = this.props
    if (!order) return
    close()
    if (opensSubmitted) this.open(`resourceSubmitSucceed/${order.ID}/submit`)
  }

  override renderBody() {
    const { order } = this.props
    return (
      <Popup open={order !== undefined && isUnpaid(order)} onClose={() => this.leave()} className="pay-sheet">
        <h2>
          支付金额<strong>￥{this.state.shown?.TotalAmount}</strong>
        </h2>
        <p>请选择您的支付方式</p>
        <div className="pay-sheet-ways">
          {payWayOptions.map(({ title, icon, payway }) => (
            <button key={icon} type="button" onClick={() => this.pay(payway)}>
              <Icon name={icon} size={36} />
              {title}
            </button>
          ))}
        </div>
        <button type="button" className="pay-sheet-cancel" onClick={() => this.leave()}>
          取消
        </button>
      </Popup>
    )
  }
}

export default template(PayWaySheet, 'orderPayback')
