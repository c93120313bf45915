import { currentCertify } from 'components/certifyGate/currentCertify'
import { confirmLeave } from 'components/form/confirmLeave'
import { Icon } from 'components/icon/Icon'
import { history, isAuth, template } from 'corekit'
import 'member/member.model'
import { SUBMIT_TRIGGER, visitorOrder } from './flowOrder'
import { FlowOrderPage } from './FlowOrderPage'
import './visitor-create.css'

/** Each role has a form of its own. */
const ROLES = [
  { code: 'FKYY_sfz', name: '受访者', icon: 'office-chair-duotone' },
  { code: 'FKYY_fk', name: '访客', icon: 'yonghu' },
] as const
const [HOST, GUEST] = ROLES

/** Announces a visit: by the person who is visited, or by the visitor. */
class VisitorCreatePage extends FlowOrderPage {
  override headerContent = '访客预约'

  override componentDidMount() {
    if (!isAuth()) return history.replace('/login')
    if (this.param('vt')) return this.load(GUEST.code)
    // Whoever belongs to a company of the park receives visitors, unless the person says otherwise before we know.
    const choose = (isHost: boolean) => !this.props.state.code && this.load((isHost ? HOST : GUEST).code)
    this.dispatch({
      type: 'member/getCurrentMemberInfo',
      callback: member => choose(currentCertify(member)?.IsValid === true),
      fail: () => choose(false),
    })
  }

  private chooseRole(code: string) {
    if (code !== this.props.state.code) confirmLeave(this.isEdit, () => this.load(code))
  }

  private renderRoles() {
    const { code = HOST.code } = this.props.state
    const [host, guest] = ROLES.map(role => {
      const isChosen = role.code === code
      return (
        <button
          key={role.code}
          type="button"
          className={isChosen ? 'visitor-role is-chosen' : 'visitor-role'}
          aria-pressed={isChosen}
          onClick={() => this.chooseRole(role.code)}
        >
          <Icon name={role.icon} tile={64} color={isChosen ? 1 : 0} />
          {isChosen && <Icon name="xuanzhong" size={20} />}
          {role.name}
        </button>
      )
    })
    return (
      <div className="card visitor-roles">
        {host}
        <span>请问您是？</span>
        {guest}
      </div>
    )
  }

  override renderBody() {
    const { catalogue, contact } = this.props.state
    const { linked } = this
    return (
      <>
        {this.renderRoles()}
        {this.renderForm({
          autoTriggerCodes: SUBMIT_TRIGGER,
          autoOperation: (_, state) => this.send(visitorOrder({ catalogue, contact, linked, state })),
        })}
      </>
    )
  }
}

export default template(VisitorCreatePage, 'wrokorderCreate')
