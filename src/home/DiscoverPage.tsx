/*
 * Shows the activities for tab '1', the articles for tab '2', and a notice that the page is being
 * built for any other tab or none. The tab is read from the address at each render, so no state is
 * kept.
 */
import { MainTabBar } from 'components/tabbar/MainTabBar'
import { ActivityListPage } from 'content/activity/routes'
import { ArticleHomePage } from 'content/routes'
import { StateView, template, ViewComponent } from 'corekit'

const ACTIVITIES = '1'
const HEADLINES = '2'

/** What happens in the park; so far its activities and headlines. */
class DiscoverPage extends ViewComponent.Base {
  override headerContent = '发现'
  override showback = false

  override renderBody() {
    const { tabID } = this.props.match.params
    if (tabID === ACTIVITIES) return this.renderEmbeddedView(ActivityListPage, {})
    if (tabID === HEADLINES) return this.renderEmbeddedView(ArticleHomePage, {})
    return <StateView kind="empty" text="“发现”正在建设中，敬请期待" />
  }

  override renderFooter() {
    return <MainTabBar active="discover" />
  }
}

export default template(DiscoverPage)
