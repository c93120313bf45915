/*
 * Lists the circles of the park, each with a button to join or leave, and opens one on a tap.
 * Loads go through the model with the search text from the address, and a change of membership
 * reloads the list so that marks and counts agree with the server.
 */
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, setEventWithLabel, template } from '@/corekit'
import type { Circle } from '@/services/circle'
import { membershipOf } from '../membership'
import { OnOffButton } from '../OnOffButton'
import './circleList.model'
import { CircleRow } from './CircleRow'

/** All circles of the park; a search leads here with its text as "key". */
class CircleListPage extends ListComponent.Base<'circleList'> {
  override headerContent = '全部话题'
  override middle = true
  override barShadow = 'theme-white' as const
  /**
   * Read once, when the page is created; another search needs a new page.
   */
  private readonly key = this.getSearchParam('key')
  private readonly changeMembership = membershipOf(this, () => this.reload())

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkCircleList)
    this.load(1)
  }

  /**
   * The key goes along with each load. Without it, further pages would bring circles that the
   * search had not found.
   */
  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getCircleData', PageIndex, pages, key: this.key })
  }

  override renderItemsContent(circle: Circle) {
    return (
      <CircleRow circle={circle} onOpen={() => this.goTo(`circleDetail/${circle.ID}`)}>
        <OnOffButton
          record={circle}
          isOn={circle.IsCircleMember}
          on="已参与"
          off="参与"
          onTap={(isMember, turn) => this.changeMembership(circle, isMember, turn)}
        />
      </CircleRow>
    )
  }
}

export default template(CircleListPage, 'circleList')
