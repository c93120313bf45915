/*
 * Lists the feedback of one account within one catalogue, both taken from the address, with tabs
 * that narrow it by status. Every request of the page goes through ask, which joins the address,
 * the chosen status and the paging into one query. The status lives in a field of the page, not in
 * the model, so it must be set before ask is called.
 */
import { Skeleton } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { TabStatusTag } from '@/components/tag/statusTabs'
import { TrackingEvents } from '@/components/tracking'
import { friendlyTime, ListComponent, setEventWithLabel, Tabs, template, type PageRequest } from '@/corekit'
import type { WorkOrderItem } from '@/services/workOrder'
import { handlingTabs } from '../apply/statuses'
import './feedback.css'
import './feedbacklist.model'

class FeedbackListPage extends ListComponent.Base<'feedbacklist'> {
  override headerContent = '我的反馈'
  override needsSignIn = true
  override bodyClass = 'tabs-auto'
  /**
   * Undefined until a tab is chosen, so the first request sets no status.
   */
  private status: number | '' | undefined

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.myFeedbackListBrowse)
  }

  /**
   * The chosen status isn't a parameter because ask reads it from the field; further pages thus
   * stay within the chosen tab.
   */
  override load(pageIndex: number, pages?: number) {
    return this.ask({ pageIndex }, pages)
  }

  /**
   * Several pages can be fetched as one large one: with pages at 3 the query asks for 45 rows at
   * once, and the model is told that they count as three pages. What is in more comes last and so
   * wins over the fields before it.
   */
  private ask(more: PageRequest, pages = 1) {
    const { id, cateId } = this.props.match.params
    const query = { pageSize: 15 * pages, inputerID: id, CatalogueID: cateId, status: this.status, ...more }
    return this.dispatch({ type: 'getFeedbackList', params: query, pages })
  }

  chooseTab(index: number) {
    this.status = handlingTabs[index]?.status
    // The old rows aren't of this kind.
    this.dispatch({ type: 'init' })
    // Starts again at page 1, since a page number reached under the former tab means nothing under
    // this one.
    this.ask({ pageIndex: 1, Status: this.status })
    setEventWithLabel(TrackingEvents.myFeedbackListBrowse)
  }

  open(id: number) {
    // The path is relative to the list and must match the detail route nested beneath it.
    this.goTo(`detail/${id}`)
    setEventWithLabel(TrackingEvents.myFeedbackDetailView)
  }

  /**
   * The whole card is one button. An order without a Subject goes by the name of its catalogue.
   */
  override renderItemsContent({ Order }: WorkOrderItem) {
    const { ID, Subject, CatalogueName, Status, InputTime } = Order
    return (
      <button type="button" className="card feedback-item" onClick={() => this.open(ID)}>
        <span className="card-title one-line feedback-item-title">{Subject || CatalogueName}</span>
        <TabStatusTag tabs={handlingTabs} status={Status} />
        <span className="caption feedback-time">
          <Icon name="clock" size={16} />
          {friendlyTime(InputTime)}
        </span>
      </button>
    )
  }

  override renderPlaceholder() {
    return [1, 2, 3].map(row => (
      <div key={row} className="card feedback-item" aria-hidden="true">
        <Skeleton.Paragraph animated lineCount={2} />
      </div>
    ))
  }

  override renderBody() {
    return (
      <>
        <Tabs tabs={handlingTabs} onChange={index => this.chooseTab(index)} />
        <div>{this.getListView()}</div>
      </>
    )
  }
}

export default template(FeedbackListPage, 'feedbacklist')
