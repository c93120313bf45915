/*
 * Lists the institutions that the signed-in person has entered, with a tab for each review status.
 * The chosen status and the search key are plain fields of the instance, not state: changing them
 * redraws nothing, and load() has to be called to bring the matching rows. A tap on a row opens
 * its detail page.
 */
import { parkReviewTabs, TabStatusTag } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import { formatFormalDate, ListComponent, setEventWithLabel, Tabs, template } from '@/corekit'
import type { Organization } from '@/services/institution'
import './join.css'
import './myMarketIn.model'

/** The institutions that the person has entered. */
class MyMarketInPage extends ListComponent.Base<'myMarketIn'> {
  override headerContent = '我的服务机构入驻'
  override needsSignIn = true
  override bodyClass = 'tabs-auto'
  /**
   * Read once when the page is created, so it stays the same across tab changes.
   */
  private readonly key = this.getSearchParam('key')
  private status = parkReviewTabs[0]?.status

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myServiceOrganizationListBrowse)
  }

  /**
   * The model sets its own defaults first and spreads data over them, so a name used in both takes
   * its value from here. With pages = 3 it asks for 45 rows in one request.
   */
  override load(PageIndex: number, pages?: number) {
    const data = { PageIndex, Status: this.status, Key: this.key }
    return this.dispatch({ type: 'getMyMarketInList', data, pages })
  }

  private chooseTab(index: number) {
    // Must come before load(), which reads the status from this field.
    this.status = parkReviewTabs[index]?.status
    // The old rows aren't of this kind.
    this.dispatch({ type: 'init' })
    this.load(1)
    setEventWithLabel(TrackingEvents.myServiceOrganizationListBrowse)
  }

  private open(id: number) {
    this.goTo(`myMarketInDetail/${id}`)
    setEventWithLabel(TrackingEvents.myServiceOrganizationDetailView)
  }

  override renderItemsContent({ ID, OrganizationName, Status, InputTime }: Organization) {
    return (
      <button type="button" className="card caption join-item" onClick={() => this.open(ID)}>
        <span className="item-title one-line join-item-name">{OrganizationName}</span>
        <TabStatusTag tabs={parkReviewTabs} status={Status} />
        <span>{formatFormalDate(InputTime)}</span>
      </button>
    )
  }

  override renderBody() {
    return (
      <>
        <Tabs tabs={parkReviewTabs} onChange={index => this.chooseTab(index)} />
        <div>{this.getListView()}</div>
      </>
    )
  }
}

export default template(MyMarketInPage, 'myMarketIn')
