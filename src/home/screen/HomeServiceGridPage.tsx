import { storedList } from '@/components/storedList'
import { HomeEvents } from '@/components/tracking/home'
import { RetryButton, setEventWithLabel, template, toast, ViewComponent } from '@/corekit'
import EntriesPage from '../entry/EntriesPage'
import { EntryPlaceholder } from '../entry/EntryPlaceholder'
import '../home.model'
import type { Entry } from '../entry/menus'

/** Their forms count as applications, not as features. */
const APPLICATIONS = /^create\/(ruzsq|soho)/i

/** The entries that the person has pinned for the current park. */
class HomeServiceGridPage extends ViewComponent.Base<'home2'> {
  override componentDidMount() {
    window.iOSReloadHome = () => {
      window.iOSReloadHome = null
      this.dispatch({ type: 'getPark', fail: () => undefined })
    }
  }

  override componentWillUnmount() {
    window.iOSReloadHome = null
    this.input({ userProfile: null })
  }

  private open(path: string) {
    if (!APPLICATIONS.test(path)) setEventWithLabel(HomeEvents.highFrequencyApplicationClicks)
    this.goTo(path === 'service' ? '/service' : path)
  }

  override renderBody() {
    const menus = this.props.state.userProfile ?? storedList<Entry>('homecacheService')
    return this.renderEmbeddedView(EntriesPage, {
      draw: drawEntry => (
        <div className="home-menus">{menus?.length ? menus.map(drawEntry) : this.renderWithoutMenus()}</div>
      ),
      visitorPath: ({ RouteKey }) => (RouteKey === 'service' ? '/service' : 'login'),
      open: path => this.open(path),
      isOutsideFree: true,
    })
  }

  private reload() {
    this.input({ hasFailed: false })
    this.dispatch({ type: 'getPark', fail: errmsg => toast.fail(errmsg) })
  }

  private renderWithoutMenus() {
    if (!this.props.state.hasFailed) return this.renderPlaceholders()
    return <RetryButton onRetry={() => this.reload()} />
  }

  private renderPlaceholders() {
    return Array.from({ length: 8 }, (_, i) => <EntryPlaceholder key={i} />)
  }
}

export default template(HomeServiceGridPage, 'home2')
