/*
 * Shows the points of either the person or the company, with the month's charts and the rules or
 * records below. The model holds the figures and the current owner, while this page keeps just the
 * chosen tab and hands it to the embedded IntegralTabsPage. Mounting and refreshing dispatch
 * initPage, which asks for the sign-in state, the member and all that differs by owner. The rules
 * and records are not part of that, as the embedded page asks for them itself.
 */
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { Button, Carousel, Marquee, Pending, setEventWithLabel, Tabs, template, ViewComponent } from '@/corekit'
import { certifyStatusText } from '@/session/certification'
import { validCertifies } from '@/session/currentCertify'
import './integral-centre.css'
import IntegralTabsPage from './IntegralTabsPage'
import { IntegralOwner } from './intergral.model'
import { signDays } from './points'
import { PointsChart } from './PointsChart'

const COMPANY_TABS = [{ title: '赚积分' }, { title: '花积分' }]
/**
 * The positions matter, because IntegralTabsPage gets just the index: 0 earns, 1 spends and 2
 * shows the records, which a company doesn't have.
 */
const PERSON_TABS = [...COMPANY_TABS, { title: '积分记录' }]

/** The points centre: how many there are, the daily sign-in, and how points are earned and spent. */
class IntegralCentrePage extends ViewComponent.Base<'intergral', 'myCertify'> {
  override headerContent = '积分中心'
  override needsSignIn = true
  override state = { tab: 0 }

  override componentDidMount() {
    this.load()
  }

  /** Points may have been earned or spent above this page. */
  override refresh() {
    this.load()
  }

  load() {
    this.dispatch({ type: 'initPage' })
  }

  get isCompany() {
    return this.props.state.currentIntergralType === IntegralOwner.company
  }

  /**
   * Back to the first tab, since a person may stand on tab 2, which doesn't exist for a company.
   * The model clears the old owner's figures before it asks for the new ones.
   */
  switchOwner() {
    const owner = this.isCompany ? IntegralOwner.person : IntegralOwner.company
    this.dispatch({ type: 'switchOwner', owner })
    this.setState({ tab: 0 })
    setEventWithLabel(TrackingEvents.integralTypeSwitch)
  }

  sign() {
    setEventWithLabel(TrackingEvents.integralSignIn)
    return this.dispatch({ type: 'getIntegralSign' })
  }

  openHelp() {
    this.goTo('help')
    setEventWithLabel(TrackingEvents.helpView)
  }

  override renderBody() {
    // An owner without any statistics gets an empty object from the model, which is truthy, so
    // that doesn't count as unread. If one of the two has arrived, the charts stay and the other
    // one shows its own placeholder.
    const { earned, expended } = this.props.state
    // One message for all parts, and one button that asks for them again.
    const isUnread = this.failureText !== undefined && !earned && !expended
    return (
      <>
        <section className="points-head">
          {this.renderOwner()}
          {this.renderCircle()}
          {this.isCompany ? this.renderCompany() : this.renderStrip()}
        </section>
        {isUnread ? (
          <Pending />
        ) : (
          <>
            <Carousel className="points-charts" endless>
              <PointsChart title="收入（本月）" statistic={earned} />
              <PointsChart title="支出（本月）" statistic={expended} />
            </Carousel>
            {this.renderEmbeddedView(IntegralTabsPage, { tab: this.state.tab })}
          </>
        )}
      </>
    )
  }

  renderOwner() {
    // Switching to the company needs a certified member, but the way back to the person stays open
    // even when that status is gone.
    const isCertified = certifyStatusText(this.props.myCertify.member) === '已认证'
    return (
      <header>
        <h2 className="card-title">积分·{this.isCompany ? '企业' : '个人'}</h2>
        {(isCertified || this.isCompany) && (
          <Button color="primary" fill="outline" size="small" onClick={() => this.switchOwner()}>
            <Icon name="arrows-left-right" /> {this.isCompany ? '个人' : '企业'}
          </Button>
        )}
        <button type="button" className="points-help" onClick={() => this.openHelp()}>
          帮助说明
        </button>
      </header>
    )
  }

  renderCircle() {
    // While isSign is still undefined the sign-in button shows, with '--' for the days. A company
    // gets its points whatever isSign says, because signing in concerns the person alone.
    const { isSign, continuitySignDay = '--', totalJiFen = '--' } = this.props.state
    if (this.isCompany || isSign) {
      return (
        <div className="points-circle">
          <strong>{totalJiFen}</strong>
          <span>可用积分</span>
        </div>
      )
    }
    return (
      <Button className="points-circle is-open" fill="none" onClick={() => this.sign()}>
        <strong>签到</strong>
        <span>连续{continuitySignDay}天</span>
      </Button>
    )
  }

  renderCompany() {
    return <Marquee>{validCertifies(this.props.myCertify.member)[0]?.CompanyName}</Marquee>
  }

  renderStrip() {
    return (
      <ol className="points-days">
        {signDays(this.props.state).map(({ day, isSigned, points }) => (
          <li key={day} className={isSigned ? 'is-signed' : ''}>
            <b>+{points ?? '--'}</b>
            <i>{isSigned && <Icon name="check" />}</i>
            {day}天
          </li>
        ))}
      </ol>
    )
  }

  override renderFooter() {
    // The key on Tabs changes with the owner, so a switch mounts them anew with the other set of
    // tabs instead of carrying over what they held.
    const tabs = this.isCompany ? COMPANY_TABS : PERSON_TABS
    return (
      <div className="points-tabs">
        <Tabs
          key={String(this.isCompany)}
          tabs={tabs}
          index={this.state.tab}
          onChange={tab => this.setState({ tab })}
        />
      </div>
    )
  }
}

export default template(IntegralCentrePage, 'intergral', 'myCertify')
