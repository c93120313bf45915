/*
 * Shows a saved form that can be read but not filled in here, and offers what its handlers need to
 * return or circulate it. The state's id goes to the model, which supplies `form` and `record`;
 * the record draws the fields, and both together give the tips above them. Fields reach the page
 * through the host in the context. While the page is mounted, `window.closeTips` lets code outside
 * it hide the tips.
 */
import { Skeleton } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { alert, getAvatar, NoticeBar, RetryButton, template, toast, ViewComponent, type Id } from '@/corekit'
import type { FlowTask } from '@/services/stateFlow'
import './approval-detail.css'
import './approvalDetail.model'
import { FormSections } from './fields/FormSections'
import { FieldHostContext, type FieldHost } from './fields/host'
import { editableOpinions, opinionsOf, RETURN_REASON, signaturesOf, tipsOf } from './handling'
import { openFile } from './openFile'

interface ApprovalDetailProps {
  stateID: Id
  /** Files say who has uploaded them, and when. */
  namesUploader?: boolean
}

/**
 * Other levels, and a missing one, which counts as 0, draw nothing.
 */
const IMPORTANCE: Partial<Record<number, string>> = { 1: '急', 2: '紧急' }

/** A saved form as it stands, within the page of its application. */
export class ApprovalDetailPage extends ViewComponent.Base<'orvaneapprovalDetail', never, ApprovalDetailProps> {
  override state = { hasTips: true }

  /**
   * One object for the life of the page, so drawing again doesn't make the fields that read the
   * context draw again too. `namesUploader` is therefore taken as it was at the start.
   */
  private readonly host: FieldHost = {
    act: () => undefined,
    isQuestionnaire: false,
    openFile: file => openFile(file, path => this.goTo(path)),
    namesUploader: this.props.namesUploader,
  }

  /**
   * A field rather than a method: it keeps `this` when called from the window, and its identity
   * shows whose function stands there.
   */
  private readonly closeTips = () => this.setState({ hasTips: false })

  override componentDidMount() {
    window.closeTips = this.closeTips
    this.load()
  }

  override componentDidUpdate({ stateID }: this['props']) {
    // The same page may be given another state; without this it would go on showing the former
    // one.
    if (stateID !== this.props.stateID) this.load()
  }

  override componentWillUnmount() {
    // Another page may have put its own function there by now, and that one must stay.
    if (window.closeTips === this.closeTips) window.closeTips = null
  }

  /** What the person has to say about it stays. */
  override refresh() {
    if (!this.props.state.isEdit) this.load()
  }

  override onReturn() {
    // A page of this kind above has replaced the function and cleared it on leaving, so it is set
    // again.
    window.closeTips = this.closeTips
    this.load()
  }

  load() {
    this.dispatch({ type: 'getWorkFlowDetail', data: { StateID: this.props.stateID } })
  }

  // ---- For whoever handles the form

  /** Sends the form back to an earlier task, with what the person has to say about it. */
  returnApproval(task: FlowTask): PromiseLike<void> {
    toast.loading('退回中...')
    return this.dispatch({
      type: 'returnState',
      task,
      // Going back is handed to the message instead of being done at once.
      callback: () => toast.success('退回成功', 2, () => this.goBack()),
    })
  }

  circulate(circulators: readonly { ID: Id }[]): PromiseLike<void> | void {
    // With nobody chosen, nothing is sent.
    if (!circulators.length) return toast.fail('请选择传阅人员', 1)
    toast.loading('传阅中...')
    return this.dispatch({
      type: 'circulateState',
      circulators,
      callback: () => toast.success('传阅成功', 1, () => this.goBack()),
    })
  }

  /** How many opinions the person can write, and how many signatures they can give. */
  isShowTextarea(): number {
    // A number despite the name; 0 serves as "no".
    return editableOpinions(this.props.state.form).length
  }

  isShowSign(): number {
    return signaturesOf(this.props.state.form).length
  }

  getOptions() {
    return opinionsOf(this.props.state.form)
  }

  /** Whose form it is, for pages that don't say so themselves. */
  renderHeaderView() {
    const { State, Task } = this.props.state.form ?? {}
    // The person of the task goes before that of the state, while the title below comes from the
    // state alone. With neither, no head is drawn.
    const person = Task ?? State
    if (!person) return null
    return (
      <div className="card approval-head">
        <span className="approval-avatar">{getAvatar(person.Inputer, person.Bopomofo).letter?.toUpperCase()}</span>
        <div>
          <b>{person.Inputer}</b>
          <p>{State?.Title}</p>
        </div>
        {IMPORTANCE[Task?.Importance ?? 0]}
      </div>
    )
  }

  // ---- What it draws

  private renderTips() {
    const { form, record } = this.props.state
    // The tips are worked out from form and record together, so there are none until both are
    // loaded.
    const tips = this.state.hasTips && form && record ? tipsOf(form, record) : ''
    if (!tips) return null
    // The dialog has the reason as its title, so RETURN_REASON is taken out of its text; the bar
    // keeps it.
    const show = () => alert('退回原因', tips.replace(RETURN_REASON, ''), [{ text: '我知道了' }])
    return (
      <NoticeBar icon={<Icon name="gth" size={18} />} onClick={show}>
        {tips}
      </NoticeBar>
    )
  }

  override renderBody() {
    const { record } = this.props.state
    // Without a record there is either a failure to show or still something to wait for. Once
    // there is one, a later failure leaves the form standing and adds a button to retry.
    if (!record) return this.renderFailure() ?? <DetailPlaceholder />
    return (
      <FieldHostContext value={this.host}>
        {this.renderTips()}
        <FormSections record={record} />
        {this.failureText && <RetryButton onRetry={() => this.retry()} />}
      </FieldHostContext>
    )
  }

  protected override hasContent(): boolean {
    return this.props.state.record !== undefined
  }
}

const DetailPlaceholder = () => (
  <div className="card approval-wait" aria-hidden="true">
    <Skeleton.Paragraph animated lineCount={4} />
  </div>
)

export default template(ApprovalDetailPage, 'orvaneapprovalDetail')
