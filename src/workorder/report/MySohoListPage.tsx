/*
 * Lists the person's small-office applications, fetched by the mysoho model's getList from page 1
 * on. A card carries the customer's name and the time of input, and opens the detail by the
 * order's ID and TopicStatus.
 */
import { statusKind, StatusTag } from '@/components/tag/StatusTag'
import { formatDateTime, ListComponent, template } from '@/corekit'
import type { WorkOrderItem } from '@/services/workOrder'
import { FlowCard } from '../FlowCard'
import './ownFlows.model'

/** The person's applications for a small or home office. */
class MySohoListPage extends ListComponent.Base<'mysoho'> {
  override headerContent = '我的SOHO入驻'
  override needsSignIn = true

  override componentDidMount() {
    this.load(1)
  }

  override load(page: number, pages?: number) {
    return this.dispatch({ type: 'getList', page, pages })
  }

  override renderItemsContent({ Order }: WorkOrderItem) {
    // A missing TopicStatus goes into the path as 0. A missing status becomes an empty text, which
    // yields no tag, while one that statusKind doesn't know is shown as 'waiting'.
    const { ID, TopicStatus = 0, CustomerName, InputTime, FlowStateStatus = '' } = Order
    return (
      <FlowCard
        title={CustomerName}
        status={
          FlowStateStatus && <StatusTag kind={statusKind(FlowStateStatus) ?? 'waiting'}>{FlowStateStatus}</StatusTag>
        }
        onOpen={() => this.goTo(`applyDetail/${ID}/${TopicStatus}`)}
      >
        {formatDateTime(InputTime)}
      </FlowCard>
    )
  }
}

export default template(MySohoListPage, 'mysoho')
