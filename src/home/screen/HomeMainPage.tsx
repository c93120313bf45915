import { Fragment } from 'react'
import groupTile from '@/assets/pictures/tile-group.svg'
import parkTile from '@/assets/pictures/tile-park.svg'
import { BarIcon } from '@/components/bar/BarIcon'
import { followScroll } from '@/components/bar/fadingBar'
import NotificationBellPage from '@/components/bell/NotificationBellPage'
import { Icon } from '@/components/icon/Icon'
import { MainTabBar } from '@/components/tabbar/MainTabBar'
import { HomeEvents } from '@/components/tracking/home'
import { HotActivityPage } from '@/content/activity/routes'
import { recommendedQuery } from '@/content/policy/policymatchinglist.model'
import { getToken, isAuth, NavigationBar, setEventWithLabel, setStutasBlack, template, ViewComponent } from '@/corekit'
import { currentPark } from '@/session/park'
import { menusOf } from '../entry/menus'
import './home.css'
import '../home.model'
import ParkPickerPage from '../park/ParkPickerPage'
import { barLook } from './barLook'
import HomeBannerPage from './HomeBannerPage'
import HomeHeadlinesPage from './HomeHeadlinesPage'
import HomeNoticeSwiperPage from './HomeNoticeSwiperPage'
import HomePolicyPicksPage from './HomePolicyPicksPage'
import HomeServiceGridPage from './HomeServiceGridPage'
import { followPull } from './pull'

const TILES = [
  { title: '集团概况', picture: groupTile, path: 'impression?isJTGK=1' },
  { title: '园区概况', picture: parkTile, path: 'impression' },
]

/**
 * The first screen: the current park with its services and news. On the very first start no park is known yet; the
 * widgets then load once the picker has entered one.
 */
class HomeMainPage extends ViewComponent.Base<'home2', 'park'> {
  override isRoot = true
  override bodyClass = 'white-bg'
  /** This bar is part of the screen, whether or not the host wants title bars. */
  override showheader = true
  /** With each new start all widgets begin anew, as each of them offers when it couldn't be read. */
  override state = { start: 0 }

  private person = getToken()?.uid
  private picker: { refreshHomeData: () => void; followPark: () => boolean } | null = null

  override componentDidMount() {
    this.load()
  }

  override onReturn() {
    if (this.isOtherPerson || !this.props.state.parks) this.begin()
    else if (!this.picker?.followPark()) this.refresh()
  }

  /** What changes beneath a page above, such as the sign-in, counts on the way back. */
  override componentDidUpdate() {
    if (!this.isInFront) return
    if (this.isOtherPerson) this.begin()
    else this.picker?.followPark()
  }

  private get isOtherPerson() {
    return getToken()?.uid !== this.person
  }

  private begin() {
    this.person = getToken()?.uid
    this.setState(({ start }: { start: number }) => ({ start: start + 1 }))
    this.load()
  }

  private load() {
    this.dispatch({ type: 'initPage' })
    setStutasBlack()
    if (isAuth()) {
      this.dispatch({ type: 'getCertifyMember' })
      const { ParkName, ParkID } = currentPark()
      // Only then is it known whether the person has to choose one first.
      if (this.props.state.isShowClose !== undefined) {
        this.dispatch({ type: 'config', parkName: ParkName, parkID: ParkID })
      }
    }
  }

  /** Back from a page above, where the person may have changed something. */
  override refresh() {
    this.dispatch({ type: 'getUserProfile', ...menusOf(currentPark().ParkID) })
    this.dispatch({ type: 'policymatchinglist/GetRecommandPolicyPaged', data: recommendedQuery() })
    this.dispatch({ type: 'policymatchinglist/GetRecommandPolicyPagedHome', data: recommendedQuery() })
  }

  /** What is there stays until the new comes. */
  private pull() {
    if (currentPark().ParkID) this.picker?.refreshHomeData()
    return this.dispatch({ type: 'initPage' })
  }

  private scan() {
    if (!isAuth()) return this.goTo('login')
    setEventWithLabel(HomeEvents.scan)
    this.dispatch({ type: 'scancall' })
    this.dispatch({ type: 'setAnonymousToken', tokens: getToken() })
  }

  /** Without the list of parks there is nothing to pick from yet: it is asked for again. */
  private pickPark() {
    this.input({ showParkPicker: true })
    if (!this.props.state.parks) this.dispatch({ type: 'initPage' })
  }

  override refScroll(scroller: HTMLElement | null) {
    followScroll(scroller, barLook)
    followPull(scroller, () => this.pull())
  }

  /** After the first visit there are copies on the screen, and what is missing keeps its place. */
  protected override hasContent() {
    return Boolean(currentPark().ParkID || this.props.state.parks)
  }

  override renderHeader() {
    return (
      <div className={`fading-bar home-bar ${this.renderFailure() ? 'is-bare' : ''}`}>
        <NavigationBar
          left={<BarIcon name="scan" label="扫一扫" onClick={() => this.scan()} />}
          right={
            <>
              {isAuth() && this.renderEmbeddedView(NotificationBellPage, {})}
              <BarIcon name="magnifying-glass" label="搜索" onClick={() => this.goTo('search')} />
            </>
          }
        >
          {this.renderPark()}
        </NavigationBar>
        <span className="home-pull" />
      </div>
    )
  }

  private renderPark() {
    const { ParkName } = this.props.park
    if (!ParkName || this.props.state.parks?.length === 0) return null
    return (
      <button type="button" className="home-park" onClick={() => this.pickPark()}>
        <span>{ParkName}</span>
        <Icon name="caret-down-fill" size={12} />
      </button>
    )
  }

  override renderBody() {
    const retry = { onRetry: () => this.begin() }
    return (
      <Fragment key={this.state.start}>
        {this.renderEmbeddedView(HomeBannerPage, {})}
        <div className="home-sheet">
          {this.renderEmbeddedView(HomeNoticeSwiperPage, retry)}
          {this.renderEmbeddedView(HomeServiceGridPage, retry)}
          <div className="home-tiles">
            {TILES.map(({ title, picture, path }) => (
              <button key={path} type="button" onClick={() => this.goTo(path)}>
                <img src={picture} alt={title} width={173} height={86} />
              </button>
            ))}
          </div>
          {this.renderEmbeddedView(HomePolicyPicksPage, retry)}
          {this.renderEmbeddedView(HomeHeadlinesPage, retry)}
          {this.renderEmbeddedView(HotActivityPage, retry)}
        </div>
        {this.renderEmbeddedView(ParkPickerPage, { onRef: page => (this.picker = page as typeof this.picker) })}
      </Fragment>
    )
  }

  override renderFooter() {
    return <MainTabBar active="home" />
  }
}

export default template(HomeMainPage, 'home2', 'park')
