/*
 * Shows a resource's evaluations at the foot of its detail page, with a button to the full list.
 * They are read once, on mounting, and the rendering follows what the model holds.
 */
import { isPositionType } from '@/components/resource/kinds'
import { Button, NoData, template, ViewComponent, type Id } from '@/corekit'
import '../booking.css'
import { EvaluationRow } from './EvaluationRow'
import './evaluations.model'

interface RoomDetailCommentProps {
  id: Id
  /** The resource's name. */
  title: string
}

/** As many as the server gives in one answer. */
const ALL = 999

/** The evaluations at the foot of a detail page. */
class RoomDetailCommentPage extends ViewComponent.Base<'roomdetailcomment', never, RoomDetailCommentProps> {
  override componentDidMount() {
    // `pages` is left out, as everything is asked for in a single page.
    const params = { id: this.props.id, PageIndex: 1, PageSize: ALL }
    this.dispatch({ type: 'getCommentsDetailAction', params })
  }

  openList() {
    const { title, id, match } = this.props
    const family = isPositionType(match.params.resourceType) ? 'position' : 'room'
    // The name is encoded because a "&" or "#" in it would cut the address short.
    // `ResourceCommentListPage` reads both parameters under these names.
    this.goTo(`${family}CommentList?title=${encodeURIComponent(title)}&detailId=${id}`)
  }

  override renderBody() {
    // Before the first answer `Items` is undefined, and neither rows nor the empty notice appear.
    // An empty array brings the notice and hides the button, even if `hasMore` is set.
    const { Items, hasMore } = this.props.state
    return (
      <section className="card booking-card">
        <h2 className="card-title">用户评价</h2>
        {(Items || []).map(evaluation => (
          <EvaluationRow key={evaluation.ID} evaluation={evaluation} />
        ))}
        {Items?.length === 0 && <NoData text="暂无用户评价" />}
        {hasMore && Items?.length !== 0 && (
          <Button block size="small" fill="none" color="primary" onClick={() => this.openList()}>
            更多
          </Button>
        )}
      </section>
    )
  }
}

export default template(RoomDetailCommentPage, 'roomdetailcomment')
