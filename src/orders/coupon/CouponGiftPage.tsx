/*
 * Lets a person hand over a coupon that MyCouponPage has put into the shared mycoupon state as
 * giftCoupon; without one, the body is NoData and there is no footer. Mounting asks the model for
 * the possible receivers, and the picker and the number field write the choice back to the same
 * state. The submit bar then runs submit, which checks that choice, sends it through givenCoupon
 * and goes back once the gift has gone through.
 */
import { List } from 'antd-mobile'
import { SubmitBar } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, NoData, Picker, Row, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import type { Coupon } from '@/services/coupon'
import { CouponCard } from './CouponCard'
import './mycoupon.model'

/** Gives coupons of one kind to a colleague. It works on the state of the person's coupons beneath. */
class CouponGiftPage extends ViewComponent.Base<'mycoupon'> {
  static override readonly isFurtherStep = true
  override headerContent = '转赠优惠券'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'getstaffmanagerList' })
  }

  override refresh() {
    // Replaces giftCoupon with what the server has now, so the number on the card can shrink to 0
    // while the page stands. Without a giftCoupon the model does nothing.
    this.dispatch({ type: 'readGift' })
  }

  override componentWillUnmount() {
    // The model outlives the page: a number left there would stand in the field for the next
    // coupon to be given.
    this.input({ selectCouponGiftNum: '' })
  }

  protected override hasContent() {
    // An empty list counts as content, since it means that the answer has come and names nobody.
    // Only undefined means still waiting.
    return this.props.state.certifyMemberArr !== undefined
  }

  get receiver() {
    const { certifyMemberArr = [], certigyMemberName } = this.props.state
    // Undefined while nobody is chosen, and also when the chosen account isn't in the list, so
    // submit can't send an ID without its name.
    return certifyMemberArr.find(({ value }) => value === certigyMemberName)
  }

  submit({ CouponID = 0, DetailIDs = [] }: Coupon) {
    const { selectCouponGiftNum: Num, certifyMemberArr = [] } = this.props.state
    const { receiver } = this
    // This comes first, because with nobody to choose the form has no picker or field, and the
    // other two messages would ask for something that can't be done.
    if (!certifyMemberArr.length) return this.tellNobody()
    if (!Num) return toast.fail('请输入转赠数量')
    if (!receiver) return toast.fail('请选择转赠对象')
    const data = { CouponID, Num, ReceiverID: receiver.value, ReceiverName: receiver.label, DetailIDs }
    // The model calls this only when the service has accepted the gift. Otherwise it throws a
    // Refusal, and the page stays with its input.
    const successCall = () => {
      setEventWithLabel(TrackingEvents.couponGive)
      toast.success('转增成功', 1, () => this.goBack())
    }
    return this.dispatch({ type: 'givenCoupon', data, successCall })
  }

  tellNobody() {
    toast.info('暂无其他用户', 2)
  }

  override renderBody() {
    const { giftCoupon, certifyMemberArr } = this.props.state
    if (!giftCoupon) return <NoData />
    return (
      <>
        <h2 className="card-title coupon-head">转赠的优惠券</h2>
        <CouponCard coupon={giftCoupon}>
          <span>数量 × {giftCoupon.Num}</span>
        </CouponCard>
        {certifyMemberArr && this.renderReceiver()}
      </>
    )
  }

  renderReceiver() {
    const { certifyMemberArr = [], certigyMemberName, selectCouponGiftNum } = this.props.state
    // Both rows keep their place here, but a tap on either only tells that there is nobody.
    if (!certifyMemberArr.length) {
      return (
        <List mode="card" header="转赠对象及数量">
          <Row label="转赠对象" placeholder="选择转赠对象" onClick={() => this.tellNobody()} />
          <Row label="转赠数量" placeholder="选择转赠数量" onClick={() => this.tellNobody()} />
        </List>
      )
    }
    return (
      <List mode="card" header="转赠对象及数量">
        <Picker
          title="选择转赠对象"
          options={certifyMemberArr}
          value={certigyMemberName === undefined ? [] : [certigyMemberName]}
          onOk={([certigyMemberName]) => this.input({ certigyMemberName })}
        >
          {trigger => <Row label="转赠对象" placeholder="选择转赠对象" {...trigger} />}
        </Picker>
        <InputRow
          label="转赠数量"
          type="digits"
          placeholder="选择转赠数量"
          value={selectCouponGiftNum}
          onChange={selectCouponGiftNum => this.input({ selectCouponGiftNum })}
        />
      </List>
    )
  }

  override renderFooter() {
    const { giftCoupon } = this.props.state
    return giftCoupon && <SubmitBar submit={() => this.submit(giftCoupon)} />
  }
}

export default template(CouponGiftPage, 'mycoupon')
