/*
 * Shows one of three embedded pages below a strip of tabs. The address picks the first tab, later
 * taps go through choose, and the shared model counts them.
 */
import { CircleHomePage } from '@/circle/routes'
import { MainTabBar } from '@/components/tabbar/MainTabBar'
import { ActivityListPage } from '@/content/activity/routes'
import { ArticleHomePage } from '@/content/routes'
import { Tabs, template, ViewComponent } from '@/corekit'
import './discoverhome.model'

/**
 * A tab's position is its number in the address, in selectTag and in the switch of renderBody, so
 * a new order has to change there too. An address with 2 opens the third tab; 7 or no number opens
 * the first.
 */
const TABS = [{ title: '话题' }, { title: '活动' }, { title: '资讯' }]

/** What people talk about, what happens, and what is written in the park. */
class DiscoverPage extends ViewComponent.Base<'discoverhome'> {
  // The strip of tabs stands there, whoever draws the other bars.
  override showheader = true
  override barShadow = true
  private scrollArea: HTMLElement | null = null
  /** The address says what is shown first. */
  override state = {
    selectTag: Number(this.props.match.params.tabID) in TABS ? Number(this.props.match.params.tabID) : 0,
  }

  override refScroll(scrollArea: HTMLElement | null) {
    this.scrollArea = scrollArea
  }

  choose(selectTag: number) {
    // Only a change of tab goes back to the top; tapping the current one keeps the position.
    if (selectTag !== this.state.selectTag) this.scrollArea?.scrollTo(0, 0)
    this.setState({ selectTag })
    // Counts taps on the current tab too, and CircleHomePage receives the number.
    this.input({ clickNum: (this.props.state.clickNum ?? 0) + 1 })
  }

  override renderHeader() {
    return <Tabs tabs={TABS} index={this.state.selectTag} onTap={index => this.choose(index)} />
  }

  override renderBody() {
    const { clickNum } = this.props.state
    switch (this.state.selectTag) {
      case 0:
        return this.renderEmbeddedView(CircleHomePage, { clickNum })
      case 1:
        return this.renderEmbeddedView(ActivityListPage, {})
      default:
        return this.renderEmbeddedView(ArticleHomePage, {})
    }
  }

  override renderFooter() {
    return <MainTabBar active="discover" />
  }
}

export default template(DiscoverPage, 'discoverhome')
