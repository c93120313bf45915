/*
 * Shows what coupons and points take off an order and lets the user choose both. The block's own
 * state says just which of the two choosers is open; the choice itself lives with the parent,
 * arrives in `choice` and is changed through `onChange`. Each render works the figures out again
 * with `discountsOf`, so a new total, coupon or kind of points shows at once in the rows and in
 * the choosers.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isPositionType } from '@/components/resource/kinds'
import { Button, formatAmount, Popup, RadioRow, Row, template, ViewComponent, type Id } from '@/corekit'
import { CouponChoosePage } from '@/orders/coupon/routes'
import { sharing } from '@/orders/pay/orderPayback.model'
import type { ResourceOrderRequest } from '@/services/resource'
import { couponScene } from '../couponScene'
import { hasDeduction, IntegralType, type Deduction } from '../rules/deductions'
import { discountsOf, type DiscountChoice } from './discounts'

interface DiscountBlockProps {
  /** Of the booked resource. */
  kind: Id
  /** The order before any deduction. */
  total: number
  /** What the form says at this moment. */
  request: ResourceOrderRequest
  /** The state of the form will do. */
  choice: DiscountChoice
  /**
   * Each call carries one of the two fields, so the receiver must merge it into its choice.
   * Replacing the whole choice would drop the coupons when points are picked.
   */
  onChange: (changed: Pick<DiscountChoice, 'couponSelect' | 'selectDucType'>) => void
  /** Reads the points again. */
  onRetry: () => void
}

/**
 * There is no entry for `IntegralType.NO`, which has no owner. `pointsText` has to deal with that
 * type before it looks here.
 */
const OWNERS = { [IntegralType.MORE]: '个人', [IntegralType.LITTER]: '企业' } as const

/**
 * With 200 points worth 20 yuan of `MORE`, this gives "可用200积分，抵用20元（个人）".
 */
const pointsText = (type: IntegralType, { points, price }: Deduction) =>
  type === IntegralType.NO ? '不使用积分优惠' : `可用${points}积分，抵用${price}元（${OWNERS[type]}）`

/** The part of an order form in which coupons and points pay a part of the order. */
class DiscountBlock extends ViewComponent.Base<never, never, DiscountBlockProps> {
  override state = { isChoosingCoupons: false, isChoosingPoints: false }

  override renderBody() {
    const { kind, total, request, choice, onChange } = this.props
    // Until a kind of points is chosen, `NO` stands in, so that `deductions[selectDucType]` below
    // has a valid key.
    const { couponSelect, selectDucType = IntegralType.NO, placed } = choice
    // `afterPoints` goes to the coupon chooser as the order amount, next to the undiminished
    // `total`.
    const { deductions, couponPrice, afterPoints } = discountsOf(kind, total, choice)
    // The points row stays hidden while there is nothing to deduct, but a failed reading brings it
    // up regardless. Its tap then calls `onRetry` instead of opening the popup, whose figures
    // would be incomplete.
    return (
      <>
        <List mode="card" header="优惠信息">
          <Row
            label="使用优惠券"
            value={
              couponSelect
                ? `已选${couponSelect.couponNum}张优惠券 抵扣${isPositionType(kind) ? couponPrice : formatAmount(couponPrice)}元`
                : '不使用优惠券'
            }
            onClick={() => this.setState({ isChoosingCoupons: true })}
          />
          {(choice.lacksPoints || hasDeduction(deductions)) && (
            <Row
              label="积分优惠"
              value={choice.lacksPoints ? '加载失败，点击重试' : pointsText(selectDucType, deductions[selectDucType])}
              onClick={choice.lacksPoints ? this.props.onRetry : () => this.setState({ isChoosingPoints: true })}
            />
          )}
        </List>
        {this.renderEmbeddedView(CouponChoosePage, {
          isOpen: this.state.isChoosingCoupons,
          close: () => this.setState({ isChoosingCoupons: false }),
          selected: couponSelect => onChange({ couponSelect }),
          selection: couponSelect,
          held: sharing(placed, request)?.coupons,
          ordering: choice.ordering,
          sceneCode: couponScene(kind),
          orderAmount: afterPoints,
          total,
        })}
        {this.renderPoints(deductions, selectDucType)}
      </>
    )
  }

  /**
   * All three rows are drawn whatever the figures are, with `NO` last as the way to give up the
   * points. Tapping a row reports its type immediately; `close` merely hides the popup.
   */
  private renderPoints(deductions: Record<IntegralType, Deduction>, chosen: IntegralType) {
    const close = () => this.setState({ isChoosingPoints: false })
    return (
      <Popup open={this.state.isChoosingPoints} onClose={close}>
        <List header="积分优惠选择">
          {[IntegralType.MORE, IntegralType.LITTER, IntegralType.NO].map(type => (
            <RadioRow
              key={type}
              label={pointsText(type, deductions[type])}
              checked={type === chosen}
              onChoose={() => this.props.onChange({ selectDucType: type })}
            />
          ))}
        </List>
        <FootBar>
          <Button onClick={close}>取消</Button>
          <Button color="primary" onClick={close}>
            确定
          </Button>
        </FootBar>
      </Popup>
    )
  }
}

export default template(DiscountBlock)
