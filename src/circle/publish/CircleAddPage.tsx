import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { RequestFormPage, type Check } from '@/components/form'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { Row, template, TextAreaRow, Validators } from '@/corekit'
import './circle-add.css'
import './circleAdd.model'
import SelectCirclePage from './SelectCirclePage'

/** A post with its pictures, for one of the circles that the person has joined, or for none. */
class CircleAddPage extends RequestFormPage<'circleAdd'> {
  override headerContent = '发表动态'
  override needsSignIn = true
  override submitText = '确定发布'
  override sentText = '提交成功'
  override sentSeconds = 1.5
  override sentEvent = TrackingEvents.parkCircleAdd
  /** The circle that the form was opened from. */
  private readonly id: string | undefined = this.props.match.params.ID

  override componentDidMount() {
    this.dispatch({ type: 'getCircleData', id: this.id })
  }

  /** People can write before the circle is known, and without it. */
  override hasContent() {
    return true
  }

  override rules(): Check[] {
    return [[this.props.state.content.trim(), '帖子内容', Validators.required]]
  }

  override send(callback: (id: number) => void) {
    return this.dispatch({ type: 'submitTopic', id: this.id, callback })
  }

  private openCircles() {
    this.input({ circleOpen: true })
    // Where the post goes, if that couldn't be read before.
    if (this.failureText) this.retry()
  }

  override renderBody() {
    const { circle, circleOpen } = this.props.state
    return (
      <>
        <List mode="card">
          <TextAreaRow rows={7} maxLength={500} placeholder="写些什么和大家分享..." {...this.field('content')} />
          <div className="circle-add-pictures">
            <ImageUpload tableName="STDTopic" fileNumLimit={9} fileSuccess={() => this.change({})} />
          </div>
        </List>
        <List mode="card">
          <Row
            icon={<Icon name="chats-circle-duotone" size={24} />}
            label="同步至"
            value={circle ? <span className="circle-add-name">{circle.CircleName}</span> : '话题'}
            onClick={() => this.openCircles()}
          />
        </List>
        {this.renderEmbeddedView(SelectCirclePage, {
          isOpen: circleOpen,
          item: circle,
          canBeNone: !this.id,
          close: () => this.input({ circleOpen: false }),
          confirmSelect: circle => this.change({ circle, circleOpen: false }),
        })}
      </>
    )
  }
}

export default template(CircleAddPage, 'circleAdd')
