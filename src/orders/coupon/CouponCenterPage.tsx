/*
 * Lists the park's coupons under tabs and lets people claim or spend them. A tapped tab sets
 * `scenceCode`, and `load` builds its query from that field, so the field has to be set before
 * loading. Claiming goes through the `couponget` model and ends in a reload, which brings the new
 * counts and the button that now fits.
 */
import { TrackingEvents } from '@/components/tracking'
import { Button, isAuth, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { Coupon } from '@/services/coupon'
import { currentPark } from '@/session/park'
import { ClaimedShare, CouponCard, isSoldOut } from './CouponCard'
import './couponget.model'
import { couponSceneTabs, spendCoupon } from './couponScenes'

const PAGE_SIZE = 10

/** The coupons that the park offers, by what they are for. */
class CouponCenterPage extends ListComponent.Base<'couponget'> {
  override headerContent = '领券中心'
  override NoDataText = '暂无优惠券'
  /**
   * The scene of the open tab. It is no part of the state, so changing it renders nothing by
   * itself.
   */
  private scenceCode = ''

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.goToCouponView)
    setEventWithLabel(TrackingEvents.couponAllView)
    this.load(1)
  }

  /**
   * With `pages` the rows of several pages come in one answer: 3 pages make a `pageSize` of 10 * 3
   * = 30.
   */
  override load(pageIndex: number, pages = 1) {
    const { scenceCode: sceneCode } = this
    const data = {
      ParkID: currentPark().ParkID,
      sceneCode,
      status: 1,
      isBusinessDetailShow: true,
      pageSize: PAGE_SIZE * pages,
      pageIndex,
      IsContainsAll: sceneCode === 'ALL',
    }
    return this.dispatch({ type: 'couponGetListPage', data, pages })
  }

  /**
   * A second tap on the open tab only loads again: the list isn't emptied and no event is sent.
   */
  openTab(index: number) {
    const { scenceCode = '', event } = couponSceneTabs[index] ?? {}
    if (scenceCode !== this.scenceCode) {
      // What the other tab held must not stand under this one, should its coupons fail to come.
      this.dispatch({ type: 'init' })
      if (event) setEventWithLabel(event)
    }
    // Must come before `load`, which would otherwise ask for the coupons of the tab just left.
    this.scenceCode = scenceCode
    this.load(1)
  }

  /**
   * Somebody who isn't signed in is sent to the sign-in, and nothing is claimed. The event is tied
   * to `gainSuccess`, so a mere tap isn't counted as a coupon received.
   */
  claim({ ID: CouponID = 0 }: Coupon) {
    if (!isAuth()) return this.goTo('login')
    const gainSuccess = () => {
      setEventWithLabel(TrackingEvents.couponReceive)
      this.reload()
    }
    return this.dispatch({ type: 'gainCoupon', data: { CouponID }, gainSuccess })
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={couponSceneTabs} stretch={false} onTap={index => this.openTab(index)} />
      </>
    )
  }

  /**
   * The order matters: a coupon that the person holds can still be spent when the offer has run
   * out. With 100 of 100 claimed, a holder sees 立即使用 and everybody else 已抢光.
   */
  renderAction(coupon: Coupon) {
    if (coupon.IsHaveNotUse) {
      return (
        <Button color="primary" size="small" onClick={() => spendCoupon(coupon, path => this.goTo(path))}>
          立即使用
        </Button>
      )
    }
    if (isSoldOut(coupon)) {
      return (
        <Button size="small" disabled>
          已抢光
        </Button>
      )
    }
    return (
      <Button color="primary" fill="outline" size="small" onClick={() => this.claim(coupon)}>
        立即领取
      </Button>
    )
  }

  /**
   * Greyed out by the same rule as the button: sold out, and none left for this person to spend.
   */
  override renderItemsContent(coupon: Coupon) {
    return (
      <CouponCard coupon={coupon} isOff={!coupon.IsHaveNotUse && isSoldOut(coupon)}>
        <ClaimedShare coupon={coupon} />
        {this.renderAction(coupon)}
      </CouponCard>
    )
  }
}

export default template(CouponCenterPage, 'couponget')
