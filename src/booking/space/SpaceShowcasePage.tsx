/*
 * Lists projects as cards that lead to their detail pages. Mounting asks for the first page
 * through `load`, which dispatches to the model, and renderItemsContent draws the card of one
 * project. The introduction appears only where the page is used with `hasIntroduction`.
 */
import { CardName } from '@/components/card/CardName'
import { Icon } from '@/components/icon/Icon'
import { ImageAuto, isAuth, ListComponent, PlainText, removeHtmlTag, template } from '@/corekit'
import type { SpaceProject } from '@/services/resource'
import { projectPicture } from './projectPicture'
import './space.css'
import './space.model'

/** The projects of the park. */
class SpaceShowcasePage extends ListComponent.Base<'space', never, { hasIntroduction?: boolean }> {
  override headerContent = '空间展示'

  override componentDidMount() {
    this.load(1)
  }

  /**
   * Hands back what the dispatch returns, so the caller gets its result.
   */
  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getSpaceListInterface', pageIndex, pages })
  }

  /**
   * Whether the person is signed in is asked at the tap and not when the card is drawn, so a card
   * drawn before the login leads to the project afterwards.
   */
  override renderItemsContent({ ID, ProjectName, Address, Introduction }: SpaceProject) {
    return (
      <article className="card caption space-card">
        <ImageAuto className="space-picture" src={projectPicture(ID)} />
        <div className="space-card-texts">
          <CardName onOpen={() => this.goTo(isAuth() ? `spacedetail/${ID}` : 'login')}>{ProjectName}</CardName>
          <p className="space-address">
            <Icon name="map-pin" />
            <span className="one-line">{Address}</span>
          </p>
          {this.props.hasIntroduction && <PlainText text={removeHtmlTag(Introduction)} lines={3} />}
        </div>
      </article>
    )
  }
}

export default template(SpaceShowcasePage, 'space')
