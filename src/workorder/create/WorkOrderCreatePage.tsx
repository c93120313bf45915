/*
 * Loads the form of the catalogue whose code is in the address and turns its submission into a
 * work order. The form's automatic operation hands the base page a writer built on flowOrder,
 * which is called later with what is known of the person by then. Once the operation completes,
 * the page finishes with the state's ID and goes back.
 */
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, template } from '@/corekit'
import type { TransitStateRequest } from '@/services/stateFlow'
import { flowOrder, PENDING_TRIGGER, SUBMIT_TRIGGER, type Known } from './flowOrder'
import { FlowOrderPage } from './FlowOrderPage'

/** The catalogue by which institutions join the park's services. */
const ENROLMENT = 'fwjgrz'

/** An application to the park, by the code of its catalogue. */
class WorkOrderCreatePage extends FlowOrderPage {
  private readonly code = this.props.match.params.code ?? ''

  override componentDidMount() {
    this.load(this.code)
  }

  private submit(state: TransitStateRequest) {
    const write = (known: Known) => flowOrder({ ...known, linked: this.linked, state })
    return this.send(write, () => {
      // The code comes from the address in whatever case the link had, so it is lowered first;
      // ENROLMENT must therefore stay in lower case.
      if (this.code.toLowerCase() === ENROLMENT) setEventWithLabel(TrackingEvents.submitMarketInApplication)
    })
  }

  override renderBody() {
    return this.renderForm({
      autoTriggerCodes: `${SUBMIT_TRIGGER},${PENDING_TRIGGER}`,
      autoOperation: (_, state) => this.submit(state),
      operationComplete: ({ State }) => {
        this.finish(State?.ID)
        this.goBack()
      },
    })
  }
}

export default template(WorkOrderCreatePage, 'wrokorderCreate')
