import { CommentListBase, CommentRow, ReplyText } from '@/components/comment'
import { TrackingEvents } from '@/components/tracking'
import { PlainText, setEventWithLabel, shake, template, toast } from '@/corekit'
import type { TopicPost } from '@/services/interactive'
import type { PostRecord } from './circlecomment.model'
import './circlecomment.model'

/** So long a comment on a post, or a reply to one, may be. */
export const MOST_CHARACTERS = 200

const valid = (posts: readonly TopicPost[] | undefined) => (posts ?? []).filter(({ IsValid }) => IsValid)

/** The comments on a post, with a sheet for the replies to one of them. */
class CircleCommentPage extends CommentListBase<TopicPost, 'circlecomment', PostRecord> {
  override maxLength = MOST_CHARACTERS
  override pagesize = 20

  override componentDidMount() {
    this.load()
  }

  /** Back from the sign-in: what the person likes and may delete has changed. */
  override refresh() {
    this.load()
  }

  private get record(): PostRecord {
    const { topicID, circleID } = this.props
    return { topicID, circleID }
  }

  override load() {
    return this.dispatch({ type: 'getAppCommentList', ...this.record })
  }

  /** There are more or fewer of them now, and the bar says how many. */
  private count() {
    this.dispatch({ type: 'circlecommentFooter/getCircleTopic', ...this.record })
  }

  // ---- Replies

  override askForReplies({ ID }: TopicPost, fail: (errmsg: string) => void) {
    return this.dispatch({ type: 'getCommentReplyList', ID, fail })
  }

  override get replies() {
    const { Items } = this.props.state.commentReplyList ?? {}
    return Items === undefined ? undefined : valid((Items || [])[0]?.ChildTopicPost)
  }

  override dropReplies() {
    this.dispatch({ type: 'delete', key: 'commentReplyList' })
  }

  override sendReply(comment: TopicPost, text: string, callback: (message: string) => void) {
    return this.dispatch({
      type: 'submitReplyContent',
      topicID: this.props.topicID,
      comment,
      text,
      callback: message => {
        callback(message)
        this.count()
        setEventWithLabel(TrackingEvents.parkCircleReplyComments)
      },
    })
  }

  override likeReply({ ID }: TopicPost, isLiked: boolean, callback: () => unknown) {
    return this.dispatch({ type: 'likeComment', ID, isLiked, callback })
  }

  override sendDeletion(data: TopicPost, callback: (message: string) => void) {
    this.dispatch({
      type: 'deleteOneComment',
      data,
      callback: message => {
        callback(message)
        this.count()
      },
    })
  }

  // ---- Comments

  private deleteComment(comment: TopicPost) {
    this.sendDeletion(comment, message => {
      toast.success(message, 1)
      this.load()
    })
  }

  override renderItemsContent(comment: TopicPost) {
    return (
      comment.IsValid && (
        <CommentRow
          entry={comment}
          isOwn={this.isOwn(comment)}
          replies={valid(comment.ChildTopicPost)}
          onOpen={() => this.open(comment)}
          onLike={isLiked => {
            shake()
            return this.likeReply(comment, isLiked, () => this.load())
          }}
          onDelete={() => this.deleteComment(comment)}
        >
          {/* The excerpt of a text that looks like markup is empty. */}
          <PlainText text={comment.Title || comment.ContentHTML} />
        </CommentRow>
      )
    )
  }

  override renderText(comment: TopicPost) {
    return <ReplyText entry={comment} />
  }
}

export default template(CircleCommentPage, 'circlecomment', 'user')
