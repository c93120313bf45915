/*
 * Lists headlines page by page, with each row leading to the detail page of its article. A page
 * number and the search key become a query, and the article model puts the answer into
 * articleList.
 */
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, setEventWithLabel, template } from '@/corekit'
import type { Article } from '@/services/article'
import { headlineQuery } from './article.model'
import { ArticleRow } from './ArticleRow'

/** The headlines of the park; embedded, it draws no bar. */
class ArticleHomePage extends ListComponent.Base<'article'> {
  override headerContent = '园区头条'

  /** The search that led here. */
  private readonly key = this.getSearchParam('key')

  override componentDidMount() {
    this.load(1)
    setEventWithLabel(TrackingEvents.parkHeadlineListBrowse)
  }

  override componentDidUpdate() {
    this.shouldUpdateData(this.props.state.articleList)
  }

  override load(PageIndex: number, pages?: number) {
    // The query is built anew on each load and so takes the park that is current then. With pages
    // = 2 the model asks for 50 entries at once.
    return this.dispatch({ type: 'getArticleList', data: headlineQuery(this.key, PageIndex), pages })
  }

  override renderItemsContent(article: Article) {
    return <ArticleRow article={article} onOpen={() => this.goTo(`articleDetail/${article.ID}`)} />
  }
}

export default template(ArticleHomePage, 'article')
