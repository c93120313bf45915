/*
 * Shows one application to join a company and lets the administrator decide on it. Mounting takes
 * the record's ID and loads the attachments and the record. Both decisions end in review: accept
 * reaches it after a confirmation, passChk after checking the reason. When the update reports
 * success, the page loads the record again, and the footer offers a decision only while the record
 * has none.
 */
import { List } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { FootBar } from '@/components/bar/FootBar'
import { dialPrompt } from '@/components/dialPrompt'
import { isValid } from '@/components/form/isValid'
import { TrackingEvents } from '@/components/tracking'
import {
  alert,
  Button,
  DialogWindow,
  InputRow,
  Row,
  setEventWithLabel,
  template,
  toast,
  Validators,
  ViewComponent,
  type TrackingEvent,
} from '@/corekit'
import { RecordWaiting } from '../RecordWaiting'
import './staff.css'
import './staffmanagerApprovalDetail.model'

/** The administrator passes an application, or returns it with a reason. */
class StaffManagerApprovalDetailPage extends ViewComponent.Base<'staffmanagerApprovalDetail'> {
  override headerContent = '员工认证审核详情'
  override needsSignIn = true
  override state = { reason: '', isReasonOpen: false }
  private id = ''

  override componentDidMount() {
    // Has to come before getDetail, which reads the ID from this field.
    this.id = this.recordID()
    setEventWithLabel(TrackingEvents.detailAuditView)
    this.getDetail()
  }

  /** Somebody else may have decided. */
  override refresh() {
    // Fetches the record alone; the attachments are loaded only by getDetail.
    this.dispatch({ type: 'getStaffmanagerApprovalDetail', data: this.id })
  }

  getDetail() {
    // The ImageUpload in the body is given a table name but no ID, so the record's ID is passed on
    // here.
    this.loadAttach(this.id)
    this.dispatch({ type: 'getStaffmanagerApprovalDetail', data: this.id })
  }

  accept() {
    alert('操作提示', '确认审核通过？', [
      { text: '取消' },
      { text: '确认', onPress: () => this.review(undefined, TrackingEvents.certificationApproval) },
    ])
  }

  passChk() {
    const { reason } = this.state
    // The check sees the trimmed text, so a reason of spaces alone counts as missing. The window
    // then stays open with the text still in it.
    if (!isValid(Validators.required(reason.trim(), '审核原因'))) return
    this.setState({ isReasonOpen: false })
    this.review(reason, TrackingEvents.certificationAuditFailed)
  }

  /**
   * The reason tells the two decisions apart: undefined for a pass, the typed text for a refusal.
   */
  review(reason: string | undefined, event: TrackingEvent) {
    toast.loading('提交中...')
    this.dispatch({
      type: 'certifyUpdate',
      reason,
      // The event is recorded here and not on the tap, so a decision that doesn't go through isn't
      // counted.
      callback: () => {
        toast.success('操作成功', 2, () => this.getDetail())
        setEventWithLabel(event)
      },
    })
  }

  renderReason() {
    const { reason, isReasonOpen } = this.state
    // Closing leaves the reason in the state, so a person who opens the window again finds what
    // was typed.
    const close = () => this.setState({ isReasonOpen: false })
    return (
      <DialogWindow
        open={isReasonOpen}
        onClose={close}
        title="请填写不通过原因(必填)"
        footer={
          <>
            <Button onClick={close}>取消</Button>
            <Button color="primary" onClick={() => this.passChk()}>
              确定
            </Button>
          </>
        }
      >
        <List className="approval-reason">
          <InputRow value={reason} placeholder="请输入原因" onChange={reason => this.setState({ reason })} />
        </List>
      </DialogWindow>
    )
  }

  override renderBody() {
    const record = this.props.state.staffmanagerApprovalDetail
    if (!record) return <RecordWaiting />
    // An empty RealName gives way to the nickname, just as a missing one does. Of UpdateTime only
    // the part before the T is shown: 2024-03-05T10:20:00 becomes 2024-03-05.
    const { RealName, Account, CompanyName, PermissionNames, UpdateTime, Remarks } = record
    return (
      <>
        {this.renderReason()}
        <List mode="card">
          <Row label="员工姓名" value={RealName || Account?.NickName || ''} />
          <Row label="申请企业" value={CompanyName ?? ''} />
          <Row label="申请职位" value={PermissionNames ?? ''} />
          <Row label="手机号码" value={Account?.Mobile ?? ''} />
          {UpdateTime && <Row label="提交时间" value={UpdateTime.split('T')[0]} />}
          <Row label="证明材料">
            <ImageUpload tableName="STDMemberCertify" readonly />
          </Row>
          {Remarks && <Row label="退回原因" value={Remarks} />}
        </List>
      </>
    )
  }

  override renderFooter() {
    const record = this.props.state.staffmanagerApprovalDetail
    if (!record) return null
    // Only undefined means undecided. False is a decision too, so a plain test for a falsy value
    // would offer the buttons again after a refusal.
    const isWaiting = record.IsValid === undefined
    return (
      <FootBar>
        <Button
          size="large"
          color={isWaiting ? 'default' : 'primary'}
          onClick={() => dialPrompt(record.Account?.Mobile ?? '')}
        >
          联系申请人
        </Button>
        {isWaiting && (
          <>
            <Button size="large" onClick={() => this.setState({ isReasonOpen: true })}>
              审核不通过
            </Button>
            <Button size="large" color="primary" onClick={() => this.accept()}>
              审核通过
            </Button>
          </>
        )}
      </FootBar>
    )
  }
}

export default template(StaffManagerApprovalDetailPage, 'staffmanagerApprovalDetail')
