/*
 * Shows one circle under a banner, with its posts as a paged list. Mounting hands the ID from the
 * route to the model, whose later effects read it from the state, so the first initPage has to
 * precede every other load. Circle, members and cover arrive separately, and the banner fills in
 * as they do. Membership is worked out from the circle and its members together; it decides both
 * how the join button looks and whether posts can be added.
 */
import { TrackingEvents } from '@/components/tracking'
import {
  ImageAuto,
  isAnonymous,
  ListComponent,
  NavigationBar,
  setEventWithLabel,
  RetryButton,
  StateView,
  template,
} from '@/corekit'
import type { Topic } from '@/services/interactive'
import { AddButton } from '../AddButton'
import { membershipOf } from '../membership'
import { OnOffButton } from '../OnOffButton'
import { FeedPost } from '../post/FeedPost'
import { PostPlaceholder } from '../post/PostPlaceholder'
import { CircleCover, pictureOf } from './CircleCover'
import './circle-detail.css'
import { isMember } from './circleDetail.model'

/** A circle with its posts. Its members can add some. */
class CircleDetailPage extends ListComponent.Base<'circleDetail', 'user'> {
  // The banner is the page's own, also where the phone draws the bars.
  override showheader = true
  private readonly id = this.props.match.params.ID!
  /**
   * The change is noted in the state first, so the button is right at once, and then circle and
   * members are read anew to get the server's counts.
   */
  private readonly changeMembership = membershipOf(this, isMember => {
    this.dispatch({ type: 'noteMembership', isMember })
    this.loadCircle()
  })
  /**
   * Filled through refScroll and null while no list is mounted, hence the optional call in
   * refresh.
   */
  private scrollArea: HTMLElement | null = null

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkCircleDetailView)
    // Carries the ID itself, so unlike the other effects it doesn't need initPage to have run.
    this.dispatch({ type: 'addPostView', id: this.id })
    this.dispatch({ type: 'initPage', id: this.id })
  }

  override refresh() {
    // The flag is cleared before scrolling, so one new post leads to the top once and later
    // refreshes keep the reader's place.
    if (this.props.state.hasNewPost) {
      this.input({ hasNewPost: false })
      this.scrollArea?.scrollTo(0, 0)
    }
    this.dispatch({ type: 'user/getCurrentUser' })
    this.loadCircle()
    // Reads as many pages as are shown, not just the first, so a long list keeps its length.
    this.reload()
  }

  override refScroll(scrollArea: HTMLElement | null) {
    this.scrollArea = scrollArea
  }

  /**
   * Both reads are needed, since either the circle's own mark or the list of members can make
   * someone a member. The returned promise covers only the circle.
   */
  private loadCircle() {
    this.dispatch({ type: 'getCircleContact' })
    return this.dispatch({ type: 'getCircleData' })
  }

  override load(PageIndex: number) {
    return this.dispatch({ type: 'getCircleTopic', PageIndex })
  }

  override reload() {
    return this.dispatch({ type: 'getCircleTopicTwo' })
  }

  private get isMember() {
    const { circleDetail, circleContact } = this.props.state
    // The check for anonymous visitors comes first: they are no members here, even if the circle
    // carries the mark.
    return !isAnonymous() && isMember(circleDetail, circleContact, this.props.user.ID)
  }

  override renderHeader() {
    const { circleDetail, cover, Items } = this.props.state
    // The separately read cover wins. If it is empty or still missing, the circle's own
    // FileUsageUrl is used, and after that pictureOf falls back to the first of ImgUrls.
    const covered = { ...circleDetail, FileUsageUrl: cover || circleDetail?.FileUsageUrl }
    return (
      <div className="circle-banner">
        <ImageAuto className="circle-banner-ground" path={pictureOf(covered)} instead="" />
        <NavigationBar left={<NavigationBar.Back onBack={() => this.goBack()} />} />
        <div className="circle-banner-row">
          {cover === undefined ? <span className="circle-cover" /> : <CircleCover circle={covered} />}
          {!circleDetail && Items && this.failureText && <RetryButton onRetry={() => this.retry()} />}
          {circleDetail && (
            <>
              <div className="circle-banner-texts">
                <h2>{circleDetail.CircleName}</h2>
                <span>{circleDetail.JoinInNumber ?? 0} / 成员</span>
                <span>{circleDetail.TopicsNumber ?? 0} / 动态</span>
              </div>
              <OnOffButton
                record={circleDetail}
                isOn={this.isMember}
                on="已参与"
                off="参与"
                onTap={(isMember, turn) => this.changeMembership(circleDetail, isMember, turn)}
              />
            </>
          )}
        </div>
      </div>
    )
  }

  override renderItemsContent(post: Topic) {
    return <FeedPost post={post} lines={6} page={this} viewer={this.props.user.ID} />
  }

  override renderPlaceholder() {
    return <PostPlaceholder />
  }

  override renderBody() {
    // Only null means closed or gone. Undefined means that the circle hasn't been read, and then
    // the list is shown as usual.
    if (this.props.state.circleDetail === null)
      return <StateView kind="empty" text="话题不存在或已关闭" action="返回" onAction={() => this.goBack()} />
    return (
      <>
        {this.getListView()}
        {this.isMember && <div className="circle-add-room" />}
      </>
    )
  }

  override renderFooter() {
    // For others this yields false, which React renders as nothing; the spacer under the list
    // follows the same condition.
    return this.isMember && <AddButton onTap={() => this.goTo('add')} />
  }
}

export default template(CircleDetailPage, 'circleDetail', 'user')
