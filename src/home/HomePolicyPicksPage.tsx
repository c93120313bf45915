/*
 * Shows up to three recommended policies, each beside the picture of its rank. Mounting asks for
 * them, and rendering takes policyList from the state or, while that is null, the list stored
 * under homecachePolicy. No list at all means "not known yet" and gives skeletons, whereas an
 * empty one means "none fit" and gives NoData, so the two must stay apart.
 */
import { ProgressCircle, Skeleton } from 'antd-mobile'
import { SectionHead } from 'components/SectionHead'
import { storedList } from 'components/storedList'
import { TrackingEvents } from 'components/tracking'
import { recommendedQuery } from 'content/policy/policymatchinglist.model'
import { isAuth, NoData, setEventWithLabel, template, ViewComponent } from 'corekit'
import type { Policy } from 'services/policy'
import first from '../assets/pictures/rank-1.svg'
import second from '../assets/pictures/rank-2.svg'
import third from '../assets/pictures/rank-3.svg'

const RANKS = [first, second, third]

/** The policies that fit the signed-in person best. */
class HomePolicyPicksPage extends ViewComponent.Base<'policymatchinglist'> {
  override namespace = 'policymatchinglist' as const

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkPolicyListBrowse)
    const data = recommendedQuery()
    // Without a park no request goes out from here.
    if (data.parkID) this.dispatch({ type: 'GetRecommandPolicyPagedHome', data })
  }

  override componentWillUnmount() {
    // Null rather than an empty list: with [] the next visit would skip the stored policies and
    // show NoData at once.
    this.dispatch({ type: 'input', data: { policyList: null } })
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
          // With two policies the third rank stays blank; skeletons appear only while there is no
          // list.
          return policies ? null : <Skeleton key={rank} animated className="home-policy-placeholder" />
        })}
      </section>
    )
  }

  private renderPolicy({ ID, Title, KeyWords, ApplyTags = [], Match = 0 }: Policy, rank: string) {
    // Splitting an empty string would give one empty keyword, and with it an empty tag.
    const keywords = KeyWords ? KeyWords.split(',') : []
    // The keywords all stay, the tag names stop at two: 'a,b' with three ApplyTags gives four
    // tags.
    const tags = [...keywords, ...ApplyTags.slice(0, 2).map(({ Name }) => Name)]
    return (
      <button key={rank} type="button" className="home-policy" onClick={() => this.goTo(`policydetail/${ID}`)}>
        <img src={rank} alt="" width={40} height={40} />
        <span className="home-policy-text">
          <span className="home-policy-title">{Title}</span>
          <span className="home-policy-tags">
            {tags.map((tag, i) => (
              <span key={i}>{tag}</span>
            ))}
          </span>
        </span>
        <span className="home-policy-match">
          <ProgressCircle percent={Match}>{Match}%</ProgressCircle>
          匹配度
        </span>
      </button>
    )
  }
}

export default template(HomePolicyPicksPage, 'policymatchinglist')
