/*
 * Changes the password of somebody who knows the old one, then signs them out so that the new one
 * is used. The three texts live in the `changepassword` model under the names that
 * `renderPassword` receives as keys. Whether the page can be left without a change depends on the
 * route's `type`, through both the back button and the back key.
 */
import { List } from 'antd-mobile'
import { FootBar } from '@/components/bar/FootBar'
import { isValid } from '@/components/form/isValid'
import { AppEvents } from '@/components/tracking'
import { Button, isAnonymous, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import { checkStrength } from './checks'
import './changepassword.model'
import { PasswordRow } from './PasswordRow'
import './security.css'

/**
 * A new password by the old one. `type` "1": the sign-in found the password too weak, and there is no way around the
 * change.
 */
class ModifyPasswordPage extends ViewComponent.Base<'changepassword'> {
  override headerContent = '修改密码'
  /**
   * Also read by `onBackKey`, so the button and the key follow the same rule.
   */
  override showback = this.props.match.params.type !== '1'
  override bodyClass = 'white-bg'

  /**
   * A function that does nothing swallows the key; undefined leaves it its usual effect.
   */
  override onBackKey() {
    // Without a valid sign-in nothing can be changed here, and the way out has to be open.
    return this.showback || isAnonymous() ? undefined : () => undefined
  }

  private submit() {
    const { OldPassword, NewPassword, ReNewPassword } = this.props.state
    // Each entry is a list of messages, and an empty one means nothing is wrong, as where both new
    // passwords are equal.
    const isReady = isValid(
      Validators.required(OldPassword, '旧密码'),
      Validators.required(NewPassword, '新密码'),
      Validators.required(ReNewPassword, '确认密码'),
      checkStrength(NewPassword),
      NewPassword === ReNewPassword ? [] : ['两次输入的密码不一致！'],
    )
    return isReady && this.dispatch({ type: 'resetPasswordAction', callback: () => this.finish() })
  }

  private finish() {
    setEventWithLabel(AppEvents.c_app_Myself_forgotPassword)
    // Signs out only from the message's callback, so that its text can be read first.
    toast.success('密码修改成功,请重新登录!', 1, () => this.dispatch({ type: 'logout' }))
  }

  override renderBody() {
    return (
      <div className="security-steps">
        <List>
          {this.renderPassword('OldPassword', '旧密码', '请输入旧密码')}
          {this.renderPassword('NewPassword', '新密码', '请输入新密码')}
          {this.renderPassword('ReNewPassword', '确认密码', '请输入确认密码')}
        </List>
        <p className="caption security-hint">提示：密码长度6-20位，数字、字母(区分大小写)或符号即可</p>
      </div>
    )
  }

  /**
   * `key` names both the value shown and the one written, so a row cannot show one password and
   * change another.
   */
  private renderPassword(key: keyof typeof this.props.state, label: string, placeholder: string) {
    return (
      <PasswordRow
        label={label}
        placeholder={placeholder}
        value={this.props.state[key]}
        onChange={text => this.input({ [key]: text })}
      />
    )
  }

  override renderFooter() {
    return (
      <FootBar>
        <Button block color="primary" size="large" onClick={() => this.submit()}>
          确认提交
        </Button>
      </FootBar>
    )
  }
}

export default template(ModifyPasswordPage, 'changepassword')
