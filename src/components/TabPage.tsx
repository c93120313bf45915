import { isAuth, StateView, template, ViewComponent, type PublishedPage } from 'corekit'
import { MainTabBar } from './tabbar/MainTabBar'

/** Stands for a main page until it is built. People can already sign in there. */
export function tabPage(title: string, active: 'discover' | 'service' | 'my'): PublishedPage {
  class TabPage extends ViewComponent.Base {
    override headerContent = title
    override showback = false

    override renderBody() {
      const offer = !isAuth() && { action: '登录', onAction: () => this.goTo('login') }
      return <StateView kind="empty" text={`“${title}”正在建设中，敬请期待`} {...offer} />
    }

    override renderFooter() {
      return <MainTabBar active={active} />
    }
  }
  return template(TabPage)
}
