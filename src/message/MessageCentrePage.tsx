/*
 * Shows one row for each message scene with its unread count and opens the scene's list on a tap.
 * Mounting and refreshing both dispatch initPage, and the rows and the known scenes are then read
 * from the notification model's state.
 */
import { List } from 'antd-mobile'
import { ListPlaceholder, NoData, Row, template, ViewComponent } from '@/corekit'
import type { SceneSummary } from '@/services/notification'
import './message-centre.css'
import './notification.model'
import { trackScene } from './sceneEvents'

/** Teal, orange and blue in turn. */
const COLORS = [1, 3, 2]

/** For each kind of message how many are new. */
class MessageCentrePage extends ViewComponent.Base<'notification'> {
  override headerContent = '消息中心'
  override needsSignIn = true

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  override refresh() {
    this.dispatch({ type: 'initPage' })
  }

  /**
   * An empty list counts as content, since the answer has come; only undefined means that nothing
   * has arrived yet.
   */
  protected override hasContent() {
    return this.props.state.notificationScene !== undefined
  }

  /**
   * The scene found by ID among all scenes comes before the one attached to the row; if neither
   * has a name, the result is "".
   */
  findSceneName({ Message, Scene }: SceneSummary): string {
    const known = this.props.state.allNotificationScene?.find(({ ID }) => ID === Message?.SceneID)
    return (known ?? Scene)?.SceneName ?? ''
  }

  goNotificationList(row: SceneSummary) {
    const name = this.findSceneName(row)
    const { SceneID, NotificationType } = row.Message ?? {}
    // The title travels in the address because the list page takes its heading from there;
    // encoding keeps a "&" in it from ending the parameter. A missing, zero or non-numeric type
    // becomes empty instead of "NaN".
    this.goTo(`list/${SceneID}?title=${encodeURIComponent(name)}&notificationType=${Number(NotificationType) || ''}`)
    trackScene(name, 'open')
  }

  /**
   * The colours repeat after three rows: rows 0 to 3 get 1, 3, 2 and 1 again.
   */
  override renderBody() {
    const { notificationScene: rows } = this.props.state
    if (!rows) return <ListPlaceholder rows={3} />
    if (!rows.length) return <NoData />
    return (
      <List mode="card" className="message-scenes">
        {rows.map((row, i) => this.renderScene(row, COLORS[i % COLORS.length]))}
      </List>
    )
  }

  /**
   * The mark shows the third and fourth characters of the name, "活动" for "园区活动"; a name of two
   * characters or fewer leaves it empty.
   */
  private renderScene(row: SceneSummary, color: number | undefined) {
    const name = row.Scene?.SceneName ?? ''
    const count = row.UnRead ?? 0
    return (
      <Row
        key={row.Message?.SceneID}
        icon={<span className={`icon-tile message-scene-mark color-${color}`}>{name.slice(2, 4)}</span>}
        label={name}
        description={
          <>
            您有<b className={count ? 'is-new' : ''}>{count}</b>条新消息
          </>
        }
        onClick={() => this.goNotificationList(row)}
      />
    )
  }
}

export default template(MessageCentrePage, 'notification')
