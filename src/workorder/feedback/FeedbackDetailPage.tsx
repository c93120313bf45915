/*
 * Shows one piece of feedback: its heading, type, text, contact, pictures and the log of its
 * handling. On mounting, the page sends separate requests for these parts, and the model puts each
 * answer into the shared state as it arrives. The order itself decides whether there is anything
 * to show; pictures and log add their cards only when they have entries.
 */
import { List, Skeleton, Steps } from 'antd-mobile'
import { ImageUpload } from '@/components/attach'
import { Icon } from '@/components/icon/Icon'
import { TabStatusTag } from '@/components/tag/statusTabs'
import { formatDateTime, PlainText, Row, template, ViewComponent } from '@/corekit'
import type { WorkOrder, WorkOrderLog } from '@/services/workOrder'
import { handlingTabs } from '../apply/statuses'
import './feedback.css'
import './feedbackDetail.model'

class FeedbackDetailPage extends ViewComponent.Base<'feedbackDetail'> {
  override headerContent = '意见反馈详情'
  override needsSignIn = true
  override bodyClass = 'feedback-detail'

  override componentDidMount() {
    // The address gives the ID as text, while the model's effects take a number.
    const data = Number(this.props.match.params.id)
    this.dispatch({ type: 'getFeedbackDetail', data })
    this.dispatch({ type: 'getFeedbackApplyBack', data })
    // Pictures are found by the table they are bound to and the ID of the row in it, which here is
    // the ID of the order.
    this.dispatch({ type: 'getPictures', data: { BindTableName: 'KXServiceOrder', BindTableID: data } })
    this.loadAttach(data)
  }

  /** The pictures and the log are nothing without the feedback. */
  protected override hasContent() {
    // Compared with undefined because the state starts as an empty object: Order is missing until
    // getFeedbackDetail has answered.
    return this.props.state.Order !== undefined
  }

  override renderBody() {
    const { Order, realName, pictureData, feedbackApplyBack } = this.props.state
    // Besides drawing the placeholder, this lets the code below use Order without further checks.
    if (!Order) return <FeedbackPlaceholder />
    return (
      <>
        <FeedbackHeader Order={Order} RealName={realName} />
        <List mode="card" header="反馈信息">
          <Row label="问题类型" value={Order.Subject || Order.CatalogueName} />
        </List>
        <List mode="card" header="反馈详情">
          <PlainText className="feedback-text" text={Order.Description} />
        </List>
        <FeedbackContact Order={Order} />
        {pictureData?.length ? (
          <List mode="card" header="图片信息">
            <div className="feedback-photos">
              <ImageUpload tableName="KXServiceOrder" customType={0} readonly />
            </div>
          </List>
        ) : null}
        {feedbackApplyBack?.length ? <FeedbackSteps applyBackList={feedbackApplyBack} /> : null}
      </>
    )
  }
}

/**
 * Two grey cards, of two and of four lines, stand in for the content while it loads. They say
 * nothing, so they are hidden from screen readers.
 */
const FeedbackPlaceholder = () => (
  <div aria-hidden="true">
    {[2, 4].map(lines => (
      <div key={lines} className="card feedback-head">
        <Skeleton.Paragraph animated lineCount={lines} />
      </div>
    ))}
  </div>
)

/**
 * The name comes from the signed-in account, not from the order; an empty or missing one gives way
 * to the order's Inputer.
 */
const FeedbackHeader = ({ Order, RealName }: { Order: WorkOrder; RealName?: string }) => (
  <section className="card feedback-head">
    <h2 className="detail-title">[{Order.CatalogueName}]</h2>
    <TabStatusTag tabs={handlingTabs} status={Order.Status} />
    <p>
      <span className="caption feedback-time">
        <Icon name="clock" size={16} />
        {formatDateTime(Order.InputTime)}
      </span>
      <span className="caption feedback-time">
        <Icon name="user-circle" size={16} />
        {RealName || Order.Inputer}
      </span>
    </p>
  </section>
)

/**
 * Any of the three may be missing from an order; its row then stays, with an empty value.
 */
const FeedbackContact = ({ Order }: { Order: WorkOrder }) => (
  <List mode="card" header="个人信息">
    <Row label="联系人" value={Order.ContactPerson ?? ''} />
    <Row label="手机号码" value={Order.ContactMobile ?? ''} />
    <Row label="邮箱" value={Order.ContactEmail ?? ''} />
  </List>
)

/** The step that stands out, however many there are. */
const CURRENT_STEP = 3

/**
 * Entries are shown in the order in which the log came, and their position serves as key, as they
 * bring no ID that is read here. Steps counts from 0, so a current of 3 marks the fourth entry and
 * shows those before it as finished.
 */
const FeedbackSteps = ({ applyBackList }: { applyBackList: WorkOrderLog[] }) => (
  <List mode="card" header="处理进度">
    <Steps direction="vertical" current={CURRENT_STEP} className="feedback-steps">
      {applyBackList.map(({ Inputer, Remarks, InputTime }, i) => (
        <Steps.Step key={i} title={`${Inputer ?? ''} ${Remarks ?? ''}`} description={formatDateTime(InputTime)} />
      ))}
    </Steps>
  </List>
)

export default template(FeedbackDetailPage, 'feedbackDetail')
