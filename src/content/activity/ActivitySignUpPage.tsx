/*
 * Turns the activity and the person's registrations into one offer and holds the form behind it.
 * `offerOf` picks the offer, `open` has the model fill and show the form, and `submit` checks the
 * fields before it sends them. The model calls back once the server has agreed, and `onDone` then
 * lets the surrounding page read its data anew. Whether the form registers or changes something
 * hangs on `contact` in the state.
 */
import { List } from 'antd-mobile'
import { isValid } from '@/components/form/isValid'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  DialogWindow,
  InputRow,
  isAnonymous,
  LongInputRow,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import type { Activity } from '@/services/activity'
import './activity-sign-up.css'
import './activitySign.model'
import ActivitySignInPage from './ActivitySignInPage'
import { checksOf, offerOf } from './registration'

interface ActivitySignUpProps {
  activity: Activity
  /** The person's registrations for it, absent while nobody knows. */
  registrations: Activity[] | undefined
  /** Whether the person can change the registration here. */
  canChange: boolean
  /** Somebody has registered or changed the registration. */
  onDone: () => void
}

/** What the foot of an activity offers: to register, to change that, to sign in, or the state of things. */
class ActivitySignUpPage extends ViewComponent.Base<'activitySign', never, ActivitySignUpProps> {
  private get id() {
    return this.props.activity.ID
  }

  /** `type`: with which data the form opens. */
  open(type: 'startSignUp' | 'startChange') {
    // Both ways into the form need an account, so a signed-out visitor goes to the sign-in and no
    // form opens.
    if (isAnonymous()) return this.goTo('login')
    return this.dispatch({ type, id: this.id })
  }

  submit() {
    const { state, onDone } = this.props
    // With an invalid field nothing is sent and the form stays open.
    if (!isValid(...checksOf(state))) return
    // A `contact` in the state means that an existing registration is being changed; `startSignUp`
    // clears it before a new one.
    const event = state.contact ? TrackingEvents.modifyRegistrationInformation : TrackingEvents.parkActivityEnrollment
    // Runs after the model has closed the form; when the server declines, neither the event nor
    // `onDone` happens.
    const callback = (message: string) => {
      toast.success(message, 1)
      setEventWithLabel(event)
      onDone()
    }
    return this.dispatch({ type: 'submit', id: this.id, callback })
  }

  override renderBody() {
    return (
      <>
        {this.props.canChange && (
          <Button size="large" onClick={() => this.open('startChange')}>
            修改信息
          </Button>
        )}
        {this.renderOffer()}
        {this.renderForm()}
      </>
    )
  }

  private renderOffer() {
    // Four outcomes: nothing to offer, "signIn" for the embedded sign-in button, "signUp" for the
    // open registration, or an object whose `text` labels a disabled button.
    const offer = offerOf(this.props.activity, this.props.registrations)
    if (!offer) return null
    if (offer === 'signIn') return this.renderEmbeddedView(ActivitySignInPage, { id: this.id })
    const isOpen = offer === 'signUp'
    return (
      <Button block color="primary" size="large" disabled={!isOpen} onClick={() => this.open('startSignUp')}>
        {isOpen ? '立即报名' : offer.text}
      </Button>
    )
  }

  private renderForm() {
    const { showSignUpModal = false, contact } = this.props.state
    // Closing hides the form and leaves the fields in the state, so what was typed for a new
    // registration is there when the same person opens it again.
    const close = () => this.input({ showSignUpModal: false })
    return (
      <DialogWindow
        open={showSignUpModal}
        onClose={close}
        title={contact ? '修改报名信息' : '活动报名'}
        footer={
          <>
            <Button onClick={close}>取消</Button>
            <Button color="primary" busyText="提交中..." onClick={() => this.submit()}>
              {contact ? '确认修改' : '确认报名'}
            </Button>
          </>
        }
      >
        <p className="sign-up-hint">亲，请留下你的联系方式哦</p>
        <button type="button" className="sign-up-close" aria-label="关闭" onClick={close}>
          <Icon name="x" size={20} />
        </button>
        <List className="sign-up-form">
          <LongInputRow label="企业名称" placeholder="请输入企业名称（必填）" {...this.field('company')} />
          <InputRow label="姓名" placeholder="请输入姓名(必填)" {...this.field('userName')} />
          <InputRow label="手机号" type="phone" placeholder="请输入联系电话(必填)" {...this.field('mobile')} />
          <LongInputRow label="邮箱" placeholder="请输入邮箱地址(必填)" {...this.field('email')} />
          <LongInputRow label="留言" placeholder="请输入留言" {...this.field('remarks')} />
        </List>
      </DialogWindow>
    )
  }
}

export default template(ActivitySignUpPage, 'activitySign')
