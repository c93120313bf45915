/*
 * Draws the pinned entries through the embedded `EntriesPage`, which receives callbacks for the
 * layout, for a visitor's path and for opening an entry. The entries come from `userProfile` in
 * the 'home2' state or else from the store. While mounted, the screen also offers a reload hook on
 * `window`.
 */
import { HomeEvents } from '@/components/tracking/home'
import { RetryButton, setEventWithLabel, storedList, template, ViewComponent } from '@/corekit'
import EntriesPage from '../entry/EntriesPage'
import { EntryPlaceholder } from '../entry/EntryPlaceholder'
import '../home.model'
import type { Entry } from '../entry/menus'

/** Their forms count as applications, not as features. */
const APPLICATIONS = /^create\/(ruzsq|soho)/i

/** The entries that the person has pinned for the current park. */
class HomeServiceGridPage extends ViewComponent.Base<'home2', never, { onRetry: () => void }> {
  override componentDidMount() {
    // Works once per mount: the hook clears itself before it dispatches, so a second call finds
    // null.
    window.iOSReloadHome = () => {
      window.iOSReloadHome = null
      this.dispatch({ type: 'getPark', fail: () => undefined })
    }
  }

  override componentWillUnmount() {
    window.iOSReloadHome = null
    this.input({ userProfile: null, hasFailed: false })
  }

  private open(path: string) {
    // The pattern is anchored only at the start and ignores case, so 'create/SOHO1' is opened
    // without being counted.
    if (!APPLICATIONS.test(path)) setEventWithLabel(HomeEvents.highFrequencyApplicationClicks)
    this.goTo(path === 'service' ? '/service' : path)
  }

  override renderBody() {
    // An empty `userProfile` still wins over the stored entries, and is then drawn with
    // placeholders like a missing one.
    const menus = this.props.state.userProfile ?? storedList<Entry>('homecacheService')
    return this.renderEmbeddedView(EntriesPage, {
      draw: drawEntry => (
        <div className="home-menus">{menus?.length ? menus.map(drawEntry) : this.renderPlaceholders()}</div>
      ),
      visitorPath: ({ RouteKey }) => (RouteKey === 'service' ? '/service' : 'login'),
      open: path => this.open(path),
      isOutsideFree: true,
    })
  }

  private renderPlaceholders() {
    if (this.props.state.hasFailed) return <RetryButton onRetry={this.props.onRetry} />
    return Array.from({ length: 8 }, (_, i) => <EntryPlaceholder key={i} />)
  }
}

export default template(HomeServiceGridPage, 'home2')
