/*
 * Lists the person's own move-in applications, filtered by review status. The chosen tab is page
 * state, and load() turns it into the status for the model; a tap on a card opens the detail page.
 */
import { parkReviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import { formatFormalDate, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { CheckInApplication } from '@/services/checkin'
import { FlowCard } from '../FlowCard'
import './myCheckIn.model'

/** The person's projects that have asked to move into the park. */
class MyCheckInPage extends ListComponent.Base<'myCheckIn'> {
  override headerContent = '我的入驻申请'
  override needsSignIn = true
  override state = { tab: 0 }

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myCheckinListBrowse)
  }

  /**
   * The status is read from the tab at the time of the call, so later pages keep to the same
   * filter. An index without a tab falls back to '', which is sent as the status.
   */
  override load(page: number, pages?: number) {
    return this.dispatch({
      type: 'getMyCheckInList',
      page,
      pages,
      status: parkReviewTabs[this.state.tab]?.status ?? '',
    })
  }

  /**
   * Loading waits for the setState callback because load() reads this.state.tab; called right
   * away, it could still ask for the previous tab's status.
   */
  private openTab(tab: number) {
    this.setState({ tab }, () => {
      // The rows of the tab before must not stand under this one.
      this.dispatch({ type: 'init' })
      this.load(1)
    })
    setEventWithLabel(TrackingEvents.myCheckinListBrowse)
  }

  private open(id: number) {
    this.goTo(`myCheckInDetail/${id}`)
    setEventWithLabel(TrackingEvents.myCheckinDetailView)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={parkReviewTabs} index={this.state.tab} onChange={tab => this.openTab(tab)} />
      </>
    )
  }

  override renderItemsContent({ ID, ProjectName, InputTime, ApplyStatus }: CheckInApplication) {
    return (
      <FlowCard
        title={ProjectName}
        status={<TabStatusTag tabs={parkReviewTabs} status={ApplyStatus} />}
        onOpen={() => this.open(ID)}
      >
        {formatFormalDate(InputTime)}
      </FlowCard>
    )
  }
}

export default template(MyCheckInPage, 'myCheckIn')
