/*
 * Draws the park's services in sections and, for somebody signed in, a strip with the pinned
 * entries and a button that starts and ends choosing. Sections and pinned entries live in the
 * serviceHome model: taps dispatch effects there, and the new state redraws strip, editor and
 * marks together. Outside of choosing, the embedded EntriesPage supplies the function that draws
 * an entry and opens it; while choosing, this page draws buttons of its own. The pinned entries
 * must have been read before choosing can begin, since saving sends the whole list.
 */
import { Skeleton } from 'antd-mobile'
import type { MouseEvent } from 'react'
import { Icon } from '@/components/icon/Icon'
import { MainTabBar } from '@/components/tabbar/MainTabBar'
import { TrackingEvents } from '@/components/tracking'
import {
  hostSettings,
  isAuth,
  NavigationBar,
  SECOND_TAP,
  setEventWithLabel,
  StateView,
  storedList,
  template,
  toast,
  ViewComponent,
} from '@/corekit'
import type { AppModule } from '@/services/mobileApp'
import EntriesPage, { type DrawEntry } from '../entry/EntriesPage'
import { EntryButton } from '../entry/EntryButton'
import { EntryPlaceholder } from '../entry/EntryPlaceholder'
import type { Entry } from '../entry/menus'
import { PinnedEditor } from './PinnedEditor'
import './service-hall.css'
import './serviceHome.model'

/** Icons in the strip above the services. */
const SHOWN = 5

const refuse = (errmsg: string) => toast.fail(errmsg, 1)

/**
 * An entry without IsValid is shown; only an explicit false hides it.
 */
const isShown = ({ ModuleName, IsValid }: AppModule) => ModuleName !== '停车预约' && IsValid !== false

/** All services of the park. Somebody signed in chooses here which of them stand on the home screen. */
class ServiceHallPage extends ViewComponent.Base<'serviceHome'> {
  override headerContent = '服务'
  override showback = false
  override showloadingContent = '保存中...'
  /**
   * Time stamp of the last accepted tap on the edit button. The negative start lets even a tap at
   * time 0 through, as 0 + SECOND_TAP is not below SECOND_TAP.
   */
  private lastEdit = -SECOND_TAP

  override componentDidMount() {
    this.dispatch({ type: 'initPage' })
  }

  /** The person may have booked in another park, or signed in. */
  override onReturn() {
    const { modules, menus } = this.props.state
    // initPage also reads the pinned entries of somebody signed in, so the second branch is needed
    // only when the sections are there already.
    if (!modules) this.dispatch({ type: 'initPage' })
    else if (isAuth() && !menus) this.dispatch({ type: 'initPerson' })
  }

  /** Until they arrive, those of the last visit. */
  private get modules() {
    return this.props.state.modules ?? storedList<AppModule>('servicecacheModules')
  }

  protected override hasContent() {
    return this.modules !== undefined
  }

  /** What has been read of the person decides whether the choice can be changed: saved too early it would be lost. */
  private edit({ timeStamp }: MouseEvent) {
    const { isEdit = false, menus } = this.props.state
    if (!menus) {
      this.dispatch({ type: 'initPerson' })
      return toast.info('首页应用加载中，请稍候')
    }
    // The second half of a double tap would undo the first.
    if (timeStamp - this.lastEdit < SECOND_TAP) return undefined
    this.lastEdit = timeStamp
    if (isEdit && !menus.length) return refuse('请至少选择一个!')
    setEventWithLabel(TrackingEvents.customSetting)
    // isEdit is the state before the tap: false opens the editor, true saves the menus.
    return this.dispatch({ type: 'edit', params: { isEdit, menus }, fail: refuse })
  }

  private remove(item: AppModule) {
    // After a change to the choice a quick tap on the button means saving, so it must not be taken
    // for the second half of a double tap.
    this.lastEdit = -SECOND_TAP
    const { menus = [] } = this.props.state
    // With one entry pinned, 1 < 2 refuses the removal, so that the home screen keeps at least
    // one.
    if (menus.length < 2) return refuse('请至少选择一个!')
    return this.dispatch({ type: 'removeItem', params: { menus, item }, fail: refuse })
  }

  private choose(item: AppModule) {
    this.lastEdit = -SECOND_TAP
    const { menus = [] } = this.props.state
    // The model refuses an eighth entry and one that is pinned already.
    this.dispatch({ type: 'itemClick', params: { menus, item }, fail: refuse })
  }

  private visitorPath({ RouteKey = '' }: Entry) {
    // Returning undefined lets EntriesPage go on to open the entry without the sign-in. The
    // pattern matches anywhere in the route, so create/market would pass as well.
    if (/market|serviceProduct/.test(RouteKey)) return undefined
    return RouteKey === 'survey/0' && !hostSettings.client.isKestrixApp ? '/survey' : 'login'
  }

  override renderHeader() {
    const { modules } = this
    // An empty list hides the header. While nothing is known yet it stays, unless loading has
    // failed.
    if (modules ? !modules.length : this.failureText) return null
    const { isEdit, menus = [] } = this.props.state
    return (
      <>
        <NavigationBar>{this.headerContent}</NavigationBar>
        {isAuth() && this.renderStrip()}
        {isAuth() && isEdit && (
          <PinnedEditor
            menus={menus}
            onRemove={item => this.remove(item)}
            onSort={children => this.dispatch({ type: 'sortItem', children, fail: refuse })}
          />
        )}
      </>
    )
  }

  /**
   * The stored copy ends with the "更多" entry, which is cut off because the strip draws that icon
   * itself: of eight stored entries seven remain, and the first five are shown.
   */
  private renderStrip() {
    const { isEdit = false, menus, showloading: isSaving } = this.props.state
    // Until they arrive, those that the home screen showed last.
    const shown = menus ?? storedList<AppModule>('homecacheService')?.slice(0, -1) ?? []
    return (
      <div className="hall-strip">
        <h2>首页应用</h2>
        <div className={`hall-strip-icons ${isEdit ? 'is-away' : ''}`} aria-hidden="true">
          <div>
            {shown.slice(0, SHOWN).map(({ IconUrl }, i) => (
              <Icon key={i} classText={IconUrl} size={24} />
            ))}
          </div>
          <Icon name="qita" color={0} size={24} />
        </div>
        <button type="button" disabled={isSaving} onClick={event => this.edit(event)}>
          {isEdit ? '确定' : '编辑'}
        </button>
      </div>
    )
  }

  override renderBody() {
    const { modules } = this
    if (!modules) return this.renderPlaceholders()
    if (!modules.length) return <StateView kind="empty" text="暂无服务" />
    return this.renderEmbeddedView(EntriesPage, {
      draw: drawEntry => modules.map(section => this.renderSection(section, drawEntry)),
      tile: 44,
      visitorPath: entry => this.visitorPath(entry),
    })
  }

  private renderPlaceholders() {
    return [4, 4, 8].map((entries, section) => (
      <section key={section} className="card hall-section">
        <Skeleton animated className="hall-title-line" />
        <div className="hall-entries">
          {Array.from({ length: entries }, (_, i) => (
            <EntryPlaceholder key={i} />
          ))}
        </div>
      </section>
    ))
  }

  /**
   * map hands drawEntry the index as its second argument, which becomes the key; the choosing
   * buttons use the ID instead.
   */
  private renderSection({ ID, ModuleName, Children = [] }: AppModule, drawEntry: DrawEntry) {
    const { isEdit } = this.props.state
    return (
      <section key={ID} className="card hall-section">
        <h2>{ModuleName}</h2>
        <div className="hall-entries">
          {Children.filter(isShown).map(isEdit && isAuth() ? entry => this.renderChoice(entry) : drawEntry)}
        </div>
      </section>
    )
  }

  /**
   * A tap on an entry marked as added goes to choose too and ends in a refusal; removing is done
   * in the editor above.
   */
  private renderChoice(entry: AppModule) {
    const isChosen = this.props.state.menus?.some(({ ID }) => ID === entry.ID)
    const mark = isChosen ? 'added' : 'add'
    return <EntryButton key={entry.ID} entry={entry} tile={44} mark={mark} onTap={() => this.choose(entry)} />
  }

  override renderFooter() {
    return <MainTabBar active="service" />
  }
}

export default template(ServiceHallPage, 'serviceHome')
