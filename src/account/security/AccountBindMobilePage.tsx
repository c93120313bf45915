/*
 * Finishes a social sign-in that still lacks a bound account. On mounting, the page turns the
 * `thirdcode` of its address into a network through `takeCode` and has the model check it. The
 * form appears once the model's state holds an `openID`; a failure takes its place and offers
 * either another try or the way back. Submitting sends the number and the text message's code
 * through the same model.
 */
import { List } from 'antd-mobile'
import { isValid } from '@/components/form/isValid'
import './accountBindMobile.model'
import { Button, Countdown, InputRow, StateView, template, toast, ViewComponent, type LoginType } from '@/corekit'
import { checkCode, checkMobile } from './checks'
import { CodeRow } from './CodeRow'
import './security.css'
import { takeCode } from './socialAuthorisation'

/** Goes on after a sign-in at a social network: into the account bound to it, or to a number whose account gets bound. */
class AccountBindMobilePage extends ViewComponent.Base<'accountBindMobile'> {
  override headerContent = '绑定账号'
  override bodyClass = 'white-bg'
  /**
   * `failure` outranks the form in `renderBody`, and `network` decides which way out is offered
   * beside it.
   */
  override state: { network?: LoginType; failure?: string } = {}
  private readonly thirdcode = this.getSearchParam('thirdcode') ?? ''

  override componentDidMount() {
    this.check(takeCode(this.thirdcode))
  }

  /**
   * Also serves the retry, which passes the network kept in the state, so `takeCode` is called
   * just once per mounting.
   */
  private check(network: LoginType | undefined) {
    const fail = (failure: string) => this.setState({ failure })
    // Clearing the failure first takes the failed view away while the new check runs.
    this.setState({ network, failure: undefined })
    if (network) this.dispatch({ type: 'checkThirdAccess', network, thirdcode: this.thirdcode, fail })
    else fail('授权已失效，请返回重新授权')
  }

  private submit() {
    // Without a network nothing is dispatched, whatever has been typed.
    const { network } = this.state
    const { phoneNumber, smsCode } = this.props.state
    return (
      network &&
      isValid(checkMobile(phoneNumber), checkCode(smsCode)) &&
      this.dispatch({ type: 'smsLoginAndBindThird', network, success: text => toast.success(text) })
    )
  }

  override renderBody() {
    const { openID, phoneNumber, smsCode } = this.props.state
    const { network, failure } = this.state
    if (failure) {
      // With a network the check itself failed and can be repeated. Without one there is nothing
      // to check again, so the button leads back.
      const [action, act] = network ? ['重新加载', () => this.check(network)] : ['返回', () => this.goBack()]
      return <StateView kind="failed" text={failure} action={action} onAction={act} />
    }
    // Stays blank until the check has brought an `openID`, so the form does not flash up
    // beforehand.
    if (!openID) return null
    return (
      <div className="security-steps">
        <h2 className="detail-title">绑定手机</h2>
        <p>为了您的账户安全请及时绑定手机</p>
        <List>
          <InputRow
            type="phone"
            label="手机号"
            placeholder="请输入手机号"
            value={phoneNumber}
            onChange={phoneNumber => this.input({ phoneNumber })}
            extra={
              <Countdown
                content="获取验证码"
                start={delay =>
                  isValid(checkMobile(phoneNumber)) && this.dispatch({ type: 'accountBMsendVerifyCode', delay })
                }
              />
            }
          />
          <CodeRow value={smsCode} onChange={smsCode => this.input({ smsCode })} />
        </List>
        <Button block color="primary" size="large" onClick={() => this.submit()}>
          绑定
        </Button>
      </div>
    )
  }
}

export default template(AccountBindMobilePage, 'accountBindMobile')
