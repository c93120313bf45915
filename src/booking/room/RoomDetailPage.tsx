/*
 * Adapts the shared detail page to rooms by supplying the order path, the price and the facts.
 */
import { template } from '@/corekit'
import type { Resource } from '@/services/resource'
import { ResourceDetailPage } from '../detail/ResourceDetailPage'

/** A room, site or studio before it is booked. */
class RoomDetailPage extends ResourceDetailPage {
  protected override get orderPath() {
    return `order/${this.props.match.params.detailid}/${this.kind}`
  }

  /**
   * The price comes from the model's state, not from the resource.
   */
  protected override priceOf() {
    return this.props.state.roomPrice
  }

  /**
   * A missing or zero area or capacity leaves its row out.
   */
  protected override factsOf({ ChargingArea, MaxCapacity }: Resource): [string, string][] {
    return [
      ...(ChargingArea ? [['占地面积', `${ChargingArea}㎡`] as [string, string]] : []),
      ...(MaxCapacity ? [['容纳人数', `${MaxCapacity}人`] as [string, string]] : []),
    ]
  }
}

export default template(RoomDetailPage, 'roomdetail')
