/*
 * Keeps a draft of the chosen coupons in the `couponchice` state and hands it to the order's form
 * on confirmation. The usable coupons are loaded soon after mounting and again whenever the
 * order's total changes. Each new answer is held against both the draft and the form's own
 * selection, and what is no longer allowed is dropped from both. The arithmetic of picks lies in
 * `./selection`; this class decides when it runs and where the result goes.
 */
import { FootBar } from '@/components/bar/FootBar'
import { Stepper } from '@/components/form/Stepper'
import {
  Button,
  ListPlaceholder,
  NavigationBar,
  NoData,
  Popup,
  StateView,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import type { Coupon } from '@/services/coupon'
import './coupon-sheet.css'
import { CouponCard, periodText } from './CouponCard'
import './couponchice.model'
import {
  keepAllowed,
  NO_PICKS,
  pickedOf,
  pickLess,
  pickMore,
  picksOf,
  selectionOf,
  type CouponSelection,
  type OrderForm,
} from './selection'

interface CouponChooseProps extends OrderForm {
  isOpen: boolean
  /** Leaves the form's choice as it is. */
  close: () => void
  /** Gets the new choice, null without any coupon. */
  selected: (selection: CouponSelection | null) => void
  /** What the form holds. */
  selection: CouponSelection | null | undefined
  sceneCode: string
  /** What is left for coupons to pay. */
  orderAmount: number
  /** The order before any deduction: with another one other coupons may be used. */
  total: number
}

/** Nobody types the next digit of a number later than that. */
const TYPING = 500

/** Lets the person choose the coupons that pay for an order. Slides up above the order's form. */
class CouponChoosePage extends ViewComponent.Base<'couponchice', never, CouponChooseProps> {
  override headerContent = '选择优惠券'
  override barShadow = 'theme-white' as const

  /**
   * The pending load, if one is waiting.
   */
  private typing: ReturnType<typeof setTimeout> | undefined

  /**
   * Doesn't look at `isOpen`: the form's selection has to be checked even if the sheet is never
   * opened.
   */
  override componentDidMount() {
    this.loadSoon()
  }

  /**
   * Otherwise a waiting timer would still start a load for a page that is gone.
   */
  override componentWillUnmount() {
    clearTimeout(this.typing)
  }

  /**
   * Runs after every update. A changed total only schedules a load, while a changed state is
   * passed to `drop`, which finds out by itself whether the coupons are new.
   */
  override componentDidUpdate(before: CouponChooseProps & { state: object }) {
    if (before.total !== this.props.total) this.loadSoon()
    const { couponData } = this.props.state
    if (couponData && before.state !== this.props.state) this.drop(couponData)
  }

  override refresh() {
    this.load()
  }

  load() {
    const { sceneCode, orderAmount } = this.props
    // `form` is a function, so whoever calls it later gets the props of that moment and not those
    // from when the request started.
    return this.dispatch({ type: 'getMemberOrderUseCoupon', sceneCode, orderAmount, form: () => this.props })
  }

  /** On its way to 12, a number is 1 for a moment. No coupon should be lost to that. */
  private loadSoon() {
    // Each change starts the wait anew. With changes at 0 and 200 ms, the first timer is cleared
    // and one load starts at 700 ms.
    clearTimeout(this.typing)
    this.typing = setTimeout(() => this.load(), TYPING)
  }

  /** What the order no longer allows leaves the choice, here and in the form. */
  private checked: readonly Coupon[] | undefined
  private drop(coupons: readonly Coupon[]) {
    // Picks change the state too, but leave the array of coupons the same. Only a new array,
    // meaning a new answer, is worked through.
    if (this.checked === coupons) return
    // Has to be noted before `input` below: that changes the state, which leads back here through
    // `componentDidUpdate`.
    this.checked = coupons
    const { state, selection, selected, orderAmount } = this.props
    this.input(keepAllowed(state, coupons, orderAmount))
    // The form holds a selection and not picks, so it is converted, trimmed by the same rule as
    // the draft, and converted back.
    const kept = selectionOf(keepAllowed(picksOf(selection), coupons, orderAmount), coupons)
    // The form hears of it only if the ids differ: "3,4" against "3" calls `selected`. A missing
    // selection gives undefined on both sides, so null and undefined count as equal.
    if (kept?.couponIDs.join() !== selection?.couponIDs.join()) selected(kept)
  }

  /**
   * An empty list counts as content as well; only undefined means that no answer has come.
   */
  protected override hasContent() {
    return this.props.state.couponData !== undefined
  }

  /**
   * Only the direction counts, as `count` itself isn't passed on: with 1 picked, a 2 leads to
   * `pickMore` and a 0 to `pickLess`. The stepper's field is read-only to suit this.
   */
  change(coupon: Coupon, count: number) {
    const { state, orderAmount } = this.props
    const isMore = count > pickedOf(state, coupon).length
    const picks = isMore ? pickMore(state, coupon, state.couponData ?? [], orderAmount) : pickLess(state, coupon)
    // Without picks the state stays as it was, and so does the number in the stepper, which is
    // drawn from the state.
    if (picks) this.input(picks)
    else toast.fail('可抵扣金额已满')
  }

  /**
   * Here the draft reaches the form. 取消 only calls `close`, so the form keeps what it had.
   */
  confirm() {
    const { state, selected, close } = this.props
    selected(selectionOf(state, state.couponData ?? []))
    close()
  }

  override renderBody() {
    const { isOpen, close, state } = this.props
    // With nothing picked, the button for no coupons is itself drawn as the chosen option.
    const hasPicks = state.selectCouponTypeID.length > 0
    return (
      <Popup open={isOpen} onClose={close} maskClosable={false} className="coupon-sheet">
        <NavigationBar>{this.renderHeaderContent()}</NavigationBar>
        <div className="coupon-sheet-list" ref={this.setScroller}>
          <div className="coupon-sheet-none">
            <Button
              block
              color={hasPicks ? 'default' : 'primary'}
              fill={hasPicks ? 'solid' : 'outline'}
              onClick={() => this.input(NO_PICKS)}
            >
              不使用优惠券
            </Button>
          </div>
          {this.renderCoupons()}
        </div>
        <FootBar>
          <Button onClick={close}>取消</Button>
          <Button color="primary" onClick={() => this.confirm()}>
            确定
          </Button>
        </FootBar>
      </Popup>
    )
  }

  /**
   * A failure shows only while there are no coupons at all. If a later load fails, the coupons
   * from before stay on display.
   */
  private renderCoupons() {
    const { couponData, unUseCouponData = [] } = this.props.state
    const { failureText } = this
    if (!couponData) {
      if (!failureText) return <ListPlaceholder rows={3} />
      return <StateView kind="failed" text={failureText} {...this.remedy} />
    }
    return (
      <>
        {couponData.length > 0 && <h2 className="card-title coupon-head">选择可用的的优惠券</h2>}
        {couponData.map(coupon => this.renderUsable(coupon))}
        {unUseCouponData.length > 0 && <h2 className="card-title coupon-head">以下优惠券此订单不可用</h2>}
        {unUseCouponData.map(coupon => (
          <CouponCard key={coupon.Guid} coupon={coupon} validity={periodText(coupon)} isOff>
            <span>{coupon.Num}张可用</span>
            使用数量:
            <Stepper label={coupon.Name} value={0} disabled />
          </CouponCard>
        ))}
        {!couponData.length && !unUseCouponData.length && <NoData text="暂无优惠券" />}
      </>
    )
  }

  /**
   * The number isn't stored anywhere but counted from the picks: two picks of this coupon show as
   * 2 and mark the card as chosen. `Num` is the upper limit.
   */
  private renderUsable(coupon: Coupon) {
    const count = pickedOf(this.props.state, coupon).length
    return (
      <CouponCard key={coupon.Guid} coupon={coupon} validity={periodText(coupon)} isChosen={count > 0}>
        <span>{coupon.Num}张可用</span>
        使用数量：
        <Stepper
          label={coupon.Name}
          max={coupon.Num}
          inputReadOnly
          value={count}
          onChange={value => this.change(coupon, value)}
        />
      </CouponCard>
    )
  }
}

export default template(CouponChoosePage, 'couponchice')
