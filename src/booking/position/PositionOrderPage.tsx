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
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
  type StateOf,
} from '@/corekit'
import { InvoiceBlock, PayWaySheet } from '@/orders/routes'
import type { Resource, ResourceOrder } from '@/services/resource'
import { BookerForm } from '../BookerForm'
import { bookingEvents } from '../bookingEvents'
import DiscountBlock from '../discounts/DiscountBlock'
import { discountFields, discountsOf } from '../discounts/discounts'
import { RemarkForm } from '../RemarkForm'
import { firstEnd } from '../rules/dayWindow'
import { checkPosition } from '../rules/positionOrder'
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
  /** The order that waits for its payment. */
  override state: { order?: ResourceOrder } = {}
  /** Opened from an order, which lies beneath. */
  private readonly isReorder = this.getSearchParam('startDate') !== undefined

  override componentDidMount() {
    this.dispatch({ type: 'initPage', data: this.booked, dayPriceType: Number(this.props.match.params.dayPriceType) })
    if (this.props.discounts) this.dispatch({ type: 'initDiscounts' })
  }

  /** Points may have been spent, or turned out to be too few. */
  override refresh() {
    if (this.props.discounts) this.dispatch({ type: 'initDiscounts' })
  }

  get kind() {
    return this.props.match.params.resourceType ?? ''
  }

  get booked() {
    return { detailid: this.props.match.params.detailid ?? '', resourceType: this.kind }
  }

  get count() {
    return hasCount(this.kind) ? Number(this.props.state.num ?? 0) : 1
  }

  get total() {
    const { detail, startDate: start, endDate: end } = this.props.state
    return positionTotal(detail ?? undefined, { start, end, count: this.count })
  }

  get due() {
    return this.props.discounts ? discountsOf(this.kind, this.total, this.props.state).due : this.total
  }

  protected override hasContent() {
    return this.props.state.detail !== undefined
  }

  chooseDays(startDate: string, endDate: string) {
    if (startDate > endDate) return toast.fail('开始时间不能大于结束时间')
    this.dispatch({ type: 'chooseDays', data: this.booked, startDate, endDate })
  }

  submit() {
    const { state, discounts } = this.props
    const { count, kind, total } = this
    const freeItems = state.resourceStatus && state.detail?.FreeItems
    const wrong = checkPosition({ ...state, count, freeItems })
    if (wrong.length) return toast.fail(wrong.join(), 1)
    return this.dispatch({
      type: 'positionSubmitAction',
      ...this.booked,
      count,
      discounts: discounts ? discountFields(kind, total, state) : {},
      fail: errmsg => toast.fail(errmsg),
      callback: order => {
        if (order.ID !== state.placed?.ID) setEventWithLabel(bookingEvents(kind).submit)
        this.showPayActionSheet(order)
      },
    })
  }

  showPayActionSheet(order: ResourceOrder) {
    if (!order.TotalAmount) {
      toast.success('您的订单已提交成功，请耐心等待后台审核~', 2, () => this.goBack(this.isReorder ? 2 : 1))
      return
    }
    this.setState({ order })
    // Who has left the form before the answer would only find fewer of them free.
    if (!this.isInFront) toast.info('您的订单已提交成功，请尽快前往支付')
  }

  override renderBody() {
    const { state, discounts } = this.props
    const { detail } = state
    if (detail === undefined) return <ListPlaceholder />
    if (!detail) return <NoData text="该资源暂不可预订" />
    const change = (data: Partial<FormState>) => this.input(data)
    return (
      <>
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
            choice: state,
            onChange: change,
            onRetry: () => this.dispatch({ type: 'initDiscounts' }),
          })}
        <BookerForm booker={state} onChange={change} hint="（必填）" />
        {this.renderEmbeddedView(PayWaySheet, {
          order: this.state.order,
          close: () => this.setState({ order: undefined }),
          opensSubmitted: true,
        })}
      </>
    )
  }

  renderBooking({ FreeItems = 0, DayPriceType }: Resource) {
    const { num, startDate = '', endDate = '' } = this.props.state
    const first = firstEnd(startDate, DayPriceType)
    return (
      <List mode="card" header="预订信息">
        {hasCount(this.kind) && (
          <InputRow
            label="预订个数"
            type="digits"
            placeholder={`${FreeItems}个可被预订（必填）`}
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

  override renderFooter() {
    if (!this.props.state.detail) return null
    return (
      <div className="booking-bar">
        <Button block color="primary" size="large" busyText="提交中..." onClick={() => this.submit()}>
          确认
        </Button>
      </div>
    )
  }
}

export default template(PositionOrderPage, 'positionorder')
