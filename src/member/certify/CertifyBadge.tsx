import { Icon } from '@/components/icon/Icon'
import { isAuth, template, ViewComponent } from '@/corekit'
import { certifyPath, certifyStateText } from '@/session/certification'
import '@/session/myCertify.model'
import './certify-widgets.css'

/** Says in a word how the person stands in the current park, and leads to the certification. */
class CertifyBadge extends ViewComponent.Base<'myCertify'> {
  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'getMember' })
  }

  override renderBody() {
    const { member } = this.props.state
    if (!isAuth() || !member) return null
    return (
      <button type="button" className="certify-badge" onClick={() => this.goTo(certifyPath(member))}>
        <Icon name="anquan" size={18} />
        {certifyStateText(member)}
      </button>
    )
  }
}

export default template(CertifyBadge, 'myCertify')
