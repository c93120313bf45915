import { ProgressCircle, Skeleton } from 'antd-mobile'
import first from '@/assets/pictures/rank-1.svg'
import second from '@/assets/pictures/rank-2.svg'
import third from '@/assets/pictures/rank-3.svg'
import { SectionHead } from '@/components/SectionHead'
import { storedList } from '@/components/storedList'
import { HomeEvents } from '@/components/tracking/home'
import { policyLabels, recommendedQuery } from '@/content/policy/policymatchinglist.model'
import { isAuth, NoData, setEventWithLabel, template, ViewComponent } from '@/corekit'
import type { Policy } from '@/services/policy'

const RANKS = [first, second, third]

/** The policies that fit the signed-in person best. */
class HomePolicyPicksPage extends ViewComponent.Base<'policymatchinglist'> {
  override componentDidMount() {
    setEventWithLabel(HomeEvents.parkPolicyListBrowse)
    const data = recommendedQuery()
    if (data.parkID) this.dispatch({ type: 'GetRecommandPolicyPagedHome', data })
  }

  override componentWillUnmount() {
    this.input({ policyList: null })
  }

  override renderBody() {
    if (!isAuth()) return null
    const policies = this.props.state.policyList ?? storedList<Policy>('homecachePolicy')
    return (
      <section className="home-section">
        <SectionHead title="政策推荐" onMore={() => this.goTo('policyList')} />
        {policies?.length === 0 && <NoData />}
        {RANKS.map((rank, i) => {
          const policy = policies?.[i]
          if (policy) return this.renderPolicy(policy, rank)
          return policies ? null : <PolicyPlaceholder key={rank} />
        })}
      </section>
    )
  }

  private renderPolicy(policy: Policy, rank: string) {
    const { ID, Title, Match: percent = 0 } = policy
    return (
      <button key={rank} type="button" className="home-policy" onClick={() => this.goTo(`policydetail/${ID}`)}>
        <img src={rank} alt="" width={40} height={40} />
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
