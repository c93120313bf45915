import { List } from 'antd-mobile'
import { BarIcon } from 'components/bar/BarIcon'
import { followScroll } from 'components/bar/fadingBar'
import { pictureBarLook } from 'components/bar/pictureBar'
import { dialPrompt } from 'components/dialPrompt'
import { FavoriteButtonPage } from 'components/favorite'
import { Icon } from 'components/icon/Icon'
import { MarkButton } from 'components/mark/MarkButton'
import { resourceTypeName } from 'components/resource/kinds'
import { setMessengerMenus } from 'components/share/messengerMenus'
import {
  Button,
  Carousel,
  HtmlContent,
  ImageAuto,
  ListPlaceholder,
  pageAddress,
  Row,
  setEventWithLabel,
  template,
  ViewComponent,
} from 'corekit'
import type { Resource } from 'services/resource'
import { resourceStatusQuery } from '../bookingWindow'
import RoomDetailCommentPage from '../evaluation/RoomDetailCommentPage'
import '../booking.css'
import './room-detail.css'
import './roomdetail.model'
import { roomEvents } from './roomEvents'
import { shareContent, shareRoom } from './shareRoom'

/** A room, site or studio before it is booked. */
class RoomDetailPage extends ViewComponent.Base<'roomdetail'> {
  override headerContent = () => this.props.state.detail?.RoomName
  private hasMenus = false

  override componentDidMount() {
    const { detailid = '', roomid = '' } = this.props.match.params
    this.dispatch({ type: 'initPage', data: { detailid, roomid, params: resourceStatusQuery(this.kind, detailid) } })
  }

  override componentDidUpdate() {
    const { detail: room, pictureSrc, pictures } = this.props.state
    if (this.hasMenus || !room || !pictureSrc) return
    this.hasMenus = true
    const { title, desc, picture } = shareContent({ kind: this.kind, room, pictureSrc, pictures })
    void setMessengerMenus(title, desc, picture)
  }

  override refScroll(scroller: HTMLElement | null) {
    followScroll(scroller, pictureBarLook)
  }

  get kind() {
    return this.props.match.params.resourceType ?? ''
  }

  get events() {
    return roomEvents(this.kind)
  }

  protected override hasContent() {
    return this.props.state.detail !== undefined
  }

  consult({ ContactTel = '' }: Resource) {
    setEventWithLabel(this.events.consult)
    dialPrompt(ContactTel)
  }

  reserve() {
    setEventWithLabel(this.events.reserve)
    this.goTo(`order/${this.props.match.params.detailid}/${this.kind}`)
  }

  override renderHeaderRight() {
    const { detail: room, pictureSrc, pictures } = this.props.state
    if (!room || pageAddress.isShared) return null
    const open = () => shareRoom({ kind: this.kind, room, pictureSrc, pictures })
    return <BarIcon name="share-network" label="分享" onClick={open} />
  }

  override renderHeader() {
    const { detail, pictures } = this.props.state
    const bar = super.renderHeader()
    return detail && pictures?.length ? <div className="fading-bar picture-bar">{bar}</div> : bar
  }

  override renderBody() {
    const { detail, pictures } = this.props.state
    if (!detail) return <ListPlaceholder />
    return (
      <>
        {pictures?.length ? (
          <Carousel className="room-pictures" autoplay={4000} endless>
            {pictures.map(path => (
              <ImageAuto key={path} path={path} />
            ))}
          </Carousel>
        ) : null}
        {this.renderRoom(detail)}
      </>
    )
  }

  renderRoom(room: Resource) {
    const { ContactPerson, ContactTel = '', Summary, Remarks } = room
    return (
      <>
        {this.renderSummary(room)}
        <List mode="card" header="联系方式">
          <Row
            label={ContactPerson}
            extra={
              <span className="room-phone">
                <Icon name="phone" size={18} />
                {ContactTel}
              </span>
            }
            arrow={false}
            onClick={() => dialPrompt(ContactTel)}
          />
        </List>
        <section className="card booking-card">
          <h2>{resourceTypeName(room.RoomTypeID)}详情</h2>
          <HtmlContent html={Summary} />
        </section>
        <section className="card booking-card">
          <h2>预订须知</h2>
          <HtmlContent html={Remarks?.replace(/\r\n|\r|\n/g, '<br/>')} />
        </section>
        {this.renderEmbeddedView(RoomDetailCommentPage, { id: room.ID, title: room.RoomName })}
      </>
    )
  }

  renderSummary({ RoomName, ChargingArea, MaxCapacity, Address }: Resource) {
    const { roomPrice } = this.props.state
    return (
      <section className="card booking-card room-summary">
        <h2>{RoomName}</h2>
        <dl>
          {roomPrice && (
            <div>
              <dt>收费单价</dt>
              <dd className="room-price">{roomPrice}</dd>
            </div>
          )}
          <div>
            <dt>占地面积</dt>
            <dd>{ChargingArea}㎡</dd>
          </div>
          <div>
            <dt>容纳人数</dt>
            <dd>{MaxCapacity}人</dd>
          </div>
        </dl>
        <p>
          <Icon name="map-pin" size={18} />
          <span aria-label="位置信息">{Address}</span>
        </p>
      </section>
    )
  }

  override renderFooter() {
    const { detail } = this.props.state
    if (!detail) return null
    const { RoomName, RoomID, RoomTypeID, FreeItems } = detail
    return (
      <div className="booking-bar">
        <MarkButton icon="headset" label="咨询" text="咨询" onTap={() => this.consult(detail)} />
        {this.renderEmbeddedView(FavoriteButtonPage, {
          BindTableName: 'KXResource',
          BindTableID: this.props.match.params.detailid ?? '',
          Title: RoomName,
          BindTableValue: [RoomName, RoomID, RoomTypeID].join(),
          isIcon: true,
          favoriteSuccess: () => setEventWithLabel(this.events.collect),
        })}
        <Button block color="primary" size="large" disabled={FreeItems === 0} onClick={() => this.reserve()}>
          {FreeItems === 0 ? '不可预订' : '我要预订'}
        </Button>
      </div>
    )
  }
}

export default template(RoomDetailPage, 'roomdetail')
