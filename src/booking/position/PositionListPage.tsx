/*
 * Fills the shared resource list with positions, whose window consists of whole days instead of
 * times. A pick in one of the two date pickers yields a new window, which goes to `ask`; `query`
 * then reads the window together with the kind, the park, the address key and the filter. The
 * cards take their price and free count from the items that come back.
 */
import { ResourceType } from '@/components/resource/kinds'
import { DatePicker, formatDate, template } from '@/corekit'
import type { Resource } from '@/services/resource'
import { ResourceCard } from '../list/ResourceCard'
import { ResourceListPage } from '../list/ResourceListPage'
import { WindowFrame, WindowMoment } from '../list/WindowBar'
import { chooseFirstDay, chooseLastDay, today } from '../rules/dayWindow'
import { unitPrice } from '../rules/positionPrice'
import { positionQuery } from '../rules/positionQuery'
import './position.model'

/** Work stations or advertising spaces of the park, and how many of each are free in the wanted days. */
class PositionListPage extends ResourceListPage {
  protected override window = today()

  protected override firstWindow(now: Date) {
    return today(now)
  }

  protected override query(pageIndex: number) {
    const { resourceType, parkID, addressKey, window } = this
    return positionQuery({ ...window, pageIndex, resourceType, parkID, addressKey }, this.filter)
  }

  /**
   * The end can't be picked before the current start, nor the start before today. Each chooser
   * gets the whole window besides the new day, so it can adjust the other end too.
   */
  protected override renderWindow() {
    const { window } = this
    const { start, end } = window
    return (
      <WindowFrame>
        <DatePicker title="开始日期" min={new Date()} value={start} onOk={day => this.ask(chooseFirstDay(window, day))}>
          {({ onClick }) => <WindowMoment label={`开始日期 ${formatDate(start)}`} day={start} onClick={onClick} />}
        </DatePicker>
        <DatePicker title="结束日期" min={start} value={end} onOk={day => this.ask(chooseLastDay(window, day))}>
          {({ onClick }) => <WindowMoment label={`结束日期 ${formatDate(end)}`} day={end} onClick={onClick} />}
        </DatePicker>
      </WindowFrame>
    )
  }

  /**
   * Only work stations show a free count, and a missing one reads as 0.
   */
  override renderItemsContent(position: Resource) {
    const { RoomTypeID, FreeItems = 0 } = position
    return (
      <ResourceCard
        resource={position}
        badge={unitPrice(position)}
        facts={RoomTypeID === ResourceType.WORKING && `${FreeItems}个可被预订`}
        onOpen={() => this.open(position)}
        onBook={() => this.book(position)}
      />
    )
  }
}

export default template(PositionListPage, 'position')
