/*
 * Shows the form that books a position and takes it from the chosen days to payment. The model
 * holds the fields, the resource and the placed order, while the page keeps only whether the
 * payment sheet is open. Count, total, amount due and request are getters, worked out anew from
 * the model's state at each reading, so they can't fall behind the fields. Submitting checks the
 * form, hands the request to the model and gets the order back through afterOrder, which calls
 * showPayActionSheet.
 */
import { List } from 'antd-mobile'
import { resourceTypeName } from '@/components/resource/kinds'
import {
  Button,
  DatePicker,
  formatDate,
  InputRow,
  ListPlaceholder,
  NoData,
  Row,
  template,
  toast,
  ViewComponent,
  type StateOf,
} from '@/corekit'
import { givingWay } from '@/orders/pay/orderPayback.model'
import { InvoiceBlock, PayWaySheet } from '@/orders/routes'
import type { Resource, ResourceOrder } from '@/services/resource'
import { currentPark } from '@/session/park'
import { BookerForm } from '../BookerForm'
import DiscountBlock from '../discounts/DiscountBlock'
import { discountFields, discountsOf } from '../discounts/discounts'
import { afterOrder, whileOrdering } from '../orderForm'
import { RemarkForm } from '../RemarkForm'
import { firstEnd } from '../rules/dayWindow'
import { checkPosition, countOf, positionOrder } from '../rules/positionOrder'
import { hasCount, positionTotal, unitPrice } from '../rules/positionPrice'
import '../booking.css'
import './position-order.css'
import './positionorder.model'

interface PositionOrderProps {
  /** Whether coupons and points can pay a part. */
  discounts: boolean
}

type FormState = StateOf<'positionorder'>

/** Books work stations or an advertising space: how many, for which days, for whom. */
class PositionOrderPage extends ViewComponent.Base<'positionorder', never, PositionOrderProps> {
  override headerContent = () => `${resourceTypeName(this.kind)}预订`
  override needsSignIn = 'at once' as const
  override barShadow = 'theme-white' as const
  /** Whether the ways of paying for the order are shown. */
  override state = { isPaying: false }
  /** Opened from an order, which lies beneath. */
  private readonly isReorder = this.getSearchParam('startDate') !== undefined

  /**
   * The price type in the address serves only to open the first days; the model corrects the end
   * once the resource has told its own type.
   */
  override componentDidMount() {
    this.dispatch({ type: 'initPage', data: this.booked, dayPriceType: Number(this.props.match.params.dayPriceType) })
  }

  /**
   * This happens when the first resource arrives, not at each change of days: the model keeps a
   * resource once it has one, with FreeItems 0 if it can't be had in the new days.
   */
  override componentDidUpdate(before: { state: FormState }) {
    // The points are those in the park of the resource.
    if (!before.state.detail && this.props.state.detail) this.refresh()
  }

  /** Points may have been spent, or turned out to be too few. */
  override refresh() {
    // The request is passed as a function, so it is built when the effect calls it and not when
    // the action is sent.
    if (this.props.discounts) this.dispatch({ type: 'initDiscounts', request: () => this.request })
  }

  get kind() {
    return this.props.match.params.resourceType ?? ''
  }

  get booked() {
    return { detailid: this.props.match.params.detailid ?? '', resourceType: this.kind }
  }

  /**
   * The field holds text: "12" counts as 12, an untouched or emptied field as 0. Kinds without a
   * count book exactly 1.
   */
  get count() {
    return hasCount(this.kind) ? Number(this.props.state.num ?? 0) : 1
  }

  get total() {
    const { detail, startDate: start, endDate: end } = this.props.state
    return positionTotal(detail ?? undefined, { start, end, count: this.count })
  }

  /**
   * The amount shown to people. Discounts are worked out from `total`, so `total` has to stay the
   * price before them.
   */
  get due() {
    return this.props.discounts ? discountsOf(this.kind, this.total, this.props.state).due : this.total
  }

  /**
   * Null counts as content too, because renderBody has a message for it; only undefined means that
   * nothing has come yet.
   */
  protected override hasContent() {
    return this.props.state.detail !== undefined
  }

  /**
   * Comparing the strings follows the calendar because the days are "yyyy-MM-dd": "2030-09-30"
   * comes before "2030-10-01". Equal days pass, as a booking may last one day.
   */
  chooseDays(startDate: string, endDate: string) {
    if (startDate > endDate) return toast.fail('开始时间不能大于结束时间')
    this.dispatch({ type: 'chooseDays', data: this.booked, startDate, endDate })
  }

  /** How many can be had in the chosen days, with those of the form's own order; absent while nobody knows. */
  get freeItems() {
    // chooseDays clears resourceStatus first, so this is undefined until the answer for the new
    // days is in. With FreeItems 3 and 2 counted for the form's own order, it gives 5.
    const { detail, resourceStatus, placed } = this.props.state
    return resourceStatus && (detail?.FreeItems ?? 0) + countOf(resourceStatus, givingWay(placed)?.order)
  }

  /**
   * The order of the spreads matters: the resource, days, count and remark named here override
   * what the state holds. placeOrder recognises a repeated order by the JSON text of this request,
   * so a value that differs at each reading, such as a time stamp, would make every try look new.
   */
  get request() {
    const { state, discounts } = this.props
    const { count, kind, total } = this
    const { startDate = '', endDate = '', orderRemark: remark } = state
    const resource = { resourceID: this.booked.detailid, parkID: currentPark().ParkID ?? null }
    return {
      ...positionOrder({ ...state, ...resource, startDate, endDate, count, remark }),
      ...(discounts && discountFields(kind, total, state)),
    }
  }

  /**
   * Nothing is sent while checkPosition finds something wrong. The returned promise ends with the
   * order or after 30 seconds, whichever comes first, so the button doesn't wait forever.
   */
  submit() {
    const { count, freeItems, request } = this
    const wrong = checkPosition({ ...this.props.state, count, freeItems })
    if (wrong.length) return toast.fail(wrong.join(), 1)
    const data = this.booked
    return whileOrdering(this.dispatch({ type: 'positionSubmitAction', data, request, callback: afterOrder(this) }))
  }

  /**
   * An amount of 0 needs no payment, so the page goes back, by two steps if the form was opened
   * from an order, to pass that one too. Otherwise the payment sheet opens only for the latest
   * order and while this page is in front; in other cases a toast asks people to pay.
   */
  showPayActionSheet({ TotalAmount }: ResourceOrder, isLatest: boolean) {
    if (!TotalAmount) {
      toast.success('您的订单已提交成功，请耐心等待后台审核~', 2, () => this.goBack(this.isReorder ? 2 : 1))
    } else if (isLatest && this.isInFront) this.setState({ isPaying: true })
    // Who has left the form before the answer would only find fewer of them free.
    else toast.info('您的订单已提交成功，请尽快前往支付')
  }

  /**
   * An undefined resource is still loading, and null can't be booked. The fields are inert while
   * an order is under way, so they keep matching the request that was sent.
   */
  override renderBody() {
    const { state, discounts } = this.props
    const { detail } = state
    if (detail === undefined) return <ListPlaceholder />
    if (!detail) return <NoData text="该资源暂不可预订" />
    const change = (data: Partial<FormState>) => this.input(data)
    return (
      <div inert={state.isOrdering}>
        <section className="card booking-card position-head">
          <h2 className="detail-title">{detail.RoomName}</h2>
          <strong>{unitPrice(detail)}</strong>
        </section>
        {this.renderBooking(detail)}
        <RemarkForm header="备注信息" value={state.orderRemark} onChange={orderRemark => change({ orderRemark })} />
        {detail.DayPrice ? this.renderEmbeddedView(InvoiceBlock, { choice: state, onChange: change }) : null}
        {discounts &&
          this.total > 0 &&
          this.renderEmbeddedView(DiscountBlock, {
            kind: this.kind,
            total: this.total,
            request: this.request,
            choice: state,
            onChange: change,
            // Loads the discounts again, with the request as it is by then.
            onRetry: () => this.refresh(),
          })}
        <BookerForm booker={state} onChange={change} hint="（必填）" />
        {this.renderEmbeddedView(PayWaySheet, {
          order: this.state.isPaying ? state.placed?.order : undefined,
          // Closing only hides the sheet: the placed order stays in the model, where the next
          // submit finds it.
          close: () => this.setState({ isPaying: false }),
          // Replaces the order in `placed`, from which this sheet gets its own.
          refresh: () => this.dispatch({ type: 'readPlaced' }),
          opensSubmitted: true,
        })}
      </div>
    )
  }

  /**
   * A new first day also resets the last one to the earliest that the price type allows, since the
   * old end might lie before it. A new last day leaves the first as it is.
   */
  renderBooking({ FreeItems = 0, DayPriceType }: Resource) {
    const { num, startDate = '', endDate = '' } = this.props.state
    const first = firstEnd(startDate, DayPriceType)
    return (
      <List mode="card" header="预订信息">
        {hasCount(this.kind) && (
          <InputRow
            label="预订个数"
            type="digits"
            placeholder={`${this.freeItems ?? FreeItems}个可被预订（必填）`}
            value={num}
            onChange={num => this.input({ num })}
          />
        )}
        <DatePicker
          title="开始日期"
          min={new Date()}
          value={startDate}
          onOk={day => this.chooseDays(formatDate(day), firstEnd(day, DayPriceType))}
        >
          {trigger => <Row label="开始日期" placeholder="请选择开始日期" {...trigger} />}
        </DatePicker>
        <DatePicker
          title="结束日期"
          min={first}
          value={endDate}
          onOk={day => this.chooseDays(startDate, formatDate(day))}
        >
          {trigger => <Row label="结束日期" placeholder="请选择结束日期" {...trigger} />}
        </DatePicker>
        <Row label="总计金额：" extra={<strong className="position-total">¥{this.due}</strong>} />
      </List>
    )
  }

  /**
   * Without a resource, whether loading or not bookable, there is nothing to submit.
   */
  override renderFooter() {
    if (!this.props.state.detail) return null
    return (
      <div className="booking-bar">
        <Button
          block
          color="primary"
          size="large"
          busyText="提交中..."
          disabled={!this.props.state.isFilledIn}
          onClick={() => this.submit()}
        >
          确认
        </Button>
      </div>
    )
  }
}

export default template(PositionOrderPage, 'positionorder')
