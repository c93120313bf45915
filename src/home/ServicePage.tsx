import { MainTabBar } from 'components/tabbar/MainTabBar'
import { isAuth, StateView, template, ViewComponent } from 'corekit'

/** All services of the park. Until they stand here, people can already sign in. */
class ServicePage extends ViewComponent.Base {
  override headerContent = '服务'
  override showback = false

  override renderBody() {
    const offer = !isAuth() && { action: '登录', onAction: () => this.goTo('login') }
    return <StateView kind="empty" text="“服务”正在建设中，敬请期待" {...offer} />
  }

  override renderFooter() {
    return <MainTabBar active="service" />
  }
}

export default template(ServicePage)
