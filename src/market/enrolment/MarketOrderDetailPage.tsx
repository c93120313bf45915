import { Steps } from 'antd-mobile'
import { BarIcon } from 'components/bar/BarIcon'
import { Icon } from 'components/icon/Icon'
import { TrackingEvents } from 'components/tracking'
import { formatDate, formatDateTime, ListPlaceholder, setEventWithLabel, template, ViewComponent } from 'corekit'
import { ApprovalFormSubmit } from 'flowform/routes'
import { Fragment } from 'react'
import type { FlowForm } from 'services/flowForm'
import { ApplyStatus } from 'services/status'
import type { WorkOrderDetail } from 'services/workOrder'
import './enrolment.css'
import { InstitutionView } from './InstitutionView'
import './marketOrderDetail.model'

const COMPLETED: number = ApplyStatus.Completed
const RETURNED = '已退回'
const RESUBMIT = 'WorkOrderResubmitTrigger'
const OWN_TRIGGERS = `WorkOrderCancelTrigger,${RESUBMIT}`
const DONE = '已完成'

/** How a company became a service institution, or how far it has come; afterwards the institution itself. */
class MarketOrderDetailPage extends ViewComponent.Base<'marketOrderDetail'> {
  override headerContent = () => `我的${this.order?.CatalogueName ?? '工单'}`
  override barShadow = true
  private readonly id = this.getSearchParam('ID') ?? this.props.match.params.id ?? ''
  /** An institution that was entered without an application: nothing but the institution is asked for. */
  private readonly pcadd = this.getSearchParam('pcadd')

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.marketInBrowse)
    this.load()
  }

  override onReturn() {
    this.load()
  }

  private load() {
    if (this.pcadd) this.dispatch({ type: 'getInstitution', data: this.pcadd })
    else this.dispatch({ type: 'getMyApplyDetail', data: this.id })
  }

  private get order() {
    return this.props.state.applyDetailData?.Order
  }

  protected override hasContent() {
    const { applyDetailData, detail } = this.props.state
    return (this.pcadd ? detail : applyDetailData) !== undefined
  }

  override renderHeaderRight() {
    const { order } = this
    if (order?.Status !== COMPLETED || !order.BindTableID) return null
    return (
      <BarIcon name="pencil-simple" label="修改联系信息" onClick={() => this.goTo(`editMarket/${order.BindTableID}`)} />
    )
  }

  override renderBody() {
    const { applyDetailData, detail, QualificationPics, LicensePics } = this.props.state
    if (!this.hasContent()) return <ListPlaceholder />
    const isDone = this.pcadd !== undefined || applyDetailData?.Order.FlowStateStatus === DONE
    return (
      <>
        {applyDetailData && <EnrolmentSteps detail={applyDetailData} />}
        {this.pcadd && (
          <p className="card enrolment-passed">
            <Icon name="yiwancheng" color={1} size={24} />
            恭喜您，已于{formatDateTime(detail?.Organization.SettleDate)}通过平台审核！
          </p>
        )}
        {isDone && detail && (
          <InstitutionView
            organization={detail.Organization}
            qualifications={QualificationPics}
            licences={LicensePics}
          />
        )}
      </>
    )
  }

  /** What the company can do with a returned application: correct it, or give it up. */
  override renderFooter() {
    const { Order, StateVM } = this.props.state.applyDetailData ?? {}
    if (!Order || StateVM?.CurrentNode?.NodeName !== RETURNED) return null
    const form = JSON.parse(StateVM.State.FormData || '{}') as FlowForm
    return (
      // Each step has its own ways on.
      <Fragment key={`${StateVM.State.ID} ${StateVM.State.FinishTime}`}>
        {this.renderEmbeddedView(ApprovalFormSubmit, {
          triggerCodes: OWN_TRIGGERS,
          autoTriggerCodes: RESUBMIT,
          autoOperation: (_, __, route) => this.goTo(`edit/${Order.ID}/${StateVM.State.ID}/${route.ToNodeID}`),
          stateData: StateVM,
          getFormData: () => form,
          operationComplete: () => this.load(),
        })}
      </Fragment>
    )
  }
}

const moment = (time: string | undefined) =>
  time && (
    <>
      {formatDate(time)}
      <br />
      {formatDate(time, 'hh:mm:ss')}
    </>
  )

function EnrolmentSteps({ detail: { Order, StateVM } }: { detail: WorkOrderDetail }) {
  const { CurNode, FinishTime } = StateVM?.State ?? {}
  const isReturned = CurNode === RETURNED
  const isDone = CurNode === DONE
  return (
    <section className="card enrolment-steps">
      <Steps current={Order.Status === COMPLETED ? 2 : 1}>
        <Steps.Step title="提交申请" description={moment(Order.InputTime)} />
        <Steps.Step
          title={isReturned ? RETURNED : '审批处理'}
          description={(isReturned || isDone) && moment(FinishTime)}
        />
        <Steps.Step title="成功入驻" description={isDone && moment(FinishTime)} />
      </Steps>
    </section>
  )
}

export default template(MarketOrderDetailPage, 'marketOrderDetail')
