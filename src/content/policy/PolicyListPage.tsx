/*
 * Shows policies under tabs: the first recommends some to the signed-in person, the others narrow
 * by a tag, and a `key` in the address turns the first into search results. `isRecommended`
 * decides which request `load` makes and what the body shows. All tabs share the rows in one model
 * state, so these are cleared on every change of tab. Beside that, a timer can lead a person
 * without chosen tags on to the matching, unless they open something first.
 */
import { BarIcon } from '@/components/bar/BarIcon'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import {
  isAnonymous,
  ListComponent,
  remember,
  setEventWithLabel,
  StateView,
  Tabs,
  template,
  type Location,
} from '@/corekit'
import type { Policy } from '@/services/policy'
import './policy-list.css'
import { matchOf, policyLabels, recommendedQuery } from './policymatchinglist.model'
import { PolicyRow, PolicyRowsPlaceholder } from './PolicyRow'

/** Whoever comes from the service hall without tags is brought to the matching after this time. */
const JUMP_AFTER = 6000

/** The hall asks for the jump with 1. */
const JUMP = 'StopFit'

/** The policies of the park: those that fit the person, and by tags; or what a search has found. */
class PolicyListPage extends ListComponent.Base<'policymatchinglist'> {
  override headerContent = '政策'
  /**
   * A missing or unreadable `tabindex` becomes 0 or NaN, and either way the first tab opens.
   */
  override state = { tab: Number(this.getSearchParam('tabindex')) || 0, isReminded: true }

  /** The search that led here. */
  private readonly key = this.getSearchParam('key')
  /**
   * When the address brings a number, the reminder shows it instead of the model's total.
   */
  private readonly number = this.getSearchParam('number')
  private area: HTMLElement | null = null
  private jumpTimer: ReturnType<typeof setTimeout> | undefined
  /** Whoever has opened something here isn't led away any more. */
  private hasOpened = false
  /** The tags couldn't be read: they are asked for again with the list. */
  private lacksTags = false

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkPolicyListBrowse)
    // Forgets the answer of an earlier visit: a `false` still in the model would let
    // `componentDidUpdate` plan the jump before the new answer has come.
    this.input({ IsHasFit: undefined })
    if (!this.isRecommended) this.clear()
    const { tab } = this.state
    if (!tab) this.load(1)
    // Another tab can only be loaded when the tags are known.
    this.loadTags(count => {
      // With 3 tags known, tab 3 opens the third tag, while tab 5 falls back to 0. If the person
      // has changed tabs in the meantime, the answer no longer moves them.
      if (tab && this.state.tab === tab) this.openTab(tab > count ? 0 : tab)
    })
  }

  /** `then` gets how many are known. */
  private loadTags(then: (count: number) => void = () => undefined) {
    // After a failure the count from before the request is passed on, so a tab whose tag is
    // already known still opens.
    const known = this.props.state.ApplyTags?.length ?? 0
    const fail = () => {
      this.lacksTags = true
      then(known)
    }
    // Reset before the request, so that a load following at once in `retry` doesn't ask for the
    // tags a second time.
    this.lacksTags = false
    this.dispatch({ type: 'GetApplyTags', callback: then, fail })
  }

  protected override retry() {
    if (this.lacksTags) this.loadTags()
    super.retry()
  }

  override componentDidUpdate() {
    // Compares with `false` because `undefined` means that the answer is still to come. The flag
    // is set to 0 before the timer starts, so that further updates don't plan another jump. An
    // anonymous visitor returns earlier and leaves the flag as it is.
    const isAsked = this.props.state.IsHasFit === false && Number(localStorage.getItem(JUMP)) === 1
    if (!isAsked || isAnonymous()) return
    remember(JUMP, '0')
    if (!this.hasOpened) this.jumpTimer = setTimeout(() => this.open('matching'), JUMP_AFTER)
  }

  override onReturn({ pathname }: Location) {
    // The matching may have changed what is recommended, so after it the list starts again at the
    // top with page 1. Otherwise a reload is enough.
    if (!pathname.endsWith('/matching')) return void this.reload()
    this.area?.scrollTo(0, 0)
    this.load(1)
  }

  override componentWillUnmount() {
    clearTimeout(this.jumpTimer)
    // Rows of a tag or a search would otherwise stand under the recommendations at the next visit,
    // which doesn't clear them on mounting.
    if (!this.isRecommended) this.clear()
  }

  override refScroll(area: HTMLElement | null) {
    this.area = area
  }

  private get isRecommended() {
    return !this.key && !this.state.tab
  }

  /** What another tab has shown must not stand under this one. */
  private clear() {
    this.input({ Items: undefined, CurrentPage: undefined, hasMore: false })
  }

  override load(pageIndex: number, pages?: number) {
    const { tab } = this.state
    if (pageIndex === 1 && this.lacksTags) this.loadTags()
    if (!this.isRecommended) {
      return this.dispatch({ type: 'getPolicy', pageIndex, pages, tab, searchParamkey: this.key })
    }
    // Asked only with the first page, as the answer serves the jump and not the rows. If it fails,
    // no jump is planned.
    if (pageIndex === 1) this.dispatch({ type: 'IsHasFit', fail: () => undefined })
    // Brings back a reminder that a tap has hidden, once the recommendations have been answered.
    const callback = () => this.setState({ isReminded: true })
    return this.dispatch({ type: 'GetRecommandPolicyPaged', data: recommendedQuery(pageIndex), pages, callback })
  }

  openTab(tab: number) {
    // Waits until the new tab is in the state, because `load` reads it from there: called earlier,
    // it would ask for the old tab's policies.
    this.setState({ tab }, () => {
      this.clear()
      this.load(1)
    })
  }

  private open(path: string) {
    // Every way from here to another page leads through this method, so the timer can't fire on
    // top of what was opened. `hasOpened` covers the case that no jump has been planned yet.
    clearTimeout(this.jumpTimer)
    this.hasOpened = true
    this.goTo(path)
  }

  match() {
    setEventWithLabel(TrackingEvents.policyMatchAgain)
    this.open(isAnonymous() ? 'login' : 'matching')
  }

  override renderHeaderRight() {
    return <BarIcon name="magnifying-glass" label="搜索政策" onClick={() => this.open('matchsearch')} />
  }

  override renderHeader() {
    const { ApplyTags = [] } = this.props.state
    // The tab without a tag takes index 0, so the tag at index 0 belongs to tab 1. The model
    // relies on this when it reads `ApplyTags[tab - 1]`.
    const tabs = [{ title: this.key ? '全部' : '推荐' }, ...ApplyTags.map(({ TagName }) => ({ title: TagName }))]
    return (
      <>
        {super.renderHeader()}
        <Tabs tabs={tabs} index={this.state.tab} stretch={false} onTap={tab => this.openTab(tab)} />
      </>
    )
  }

  private renderReminder() {
    const { certify, num = 0 } = this.props.state
    if (!this.state.isReminded || !certify?.[0]?.IsValid) return null
    return (
      <div className="policy-reminder">
        <button type="button" onClick={() => this.setState({ isReminded: false })}>
          根据您的 <strong>标签</strong> 推荐 <strong>{this.number ?? num}</strong> 条相关政策
        </button>
        <button type="button" className="policy-reminder-link" onClick={() => this.match()}>
          匹配政策
          <Icon name="caret-right-bold" size={12} />
        </button>
      </div>
    )
  }

  override renderPlaceholder() {
    return <PolicyRowsPlaceholder />
  }

  override renderItemsContent(policy: Policy) {
    return (
      <PolicyRow
        policy={policy}
        labels={policyLabels(policy)}
        match={this.isRecommended ? matchOf(policy) : undefined}
        onOpen={() => this.open(`policydetail/${policy.ID}`)}
      />
    )
  }

  override renderBody() {
    // Comes before the question of signing in, because tags and search results are open to
    // everybody. Only recommendations need a person.
    if (!this.isRecommended) return this.getListView()
    if (isAnonymous()) {
      const login = () => this.open('login')
      return <StateView kind="empty" text="登录后为您推荐合适的政策" action="登录" onAction={login} />
    }
    return (
      <>
        {this.renderReminder()}
        {this.getListView()}
      </>
    )
  }
}

export default template(PolicyListPage, 'policymatchinglist')
