/*
 * Shows one application to its applicant, to the institution that received it, or to a reviewer of
 * visitors; the props and the address decide which. The model's initPage fills the state, and the
 * body and the footer are drawn from it. The form, the photos, the buttons and the evaluation
 * dialog are embedded views that get ids or data from here. Whatever changes the application ends
 * in load(), which empties the page and reads everything again.
 */
import { Skeleton } from 'antd-mobile'
import EvaluateModalPage from '@/components/evaluate/EvaluateModalPage'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { setEventWithLabel, template, ViewComponent } from '@/corekit'
import { ApprovalDetail, ApprovalFormSubmit } from '@/flowform/routes'
import type { Topic } from '@/services/interactive'
import type { WorkOrder } from '@/services/workOrder'
import './applyDetail.model'
import {
  ApplyEvaluation,
  ApplyHead,
  ApplyHistory,
  ApplyProgress,
  ApplyReceiver,
  EvaluationInvitation,
} from './ApplySections'
import { evaluationOf } from './evaluation'
import RequestPhotosPage from './RequestPhotosPage'
import { TO_BE_EVALUATED } from './statuses'
import { APPLICANT_TRIGGERS, PROVIDER_TRIGGERS, RESUBMIT_TRIGGER, REVIEW_TRIGGERS } from './triggers'

/**
 * The routes choose the variant through these; a reviewer of visitors is told by the address
 * instead.
 */
export interface ApplyDetailProps {
  /** Whether the form can be folded away; its files then say who has uploaded them. */
  folds: boolean
  /** The person's institution was asked, and handles it. */
  isReceived?: boolean
}

/** One application: its form, what has been done about it, who sees to it, and what the person can do. */
class ApplyDetailPage extends ViewComponent.Base<'applyDetail', never, ApplyDetailProps> {
  /**
   * A function, because the catalogue's name comes with the data. Until then, and also for an
   * empty name, the title is 我的工单.
   */
  override headerContent = () =>
    this.props.isReceived ? '申请详情' : `我的${this.props.state.applyDetailData?.Order.CatalogueName || '工单'}`
  override needsSignIn = true
  override barShadow = 'theme-white' as const
  override state = { isEvaluating: false }
  /**
   * Set on mounting, before the first load; refresh() relies on it.
   */
  private id = ''
  /** Somebody from the company that is visited reads who comes. */
  private readonly isReview = Boolean(this.props.match.params.isVisitor)

  override componentDidMount() {
    this.id = this.recordID()
    this.load()
  }

  /** What was done on the page above may have changed everything; the form reads itself anew. */
  override refresh() {
    // Leaves the shown data in place while reading, unlike load(), which clears it first.
    this.dispatch({ type: 'initPage', data: { id: this.id } })
  }

  private load() {
    const { isReceived } = this.props
    setEventWithLabel(isReceived ? TrackingEvents.marketApplyDetailView : TrackingEvents.myCheckinDetailView)
    // What the person has just changed no longer holds, however long the answer takes.
    this.input({ applyDetailData: undefined })
    // Must follow the clearing above, or the new data could be wiped out again.
    this.refresh()
  }

  /**
   * Undefined data is the mark for "not there yet", which load() also sets on purpose.
   */
  protected override hasContent(): boolean {
    return this.props.state.applyDetailData !== undefined
  }

  /**
   * The form depends on the flow state's id, not on the id of the application.
   */
  private renderForm(stateID: number) {
    return this.renderEmbeddedView(ApprovalDetail, { stateID, namesUploader: this.props.folds })
  }

  private renderFoldable(stateID: number | undefined) {
    // Until the steps have come, nobody knows whether there are many.
    const { isOrderView = this.failureText === undefined ? undefined : true } = this.props.state
    // The default counts just while the state has no value: undefined as long as nothing has
    // failed, so neither form nor button is drawn, and true after a failure, so the form is open.
    // Once the person has folded it, false is kept.
    if (isOrderView === undefined) return null
    return (
      <>
        {isOrderView && stateID && this.renderForm(stateID)}
        <button
          type="button"
          className={`card apply-fold ${isOrderView ? 'is-open' : ''}`}
          onClick={() => this.input({ isOrderView: !isOrderView })}
        >
          {isOrderView ? '收起工单详情' : '展开工单详情'}
          <Icon name="caret-down-fill" size={12} />
        </button>
      </>
    )
  }

  /**
   * The institution sees an evaluation with its tags, or nothing. The applicant sees the
   * evaluation if there is one, and is otherwise invited to write it, provided that the order
   * still waits for one. Empty parts of the remarks are dropped: "a,,b" gives the tags a and b.
   */
  private renderEvaluation(order: WorkOrder) {
    // Just the first topic is shown, even if more have come.
    const [topic] = this.props.state.commentData?.Items || []
    if (this.props.isReceived) return topic && <ApplyEvaluation topic={topic} tags={tagsOf(topic)} />
    if (topic) return <ApplyEvaluation topic={topic} />
    if (order.TopicStatus !== TO_BE_EVALUATED) return null
    return <EvaluationInvitation onOpen={() => this.setState({ isEvaluating: true })} />
  }

  private renderDialog(order: WorkOrder) {
    const close = () => this.setState({ isEvaluating: false })
    return this.renderEmbeddedView(EvaluateModalPage, {
      ...evaluationOf(order),
      cancel: close,
      // The dialog is closed before loading; isEvaluating survives the emptied page, so it would
      // otherwise open again once the data is back.
      success: () => {
        close()
        this.load()
      },
    })
  }

  override renderBody() {
    const { isReceived } = this.props
    const { applyDetailData, applyLogData, applyBackData, repairList } = this.props.state
    // Also met after each load(), since the data is cleared there.
    if (!applyDetailData) return <DetailPlaceholder />
    const { Order, Receiver } = applyDetailData
    // The form is left out as long as the order has no flow state.
    const { FlowStateID } = Order
    return (
      <>
        {isReceived ? <ApplyProgress order={Order} /> : <ApplyHead order={Order} />}
        {this.props.folds ? this.renderFoldable(FlowStateID) : FlowStateID && this.renderForm(FlowStateID)}
        {!isReceived && this.renderEmbeddedView(RequestPhotosPage, { id: Order.ID })}
        <ApplyHistory
          log={applyLogData}
          replies={applyBackData}
          costs={repairList}
          marksLast={isReceived}
          failure={this.failureText}
          onRetry={() => this.retry()}
        />
        <ApplyReceiver
          receiver={Receiver}
          onCall={() => isReceived && setEventWithLabel(TrackingEvents.consultMarketApply)}
        />
        {!this.isReview && this.renderEvaluation(Order)}
        {this.state.isEvaluating && this.renderDialog(Order)}
      </>
    )
  }

  /**
   * Without StateVM there is nothing to act on. After an action load() clears the data, so the old
   * buttons go at once and can't be pressed twice while the new ones are on their way.
   */
  override renderFooter() {
    const { Order, StateVM } = this.props.state.applyDetailData ?? {}
    if (!Order || !StateVM) return null
    const { isReceived } = this.props
    return this.renderEmbeddedView(ApprovalFormSubmit, {
      stateData: StateVM,
      order: Order,
      isMarket: isReceived,
      place: isReceived ? '服务受理' : this.isReview ? '访客审核' : undefined,
      triggerCodes: isReceived ? PROVIDER_TRIGGERS : this.isReview ? REVIEW_TRIGGERS : APPLICANT_TRIGGERS,
      autoTriggerCodes: RESUBMIT_TRIGGER,
      // Sending an application in again needs its form, so this trigger opens the edit page. For
      // order 12, state 34 and node 56 the address is edit/12/34/56.
      autoOperation: (_, { StateID }, { ToNodeID }) => this.goTo(`edit/${Order.ID}/${StateID}/${ToNodeID}`),
      // Uses load() and not refresh(), because the state, the buttons and the history may all
      // differ now.
      operationComplete: () => this.load(),
    })
  }
}

/** What the applicant has ticked. */
const tagsOf = ({ Remarks }: Topic) => (Remarks ?? '').split(',').filter(Boolean)

/**
 * Mimics the page's outline, a head of three lines and two cards of three and four lines, and is
 * hidden from screen readers.
 */
const DetailPlaceholder = () => (
  <div aria-hidden="true">
    <header className="apply-head">
      <Skeleton.Paragraph animated lineCount={3} />
    </header>
    {[3, 4].map(lines => (
      <div key={lines} className="card apply-block">
        <Skeleton.Paragraph animated lineCount={lines} />
      </div>
    ))}
  </div>
)

export default template(ApplyDetailPage, 'applyDetail')
