import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { StatusTag } from '@/components/tag/StatusTag'
import { TrackingEvents } from '@/components/tracking'
import { Button, formatFormalDate, ListComponent, setEventWithLabel, Tabs, template, toLines } from '@/corekit'
import type { WorkOrder, WorkOrderItem } from '@/services/workOrder'
import { WorkOrderStatus } from '../apply/statuses'
import './myVisitor.model'
import './visitor-audit.css'

const { Wating, Finish, Back } = WorkOrderStatus

const visitorAuditTabs: { title: string; Status: number | '' }[] = [
  { title: '全部', Status: '' },
  { title: '待审核', Status: Wating },
  { title: '已通过', Status: Finish },
  { title: '已退回', Status: Back },
]

function visitorAuditStatusText(status: number) {
  if (status === Wating) return <StatusTag kind="waiting">待审核</StatusTag>
  if (status === Finish) return <StatusTag kind="active">已通过</StatusTag>
  return status === Back && <StatusTag kind="refused">已退回</StatusTag>
}

/** An administrator sees who wants to visit the company, and passes or returns it. */
class VisitorAuditListPage extends ListComponent.Base<'myVisitor'> {
  override headerContent = '访客预约审核'
  override state = { tab: 0 }

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myVisitorAppointmentReviewBrowse)
  }

  override refresh() {
    this.reload()
  }

  override load(page: number, pages?: number) {
    const { companyID = '' } = this.props.match.params
    const status = visitorAuditTabs[this.state.tab]?.Status ?? ''
    return this.dispatch({ type: 'getMyVisitorList', page, pages, status, companyID })
  }

  private openTab(tab: number) {
    this.setState({ tab }, () => {
      // The rows of the tab before must not stand under this one.
      this.dispatch({ type: 'init' })
      this.load(1)
    })
    setEventWithLabel(TrackingEvents.myVisitorAppointmentReviewBrowse)
  }

  private open({ ID, TopicStatus = 0 }: WorkOrder) {
    this.goTo(`myVisitorDetail/${ID}/${TopicStatus}/1`)
    setEventWithLabel(TrackingEvents.workOrderDetailView)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={visitorAuditTabs} index={this.state.tab} onChange={tab => this.openTab(tab)} />
      </>
    )
  }

  override renderItemsContent({ Order }: WorkOrderItem) {
    const { Subject, Status, InputTime } = Order
    return (
      <article className="card visit-item">
        <header>
          <CardName onOpen={() => this.open(Order)}>{toLines(Subject)}</CardName>
          {visitorAuditStatusText(Status)}
        </header>
        <footer>
          <time>
            <Icon name="clock" size={14} />
            {formatFormalDate(InputTime)}
          </time>
          {Status === Wating && (
            <Button size="small" color="primary" fill="outline" onClick={() => this.open(Order)}>
              去审核
            </Button>
          )}
          {Status === Finish && (
            <Button size="small" onClick={() => this.goTo('card')}>
              二维门禁卡
            </Button>
          )}
        </footer>
      </article>
    )
  }
}

export default template(VisitorAuditListPage, 'myVisitor')
