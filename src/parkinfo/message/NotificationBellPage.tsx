import { BarIcon } from 'components/bar/BarIcon'
import { template, ViewComponent, type PageProps } from 'corekit'
import './notificationCount.model'

/** The bell in the bar of a main page, with a dot while there are unread messages. */
class NotificationBellPage extends ViewComponent.Base<'notificationCount'> {
  override namespace = 'notificationCount' as const

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  override componentDidUpdate(before: PageProps<'notificationCount'>) {
    // Messages read meanwhile no longer count.
    if (this.hasReturned(before)) this.dispatch({ type: 'getNotificationCount' })
  }

  override renderBody() {
    return (
      <BarIcon
        name="lingdang"
        label="消息"
        dot={Boolean(this.props.state.notificationCount)}
        onClick={() => this.goTo('notification')}
      />
    )
  }
}

export default template(NotificationBellPage, 'notificationCount')
