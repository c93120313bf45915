import { isAuth, ListComponent, shake, template, toast, type PageProps } from 'corekit'
import { FollowType, type Topic, type TopicPost } from 'services/interactive'
import { commentCount, commentQuery } from './comment.model'
import { CommentRow, CommentText, ReplyText, visibleReplies } from './CommentRow'
import { contributionOf, MOST_CHARACTERS } from './contribution'
import { ReplySheet } from './ReplySheet'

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
class CommentListPage extends ListComponent.Base<'comment', 'user', CommentListProps> {
  override NoDataText = '暂无评论，快来发表你的看法吧~'
  override state = {
    selected: undefined as Topic | undefined,
    isOpen: false,
    replyContent: '',
    replyFailure: undefined as string | undefined,
  }

  override componentDidMount() {
    this.initPage()
  }

  /** Back from the sign-in: what the person likes and may delete has changed. */
  override onReturn() {
    this.initPage()
  }

  override componentDidUpdate(before: PageProps<'comment', 'user', CommentListProps>) {
    const { Items } = this.props.state
    if (Items !== before.state.Items) this.props.countChanged?.(commentCount(Items) ?? 0)
  }

  private get query() {
    const { bindtablename, bindtableid } = this.props
    return commentQuery({ BindTableName: bindtablename, BindTableID: bindtableid })
  }

  private initPage() {
    this.dispatch({ type: 'initPage', data: this.query })
  }

  override load() {
    return this.dispatch({ type: 'getAppCommentList', data: this.query })
  }

  private loadReplies({ ID }: Topic) {
    this.setState({ replyFailure: undefined })
    return this.dispatch({
      type: 'getCommentReplyList',
      data: { TopicID: ID, OrderBy: 'TopicPost.InputTime desc', PageSize: 999 },
      fail: replyFailure => this.setState({ replyFailure }),
    })
  }

  // ---- What people do

  open(comment: Topic) {
    // Nobody's answer to one comment may go to another.
    const isOther = comment.ID !== this.state.selected?.ID
    if (isOther) this.dispatch({ type: 'delete', key: 'commentReplyList' })
    this.setState({ selected: comment, isOpen: true, replyContent: isOther ? '' : this.state.replyContent })
    this.loadReplies(comment)
  }

  /** Something has changed among them. Meanwhile another comment may have been opened. */
  private reloadReplies(comment: Topic) {
    if (comment.ID === this.state.selected?.ID) return this.loadReplies(comment)
  }

  hide() {
    this.setState({ isOpen: false })
    this.load()
  }

  close() {
    this.setState({ replyContent: '' })
    this.hide()
  }

  reply() {
    const { replyContent, selected } = this.state
    if (!selected) return
    if (!replyContent) return toast.fail('请输入回复内容！')
    if (!isAuth()) {
      this.setState({ isOpen: false })
      return this.goTo('login')
    }
    return this.dispatch({
      type: 'submitReplyContent',
      fail: errmsg => toast.fail(errmsg, 1),
      data: { TopicID: selected.ID, ...contributionOf(replyContent) },
      callback: message => {
        toast.success(message, 1)
        if (selected.ID === this.state.selected?.ID) this.setState({ replyContent: '' })
        this.reloadReplies(selected)
        this.props.replyCommentSuccess?.()
      },
    })
  }

  like({ ID, IsPraise }: Topic | TopicPost, BindTableName: string, reload: () => unknown) {
    return this.dispatch({
      type: IsPraise ? 'cancelLikeComment' : 'likeComment',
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
        this.load()
        this.props.delCommentSuccess?.()
      },
    })
  }

  deleteReply(data: TopicPost, comment: Topic) {
    this.dispatch({
      type: 'deleteOneCommentReply',
      data,
      callback: message => {
        toast.success(message, 1)
        this.reloadReplies(comment)
        this.props.deleteCommentReplySuccess?.()
      },
    })
  }

  // ---- What it draws

  private isOwn({ InputerID }: Topic | TopicPost) {
    const { ID } = this.props.user
    return ID !== undefined && ID === InputerID
  }

  override renderItemsContent(comment: Topic) {
    return (
      comment.IsValid && (
        <CommentRow
          entry={comment}
          isOwn={this.isOwn(comment)}
          replies={visibleReplies(comment.TopicPosts)}
          onOpen={() => this.open(comment)}
          onLike={() => {
            shake()
            return this.like(comment, 'STDTopic', () => this.load())
          }}
          onDelete={() => this.deleteComment(comment)}
        >
          <CommentText entry={comment} isCut />
        </CommentRow>
      )
    )
  }

  private renderReply(reply: TopicPost, comment: Topic) {
    return (
      <CommentRow
        key={reply.ID}
        entry={reply}
        isOwn={this.isOwn(reply)}
        onLike={() => this.like(reply, 'STDTopicPost', () => this.reloadReplies(comment))}
        onDelete={() => this.deleteReply(reply, comment)}
      >
        <ReplyText entry={reply} />
      </CommentRow>
    )
  }

  override renderBody() {
    const { selected, isOpen, replyContent, replyFailure } = this.state
    const { commentReplyList } = this.props.state
    return (
      <>
        {this.getListView()}
        <ReplySheet
          open={isOpen}
          comment={selected}
          replies={commentReplyList?.Items === undefined ? undefined : visibleReplies(commentReplyList.Items)}
          renderReply={reply => selected && this.renderReply(reply, selected)}
          failure={replyFailure}
          onRetry={() => selected && this.loadReplies(selected)}
          onHide={() => this.hide()}
          onClose={() => this.close()}
          text={replyContent}
          onType={replyContent => this.setState({ replyContent })}
          onSend={() => this.reply()}
          maxLength={MOST_CHARACTERS}
        >
          {selected && <CommentText entry={selected} />}
        </ReplySheet>
      </>
    )
  }
}

export default template(CommentListPage, 'comment', 'user')
