/*
 * Serves circles with their members, and the posts, comments and follows around them, from the
 * shared store. Records point to what they belong to by a table name and an ID in text form, so
 * numeric IDs are turned into text before they are compared. Lists are narrowed by `passes`, which
 * checks the given fields against the query, whether they are stored or worked out for the asking
 * person. The exported functions for posts and comments return whole lists, so a caller that wants
 * pages has to cut them itself.
 */
import { paged } from './core/paged'
import { type Context, fail, get, post, requireUser } from './core/route'
import { coverOf, isOf } from './file'
import type { StoredCircle } from './seed/circles'
import type { StoredFollow, StoredPost, StoredTopic } from './seed/records'
import { newID } from './seed/session'

/**
 * Members and topics are both bound to a circle by this name, so changing it would cut off the
 * records already stored.
 */
export const CIRCLE = 'STDCircle'

/** Whether a record passes the filters that the query holds; a filter that is absent or empty lets everything through. */
export const passes = ({ query }: Context<unknown>, filters: Record<string, unknown>) =>
  Object.entries(filters).every(([name, value]) => !query.text(name) || query.text(name) === String(value))

const membersOf = ({ store }: Context<unknown>, id: number | string) =>
  store.circleMembers.filter(contact => isOf(contact, { BindTableName: CIRCLE, BindTableID: String(id) }))

/** A circle with its numbers, as the asking person sees it. */
function complete(ctx: Context<unknown>, circle: StoredCircle) {
  // `account` may be absent here; then `IsCircleMember` is false and the numbers are still given.
  const { store, account } = ctx
  const members = membersOf(ctx, circle.ID)
  return {
    ...circle,
    IsCircleMember: members.some(({ InputerID }) => InputerID === account?.ID),
    JoinInNumber: members.length,
    TopicsNumber: store.topics.filter(topic => topic.IsValid && isOf(topic, bindingOf(circle))).length,
    FileUsageUrl: coverOf(store, CIRCLE, circle.ID),
  }
}

/**
 * The same pair finds a circle's topics and is written into new member records, which keeps both
 * sides in step.
 */
const bindingOf = ({ ID }: StoredCircle) => ({ BindTableName: CIRCLE, BindTableID: String(ID) })

const circleOf = ({ store, id }: Context<unknown>) =>
  store.circles.find(({ ID }) => String(ID) === id) ?? fail(404, '话题不存在或已关闭')

/** The posts of the park, of a circle or of a person, newest first. */
export function circlePosts(ctx: Context<unknown>): StoredTopic[] {
  const { query, store, account } = ctx
  const isFollowed = (id: number) =>
    store.follows.some(
      ({ BindTableName, BindTableID, InputerID, IsValid }) =>
        BindTableName === 'SYSAccount' && BindTableID === String(id) && InputerID === account?.ID && IsValid,
    )
  // Fixed values such as `IsUserDelete: false` change nothing unless the query asks for the
  // opposite, and then no post is left. `BindTableValid` is worked out from the circle, so posts
  // of a closed circle can be filtered out. Posts with equal times are ordered by the higher ID
  // first.
  return store.topics
    .filter(topic => topic.BindTableName === CIRCLE)
    .filter(({ ID: TopicID, ParkID, BindTableID, InputerID, IsValid }) =>
      passes(ctx, {
        TopicID,
        ParkID,
        BindTableID,
        InputerID,
        IsValid,
        IsUserDelete: false,
        IsParkAccount: false,
        BindTableValid: store.circles.some(({ ID, IsValid }) => IsValid && String(ID) === BindTableID),
      }),
    )
    .filter(({ InputerID }) => query.text('IsFollow') !== 'true' || isFollowed(InputerID))
    .sort((a, b) => b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
}

/** What a post shows besides its text. */
export function postDetails({ store, account }: Context<unknown>, topic: StoredTopic) {
  const member = store.accounts.find(({ ID }) => ID === topic.InputerID)?.MemberID
  // A company name stored with the post wins, even an empty one, since `??` passes over null and
  // undefined only. Otherwise the author's approved companies in the post's park are joined with
  // commas. `Replies` counts floors above 0, which leaves out the post itself.
  return {
    CompanyName:
      topic.CompanyName ??
      store.certifications
        .filter(({ MemberID, ParkID, IsValid }) => MemberID === member && ParkID === Number(topic.ParkID) && IsValid)
        .map(({ CompanyName }) => CompanyName)
        .join(),
    ImgUrls: store.files
      .filter(file => isOf(file, { BindTableName: 'STDTopic', BindTableID: String(topic.ID) }))
      .map(({ Url }) => Url),
    Replies: store.topicPosts.filter(({ TopicID, Floor, IsValid }) => TopicID === topic.ID && Floor > 0 && IsValid)
      .length,
    IsFollow: store.follows.some(
      ({ BindTableName, BindTableID, InputerID, IsValid }) =>
        BindTableName === 'SYSAccount' &&
        BindTableID === String(topic.InputerID) &&
        InputerID === account?.ID &&
        IsValid === true,
    ),
  }
}

/** The comments of a post, or one of them, each with the answers to it; the post itself is the lowest floor. */
export function commentsOf(ctx: Context<unknown>): (StoredPost & { ChildTopicPost: StoredPost[] })[] {
  const { query, store } = ctx
  // Filtering before comments and answers are separated makes the `IsValid` filter apply to both.
  const posts = store.topicPosts.filter(({ IsValid }) => passes(ctx, { IsValid, IsUserDelete: false }))
  // Only the answers under a comment follow this order; the comments themselves are newest first
  // either way.
  const isNewestFirst = /desc$/i.test(query.text('OrderBy'))
  // Hides the outer `circleOf` inside this function: it leads from a post's ID to the ID of its
  // circle, and gives undefined if the post is gone, which no `circleID` filter matches.
  const circleOf = (id: number) => store.topics.find(({ ID }) => ID === id)?.BindTableID
  return posts
    .filter(({ ReplyID }) => !ReplyID)
    .filter(({ ID, TopicID }) => passes(ctx, { ID, topicID: TopicID, circleID: circleOf(TopicID) }))
    .sort((a, b) => b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID)
    .map(comment => {
      // The answers are a fresh array for each comment, so reversing them in place affects nothing
      // else.
      const answers = posts.filter(({ ReplyID }) => ReplyID === comment.ID).sort((a, b) => a.ID - b.ID)
      return { ...comment, ChildTopicPost: isNewestFirst ? answers.reverse() : answers }
    })
}

const isPersonFollow = ({ BindTableName, FollowType }: StoredFollow) =>
  BindTableName === 'SYSAccount' && FollowType === 2

/** A follow with what people see of both sides. */
function completeFollow({ store, account }: Context<unknown>, follow: StoredFollow) {
  // Asks whether the person making the request follows somebody, which is independent of the two
  // sides of `follow`.
  const isFollowed = (id: number | string) =>
    store.follows.some(
      other =>
        isPersonFollow(other) && other.IsValid && other.BindTableID === String(id) && other.InputerID === account?.ID,
    )
  // Takes text or a number because the followed side is stored as text and the follower as a
  // number. An account that isn't found simply has no picture.
  const person = (id: number | string) => {
    const found = store.accounts.find(({ ID }) => String(ID) === String(id))
    const certify = store.certifications.find(({ MemberID, IsValid }) => MemberID === found?.MemberID && IsValid)
    return { picture: found?.Avatar, company: certify?.CompanyName }
  }
  // `BindTableID` is the person being followed and `InputerID` the one who follows; swapping them
  // would exchange the pictures and companies in the answer.
  const followed = person(follow.BindTableID)
  const follower = person(follow.InputerID)
  return {
    ...follow,
    BindTableImageUrl: followed.picture,
    BindTableCompanyName: followed.company,
    IsFollowBindTable: isFollowed(follow.BindTableID),
    ImageUrl: follower.picture,
    InputerCompanyName: follower.company,
    IsFollowInputer: isFollowed(follow.InputerID),
  }
}

export const circleRoutes = [
  get('Circle/Index/GetPaged', ctx => {
    const { query, store } = ctx
    const joined = query.number('JoinPersonID')
    // `complete` has to run before `passes`, because `IsCircleMember` exists only on the completed
    // circle. A missing or zero `JoinPersonID` skips the membership filter.
    return paged(
      query,
      store.circles
        .filter(({ CircleName }) => CircleName.includes(query.text('key')))
        .filter(({ ID }) => !joined || membersOf(ctx, ID).some(({ InputerID }) => InputerID === joined))
        .map(circle => complete(ctx, circle))
        .filter(({ ParkID, IsValid, IsCircleMember }) => passes(ctx, { ParkID, IsValid, IsCircleMember })),
    )
  }),
  get('Circle/Index/Get/:id', ctx => complete(ctx, circleOf(ctx))),
  get('Circle/Index/Join/:id', ctx => {
    const { ID: InputerID, NickName: ContactName } = requireUser(ctx)
    const { ID } = circleOf(ctx)
    const { store } = ctx
    // Joining again adds no second record, which would raise `JoinInNumber`; the answer is false
    // instead.
    if (membersOf(ctx, ID).some(member => member.InputerID === InputerID)) return false
    store.circleMembers.push({ ID: newID(store), ...bindingOf(circleOf(ctx)), InputerID, ContactName })
    return true
  }),
  get('Circle/Index/Out/:id', ctx => {
    const { ID } = requireUser(ctx)
    const members = membersOf(ctx, circleOf(ctx).ID)
    // Only a record that is both the caller's and of this circle goes, so memberships of other
    // circles stay. Leaving a circle that one never joined also answers true.
    ctx.store.circleMembers = ctx.store.circleMembers.filter(
      entry => entry.InputerID !== ID || !members.includes(entry),
    )
    return true
  }),
  post('Circle/Index/PostViews/:id', ctx => ++circleOf(ctx).Views),

  get('Circle/Index/GetReleventNum', ctx => {
    const { query, store } = ctx
    const person = query.text('InputerID')
    // Follows that have ended count as well, unless the query holds some text for `IsFollowValid`
    // or `IsFanValid`. The number of posts needs no test for the person, because `circlePosts`
    // reads `InputerID` from the same query.
    const follows = store.follows.filter(isPersonFollow)
    return {
      TopicNum: circlePosts(ctx).length,
      CircleNum: store.circles
        .filter(({ ParkID }) => passes(ctx, { ParkID }))
        .filter(({ ID }) => membersOf(ctx, ID).some(({ InputerID }) => String(InputerID) === person)).length,
      FollowNum: follows.filter(
        ({ InputerID, IsValid }) => String(InputerID) === person && (IsValid || !query.text('IsFollowValid')),
      ).length,
      FansNum: follows.filter(
        ({ BindTableID, IsValid }) => BindTableID === person && (IsValid || !query.text('IsFanValid')),
      ).length,
    }
  }),
  get('Circle/Topic/GetFollow', ctx =>
    paged(
      ctx.query,
      ctx.store.follows
        .filter(isPersonFollow)
        .filter(({ InputerID, BindTableID, IsValid }) =>
          passes(ctx, {
            InputerID,
            BindTableID,
            IsValid,
            IsUserDelete: false,
            BindTableName: 'SYSAccount',
            followType: 2,
          }),
        )
        .map(follow => completeFollow(ctx, follow)),
    ),
  ),

  get('Contact/Index/GetContact', ctx =>
    paged(
      ctx.query,
      ctx.store.circleMembers.filter(
        ({ BindTableName, BindTableID }) =>
          BindTableName === ctx.query.text('BindTableName') && ctx.query.list('BindTableIDs').includes(BindTableID),
      ),
    ),
  ),
]
