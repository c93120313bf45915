import { SortBar } from '@/components/sort/SortBar'
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, setEventWithLabel, sizeOfPages, template, type PageProps } from '@/corekit'
import type { Activity } from '@/services/activity'
import { currentPark } from '@/session/park'
import './activity-list.css'
import { listedActivityStatuses } from './activity.model'
import { ActivityRow } from './ActivityRow'
import './activityTrain.model'
import { sortTabs, START } from './sorting'

interface ActivityListOptions {
  /** Title of its bar; embedded in a page it has none. */
  title?: string
  /** Whether people can choose the order. */
  isSortable?: boolean
  /** Code of the catalogue that is listed, whose order outlasts the visit. Without it: the activities of the park. */
  catalogue?: string
}

type Props = PageProps<'activity', 'activityTrain', ActivityListOptions>

const PAGE_SIZE = 8

/** In the order of the tabs. */
const SORT_EVENTS = [
  TrackingEvents.parkActiveLatestRelease,
  TrackingEvents.parkActiveHotClick,
  TrackingEvents.parkActiveMostInvolved,
  TrackingEvents.parkActivityTime,
]

/** What one can take part in: activities or trainings, as a page or within one. */
class ActivityListPage extends ListComponent.Base<'activity', 'activityTrain', ActivityListOptions> {
  override headerContent = this.props.title

  /** The search that led here. */
  private readonly key = this.getSearchParam('key')
  private readonly parkID = currentPark().ParkID
  private area: HTMLElement | null = null

  override componentDidMount() {
    const { catalogue, activityTrain } = this.props
    if (catalogue) {
      const { last, descending } = activityTrain
      this.input({ ...(last?.parkID === this.parkID && last), sorting: { tab: 0, descending } })
      this.dispatch({ type: 'activityTrain/getCateByCode', data: catalogue, fail: () => undefined })
    } else setEventWithLabel(TrackingEvents.parkActiveList)
    this.load(1)
  }

  override componentDidUpdate({ activityTrain }: Props) {
    // The server files the trainings elsewhere than thought.
    if (this.props.catalogue && activityTrain.catalogueID !== this.props.activityTrain.catalogueID) this.load(1)
  }

  override componentWillUnmount() {
    const { catalogue, state } = this.props
    if (catalogue) this.keep(state)
    // Embedded, the page lives on and may show the list again.
    this.dispatch({ type: 'init' })
  }

  /** The next visit begins with the newest again, all other directions stay. */
  private keep({ Items, CurrentPage, TotalPages, sorting }: Props['state']) {
    const descending = [true, ...(sorting?.descending.slice(1) ?? [])]
    const last = { Items, CurrentPage, TotalPages, parkID: this.parkID }
    this.dispatch({ type: 'activityTrain/input', data: { descending, last } })
  }

  override refScroll(scroller: HTMLElement | null) {
    this.area = scroller
  }

  override load(PageIndex: number, pages = 1) {
    const { catalogue, activityTrain } = this.props
    const { key, parkID } = this
    const query = { PageIndex, activityStatus: listedActivityStatuses, key, parkID }
    return this.dispatch({
      type: 'getActivityContents',
      pages,
      // Trainings know no order of the park's own.
      ...(catalogue
        ? { weight: '', data: { ...query, PageSize: sizeOfPages(pages), catalogueID: activityTrain.catalogueID } }
        : { weight: 'ActivitySort desc,', data: { ...query, pageSize: PAGE_SIZE * pages } }),
    })
  }

  sort(tab: number) {
    this.dispatch({ type: 'sort', tab })
    this.load(1)
    this.area?.scrollTo(0, 0)
    const event = SORT_EVENTS[tab]
    if (event && !this.props.catalogue) setEventWithLabel(event)
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        {this.props.isSortable && this.renderSortBar()}
      </>
    )
  }

  private renderSortBar() {
    const { tab, descending } = this.props.state.sorting ?? START
    return <SortBar tabs={sortTabs} chosen={tab} descending={descending} onSort={i => this.sort(i)} />
  }

  override renderItemsContent(activity: Activity) {
    return (
      <div className="card activity-card">
        <ActivityRow activity={activity} onOpen={() => this.goTo(`activityDetail/${activity.ID}`)} />
      </div>
    )
  }
}

export default template(ActivityListPage, 'activity', 'activityTrain')
