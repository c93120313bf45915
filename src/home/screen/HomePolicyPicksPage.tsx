/*
 * Draws up to three recommended policies with a rank picture, labels and a match percentage, and
 * draws nothing for somebody who is signed out. Mounting records a tracking event and sends the
 * query. Until the state holds `policyList`, the list stored under 'homecachePolicy' stands in for
 * it; when both are missing, placeholders or the retry button appear.
 */
import { ProgressCircle, Skeleton } from 'antd-mobile'
import first from '@/assets/pictures/rank-1.svg'
import second from '@/assets/pictures/rank-2.svg'
import third from '@/assets/pictures/rank-3.svg'
import { SectionHead } from '@/components/SectionHead'
import { HomeEvents } from '@/components/tracking/home'
import { matchOf, policyLabels, recommendedQuery } from '@/content/policy/policymatchinglist.model'
import { isAuth, NoData, RetryButton, setEventWithLabel, storedList, template, ViewComponent } from '@/corekit'
import type { Policy } from '@/services/policy'

/**
 * The index is the place in the ranking. The length also limits how many policies are shown and
 * how many placeholders are drawn, so another picture here changes all three.
 */
const RANKS = [first, second, third]

/** The policies that fit the signed-in person best. */
class HomePolicyPicksPage extends ViewComponent.Base<'policymatchinglist', never, { onRetry: () => void }> {
  override componentDidMount() {
    setEventWithLabel(HomeEvents.parkPolicyListBrowse)
    const data = recommendedQuery()
    // Without a park ID no request goes out, and the stored list or the placeholders remain.
    if (data.parkID) this.dispatch({ type: 'GetRecommandPolicyPagedHome', data })
  }

  override componentWillUnmount() {
    // Null and not an empty array: null lets the next mount fall back to the stored list, while
    // `[]` would count as an answer and show `NoData`.
    this.input({ policyList: null })
  }

  override renderBody() {
    if (!isAuth()) return null
    // `??` skips only null and undefined, so an empty answer wins over the stored list and old
    // picks do not come back.
    const policies = this.props.state.policyList ?? storedList<Policy>('homecachePolicy')
    return (
      <section className="home-section">
        <SectionHead title="政策推荐" onMore={() => this.goTo('policyList')} />
        {policies?.length === 0 && <NoData />}
        {policies
          ? policies.slice(0, RANKS.length).map((policy, i) => this.renderPolicy(policy, i))
          : this.renderPlaceholders()}
      </section>
    )
  }

  private renderPlaceholders() {
    // Reached only when neither the state nor the store has a list; behind stored policies a
    // failed request shows no retry button.
    if (this.failureText) return <RetryButton onRetry={this.props.onRetry} />
    return RANKS.map(rank => <PolicyPlaceholder key={rank} />)
  }

  /**
   * `place` indexes `RANKS`, so it must stay below its length; the slice in `renderBody` sees to
   * that. Place 0 gets `first`, place 2 gets `third`.
   */
  private renderPolicy(policy: Policy, place: number) {
    const { ID, Title } = policy
    const percent = matchOf(policy)
    return (
      <button key={place} type="button" className="home-policy" onClick={() => this.goTo(`policydetail/${ID}`)}>
        <img src={RANKS[place]} alt="" width={40} height={40} />
        <span className="home-policy-text">
          <span className="two-lines home-policy-title">{Title}</span>
          <span className="home-policy-tags">
            {policyLabels(policy).map((tag, i) => (
              <span key={i} className="tag one-line">
                {tag}
              </span>
            ))}
          </span>
        </span>
        <span className="home-policy-match">
          <ProgressCircle percent={percent}>{percent}%</ProgressCircle>
          匹配度
        </span>
      </button>
    )
  }
}

/**
 * Follows the row's order of picture, text and circle, and is hidden from screen readers because
 * it says nothing.
 */
const PolicyPlaceholder = () => (
  <div className="home-policy" aria-hidden="true">
    <Skeleton animated className="home-policy-circle" />
    <span className="home-policy-text">
      <Skeleton animated className="home-policy-line" />
      <Skeleton animated className="home-policy-line" />
    </span>
    <Skeleton animated className="home-policy-circle" />
  </div>
)

export default template(HomePolicyPicksPage, 'policymatchinglist')
