import { template } from '@/corekit'
import { FlowOrderPage } from './FlowOrderPage'

/** An application that was sent, to be corrected or completed: it goes on from where it stands. */
class WorkOrderEditPage extends FlowOrderPage {
  override needsSignIn = true
  /** The form itself says what is wrong. */
  protected override hasContent(): boolean {
    return true
  }

  override renderBody() {
    const { stateID, nextNodeID, routeID } = this.props.match.params
    return this.renderForm({
      stateID,
      nextNodeID,
      routeID,
      operationComplete: () => {
        this.finish(Number(stateID))
        this.goBack()
      },
    })
  }
}

export default template(WorkOrderEditPage, 'wrokorderCreate')
