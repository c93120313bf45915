/*
 * Shows three help texts, one at a time, chosen by the tabs in the footer. All three come with a
 * single loyalGetConfig on mounting, so changing tabs asks for nothing more.
 */
import { TextCard } from '@/components/card/TextCard'
import { ListPlaceholder, Tabs, template, ViewComponent } from '@/corekit'
import './integral-centre.css'
import './intergral.model'

/** What points are, where they come from and what they are good for. */
class IntegralHelpPage extends ViewComponent.Base<'intergral'> {
  override headerContent = '帮助说明'
  override state = { tab: 0 }

  override componentDidMount() {
    this.dispatch({ type: 'loyalGetConfig' })
  }

  /**
   * An empty configuration counts as content too: the model stores an empty object when the
   * service gives none, and undefined just means that no answer has come yet.
   */
  protected override hasContent() {
    return this.props.state.intergralConfigure !== undefined
  }

  override renderBody() {
    const { intergralConfigure: help } = this.props.state
    if (!help) return <ListPlaceholder rows={1} />
    // In the order of the footer's tabs, so tab 1 shows IntegralObtain.
    const texts = [help.IntegralProfile, help.IntegralObtain, help.IntegralUse]
    return <TextCard html={texts[this.state.tab]} />
  }

  override renderFooter() {
    return (
      <div className="points-tabs">
        <Tabs
          tabs={[{ title: '积分简介' }, { title: '积分获取' }, { title: '积分使用' }]}
          onChange={tab => this.setState({ tab })}
        />
      </div>
    )
  }
}

export default template(IntegralHelpPage, 'intergral')
