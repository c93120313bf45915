/*
 * Renders the part of the points centre that the parent's tab prop selects: rules for earning,
 * rules for spending, or the person's records. On mounting and refreshing, initTab asks for the
 * first page of records and for the rules of both owners, so switching owner or tab needs no
 * request from here. A tap on a rule may lead to another page, and the button under the records
 * asks for the next page.
 */
import { List } from 'antd-mobile'
import { Icon } from '@/components/icon/Icon'
import { TrackingEvents } from '@/components/tracking'
import { Button, formatDate, HtmlContent, Pending, Row, setEventWithLabel, template, ViewComponent } from '@/corekit'
import type { LoyaltyEvent, LoyaltyEventCategory, LoyaltyOperate, LoyaltyOperateMonth } from '@/services/loyalty'
import { IntegralOwner } from './intergral.model'
import { joinMonths, monthName, shortFigure } from './points'

/** What one does elsewhere, without a page that it leads to. */
const WITHOUT_PAGE = ['每日签到', '注册登录', '发起话题', '第三方分享']
/**
 * Has a fixed page of its own, so openRule handles it before it looks at IsOperate or AppRouteKey.
 */
const CHECK_IN = '入驻申请'

/** How points are earned and spent, and the person's records. */
class IntegralTabsPage extends ViewComponent.Base<'intergral', never, { tab: number }> {
  override componentDidMount() {
    this.dispatch({ type: 'initTab' })
  }

  override refresh() {
    this.dispatch({ type: 'initTab' })
  }

  openRule({ EventName = '', IsOperate, AppRouteKey }: LoyaltyEvent) {
    if (EventName === CHECK_IN) return this.goTo('create/ruzsq')
    if (!IsOperate || !AppRouteKey || WITHOUT_PAGE.includes(EventName)) return undefined
    this.goTo(AppRouteKey)
    return setEventWithLabel(TrackingEvents.integralRuleGuidelines)
  }

  override renderBody() {
    const { state, tab } = this.props
    // The records come before the question of the owner, as they are the person's in any case.
    if (tab === 2) return this.renderRecords()
    const isCompany = state.currentIntergralType === IntegralOwner.company
    const [earn, spend] = isCompany ? [state.companyEarn, state.companySpend] : [state.personEarn, state.personSpend]
    // Undefined rules mean that no answer has come, which shows the placeholder. An empty list is
    // an answer and renders nothing.
    return (tab === 0 ? earn : spend)?.map(category => this.renderCategory(category)) ?? <Pending />
  }

  renderCategory({ CategoryName, Children = [] }: LoyaltyEventCategory) {
    return (
      <List key={CategoryName} mode="card" header={CategoryName}>
        {Children.map(event => this.renderRule(event))}
      </List>
    )
  }

  renderRule(event: LoyaltyEvent) {
    const { EventName = '', AppOperation = '', IsOperate, AppIcon, AppRemarks } = event
    // Two captions in one string: 'Go|Done' gives open 'Go' and done 'Done', and 'Go' alone leaves
    // done empty. IsOperate decides which one the row shows.
    const [open = '', done = ''] = AppOperation.split('|')
    const hasPage = open !== '' && !WITHOUT_PAGE.includes(EventName)
    return (
      <Row
        key={EventName}
        className={`points-rule ${hasPage && IsOperate ? 'is-open' : ''}`}
        icon={<Icon classText={AppIcon} tile={40} />}
        label={EventName}
        description={<HtmlContent html={AppRemarks} />}
        extra={IsOperate ? open : done}
        arrow={hasPage}
        onClick={() => this.openRule(event)}
      />
    )
  }

  renderRecords() {
    const { operates, currentIntergralType } = this.props.state
    // The model answers with CurrentPage 1 of 1 even when there is no set of points to read, so a
    // missing CurrentPage means still waiting and not an empty list.
    if (!operates?.CurrentPage) return <Pending />
    const { Items, CurrentPage, hasMore, refreshing } = operates
    // Pages are cut by number of entries and may split a month, so joinMonths puts the parts
    // together again before they become lists with the month as key.
    return (
      <>
        {joinMonths(Items || []).map(month => this.renderMonth(month))}
        <div className="points-more">
          <Button
            size="small"
            disabled={!hasMore}
            loading={refreshing}
            onClick={() =>
              this.dispatch({ type: 'getOperatesAction', PageIndex: CurrentPage + 1, currentIntergralType })
            }
          >
            {hasMore ? '加载更多' : '没有更多'}
          </Button>
        </div>
      </>
    )
  }

  renderMonth(month: LoyaltyOperateMonth) {
    const { key, infos = [], sum = 0, consumer = 0 } = month
    // A cut figure already ends in a plus and gets none in front: 120 becomes '+120', but 1000001
    // stays '99999+'.
    const earned = shortFigure(sum)
    return (
      <List
        key={`${key.Year}-${key.Month}`}
        mode="card"
        header={
          <div className="points-month">
            {monthName(month)}
            <small className="caption">
              获取：{earned.endsWith('+') ? earned : `+${earned}`}　使用：{consumer}
            </small>
          </div>
        }
      >
        {infos.map((entry, i) => this.renderRecord(entry, i))}
      </List>
    )
  }

  /**
   * The same event may occur several times in a month, so the place serves as the key and not the
   * name. Negative figures bring their own sign, and just those above zero get a plus.
   */
  renderRecord({ EventName, Remarks, Times = 0, InputTime }: LoyaltyOperate, place: number) {
    return (
      <Row
        key={place}
        label={EventName}
        description={Remarks}
        extra={
          <div className="points-record">
            <strong className={Times > 0 ? 'is-earned' : ''}>{Times > 0 ? `+${Times}` : Times}</strong>
            {formatDate(InputTime)}
          </div>
        }
      />
    )
  }
}

export default template(IntegralTabsPage, 'intergral')
