/*
 * Shows a signed-in person's points as a button to the points page, and renders nothing for
 * anybody else. Mounting asks the shared model for the figure with getLoyal, and rendering reads
 * userIntergral from there, with 0 until it arrives. A tap first notes the points as known, which
 * is what the badge's mark depends on, and then navigates.
 */
import { Icon } from '@/components/icon/Icon'
import { Badge, isAuth, template, ViewComponent } from '@/corekit'
import './integral-tag.css'
import './intergral.model'
import { isPointsKnown, notePointsKnown, shortPoints } from './points'

/** The person's points with their name, marked until somebody has opened them for the first time. */
class IntegralBadge extends ViewComponent.Base<'intergral'> {
  override componentDidMount() {
    if (isAuth()) this.dispatch({ type: 'getLoyal' })
  }

  private open() {
    notePointsKnown()
    this.goTo('integral')
  }

  override renderBody() {
    if (!isAuth()) return null
    return (
      <button type="button" className="integral-badge" onClick={() => this.open()}>
        <Badge content={!isPointsKnown()}>
          <Icon name="coins-duotone" size={32} color={3} />
        </Badge>
        <b>{shortPoints(this.props.state.userIntergral ?? 0)}</b>
        可用积分
      </button>
    )
  }
}

export default template(IntegralBadge, 'intergral')
