/*
 * Shows a short list of activities under a heading, from the `content` part of the `activity`
 * model. It loads on mounting and again on the return from pages where the data may have changed.
 * Until there are rows, placeholders or a retry button stand in their place.
 */
import { Skeleton } from 'antd-mobile'
import { SectionHead } from '@/components/SectionHead'
import { NoData, RetryButton, template, ViewComponent, type Location } from '@/corekit'
import { hotActivityQuery } from './activity.model'
import { ActivityRow } from './ActivityRow'

/** The most viewed activities, for the home screen. */
class HotActivityPage extends ViewComponent.Base<'activity', never, { onRetry: () => void }> {
  override componentDidMount() {
    this.load()
  }

  /** The person may have registered for one, maybe for one that a search has found. */
  override onReturn({ pathname }: Location) {
    // Matches whole path segments: "/activityDetail/12" and "/search" load again,
    // "/myActivityDetail/12/1" doesn't.
    if (/\/(activityDetail|search)(\/|$)/.test(pathname)) this.load()
  }

  private load() {
    const data = hotActivityQuery(this.getSearchParam('key'))
    // Without a park nothing is requested, and the placeholders stay.
    if (data.parkID) this.dispatch({ type: 'initPageHome', data })
  }

  override renderBody() {
    // Turns null into undefined. An empty list remains a list: it shows `NoData`, and its empty
    // `map` result keeps `??` from adding placeholders.
    const activities = this.props.state.content?.Items || undefined
    return (
      <section className="hot-activities">
        <SectionHead title="热门活动" onMore={() => this.goTo('/discover/1')} />
        {activities?.length === 0 && <NoData />}
        {activities?.map(activity => (
          <ActivityRow
            key={activity.ID}
            activity={activity}
            onOpen={() => this.goTo(`activityDetail/${activity.ID}`)}
          />
        )) ?? this.renderPlaceholders()}
      </section>
    )
  }

  private renderPlaceholders() {
    // Reached only without rows, so a failed reload leaves the ones already shown in place.
    if (this.failureText) return <RetryButton onRetry={this.props.onRetry} />
    return [1, 2, 3].map(i => <ActivityPlaceholder key={i} />)
  }
}

const ActivityPlaceholder = () => (
  <div className="activity-row" aria-hidden="true">
    <Skeleton animated className="activity-row-picture" />
    <span className="activity-row-text">
      <Skeleton animated className="activity-row-line" />
      <Skeleton animated className="activity-row-line" />
      <Skeleton animated className="activity-row-line" />
    </span>
  </div>
)

export default template(HotActivityPage, 'activity')
