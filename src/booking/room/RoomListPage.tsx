/*
 * Fits the general resource list to rooms by overriding its hooks for the time window, the query,
 * the filters and the cards. A picked moment is turned into a new window by the window rules and
 * handed to ask, while a picked filter goes to change. The query then joins the window, the page's
 * own fields and the filter.
 */
import { template, type PickerEntry } from '@/corekit'
import type { Resource } from '@/services/resource'
import { ResourceCard } from '../list/ResourceCard'
import { filterSection } from '../list/ResourceFilterDrawer'
import { ResourceListPage } from '../list/ResourceListPage'
import { WindowBar } from '../list/WindowBar'
import { chargeOptions, roomQuery } from '../rules/roomQuery'
import { sizeText } from '../rules/sizeText'
import './room.model'
import { chooseEnd, chooseStart, defaultWindow, startEntries } from '../rules/window'

/** Rooms, sites or studios of the park, and which of them are free when they are wanted. */
class RoomListPage extends ResourceListPage {
  /**
   * Must stay above window: fields are initialised in order, and firstWindow fills this one.
   * Declared below, the empty list would overwrite the entries just made.
   */
  private starts: readonly PickerEntry[] = []
  protected override window = this.firstWindow(new Date())

  /**
   * Also renews the start entries, from the same moment as the window, so that the picker and the
   * default window agree on what now is.
   */
  protected override firstWindow(now: Date) {
    this.starts = startEntries(now)
    return defaultWindow(now)
  }

  protected override query(pageIndex: number) {
    const { resourceType, parkID, addressKey, window } = this
    // The window is spread first, so the fields after it win if a name occurs twice.
    return roomQuery({ ...window, pageIndex, resourceType, parkID, addressKey }, this.filter)
  }

  /**
   * Both handlers work out the next window from the one that was rendered.
   */
  protected override renderWindow() {
    const { window, starts } = this
    return (
      <WindowBar
        window={window}
        starts={starts}
        onStart={moment => this.ask(chooseStart(window, moment))}
        onEnd={moment => this.ask(chooseEnd(window, moment))}
      />
    )
  }

  /**
   * In each callback the parameter hides the current choice of the same name, so change gets the
   * new one, or null if the filter is lifted.
   */
  protected override moreFilters() {
    const { chargeItem, capacityTags = [], capacityTag, equipmentTags = [], equipmentTag } = this.props.state
    return [
      filterSection(
        '计费方式',
        chargeOptions,
        entry => entry.label,
        chargeItem,
        chargeItem => this.change({ chargeItem }),
      ),
      filterSection(
        '可容纳人数',
        capacityTags,
        entry => entry.TagName,
        capacityTag,
        capacityTag => this.change({ capacityTag }),
      ),
      filterSection(
        '提供设备',
        equipmentTags,
        entry => entry.TagName,
        equipmentTag,
        equipmentTag => this.change({ equipmentTag }),
      ),
    ]
  }

  override renderItemsContent(room: Resource) {
    return (
      <ResourceCard
        resource={room}
        facts={sizeText(room.ChargingArea, room.MaxCapacity)}
        onOpen={() => this.open(room)}
        onBook={() => this.book(room)}
      />
    )
  }
}

/**
 * The name 'room' is the namespace of room.model, which is imported above for its effect alone.
 */
export default template(RoomListPage, 'room')
