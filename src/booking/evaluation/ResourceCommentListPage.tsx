/*
 * Lists a resource's evaluations in pages of ten, taking the resource's id and name from the
 * address. Its model is separate from that of the detail page, so neither overwrites the other's
 * entries.
 */
import { ListComponent, template } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { EvaluationRow } from './EvaluationRow'
import './evaluations.model'

/** All evaluations of a room or of another resource. */
class ResourceCommentListPage extends ListComponent.Base<'detailcommentlist'> {
  override bodyClass = 'white-bg evaluation-list'
  override headerContent = `${this.getSearchParam('title') ?? ''}评论`
  private readonly id = this.getSearchParam('detailId') ?? ''

  override componentDidMount() {
    this.load(1)
  }

  override load(PageIndex: number, pages = 1) {
    // Several pages are asked for as one large page: `load(1, 3)` requests 30 entries at once.
    const params = { id: this.id, PageIndex, PageSize: 10 * pages }
    return this.dispatch({ type: 'getCommentsDetailAction', params, pages })
  }

  override renderItemsContent(evaluation: Topic) {
    return <EvaluationRow evaluation={evaluation} />
  }
}

export default template(ResourceCommentListPage, 'detailcommentlist')
