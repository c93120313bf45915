/*
 * Shows one article with its comments below and a comment bar at the foot. On mounting, the page
 * reads the id and the type from its address and has the model load the article; the body then
 * follows articleDetail through loading, found and gone. The comment list writes its count back
 * into the state, from where the line under the title takes it. List and footer are bound to the
 * same record, and the footer also gets the scroller and the comment section.
 */
import { Skeleton } from 'antd-mobile'
import { createRef } from 'react'
import { BarIcon } from '@/components/bar/BarIcon'
import { CommentFooterPage, CommentListPage } from '@/components/comment'
import { MessengerMenus } from '@/components/share/MessengerMenus'
import { TrackingEvents } from '@/components/tracking'
import {
  friendlyTime,
  HtmlContent,
  pageAddress,
  setEventWithLabel,
  StateView,
  template,
  ViewComponent,
} from '@/corekit'
import type { Article } from '@/services/article'
import './article-detail.css'
import './articleDetail.model'

/** A headline, a notice or another article, with what people say about it. */
class ArticleDetailPage extends ViewComponent.Base<'articleDetail'> {
  override bodyClass = 'white-bg'
  override barShadow = true

  /**
   * 0 until componentDidMount has read it from the address. Sharing and both comment views use it
   * to name the record.
   */
  private id = 0
  /** What a notice is called. */
  private type: string | undefined
  /**
   * Filled by refScroll. The footer is handed this holder and not the element, so it can read
   * whichever scroller is current.
   */
  private readonly scroll: { current: HTMLElement | null } = { current: null }
  private readonly comments = createRef<HTMLElement>()

  /**
   * A function, because the type is not known before componentDidMount; until then, and for
   * articles without a type, the general title stands.
   */
  override headerContent = () => this.type || '资讯详情'

  override componentDidMount() {
    this.id = Number(this.recordID())
    // Must come before the event below, which counts a notice if there is a type and a park
    // headline if there is none.
    this.type = this.getSearchParam('type')
    setEventWithLabel(this.type ? TrackingEvents.noticeListDetailView : TrackingEvents.parkHeadlineDetailView)
    this.dispatch({ type: 'initPage', id: this.id })
  }

  override refScroll(scroller: HTMLElement | null) {
    this.scroll.current = scroller
  }

  share() {
    setEventWithLabel(TrackingEvents.parkHeadShare)
    this.dispatch({ type: 'startShareArticle', id: this.id })
  }

  /**
   * No share button while there is no article, nor where pageAddress.isShared holds.
   */
  override renderHeaderRight() {
    return (
      this.props.state.articleDetail &&
      !pageAddress.isShared && <BarIcon name="share-network" label="分享" onClick={() => this.share()} />
    )
  }

  override renderBody() {
    const { articleDetail } = this.props.state
    if (articleDetail) return this.renderArticle(articleDetail)
    // Undefined means that the answer is still to come, null that the article is gone. A plain
    // test for falsy values would leave the placeholder standing for a deleted article.
    if (articleDetail === undefined) return <ArticlePlaceholder />
    return <StateView kind="empty" text="这篇文章已被删除" action="返回" onAction={() => this.goBack()} />
  }

  private renderArticle({ Title, PublishTime, Views, Content }: Article) {
    const { number = 0, pictures } = this.props.state
    return (
      <>
        <MessengerMenus title={Title} desc={Content?.ContentHTML} picture={pictures?.[0]} />
        <article className="article">
          <h2 className="detail-title">{Title}</h2>
          <p className="caption article-brief">
            {PublishTime && <time>{friendlyTime(PublishTime)}</time>}
            {Views !== undefined && <span>{Views}人浏览</span>}
            <span>{number}人回复</span>
          </p>
          <HtmlContent className="article-text" html={Content?.ContentHTML} />
        </article>
        <section className="article-comments" ref={this.comments}>
          <h2 className="section-title">评论</h2>
          {this.renderEmbeddedView(CommentListPage, {
            bindtablename: 'STDArticle',
            bindtableid: this.id,
            // Replaces the number that came with the article, so the 人回复 figure above agrees with
            // the list.
            countChanged: number => this.input({ number }),
            replyCommentSuccess: () => setEventWithLabel(TrackingEvents.parkHeadlineReplyComments),
            delCommentSuccess: () => setEventWithLabel(TrackingEvents.parkHeadlineDeleteComment),
          })}
        </section>
      </>
    )
  }

  /**
   * Commenting needs a title to pass on, so there is no footer while the article loads, when it is
   * gone, or when it has no title.
   */
  override renderFooter() {
    const { articleDetail } = this.props.state
    return (
      articleDetail?.Title &&
      this.renderEmbeddedView(CommentFooterPage, {
        bindtablename: 'STDArticle',
        bindtableid: this.id,
        title: articleDetail.Title,
        scroll: this.scroll,
        scrollTop: this.comments,
        commentSuccess: () => setEventWithLabel(TrackingEvents.parkHeadlineSendComments),
      })
    )
  }
}

const ArticlePlaceholder = () => (
  <div className="article" aria-hidden="true">
    <Skeleton.Title animated />
    <Skeleton.Paragraph animated lineCount={8} />
  </div>
)

export default template(ArticleDetailPage, 'articleDetail')
