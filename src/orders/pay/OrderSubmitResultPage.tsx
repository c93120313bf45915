import { Icon } from '@/components/icon/Icon'
import { Button, history, template, toast } from '@/corekit'
import { ResourceOrderStatus } from '../orderStatus'
import { isUnpaid } from './paid'
import { PayResultPage } from './PayResultPage'
import PayWaySheet from './PayWaySheet'

/** An order that still waits for its payment: just submitted, or after a payment that failed. */
class OrderSubmitResultPage extends PayResultPage {
  override state = { isPaying: false }

  /** Back on this page, the order may have been paid or closed meanwhile. */
  override refresh() {
    this.load()
  }

  get isSubmitted() {
    return this.props.match.params.type === 'submit'
  }

  /** Whether the order still waits for its money. */
  get isUnpaid() {
    const { order } = this.props.state
    return !order?.TotalAmount || isUnpaid(order)
  }

  get isClosed() {
    return this.props.state.order?.OrderStatus === ResourceOrderStatus.CANCEL
  }

  /** What the phone calls a failure may have gone through all the same, or the order was closed meanwhile. */
  override componentDidUpdate() {
    if (this.isSubmitted || this.isUnpaid || !this.isInFront) return
    this.__goTo(this.isClosed ? `resourceSubmitSucceed/${this.id}/submit` : `resourcePaySucceed/${this.id}`)
  }

  showPayActionSheet() {
    if (this.props.state.order?.TotalAmount) this.setState({ isPaying: true })
    else toast.success('预定成功', 1, () => this.goBack(2))
  }

  /** What follows a failed payment takes its place, so that a step back doesn't show the failure again. */
  __goTo(route: string) {
    if (this.isSubmitted) {
      // The page of the submitted order is this one.
      if (!route.startsWith('resourceSubmitSucceed')) this.goTo(route)
      return
    }
    const payer = this.props.match.url.replace(/\/resourcePayErr\/[^/]+\/[^/]+$/, '')
    if (payer.endsWith(route)) this.goBack()
    else history.replace(`${payer}/${route}`)
  }

  override renderBody() {
    const { order } = this.props.state
    return (
      <>
        {this.isSubmitted ? this.renderSubmitted() : this.renderFailed()}
        {!order && this.renderWithoutOrder()}
        {this.renderEmbeddedView(PayWaySheet, {
          order: this.state.isPaying && this.isUnpaid ? order : undefined,
          close: () => this.setState({ isPaying: false }),
          refresh: () => this.refresh(),
          opensSubmitted: true,
          open: route => this.__goTo(route),
        })}
      </>
    )
  }

  private renderSubmitted() {
    return (
      <>
        <section className="card pay-result">
          <Icon {...(this.isClosed ? { name: 'cuo', color: 7 } : { name: 'newtime1', color: 1 })} size={64} />
          <h2 className="detail-title">{this.isClosed ? '订单已取消' : '提交成功'}</h2>
          {this.isUnpaid && <p>您的订单已提交成功，请尽快前往支付</p>}
        </section>
        <div className="pay-result-actions">
          {this.isUnpaid && this.renderPay('立即支付')}
          <Button block size="large" onClick={() => this.goTo(`orderDetails/${this.id}`)}>
            查看订单详情
          </Button>
        </div>
      </>
    )
  }

  private renderFailed() {
    return (
      <>
        <section className="card pay-result">
          <Icon name="cuo" color={7} size={64} />
          <h2 className="detail-title">支付失败</h2>
        </section>
        <div className="pay-result-actions">{this.renderPay('重新支付')}</div>
      </>
    )
  }

  private renderPay(text: string) {
    const canPay = this.props.state.order !== undefined && this.isUnpaid
    return (
      <Button block color="primary" size="large" disabled={!canPay} onClick={() => this.showPayActionSheet()}>
        {text}
      </Button>
    )
  }
}

export default template(OrderSubmitResultPage, 'orderPayback')
