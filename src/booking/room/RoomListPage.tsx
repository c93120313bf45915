import { BarIcon } from 'components/bar/BarIcon'
import { currentPark } from 'components/park'
import { resourceTypeName } from 'components/resource/kinds'
import { ListComponent, setEventWithLabel, template, type PageProps } from 'corekit'
import type { Resource } from 'services/resource'
import { forgetWindow, storeWindow } from '../bookingWindow'
import { roomQuery, type RoomFilter } from '../rules/roomQuery'
import { chooseEnd, chooseStart, defaultWindow, startEntries, type BookingWindow } from '../rules/window'
import './room.model'
import { RoomCard } from './RoomCard'
import { roomEvents } from './roomEvents'
import { RoomFilterDrawer } from './RoomFilterDrawer'
import { WindowBar } from './WindowBar'

/** Rooms, sites or studios of the park, and which of them are free when they are wanted. */
class RoomListPage extends ListComponent.Base<'room'> {
  override namespace = 'room' as const
  override headerContent = () => resourceTypeName(this.resourceType)
  override NoDataText = '没有符合条件的空间，换个条件试试'

  private readonly opened = new Date()
  private readonly starts = startEntries(this.opened)
  /** The search text that the list was opened with. */
  private addressKey = this.getSearchParam('key')
  private scrollArea: HTMLElement | null = null
  /** Whether an order form has lain above: what was free may be taken now. */
  private isOutdated = false

  override componentDidMount() {
    this.ask(defaultWindow(this.opened))
    this.dispatch({ type: 'initPage', parkID: this.parkID })
  }

  override componentDidUpdate(before: PageProps<'room'>) {
    if (this.props.location.pathname.endsWith('/details')) this.isOutdated = true
    if (!this.isOutdated || !this.hasReturned(before)) return
    this.isOutdated = false
    this.pullToRefresh()
  }

  override componentWillUnmount() {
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

  get window(): BookingWindow | undefined {
    const { roomstartDate, roomendDate } = this.props.state
    return roomstartDate && roomendDate ? { start: roomstartDate, end: roomendDate } : undefined
  }

  getDataList(pageIndex: number, window: BookingWindow | undefined) {
    if (!window) return undefined
    const { resourceType, parkID, addressKey } = this
    const list = { ...window, pageIndex, resourceType, parkID, addressKey }
    return this.dispatch({ type: 'getResourceAction', postion: roomQuery(list, this.props.state) })
  }

  override pullToRefresh() {
    return this.getDataList(1, this.window)
  }

  override onEndReached() {
    return this.getDataList((this.props.state.CurrentPage ?? 0) + 1, this.window)
  }

  /** Shows what is free in another window. */
  ask(window: BookingWindow) {
    this.scrollArea?.scrollTo({ top: 0 })
    this.dispatch({ type: 'input', data: { roomstartDate: window.start, roomendDate: window.end } })
    this.getDataList(1, window)
  }

  choose(window: BookingWindow) {
    storeWindow(window)
    this.ask(window)
  }

  change(filter: RoomFilter) {
    this.dispatch({ type: 'input', data: filter })
  }

  chooseProject(projectsItem: RoomFilter['projectsItem']) {
    this.dispatch({ type: 'input', data: { projectsItem, buildingItem: null, buildingsData: [] } })
    if (projectsItem) this.dispatch({ type: 'getBuildsAction', id: projectsItem.ID, parmas: { parkID: this.parkID } })
  }

  reset() {
    this.addressKey = undefined
    const chosen = { projectsItem: null, buildingItem: null, chargeItem: null, capacityTag: null, equipmentTag: null }
    this.dispatch({ type: 'input', data: { key: '', buildingsData: undefined, ...chosen } })
  }

  toggleFilter(isOpen: boolean) {
    this.dispatch({ type: 'input', data: { isOpen } })
  }

  confirmFilter() {
    this.toggleFilter(false)
    this.getDataList(1, this.window)
  }

  openRoom({ ID, RoomID, DayPriceType }: Resource) {
    setEventWithLabel(roomEvents(this.resourceType).view)
    this.goTo(`detail/${ID}/${RoomID}/${DayPriceType}`)
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="筛选" onClick={() => this.toggleFilter(true)} />
  }

  override renderHeader() {
    const { window, starts } = this
    return (
      <>
        {super.renderHeader()}
        {window && (
          <WindowBar
            window={window}
            starts={starts}
            onStart={moment => this.choose(chooseStart(window, moment))}
            onEnd={moment => this.choose(chooseEnd(window, moment))}
          />
        )}
      </>
    )
  }

  override renderItemsContent(room: Resource) {
    return (
      <RoomCard
        room={room}
        onOpen={() => this.openRoom(room)}
        onBook={() => this.goTo(`order/${room.ID}/${room.DayPriceType}`)}
      />
    )
  }

  override renderBody() {
    return (
      <>
        {this.getListView()}
        <RoomFilterDrawer
          state={this.props.state}
          addressKey={this.addressKey}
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

export default template(RoomListPage, 'room')
