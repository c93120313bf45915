/*
 * Lists the circles that a member has joined and, in the member's own home, lets them join or
 * leave right in the row. The list loads on mounting and again after each change, which is also
 * reported to the home through `onChange`.
 */
import { TrackingEvents } from '@/components/tracking'
import { ListComponent, setEventWithLabel, template } from '@/corekit'
import type { Circle } from '@/services/circle'
import { CircleRow } from '../circles/CircleRow'
import { OnOffButton } from '../OnOffButton'
import './myTopic.model'
import type { HomeListProps } from './homeList'

/** The circles that a member has joined. */
class MyTopicPage extends ListComponent.Base<'myTopic', never, HomeListProps> {
  override pagesize = 15

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  override load() {
    return this.dispatch({ type: 'getCircleData', userID: this.props.match.params.userID! })
  }

  /**
   * `isMember` is the state before the tap, so true leads to leaving and false to joining.
   */
  changeMembership({ ID: id }: Circle, isMember: boolean) {
    return this.dispatch({
      type: isMember ? 'outCircle' : 'joinCircle',
      id,
      // Runs after the server has accepted the change. The home refreshes its counts and lists of
      // people but not this list, so it has to load itself.
      callback: () => {
        setEventWithLabel(isMember ? TrackingEvents.parkCancelPartakeCircle : TrackingEvents.parkPartakeCircle)
        this.props.onChange()
        this.load()
      },
    })
  }

  override renderItemsContent(circle: Circle) {
    return (
      <CircleRow circle={circle} onOpen={() => this.goTo(`circleDetail/${circle.ID}`)}>
        {this.props.isOwn && (
          <OnOffButton
            record={circle}
            isOn={circle.IsCircleMember}
            on="已参与"
            off="参与"
            onTap={(isMember, turn) => turn(this.changeMembership(circle, isMember))}
          />
        )}
      </CircleRow>
    )
  }
}

export default template(MyTopicPage, 'myTopic')
