/*
 * Draws the bar under a post, in which people comment, like and keep it. It loads its own copy of
 * the post for the counts and uses the one handed in until that has come. A sent comment clears
 * the input, has the page around it reload the comments, and then fetches the counts again. The
 * list of comments dispatches to this model as well when their number changes.
 */
import type { RefObject } from 'react'
import { CommentBar } from '@/components/comment'
import { FavoriteButtonPage } from '@/components/favorite'
import { TrackingEvents } from '@/components/tracking'
import { isAuth, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { likePost } from '../follow'
import type { PostRecord } from './circlecomment.model'
import { MOST_CHARACTERS } from './CircleCommentPage'
import './circlecommentFooter.model'

interface CommentFooterProps extends PostRecord {
  /** As the page around it knows it, until the latest counts have come. */
  post: Topic
  /** What the post is called among the favourites. */
  title: string
  /**
   * Both refs are handed on to the bar as they are; the page around it owns and fills them.
   */
  scroll: RefObject<HTMLElement | null>
  scrollTop: RefObject<HTMLElement | null>
  commentSuccess: () => void
}

/** The foot of a post: comment, like, keep. */
class CircleCommentFooterPage extends ViewComponent.Base<'circlecommentFooter', never, CommentFooterProps> {
  /**
   * The draft lives in the component and not in the model, so fetching the counts again does not
   * touch it.
   */
  override state = { replyContent: '' }

  override componentDidMount() {
    this.reload()
  }

  override refresh() {
    this.reload()
  }

  /**
   * Picks just the two IDs, so that the other props, such as the refs and callbacks, do not get
   * into the actions.
   */
  private get record(): PostRecord {
    const { topicID, circleID } = this.props
    return { topicID, circleID }
  }

  reload() {
    return this.dispatch({ type: 'getCircleTopic', ...this.record })
  }

  /**
   * The text is checked before the sign-in, so an empty comment gets a message and does not send
   * anyone to the login. Either way out leaves the draft untouched.
   */
  publish() {
    const { replyContent: text } = this.state
    const faults = Validators.required(text, '评论内容')
    if (faults.length) return toast.fail(faults.join(','), 1.5)
    if (!isAuth()) return this.goTo('login')
    return this.dispatch({
      type: 'submitCommentContent',
      ...this.record,
      text,
      // The input is cleared here and not on sending, so the text is still there if the comment
      // does not get through.
      callback: () => {
        toast.success('评论成功', 1)
        setEventWithLabel(TrackingEvents.parkCircleSendComments)
        this.setState({ replyContent: '' })
        this.props.commentSuccess()
        this.reload()
      },
    })
  }

  override renderBody() {
    const { topicID, title, scroll, scrollTop } = this.props
    // The default applies only while `dianzanpinlun` is undefined. The fetched post then takes
    // over for the counts and the like.
    const { dianzanpinlun: post = this.props.post } = this.props.state
    return (
      <CommentBar
        text={this.state.replyContent}
        onType={replyContent => this.setState({ replyContent })}
        onSend={() => this.publish()}
        maxLength={MOST_CHARACTERS}
        comments={post.Replies ?? 0}
        likes={post}
        onLike={isLiked => likePost(this, post, isLiked)}
        scroll={scroll}
        scrollTop={scrollTop}
      >
        {this.renderEmbeddedView(FavoriteButtonPage, {
          BindTableName: 'STDTopic',
          BindTableID: topicID,
          Title: title,
          BindTableValue: title,
          isIcon: true,
          // Only logs the event; the keeping itself is up to the embedded button.
          favoriteSuccess: () => setEventWithLabel(TrackingEvents.parkCircleDynamicfollow),
        })}
      </CommentBar>
    )
  }
}

export default template(CircleCommentFooterPage, 'circlecommentFooter')
