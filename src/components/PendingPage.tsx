import { StateView, template, ViewComponent, type PublishedPage } from 'corekit'

/** Stands where a feature isn't built yet: its title and a line that says so. */
export function pendingPage(title: string): PublishedPage {
  class PendingPage extends ViewComponent.Base {
    override headerContent = title

    override renderBody() {
      return <StateView kind="empty" text={`“${title}”正在建设中，敬请期待`} />
    }
  }
  return template(PendingPage)
}
