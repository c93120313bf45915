/*
 * Puts the three busiest circles above the embedded feed of newest posts. The circles come from
 * this page's own model and are loaded on mounting, on a refresh and after joining or leaving; the
 * feed loads itself through a model of its own. The two share only the count of taps on the
 * surrounding tabs, which is passed down as a prop.
 */
import { Skeleton } from 'antd-mobile'
import { CardName } from '@/components/card/CardName'
import { SectionHead } from '@/components/SectionHead'
import { isAnonymous, template, ViewComponent } from '@/corekit'
import type { Circle } from '@/services/circle'
import { AddButton } from '../AddButton'
import { CircleCover } from '../circles/CircleCover'
import { membershipOf } from '../membership'
import { OnOffButton } from '../OnOffButton'
import './circle-home.css'
import './circle.model'
import type { FeedProps } from './feedProps'
import NewestTopicsPage from './NewestTopicsPage'

/** The circles with the most posts, and below them the newest posts of the park. It lies within the discover tab. */
class CircleHomePage extends ViewComponent.Base<'circle', never, FeedProps> {
  /**
   * Joining or leaving alters the counts and may alter which circles are on top, so all of them
   * are read again.
   */
  private readonly changeMembership = membershipOf(this, () => this.load())

  override componentDidMount() {
    this.load()
  }

  override refresh() {
    this.load()
  }

  load() {
    return this.dispatch({ type: 'getHostCircle' })
  }

  override renderBody() {
    // The feed compares this number with the former one and reloads when it differs.
    const { clickNum } = this.props
    return (
      <>
        <section className="card hot-circles">
          <SectionHead title="热门话题" onMore={() => this.goTo('circlelist')} />
          {this.renderCircles()}
        </section>
        {this.renderEmbeddedView(NewestTopicsPage, { clickNum })}
      </>
    )
  }

  private renderCircles() {
    const { hostCircle } = this.props.state
    // Once read, the circles stay on screen during a reload and after a failed one. An empty list
    // counts as read too, and shows no rows instead of the skeletons.
    if (hostCircle) return hostCircle.map(circle => this.renderCircle(circle))
    // A failure comes before the waiting rows. Those appear only while clickNum is absent or 0;
    // after a tap on the tabs the place stays blank.
    return (
      this.renderFailure() ??
      (!this.props.clickNum && [1, 2, 3].map(row => <Skeleton key={row} animated className="hot-circle-waiting" />))
    )
  }

  private renderCircle(circle: Circle) {
    const { ID, CircleName, JoinInNumber = 0, TopicsNumber = 0, IsCircleMember } = circle
    return (
      <div key={ID} className="hot-circle">
        <CircleCover circle={circle} />
        <div className="hot-circle-texts">
          <CardName lines={2} onOpen={() => this.goTo(`circleDetail/${ID}`)}>
            {CircleName}
          </CardName>
          <span>成员 {JoinInNumber}</span>
          <span>动态 {TopicsNumber}</span>
        </div>
        <OnOffButton
          record={circle}
          isOn={IsCircleMember}
          on="已参与"
          off="去参与"
          onTap={(isMember, turn) => this.changeMembership(circle, isMember, turn)}
        />
      </div>
    )
  }

  override renderFooter() {
    // The button is shown to everybody; someone who isn't signed in is led to the login instead of
    // the form.
    return <AddButton isAboveTabs onTap={() => this.goTo(isAnonymous() ? 'login' : 'add')} />
  }
}

export default template(CircleHomePage, 'circle')
