/*
 * Shows one post with its pictures, the comments below it and a bar at the foot. The post is
 * loaded on mounting, and the comments and the bar are drawn once it is there, each with its own
 * model. This page links the two: it keeps a handle on the list so that the bar can have it
 * reloaded after a new comment, and gives the bar the refs for the scroller and the comments
 * section.
 */
import { createRef } from 'react'
import { BarIcon } from '@/components/bar/BarIcon'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { shareDescription } from '@/components/share/shareContent'
import { TrackingEvents } from '@/components/tracking'
import { friendlyTime, pageAddress, PlainText, setEventWithLabel, StateView, template, ViewComponent } from '@/corekit'
import type { Topic } from '@/services/interactive'
import CircleCommentFooterPage from './CircleCommentFooterPage'
import CircleCommentPage from './CircleCommentPage'
import { sharedText } from './circleTopicDetail.model'
import { FollowAuthorButton } from './FollowAuthorButton'
import { openedCircle } from './openedCircle'
import './post-detail.css'
import { PostHead } from './PostHead'
import { PostPictures } from './PostPictures'
import { PostPlaceholder } from './PostPlaceholder'

/** A post with what people say about it. */
class CircleTopicDetailPage extends ViewComponent.Base<'circleTopicDetail', 'user'> {
  override headerContent = '动态详情'
  override bodyClass = 'white-bg'
  override barShadow = 'theme-white' as const

  /**
   * Worked out once from the address and shared by both embedded views, so they always speak of
   * the same post and circle.
   */
  private readonly record = { topicID: this.props.match.params.topicID!, circleID: openedCircle(this.props.match) }
  /**
   * A plain object and not `createRef`, because `refScroll` writes to it by hand. The object stays
   * the same, so the bar can hold it before there is an element in it.
   */
  private readonly scroll: { current: HTMLElement | null } = { current: null }
  private readonly comments = createRef<HTMLElement>()
  /**
   * Typed by the one method needed here. It is undefined until the embedded list has reported
   * itself through `onRef`.
   */
  private list: { load(): unknown } | undefined

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkCircleDynamicDetailView)
    this.dispatch({ type: 'initPage', topicID: this.record.topicID })
  }

  /** Back from the sign-in, say: what depends on the person has changed. */
  override refresh() {
    // The follow button takes its viewer from `user`, so that is fetched again together with the
    // post.
    this.dispatch({ type: 'user/getCurrentUser' })
    this.reload()
  }

  /**
   * Null counts as content: the post is known to be gone, and `renderBody` says so. Only undefined
   * means that it is still loading.
   */
  override hasContent() {
    return this.props.state.firstTopicComment !== undefined
  }

  override refScroll(scroller: HTMLElement | null) {
    this.scroll.current = scroller
  }

  /**
   * Fetches the post alone. The embedded comments and bar load by themselves and are not touched.
   */
  reload() {
    return this.dispatch({ type: 'getfirstTopicComment', topicID: this.record.topicID })
  }

  share() {
    setEventWithLabel(TrackingEvents.parkCircleDynamicshare)
    this.dispatch({ type: 'startShareATopicDetail' })
  }

  override renderHeaderRight() {
    // There is nothing to share until the post has come, and no button on an address that is
    // itself a shared one.
    return (
      this.props.state.firstTopicComment &&
      !pageAddress.isShared && <BarIcon name="share-network" label="分享" onClick={() => this.share()} />
    )
  }

  override renderBody() {
    // Three cases: a post is drawn, undefined shows a placeholder while loading, and null tells
    // that the post was deleted and offers the way back.
    const { firstTopicComment: post } = this.props.state
    if (post) return this.renderPost(post)
    if (post === undefined) return <PostPlaceholder rows={1} />
    return <StateView kind="empty" text="这条动态已被删除" action="返回" onAction={() => this.goBack()} />
  }

  private renderPost(post: Topic) {
    // The same text serves the share in two forms: shortened by `shareDescription` as the title,
    // and whole as the description. The first picture goes with it, if there is one.
    const text = sharedText(post)
    return (
      <>
        <MessengerMenus title={shareDescription(text)} desc={text} picture={post.ImgUrls?.[0]} />
        <article className="post-detail">
          <PostHead post={post} detail={friendlyTime(post.InputTime)}>
            <FollowAuthorButton post={post} page={this} viewer={this.props.user.ID} />
          </PostHead>
          <PlainText className="post-detail-text" text={post.ContentHTML} />
          <PostPictures paths={post.ImgUrls} canOpen />
        </article>
        <section className="post-comments" ref={this.comments}>
          <h2 className="section-title">最新评论</h2>
          {this.renderEmbeddedView(CircleCommentPage, {
            ...this.record,
            // Kept in a field and not in the state, since a change of it need not draw anything.
            onRef: list => (this.list = list as typeof this.list),
          })}
        </section>
      </>
    )
  }

  override renderFooter() {
    // The bar appears together with the post, as it needs one to start from. Its title is the
    // post's `BindTableValue`, else an excerpt of the text, else a general word, so a post of
    // pictures alone still has a name among the favourites.
    const { firstTopicComment: post } = this.props.state
    return (
      post &&
      this.renderEmbeddedView(CircleCommentFooterPage, {
        ...this.record,
        post,
        title: post.BindTableValue || shareDescription(post.ContentHTML) || '动态',
        scroll: this.scroll,
        scrollTop: this.comments,
        // `list` is looked up when a comment has been sent, not when the footer is drawn, so it
        // does not matter which of the two is mounted first.
        commentSuccess: () => this.list?.load(),
      })
    )
  }
}

export default template(CircleTopicDetailPage, 'circleTopicDetail', 'user')
