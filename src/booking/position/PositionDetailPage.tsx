import { ResourceType } from '@/components/resource/kinds'
import { template } from '@/corekit'
import type { Resource } from '@/services/resource'
import { ResourceDetailPage } from '../detail/ResourceDetailPage'
import { unitPrice } from '../rules/positionPrice'

/** A work station or an advertising space before it is booked. */
class PositionDetailPage extends ResourceDetailPage {
  protected override readonly orderPath = 'order'

  protected override priceOf(position: Resource) {
    return unitPrice(position)
  }

  protected override factsOf({ RoomTypeID, TotalItems = 0 }: Resource): [string, string][] {
    return RoomTypeID === ResourceType.WORKING ? [['工位总数', `${TotalItems}个`]] : []
  }

  /** What was free may be taken after an order. */
  override refresh() {
    this.load()
  }
}

export default template(PositionDetailPage, 'positiondetail')
