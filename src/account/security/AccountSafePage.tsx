import { List } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { AppEvents, TrackingEvents } from '@/components/tracking'
import { gesture, gusture, Row, setEventWithLabel, SwitchRow, template, ViewComponent } from '@/corekit'
import '@/session/user.model'

interface Options {
  /** Also leads to the phone's gesture lock. */
  hasGestures?: boolean
}

/** The ways to the mobile number, the password and the social accounts. */
class AccountSafePage extends ViewComponent.Base<never, 'user', Options> {
  override headerContent = '账号与安全'
  override needsSignIn = true
  override state = { isLocked: Number(gusture.isGusture) === 1 }

  override componentDidMount() {
    // Where the page belongs to "/my", the tap that opens it has been counted.
    if (this.props.hasGestures) setEventWithLabel(AppEvents.c_app_Myself_AaccountAndSecurity)
    // The number may have been changed elsewhere, so the server is asked again.
    this.dispatch({ type: 'user/cleanCurrentUser' })
    this.dispatch({ type: 'user/getCurrentUser' })
  }

  /** Switched on, it only shows the way to the settings, where the lock is set. */
  private switchLock(isLocked: boolean) {
    this.setState({ isLocked })
    if (isLocked) return
    gusture.isGusture = 0
    gesture(false)
  }

  override renderBody() {
    return (
      <List mode="card">
        <Row
          icon={<Icon name="phone-duotone" size={24} color={1} />}
          label="换绑手机"
          extra={this.props.user.Mobile}
          onClick={() => this.goTo('changeMobile')}
        />
        <Row
          icon={<Icon name="lock-key-duotone" size={24} color={2} />}
          label="登录密码"
          extra="修改"
          onClick={() => this.goTo('changePassword/Auth')}
        />
        <Row
          icon={<Icon name="chats-circle-duotone" size={24} color={3} />}
          label="社交账号"
          onClick={() => {
            setEventWithLabel(TrackingEvents.bindSocialAccounts)
            this.goTo('social')
          }}
        />
        {this.props.hasGestures && this.renderGestures()}
      </List>
    )
  }

  private renderGestures() {
    const { isLocked } = this.state
    return (
      <>
        <SwitchRow
          icon={<Icon name="fingerprint-simple-duotone" size={24} color={4} />}
          label="手势密码"
          checked={isLocked}
          onChange={on => this.switchLock(on)}
        />
        {isLocked && <Row label="手势设置" onClick={() => this.goTo('gestures')} />}
      </>
    )
  }
}

export default template(AccountSafePage, undefined, 'user')
