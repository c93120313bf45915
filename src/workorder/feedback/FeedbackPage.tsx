/*
 * Lets a person choose a type of problem, describe it, add pictures and leave a mobile number. The
 * fields live in the feedback model: the rows write to it, the rules read from it, and sending
 * passes no more than a callback because the model gathers the rest itself. Two background reads
 * supply the account and the catalogue, from which the link to the person's own feedback is made.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { RequestFormPage, type Check } from '@/components/form'
import { TrackingEvents } from '@/components/tracking'
import { InputRow, RadioRow, template, TextAreaRow, Validators } from '@/corekit'
import './feedback.css'
import './feedback.model'

/**
 * A title is at once the key of its row, the value kept as problemType and the Subject of the
 * order that is sent, so no two may be alike.
 */
const PROBLEM_TYPES = [
  { title: '功能异常', content: '不能正常使用现有功能' },
  { title: '使用建议', content: '用的不满意的地方都提过来吧' },
  { title: '功能需求', content: '现有功能不能满足' },
  { title: '系统闪退', content: 'APP意外退出，闪退' },
]

/** Milliseconds after a failure. */
const PAUSE = 5000

class FeedbackPage extends RequestFormPage<'feedback'> {
  override headerContent = '意见反馈'
  override sentText = '提交成功,请至我的反馈中关注最新状态！'
  override sentEvent = TrackingEvents.submitFeedback

  /**
   * Timers of the repeated reads, kept so that leaving the page can stop them.
   */
  private readonly pauses = new Set<ReturnType<typeof setTimeout>>()

  override componentDidMount() {
    // Read separately, so that a failure of one repeats that one alone.
    this.read('getFeedbackData')
    this.read('getCatalogue')
  }

  override componentWillUnmount() {
    // Without this a waiting read would still be sent after the page has gone. Timers that have
    // already run remain in the set, and clearing them does nothing.
    this.pauses.forEach(clearTimeout)
  }

  /** The form does without them, but the way to one's own feedback doesn't: they are asked for until they have come. */
  private read(type: 'getFeedbackData' | 'getCatalogue') {
    // A failure schedules the same read again after the pause, for as long as it goes on failing;
    // a success schedules nothing.
    this.dispatch({ type, fail: () => this.pauses.add(setTimeout(() => this.read(type), PAUSE)) })
  }

  /**
   * The form can be filled in before either read has answered.
   */
  override hasContent() {
    return true
  }

  override ownRequests() {
    const { userID, catalog } = this.props.state
    // Both parts are needed: account 9 and catalogue 12 give list/9/12, which the list page reads
    // as id and cateId. Until both have come there is no link.
    return userID && catalog ? { path: `list/${userID}/${catalog.ID}`, title: '我的反馈' } : undefined
  }

  override rules(): Check[] {
    const { problemType, description, contactMobile } = this.props.state
    return [
      [problemType, '问题类型', Validators.required],
      [description, '详细描述', Validators.required],
      [contactMobile, '手机号码', Validators.required, Validators.cellphone],
    ]
  }

  override send(callback: (id: number) => void) {
    return this.dispatch({ type: 'submitFeedback', callback })
  }

  override renderBody() {
    const { problemType } = this.props.state
    return (
      <>
        <List mode="card" header="问题类型">
          {PROBLEM_TYPES.map(({ title, content }) => (
            <RadioRow
              key={title}
              label={title}
              description={content}
              checked={title === problemType}
              onChoose={() => this.change({ problemType: title })}
            />
          ))}
        </List>
        <List mode="card" header="详细描述">
          <TextAreaRow
            grows
            placeholder="如果您对我们有什么建议，想法，期望，请告诉我们"
            {...this.field('description')}
          />
          <div className="feedback-photos">
            <ImageUpload tableName="KXServiceOrder" fileSuccess={() => this.change({})} />
          </div>
        </List>
        <List mode="card">
          <InputRow label="手机号码" type="phone" placeholder="手机号码" {...this.field('contactMobile')} />
        </List>
      </>
    )
  }
}

export default template(FeedbackPage, 'feedback')
