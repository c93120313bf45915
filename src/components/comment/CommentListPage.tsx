/*
 * Shows the comments of one record and turns what people do with them into actions of the
 * `comment` model. The model's state comes back through the props: a new `Items` array makes the
 * page report the count, and `commentReplyList` feeds the replies of the opened comment. Likes and
 * deletions change nothing locally; their callbacks have the data read anew. The props' success
 * callbacks run only after the model has had the server's consent.
 */
import { shake, template, toast, type PageProps } from '@/corekit'
import { FollowType, type Topic, type TopicPost } from '@/services/interactive'
import { commentCount, commentQuery } from './comment.model'
import { CommentListBase } from './CommentListBase'
import { CommentRow, CommentText, visibleReplies } from './CommentRow'
import { contributionOf, MOST_CHARACTERS } from './contribution'

interface CommentListProps {
  /** The record that the comments belong to. */
  bindtablename: string
  bindtableid: number | string
  /** Gets how many there are, whenever they have been read. */
  countChanged?: (count: number) => void
  replyCommentSuccess?: () => void
  delCommentSuccess?: () => void
  deleteCommentReplySuccess?: () => void
}

/** All comments of a record, with a sheet for the replies to one of them. */
class CommentListPage extends CommentListBase<Topic, 'comment', CommentListProps> {
  override NoDataText = '暂无评论，快来发表你的看法吧~'
  override maxLength = MOST_CHARACTERS

  override componentDidMount() {
    this.initPage()
  }

  /** Back from the sign-in: what the person likes and may delete has changed. */
  override refresh() {
    this.initPage()
  }

  override componentDidUpdate(before: PageProps<'comment', 'user', CommentListProps>) {
    const { Items } = this.props.state
    // Compares the arrays, not the counts: a new array with just as many comments is reported too.
    // If `Items` is undefined again, the page hears 0.
    if (Items !== before.state.Items) this.props.countChanged?.(commentCount(Items) ?? 0)
  }

  private get query() {
    const { bindtablename, bindtableid } = this.props
    return commentQuery({ BindTableName: bindtablename, BindTableID: bindtableid })
  }

  /** Also when another part of the page has asked for them. */
  protected override get failureText() {
    // Set when reading the list ends in a `ServiceError`, and cleared by the next reading that
    // succeeds.
    return this.props.state.failure
  }

  protected override retry() {
    this.load()
  }

  private initPage() {
    this.dispatch({ type: 'initPage', data: this.query })
  }

  override load() {
    return this.dispatch({ type: 'getAppCommentList', data: this.query })
  }

  // ---- Replies

  override askForReplies({ ID }: Topic, fail: (errmsg: string) => void) {
    const data = { TopicID: ID, OrderBy: 'TopicPost.InputTime desc', PageSize: 999 }
    return this.dispatch({ type: 'getCommentReplyList', data, fail })
  }

  override get replies() {
    const { commentReplyList } = this.props.state
    // Undefined must stay apart from an empty array: `ReplySheet` draws placeholders for the first
    // and says that there are no replies for the second.
    return commentReplyList?.Items === undefined ? undefined : visibleReplies(commentReplyList.Items)
  }

  override dropReplies() {
    // Makes `replies` undefined again, so that the replies to one comment don't stand under the
    // next.
    this.dispatch({ type: 'delete', key: 'commentReplyList' })
  }

  override sendReply({ ID }: Topic, text: string, callback: (message: string) => void) {
    // A plain reply of 60 characters goes out whole as `ContentHTML`, with its first 47 characters
    // and six dots as `Title`.
    return this.dispatch({
      type: 'submitReplyContent',
      data: { TopicID: ID, ...contributionOf(text) },
      callback: message => {
        callback(message)
        this.props.replyCommentSuccess?.()
      },
    })
  }

  override likeReply(reply: TopicPost, isLiked: boolean, reload: () => unknown) {
    // Likes are kept by table and ID, so a reply needs another table name than a comment.
    return this.like(reply, isLiked, 'STDTopicPost', reload)
  }

  override sendDeletion(data: TopicPost, callback: (message: string) => void) {
    this.dispatch({
      type: 'deleteOneCommentReply',
      data,
      callback: message => {
        callback(message)
        this.props.deleteCommentReplySuccess?.()
      },
    })
  }

  // ---- Comments

  like({ ID }: Topic | TopicPost, isLiked: boolean, BindTableName: string, reload: () => unknown) {
    // `isLiked` is the state before the tap, so true takes the like back. The callback runs even
    // if the like had already changed elsewhere, and the reload then shows how things stand.
    return this.dispatch({
      type: isLiked ? 'cancelLikeComment' : 'likeComment',
      BindTableName,
      BindTableID: ID,
      followType: FollowType.Like,
      callback: reload,
    })
  }

  deleteComment(data: Topic) {
    this.dispatch({
      type: 'deleteOneComment',
      data,
      callback: message => {
        toast.success(message, 1)
        // Not waited for: `delCommentSuccess` may run while the old list and count still stand.
        this.load()
        this.props.delCommentSuccess?.()
      },
    })
  }

  override renderItemsContent(comment: Topic) {
    return (
      comment.IsValid && (
        <CommentRow
          entry={comment}
          isOwn={this.isOwn(comment)}
          replies={visibleReplies(comment.TopicPosts)}
          onOpen={() => this.open(comment)}
          onLike={isLiked => {
            shake()
            return this.like(comment, isLiked, 'STDTopic', () => this.load())
          }}
          onDelete={() => this.deleteComment(comment)}
        >
          <CommentText entry={comment} isCut />
        </CommentRow>
      )
    )
  }

  override renderText(comment: Topic) {
    return <CommentText entry={comment} />
  }
}

export default template(CommentListPage, 'comment', 'user')
