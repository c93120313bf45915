import { isAuth, template, ViewComponent } from 'corekit'
import './integral-tag.css'
import './intergral.model'

const MOST = 99_999

/** The person's own points, and the way to where they come from. */
class IntegralTag extends ViewComponent.Base<'intergral'> {
  override componentDidMount() {
    this.load()
  }

  override onReturn() {
    this.load()
  }

  load() {
    if (isAuth()) this.dispatch({ type: 'getLoyal' })
  }

  override renderBody() {
    if (!isAuth()) return null
    const { userIntergral = 0 } = this.props.state
    return (
      <button type="button" className="integral-tag" onClick={() => this.goTo('/my/integral')}>
        {userIntergral > MOST ? `${MOST}+` : userIntergral} 积分
      </button>
    )
  }
}

export default template(IntegralTag, 'intergral')
