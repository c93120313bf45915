import { MainTabBar } from 'components/tabbar/MainTabBar'
import { ArticleHomePage } from 'content/routes'
import { StateView, template, ViewComponent } from 'corekit'

const HEADLINES = '2'

/** What happens in the park; so far its headlines. */
class DiscoverPage extends ViewComponent.Base {
  override headerContent = '发现'
  override showback = false

  override renderBody() {
    if (this.props.match.params.tabID === HEADLINES) return this.renderEmbeddedView(ArticleHomePage, {})
    return <StateView kind="empty" text="“发现”正在建设中，敬请期待" />
  }

  override renderFooter() {
    return <MainTabBar active="discover" />
  }
}

export default template(DiscoverPage)
