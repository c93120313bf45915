/*
 * Draws a row for each login type and lets a tap bind or unbind the account there. The rows depend
 * on `social` in the model's state, which the page requests when it mounts. A binding runs in two
 * halves: the confirmed tap starts the authorisation, whose code the model puts into the address,
 * and the page that mounts with this address hands the code back to the model for the exchange.
 */
import { List } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { alert, loginType, Row, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import type { LoginType } from '@/corekit'
import './accountBindMobile.model'
import { networks } from './networks'
import { takeCode } from './socialAuthorisation'

const confirm = (title: string, onPress: () => unknown) =>
  alert(title, '', [{ text: '取消' }, { text: '确认', onPress }])

/** The accounts at social networks by which the person can sign in. */
class SocialAccountPage extends ViewComponent.Base<'accountBindMobile'> {
  override showloading = false
  override headerContent = '社交账号'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'accountAccess' })
    this.bindAuthorised()
  }

  override refresh() {
    this.dispatch({ type: 'accountAccess' })
  }

  override hasContent() {
    // An empty list is content too: it says that nothing is bound, while undefined says that no
    // answer has come yet.
    return this.props.state.social !== undefined
  }

  /** After an authorisation its code comes in the address, and with it the page anew. */
  private bindAuthorised() {
    const thirdcode = this.getSearchParam('thirdcode')
    // Taking the code also uses it up, so mounting again with the same address finds no network
    // and stops at the next line.
    const network = takeCode(thirdcode)
    if (!thirdcode || !network) return
    this.dispatch({ type: 'socialGetThirdAccountBindAction', network, thirdcode, success: text => toast.success(text) })
  }

  private bind(network: LoginType) {
    confirm('是否绑定社交账号？', () => {
      setEventWithLabel(networks[network].bindEvent)
      this.dispatch({ type: 'socialThirdLogin', network })
    })
  }

  private unbind(network: LoginType, openID: string) {
    confirm('是否解除绑定？', () =>
      this.dispatch({ type: 'accountUnBindAction', network, openID, success: text => toast.success(text) }),
    )
  }

  override renderBody() {
    return <List mode="card">{Object.values(loginType).map(network => this.renderNetwork(network))}</List>
  }

  private renderNetwork(network: LoginType) {
    // After a change the model deletes `social` until the new answer arrives. Meanwhile a row has
    // neither a status nor a tap handler.
    const { social } = this.props.state
    const { name, mark, platform } = networks[network]
    const bound = social?.find(({ OpenPlatformCode }) => OpenPlatformCode === platform)
    return (
      <Row
        key={network}
        icon={<Icon name={mark} size={24} />}
        label={name}
        extra={social && (bound ? '已绑定' : '未绑定')}
        onClick={social && (() => (bound ? this.unbind(network, bound.OpenID) : this.bind(network)))}
      />
    )
  }
}

export default template(SocialAccountPage, 'accountBindMobile')
