/*
 * Lists a member's posts and, in their own home, puts a delete button on each. A confirmed
 * deletion goes to the model, whose callback tells the home to update its counts and then loads
 * the list again.
 */
import { Button, callModal, ListComponent, template } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { PostCard } from '../post/PostCard'
import { PostPlaceholder } from '../post/PostPlaceholder'
import './myTrend.model'
import type { HomeListProps } from './homeList'

/** What a member has published. */
class MyTrendPage extends ListComponent.Base<'myTrend', never, HomeListProps> {
  override pagesize = 10

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  override load() {
    return this.dispatch({ type: 'getCircleTopic', id: this.props.match.params.userID! })
  }

  remove({ ID: id }: Topic) {
    // The promise of `load` is returned because `delTopic` awaits the callback: the effect thus
    // ends after the reload, not before it.
    const callback = () => {
      this.props.onChange()
      return this.load()
    }
    // Nothing is sent until the question has been confirmed.
    callModal('确认要删除吗?', () => this.dispatch({ type: 'delTopic', id, callback }))
  }

  override renderItemsContent(post: Topic) {
    return (
      <PostCard
        post={post}
        lines={6}
        page={this}
        action={
          this.props.isOwn && (
            <Button size="small" onClick={() => this.remove(post)}>
              删除
            </Button>
          )
        }
      />
    )
  }

  override renderPlaceholder() {
    return <PostPlaceholder />
  }
}

export default template(MyTrendPage, 'myTrend')
