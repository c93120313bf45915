/*
 * Joins the comment bar to the comment model for one record. Mounting and refreshing load only the
 * likes; the number of comments is derived from the Items in the model's state. Sending and liking
 * need a sign-in and lead to the login without one. Once the model calls back, the page adjusts
 * what it shows and asks the server for the current list or likes.
 */
import type { RefObject } from 'react'
import { isAuth, setEventWithLabel, template, toast, Validators, ViewComponent } from '@/corekit'
import { FollowType } from '@/services/interactive'
import { FavoriteButtonPage } from '../favorite'
import { TrackingEvents } from '../tracking'
import { commentCount, commentQuery } from './comment.model'
import { CommentBar } from './CommentBar'
import { contributionOf, MOST_CHARACTERS } from './contribution'

interface CommentFooterProps {
  bindtablename: string
  bindtableid: number | string
  /** Title of the record: it is kept with its comments and favourites. */
  title: string
  scroll: RefObject<HTMLElement | null>
  scrollTop: RefObject<HTMLElement | null>
  /**
   * Runs after a comment has been sent and the list has been asked for anew.
   */
  commentSuccess?: () => void
}

/** The foot of an article: comment, like, keep. It counts the comments of the list on the same page. */
class CommentFooterPage extends ViewComponent.Base<'comment', never, CommentFooterProps> {
  override state = { replyContent: '' }

  override componentDidMount() {
    this.loadLikes()
  }

  override refresh() {
    this.loadLikes()
  }

  /**
   * The two keys that name the record. Likes, new comments, the list's query and the favourite
   * button all take them from here, so they stay on the same record.
   */
  private get record() {
    return { BindTableName: this.props.bindtablename, BindTableID: this.props.bindtableid }
  }

  loadLikes() {
    return this.dispatch({ type: 'getLikes', ...this.record })
  }

  publishReply() {
    const { replyContent } = this.state
    const faults = Validators.required(replyContent, '评论内容')
    // Checked before the sign-in: an empty text gets a toast, not the login page.
    if (faults.length) return toast.fail(faults.join(','), 1.5)
    // The typed text isn't cleared here; only the callback of a sent comment empties it.
    if (!isAuth()) return this.goTo('login')
    return this.dispatch({
      type: 'submitCommentContent',
      data: { ...this.record, BindTableValue: this.props.title, ...contributionOf(replyContent) },
      callback: message => {
        toast.success(message, 1)
        this.setState({ replyContent: '' })
        this.dispatch({ type: 'getAppCommentList', data: commentQuery(this.record) })
        this.props.commentSuccess?.()
      },
    })
  }

  like(isLiked: boolean) {
    if (!isAuth()) return this.goTo('login')
    // The type follows the state before the tap: a record already liked loses its like.
    return this.dispatch({
      type: isLiked ? 'cancelLikeComment' : 'likeComment',
      ...this.record,
      followType: FollowType.LikeArticle,
      callback: (isDone: boolean) => {
        // Only a new like is tracked, not one taken back.
        if (isDone && !isLiked) setEventWithLabel(TrackingEvents.parkHeadPraise)
        // Until the server has counted them anew.
        const { dianzancount = 0 } = this.props.state
        // Shows the tap at once: from 5 likes a new one makes 6, one taken back makes 4. A count
        // that hasn't been loaded starts from 0.
        this.input({ isFollow: !isLiked, dianzancount: dianzancount + (isLiked ? -1 : 1) })
        this.loadLikes()
      },
    })
  }

  override renderBody() {
    const { title, scroll, scrollTop } = this.props
    // While dianzancount is undefined the bar gets no likes at all, which keeps "not loaded yet"
    // apart from a true 0.
    const { Items, dianzancount, isFollow } = this.props.state
    return (
      <CommentBar
        text={this.state.replyContent}
        onType={replyContent => this.setState({ replyContent })}
        onSend={() => this.publishReply()}
        maxLength={MOST_CHARACTERS}
        comments={commentCount(Items)}
        likes={dianzancount === undefined ? undefined : { IsPraise: isFollow, PraisePoints: dianzancount }}
        onLike={isLiked => this.like(isLiked)}
        scroll={scroll}
        scrollTop={scrollTop}
      >
        {this.renderEmbeddedView(FavoriteButtonPage, {
          ...this.record,
          Title: title,
          BindTableValue: title,
          isIcon: true,
          favoriteSuccess: () => setEventWithLabel(TrackingEvents.parkHeadlineCollection),
        })}
      </CommentBar>
    )
  }
}

export default template(CommentFooterPage, 'comment')
