/*
 * Tells that a payment came through and shows the amount, the booked span and the way of paying.
 * The inherited mount hook calls load, which reads the order into the orderPayback state and,
 * where the address names no channel, asks for that as well. Both answers arrive on their own, so
 * the heading stands without the order, and the rows follow once it is there.
 */
import { List } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { isPositionType } from '@/components/resource/kinds'
import { Button, formatDate, Marquee, Row, template } from '@/corekit'
import type { ResourceOrder } from '@/services/resource'
import { PayResultPage } from './PayResultPage'
import { payWayName } from './payWays'

/** The span of an order: days where something is booked by the day, else points in time. */
function span({ ResourceType, StartDate, EndDate }: ResourceOrder): string {
  const pattern = isPositionType(ResourceType) ? 'yyyy/MM/dd' : 'yyyy/MM/dd hh:mm:ss'
  return `${formatDate(StartDate, pattern)}-${formatDate(EndDate, pattern)}`
}

/** An order that has been paid. */
class PaySuccessPage extends PayResultPage {
  /** Missing where a new start of the app has lost the way here: then the server knows. */
  private readonly payWay = this.getSearchParam('payWay')

  override load() {
    super.load()
    // An answer without a payment leaves payWay undefined; renderOrder then drops that row for an
    // order with an amount.
    if (!this.payWay) this.dispatch({ type: 'getPayWay', id: this.id, fail: () => undefined })
  }

  override renderBody() {
    const { order } = this.props.state
    return (
      <>
        <section className="card pay-result">
          <Icon name="xuanzhong" color={1} size={64} />
          <h2 className="detail-title">支付成功</h2>
          {order && <strong>{order.TotalAmount}元</strong>}
        </section>
        {order ? this.renderOrder(order) : this.renderWithoutOrder()}
      </>
    )
  }

  private renderOrder(order: ResourceOrder) {
    // The address gives text and the state a number; payWayName converts either before it
    // compares. Without a channel, an order with a TotalAmount of 0 still gets the row, which then
    // reads 系统抵扣.
    const payWay = this.payWay ?? this.props.state.payWay
    return (
      <>
        <List mode="card">
          <Row label="支付信息" value={order.ResourceName} top>
            <Marquee>{span(order)}</Marquee>
          </Row>
          {(payWay || !order.TotalAmount) && <Row label="付款方式" value={payWayName(payWay)} />}
          <Row label="付款金额" value={`${order.TotalAmount}元`} />
          <Row label="积分信息" value="订单完成后，将获得10积分" />
        </List>
        <div className="pay-result-actions">
          <Button block color="primary" size="large" onClick={() => this.goTo(`orderDetails/${this.id}`)}>
            查看订单详情
          </Button>
        </div>
      </>
    )
  }
}

export default template(PaySuccessPage, 'orderPayback')
