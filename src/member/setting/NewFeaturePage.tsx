/*
 * Fetches the newest update on mounting and shows its remark as plain text.
 */
import { NoData, template, ViewComponent } from '@/corekit'
import './aboutversion.model'
import './setting.css'

/** What the last update has brought. */
class NewFeaturePage extends ViewComponent.Base<'aboutversion'> {
  override headerContent = '新功能介绍'
  override bodyClass = 'white-bg'

  override componentDidMount() {
    this.dispatch({ type: 'getNewHotAppVersion' })
  }

  override renderBody() {
    const { hotversion } = this.props.state
    if (hotversion) return <div className="new-feature">{hotversion.Remark}</div>
    // Undefined means that no answer has come yet, and nothing is drawn; only null, an answer
    // without an update, brings up NoData.
    return hotversion === null && <NoData />
  }
}

export default template(NewFeaturePage, 'aboutversion')
