import { Icon } from 'components/icon/Icon'
import { Badge, template, ViewComponent, type PageProps } from 'corekit'
import './notification-bell.css'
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
      <button type="button" className="notification-bell" aria-label="消息" onClick={() => this.goTo('notification')}>
        <Badge content={Boolean(this.props.state.notificationCount)}>
          <Icon name="lingdang" size={23} />
        </Badge>
      </button>
    )
  }
}

export default template(NotificationBellPage, 'notificationCount')
