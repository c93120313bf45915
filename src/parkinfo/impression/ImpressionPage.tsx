/*
 * Presents a park or its group in two tabs, one with the description and one with the embedded
 * list of space projects. Mounting dispatches `initPage`; the model then delivers the park's data
 * first and its pictures afterwards, and the render methods cope with either still being absent.
 * Whether the group is meant is settled once, at construction, and steers headings, labels and the
 * figures. The open tab and the scrolled element live on the instance, where sharing and the
 * shading of the tab bar use them.
 */
import { SpaceProjectListPage } from '@/booking/space/routes'
import { BarIcon } from '@/components/bar/BarIcon'
import { dialPrompt } from '@/components/dialPrompt'
import { Icon } from '@/components/icon/Icon'
import { GDMap } from '@/components/map/GDMap'
import { ParkFooter } from '@/components/parkFooter/ParkFooter'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { addressWithPark } from '@/components/share/parkAddress'
import { shareDescription } from '@/components/share/shareContent'
import { TrackingEvents } from '@/components/tracking'
import {
  gotoMap,
  HtmlContent,
  ListPlaceholder,
  Mobclick,
  pageAddress,
  setEventWithLabel,
  share,
  Tabs,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import type { ParkBase } from '@/services/parkBase'
import './impression.css'
import './impression.model'
import { ParkFigures } from './ParkFigures'
import { ParkPictures } from './ParkPictures'
import { followTabs, shadeTabs } from './tabShadow'

/**
 * Position of the space projects in the `tabs` array of `renderBody`; the two must change
 * together.
 */
const SPACES = 1

interface ImpressionProps {
  /** Opened from the points centre: with all figures, but without the party's section and without the group. */
  isForPoints?: boolean
}

/** A park shows itself and its space projects; or the group that runs it does. */
class ImpressionPage extends ViewComponent.Base<'impression', never, ImpressionProps> {
  override bodyClass = 'tabs-auto'

  /**
   * Fields are initialised from top to bottom, so this has to stand above `headerContent`, which
   * reads it. Opened from the points centre, the page shows the park even if the query asks for
   * the group.
   */
  private readonly isGroup = !this.props.isForPoints && Boolean(this.getSearchParam('isJTGK'))
  override headerContent = this.props.isForPoints ? '园区印象' : this.isGroup ? '集团概况' : '项目简介'
  /**
   * A missing or non-numeric parameter gives 0, the description; `tabindx=1` opens the space
   * projects.
   */
  private tabindx = Number(this.getSearchParam('tabindx')) || 0
  private body: HTMLElement | null = null

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.impressionView)
    setEventWithLabel(TrackingEvents.seeImpression)
    this.dispatch({ type: 'initPage', isJTGK: this.isGroup })
  }

  /**
   * An empty object counts as content too: a park without data of its own gets the page with `--`
   * in the gaps, while `undefined` means that no answer has come yet.
   */
  protected override hasContent() {
    return this.props.state.parkImpressionDetailData !== undefined
  }

  /**
   * Keeps the element for `changeTab`, which has to reset the shade without a scroll event. Null
   * is allowed, as both shading functions skip it.
   */
  override refScroll(body: HTMLElement | null) {
    this.body = body
    followTabs(body)
  }

  /**
   * Serves both the share button and `MessengerMenus`, so that they offer the same title, text and
   * picture. The full name goes before the short one, and the picture is undefined until the model
   * has some.
   */
  private shareContent({ ParkName, ParkShortName = '', Summary }: Partial<ParkBase>) {
    return { title: ParkName || ParkShortName, desc: Summary, picture: this.props.state.parkPictureAsync?.[0] }
  }

  /**
   * The points are asked for without waiting, and a failure there is swallowed, so it can't keep
   * the share from going ahead. A rejected share is ignored as well; the event is counted whatever
   * becomes of it.
   */
  share(park: Partial<ParkBase>) {
    this.dispatch({ type: 'shareSuccess', fail: () => undefined })
    const { title, desc, picture = '' } = this.shareContent(park)
    // Passes the open tab under the same name that the page reads at construction, so a link
    // shared from the space projects carries 1.
    const address = addressWithPark({ tabindx: String(this.tabindx) })
    share(title, shareDescription(desc), picture, address).catch(() => undefined)
    Mobclick.onEventWithLabel('thirdShare', '第三方分享')
  }

  /**
   * Sets a plain field, which causes no render by itself; the next render hands it to `Tabs`, and
   * `share` reads it. The shade goes back to 0 because it belonged to the pane just left, and
   * scrolling sets it again.
   */
  changeTab(index: number) {
    this.tabindx = index
    shadeTabs(this.body, 0)
    setEventWithLabel(index === SPACES ? TrackingEvents.spaceView : TrackingEvents.seeImpression)
  }

  /**
   * Without a number it ends at the toast, before the call is counted or the prompt opens.
   */
  call({ ContactTel }: Partial<ParkBase>) {
    if (!ContactTel) return toast.fail('电话号码不存在', 1)
    setEventWithLabel(TrackingEvents.ParkPhoneCall)
    return dialPrompt(ContactTel)
  }

  override renderHeaderRight() {
    const { parkImpressionDetailData: park } = this.props.state
    // A park without data is an empty object and has no `ID`, so it gets no share button;
    // `shareSuccess` in the model needs that `ID` as well.
    if (!park?.ID || pageAddress.isShared) return null
    return <BarIcon name="share-network" label="分享" onClick={() => this.share(park)} />
  }

  override renderBody() {
    const { parkImpressionDetailData: park } = this.props.state
    return (
      <>
        {park && <MessengerMenus {...this.shareContent(park)} />}
        <Tabs
          className="park-tabs"
          index={this.tabindx}
          onChange={index => this.changeTab(index)}
          tabs={[
            { title: this.isGroup ? '集团概况' : '园区概况', content: this.renderPark() },
            { title: '空间展示', content: this.renderEmbeddedView(SpaceProjectListPage, {}) },
          ]}
        />
      </>
    )
  }

  /**
   * `renderBody` builds this tab even before the answer is there, hence the placeholder. The group
   * has no figures, the points centre has them unfolded but leaves out the party's section, and
   * the map needs an address.
   */
  private renderPark() {
    const { parkImpressionDetailData: park, parkPictureAsync } = this.props.state
    if (!park) return <ListPlaceholder />
    const { isForPoints = false } = this.props
    const owner = this.isGroup ? '集团' : '园区'
    return (
      <>
        <section className="card park-head">
          <ParkPictures pictures={parkPictureAsync} />
          {this.renderContact(park)}
        </section>
        {!this.isGroup && <ParkFigures park={park} isOpen={isForPoints} />}
        {this.renderText(`${owner}介绍`, park.Summary)}
        {!isForPoints && this.renderText('党建信息', park.Remarks)}
        {park.Address && <GDMap title={`${owner}位置`} address={park.Address} />}
      </>
    )
  }

  /**
   * Missing values become `--`, and an address can be tapped only if there is one. The phone
   * button stays even without a number, since `call` then tells the person so.
   */
  private renderContact(park: Partial<ParkBase>) {
    const { ParkShortName = '', Address, ContactName, ContactTel } = park
    return (
      <div className="park-contact">
        <h2 className="detail-title">{ParkShortName || '--'}</h2>
        <dl>
          <dt>园区地址</dt>
          <dd>
            {Address ? (
              <button type="button" onClick={() => gotoMap(ParkShortName, Address)}>
                {Address}
              </button>
            ) : (
              '--'
            )}
          </dd>
          <dt>联系信息</dt>
          <dd>
            {ContactName || '--'} /
            <button
              type="button"
              className="park-phone"
              aria-label={`拨打${ContactTel ?? '电话'}`}
              onClick={() => this.call(park)}
            >
              <Icon name="phone" size={16} /> {ContactTel}
            </button>
          </dd>
        </dl>
      </div>
    )
  }

  /**
   * Keeps the heading when there is no text and puts `--` beneath it.
   */
  private renderText(title: string, html: string | undefined) {
    return (
      <section className="card park-text">
        <h2 className="card-title">{title}</h2>
        {html ? <HtmlContent html={html} /> : '--'}
      </section>
    )
  }

  override renderFooter() {
    const { parkImpressionDetailData } = this.props.state
    return <ParkFooter serviceTel={parkImpressionDetailData?.ServiceTel} goTo={path => this.goTo(path)} />
  }
}

export default template(ImpressionPage, 'impression')
