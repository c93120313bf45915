import { List, Skeleton } from 'antd-mobile'
import { BarIcon } from '@/components/bar/BarIcon'
import NotificationBellPage from '@/components/bell/NotificationBellPage'
import { Icon } from '@/components/icon/Icon'
import type { IconName } from '@/components/icon/names'
import { MainTabBar } from '@/components/tabbar/MainTabBar'
import { AppEvents } from '@/components/tracking'
import {
  Button,
  getHotUpdateVersionBefore,
  getVersionBefore,
  isAuth,
  isGesture,
  Row,
  RowAnimation,
  setEventWithLabel,
  template,
  ViewComponent,
} from '@/corekit'
import { actsForCompany } from '@/session/companyRole'
import { currentCertify } from '@/session/currentCertify'
import { CertifyStatusCard } from './CertifyStatusCard'
import IntegralTag from './integral/IntegralTag'
import './my.css'
import '@/session/myCertify.model'
import { RoleCard } from './RoleCard'
import { UserHeaderCard, type Shortcut } from './UserHeaderCard'

const LINKS: { label: string; icon: IconName; color: 1 | 2 | 3; path: string }[] = [
  { label: '我的活动', icon: 'mylist1', color: 1, path: 'myActivity' },
  { label: '问卷调查', icon: 'mylist2', color: 2, path: 'survey/1' },
  { label: '我的收藏', icon: 'mylist3', color: 3, path: 'favorites' },
]

const SHORTCUTS: Shortcut[] = [
  { label: '订单', icon: 'myicon3', path: 'order/0' },
  { label: '申请', icon: 'myicon4', path: 'apply/0/0' },
  { label: '发票', icon: 'dingdan', path: 'invoice' },
  { label: '优惠券', icon: 'youhuijuan', path: 'mine' },
]
const SOHO: Shortcut = { label: 'SOHO入驻', icon: 'shengqing', path: 'mysoho' }

/** The personal centre: who one is in the current park, and all that belongs to the person. */
class MyPage extends ViewComponent.Base<'myCertify', 'user'> {
  override headerContent = '我的'
  override showback = false
  override barShadow = true
  override bodyClass = 'my'
  private isLoaded = false

  override componentDidMount() {
    setEventWithLabel(AppEvents.c_app_homepage_Myself)
    // Other pages show these while they draw.
    getHotUpdateVersionBefore()
    getVersionBefore()
    isGesture()
    this.load()
  }

  override refresh() {
    this.load()
  }

  override componentDidUpdate() {
    // A sign-in may end only after the person has stepped back from it.
    if (!this.isLoaded && isAuth() && this.isInFront) this.load()
  }

  load() {
    this.isLoaded = isAuth()
    if (!this.isLoaded) return
    this.dispatch({ type: 'user/getCurrentUserFullInfo' })
    this.dispatch({ type: 'initPage' })
  }

  /** With what stands in the page by itself: the points and the bell. */
  reload() {
    this.context?.layer.refreshers.forEach(refresh => refresh())
  }

  /** What belongs to a person asks for the sign-in first. */
  open(path: string) {
    this.goTo(isAuth() ? path : 'login')
  }

  /** Without the member, the rest of the page still leads on. */
  override hasContent() {
    return true
  }

  override renderHeaderRight() {
    return (
      <>
        {isAuth() && this.renderEmbeddedView(NotificationBellPage, {})}
        <BarIcon name="newset" label="设置" onClick={() => this.goTo('setting')} />
      </>
    )
  }

  override renderBody() {
    const { state, user } = this.props
    const goTo = (path: string) => this.goTo(path)
    const shortcuts = localStorage.getItem('IsCertify') ? [...SHORTCUTS, SOHO] : SHORTCUTS
    return (
      <>
        <UserHeaderCard
          user={user}
          shortcuts={shortcuts}
          open={path => this.open(path)}
          tag={this.renderEmbeddedView(IntegralTag, {})}
        />
        {isAuth() && !state.member && this.renderWaiting()}
        {isAuth() && state.member && (
          <>
            <CertifyStatusCard member={state.member} goTo={goTo} />
            <RoleCard standing={state} goTo={goTo} />
            {/* Or an administrator would miss entries, the company's institution among them, without knowing why. */}
            {this.failureText && actsForCompany(currentCertify(state.member)) && this.renderFailed()}
          </>
        )}
        <List mode="card">
          <RowAnimation delay={200}>
            {LINKS.map(({ label, icon, color, path }) => (
              <Row
                key={path}
                icon={<Icon name={icon} color={color} size={24} />}
                label={label}
                onClick={() => this.open(path)}
              />
            ))}
          </RowAnimation>
        </List>
      </>
    )
  }

  renderWaiting() {
    if (this.failureText) return this.renderFailed()
    return (
      <div className="card my-waiting" aria-hidden="true">
        {['title', 'a', 'b', 'c', 'd'].map(place => (
          <Skeleton key={place} animated />
        ))}
      </div>
    )
  }

  renderFailed() {
    return (
      <div className="card my-failed">
        {this.failureText}
        <Button size="small" color="primary" fill="outline" onClick={() => this.reload()}>
          重新加载
        </Button>
      </div>
    )
  }

  override renderFooter() {
    return <MainTabBar active="my" />
  }
}

export default template(MyPage, 'myCertify', 'user')
