import { resourceTypeName } from '@/components/resource/kinds'
import { NavigationBar, StateView, ViewComponent } from '@/corekit'
import './orderPayback.model'
import './pay-result.css'

/** The result, the form that paid and the page before it lie between here and where the booking began. */
const STEPS_OUT = 3

/** An order that was first submitted and then paid has two results, one above the other. */
const hasTwoResults = (url: string) => /\/resourceSubmitSucceed\/[^/]+\/[^/]+\/resourcePay/.test(url)

/** What the pages have in common that tell how the payment of an order ended. */
export abstract class PayResultPage extends ViewComponent.Base<'orderPayback'> {
  override needsSignIn = true
  override headerContent = () => {
    const { order } = this.props.state
    return order && `${resourceTypeName(order.ResourceType)}预订`
  }

  override componentDidMount() {
    this.load()
  }

  get id() {
    return this.props.match.params.id ?? ''
  }

  load() {
    this.dispatch({ type: 'initPage', data: { id: this.id } })
  }

  /** The arrow leads out of the booking, not back into its form. */
  override renderHeaderLeft() {
    const steps = STEPS_OUT + (hasTwoResults(this.props.match.url) ? 1 : 0)
    return <NavigationBar.Back onBack={() => this.goBack(steps)} />
  }

  /** The result is known even when the order can't be read. */
  protected override hasContent() {
    return true
  }

  /** In place of what needs the order. */
  protected renderWithoutOrder() {
    const { failureText } = this
    return failureText && <StateView kind="failed" text={failureText} {...this.remedy} />
  }
}
