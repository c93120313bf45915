import { template, ViewComponent } from '@/corekit'
import { BarIcon } from '../bar/BarIcon'
import './notificationCount.model'

/** The bell in the bar of a main page, with a dot while there are unread messages. */
class NotificationBellPage extends ViewComponent.Base<'notificationCount'> {
  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  override refresh() {
    // Messages read meanwhile no longer count.
    this.dispatch({ type: 'getNotificationCount' })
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
