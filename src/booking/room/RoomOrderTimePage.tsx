/*
 * Lets a member pick a day, a run of half hours and services for one room, and moves on to the
 * details once the range is free. Mounting loads the room, and the model then loads the day's
 * slots if the room has opening times. Taps and the two arrow buttons ask the slot rules for a new
 * range and store it in the model through choose. Slots are derived again at each render from the
 * stored records and the present time, so a redraw is enough to bring them up to date.
 */
import { List } from 'antd-mobile'
import { dialPrompt } from '@/components/dialPrompt'
import { Stepper } from '@/components/form/Stepper'
import { Icon } from '@/components/icon/Icon'
import { bookedHours } from '@/components/resource/hours'
import { resourceTypeName } from '@/components/resource/kinds'
import {
  addDays,
  alert,
  Button,
  callModal,
  DatePicker,
  formatDate,
  history,
  ListPlaceholder,
  NoData,
  Row,
  StateView,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import { givingWay } from '@/orders/pay/orderPayback.model'
import { checkParkCertified } from '../checkParkCertified'
import { dayLabel } from '../rules/days'
import * as rules from '../rules/slots'
import '../booking.css'
import { InvalidRoom } from './InvalidRoom'
import './room-order-time.css'
import './roomorder.model'
import { RoomEquipment, RoomHead, RoomPrices } from './RoomFacts'
import { SlotStrip } from './SlotStrip'

/** How far ahead a room without a limit of its own can be booked. */
const YEAR = 366

const MINUTE = 60 * 1000

/** Choosing the half hours of one day, and the services that go with them. */
class RoomOrderTimePage extends ViewComponent.Base<'roomorder'> {
  override headerContent = () => `${resourceTypeName(this.resourceType)}预订`
  override needsSignIn = 'at once' as const
  /** The member and the room that have been checked. */
  private checked = ''
  /**
   * Kept so that unmounting can stop it.
   */
  private clock: ReturnType<typeof setInterval> | undefined

  override componentDidMount() {
    // Half hours begin while the page is open, and at midnight another day is today.
    this.clock = setInterval(() => this.forceUpdate(), MINUTE)
    this.dispatch({ type: 'initPage', data: this.data })
  }

  /**
   * Runs after each update, the minute tick included, so both steps must be harmless when
   * repeated: checkCertify remembers its last pair, and startAnew removes the placed order that
   * triggers it.
   */
  override componentDidUpdate() {
    this.checkCertify()
    const { placed } = this.props.state
    // An order that waits for its money can still be changed.
    if (placed && !givingWay(placed) && this.isInFront) this.dispatch({ type: 'startAnew' })
  }

  override refresh() {
    // A failure to read the placed order is swallowed here; the day is asked for again either way.
    this.dispatch({ type: 'readPlaced', fail: () => undefined })
    this.reloadDay()
  }

  override componentWillUnmount() {
    clearInterval(this.clock)
  }

  get resourceType() {
    return this.props.match.params.resourceType ?? ''
  }

  /**
   * Identifies the room for the model, both on opening and for each day shown.
   */
  get data() {
    return { detailid: this.props.match.params.detailid ?? '', resourceType: this.resourceType }
  }

  checkCertify() {
    const { roomdetail, currentMember } = this.props.state
    const room = roomdetail?.Resource
    // Room and member arrive in separate updates, so the check waits until both are there.
    if (!room || !currentMember) return
    const pair = `${currentMember.ID}/${room.ID}`
    if (pair === this.checked) return
    // Stored before the check, so that later updates with the same member and room don't redirect
    // again.
    this.checked = pair
    // In place of this page: a step back would only be sent away again.
    if (!checkParkCertified(currentMember, room.ParkName, room.ParkID)) history.replace('/index')
  }

  /**
   * Null counts as content too: it means the room was looked for and not found, and renderBody has
   * a text for that.
   */
  protected override hasContent() {
    return this.props.state.roomdetail !== undefined
  }

  // ---- The day and its slots

  get lastDay() {
    // Today counts as the first day, hence the minus one: a limit of 7 ends six days from now. A
    // limit of 0 is treated like none and falls back to YEAR.
    return addDays(new Date(), (this.props.state.resourceConfigure?.BookingDay || YEAR) - 1)
  }

  get slots() {
    const { resourceStatus, startDate = '', placed } = this.props.state
    if (!resourceStatus) return undefined
    // Leaves out the records of an order that can still give way, so that its own half hours don't
    // block the person who is changing it.
    const records = rules.withoutOrder(resourceStatus.Items, givingWay(placed)?.order.ID)
    return rules.readSlots(records, startDate, new Date(), this.lastDay)
  }

  /** Nobody can say yet what is free on the shown day. */
  get isWaiting() {
    const { resourceStatus, openTime } = this.props.state
    // A failed load is null, not undefined, and a room without price periods has a null openTime;
    // neither counts as waiting, or the buttons would stay disabled for good.
    return resourceStatus === undefined && openTime !== null
  }

  /**
   * Half a choice is no range: both ends must be set.
   */
  get range(): rules.SlotRange | undefined {
    const { startTime, endTime } = this.props.state
    return startTime && endTime ? { start: startTime, end: endTime } : undefined
  }

  showDay(day: string) {
    this.dispatch({ type: 'getResourceStatusAction', data: this.data, day })
  }

  /** Asks once more for the shown day: meanwhile somebody may have booked, this person for instance. */
  reloadDay() {
    const { startDate } = this.props.state
    // The stored startDate carries the opening time as well, so it is cut back to the day that the
    // model expects.
    if (startDate) this.showDay(formatDate(startDate, 'yyyy/MM/dd'))
  }

  /**
   * Both ends are written together; undefined clears them with null.
   */
  choose(range: rules.SlotRange | undefined) {
    this.input({ startTime: range?.start ?? null, endTime: range?.end ?? null })
  }

  /**
   * The rule answers with an object holding the new range, or with a word for what to do instead.
   * Clearing asks for confirmation first, and a tap that leads to the booker changes nothing in
   * the choice.
   */
  roomTimeItemClick(slots: rules.DaySlot[], slot: rules.DaySlot) {
    const tap = rules.tapSlot(slots, this.range, slot)
    if (typeof tap === 'object') this.choose(tap.range)
    else if (tap === 'clear') callModal('是否清空所选的时间段？', () => this.choose(undefined))
    else if (tap === 'booker') this.showBooker(slots, slot)
    else if (tap === 'broken') toast.info('很抱歉，请选择连续的时间段预订~')
  }

  showBooker(slots: rules.DaySlot[], slot: rules.DaySlot) {
    const { ContactPerson = '', ContactMobile = '' } = rules.bookerOf(slots, slot) ?? {}
    // Without a name and a number there is nobody to show, so the tap is answered like a broken
    // range.
    if (!ContactPerson && !ContactMobile) {
      toast.info('很抱歉，请选择连续的时间段预订~')
      return
    }
    // May refer to close before it is defined, since it runs only on a tap, when alert has already
    // returned.
    const call = () => {
      close()
      dialPrompt(ContactMobile)
    }
    const close = alert('', [
      `预定人：${ContactPerson}`,
      <button key="mobile" type="button" className="room-booker" onClick={call}>
        联系方式：{ContactMobile}
      </button>,
    ])
  }

  prevClick(slots: rules.DaySlot[]) {
    if (this.range) this.choose(rules.shorten(slots, this.range))
    else toast.info('已取消全部')
  }

  nextClick(slots: rules.DaySlot[]) {
    if (!this.range) {
      toast.info('请选择开始时间')
      return
    }
    // Gives the longer range, or a word that tells why there is none: 'end' beyond the bookable
    // time, 'broken' where the run would be interrupted.
    const range = rules.lengthen(slots, this.range)
    if (range === 'end') toast.info('超过预定范围')
    else if (range === 'broken') toast.info('很抱歉，请选择连续的时间段预订')
    else this.choose(range)
  }

  /**
   * The range survives a change of day, so it is tested against the slots now shown before going
   * on.
   */
  next() {
    const { range } = this
    if (!range) toast.fail('请选择预订时间', 1)
    // It may have been chosen on another day.
    else if (rules.isSlotRangeFree(this.slots ?? [], range)) this.goTo('details')
    else toast.info('很抱歉，请选择连续的时间段预订')
  }

  /**
   * Copies the list and the changed service instead of writing into them. The count lives on the
   * service itself, where the form page reads it for the price.
   */
  changeCount(id: number, selecCount: number) {
    const { roomdetail } = this.props.state
    const Device = roomdetail?.Device?.map(device => (device.ID === id ? { ...device, selecCount } : device))
    this.input({ roomdetail: { ...roomdetail, Device } })
  }

  // ---- What is shown

  override renderBody() {
    const { roomdetail } = this.props.state
    // Undefined means still loading and null means there is no such room, so the order of these
    // two tests matters.
    if (roomdetail === undefined) return <ListPlaceholder />
    if (!roomdetail) return <NoData text="该资源暂不可预订" />
    const { MeetingRoom = {}, Resource, TimePrice = [] } = roomdetail
    const { ContactPerson, ContactTel, TagList = [] } = MeetingRoom
    // Only an explicit false blocks the room; a missing flag lets it through.
    if (Resource?.IsValid === false) return <InvalidRoom person={ContactPerson} phone={ContactTel} />
    return (
      <>
        <RoomHead room={MeetingRoom} />
        {this.renderSlots()}
        {TimePrice.length > 0 && <RoomPrices periods={TimePrice} />}
        {TagList.length > 0 && <RoomEquipment names={TagList} />}
        {this.renderServices()}
      </>
    )
  }

  renderSlots() {
    const { startDate, resourceStatus, openTime } = this.props.state
    // The handlers get an empty list while slots are absent, but the strip below gets the
    // undefined itself, which it needs to show its placeholder.
    const { range, slots = [] } = this
    // Both ends lie on the shown day. From 09:00 to 10:30 the line below reads
    // "09:00-10:30,1.5小时".
    const span =
      range && bookedHours(`${formatDate(startDate)} ${range.start}`, `${formatDate(startDate)} ${range.end}`)
    // Three cases are kept apart: null records offer a reload, a null openTime gives the strip an
    // empty list and so its text for a day without slots, and otherwise absent slots show as
    // loading.
    return (
      <section className="card booking-card room-slots">
        <DatePicker
          title="预订时间"
          value={startDate}
          min={new Date()}
          max={this.lastDay}
          onOk={day => this.showDay(formatDate(day, 'yyyy/MM/dd'))}
        >
          {({ onClick }) => (
            <button type="button" className="room-day" onClick={onClick}>
              <strong>预订时间</strong>
              {dayLabel(startDate)}
              <Icon name="caret-right-bold" size={12} />
            </button>
          )}
        </DatePicker>
        {resourceStatus === null ? (
          <StateView kind="failed" text="时段加载失败" action="重新加载" onAction={() => this.reloadDay()} />
        ) : (
          <SlotStrip
            slots={openTime === null ? [] : this.slots}
            chosen={range}
            onTap={slot => this.roomTimeItemClick(slots, slot)}
          />
        )}
        <div className="room-range">
          <button type="button" aria-label="减少半小时" disabled={this.isWaiting} onClick={() => this.prevClick(slots)}>
            <Icon name="caret-left-bold" />
          </button>
          {range ? (
            `${range.start}-${range.end},${span?.toFixed(1)}小时`
          ) : (
            <small className="caption">点击上方滑块选择时间(左右滑动查看)</small>
          )}
          <button type="button" aria-label="增加半小时" disabled={this.isWaiting} onClick={() => this.nextClick(slots)}>
            <Icon name="caret-right-bold" />
          </button>
        </div>
      </section>
    )
  }

  renderServices() {
    const { Device } = this.props.state.roomdetail ?? {}
    if (!Device?.length) return null
    return (
      <List mode="card" header="可选服务">
        {Device.map(({ ID, DeviceName, Price, Unit, selecCount = 0 }) => (
          <Row
            key={ID}
            className="room-service"
            label={
              <>
                {DeviceName}
                <small className="caption">
                  {Price}元/{Unit}
                </small>
              </>
            }
            extra={<Stepper label={DeviceName} value={selecCount} onChange={count => this.changeCount(ID, count)} />}
          />
        ))}
      </List>
    )
  }

  /**
   * Mirrors the cases in renderBody where no slots are drawn, so there is no way forward without a
   * bookable room.
   */
  override renderFooter() {
    const { roomdetail } = this.props.state
    if (!roomdetail || roomdetail.Resource?.IsValid === false) return null
    return (
      <div className="booking-bar">
        <Button block color="primary" size="large" disabled={this.isWaiting} onClick={() => this.next()}>
          下一步
        </Button>
      </div>
    )
  }
}

export default template(RoomOrderTimePage, 'roomorder')
