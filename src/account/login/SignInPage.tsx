import { isValid } from '@/components/form/isValid'
import { AppEvents } from '@/components/tracking'
import '../login.model'
import {
  history,
  isAuth,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
  type LoginType,
  type PageProps,
} from '@/corekit'
import { ClassicForm } from './ClassicForm'
import { editions, type Edition, type EditionName } from './editions'
import { checkConsent, checkName, checkSecret, isSms } from './form'
import { Networks } from './Networks'
import './sign-in.css'
import { WhiteForm } from './WhiteForm'

interface Options {
  edition: EditionName
}

/** Signs in by a code, a password or the account of a social network. */
class SignInPage extends ViewComponent.Base<'login', never, Options> {
  override headerContent = '登录'
  override showloading = false
  override state = { isTyping: false }
  private readonly edition: Edition = editions[this.props.edition]
  override showheader = this.edition.brand ? false : undefined
  override bodyClass = this.edition.brand ? 'sign-in sign-in-white' : 'sign-in'
  private readonly fullHeight = window.innerHeight
  /** Somebody signed in has come to change the account. */
  private readonly isChange = isAuth()
  /** The person is signed in, but has yet to be led to the change of a weak password. */
  private isWeak = false

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
    if (this.edition.asksAgain) this.input({ checked: false })
    window.addEventListener('resize', this.follow)
  }

  override componentDidUpdate(before: PageProps<'login', never, Options>) {
    if (before.state.showloading) this.leaveSignedIn()
  }

  override onReturn() {
    this.leaveSignedIn()
  }

  /** Whoever opened a text or stepped back from the code while the sign-in was under way isn't left on the form. */
  private leaveSignedIn() {
    const isOver = !this.props.state.showloading && isAuth() && !this.isChange
    // Later: while the step back that led here is still under way, a further one does nothing.
    if (isOver && this.isInFront && !this.isWeak) setTimeout(() => this.goBack())
  }

  override componentWillUnmount() {
    window.removeEventListener('resize', this.follow)
  }

  /** The keyboard takes the room of the networks. */
  private readonly follow = () => this.setState({ isTyping: window.innerHeight < this.fullHeight })

  private signIn() {
    const form = this.props.state
    if (form.showloading || !isValid(checkName(form), checkSecret(form), checkConsent(form))) return
    if (isSms(form)) {
      this.dispatch({ type: 'smsLogin', steps: 1 })
      setEventWithLabel(AppEvents.c_app_Myself_verificationCodeLogin)
    } else {
      this.dispatch({ type: 'pwdLogin', onWeak: () => this.strengthen() })
      setEventWithLabel(AppEvents.c_app_Myself_accountPasswordLogin)
    }
  }

  /** Also for somebody who has left the page meanwhile. */
  private strengthen() {
    this.isWeak = true
    const change = this.resolveRoutePath('pchangePassword/1')
    toast.fail('登录密码太过简单，请修改密码', 1.5, () => {
      this.isWeak = false
      history.push(change)
    })
  }

  /** Stepping back only ends the message sooner. */
  override onBackKey() {
    return this.isWeak ? toast.hide : undefined
  }

  private signInAt(network: LoginType) {
    toast.loading('正在拉取...', 3)
    void this.dispatch({ type: 'thirdLogin', network }).then(toast.hide, toast.hide)
  }

  override renderBody() {
    const { brand, networks } = this.edition
    const props = {
      form: this.props.state,
      input: (data: Partial<typeof this.props.state>) => this.input(data),
      open: (path: string) => this.goTo(path),
      signIn: () => this.signIn(),
    }
    return (
      <>
        {brand ? (
          <WhiteForm {...props} brand={brand} onBack={() => this.goBack()} />
        ) : (
          <ClassicForm
            {...props}
            swap={() => this.dispatch({ type: 'swap' })}
            sendCode={delay => this.dispatch({ type: 'sendVerifyCode', delay })}
          />
        )}
        {networks && !this.state.isTyping && <Networks shown={networks} onChoose={network => this.signInAt(network)} />}
      </>
    )
  }
}

export default template(SignInPage, 'login')
