import { storedList } from '@/components/storedList'
import { HomeEvents } from '@/components/tracking/home'
import {
  isAnonymous,
  lazyPage,
  openUrlAPP,
  openUrlBrowser,
  setEventWithLabel,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import { EntryButton } from '../entry/EntryButton'
import { EntryPlaceholder } from '../entry/EntryPlaceholder'
import '../home.model'
import type { HomeMenu } from '../entry/menus'
import { openEntry } from '../entry/openEntry'

const CompanySetupPage = lazyPage(() => import('../entry/CompanySetupPage'))

/** Their forms count as applications, not as features. */
const APPLICATIONS = ['create/ruzsq', 'create/soho']

/** The entries that the person has pinned for the current park. */
class HomeServiceGridPage extends ViewComponent.Base<'home2'> {
  /** The entry whose feature waits for the member; the tap on another one takes its place. */
  override state = { waiting: undefined as string | undefined }
  /** The set-up popup's code comes when it is first opened. */
  private hasSetup = false

  override componentDidMount() {
    window.iOSReloadHome = () => {
      window.iOSReloadHome = null
      this.dispatch({ type: 'getPark', fail: () => undefined })
    }
  }

  override componentDidUpdate() {
    if (!this.isInFront && this.state.waiting) this.setState({ waiting: undefined })
  }

  override componentWillUnmount() {
    window.iOSReloadHome = null
    this.input({ userProfile: null, modalOpen: false })
  }

  private topItemClick(menu: HomeMenu) {
    const { OpenType, RouteKey = '' } = menu
    if (isAnonymous()) return this.goTo(RouteKey === 'service' ? '/service' : 'login')
    // What lies outside of the app is open to everybody signed in.
    if (OpenType === 1) return openUrlBrowser(RouteKey)
    if (OpenType === 2) return openUrlAPP(RouteKey)
    if (OpenType !== 0) return undefined
    const { currentMember, projectItems } = this.props.state
    return openEntry(this, menu, {
      member: currentMember,
      projectItems,
      findProjects: callback => this.dispatch({ type: 'getByUser', callback, fail: text => toast.fail(text) }),
      setUp: () => this.input({ modalOpen: true }),
      goTo: path => {
        if (!APPLICATIONS.includes(RouteKey)) setEventWithLabel(HomeEvents.highFrequencyApplicationClicks)
        this.goTo(path === 'service' ? '/service' : path)
      },
    })
  }

  override renderBody() {
    const { userProfile, modalOpen } = this.props.state
    if (modalOpen) this.hasSetup = true
    const menus = userProfile ?? storedList<HomeMenu>('homecacheService')
    return (
      <>
        <div className="home-menus">
          {menus?.length ? menus.map((menu, i) => this.renderMenu(menu, i)) : this.renderWithoutMenus()}
        </div>
        {this.hasSetup &&
          this.renderEmbeddedView(CompanySetupPage, {
            open: modalOpen,
            onClose: () => this.input({ modalOpen: false }),
          })}
      </>
    )
  }

  private reload() {
    this.input({ hasFailed: false })
    this.dispatch({ type: 'getPark', fail: errmsg => toast.fail(errmsg) })
  }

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
    return <EntryButton key={index} entry={menu} isWaiting={isWaiting} onTap={() => this.topItemClick(menu)} />
  }

  private renderPlaceholders() {
    return Array.from({ length: 8 }, (_, i) => <EntryPlaceholder key={i} />)
  }
}

export default template(HomeServiceGridPage, 'home2')
