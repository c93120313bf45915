/*
 * Shows the messages of one scene, whose id and title come from the address, and lets the person
 * open, delete or mark them as read. Opening marks the message first, then works out its target,
 * for some messages with the member's data. Deleting and marking all end in a reload of the list.
 */
import { BarButton } from '@/components/bar/BarButton'
import { CardName } from '@/components/card/CardName'
import { alert, Badge, callModal, friendlyTime, HtmlContent, ListComponent, SwipeRow, template, toast } from '@/corekit'
import type { Notification } from '@/services/notification'
import './message-list.css'
import { isAboutCertification, messageTarget, withList } from './messageTarget'
import './notification.model'
import { trackScene } from './sceneEvents'

/** The messages of one scene, the newest first. */
class NotificationListPage extends ListComponent.Base<'notification'> {
  /**
   * Fields are set in the order they are written, so title has to stand above headerContent, which
   * reads it.
   */
  private readonly title = this.getSearchParam('title') ?? ''
  /**
   * The route calls this parameter type, but the message centre puts the scene's ID there.
   */
  private readonly sceneID = this.props.match.params.type ?? ''
  override headerContent = this.title
  override needsSignIn = true

  override componentDidMount() {
    this.load(1)
    trackScene(this.title, 'browse')
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getNotificationList', sceneID: this.sceneID, pageIndex, pages })
  }

  /**
   * The reload waits for the callback, so that it fetches the messages with their new marks.
   */
  readAllNotif() {
    trackScene(this.title, 'readAll')
    return this.dispatch({ type: 'readAllNotification', sceneID: this.sceneID, callback: () => void this.reload() })
  }

  showDeleteModal({ Delivery }: Notification) {
    const callback = () => {
      toast.success('已删除', 1)
      this.reload()
    }
    // The request hangs on the confirm button alone; cancelling closes the question without any
    // effect. What is deleted is the Delivery, by its ID, and not the Message.
    const onPress = () => this.dispatch({ type: 'deleteNotification', data: Delivery.ID, callback })
    alert('确定删除？', '', [{ text: '取消' }, { text: '确认', onPress }])
  }

  /**
   * Marking as read isn't waited for, so opening isn't held up by it.
   */
  goDetail(message: Notification) {
    // Without the mark the message opens all the same.
    this.dispatch({ type: 'readNotificationAction', ID: message.Delivery.ID, fail: () => undefined })
    // Serves both ways below: called at once without a member, or by getMember's callback with
    // one. A message without a path goes nowhere, yet is still tracked if it counts.
    const open = (member?: Parameters<typeof messageTarget>[1]) => {
      const { path, isCounted } = messageTarget(message, member)
      // Meanwhile the person may have opened another message.
      if (path && this.isInFront) this.goTo(withList(path, this.title, this.sceneID))
      if (isCounted) trackScene(this.title, 'view')
    }
    // Only messages about certification need the member to find their target; the others skip that
    // request.
    if (!isAboutCertification(message)) return open()
    toast.loading('')
    this.dispatch({ type: 'getMember', callback: open })
  }

  override renderHeaderRight() {
    const ask = () => callModal('确定要将全部消息标为已读吗？', () => this.readAllNotif())
    return <BarButton onClick={ask}>全部已读</BarButton>
  }

  /**
   * The dot stands for any IsRead that isn't truthy, so a missing mark shows as unread. The cancel
   * action has no onTap, as it has nothing to do.
   */
  override renderItemsContent(message: Notification) {
    const { Delivery, Message, Content } = message
    const actions = [{ text: '取消' }, { text: '删除', danger: true, onTap: () => this.showDeleteModal(message) }]
    return (
      <section className="message">
        <time>{friendlyTime(Message.SendTime)}</time>
        <SwipeRow actions={actions}>
          <article>
            <CardName lines={2} onOpen={() => this.goDetail(message)}>
              {!Delivery.IsRead && (
                <span role="img" aria-label="未读">
                  <Badge content />
                </span>
              )}
              {Message.Subject}
            </CardName>
            <HtmlContent html={Content?.Summary} />
          </article>
        </SwipeRow>
      </section>
    )
  }
}

export default template(NotificationListPage, 'notification')
