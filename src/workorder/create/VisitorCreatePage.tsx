import { confirmLeave } from '@/components/form/confirmLeave'
import { template } from '@/corekit'
import { currentCertify } from '@/session/currentCertify'
import '@/session/member.model'
import { RoleChoice } from '../visit/RoleChoice'
import { SUBMIT_TRIGGER, visitorOrder } from './flowOrder'
import { FlowOrderPage } from './FlowOrderPage'

/** Each role has a form of its own. */
const HOST = 'FKYY_sfz'
const GUEST = 'FKYY_fk'

/** Announces a visit: by the person who is visited, or by the visitor. */
class VisitorCreatePage extends FlowOrderPage {
  override headerContent = '访客预约'
  override needsSignIn = 'at once' as const

  override componentDidMount() {
    if (this.param('vt')) return this.load(GUEST)
    // Whoever belongs to a company of the park receives visitors, unless the person says otherwise before we know.
    const choose = (isHost: boolean) => !this.props.state.code && this.load(isHost ? HOST : GUEST)
    this.dispatch({
      type: 'member/getCurrentMemberInfo',
      callback: member => choose(currentCertify(member)?.IsValid === true),
      fail: () => choose(false),
    })
  }

  private chooseRole(code: string) {
    if (code !== this.props.state.code) confirmLeave(this.isEdit, () => this.load(code))
  }

  override renderBody() {
    const { code = HOST } = this.props.state
    const { linked } = this
    return (
      <>
        <RoleChoice roles={[HOST, GUEST]} chosen={code} onChoose={code => this.chooseRole(code)} />
        {this.renderForm({
          autoTriggerCodes: SUBMIT_TRIGGER,
          autoOperation: (_, state) => this.send(known => visitorOrder({ ...known, linked, state })),
        })}
      </>
    )
  }
}

export default template(VisitorCreatePage, 'wrokorderCreate')
