/*
 * Shows a member's home: the profile on top, four tabs of lists below. Mounting loads the account,
 * the counts and the follow state through the model, and each tab's list is created when its tab
 * is first opened. A change in a list comes back through `onChange`, and a follow toggled in the
 * profile comes in through `reload`; both end in `refreshLists`, which fetches the counts again
 * and refreshes the opened lists of people. What is offered depends on whether the signed-in
 * person is the member shown, someone else, or not known yet.
 */
import { Skeleton } from 'antd-mobile'
import { PersonLabel } from '@/components/avatar/PersonLabel'
import { BarButton } from '@/components/bar/BarButton'
import { BarIcon } from '@/components/bar/BarIcon'
import { TrackingEvents } from '@/components/tracking'
import {
  actionSheet,
  alert,
  Button,
  isAnonymous,
  RetryButton,
  setEventWithLabel,
  StateView,
  Tabs,
  template,
  ViewComponent,
  type PageProps,
} from '@/corekit'
import { companyNames } from '@/session/currentCertify'
import { toggleFollow } from '../follow'
import './account-home.css'
import './accountHome.model'
import MyTopicPage from './MyTopicPage'
import MyTrendPage from './MyTrendPage'
import { MyFansPage, MyFollowPage, PeoplePage } from './PeoplePage'

/**
 * The position here is the tab's index, which `state.tab` and `state.made` hold. `count` is the
 * key into `releventNum`, so the literal types kept by `as const` are needed to index it.
 */
const TABS = [
  { label: '动态', count: 'TopicNum', page: MyTrendPage, event: TrackingEvents.myDynamicView },
  { label: '话题', count: 'CircleNum', page: MyTopicPage, event: TrackingEvents.myCircleView },
  { label: '关注', count: 'FollowNum', page: MyFollowPage, event: TrackingEvents.myFollowView },
  { label: '粉丝', count: 'FansNum', page: MyFansPage, event: TrackingEvents.myfansView },
] as const

/** A member: who they are, and their posts, circles, follows and followers. */
class AccountHomePage extends ViewComponent.Base<'accountHome', 'user'> {
  // The bar belongs to the profile, also where the phone draws the others.
  override showheader = true
  override scrollable = false
  override bodyClass = 'person-home'
  /**
   * `made` holds the indexes of the tabs opened so far. Their panes stay mounted and are merely
   * hidden, so going back to a tab does not build its list anew.
   */
  override state = { tab: 0, made: [0] }
  /**
   * Read from the address once and kept as a string; comparisons with the numeric `user.ID` have
   * to convert it first.
   */
  private readonly userID = this.props.match.params.userID!
  /** The opened lists of people: what changes in one may show in the other. */
  private readonly people = new Set<PeoplePage>()

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkUserHomeView)
    // The first tab is open from the start without passing through `openTab`, so its view is
    // logged here.
    setEventWithLabel(TrackingEvents.myDynamicView)
    this.load()
  }

  override refresh() {
    this.load()
  }

  /** What people save of their own profile may reach the server only after they have come back. */
  override componentDidUpdate({ user: before }: PageProps<'accountHome', 'user'>) {
    // A new `user` object with the same ID means that the signed-in person's own data has changed,
    // so the profile is fetched again. When the user first arrives, the ID goes from undefined to
    // a number; the IDs differ and nothing is fetched twice, as `load` has already asked for the
    // account.
    const { user } = this.props
    if (user !== before && user.ID === before.ID && this.isOwn)
      this.dispatch({ type: 'getUserInfo', userID: this.userID })
  }

  /**
   * A null account counts as content too: the answer has come, and `renderBody` then says that
   * there is no such member. Undefined alone means that it is still awaited.
   */
  override hasContent() {
    return this.props.state.account !== undefined
  }

  private load() {
    // `isOwn` and `isOther` need the signed-in person's ID, so it is requested when this page is
    // entered without it.
    if (this.props.user.ID === undefined) this.dispatch({ type: 'user/getCurrentUser' })
    this.dispatch({ type: 'initPage', userID: this.userID })
  }

  /** The person has followed them or ended it. */
  reload(isFollow: boolean) {
    // The new state is known already, so it is written straight into the model without another
    // search through the follows. The counts and the lists have to come from the server.
    this.input({ isFollow })
    this.refreshLists()
  }

  /**
   * `origin` is the list in which the change was made; it reloads itself and is skipped here. The
   * others get `refresh` and not `reload`, because a list's `reload` reports back to this page and
   * would start the round again. Without an `origin`, as after a follow from the profile, all
   * opened lists of people are refreshed.
   */
  private refreshLists(origin?: unknown) {
    this.dispatch({ type: 'getReleventNum', userID: this.userID })
    for (const list of this.people) if (list !== origin) list.refresh()
  }

  /**
   * The ID in the address is text: for '42' it is `Number` that makes it equal to a user ID of 42.
   * While `user.ID` is undefined this is false, which is why `isOther` has to test for that case
   * itself.
   */
  private get isOwn() {
    return !isAnonymous() && this.props.user.ID === Number(this.userID)
  }

  /** Before it is known who is signed in, nothing is offered. */
  private get isOther() {
    // Without a sign-in there is no ID to wait for, so the answer is true at once. For a signed-in
    // person whose ID has not come yet, both this and `isOwn` are false.
    return isAnonymous() || (this.props.user.ID !== undefined && !this.isOwn)
  }

  /**
   * An empty nickname falls through to the real name as well, hence `||`. With no account loaded
   * the result is undefined, and the heading shows a general name instead.
   */
  private get name() {
    const { NickName, RealName } = this.props.state.account?.MemberInfo?.Account ?? {}
    return NickName || RealName
  }

  /**
   * `toggleFollow` gets a function that is handed `end`. It first opens a sheet with the one
   * option and then asks for confirmation, so `end` runs only after both have been accepted;
   * cancelling either leaves the follow as it is.
   */
  private follow() {
    const person = { ID: this.userID, name: this.name, isFollowed: this.props.state.isFollow }
    return toggleFollow(this, person, undefined, end =>
      actionSheet({
        options: ['取消关注'],
        onChoose: () => alert('操作提示', '您确定要取消关注吗？', [{ text: '取消' }, { text: '确认', onPress: end }]),
      }),
    )
  }

  /**
   * The set keeps each index once and in order of opening: from [0], opening tab 2 gives [0, 2],
   * and going back to 0 leaves [0, 2]. A duplicate would draw a second pane with the same key.
   */
  private openTab(tab: number) {
    this.setState({ tab, made: [...new Set([...this.state.made, tab])] })
    setEventWithLabel(TABS[tab]!.event)
  }

  // ---- What it draws

  override renderHeaderRight() {
    // The member's own home offers editing. On another's, the menu appears once they are followed,
    // since ending the follow is all it holds.
    if (this.isOwn) return <BarButton onClick={() => this.goTo('info')}>编辑</BarButton>
    if (this.isOther && this.props.state.isFollow)
      return <BarIcon name="more" label="更多操作" onClick={() => this.follow()} />
    return null
  }

  override renderBody() {
    // Null ends here with a way back. While the account is undefined the page goes on: the profile
    // shows a skeleton, and the tabs and the first list are drawn already. The counts stay blank
    // until `releventNum` has come; after that a missing one shows as 0.
    const { account, releventNum } = this.props.state
    if (account === null)
      return <StateView kind="empty" text="会员不存在" action="返回" onAction={() => this.goBack()} />
    const { tab, made } = this.state
    return (
      <>
        {this.renderProfile()}
        <Tabs
          tabs={TABS.map(({ label, count }) => ({
            title: (
              <>
                <b className="person-count">{releventNum ? (releventNum[count] ?? 0) : ''}</b>
                {label}
              </>
            ),
          }))}
          index={tab}
          onChange={index => this.openTab(index)}
        />
        {made.map(index => (
          <div key={index} className="person-pane" hidden={index !== tab}>
            {this.renderEmbeddedView(TABS[index]!.page, {
              isOwn: this.isOwn,
              onChange: origin => this.refreshLists(origin),
              // Only the two lists of people take part in `refreshLists`; the posts and circles
              // fail the `instanceof` test and are not kept.
              onRef: list => list instanceof PeoplePage && this.people.add(list),
            })}
          </div>
        ))}
      </>
    )
  }

  /**
   * The follow button waits until `isFollow` is known, so it does not first show the wrong state.
   * Interests come as one text with commas: 'a,b' is shown as 'a | b'.
   */
  private renderProfile() {
    const { account, isFollow } = this.props.state
    if (!account) return <Skeleton animated className="person-waiting" />
    const { Idiograph, Interests, Province, City } = account.Personal ?? {}
    return (
      <section className="person-profile">
        <div className="person-profile-head">
          <PersonLabel picture={account.ImgUrl || account.AvatarUrl} size={59} line={companyNames(account.MemberInfo)}>
            <h2 className="detail-title one-line">{this.name || '网站会员'}</h2>
          </PersonLabel>
          {this.isOther && isFollow !== undefined && (
            <Button size="small" color={isFollow ? 'default' : 'primary'} onClick={() => this.follow()}>
              {isFollow ? '已关注' : '关注'}
            </Button>
          )}
        </div>
        {Idiograph && <p>{Idiograph}</p>}
        {Interests && (
          <p>
            <span>兴趣：</span>
            {Interests.replaceAll(',', ' | ')}
          </p>
        )}
        {Province && (
          <p>
            <span>家乡：</span>
            {Province}
            {City}
          </p>
        )}
        {this.failureText && <RetryButton onRetry={() => this.retry()} />}
      </section>
    )
  }
}

export default template(AccountHomePage, 'accountHome', 'user')
