/*
 * Shows the visits announced to one company in tabs by review status. The chosen tab lives in the
 * component's state, and load turns it into the status sent with getMyVisitorList, together with
 * the company from the path. Changing the tab empties the model's list and loads page 1 again. A
 * row leads to the detail page for review, or to the access card once it is passed.
 */
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { reviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import { Button, formatFormalDate, ListComponent, setEventWithLabel, Tabs, template, toLines } from '@/corekit'
import { WorkOrderStatus } from '@/services/status'
import type { WorkOrder, WorkOrderItem } from '@/services/workOrder'
import './myVisitor.model'
import './visitor-audit.css'

const { Wating, Finish, Back } = WorkOrderStatus

/**
 * Shared by the tab bar, by load and by the tag on each row. The state's tab is an index into this
 * list, so the order here decides which status a tab asks for.
 */
const visitorAuditTabs = reviewTabs<number>(Wating, Finish, Back)

/** An administrator sees who wants to visit the company, and passes or returns it. */
class VisitorAuditListPage extends ListComponent.Base<'myVisitor'> {
  override headerContent = '访客预约审核'
  override needsSignIn = true
  override state = { tab: 0 }

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myVisitorAppointmentReviewBrowse)
  }

  override load(page: number, pages?: number) {
    // A path without companyID and an index without a tab both send an empty text in place of
    // undefined.
    const { companyID = '' } = this.props.match.params
    const status = visitorAuditTabs[this.state.tab]?.status ?? ''
    return this.dispatch({ type: 'getMyVisitorList', page, pages, status, companyID })
  }

  private openTab(tab: number) {
    // The reload waits in setState's callback because load reads this.state.tab; called right
    // after setState, it could still see the tab before and fetch the wrong status.
    this.setState({ tab }, () => {
      // The rows of the tab before must not stand under this one.
      this.dispatch({ type: 'init' })
      this.load(1)
    })
    setEventWithLabel(TrackingEvents.myVisitorAppointmentReviewBrowse)
  }

  /**
   * Serves both the title and the review button, so either way in leads to the same path and is
   * tracked once per tap.
   */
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
    // Waiting rows offer the review and finished ones the access card. A returned row gets neither
    // button but can still be opened by its title.
    const { Subject, Status, InputTime } = Order
    return (
      <article className="card visit-item">
        <header>
          <CardName lines={2} onOpen={() => this.open(Order)}>
            {toLines(Subject)}
          </CardName>
          <TabStatusTag tabs={visitorAuditTabs} status={Status} />
        </header>
        <footer>
          <time className="caption">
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
