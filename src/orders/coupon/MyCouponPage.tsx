/*
 * Lists the person's coupons under one status tab at a time, and offers to use or give away those
 * in the first tab. The chosen tab is a field of the class, which load reads for the status it
 * asks for and the rendering reads for the buttons. Coupons come through the mycoupon model, which
 * CouponGiftPage shares, so a gift starts by writing the coupon there and then going to the page
 * beneath.
 */
import { Button, formatDateTime, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { Coupon } from '@/services/coupon'
import { currentPark } from '@/session/park'
import { CouponCard } from './CouponCard'
import { couponStatusTabs, spendCoupon } from './couponScenes'
import './my-coupon.css'
import './mycoupon.model'

const PAGE_SIZE = 15

/**
 * Tabs are compared with this by reference, so it has to be the very object from couponStatusTabs
 * and not a copy.
 */
const UNUSED = couponStatusTabs[0]!

/** The person's own coupons by what has become of them. */
class MyCouponPage extends ListComponent.Base<'mycoupon'> {
  override headerContent = '我的优惠券'
  override needsSignIn = true
  override NoDataText = '暂无优惠券'
  /**
   * Setting this plain field renders nothing by itself. The dispatches that follow a change bring
   * the new list and buttons.
   */
  private tab = UNUSED

  override componentDidMount() {
    setEventWithLabel(UNUSED.event)
    this.load(1)
  }

  override load(PageIndex: number, pages = 1) {
    // Several pages are read as one larger page: load(1, 3) asks for page 1 with 45 entries. The
    // model gets pages as well, to know how many that answer covers.
    const data = { PageIndex, PageSize: PAGE_SIZE * pages, status: this.tab.state, ParkID: currentPark().ParkID }
    return this.dispatch({ type: 'mycouponGetListPage', data, pages })
  }

  openTab(index: number) {
    // Must be set before load, which takes the status from it. An index without a tab falls back
    // to the first one.
    this.tab = couponStatusTabs[index] ?? UNUSED
    setEventWithLabel(this.tab.event)
    // What the other tab held must not stand under this one, should its coupons fail to come.
    this.dispatch({ type: 'init' })
    this.load(1)
  }

  give(giftCoupon: Coupon) {
    // Has to be in the state before the gift page opens, since that page gets its coupon from
    // there and not from the path.
    this.input({ giftCoupon })
    this.goTo('gift')
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={couponStatusTabs} onTap={index => this.openTab(index)} />
      </>
    )
  }

  renderActions(coupon: Coupon) {
    // In the other tabs a coupon can't be acted on, so one disabled button names its status
    // instead.
    if (this.tab !== UNUSED) {
      return (
        <Button size="small" disabled>
          {this.tab.title}
        </Button>
      )
    }
    return (
      <>
        {(coupon.Num ?? 0) > 0 && (
          <Button size="small" onClick={() => this.give(coupon)}>
            转赠
          </Button>
        )}
        <Button
          color="primary"
          fill="outline"
          size="small"
          onClick={() => spendCoupon(coupon, path => this.goTo(path))}
        >
          立即使用
        </Button>
      </>
    )
  }

  override renderItemsContent(coupon: Coupon) {
    // A missing Num is shown as 0, in line with renderActions, which then leaves out the button
    // for giving.
    const { StartTime, EndTime, Num = 0 } = coupon
    return (
      <CouponCard
        coupon={coupon}
        isOff={this.tab !== UNUSED}
        validity={
          StartTime && (
            <span className="my-coupon-days">
              有效期：
              <span>
                {formatDateTime(StartTime)}
                <br />
                {formatDateTime(EndTime)}
              </span>
            </span>
          )
        }
      >
        <span>数量 × {Num}</span>
        {this.renderActions(coupon)}
      </CouponCard>
    )
  }

  override renderFooter() {
    return (
      <div className="my-coupon-more">
        <Button fill="none" color="primary" onClick={() => this.goTo('coupon')}>
          去领券中心看看
        </Button>
      </div>
    )
  }
}

export default template(MyCouponPage, 'mycoupon')
