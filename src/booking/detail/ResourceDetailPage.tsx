/*
 * Draws the page of one bookable resource, from its pictures and facts to the bar with the booking
 * button. Subclasses supply the order's path, the price and the facts that differ by kind; all
 * else is shared here. On mounting, the page passes the IDs from the address and the stored
 * booking window to the model, and then draws whatever the state holds. The kind from the address
 * also selects the tracking events and the coupon scene.
 */
import { List } from 'antd-mobile'
import type { ReactNode } from 'react'
import { BarIcon } from '@/components/bar/BarIcon'
import { followScroll } from '@/components/bar/fadingBar'
import { pictureBarLook } from '@/components/bar/pictureBar'
import { TextCard } from '@/components/card/TextCard'
import { dialPrompt } from '@/components/dialPrompt'
import { FavoriteButtonPage } from '@/components/favorite'
import { Icon } from '@/components/icon/Icon'
import { MarkButton } from '@/components/mark/MarkButton'
import { PhoneRow } from '@/components/PhoneRow'
import { resourceTypeName } from '@/components/resource/kinds'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import {
  Button,
  Carousel,
  ImageAuto,
  ListPlaceholder,
  NoData,
  pageAddress,
  Row,
  setEventWithLabel,
  ViewComponent,
} from '@/corekit'
import { CouponClaimPage } from '@/orders/coupon/routes'
import type { Resource } from '@/services/resource'
import { bookingEvents } from '../bookingEvents'
import { resourceStatusQuery } from '../bookingWindow'
import { couponScene } from '../couponScene'
import RoomDetailCommentPage from '../evaluation/RoomDetailCommentPage'
import '../booking.css'
import './resource-detail.css'
import './resourcedetail.model'
import { shareContent, shareResource } from './shareResource'

interface ResourceDetailProps {
  /** Whether coupons can be claimed here. */
  discounts: boolean
}

/**
 * The name serves as the React key in the summary, so it must be unique among the facts of a
 * resource.
 */
type Fact = [name: string, value: ReactNode]

/** What can be booked, before it is: all but the few facts that differ by kind. */
export abstract class ResourceDetailPage extends ViewComponent.Base<
  'roomdetail' | 'positiondetail',
  never,
  ResourceDetailProps
> {
  /**
   * A function, because the name is known only once the detail has been loaded.
   */
  override headerContent = () => this.props.state.detail?.RoomName
  override state = { isClaiming: false }

  /** The order's page, beneath this one. */
  protected abstract readonly orderPath: string
  /**
   * Without a price, undefined or empty, the summary leaves out the whole price line.
   */
  protected abstract priceOf(resource: Resource): string | undefined
  protected abstract factsOf(resource: Resource): Fact[]

  override componentDidMount() {
    this.load()
  }

  load() {
    const { detailid = '', roomid = '' } = this.props.match.params
    // The window is read from the storage at each load, so a later load picks up a window chosen
    // in the meantime.
    const params = resourceStatusQuery(this.kind, detailid)
    this.dispatch({ type: 'initPage', data: { detailid, roomid, params, discounts: this.props.discounts } })
  }

  override refScroll(scroller: HTMLElement | null) {
    followScroll(scroller, pictureBarLook)
  }

  /**
   * Comes as text from the address, and is empty when the route has no such parameter. The lookups
   * by kind convert it to a number themselves.
   */
  get kind() {
    return this.props.match.params.resourceType ?? ''
  }

  get events() {
    return bookingEvents(this.kind)
  }

  protected override hasContent() {
    // Undefined means still loading. A null detail counts as content, so that the body can say
    // that the resource is not available.
    return this.props.state.detail !== undefined
  }

  consult(number: string) {
    setEventWithLabel(this.events.consult)
    dialPrompt(number)
  }

  reserve() {
    // Recorded before the page changes, and for each tap, whether or not an order follows.
    setEventWithLabel(this.events.reserve)
    this.goTo(this.orderPath)
  }

  override renderHeaderRight() {
    const { detail: resource, pictureSrc, pictures } = this.props.state
    // Without a resource there is nothing to share, and a page that was itself opened as a shared
    // one offers no further sharing.
    if (!resource || pageAddress.isShared) return null
    const open = () => shareResource({ kind: this.kind, resource, pictureSrc, pictures })
    return <BarIcon name="share-network" label="分享" onClick={open} />
  }

  override renderHeader() {
    const { detail, pictures } = this.props.state
    const bar = super.renderHeader()
    // The bar gets the look that fades over pictures only if there are some; without them it would
    // have nothing to lie on.
    return detail && pictures?.length ? <div className="fading-bar picture-bar">{bar}</div> : bar
  }

  override renderBody() {
    const { detail, pictures, pictureSrc } = this.props.state
    // This test must come before the next one: undefined is falsy too, and in the other order a
    // page that is still loading would claim that the resource cannot be booked.
    if (detail === undefined) return <ListPlaceholder />
    if (!detail) return <NoData text="该资源暂不可预订" />
    return (
      <>
        <MessengerMenus {...shareContent({ kind: this.kind, resource: detail, pictureSrc, pictures })} />
        {pictures?.length ? (
          <Carousel className="resource-pictures" autoplay={4000} endless>
            {pictures.map(path => (
              <ImageAuto key={path} path={path} />
            ))}
          </Carousel>
        ) : null}
        {this.renderSummary(detail)}
        {this.props.discounts && this.renderDiscounts(detail)}
        {this.renderTexts(detail)}
        {this.renderEmbeddedView(RoomDetailCommentPage, { id: detail.ID, title: detail.RoomName })}
      </>
    )
  }

  renderSummary(resource: Resource) {
    // Called once and kept, since the value decides whether the line appears and is also its text.
    const price = this.priceOf(resource)
    return (
      <section className="card booking-card resource-summary">
        <h2 className="detail-title">{resource.RoomName}</h2>
        <dl>
          {price && (
            <div>
              <dt className="caption">收费单价</dt>
              <dd className="resource-price">{price}</dd>
            </div>
          )}
          {this.factsOf(resource).map(([name, value]) => (
            <div key={name}>
              <dt className="caption">{name}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
        {resource.Address && (
          <p>
            <Icon name="map-pin" size={18} />
            <span aria-label="位置信息">{resource.Address}</span>
          </p>
        )}
      </section>
    )
  }

  renderDiscounts({ ID, RoomName }: Resource) {
    // The coupons may arrive after the detail or not at all. The row is drawn in either case, with
    // at most two names as a preview, and a tap opens the full list.
    const { Items } = this.props.state.couponData ?? {}
    const toggle = (isClaiming: boolean) => this.setState({ isClaiming })
    return (
      <>
        <List mode="card" header="优惠活动">
          <Row
            className="resource-coupons"
            label="领劵"
            value={(Items || []).slice(0, 2).map(coupon => (
              <span key={coupon.ID} className="tag one-line">
                {coupon.Name}
              </span>
            ))}
            onClick={() => toggle(true)}
          />
        </List>
        {this.renderEmbeddedView(CouponClaimPage, {
          isOpen: this.state.isClaiming,
          // The embedded view does not close itself: it calls this, and the changed state comes
          // back to it as `isOpen`.
          close: () => toggle(false),
          sceneCode: couponScene(this.kind),
          resource: { Name: RoomName, Code: 'KXResource', ID },
        })}
      </>
    )
  }

  /**
   * The remarks are plain text with line breaks but are shown as HTML, so each break becomes a
   * tag. '\r\n' stands first in the pattern so that a pair counts once: 'a\r\nb' gives 'a<br/>b',
   * not two breaks.
   */
  renderTexts({ ContactPerson, ContactTel, Summary, Remarks }: Resource) {
    return (
      <>
        {(ContactPerson || ContactTel) && (
          <List mode="card" header="联系方式">
            <PhoneRow label={ContactPerson} number={ContactTel} />
          </List>
        )}
        <TextCard title={`${resourceTypeName(this.kind)}详情`} html={Summary} />
        <TextCard title="预订须知" html={Remarks?.replace(/\r\n|\r|\n/g, '<br/>')} />
      </>
    )
  }

  override renderFooter() {
    const { detail } = this.props.state
    // Covers both loading and a missing resource, so there is no booking button without something
    // to book.
    if (!detail) return null
    // Only a FreeItems of exactly 0 blocks the booking; if the field is missing, the button stays
    // usable. The favourite stores name, room and type joined by commas, and a missing part leaves
    // its place empty: 'Hall', 5 and undefined give 'Hall,5,', so the positions stay fixed.
    const { RoomName, RoomID, RoomTypeID, FreeItems, ContactTel } = detail
    return (
      <div className="booking-bar">
        {ContactTel && <MarkButton icon="headset" label="咨询" text="咨询" onTap={() => this.consult(ContactTel)} />}
        {this.renderEmbeddedView(FavoriteButtonPage, {
          BindTableName: 'KXResource',
          BindTableID: this.props.match.params.detailid ?? '',
          Title: RoomName,
          BindTableValue: [RoomName, RoomID, RoomTypeID].join(),
          isIcon: true,
          // Recorded only when the favourite button reports success, unlike the events for
          // consulting and reserving, which count the tap.
          favoriteSuccess: () => setEventWithLabel(this.events.collect),
        })}
        <Button block color="primary" size="large" disabled={FreeItems === 0} onClick={() => this.reserve()}>
          {FreeItems === 0 ? '不可预订' : '我要预订'}
        </Button>
      </div>
    )
  }
}
