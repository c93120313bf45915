import { isAuth, template, ViewComponent } from '@/corekit'
import './integral-tag.css'
import './intergral.model'
import { notePointsKnown, shortPoints } from './points'

/** The person's own points, and the way to where they come from. */
class IntegralTag extends ViewComponent.Base<'intergral'> {
  private isLoaded = false

  override componentDidMount() {
    this.load()
  }

  /** A sign-in may end only after the person has stepped back from it. */
  override componentDidUpdate() {
    if (!this.isLoaded && isAuth()) this.load()
  }

  override refresh() {
    this.load()
  }

  load() {
    this.isLoaded = isAuth()
    if (this.isLoaded) this.dispatch({ type: 'getLoyal' })
  }

  private open() {
    notePointsKnown()
    this.goTo('/my/integral')
  }

  override renderBody() {
    if (!isAuth()) return null
    return (
      <button type="button" className="integral-tag" onClick={() => this.open()}>
        {/* Without the figure it still leads to the points. */}
        {shortPoints(this.props.state.userIntergral)} 积分
      </button>
    )
  }
}

export default template(IntegralTag, 'intergral')
