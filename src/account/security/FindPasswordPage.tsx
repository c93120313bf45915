/*
 * Takes the mobile number, checks it and carries it in the address to the page that sets the new
 * password. The header button, the body button and the keyboard's submit all go through `next`, so
 * no way skips the check. Which button exists depends on `isClassic`.
 */
import { List } from 'antd-mobile'
import { BarButton } from '@/components/bar/BarButton'
import { isValid } from '@/components/form/isValid'
import { Button, InputRow, template, ViewComponent } from '@/corekit'
import { checkMobile } from './checks'
import './pwd.model'
import './security.css'

interface Options {
  /** The layout of the classic sign-in pages. */
  isClassic?: boolean
}

/** First step of a forgotten password: the mobile number of the account. */
class FindPasswordPage extends ViewComponent.Base<'pwd', never, Options> {
  override headerContent = this.props.isClassic ? '找回密码' : ''
  override bodyClass = this.props.isClassic ? '' : 'white-bg'

  private next() {
    const { phonenumber } = this.props.state
    // "unAuth" differs from "Auth", so `ChangePasswordPage` takes the forgotten-password route and
    // reads `phonenumber` from the query.
    if (isValid(checkMobile(phonenumber))) this.goTo(`changePassword/unAuth?phonenumber=${phonenumber}`)
  }

  /**
   * The classic layout has its only button here; the other one has it beneath the field.
   */
  override renderHeaderRight() {
    return this.props.isClassic && <BarButton onClick={() => this.next()}>下一步</BarButton>
  }

  override renderBody() {
    if (this.props.isClassic) {
      const header = (
        <>
          <span className="security-required">*</span>填写注册时的手机号
        </>
      )
      return (
        <List mode="card" header={header}>
          {this.renderNumber('请输入手机号')}
        </List>
      )
    }
    return (
      <div className="security-steps">
        <h2 className="detail-title">输入手机号码</h2>
        <List>{this.renderNumber('手机号码', '+86')}</List>
        <Button block color="primary" size="large" onClick={() => this.next()}>
          下一步
        </Button>
      </div>
    )
  }

  /**
   * Gives both layouts the same field. "+86" is just a label: `next` passes on the number as
   * typed, without it.
   */
  private renderNumber(placeholder: string, label?: string) {
    return (
      <InputRow
        type="phone"
        className="security-area"
        label={label}
        placeholder={placeholder}
        value={this.props.state.phonenumber}
        onChange={phonenumber => this.input({ phonenumber })}
        onSubmit={() => this.next()}
      />
    )
  }
}

export default template(FindPasswordPage, 'pwd')
