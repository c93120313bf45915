/*
 * Shows the coupons for one resource in a sheet and claims them for it. The component can be
 * mounted while closed, so loading hangs on `isOpen`: at mounting, on opening and on a refresh. It
 * uses the same `couponget` model as the coupon centre, but asks for everything in one request.
 * After a claim the list is loaded again, which turns the coupon's button into 已领取.
 */
import { Button, isAuth, ListComponent, NavigationBar, Popup, template } from '@/corekit'
import type { Coupon, CouponClaim } from '@/services/coupon'
import { currentPark } from '@/session/park'
import { ClaimedShare, CouponCard } from './CouponCard'
import './coupon-sheet.css'
import './couponget.model'

interface CouponClaimProps {
  isOpen: boolean
  close: () => void
  /** What the resource can be paid with. */
  sceneCode: string
  /** Where the coupons are claimed. */
  resource: CouponClaim['BindInfos']
}

/** The park's coupons for one resource, to claim before it is booked. Slides up above the resource. */
class CouponClaimPage extends ListComponent.Base<'couponget', never, CouponClaimProps> {
  override headerContent = '选择优惠券'
  override barShadow = 'theme-white' as const
  override NoDataText = '暂无优惠券'

  /** It may have been opened before its script had come. */
  override componentDidMount() {
    // `componentDidUpdate` doesn't run for the first render, so a sheet that starts open has to
    // load here.
    if (this.props.isOpen) this.load()
  }

  override componentDidUpdate(before: CouponClaimProps) {
    // Only the step from closed to open counts. Without the look at `before`, each update of the
    // open sheet would load again, including the one that the answer itself causes.
    if (this.props.isOpen && !before.isOpen) this.load()
  }

  /** From the sign-in: some may have been claimed before. */
  override refresh() {
    if (this.props.isOpen) this.load()
  }

  /**
   * Takes no page number: up to 500 coupons come at once, and the sheet doesn't page any further.
   */
  override load() {
    const data = {
      ParkID: currentPark().ParkID,
      sceneCode: this.props.sceneCode,
      status: 1,
      isBusinessDetailShow: true,
      isContainsAll: true,
      pageSize: 500,
      IsFilterEndCollar: true,
    }
    return this.dispatch({ type: 'couponGetListPage', data })
  }

  /**
   * The resource goes along as `BindInfos`, which the claim in the coupon centre does without.
   * Nothing is sent before the person has signed in; `refresh` then updates the open sheet.
   */
  claim({ ID: CouponID = 0 }: Coupon) {
    if (!isAuth()) return this.goTo('login')
    const data = { CouponID, BindInfos: this.props.resource }
    return this.dispatch({
      type: 'gainCoupon',
      data,
      // The card takes its button from `IsHaveNotUse`, so the new state shows only once the list
      // has been fetched again.
      gainSuccess: () => this.load(),
    })
  }

  /**
   * A coupon already held gets a disabled button and no way to spend it from here.
   */
  override renderItemsContent(coupon: Coupon) {
    return (
      <CouponCard coupon={coupon}>
        <ClaimedShare coupon={coupon} />
        {coupon.IsHaveNotUse ? (
          <Button size="small" disabled>
            已领取
          </Button>
        ) : (
          <Button color="primary" fill="outline" size="small" onClick={() => this.claim(coupon)}>
            立即领取
          </Button>
        )}
      </CouponCard>
    )
  }

  /**
   * Replaces the base class's page layout with a popup, so the header and the list are placed by
   * hand. The scroller is the list inside the sheet, not the page beneath it.
   */
  override renderBody() {
    const { isOpen, close } = this.props
    return (
      <Popup open={isOpen} onClose={close} maskClosable={false} className="coupon-sheet">
        <NavigationBar left={<NavigationBar.Back onBack={close} />}>{this.renderHeaderContent()}</NavigationBar>
        <div className="coupon-sheet-list" ref={this.setScroller}>
          {this.getListView()}
        </div>
      </Popup>
    )
  }
}

export default template(CouponClaimPage, 'couponget')
