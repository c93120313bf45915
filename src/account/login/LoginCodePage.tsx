/*
 * Takes the code in one real input and mirrors its digits in separate cells. Each change is
 * cleaned in type; a full code is copied into the login model as password, and smsLogin then uses
 * it with the loginName that the form beneath has left there. The countdown asks for a code
 * through the same model.
 */
import { createRef } from 'react'
import { AppEvents } from '@/components/tracking'
import { Countdown, setEventWithLabel, template, ViewComponent, type ServiceError } from '@/corekit'
import '../login.model'
import '../security/security.css'
import './login-code.css'

const LENGTH = 4

/** The code that has come by SMS; its last digit signs in. */
class LoginCodePage extends ViewComponent.Base<'login'> {
  static override readonly isFurtherStep = true
  override showloadingContent = '登录中'
  override bodyClass = 'white-bg'
  override state = { code: '' }
  private readonly digits = createRef<HTMLInputElement>()

  override componentDidMount() {
    // After a reload the form beneath is empty again.
    if (this.props.state.loginName) this.digits.current?.focus()
    else this.goBack()
  }

  private type(text: string) {
    if (this.props.state.showloading) return
    // Normalising comes first because \D would throw full-width digits away: "１２ 3４5" becomes "12
    // 345", then "12345", then "1234".
    const code = text.normalize('NFKC').replace(/\D/g, '').slice(0, LENGTH)
    this.setState({ code })
    // In an event handler setState doesn't change this.state at once, so this compares with the
    // earlier code. A fifth digit behind 1234 is cut off and doesn't sign in again.
    if (code.length < LENGTH || code === this.state.code) return
    // smsLogin reads the code from the model, so this has to come before the dispatch.
    this.input({ password: code })
    // Two steps back: this page and the form beneath it.
    this.dispatch({ type: 'smsLogin', steps: 2 }).then(undefined, ({ status }: Partial<ServiceError>) => {
      // Refused, it has to be typed anew. Without an answer it may still be right.
      if (status) this.setState({ code: '' })
    })
    setEventWithLabel(AppEvents.c_app_Myself_verificationCodeLogin)
  }

  override renderBody() {
    const { code } = this.state
    return (
      <div className="security-steps">
        <h2 className="detail-title">输入手机验证码</h2>
        <div className="login-code">
          <input
            ref={this.digits}
            type="tel"
            aria-label="验证码"
            autoComplete="one-time-code"
            value={code}
            onChange={event => this.type(event.target.value)}
          />
          {Array.from({ length: LENGTH }, (_, i) => (
            <span key={i} className={i === Math.min(code.length, LENGTH - 1) ? 'is-next' : undefined}>
              {code[i]}
            </span>
          ))}
        </div>
        <Countdown
          content="获取验证码"
          startAfter={500}
          start={delay => this.dispatch({ type: 'sendVerifyCode', delay })}
        />
      </div>
    )
  }
}

export default template(LoginCodePage, 'login')
