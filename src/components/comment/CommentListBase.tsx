import type { ReactNode } from 'react'
import { isAuth, ListComponent, toast, type Namespace, type PageProps } from '@/corekit'
import type { Topic, TopicPost } from '@/services/interactive'
import { CommentPlaceholder } from './CommentPlaceholder'
import { CommentRow, ReplyText } from './CommentRow'
import { ReplySheet } from './ReplySheet'

interface ReplyState<Comment> {
  selected: Comment | undefined
  isOpen: boolean
  replyContent: string
  replyFailure: string | undefined
}

/** Base of the lists of comments: a tap on one opens a sheet with the replies to it and a line to write another. */
export abstract class CommentListBase<
  Comment extends Topic | TopicPost,
  N extends Namespace,
  Own = object,
> extends ListComponent.Base<N, 'user', Own> {
  abstract readonly maxLength: number
  /** Whether the list shows other replies than the sheet. */
  private isOutdated = false
  override state: ReplyState<Comment> = {
    selected: undefined,
    isOpen: false,
    replyContent: '',
    replyFailure: undefined,
  }

  /** The rows don't show what is typed, so that no letter draws them anew. */
  override shouldComponentUpdate(next: PageProps<N, 'user', Own>) {
    return super.shouldComponentUpdate(next, this.state)
  }

  /** Asks for the replies to a comment. */
  abstract askForReplies(comment: Comment, fail: (errmsg: string) => void): PromiseLike<void>
  /** Those that have come; nothing while they are on their way. */
  abstract get replies(): readonly TopicPost[] | undefined
  /** Those of another comment have come before. */
  abstract dropReplies(): void
  abstract sendReply(comment: Comment, text: string, callback: (message: string) => void): PromiseLike<void>
  abstract likeReply(reply: TopicPost, isLiked: boolean, reload: () => unknown): PromiseLike<void>
  abstract sendDeletion(reply: TopicPost, callback: (message: string) => void): void
  abstract renderText(comment: Comment): ReactNode

  private loadReplies(comment: Comment) {
    this.setState({ replyFailure: undefined })
    return this.askForReplies(comment, replyFailure => this.setState({ replyFailure }))
  }

  /** Something has changed among them. Meanwhile another comment may have been opened. */
  private reloadReplies(comment: Comment) {
    this.isOutdated = true
    if (comment.ID === this.state.selected?.ID) return this.loadReplies(comment)
  }

  open(comment: Comment) {
    // Nobody's answer to one comment may go to another.
    const isOther = comment.ID !== this.state.selected?.ID
    if (isOther) this.dropReplies()
    this.setState({ selected: comment, isOpen: true, replyContent: isOther ? '' : this.state.replyContent })
    this.loadReplies(comment)
  }

  /** The back key leaves the typed text and, unless something has changed there, the list as they are. */
  hide() {
    this.setState({ isOpen: false })
    if (this.isOutdated) this.load(1)
    this.isOutdated = false
  }

  close() {
    this.isOutdated = true
    this.setState({ replyContent: '' })
    this.hide()
  }

  reply(): PromiseLike<void> | void {
    const { replyContent, selected } = this.state
    if (!selected) return
    if (!replyContent) return toast.fail('请输入回复内容！')
    if (!isAuth()) {
      this.setState({ isOpen: false })
      return this.goTo('login')
    }
    return this.sendReply(selected, replyContent, message => {
      toast.success(message, 1)
      if (selected.ID === this.state.selected?.ID) this.setState({ replyContent: '' })
      this.reloadReplies(selected)
    })
  }

  /** Whether the signed-in person wrote it. */
  isOwn({ InputerID }: Topic | TopicPost): boolean {
    const { ID } = this.props.user
    return ID !== undefined && ID === InputerID
  }

  override renderPlaceholder() {
    return <CommentPlaceholder />
  }

  private renderReply(reply: TopicPost, comment: Comment) {
    const reload = () => this.reloadReplies(comment)
    return (
      <CommentRow
        key={reply.ID}
        entry={reply}
        isOwn={this.isOwn(reply)}
        onLike={isLiked => this.likeReply(reply, isLiked, reload)}
        onDelete={() =>
          this.sendDeletion(reply, message => {
            toast.success(message, 1)
            reload()
          })
        }
      >
        <ReplyText entry={reply} />
      </CommentRow>
    )
  }

  override renderBody() {
    const { selected, isOpen, replyContent, replyFailure } = this.state
    return (
      <>
        {this.getListView()}
        <ReplySheet
          open={isOpen}
          comment={selected}
          replies={this.replies}
          renderReply={reply => selected && this.renderReply(reply, selected)}
          viewer={this.props.user.ID}
          failure={replyFailure}
          onRetry={() => selected && this.loadReplies(selected)}
          onHide={() => this.hide()}
          onClose={() => this.close()}
          text={replyContent}
          onType={replyContent => this.setState({ replyContent })}
          onSend={() => this.reply()}
          maxLength={this.maxLength}
        >
          {selected && this.renderText(selected)}
        </ReplySheet>
      </>
    )
  }
}
