import { StateView, template, ViewComponent } from '@/corekit'

/** Stands for a message whose address nobody knows. */
class PageLoadFailedPage extends ViewComponent.Base {
  override headerContent = '消息中心'

  override renderBody() {
    return <StateView kind="failed" text="页面读取失败!" />
  }
}

export default template(PageLoadFailedPage)
