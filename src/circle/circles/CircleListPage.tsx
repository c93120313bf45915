import { CardName } from 'components/card/CardName'
import { TrackingEvents } from 'components/tracking'
import { ListComponent, setEventWithLabel, template } from 'corekit'
import type { Circle } from 'services/circle'
import { membershipOf } from '../membership'
import { OnOffButton } from '../OnOffButton'
import './circle-list.css'
import { CircleCover } from './CircleCover'
import './circleList.model'

/** All circles of the park; a search leads here with its text as "key". */
class CircleListPage extends ListComponent.Base<'circleList'> {
  override headerContent = '全部话题'
  override showloading = false
  override middle = true
  override barShadow = 'theme-white' as const
  private readonly key = this.getSearchParam('key')
  private readonly changeMembership = membershipOf(this, () => this.reload())

  override componentDidMount() {
    setEventWithLabel(TrackingEvents.parkCircleList)
    this.load(1)
  }

  override onReturn() {
    this.reload()
  }

  override load(PageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getCircleData', PageIndex, pages, key: this.key })
  }

  override renderItemsContent(circle: Circle) {
    const { ID, CircleName, CircleAbout, IsSticky, JoinInNumber = 0, TopicsNumber = 0, IsCircleMember } = circle
    return (
      <article className="card circle-row">
        <CircleCover circle={circle} hasType />
        <div className="circle-row-texts">
          <CardName onOpen={() => this.goTo(`circleDetail/${ID}`)}>{CircleName}</CardName>
          <p>{CircleAbout}</p>
          <div className="circle-row-foot">
            <span className="circle-row-counts">
              {IsSticky && <b>置顶</b>}
              <span>成员 {JoinInNumber}</span>
              <span>动态 {TopicsNumber}</span>
            </span>
            <OnOffButton isOn={IsCircleMember} on="已参与" off="参与" onTap={() => this.changeMembership(circle)} />
          </div>
        </div>
      </article>
    )
  }
}

export default template(CircleListPage, 'circleList')
