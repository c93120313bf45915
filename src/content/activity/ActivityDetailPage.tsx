/*
 * Shows one activity with its pictures, facts, comments and foot bar, out of the state of the
 * `activityDetail` model. Mounting reads the id from the address and dispatches `initPage`, whose
 * effects fill the state piece by piece. The value of `activityDetail` steers the rendering:
 * undefined draws the placeholder, null the empty view, `IsValid === false` the notice of expiry,
 * anything else the full page. After a registration `onDone` notes it in the state and `refresh`
 * asks the server again. Scrolling is tracked apart from that, through `hold` and the local
 * `isScrolling`.
 */
import { Skeleton } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import { FootBar } from '@/components/bar/FootBar'
import { TextCard } from '@/components/card/TextCard'
import { CommentInputPage, CommentListPage } from '@/components/comment'
import { FavoriteButtonPage } from '@/components/favorite'
import { GDMap } from '@/components/map/GDMap'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { TrackingEvents } from '@/components/tracking'
import {
  Button,
  Carousel,
  ImageAuto,
  isAnonymous,
  pageAddress,
  setEventWithLabel,
  StateView,
  template,
  ViewComponent,
  type Location,
} from '@/corekit'
import type { Activity } from '@/services/activity'
import './activity-detail.css'
import { coverOf } from './activityDetail.model'
import { ActivityFacts } from './ActivityFacts'
import ActivitySignUpPage from './ActivitySignUpPage'

/** An activity or a training: what it is, who talks about it, and the way to take part. */
class ActivityDetailPage extends ViewComponent.Base<'activityDetail'> {
  override headerContent = '活动详情'
  override barShadow = 'theme-white' as const
  override state = { isScrolling: false }

  /**
   * Stays 0 until mounting, then is the key for the requests and for the embedded comment and
   * favourite views.
   */
  private id = 0
  /**
   * The element `hold` listens to, kept so that the next `refScroll` can take the listener off it.
   */
  private area: HTMLElement | null = null
  private scrollEnd: ReturnType<typeof setTimeout> | undefined

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkActivityDetailView)
    this.id = Number(this.recordID())
    this.dispatch({ type: 'initPage', id: this.id })
  }

  /** The person may have signed in beneath. */
  override onReturn({ pathname }: Location) {
    // Undefined means not known yet, an empty list means not registered. What was stored before
    // the sign-in may be the empty list of a signed-out visitor, so it goes before the new request
    // starts.
    if (pathname.includes('/login')) this.input({ isRegisted: undefined })
    this.dispatch({ type: 'getRegistedStatus', data: { iD: this.id } })
  }

  override componentWillUnmount() {
    // A timer still running would set the state of a page that is gone.
    clearTimeout(this.scrollEnd)
  }

  protected override hasContent() {
    // null passes as content too: that there is no such activity is an answer, and `renderBody`
    // has a view for it.
    return this.props.state.activityDetail !== undefined
  }

  /** The address runs only while the page stands still. */
  override refScroll(scroller: HTMLElement | null) {
    // Removal works because `hold` is one arrow function per page instance; a function made anew
    // here would not match the one that was added.
    this.area?.removeEventListener('scroll', this.hold)
    this.area = scroller
    scroller?.addEventListener('scroll', this.hold, { passive: true })
  }

  /**
   * Scroll events at 0, 300 and 600 ms set `isScrolling` once, restart the wait three times and
   * let it fall back to false at 1600 ms.
   */
  private readonly hold = () => {
    clearTimeout(this.scrollEnd)
    this.scrollEnd = setTimeout(() => this.setState({ isScrolling: false }), 1000)
    // Without the check the page would set its state again on every scroll event.
    if (!this.state.isScrolling) this.setState({ isScrolling: true })
  }

  /** Somebody has registered, or changed that. */
  override refresh() {
    // Both are needed: the registrations decide what the foot offers, and the detail carries the
    // number of people registered.
    this.dispatch({ type: 'getRegistedStatus', data: { iD: this.id } })
    this.dispatch({ type: 'getActivityDetail', id: this.id })
  }

  share() {
    this.dispatch({ type: 'startShareActivity', id: this.id })
    setEventWithLabel(TrackingEvents.myActivityShare)
  }

  override renderHeaderRight() {
    const { activityDetail } = this.props.state
    // Compared with false on purpose: an activity that comes without `IsValid` counts as valid.
    if (!activityDetail || activityDetail.IsValid === false || pageAddress.isShared) return null
    return <BarIcon name="share-network" label="分享" onClick={() => this.share()} />
  }

  override renderBody() {
    const { activityDetail } = this.props.state
    if (activityDetail === undefined) return <ActivityPlaceholder />
    if (!activityDetail)
      return <StateView kind="empty" text="活动不存在或已被删除" action="返回" onAction={() => this.goBack()} />
    const { Title, ContentHTML, IsValid } = activityDetail
    return (
      <>
        <MessengerMenus title={Title} desc={ContentHTML} picture={coverOf(this.props.state)} />
        {IsValid === false ? renderExpired(activityDetail) : this.renderActivity(activityDetail)}
      </>
    )
  }

  /**
   * While `pictures` is undefined the carousel has no slides; an empty list gets one `ImageAuto`
   * without a path. The paths serve as keys, so they have to differ.
   */
  private renderActivity(activity: Activity) {
    const { Title, Address, ContentHTML } = activity
    return (
      <>
        <Carousel className="activity-pictures" autoplay={4000} endless>
          {this.props.state.pictures?.length === 0 && <ImageAuto />}
          {this.props.state.pictures?.map(path => (
            <ImageAuto key={path} path={path} />
          ))}
        </Carousel>
        <ActivityFacts activity={activity} isHeld={this.state.isScrolling} />
        <TextCard title="活动介绍" html={ContentHTML} />
        {Address && <GDMap title="活动地图" address={Address} />}
        {this.renderEmbeddedView(CommentInputPage, {
          bindtablename: 'STDActivity',
          bindtableid: this.id,
          title: Title,
          commentSuccess: () => setEventWithLabel(TrackingEvents.myActivityComments),
        })}
        <section className="card activity-comments">
          {this.renderEmbeddedView(CommentListPage, {
            bindtablename: 'STDActivity',
            bindtableid: this.id,
            replyCommentSuccess: () => setEventWithLabel(TrackingEvents.myActivityReplyComments),
            delCommentSuccess: () => setEventWithLabel(TrackingEvents.myActivityDeleteComment),
            deleteCommentReplySuccess: () => setEventWithLabel(TrackingEvents.myActivityDeleteComment),
          })}
        </section>
      </>
    )
  }

  override renderFooter() {
    const { activityDetail, isRegisted } = this.props.state
    if (!activityDetail || activityDetail.IsValid === false) return null
    // A signed-out visitor counts as not registered without waiting for an answer. For others
    // undefined is passed on until the server has answered, and together with a failure it brings
    // up the reload button below.
    const registrations = isAnonymous() ? [] : isRegisted
    return (
      <FootBar>
        {this.renderEmbeddedView(FavoriteButtonPage, {
          BindTableName: 'STDActivity',
          BindTableID: this.id,
          Title: activityDetail.Title,
          BindTableValue: activityDetail.Title,
          isIcon: true,
          favoriteSuccess: () => setEventWithLabel(TrackingEvents.collectionActivities),
        })}
        {this.renderEmbeddedView(ActivitySignUpPage, {
          activity: activityDetail,
          registrations,
          canChange: this.props.match.params.ismyactivity === '1',
          onDone: () => {
            // Known also when the server can't be asked.
            this.input({ isRegisted: [activityDetail] })
            // The answer replaces the entry set above; if the request fails, that entry stays.
            this.refresh()
          },
        })}
        {!registrations && this.failureText && (
          <Button block size="large" onClick={() => this.refresh()}>
            重新加载
          </Button>
        )}
      </FootBar>
    )
  }
}

/**
 * Declared below the class that calls it, which works because rendering starts after the whole
 * module has run.
 */
const renderExpired = ({ HostUnit }: Activity) => (
  <StateView
    kind="failed"
    text={
      <>
        操作失败
        <br />
        当前活动信息已过期，若有疑问，请联系主办方
        <br />
        主办单位：{HostUnit}
      </>
    }
  />
)

/**
 * Borrows the classes of the real carousel and facts card, so that it takes their styles, and is
 * hidden from screen readers.
 */
const ActivityPlaceholder = () => (
  <div aria-hidden="true">
    <Skeleton animated className="activity-pictures" />
    <div className="card activity-facts">
      <Skeleton.Title animated />
      <Skeleton.Paragraph animated lineCount={4} />
    </div>
  </div>
)

export default template(ActivityDetailPage, 'activityDetail')
