/*
 * Shows a company's enrolment in one of two ways, chosen by the pcadd search parameter. Without it
 * the work order is read first, and the institution and its pictures follow if the order is bound
 * to one; with it only the institution and its pictures are requested. The results are read from
 * the applyDetail store, from which the body picks steps, approval form or institution. For a
 * returned application the footer embeds the workflow's own view, and a completed operation there
 * loads everything again.
 */
import { Steps } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import {
  formatDate,
  formatDateTime,
  ListPlaceholder,
  setEventWithLabel,
  template,
  ViewComponent,
  type Id,
} from '@/corekit'
import { ApprovalDetail, ApprovalFormSubmit } from '@/flowform/routes'
import type { TableBinding } from '@/services/file'
import { ApplyStatus } from '@/services/status'
import type { WorkOrderDetail } from '@/services/workOrder'
import '@/workorder/apply/applyDetail.model'
import { APPLICANT_TRIGGERS, RESUBMIT_TRIGGER } from '@/workorder/apply/routes'
import './enrolment.css'
import { InstitutionView } from './InstitutionView'

const COMPLETED: number = ApplyStatus.Completed
const CANCELLED: number = ApplyStatus.Cancel
const RETURNED = '已退回'
const QUALIFICATION = 3
const LICENCE = 2
/**
 * Compared with two different fields: the order's FlowStateStatus in renderBody and the state's
 * CurNode in EnrolmentSteps.
 */
const DONE = '已完成'

/** How a company became a service institution, or how far it has come; afterwards the institution itself. */
class MarketOrderDetailPage extends ViewComponent.Base<'applyDetail'> {
  override headerContent = () => `我的${this.order?.CatalogueName ?? '工单'}`
  override needsSignIn = true
  override barShadow = true
  private id = ''
  /** An institution that was entered without an application: nothing but the institution is asked for. */
  private pcadd: string | undefined

  /**
   * Both fields must be set before open(), because load() branches on pcadd and otherwise sends
   * id.
   */
  override componentDidMount() {
    this.id = this.recordID()
    this.pcadd = this.getSearchParam('pcadd')
    this.open()
  }

  override refresh() {
    this.load()
  }

  /**
   * Counts a view and then loads. refresh() calls load() directly and so is not counted, while a
   * completed footer operation comes through here and is.
   */
  private open() {
    setEventWithLabel(TrackingEvents.marketInBrowse)
    this.load()
  }

  private load() {
    if (this.pcadd) return this.loadInstitution(this.pcadd)
    this.dispatch({
      type: 'getMyApplyDetail',
      data: this.id,
      // An order without a BindTableID ends the chain here: no institution is requested, and only
      // the steps and the form can be shown.
      callback: ({ Order: { BindTableID, CustomerID = '' } }) =>
        BindTableID && this.loadInstitution(BindTableID, { BindTableName: 'KXCustomer', BindTableID: CustomerID }),
    })
  }

  /** The licence is that of the company, or of an institution without an application. */
  private loadInstitution(id: Id, licensed?: TableBinding) {
    const own = { BindTableName: 'KXInstitution', BindTableID: id }
    this.dispatch({ type: 'getMarketDetail', data: id })
    // For institution 7 of company 40, the qualifications are asked for under KXInstitution 7 and
    // the licence under KXCustomer 40. With pcadd=7 there is no licensed binding, so both are
    // asked for under KXInstitution 7.
    for (const [map, data] of [
      ['QualificationPics', { ...own, customType: QUALIFICATION }],
      ['LicensePics', { ...(licensed ?? own), customType: LICENCE }],
    ] as const) {
      this.dispatch({ type: 'getPicturesWithName', map, data, fail: () => undefined })
    }
  }

  private get order() {
    return this.props.state.applyDetailData?.Order
  }

  /**
   * With pcadd no order is requested, so waiting for applyDetailData would leave the placeholder
   * standing; the institution's detail is what counts then.
   */
  protected override hasContent() {
    const { applyDetailData, detail } = this.props.state
    return (this.pcadd ? detail : applyDetailData) !== undefined
  }

  override renderHeaderRight() {
    const { order } = this
    // Contact data can be changed only once the order is completed and bound to an institution,
    // whose ID the edit page needs in its path.
    if (order?.Status !== COMPLETED || !order.BindTableID) return null
    return (
      <BarIcon name="pencil-simple" label="修改联系信息" onClick={() => this.goTo(`editMarket/${order.BindTableID}`)} />
    )
  }

  override renderBody() {
    const { applyDetailData, detail, pictures = {} } = this.props.state
    if (!this.hasContent()) return <ListPlaceholder />
    // If this is empty, the sentence below drops its 于 part and reads 恭喜您，已通过平台审核！
    const passedAt = formatDateTime(detail?.Organization.SettleDate)
    // With pcadd there is no flow to ask, so the enrolment counts as done. Otherwise detail may
    // arrive while the flow is still running, and this keeps the institution back until the status
    // is 已完成.
    const isDone = this.pcadd !== undefined || applyDetailData?.Order.FlowStateStatus === DONE
    return (
      <>
        {applyDetailData && <EnrolmentSteps detail={applyDetailData} />}
        {!isDone && applyDetailData?.Order.FlowStateID && this.renderForm(applyDetailData.Order.FlowStateID)}
        {this.pcadd && (
          <p className="card enrolment-passed">
            <Icon name="yiwancheng" color={1} size={24} />
            {`恭喜您，已${passedAt && `于${passedAt}`}通过平台审核！`}
          </p>
        )}
        {isDone && detail && (
          <InstitutionView
            organization={detail.Organization}
            qualifications={pictures.QualificationPics}
            licences={pictures.LicensePics}
          />
        )}
      </>
    )
  }

  private renderForm(stateID: number) {
    return this.renderEmbeddedView(ApprovalDetail, { stateID })
  }

  /** What the company can do with a returned application: correct it, or give it up. */
  override renderFooter() {
    const { Order, StateVM } = this.props.state.applyDetailData ?? {}
    if (!Order || StateVM?.CurrentNode?.NodeName !== RETURNED) return null
    return this.renderEmbeddedView(ApprovalFormSubmit, {
      stateData: StateVM,
      order: Order,
      place: '服务入驻',
      triggerCodes: APPLICANT_TRIGGERS,
      autoTriggerCodes: RESUBMIT_TRIGGER,
      // Order 12 in state 5 on its way to node 9 opens edit/12/5/9.
      autoOperation: (_, { StateID }, { ToNodeID }) => this.goTo(`edit/${Order.ID}/${StateID}/${ToNodeID}`),
      operationComplete: () => this.open(),
    })
  }
}

/**
 * A missing time is handed back as it is, so that the step gets no description instead of an empty
 * line break.
 */
const moment = (time: string | undefined) =>
  time && (
    <>
      {formatDate(time)}
      <br />
      {formatDate(time, 'hh:mm:ss')}
    </>
  )

/**
 * The middle step takes its title from where the flow stopped: 已取消 for a cancelled order, 已退回 for
 * a returned one, and 审批处理 otherwise. Its time appears only when the flow has stopped or is done;
 * when done, the last step shows the same FinishTime.
 */
function EnrolmentSteps({ detail: { Order, StateVM } }: { detail: WorkOrderDetail }) {
  const { CurNode, FinishTime } = StateVM?.State ?? {}
  /** Where it has stopped. */
  const end = Order.Status === CANCELLED ? '已取消' : CurNode === RETURNED && RETURNED
  const isDone = CurNode === DONE
  return (
    <section className="card enrolment-steps">
      <Steps current={Order.Status === COMPLETED ? 2 : 1}>
        <Steps.Step title="提交申请" description={moment(Order.InputTime)} />
        <Steps.Step title={end || '审批处理'} description={(end || isDone) && moment(FinishTime)} />
        <Steps.Step title="成功入驻" description={isDone && moment(FinishTime)} />
      </Steps>
    </section>
  )
}

export default template(MarketOrderDetailPage, 'applyDetail')
