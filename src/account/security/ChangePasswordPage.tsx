/*
 * Sets a new password with a code sent by text message, on two routes and in two layouts. The
 * route parameter decides whether the number comes from the signed-in account or from the address,
 * and what follows success: a sign-out or a step back. `isClassic` changes only the look, the
 * place of the button and the event that is counted. Number, code and password live in the `pwd`
 * model, which the first step of a forgotten password uses too.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isValid } from '@/components/form/isValid'
import { Icon } from '@/components/icon/Icon'
import { AppEvents, TrackingEvents } from '@/components/tracking'
import { Button, Countdown, InputRow, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import { checkMobile, checkStrength } from './checks'
import { CodeRow } from './CodeRow'
import { PasswordRow } from './PasswordRow'
import './pwd.model'
import './security.css'

interface Options {
  /** The layout of the classic sign-in pages. */
  isClassic?: boolean
}

/**
 * A new password by a code sent to the account's mobile number: for the signed-in person (`type` "Auth"), or for
 * somebody who has forgotten it and gives the number in the address.
 */
class ChangePasswordPage extends ViewComponent.Base<'pwd', never, Options> {
  /**
   * Must stay above the fields that read it, because initialisers run from top to bottom. Any
   * `type` other than "Auth" means a forgotten password, for example "unAuth", which
   * `FindPasswordPage` uses.
   */
  private readonly isSignedIn = this.props.match.params.type === 'Auth'
  override needsSignIn = this.isSignedIn
  private isChanged = false
  /**
   * Empty for a forgotten password outside the classic layout, where the body shows the same title
   * as a heading.
   */
  override headerContent = this.isSignedIn ? '修改密码' : this.props.isClassic ? '找回密码' : ''
  override bodyClass = this.props.isClassic ? '' : 'white-bg'

  override componentDidMount() {
    if (this.isSignedIn) {
      // The number is filled in only when the account has been fetched; an account without one
      // gives an empty text.
      this.dispatch({ type: 'user/getCurrentUser', callback: ({ Mobile = '' }) => this.input({ phonenumber: Mobile }) })
    } else {
      // Written even if the address has no number, so that none left in the model from before is
      // used. The row is disabled, so this is where the number must come from.
      this.input({ phonenumber: this.getSearchParam('phonenumber') ?? '' })
    }
  }

  /** The sign-out that follows the change needs the page: stepping back only ends the message sooner. */
  override onBackKey() {
    return this.isChanged ? toast.hide : undefined
  }

  private submit() {
    const { phonenumber, code, password } = this.props.state
    // The code need only be present here; `CodeRow` limits its length to four.
    const isReady = isValid(
      checkMobile(phonenumber),
      Validators.required(code, '验证码'),
      Validators.required(password, '密码'),
      checkStrength(password),
    )
    return isReady && this.dispatch({ type: 'submit', callback: () => this.finish() })
  }

  private finish() {
    // Set before the message opens, so that `onBackKey` guards the page for as long as the message
    // shows.
    this.isChanged = true
    setEventWithLabel(this.props.isClassic ? AppEvents.c_app_Myself_forgotPassword : TrackingEvents.changePassword)
    // A signed-in person has to sign in again with the new password. Somebody who had forgotten it
    // has no sign-in to end and goes back a page.
    if (this.isSignedIn) toast.success('密码已修改，请重新登录', 1, () => this.dispatch({ type: 'logout' }))
    else toast.success('密码重置成功！', 1, () => this.goBack())
  }

  override renderBody() {
    const { isClassic } = this.props
    // The classic layout carries its button inside the body, so `renderFooter` draws none; the
    // other layout does the reverse.
    if (isClassic) {
      return (
        <>
          <List mode="card" className="security-icons">
            {this.renderFields()}
          </List>
          <div className="security-classic-end">
            <p className="caption security-hint">提示：密码长度6-20位，数字、字母(区分大小写)、符号即可</p>
            {this.renderSubmit()}
          </div>
        </>
      )
    }
    return (
      <div className="security-steps">
        {!this.isSignedIn && <h2 className="detail-title">找回密码</h2>}
        <List>{this.renderFields()}</List>
        <p className="caption security-hint">提示：密码长度6-20位，数字、字母(区分大小写)或符号即可</p>
      </div>
    )
  }

  /**
   * Shared by both layouts, which differ in their labels: icons in the classic one, words in the
   * other. The number cannot be edited, so the code goes to the number that the account or the
   * address gave.
   */
  private renderFields() {
    const { isClassic, state } = this.props
    const { phonenumber, code, password } = state
    return (
      <>
        <InputRow
          type="phone"
          label={isClassic ? <Icon name="phone-duotone" size={20} color={1} /> : '手机号'}
          placeholder="请输入手机号"
          disabled
          value={phonenumber}
          extra={
            <Countdown
              content="获取验证码"
              start={delay => isValid(checkMobile(phonenumber)) && this.dispatch({ type: 'sendResetCode', delay })}
            />
          }
        />
        <CodeRow
          label={isClassic ? <Icon name="envelope-duotone" size={20} color={1} /> : '验证码'}
          value={code}
          onChange={code => this.input({ code })}
        />
        <PasswordRow
          label={isClassic ? <Icon name="lock-key-duotone" size={20} color={1} /> : '新密码'}
          placeholder="请输入新的密码"
          autoComplete="new-password"
          value={password}
          onChange={password => this.input({ password })}
        />
      </>
    )
  }

  override renderFooter() {
    // Gives `false` in the classic layout, which React draws as nothing.
    return !this.props.isClassic && <FootBar>{this.renderSubmit()}</FootBar>
  }

  private renderSubmit() {
    return (
      <Button block color="primary" size="large" onClick={() => this.submit()}>
        确认提交
      </Button>
    )
  }
}

export default template(ChangePasswordPage, 'pwd')
