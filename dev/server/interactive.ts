/*
 * Keeps comments, circle posts, replies, follows, likes, reports and browsing notes in the store
 * and serves them. Topics and follows are tied to their target by a table name and an id, so the
 * same code works for many kinds of target. A new topic is stored together with a post of floor 0
 * that holds the same text, and replies are numbered upwards from it. Lists are filtered, sorted
 * and completed with likes and pictures when they are read, so nothing derived is stored. Who
 * wrote something and when comes from `sign`, not from the request.
 */
import type { Id } from '../../src/corekit'
import { CIRCLE, circlePosts, commentsOf, passes, postDetails } from './circle'
import { paged } from './core/paged'
import { type Context, del, fail, get, post, put, requireUser } from './core/route'
import { deliver, Scene } from './deliver'
import { noteEvaluation } from './orderSteps'
import { now } from './seed/dates'
import type { StoredPost, StoredTopic } from './seed/records'
import type { StoredFollow } from './seed/records'
import { newID } from './seed/session'
import { noteWorkOrderEvaluation } from './workOrder'

const FAVORITE = 1
const LIKE = 3

interface Binding {
  BindTableName?: string
  BindTableID?: number | string
}

interface SentText extends Binding {
  Title?: string
  ContentHTML?: string
  Inputer?: string | null
  IsEvaluate?: boolean
}

const bindingOf = ({ query }: Context<unknown>) => ({
  BindTableName: query.text('BindTableName'),
  BindTableID: query.text('BindTableID'),
})

/**
 * The id is compared as text, so a request may send 12 or '12', but the record itself must hold
 * '12'. Whatever stores a binding has to convert the id first.
 */
export const isBound = (record: StoredFollow | StoredTopic, { BindTableName, BindTableID }: Binding) =>
  record.BindTableName === BindTableName && record.BindTableID === String(BindTableID)

/** A comment or reply with its author's picture and its likes, as the asking person sees them. */
function complete<Entry extends StoredTopic | StoredPost>({ store, account }: Context<unknown>, entry: Entry) {
  // The presence of `TopicID` tells a reply from a topic. Likes are bound by table as well as id,
  // so the wrong table name here would lose an entry's likes.
  const BindTableName = 'TopicID' in entry ? 'STDTopicPost' : 'STDTopic'
  const likes = store.follows.filter(
    follow => follow.FollowType === LIKE && isBound(follow, { BindTableName, BindTableID: entry.ID }),
  )
  return {
    ...entry,
    ImgUrl: store.accounts.find(({ ID }) => ID === entry.InputerID)?.Avatar,
    IsPraise: likes.some(({ InputerID }) => InputerID === account?.ID),
    PraisePoints: likes.length,
  }
}

/**
 * Times are compared as text. Entries with the same time are ordered by the higher ID, so that
 * paging doesn't depend on the order of storage.
 */
const newestFirst = (a: { InputTime: string; ID: number }, b: { InputTime: string; ID: number }) =>
  b.InputTime.localeCompare(a.InputTime) || b.ID - a.ID

function topicsOf(ctx: Context<unknown>) {
  // An empty value switches this filter off; otherwise it has to read exactly like the stored flag
  // as text, such as 'true'.
  const valid = ctx.query.text('IsValid')
  return ctx.store.topics
    .filter(topic => isBound(topic, bindingOf(ctx)) && (!valid || String(topic.IsValid) === valid))
    .sort(newestFirst)
}

/** A post of a circle as lists and its own page show it. */
const completePost = (ctx: Context<unknown>, topic: StoredTopic) => ({
  ...complete(ctx, topic),
  ...postDetails(ctx, topic),
})

/**
 * `filter` makes a new array, so the sorting in place leaves the order of the store alone.
 */
const postsOf = ({ store }: Context<unknown>, topicID: number) =>
  store.topicPosts.filter(({ TopicID }) => TopicID === topicID).sort(newestFirst)

/** What the server notes with everything that somebody writes. */
function sign(ctx: Context<unknown>) {
  // Callers spread this last, so that an ID, author or time sent in the body is overwritten. Each
  // call draws a new ID, which is why one result must not be used for two records.
  return { ID: newID(ctx.store), InputerID: requireUser(ctx).ID, InputTime: now(), IsValid: true }
}

/**
 * A title or a text is enough, but not neither. Absent fields become empty strings, and an absent
 * `Inputer` becomes null.
 */
function textsOf({ ContentHTML = '', Title = '', Inputer = null }: SentText) {
  if (!ContentHTML && !Title) fail(400, '内容不能为空')
  return { ContentHTML, Title, Inputer }
}

/** Tells the author of a comment that somebody has answered it. What stands beneath a post answers the post alone. */
function tellAuthor(ctx: Context<unknown>, topic: StoredTopic, replyID: unknown, text: string) {
  const { ID, NickName } = requireUser(ctx)
  const { store } = ctx
  const { BindTableName: table, BindTableID: id, ParkID } = topic
  // Beneath a circle's post the answered comment is the reply with this ID. Without a `ReplyID`
  // the number is NaN, which equals no ID, so an answer to the post itself tells nobody. Elsewhere
  // the topic is the comment. Answering oneself sends nothing either.
  const comment = table === CIRCLE ? store.topicPosts.find(post => post.ID === Number(replyID)) : topic
  if (!comment || comment.InputerID === ID) return
  deliver(store, {
    to: comment.InputerID,
    scene: Scene.INTERACTION,
    ParkID: ParkID as Id | undefined,
    subject: `${NickName}回复了您的评论`,
    text,
    table: 'STDTopicPost',
    id: topic.ID,
    address: `:topic/slider?ID=${topic.ID}&TopicBindTable=${table}&TopicBindTableID=${id}`,
  })
}

/** Everybody deletes only what is their own. */
function remove(ctx: Context<unknown>, entries: (StoredTopic | StoredPost)[]) {
  // The entry is cut out of the array that is passed in, so callers must hand over the store's own
  // array and not a filtered copy. Existence and ownership are both checked before the cut.
  const index = entries.findIndex(({ ID }) => String(ID) === ctx.id)
  const entry = entries[index] ?? fail(404, '内容不存在或已被删除')
  if (entry.InputerID !== requireUser(ctx).ID) fail(403, '只能删除自己发表的内容')
  entries.splice(index, 1)
  return entry
}

/** Of the asking person; without a kind it is the favourite. */
function followOf(
  ctx: Context<unknown>,
  type = ctx.query.number('FollowType') ?? FAVORITE,
  binding: Binding = bindingOf(ctx),
) {
  // Gives a position, not a record, because `UnFollow` needs it for cutting. Without a match it is
  // -1, and `follows[-1]` is undefined, so the other callers can index with it directly.
  const { store, account } = ctx
  return store.follows.findIndex(
    follow => follow.InputerID === account?.ID && follow.FollowType === type && isBound(follow, binding),
  )
}

/** Whether the asking person follows, likes or keeps it. */
const isFollow = (ctx: Context<unknown>) => {
  const follow = ctx.store.follows[followOf(ctx)]
  // A record without the flag still counts as followed; only an explicit false, as `UnFollowValid`
  // sets it, ends it.
  return follow !== undefined && follow.IsValid !== false
}

function tellFollowed(ctx: Context<unknown>) {
  const { ID, NickName } = requireUser(ctx)
  const { BindTableName, BindTableID } = bindingOf(ctx)
  // Only for an account is the bound id that of a person who can be told.
  if (BindTableName !== 'SYSAccount') return
  deliver(ctx.store, {
    to: Number(BindTableID),
    scene: Scene.INTERACTION,
    subject: `${NickName}关注了您`,
    text: '<p>去看看 TA 的主页吧。</p>',
    table: 'STDFollow',
    id: ID,
    address: `:user/slider?ID=${ID}`,
  })
}

/**
 * The owner is named by the query and not taken from the session, so the count and the list also
 * work for somebody else's page.
 */
const favoritesOf = ({ store, query }: Context<unknown>) =>
  store.follows.filter(
    ({ FollowType, InputerID }) => FollowType === FAVORITE && InputerID === query.number('InputerId'),
  )

export const interactiveRoutes = [
  get('Interactive/Topic/GetPaged', ctx =>
    paged(
      ctx.query,
      ctx.query.text('BindTableName') === CIRCLE
        ? circlePosts(ctx).map(topic => completePost(ctx, topic))
        : topicsOf(ctx).map(topic => complete(ctx, topic)),
    ),
  ),
  get('Circle/Topic/GetPaged', ctx =>
    paged(
      ctx.query,
      circlePosts(ctx).map(topic => completePost(ctx, topic)),
    ),
  ),
  get('Interactive/Topic/Get/:id', ctx =>
    completePost(ctx, ctx.store.topics.find(({ ID }) => String(ID) === ctx.id) ?? fail(404, '动态不存在或已被删除')),
  ),
  get('Interactive/Topic/GetAllTopicPage', ctx =>
    paged(
      ctx.query,
      topicsOf(ctx).map(topic => ({
        ...complete(ctx, topic),
        TopicPosts: postsOf(ctx, topic.ID).filter(({ Floor }) => Floor > 0),
      })),
    ),
  ),
  post<SentText>('Interactive/Topic/Post', ctx => {
    const { body, store } = ctx
    const texts = textsOf(body)
    const { BindTableName, BindTableID = '', IsEvaluate = false } = body
    // Posts may belong to no circle.
    if (!BindTableName || !(BindTableID || BindTableName === CIRCLE)) return fail(400, '缺少评论的对象')
    // Stored as text, since `isBound` compares with a string: 12 from the body becomes '12'.
    const binding = { BindTableName, BindTableID: String(BindTableID) }
    // The order of the spreads matters: the raw body comes first, the checked texts and binding
    // replace its values, and the signature has the last word.
    const topic = { ...body, ...texts, ...binding, IsEvaluate, ...sign(ctx) }
    store.topics.push(topic)
    if (IsEvaluate) {
      noteEvaluation(store, topic)
      noteWorkOrderEvaluation(store, topic)
    }
    // The topic's own text becomes floor 0. The reply route takes the highest floor plus one, so
    // this entry makes the first reply floor 1; GetAllTopicPage leaves it out again by asking for
    // floors above 0. The second `sign` gives it an ID different from the topic's.
    store.topicPosts.push({ ...texts, TopicID: topic.ID, Floor: 0, IsAuthorReply: false, ...sign(ctx) })
    return topic
  }),
  del('Interactive/Topic/Delete/:id', ctx => {
    // This has to come first: it fails for a missing or foreign topic before any of the replies
    // are dropped.
    const { ID } = remove(ctx, ctx.store.topics)
    ctx.store.topicPosts = ctx.store.topicPosts.filter(({ TopicID }) => TopicID !== ID)
    return true
  }),

  get('Interactive/TopicPost/GetPaged', ctx =>
    paged(
      ctx.query,
      postsOf(ctx, ctx.query.number('TopicID') ?? 0).map(reply => complete(ctx, reply)),
    ),
  ),
  get('Interactive/TopicPost/GetPagedWithChild', ctx =>
    paged(
      ctx.query,
      commentsOf(ctx).map(({ ChildTopicPost, ...comment }) => ({
        ...complete(ctx, comment),
        ChildTopicPost: ChildTopicPost.map(reply => complete(ctx, reply)),
      })),
    ),
  ),
  post<SentText & { TopicID?: number | string; ReplyID?: unknown; ReplyPerson?: string; currentUser?: unknown }>(
    'Interactive/TopicPost/Post',
    ctx => {
      // The account that comes with an answer is for nobody else.
      const {
        body: { currentUser: _, ...body },
        store,
      } = ctx
      const topic = store.topics.find(({ ID }) => ID === Number(body.TopicID))
      if (!topic) return fail(404, '评论不存在或已被删除')
      const TopicID = topic.ID
      // One above the highest floor: with 0, 1 and 2 present the reply gets 3. If floor 2 is
      // deleted beforehand, the next reply is given 2 again. At least one post must exist, as the
      // maximum of nothing is -Infinity.
      const Floor = Math.max(...postsOf(ctx, TopicID).map(({ Floor }) => Floor)) + 1
      // `ReplyPerson` serves as the `Inputer` unless the body has an `Inputer` of its own, which
      // is spread over it.
      const texts = textsOf({ Inputer: body.ReplyPerson, ...body })
      store.topicPosts.push({ ...body, ...texts, TopicID, Floor, IsAuthorReply: false, ...sign(ctx) })
      tellAuthor(ctx, topic, body.ReplyID, texts.ContentHTML)
      return true
    },
  ),
  del('Interactive/TopicPost/Delete/:id', ctx => {
    const { ID } = remove(ctx, ctx.store.topicPosts)
    // Entries whose `ReplyID` is this ID go as well, one level deep.
    ctx.store.topicPosts = ctx.store.topicPosts.filter(({ ReplyID }) => ReplyID !== ID)
    return true
  }),
  post<Binding>('Interactive/Tipoff/Post', ctx => {
    const { ID } = requireUser(ctx)
    // Both ids are compared as text, and only topics are searched, whatever table the report
    // names.
    if (!ctx.store.topics.some(topic => String(topic.ID) === String(ctx.body.BindTableID)))
      fail(400, '举报的动态不存在')
    const tipoff = { ...ctx.body, ID: newID(ctx.store), InputerID: ID }
    ctx.store.tipoffs.push(tipoff)
    return tipoff.ID
  }),

  get('Interactive/Follow/IsFollow', isFollow),
  get('Interactive/Follow/Follow', ctx => {
    const { ID: InputerID, NickName: Inputer } = requireUser(ctx)
    const { query, store } = ctx
    // Looked up before anything is written, as three cases depend on it. Without a record the
    // target is told and one is added. With an ended one the target is told again and the record
    // revived. With a valid one nobody is told and nothing changes.
    const earlier = store.follows[followOf(ctx)]
    if (!earlier?.IsValid) tellFollowed(ctx)
    if (earlier) return (earlier.IsValid = true)
    store.follows.push({
      ...bindingOf(ctx),
      ID: newID(store),
      FollowType: query.number('followType') ?? FAVORITE,
      InputerID,
      Inputer,
      InputTime: now(),
      Title: query.text('Title'),
      BindTableValue: query.text('BindTableValue'),
      IsValid: true,
    })
    return true
  }),
  get('Interactive/Follow/UnFollow', ctx => {
    requireUser(ctx)
    const index = followOf(ctx)
    // The check for -1 is essential: `splice(-1, 1)` would cut off the last follow in the store,
    // whoever it belongs to. Unlike `UnFollowValid`, this leaves no record to revive.
    return index >= 0 && ctx.store.follows.splice(index, 1).length > 0
  }),
  /** Ends a follow and keeps its record. */
  put<Binding & { followType?: number }>('Interactive/Follow/UnFollowValid', ctx => {
    requireUser(ctx)
    // Kind and binding come from the body here. An absent `followType` is undefined, so the
    // default of `followOf` applies and the query or the favourite decides.
    const follow = ctx.store.follows[followOf(ctx, ctx.body.followType, ctx.body)]
    // False tells that there was nothing to end, as on a second call.
    if (!follow?.IsValid) return false
    follow.IsValid = false
    return true
  }),
  get('Interactive/Follow/GetCount', ctx => {
    const type = ctx.query.number('followType') ?? FAVORITE
    return ctx.store.follows.filter(follow => follow.FollowType === type && isBound(follow, bindingOf(ctx))).length
  }),
  get('Interactive/Follow/GetPaged', ctx => {
    const type = ctx.query.number('FollowType') ?? FAVORITE
    return paged(
      ctx.query,
      ctx.store.follows
        .filter(follow => follow.FollowType === type && isBound(follow, bindingOf(ctx)))
        .filter(({ InputerID }) => passes(ctx, { InputerID })),
    )
  }),

  get('Global/Index/GetUserFollowCount', ctx => favoritesOf(ctx).length),
  get('Global/Index/GetUserFollow', ctx => {
    const { query } = ctx
    const table = query.text('BindTableName')
    const rows = favoritesOf(ctx)
      .filter(({ BindTableName, Title }) => (!table || BindTableName === table) && Title.includes(query.text('Key')))
      .sort(newestFirst)
    return paged(
      query,
      rows.map(follow => ({ follow })),
    )
  }),

  post<Binding>('Global/Index/PostBrowse', ({ account, body, store }) => {
    // Browsing without an account is no error; it just isn't noted.
    if (!account) return false
    store.browses.push({ accountID: account.ID, table: String(body.BindTableName), id: String(body.BindTableID) })
    return true
  }),
  post<{ BindTableName?: string; BindTableIDs?: (number | string)[] }>('Global/Index/GetBrowses', ctx => {
    const { account, body, store } = ctx
    // Browsing notes hold ids as text, so the asked ones are converted for the comparison and the
    // found ones back to numbers: 12 is sought as '12' and returned as 12. Notes aren't merged, so
    // something opened twice is returned twice.
    const ids = (body.BindTableIDs ?? []).map(String)
    return store.browses
      .filter(({ accountID, table, id }) => {
        return accountID === account?.ID && table === body.BindTableName && ids.includes(id)
      })
      .map(({ id }) => ({ BindTableID: Number(id) }))
  }),
]
