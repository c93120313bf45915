/*
 * Shows the park's notice titles in a ticker, beside a button that opens the full list. Mounting
 * and refreshing both send the same query, and rendering depends on `noticeList` in the
 * 'assistant' state: a missing list, an empty one and a filled one are each drawn differently.
 * Retrying after a failure is left to the parent through `onRetry`.
 */
import { Skeleton } from 'antd-mobile'
import secretary from '@/assets/pictures/secretary.svg'
import { Badge, isAuth, RetryButton, template, ViewComponent } from '@/corekit'
import { noticeQuery, type Notice } from '@/message/assistant.model'
import { Ticker } from './Ticker'

/** The park's notices, one title at a time. */
class HomeNoticeSwiperPage extends ViewComponent.Base<'assistant', never, { onRetry: () => void }> {
  override componentDidMount() {
    this.load()
  }

  override refresh() {
    // A notice read meanwhile loses its dot.
    this.load()
  }

  private load() {
    const data = noticeQuery()
    // Without a park ID nothing is sent, and the state keeps whatever list it had.
    if (data.parkID) this.dispatch({ type: 'getnoticeList', data })
  }

  override renderBody() {
    return (
      <div className="home-notices">
        <button type="button" aria-label="通知公告" onClick={() => this.goTo('noticelist')}>
          <img src={secretary} alt="" width={30} height={30} />
        </button>
        {this.renderLine()}
      </div>
    )
  }

  private renderLine() {
    const { noticeList } = this.props.state
    // Missing means not loaded yet. An empty array is truthy, so it passes this check and is
    // caught by the next one.
    if (!noticeList) return this.renderPlaceholder()
    if (!noticeList.length) return this.renderNone()
    return <Ticker lines={noticeList.map(notice => this.renderNotice(notice))} />
  }

  /**
   * Only an explicit `false` in `hasRead` turns the badge on; a notice without the field is drawn
   * like a read one.
   */
  private renderNotice({ ID, Title, hasRead }: Notice) {
    return (
      <button
        type="button"
        className="home-notice"
        onClick={() => this.goTo(`articleDetail/${ID}?type=${encodeURIComponent('通告详情')}`)}
      >
        <span>{Title}</span>
        <Badge content={hasRead === false} />
      </button>
    )
  }

  private renderPlaceholder() {
    // The failure is looked at only while there is no list, so titles that are already loaded stay
    // on screen when a reload fails.
    if (this.failureText) return <RetryButton onRetry={this.props.onRetry} />
    return (
      <div className="home-notice">
        <Skeleton animated className="home-notice-line" />
      </div>
    )
  }

  private renderNone() {
    return (
      <button type="button" className="home-notice" onClick={() => this.goTo(isAuth() ? 'noticelist' : 'login')}>
        <span>暂无数据</span>
        <Badge content />
      </button>
    )
  }
}

export default template(HomeNoticeSwiperPage, 'assistant')
