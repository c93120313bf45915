/*
 * Shows the newest posts of the park, or only those of followed people, chosen from a popover in
 * the heading. The choice lives in the model's state, where each load reads it, so it has to be
 * stored before loading. Mounting goes through the same path as choosing a filter. Later reloads,
 * caused by a refresh, a tap on the tabs or an action on a post, keep the filter and the number of
 * pages shown.
 */
import { createRef } from 'react'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { isAnonymous, ListComponent, Popover, setEventWithLabel, template, type PageProps } from '@/corekit'
import type { Topic } from '@/services/interactive'
import { FeedPost } from '../post/FeedPost'
import { PostPlaceholder } from '../post/PostPlaceholder'
import type { FeedProps } from './feedProps'
import './Newesttopicdetails.model'

/**
 * IsFollow identifies an entry: the heading and the check mark find the chosen one by it, so no
 * two entries may share a value.
 */
const FILTERS = [
  { title: '全部动态', IsFollow: false, event: TrackingEvents.parkCircleDynamicView },
  { title: '我关注的', IsFollow: true, event: TrackingEvents.parkCircleMyfollowDynamicView },
]
type Filter = (typeof FILTERS)[number]

/** The newest posts; they scroll with the page around them. */
class NewestTopicsPage extends ListComponent.Base<'Newesttopicdetails', 'user', FeedProps> {
  override canPull = false
  /**
   * Serves as the starting point for finding the scrolling element, which belongs to the page
   * around the feed and not to this list.
   */
  private readonly head = createRef<HTMLButtonElement>()

  override componentDidMount() {
    // Empties the list and records the view as well, just as a tap on the first filter does.
    this.choose(FILTERS[0]!)
  }

  override refresh() {
    if (this.props.state.hasNewPost) {
      this.input({ hasNewPost: false })
      // Goes up to the surrounding page body, since the rows don't scroll on their own. Nothing
      // happens if the button or that body isn't there.
      this.head.current?.closest('.page-body')?.scrollTo(0, 0)
    }
    this.reload()
  }

  override componentDidUpdate(before: PageProps<'Newesttopicdetails', 'user', FeedProps>) {
    // The comparison is what keeps this from looping, as a reload changes the state and so leads
    // to another update.
    if (before.clickNum !== this.props.clickNum) this.reload()
  }

  choose({ IsFollow, event }: Filter) {
    // The old rows aren't of this kind.
    this.dispatch({ type: 'init' })
    // Has to stand between the reset and the load: getCircleTopic takes IsFollow from the state
    // and not from its action.
    this.input({ IsFollow })
    this.dispatch({ type: 'user/getCurrentUser' })
    this.load(1)
    setEventWithLabel(event)
  }

  override load(PageIndex: number) {
    return this.dispatch({ type: 'getCircleTopic', PageIndex })
  }

  override reload() {
    // The user is read again too, because its ID is handed to each post as the viewer.
    this.dispatch({ type: 'user/getCurrentUser' })
    return this.dispatch({ type: 'getCircleTopicTwo' })
  }

  override renderItemsContent(post: Topic) {
    return <FeedPost post={post} lines={3} page={this} viewer={this.props.user.ID} />
  }

  override renderPlaceholder() {
    // After a tap on the tabs a plain loading sign takes the place of the grey sample post.
    return this.props.clickNum ? this.renderLoading() : <PostPlaceholder />
  }

  override renderBody() {
    // Followed people exist only for someone signed in, so others get an offer to sign in under
    // that filter. The heading stays above it, and with it the way back to all posts.
    return (
      <>
        {this.renderFilter()}
        {this.props.state.IsFollow && isAnonymous() ? this.renderSignInOffer() : this.getListView()}
        <div className="circle-add-room" />
      </>
    )
  }

  private renderFilter() {
    const { IsFollow } = this.props.state
    return (
      <Popover
        actions={FILTERS.map(filter => ({
          text: filter.title,
          label: <FilterName title={filter.title} isChosen={filter.IsFollow === IsFollow} />,
          // Choosing the current filter again is not held back; it starts over from the first
          // page.
          onTap: () => this.choose(filter),
        }))}
      >
        <button type="button" className="section-title feed-head" ref={this.head}>
          {FILTERS.find(filter => filter.IsFollow === IsFollow)?.title}
          <Icon name="caret-down-fill" size={12} />
        </button>
      </Popover>
    )
  }
}

const FilterName = ({ title, isChosen }: { title: string; isChosen: boolean }) => (
  <span className={`feed-filter ${isChosen ? 'is-chosen' : ''}`}>
    {title}
    {isChosen && <Icon name="check" size={16} />}
  </span>
)

export default template(NewestTopicsPage, 'Newesttopicdetails', 'user')
