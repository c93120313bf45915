/*
 * Shows a carousel with an invitation to certify and a tile that opens the impression page. The
 * member is asked for on mounting if somebody is signed in, and nothing is rendered until it has
 * arrived.
 */
import park from '@/assets/pictures/tile-park.svg'
import { Icon } from '@/components/icon/Icon'
import { Carousel, isAuth, template, ViewComponent } from '@/corekit'
import { certifyPath, certifyStateText } from '@/session/certification'
import '@/session/myCertify.model'
import './certify-widgets.css'

/** Milliseconds for each tile. */
const PACE = 5000

/** Invites to certify, or to see how far the certification is, and to a look at the park. */
class CertifyPromptBanner extends ViewComponent.Base<'myCertify'> {
  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'getMember' })
  }

  override renderBody() {
    const { member } = this.props.state
    // Signing in is tested again on each render, so a member left in the state shows nothing after
    // signing out.
    if (!isAuth() || !member) return null
    // Both comparisons below rest on the exact wording of this text: 待审核 gives 查看进度, 已认证 drops the
    // tile, and any other text gives 马上认证.
    const state = certifyStateText(member)
    return (
      <Carousel className="certify-banner" autoplay={PACE} endless>
        {state !== '已认证' && (
          <button type="button" className="certify-invitation" onClick={() => this.goTo(certifyPath(member))}>
            <Icon name="anquan" size={40} />
            <span>企业认证</span>
            <b>{state === '待审核' ? '查看进度' : '马上认证'}</b>
          </button>
        )}
        <button type="button" onClick={() => this.goTo('impression')}>
          <img src={park} alt="园区印象" />
        </button>
      </Carousel>
    )
  }
}

export default template(CertifyPromptBanner, 'myCertify')
