/*
 * Draws the grid of service entries and decides what a tap on one does. The entries come from
 * userProfile or, until that is there, from the stored list. A tap goes through topItemClick,
 * which handles anonymous people and outside links itself and puts the rest through the
 * certification gate, after which open picks the page. The name in state.waiting ties these steps
 * together: it marks the busy entry and tells whether the gate's answer still counts.
 */
import { Skeleton } from 'antd-mobile'
import { checkCertifyAccessExact, openThroughGate } from 'components/certifyGate'
import { Icon } from 'components/icon/Icon'
import { storedList } from 'components/storedList'
import { HomeEvents } from 'components/tracking/home'
import {
  isAnonymous,
  lazyPage,
  openUrlAPP,
  openUrlBrowser,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
} from 'corekit'
import { WorkOrderStatus } from 'services/status'
import './home.model'
import type { HomeMenu } from './menus'

const CompanySetupPage = lazyPage(() => import('./CompanySetupPage'))

/** The entries that the person has pinned for the current park. */
class HomeServiceGridPage extends ViewComponent.Base<'home2'> {
  /** The entry whose feature waits for the member; the tap on another one takes its place. */
  override state = { waiting: undefined as string | undefined }
  /** The set-up popup's code comes when it is first opened. */
  private hasSetup = false

  override componentDidMount() {
    // Works once per mount, since the callback removes itself before it asks for the park again. A
    // failure stays silent here, while reload shows a toast.
    window.iOSReloadHome = () => {
      window.iOSReloadHome = null
      this.dispatch({ type: 'getPark', fail: () => undefined })
    }
  }

  override componentDidUpdate() {
    // Leaving the front gives up the pending entry. The check on waiting also keeps this setState
    // from causing updates without end.
    if (!this.isInFront && this.state.waiting) this.setState({ waiting: undefined })
  }

  override componentWillUnmount() {
    window.iOSReloadHome = null
    // The next mount then starts from the stored list, and with the popup closed.
    this.input({ userProfile: null, modalOpen: false })
  }

  private topItemClick({ OpenType, ModuleName, RouteKey = '' }: HomeMenu) {
    if (isAnonymous()) return this.goTo(RouteKey === 'service' ? '/service' : 'login')
    if (OpenType === 1) openUrlBrowser(RouteKey)
    if (OpenType === 2) openUrlAPP(RouteKey)
    // A second tap on the waiting entry ends here, so its gate is not started twice.
    if (OpenType !== 0 || this.state.waiting === ModuleName) return
    const isWanted = () => this.state.waiting === ModuleName && this.isInFront
    // Clears the mark only while it is still this entry's: if A waits and B is tapped, the end of
    // A must not free B. It runs after success and failure alike, so a failed gate leaves no entry
    // busy.
    const free = () => isWanted() && this.setState({ waiting: undefined })
    this.setState({ waiting: ModuleName })
    openThroughGate(checkCertifyAccessExact, ModuleName, {
      member: this.props.state.currentMember,
      open: () => this.open(ModuleName, RouteKey),
      certify: () => this.goTo('certify'),
      isWanted,
    }).then(free, free)
  }

  private open(name: string, route: string) {
    // This entry is recognised by its name and opens a popup on this page; the others are told
    // apart by their route.
    if (name === '企业开办') {
      this.input({ modalOpen: true })
    } else if (route === 'create/ruzsq') {
      this.goTo(this.checkInPath())
    } else if (route === 'create/soho') {
      this.goTo(localStorage.getItem('IsAdmin') ? route : 'create/SOHOPERSONAL')
    } else {
      setEventWithLabel(HomeEvents.highFrequencyApplicationClicks)
      this.goTo(route === 'service' ? '/service' : route)
    }
  }

  /** Whoever has applied to move into the park sees how that stands. */
  private checkInPath() {
    const { ID, Status } = this.props.state.projectItems?.[0]?.Order ?? {}
    // Status is compared with undefined and null, not tested for truth, so a 0 is not taken for a
    // missing status. A cancelled application leads to a new form, like none at all.
    const isOpen = ID && Status !== undefined && Status !== null && Status !== WorkOrderStatus.cancel
    return isOpen ? `applyDetail/${ID}/${Status}` : 'create/ruzsq'
  }

  override renderBody() {
    const { userProfile, modalOpen } = this.props.state
    // Stays true once set, so the popup remains mounted after modalOpen turns false. It must be
    // set before the return below reads it.
    if (modalOpen) this.hasSetup = true
    const menus = userProfile ?? storedList<HomeMenu>('homecacheService')
    return (
      <>
        <div className="home-menus">
          {menus?.length ? menus.map((menu, i) => this.renderMenu(menu, i)) : this.renderWithoutMenus()}
        </div>
        {this.hasSetup && this.renderEmbeddedView(CompanySetupPage, {})}
      </>
    )
  }

  private reload() {
    // Dropping the failure mark first brings the placeholders back while the request runs.
    this.input({ hasFailed: false })
    this.dispatch({ type: 'getPark', fail: errmsg => toast.fail(errmsg) })
  }

  /**
   * Reached with an empty list as well as with none.
   */
  private renderWithoutMenus() {
    if (!this.props.state.hasFailed) return this.renderPlaceholders()
    return (
      <button type="button" className="home-menus-retry" onClick={() => this.reload()}>
        加载失败，点击重试
      </button>
    )
  }

  private renderMenu(menu: HomeMenu, index: number) {
    const isWaiting = this.state.waiting === menu.ModuleName
    return (
      <button
        key={index}
        type="button"
        className={`home-menu ${isWaiting ? 'is-waiting' : ''}`}
        aria-busy={isWaiting}
        onClick={() => this.topItemClick(menu)}
      >
        <Icon classText={menu.IconUrl} tile={48} />
        <span>{menu.ModuleName}</span>
      </button>
    )
  }

  private renderPlaceholders() {
    return Array.from({ length: 8 }, (_, i) => (
      <div key={i} className="home-menu" aria-hidden="true">
        <Skeleton animated className="home-menu-circle" />
        <Skeleton animated className="home-menu-line" />
      </div>
    ))
  }
}

export default template(HomeServiceGridPage, 'home2')
