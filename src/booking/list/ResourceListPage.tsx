/*
 * Runs a list of bookable resources for one time window and one set of filters. Subclasses supply
 * the first window, the query and the drawing of window and items. A new window goes through
 * `ask`, which stores it and narrows the list again. Drawer choices gather in the model's state
 * until `confirmFilter` passes them to `narrow`. A timer and `refresh` both replace a window whose
 * start day is over.
 */
import type { ReactNode } from 'react'
import { BarIcon } from '@/components/bar/BarIcon'
import { FilteredListPage, type FilterSection } from '@/components/form'
import { resourceTypeName } from '@/components/resource/kinds'
import { isPastDay, setEventWithLabel } from '@/corekit'
import type { Resource, ResourceQuery, SpaceProject } from '@/services/resource'
import { currentPark } from '@/session/park'
import { bookingEvents } from '../bookingEvents'
import { forgetWindow, storeWindow } from '../bookingWindow'
import type { RoomFilter } from '../rules/roomQuery'
import type { BookingWindow } from '../rules/window'
import { ResourceFilterDrawer } from './ResourceFilterDrawer'
import type { ResourceListState } from './resourceList'

const MINUTE = 60 * 1000

/** What the lists of rooms and of positions have in common: a window at the top, filters, and cards. */
export abstract class ResourceListPage extends FilteredListPage<'room' | 'position', RoomFilter> {
  /**
   * A function, so that the title is worked out from the route when it is needed.
   */
  override headerContent = () => resourceTypeName(this.resourceType)
  override NoDataText = '没有符合条件的空间，换个条件试试'

  protected abstract window: BookingWindow
  /** The search text that the list was opened with. */
  protected addressKey = this.getSearchParam('key')
  /** The drawer was emptied. That takes the text of the address away, too, once it is confirmed. */
  private isReset = false
  private scrollArea: HTMLElement | null = null
  private clock: ReturnType<typeof setInterval> | undefined

  /** With it the list opens, and begins another day. */
  protected abstract firstWindow(now: Date): BookingWindow
  protected abstract query(pageIndex: number): ResourceQuery
  protected abstract renderWindow(): ReactNode
  abstract override renderItemsContent(resource: Resource): ReactNode

  override componentDidMount() {
    this.load(1)
    this.dispatch({ type: 'initPage', parkID: this.parkID })
    // Looks once a minute whether the day has changed, but leaves the list alone while another
    // page is in front.
    this.clock = setInterval(() => {
      if (this.isInFront && this.isOutdated) this.beginDay()
    }, MINUTE)
  }

  override refresh() {
    // Simply reloading an outdated window would ask for a day that is over.
    if (this.isOutdated) this.beginDay()
    else super.refresh()
  }

  override componentWillUnmount() {
    // Without this the timer would go on calling a page that is gone. The stored window goes too,
    // so it doesn't outlive the list.
    clearInterval(this.clock)
    forgetWindow()
  }

  override refScroll(scroller: HTMLElement | null) {
    this.scrollArea = scroller
  }

  get resourceType() {
    return this.props.match.params.resourceType ?? ''
  }

  get parkID() {
    return currentPark().ParkID ?? null
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getResourceAction', postion: this.query(pageIndex), pages })
  }

  /** The phone may have slept for a night. */
  private get isOutdated() {
    return isPastDay(this.window.start)
  }

  private beginDay() {
    this.ask(this.firstWindow(new Date()))
  }

  /** Shows what is free in another window. */
  ask(window: BookingWindow) {
    // The window is replaced first, so that everything after it sees the new one. It is a plain
    // field that React doesn't watch, hence `forceUpdate`.
    this.window = window
    storeWindow(window)
    this.forceUpdate()
    this.scrollArea?.scrollTo({ top: 0 })
    // Uses the filter in force, not `props.state`, where choices not yet confirmed may be waiting.
    this.narrow(this.filter)
  }

  change(filter: Partial<ResourceListState>) {
    this.input(filter)
  }

  chooseProject(projectsItem: SpaceProject | null) {
    // The old building belongs to the old project, so it goes together with the old list of
    // buildings. Without a project none are loaded in their place.
    this.change({ projectsItem, buildingItem: null, buildingsData: [] })
    if (projectsItem) this.dispatch({ type: 'getBuildsAction', id: projectsItem.ID, parmas: { parkID: this.parkID } })
  }

  reset() {
    this.isReset = true
    const chosen = { projectsItem: null, buildingItem: null, chargeItem: null, capacityTag: null, equipmentTag: null }
    // The key becomes '' because undefined would bring the address's text back into the search
    // field. Undefined `buildingsData` removes the section of buildings.
    this.change({ key: '', buildingsData: undefined, ...chosen })
  }

  /** Whether the list shows only what fits some wishes. */
  private get isNarrowed() {
    // The address's text counts until something is typed. A list opened with a search text is
    // therefore narrowed from the start, whereas a key of '' is no wish.
    const { key = this.addressKey, ...filter } = this.filter
    const wishes = [
      key,
      filter.projectsItem,
      filter.buildingItem,
      filter.chargeItem,
      filter.capacityTag,
      filter.equipmentTag,
    ]
    return wishes.some(Boolean)
  }

  toggleFilter(isOpen: boolean) {
    this.change({ isOpen })
  }

  confirmFilter() {
    // Dropped here and not in `reset`, since emptying the drawer alone must not change the list.
    if (this.isReset) this.addressKey = undefined
    this.toggleFilter(false)
    this.narrow(this.props.state)
  }

  open({ ID, RoomID, DayPriceType }: Resource) {
    // Viewing is recorded before the page is left. The detail address needs the room's ID as well,
    // which the order address in `book` does without.
    setEventWithLabel(bookingEvents(this.resourceType).view)
    this.goTo(`detail/${ID}/${RoomID}/${DayPriceType}`)
  }

  book({ ID, DayPriceType }: Resource) {
    this.goTo(`order/${ID}/${DayPriceType}`)
  }

  override renderHeaderRight() {
    // The dot follows the filter in force, so it doesn't react to choices still open in the
    // drawer.
    return (
      <BarIcon name="magnifying-glass" label="筛选" dot={this.isNarrowed} onClick={() => this.toggleFilter(true)} />
    )
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        {this.renderWindow()}
      </>
    )
  }

  /** Beyond projects and buildings. */
  protected moreFilters(): FilterSection[] {
    // Subclasses override this to add sections of their own.
    return []
  }

  override renderBody() {
    return (
      <>
        {this.getListView()}
        <ResourceFilterDrawer
          state={this.props.state}
          addressKey={this.addressKey}
          more={this.moreFilters()}
          onChange={filter => this.change(filter)}
          onProject={project => this.chooseProject(project)}
          onReset={() => this.reset()}
          onConfirm={() => this.confirmFilter()}
          onClose={() => this.toggleFilter(false)}
        />
      </>
    )
  }
}
