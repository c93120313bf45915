/*
 * Draws one list of people for two models, `myFollow` and `myFans`, which differ in the side of
 * the follow that is shown. Each entry is first turned into a `Person`, so the row need not know
 * which side it came from. In the person's own home the rows can follow or unfollow, and such a
 * change goes through `reload`, which tells the home before this list is fetched again.
 */
import { PersonLabel } from '@/components/avatar/PersonLabel'
import { CardName } from '@/components/card/CardName'
import { callModal, ListComponent, SwipeRow, template } from '@/corekit'
import type { FollowedPerson } from '@/services/circle'
import { FollowType } from '@/services/interactive'
import { toggleFollow } from '../follow'
import { OnOffButton } from '../OnOffButton'
import type { HomeListProps } from './homeList'
import './people.css'
import './people.model'

/** The other side of a follow. */
interface Person {
  ID: number
  name: string | undefined
  picture: string | undefined
  company: string | undefined
  isFollowed: boolean | undefined
}

/**
 * An entry has two sides: the inputer follows, the bound record is followed. In a list of follows
 * the person to show is the bound one, whose ID is converted to a number.
 */
const followed = (entry: FollowedPerson): Person => ({
  ID: Number(entry.BindTableID),
  name: entry.BindTableValue,
  picture: entry.BindTableImageUrl,
  company: entry.BindTableCompanyName,
  isFollowed: entry.IsFollowBindTable,
})

/**
 * The same entry read from the other side: here the inputer is shown, and `isFollowed` says
 * whether they are followed in return.
 */
const follower = (entry: FollowedPerson): Person => ({
  ID: Number(entry.InputerID),
  name: entry.Inputer,
  picture: entry.ImageUrl,
  company: entry.InputerCompanyName,
  isFollowed: entry.IsFollowInputer,
})

/** Whom a member follows, or who follows them. */
export class PeoplePage extends ListComponent.Base<'myFollow' | 'myFans', never, HomeListProps> {
  override componentDidMount() {
    this.load(1)
  }

  override load(pageIndex: number, pages?: number) {
    return this.dispatch({ type: 'getUserFollow', userID: this.props.match.params.userID!, pageIndex, pages })
  }

  /**
   * Goes to the base class on purpose. Calling `this.reload` would report a change to the home and
   * come back here, without end.
   */
  override refresh() {
    return super.reload()
  }

  /** The person has changed something here. */
  override reload() {
    // Handing over `this` lets the home leave this list out when it refreshes the others; the next
    // line does that here, so the list is fetched once.
    this.props.onChange(this)
    return this.refresh()
  }

  /**
   * Takes an entry out of the list after a question. The person is named by table, ID and follow
   * type, and the reload waits for the effect's callback, so the row stays until then.
   */
  remove({ ID, name }: Person) {
    callModal('删除后，该用户将从您的关注列表中移除，是否确认删除？', () =>
      this.dispatch({
        type: 'cancelLikeComment',
        BindTableName: 'SYSAccount',
        BindTableID: ID,
        BindTableValue: name,
        followType: FollowType.Follow,
        callback: () => this.reload(),
      }),
    )
  }

  override renderItemsContent(entry: FollowedPerson) {
    // The namespace tells which of the two models this instance was bound to, and with it which
    // side of the entry to read.
    const isFollows = this.namespace === 'myFollow'
    const person = (isFollows ? followed : follower)(entry)
    const { isOwn } = this.props
    const row = this.renderPerson(person, entry)
    // Only whom the person no longer follows can be taken away.
    return (
      <div className="card person">
        {isOwn && isFollows && !person.isFollowed ? (
          <SwipeRow actions={[{ text: '取消' }, { text: '删除', danger: true, onTap: () => this.remove(person) }]}>
            {row}
          </SwipeRow>
        ) : (
          row
        )}
      </div>
    )
  }

  /**
   * The tap hands `toggleFollow` the person with `isFollowed` replaced by the button's own value,
   * so the button and not the fetched entry decides which way the follow goes.
   */
  private renderPerson(person: Person, entry: FollowedPerson) {
    return (
      <div className="person-row">
        <PersonLabel picture={person.picture} size={40} line={person.company}>
          <CardName onOpen={() => this.goTo(`home/${person.ID}`)}>{person.name || '网站会员'}</CardName>
        </PersonLabel>
        {this.props.isOwn && (
          <OnOffButton
            record={entry}
            isOn={person.isFollowed}
            on="取消关注"
            off="关注"
            onTap={(isFollowed, turn) => toggleFollow(this, { ...person, isFollowed }, turn)}
          />
        )}
      </div>
    )
  }
}

/**
 * One class bound to two namespaces: both models offer `getUserFollow` with the same fields, so
 * the page dispatches alike for either.
 */
export const MyFollowPage = template(PeoplePage, 'myFollow')
export const MyFansPage = template(PeoplePage, 'myFans')
