/*
 * Shows the cost of the chosen half hours and services, collects booker, invoice and remark, and
 * places the order. The figures are getters that build on each other, from segments to total to
 * due and request, and are worked out afresh from the model's state at each read. Submitting
 * checks the input first and then dispatches the request; what follows depends on the amount the
 * placed order still asks for.
 */
import { PriceTable } from '@/components/priceTable/PriceTable'
import { resourceTypeName } from '@/components/resource/kinds'
import { Button, formatDate, template, toast, ViewComponent, type StateOf } from '@/corekit'
import { InvoiceBlock, PayWaySheet } from '@/orders/routes'
import type { ResourceOrder } from '@/services/resource'
import { currentPark } from '@/session/park'
import { BookerForm } from '../BookerForm'
import DiscountBlock from '../discounts/DiscountBlock'
import { discountFields, discountsOf } from '../discounts/discounts'
import { afterOrder, whileOrdering } from '../orderForm'
import { RemarkForm } from '../RemarkForm'
import { checkBooker, roomOrder } from '../rules/order'
import * as prices from '../rules/prices'
import '../booking.css'
import './room-order-form.css'
import './roomorder.model'

/**
 * Two decimals in all cases: 12.5 gives "¥12.50" and 0 gives "¥0.00", which is why roomMoney
 * treats 0 apart.
 */
const money = (price: number) => `¥${price.toFixed(2)}`
/** A room that costs nothing has a plain 0. */
const roomMoney = (price: number) => (price ? money(price) : '¥0')

/**
 * This one flag decides in four places: whether discounts are loaded, whether they lower the
 * amount due, whether they go into the request and whether their block is drawn.
 */
interface RoomOrderFormProps {
  /** Whether coupons and points can pay a part. */
  discounts: boolean
}

/** The last step of a booking: what it costs, who books and who pays. It works on the state of the slot page beneath. */
class RoomOrderFormPage extends ViewComponent.Base<'roomorder', never, RoomOrderFormProps> {
  static override readonly isFurtherStep = true
  override headerContent = () => `${resourceTypeName(this.kind)}预订`
  override needsSignIn = 'at once' as const
  /** Whether the ways of paying for the order are shown. */
  override state = { isPaying: false }

  override componentDidMount() {
    this.dispatch({ type: 'initPageDetail' })
    this.refresh()
  }

  /** The state stays with the slots beneath, but the next order starts without coupons. */
  override componentWillUnmount() {
    this.input({ couponSelect: null })
  }

  /** Points may have been spent, or turned out to be too few. */
  override refresh() {
    // The request is passed as a function, so the effect reads it as it is when called and not as
    // it was at dispatch.
    if (this.props.discounts) this.dispatch({ type: 'initDiscounts', request: () => this.request })
  }

  get id() {
    return this.props.match.params.detailid ?? ''
  }

  get kind() {
    return this.props.match.params.resourceType ?? ''
  }

  /** The parts of the booking by price period. */
  get segments() {
    const { roomdetail, startDate, startTime, endTime } = this.props.state
    // With either end missing there are no parts, so the price table has no rows.
    if (!startTime || !endTime) return []
    return prices.getMeetingItems(roomdetail?.TimePrice, { start: startTime, end: endTime }, formatDate(startDate))
  }

  get total() {
    // Covers the room and its services; discounts come off only in due.
    return prices.getTotalPrice(this.segments, this.props.state.roomdetail?.Device)
  }

  get due() {
    return this.props.discounts ? discountsOf(this.kind, this.total, this.props.state).due : this.total
  }

  get request() {
    const { state, discounts } = this.props
    const { startDate, startTime, endTime, roomdetail, orderRemark: remark } = state
    // The discount block reads the request during rendering, so missing times must not break it.
    // They become empty texts here, and submit refuses to send without a start time.
    const range = { start: startTime ?? '', end: endTime ?? '' }
    const room = { resourceID: this.id, parkID: currentPark().ParkID ?? null, devices: roomdetail?.Device }
    // Later spreads win: the room, day, range and remark replace fields of the same name in the
    // state, and the discount fields come last. If discounts is false, nothing is spread.
    return {
      ...roomOrder({ ...state, ...room, day: formatDate(startDate, 'yyyy/MM/dd'), range, remark }),
      ...(discounts && discountFields(this.kind, this.total, state)),
    }
  }

  /**
   * Complaints about the booker come first, joined by commas into a single toast, then a missing
   * start time. Nothing is dispatched until both checks have passed.
   */
  submit() {
    const { request } = this
    const { state } = this.props
    const wrong = checkBooker(state)
    if (wrong.length) return toast.fail(wrong.join(), 1)
    if (!state.startTime) return toast.fail('请选择预订时间', 1)
    return whileOrdering(this.dispatch({ type: 'roomSubmitAction', request, successcallback: afterOrder(this) }))
  }

  /**
   * Decides by what is left to pay. With a total of 100 and a due of 0, due is below total, so an
   * order amount of 0 means it is paid. With a total of 0 both are equal, and the message speaks
   * of approval instead. An order with money owing opens the ways of paying only if it is the
   * latest and this page is in front.
   */
  showPayActionSheet({ TotalAmount }: ResourceOrder, isLatest: boolean) {
    if (!TotalAmount) {
      // What coupons and points have paid needs nobody's approval.
      const isPaid = this.due < this.total
      // Two steps back, because the slot page lies beneath this one.
      toast.success(isPaid ? '提交成功!' : '提交成功，管理员将尽快为您审核~', 1, () => this.goBack(2))
    } else if (isLatest && this.isInFront) this.setState({ isPaying: true })
    // Who has left the form before the answer would only find the half hours taken.
    else toast.info('您的订单已提交成功，请尽快前往支付')
  }

  override renderBody() {
    const { state } = this.props
    // Writes into the model's state, not the component's, so what is typed here outlives this
    // page.
    const change = (data: Partial<StateOf<'roomorder'>>) => this.input(data)
    // The whole form is inert while an order is being placed, so the input can't drift away from
    // the request already sent. Invoice and discounts appear only if there is something to pay.
    return (
      <div inert={state.isOrdering}>
        {this.renderRoom()}
        {this.renderServices()}
        <RemarkForm header="备注留言" value={state.orderRemark} onChange={orderRemark => change({ orderRemark })} />
        {this.total > 0 && this.renderEmbeddedView(InvoiceBlock, { choice: state, onChange: change })}
        {this.props.discounts &&
          this.total > 0 &&
          this.renderEmbeddedView(DiscountBlock, {
            kind: this.kind,
            total: this.total,
            request: this.request,
            choice: state,
            onChange: change,
            onRetry: () => this.refresh(),
          })}
        <BookerForm booker={state} onChange={change} />
        {this.renderEmbeddedView(PayWaySheet, {
          order: this.state.isPaying ? state.placed?.order : undefined,
          // Only hides the sheet; the placed order stays in the model.
          close: () => this.setState({ isPaying: false }),
          refresh: () => this.dispatch({ type: 'readPlaced' }),
          opensSubmitted: true,
        })}
      </div>
    )
  }

  renderRoom() {
    const { segments } = this
    // Summed from the same segments as the rows, so the total line fits them. One and a half hours
    // read "1.50小时".
    const { hours, price } = prices.sumOfSegments(segments)
    return (
      <section className="card booking-card">
        <h2 className="card-title">{resourceTypeName(this.kind)}结算</h2>
        <PriceTable
          heads={['时段', '时长', '总价']}
          rows={segments.map(part => [
            `${part.start}-${part.end}`,
            `${part.hours.toFixed(2)}小时`,
            roomMoney(part.price),
          ])}
          total={['总额', `${hours.toFixed(2)}小时`, roomMoney(price)]}
        />
      </section>
    )
  }

  renderServices() {
    const { Device } = this.props.state.roomdetail ?? {}
    const chosen = prices.chosenDevices(Device)
    // Services with nothing chosen would only add an empty card. A row costs count times price: 2
    // at 15 give "¥30.00".
    if (!chosen.length) return null
    return (
      <section className="card booking-card">
        <h2 className="card-title">可选服务结算</h2>
        <PriceTable
          heads={['名称', '数量', '总价']}
          rows={chosen.map(({ DeviceName, selecCount, Price }) => [DeviceName, selecCount, money(selecCount * Price)])}
          total={['总额', prices.getSelecConfigureCount(Device), money(prices.getSelecConfigurePrice(Device))]}
        />
      </section>
    )
  }

  /**
   * Shows the amount after discounts, and "¥0" until the room has been read.
   */
  override renderFooter() {
    return (
      <div className="booking-bar">
        <span className="order-total">
          合计：<strong>{this.props.state.roomdetail ? money(this.due) : '¥0'}</strong>
        </span>
        <Button
          color="primary"
          size="large"
          busyText="提交中..."
          // Also for whoever has left the form and come back.
          loading={this.props.state.isOrdering}
          disabled={!this.props.state.isFilledIn}
          onClick={() => this.submit()}
        >
          提交订单
        </Button>
      </div>
    )
  }
}

/**
 * Shares the model 'roomorder' with the slot page, which is how the chosen range and services get
 * here.
 */
export default template(RoomOrderFormPage, 'roomorder')
