import { BarIcon } from 'components/bar/BarIcon'
import { currentPark } from 'components/park'
import { resourceTypeName } from 'components/resource/kinds'
import { ListComponent, setEventWithLabel, template } from 'corekit'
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
  override headerContent = () => resourceTypeName(this.resourceType)
  override NoDataText = '没有符合条件的空间，换个条件试试'

  private readonly opened = new Date()
  private readonly starts = startEntries(this.opened)
  private window = defaultWindow(this.opened)
  /** The search text that the list was opened with. */
  private addressKey = this.getSearchParam('key')
  private scrollArea: HTMLElement | null = null
  /** Whether an order form has lain above: what was free may be taken now. */
  private isOutdated = false

  override componentDidMount() {
    this.load(1)
    this.dispatch({ type: 'initPage', parkID: this.parkID })
  }

  override componentDidUpdate() {
    if (this.props.location.pathname.endsWith('/details')) this.isOutdated = true
  }

  override onReturn() {
    if (this.isOutdated) this.reload()
    this.isOutdated = false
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

  override load(pageIndex: number, pages?: number) {
    const { resourceType, parkID, addressKey, window } = this
    const list = { ...window, pageIndex, resourceType, parkID, addressKey }
    return this.dispatch({ type: 'getResourceAction', postion: roomQuery(list, this.props.state), pages })
  }

  /** Shows what is free in another window. */
  ask(window: BookingWindow) {
    this.window = window
    storeWindow(window)
    this.forceUpdate()
    this.scrollArea?.scrollTo({ top: 0 })
    this.search()
  }

  change(filter: RoomFilter) {
    this.input(filter)
  }

  chooseProject(projectsItem: RoomFilter['projectsItem']) {
    this.input({ projectsItem, buildingItem: null, buildingsData: [] })
    if (projectsItem) this.dispatch({ type: 'getBuildsAction', id: projectsItem.ID, parmas: { parkID: this.parkID } })
  }

  reset() {
    this.addressKey = undefined
    const chosen = { projectsItem: null, buildingItem: null, chargeItem: null, capacityTag: null, equipmentTag: null }
    this.input({ key: '', buildingsData: undefined, ...chosen })
  }

  toggleFilter(isOpen: boolean) {
    this.input({ isOpen })
  }

  confirmFilter() {
    this.toggleFilter(false)
    this.search()
  }

  /** What was free in another window, or fitted other wishes, must not stand under these. */
  private search() {
    this.input({ Items: undefined, hasMore: false })
    this.load(1)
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
        <WindowBar
          window={window}
          starts={starts}
          onStart={moment => this.ask(chooseStart(window, moment))}
          onEnd={moment => this.ask(chooseEnd(window, moment))}
        />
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
