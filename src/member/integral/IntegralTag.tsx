import { isAuth, template, ViewComponent } from 'corekit'
import './integral-tag.css'
import './intergral.model'

const MOST = 99_999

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

  override onReturn() {
    this.load()
  }

  load() {
    this.isLoaded = isAuth()
    if (this.isLoaded) this.dispatch({ type: 'getLoyal' })
  }

  override renderBody() {
    if (!isAuth()) return null
    const { userIntergral } = this.props.state
    // Without the figure it still leads to the points.
    const figure = userIntergral && userIntergral > MOST ? `${MOST}+` : userIntergral
    return (
      <button type="button" className="integral-tag" onClick={() => this.goTo('/my/integral')}>
        {figure} 积分
      </button>
    )
  }
}

export default template(IntegralTag, 'intergral')
