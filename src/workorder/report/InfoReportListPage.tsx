/*
 * Lists the person's reports and narrows them by a first and a last day. Mounting asks for page 1
 * through the infoReport model's getList; that effect reads both days from the state which the
 * pickers write, so load passes no dates. A tapped card goes through open, which picks the form or
 * the detail by the state of the flow.
 */
import { ListPageBase } from '@/components/form'
import { statusKind, StatusTag } from '@/components/tag/StatusTag'
import { DatePicker, formatDate, formatDateTime, template } from '@/corekit'
import { FlowCard } from '../FlowCard'
import './info-report.css'
import './ownFlows.model'
import type { Report } from './ownFlows.model'

const DONE = '已完成'

/** The person's reports: what is still to be filled in opens its form, a finished one its detail. */
class InfoReportListPage extends ListPageBase<'infoReport'> {
  override headerContent = '我的信息填报'
  override needsSignIn = true

  override componentDidMount() {
    this.load(1)
  }

  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'getList', page, pages })
  }

  private open({ Order, State }: Report) {
    // The first route that starts at the current node tells where the form leads: with NodeID 3
    // and a route from 3 to 4, an unfinished report's edit path ends in 4. Without State there are
    // no routes, so the detail opens.
    const routes = State?.Flow.Process?.Routes ?? []
    const next = routes.find(({ FromNodeID }) => FromNodeID === State?.CurrentNode?.NodeID)
    if (Order.FlowStateStatus === DONE || !next) this.goTo(`applyDetail/${Order.ID}/${Order.TopicStatus ?? 0}`)
    else this.goTo(`edit/${Order.ID}/${State?.State.ID}/${next.ToNodeID}`)
  }

  private renderDay(key: 'InputTimeStart' | 'InputTimeEnd', title: string) {
    // Picking and clearing both reset Items along with the day, since rows fetched for the earlier
    // range don't answer the new one.
    const day = this.props.state[key]
    return (
      <DatePicker
        title={title}
        value={day}
        dismissText="清空"
        onDismiss={() => this.inputSearch({ [key]: undefined, Items: undefined })}
        onOk={day => this.inputSearch({ [key]: formatDate(day), Items: undefined })}
      >
        {({ onClick }) => (
          <button type="button" className={day ? '' : 'is-empty'} onClick={onClick}>
            {day || title}
          </button>
        )}
      </DatePicker>
    )
  }

  override renderHeader() {
    return (
      <>
        {super.renderHeader()}
        <div className="report-days">
          {this.renderDay('InputTimeStart', '开始时间')}
          填报时间
          {this.renderDay('InputTimeEnd', '结束时间')}
        </div>
      </>
    )
  }

  override renderItemsContent(report: Report) {
    const { InputTime, FlowStateStatus = '' } = report.Order
    // The finished state is settled before statusKind is asked; a status for which that finds no
    // kind is shown as 'over'.
    const kind = FlowStateStatus === DONE ? 'active' : (statusKind(FlowStateStatus) ?? 'over')
    return (
      <FlowCard
        title={report.title}
        status={FlowStateStatus && <StatusTag kind={kind}>{FlowStateStatus}</StatusTag>}
        onOpen={() => this.open(report)}
      >
        填报时间：{formatDateTime(InputTime)}
      </FlowCard>
    )
  }
}

export default template(InfoReportListPage, 'infoReport')
