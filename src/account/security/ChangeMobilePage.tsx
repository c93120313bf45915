/*
 * Asks for the login password, the new number and a code sent by text message, then binds the
 * number through the `accountMobile` model. The typed values live in that model's state, while the
 * number bound so far comes from the `user` model. After a successful change the page shows a
 * message and signs the person out, so it has to stay mounted until the message has ended.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import './accountMobile.model'
import { Button, Countdown, InputRow, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import { checkCode, checkMobile } from './checks'
import { CodeRow } from './CodeRow'
import { PasswordRow } from './PasswordRow'
import './security.css'

/** Moves the account to another mobile number. */
class ChangeMobilePage extends ViewComponent.Base<'accountMobile', 'user'> {
  override headerContent = '换绑手机'
  override needsSignIn = true
  override bodyClass = 'white-bg'
  /**
   * A plain field rather than state, since nothing drawn depends on it; only `onBackKey` reads it.
   */
  private isChanged = false

  override componentDidMount() {
    // Brings the number shown above the form as the one bound so far.
    this.dispatch({ type: 'user/getCurrentUser' })
  }

  /** The sign-out that follows the change needs the page: stepping back only ends the message sooner. */
  override onBackKey() {
    // Hands over the function itself, uncalled, to be run when the person steps back.
    return this.isChanged ? toast.hide : undefined
  }

  /**
   * The rules shared by asking for a code and by submitting. A code can be requested with only
   * password and number, as none has arrived yet; `submit` adds the check of the code through
   * `more`.
   */
  private check(...more: string[][]) {
    const { password, contactMobile } = this.props.state
    return isValid(Validators.required(password, '登录密码'), checkMobile(contactMobile), ...more)
  }

  private submit() {
    return (
      this.check(checkCode(this.props.state.code)) &&
      this.dispatch({ type: 'bindMobile', callback: () => this.finish() })
    )
  }

  private finish() {
    // Has to be set before the message appears, or stepping back meanwhile could leave the page
    // ahead of the sign-out.
    this.isChanged = true
    setEventWithLabel(TrackingEvents.changeMobilePhone)
    // The sign-out sits in the message's callback, so that the person can read why it happens.
    toast.success('手机换绑成功,请重新登录', 1, () => this.dispatch({ type: 'logout' }))
  }

  override renderBody() {
    const { state, user } = this.props
    return (
      <div className="security-steps">
        {user.Mobile && (
          <p>
            已绑定手机号：<b>{user.Mobile}</b>
          </p>
        )}
        <List>
          <PasswordRow
            label="登录密码"
            placeholder="请输入密码"
            autoComplete="current-password"
            value={state.password}
            onChange={password => this.input({ password })}
          />
          <InputRow
            type="phone"
            label="手机号"
            placeholder="请输入手机号"
            value={state.contactMobile}
            onChange={contactMobile => this.input({ contactMobile })}
            extra={
              <Countdown
                content="获取验证码"
                start={delay => this.check() && this.dispatch({ type: 'sendBindCode', delay })}
              />
            }
          />
          <CodeRow value={state.code} onChange={code => this.input({ code })} />
        </List>
      </div>
    )
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button block color="primary" size="large" onClick={() => this.submit()}>
          确定
        </Button>
      </FootBar>
    )
  }
}

/**
 * The first name supplies `props.state`, the second `props.user`.
 */
export default template(ChangeMobilePage, 'accountMobile', 'user')
