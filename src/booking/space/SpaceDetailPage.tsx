/*
 * Shows one project with its picture, facts and introduction, and below them the rooms of one kind
 * at a time. Mounting dispatches for the project with meeting rooms as the first kind, and a tap
 * on another kind dispatches for its rooms; the results arrive as props from the model's state.
 * The page itself keeps only the ID of the room that is being opened, which openRoom sets before
 * it waits for the certification gate and checks again afterwards.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { CardName } from '@/components/card/CardName'
import { checkCertifyAccess, mayOpen } from '@/components/certifyGate'
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import { ParkFooter } from '@/components/parkFooter/ParkFooter'
import { isRoomType, ResourceType } from '@/components/resource/kinds'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { TrackingEvents } from '@/components/tracking'
import {
  ImageAuto,
  isAnonymous,
  ListPlaceholder,
  NoData,
  pageAddress,
  removeHtmlTag,
  setEventWithLabel,
  template,
  ViewComponent,
  type TrackingEvent,
} from '@/corekit'
import type { SpaceProject, SpaceRoom } from '@/services/resource'
import '../booking.css'
import { sizeText } from '../rules/sizeText'
import { FoldedText } from './FoldedText'
import { projectPicture } from './projectPicture'
import { shareContent, shareProject } from './shareProject'
import './space.css'
import './space.model'

interface Kind {
  label: string
  type: number
  icon: IconName
  /** What the certification gate knows it as. */
  feature: string
  event: TrackingEvent
}

/**
 * Read in two ways: by position, which is the `selectType` of the model's state, and by `type`,
 * which is compared with a room's RoomTypeID. A change of the order changes what a given
 * `selectType` means.
 */
const KINDS: readonly Kind[] = [
  {
    label: '会议室',
    type: ResourceType.MEETING,
    icon: 'huiyishiyuding',
    feature: '预订',
    event: TrackingEvents.parkMeetingDetailView,
  },
  {
    label: '工位',
    type: ResourceType.WORKING,
    icon: 'gongweiyuding',
    feature: '工位预订',
    event: TrackingEvents.parkStationDetailView,
  },
  {
    label: '场地',
    type: ResourceType.SQUARE,
    icon: 'changdiyuding',
    feature: '',
    event: TrackingEvents.parkSitemDetailView,
  },
  {
    label: '广告位',
    type: ResourceType.ADVERTISEMENT,
    icon: 'guanggaoweiyuding',
    feature: '',
    event: TrackingEvents.parkAdvertisingDetailView,
  },
]

/** A project of the park with all that can be booked there. */
class SpaceDetailPage extends ViewComponent.Base<'spacedetail'> {
  override headerContent = '空间展示'
  /** The room that the person wants to open, while the member is asked for. */
  override state = { waiting: undefined as number | undefined }

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.spaceDetailView)
    this.dispatch({ type: 'initPage', id: this.id, roomType: ResourceType.MEETING })
  }

  /**
   * Drops a wait that is still open, so its late answer is no longer wanted and the same room can
   * be tapped again.
   */
  override onReturn() {
    this.setState({ waiting: undefined })
  }

  get id() {
    return this.props.match.params.id ?? ''
  }

  /**
   * Only undefined means that the answer is still to come. An empty answer counts as content, for
   * which renderBody shows NoData.
   */
  protected override hasContent() {
    return this.props.state.spaceDetailData !== undefined
  }

  /**
   * The action goes out before the sharing starts and isn't waited for. Its `fail` does nothing,
   * so a failure handed to it stays silent.
   */
  share(project: SpaceProject) {
    this.dispatch({ type: 'shareSuccess', fail: () => undefined })
    shareProject(project)
  }

  /**
   * Sends both the position, which marks the button, and the room type found there. A position
   * outside the table falls back on meeting rooms.
   */
  chooseKind(selectType: number) {
    const roomType = KINDS[selectType]?.type ?? ResourceType.MEETING
    this.dispatch({ type: 'getSpaceRoomAction', selectType, roomType, id: this.id })
  }

  /**
   * Opens a room once the gate agrees. A room of a type that isn't in KINDS does nothing, and
   * neither does a second tap on the room that is already waiting. A tap on another room takes
   * over `waiting`, so the answer for the first one is no longer wanted.
   */
  async openRoom({ ID, ResourceID, RoomTypeID, DayPriceType }: SpaceRoom) {
    const kind = KINDS.find(({ type }) => type === RoomTypeID)
    if (!kind || this.state.waiting === ID) return
    // Who is certified, and who could be, is known only then.
    if (isAnonymous() && !checkCertifyAccess.admits(undefined, kind.feature)) return this.goTo('login')
    // A function and not a value, because both parts can change during the wait: another room may
    // be tapped, or another page may come to the front.
    const isWanted = () => this.state.waiting === ID && this.isInFront
    const certify = () => this.goTo('certify')
    this.setState({ waiting: ID })
    // The event is counted only when the gate has agreed, not at each tap.
    if (await mayOpen(checkCertifyAccess, kind.feature, { isWanted, certify })) {
      setEventWithLabel(kind.event)
      const family = isRoomType(RoomTypeID) ? 'room' : 'position'
      // The path needs both IDs, first that of the resource and then that of the room; the type
      // stands before them and the kind of day price behind.
      this.goTo(`resource/${family}/${RoomTypeID}/detail/${ResourceID}/${ID}/${DayPriceType}`)
    }
    // Clears the mark only while it is this room's own. Without the check, a late answer for a
    // first room would wipe out the mark of a second one tapped meanwhile. When the page is no
    // longer in front, the mark stays until onReturn.
    if (isWanted()) this.setState({ waiting: undefined })
  }

  /**
   * There is nothing to share before the project has arrived, and a page opened from a shared
   * address offers no button either.
   */
  override renderHeaderRight() {
    const { spaceDetailData: project } = this.props.state
    if (!project || pageAddress.isShared) return null
    return <BarIcon name="share-network" label="分享" onClick={() => this.share(project)} />
  }

  override renderBody() {
    const { spaceDetailData: project } = this.props.state
    if (project === undefined) return <ListPlaceholder />
    if (!project) return <NoData />
    // The tags go before the test, so an introduction without any text leaves out the whole
    // section.
    const introduction = removeHtmlTag(project.Introduction)
    return (
      <>
        <MessengerMenus {...shareContent(project)} />
        <ImageAuto className="space-picture" src={projectPicture(this.id)} />
        {this.renderFacts(project)}
        {introduction && (
          <section className="card booking-card">
            <h2 className="card-title">空间介绍</h2>
            <FoldedText text={introduction} />
          </section>
        )}
        {this.renderKinds()}
        {this.renderRooms()}
      </>
    )
  }

  /**
   * An area or a number of 0 is shown as 0; only null and undefined become "--".
   */
  renderFacts({ ProjectName, Address, BuildingArea, ParkingNum }: SpaceProject) {
    return (
      <section className="card booking-card space-facts">
        <h2 className="detail-title">{ProjectName}</h2>
        <dl>
          <dt>地址</dt>
          <dd>{Address}</dd>
          <dt>总建筑面积</dt>
          <dd>{BuildingArea ?? '--'}㎡</dd>
          <dt>总停车位</dt>
          <dd>{ParkingNum ?? '--'}个</dd>
        </dl>
      </section>
    )
  }

  /**
   * The pressed button follows the model's state and not the tap itself, so it changes only when
   * `selectType` does.
   */
  renderKinds() {
    const { selectType } = this.props.state
    return (
      <section className="card booking-card">
        <h2 className="card-title">配套资源</h2>
        <div className="space-kinds">
          {KINDS.map(({ label, icon }, i) => (
            <button key={label} type="button" aria-pressed={i === selectType} onClick={() => this.chooseKind(i)}>
              <Icon name={icon} tile={44} color={i === selectType ? 1 : 0} />
              {label}
            </button>
          ))}
        </div>
      </section>
    )
  }

  renderRooms() {
    const { roomData } = this.props.state
    // No list yet means that the rooms are still being loaded; an empty list is an answer and
    // shows NoData.
    if (!roomData) return <ListPlaceholder rows={2} />
    if (!roomData.length) return <NoData />
    // An empty FileUsageUrl gives way to the first picture of the room. For the area only null or
    // undefined gives way to ActualArea; an EstimateArea of 0 stays, and sizeText then leaves it
    // out.
    return roomData.map(room => (
      <article key={room.ID} className="card caption space-room" aria-busy={this.state.waiting === room.ID}>
        <ImageAuto path={room.FileUsageUrl || room.ImgUrls?.[0]} />
        <div>
          <CardName onOpen={() => this.openRoom(room)}>{room.RoomName}</CardName>
          {isRoomType(room.RoomTypeID) && <p>{sizeText(room.EstimateArea ?? room.ActualArea, room.MaxCapacity)}</p>}
          {room.Address && (
            <p className="space-address">
              <Icon name="map-pin" />
              <span className="one-line">{room.BuildingName}</span>
            </p>
          )}
        </div>
      </article>
    ))
  }

  /**
   * Waits for the project but not for the phone number, which comes from another part of the state
   * and may be undefined.
   */
  override renderFooter() {
    const { spaceDetailData, parkImpressionDetailData } = this.props.state
    if (!spaceDetailData) return null
    return <ParkFooter serviceTel={parkImpressionDetailData?.ServiceTel} goTo={path => this.goTo(path)} />
  }
}

export default template(SpaceDetailPage, 'spacedetail')
