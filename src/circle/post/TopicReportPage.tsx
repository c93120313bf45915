/*
 * Takes a required reason and optional pictures for reporting a post. The text is kept in the
 * `circleTopicDetail` state that also holds the post, while the post's id comes from the address,
 * so `send` passes on only the id and the model adds the rest.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { RequestFormPage, type Check } from '@/components/form'
import { template, TextAreaRow, Validators } from '@/corekit'
import './circleTopicDetail.model'
import './topic-report.css'

/** Tells the park what is wrong with the post beneath. */
class TopicReportPage extends RequestFormPage<'circleTopicDetail'> {
  static override readonly isFurtherStep = true
  override headerContent = '举报'
  override submitText = '提交'
  override sentText = '提交成功'
  override sentSeconds = 1.5

  override componentDidMount() {
    // The form shares its state with the post, so it starts by emptying the text and the edit
    // mark.
    this.input({ content: '', isEdit: false })
  }

  override rules(): Check[] {
    // Trimmed for the check alone: a reason of blanks counts as empty, but the text is sent as
    // typed.
    return [[this.props.state.content.trim(), '帖子内容', Validators.required]]
  }

  override send(callback: (id: number) => void) {
    const { topicID = '' } = this.props.match.params
    return this.dispatch({ type: 'submitTopicReport', topicID, callback })
  }

  override renderBody() {
    return (
      <List mode="card">
        <TextAreaRow
          rows={7}
          maxLength={1000}
          placeholder="请填写举报原因，我们将尽快处理"
          {...this.field('content')}
        />
        <div className="caption topic-report-pictures">
          <ImageUpload tableName="STDTopic" fileNumLimit={9} fileSuccess={() => this.change({})} />
          <p>请上传图片证据（选填）</p>
        </div>
      </List>
    )
  }
}

export default template(TopicReportPage, 'circleTopicDetail')
