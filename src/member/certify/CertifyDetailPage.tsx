/*
 * Shows one certification and offers the one action that its status allows. Mounting keeps the id
 * of the record, then asks for the attachments and, through the model, for the record itself.
 * While the state holds no record, the body shows a waiting view and the footer stays empty.
 * Withdrawing and unbinding both ask for confirmation and then meet in one dispatch, which goes
 * back after a success message; sending again opens the nested form instead.
 */
import { List, Steps } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { FootBar } from '@/components/bar/FootBar'
import { TrackingEvents } from '@/components/tracking'
import { alert, Button, Row, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import { CertifyStatus, certifyStatusOf, formatPermissionNames } from '@/session/certification'
import { RecordWaiting } from '../RecordWaiting'
import './certify.css'
import './certifyDetail.model'

/** A person follows the own certification: withdraws it while it waits, sends it again, or leaves the company. */
class CertifyDetailPage extends ViewComponent.Base<'certifyDetail'> {
  override headerContent = '企业认证'
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  private id = ''

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.authenticationInformationView)
    // The id has to be set before load, which reads the field for both of its requests.
    this.id = this.recordID()
    this.load()
  }

  override refresh() {
    this.load()
  }

  /**
   * Neither request waits for the other here, so the rest of the page must not count on their
   * order.
   */
  load() {
    this.loadAttach(this.id)
    this.dispatch({ type: 'getCertify', params: this.id })
  }

  cancel() {
    alert('操作提示', '取消后，管理员将无法对您进行身份审核，是否确认取消？', [
      { text: '取消' },
      { text: '确认', onPress: () => this.leave('Cancel', '取消成功') },
    ])
  }

  unbind() {
    alert(
      '操作提示',
      [
        '解绑后，您将会：',
        `由【${formatPermissionNames(this.props.state.certifyDetail)}】转变为【普通用户】`,
        '企业权限提供的功能将无法使用',
        '确认继续解绑吗？',
      ],
      [
        { text: '取消' },
        {
          text: '确定',
          // The event is sent on confirmation and not on the tap in the footer, so a dialog that
          // is dismissed doesn't count.
          onPress: () => {
            setEventWithLabel(TrackingEvents.enterpriseInformationUnbundling)
            return this.leave('Unbind', '解绑成功')
          },
        },
      ],
    )
  }

  /**
   * The kind picks the operation, its value and the cancel status in the model. The callback runs
   * only after the server has taken the write, so a failed request shows no success message and
   * leaves the person on the page.
   */
  leave(kind: 'Cancel' | 'Unbind', done: string) {
    return this.dispatch({ type: 'unBindCompany', kind, callback: () => toast.success(done, 2, () => this.goBack()) })
  }

  override renderBody() {
    const { certifyDetail } = this.props.state
    if (!certifyDetail) return <RecordWaiting />
    const { IsValid, ParkName, CompanyName, RealName, Account, Remarks, Member } = certifyDetail
    // IsValid has three cases: true puts the steps at index 2, false marks index 1 as an error
    // with the title 已退回, and null or undefined leaves index 1 as 待审核. The name in the account
    // goes before the one in the record. Remarks show unless the member is expressly invalid; a
    // record without Member still shows them.
    return (
      <>
        <Steps className="certify-steps" current={IsValid === true ? 2 : 1}>
          <Steps.Step title="未认证" />
          <Steps.Step
            title={IsValid === false ? '已退回' : '待审核'}
            status={IsValid === false ? 'error' : undefined}
          />
          <Steps.Step title="已认证" />
        </Steps>
        <List mode="card" header="认证信息">
          <Row label="认证类型" value={formatPermissionNames(certifyDetail)} />
          <Row label="认证园区" value={ParkName ?? ''} />
          <Row label="认证企业" value={CompanyName ?? ''} />
          <Row label="真实姓名" value={Account?.RealName || RealName || ''} />
          <Row label="手机号码" value={Account?.Mobile ?? ''} />
          <Row label="证明材料">
            <ImageUpload tableName="STDMemberCertify" readonly />
          </Row>
          {Remarks && Member?.IsValid !== false && (
            <Row label="退回原因" top value={<div className="certify-reason">{Remarks}</div>} />
          )}
        </List>
      </>
    )
  }

  /** The one thing that the state of the certification allows. */
  renderAction() {
    const { certifyDetail } = this.props.state
    const button = (text: string, onClick: () => void) => (
      <Button color="primary" size="large" onClick={onClick}>
        {text}
      </Button>
    )
    // Without a record the value is undefined, which ends in the default branch and gives no
    // button.
    switch (certifyDetail && certifyStatusOf(certifyDetail)) {
      case CertifyStatus.UNCONFIRM:
        return button('取消申请', () => this.cancel())
      case CertifyStatus.REFUSE:
        // The path is relative: the form is mounted as a child route "update" of this page. The
        // record isn't handed over to it.
        return button('重新提交', () => this.goTo('update'))
      case CertifyStatus.COMPLETE:
        return button('企业解绑', () => this.unbind())
      default:
        return undefined
    }
  }

  override renderFooter() {
    const action = this.renderAction()
    // Without an action the bar is left out altogether, so that no empty bar stands below the
    // page.
    return action && <FootBar>{action}</FootBar>
  }
}

export default template(CertifyDetailPage, 'certifyDetail')
