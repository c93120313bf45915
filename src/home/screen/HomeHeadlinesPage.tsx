/*
 * Loads the current park's articles into the article model and draws them as buttons that lead to
 * the details. The list has three states: undefined shows placeholders or a retry button, an empty
 * one shows NoData, and a filled one shows the articles.
 */
import { Skeleton } from 'antd-mobile'
import { SectionHead } from '@/components/SectionHead'
import { HomeEvents } from '@/components/tracking/home'
import { headlineQuery } from '@/content/article/article.model'
import { ImageAuto, NoData, RetryButton, setEventWithLabel, template, ViewComponent, type Location } from '@/corekit'
import type { Article } from '@/services/article'

/** The park's headlines in a strip. */
class HomeHeadlinesPage extends ViewComponent.Base<'article', never, { onRetry: () => void }> {
  override componentDidMount() {
    this.load()
    setEventWithLabel(HomeEvents.parkHeadlineListBrowse)
  }

  /** A search may have found newer ones. */
  override onReturn({ pathname }: Location) {
    // Matches search only as a whole path segment: /home/search and /search/x do, /searching
    // doesn't.
    if (/\/search(\/|$)/.test(pathname)) this.load()
  }

  private load() {
    const data = headlineQuery(this.getSearchParam('key'))
    // Without a park nothing is asked for here; ParkPickerPage dispatches article/initPage itself
    // once one has been entered.
    if (data.parkID) this.dispatch({ type: 'initPage', data })
  }

  override renderBody() {
    const { articleListhome } = this.props.state
    return (
      <section className="home-section">
        <SectionHead title="微头条" onMore={() => this.goTo('/discover/2')} />
        <div className="home-headlines">
          {articleListhome?.length === 0 && <NoData />}
          {articleListhome?.map(article => this.renderArticle(article)) ?? this.renderPlaceholders()}
        </div>
      </section>
    )
  }

  /**
   * An empty FileUsageUrl also falls back to the first of ImgUrls.
   */
  private renderArticle({ ID, Title, FileUsageUrl, ImgUrls }: Article) {
    return (
      <button key={ID} type="button" className="home-headline" onClick={() => this.goTo(`articleDetail/${ID}`)}>
        <ImageAuto path={FileUsageUrl || ImgUrls?.[0]} />
        <span className="two-lines">{Title}</span>
      </button>
    )
  }

  private renderPlaceholders() {
    // onRetry makes HomeMainPage raise its start key, which mounts all widgets anew, so
    // componentDidMount loads again.
    if (this.failureText) return <RetryButton onRetry={this.props.onRetry} />
    return Array.from({ length: 5 }, (_, i) => (
      <div key={i} className="home-headline" aria-hidden="true">
        <Skeleton animated className="home-headline-picture" />
        <Skeleton animated className="home-headline-line" />
      </div>
    ))
  }
}

export default template(HomeHeadlinesPage, 'article')
