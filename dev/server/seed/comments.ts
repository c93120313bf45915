/*
 * Builds the comments on articles with their replies and likes, and joins them with the topics,
 * posts and follows that seedCirclePosts supplies. Each comment becomes a topic, and its text is
 * stored again as the first post of that topic. Likes and favourites share one list, which starts
 * as the result of seedFavorites and grows while the topics are mapped.
 */
import { seedCirclePosts } from './circlePosts'
import { ago, DAY } from './dates'
import { seedFavorites } from './favorites'
import { seedPeople } from './people'
import type { StoredFollow, StoredPost, StoredTopic } from './records'

type Reply = [login: string, minutes: number, text: string, isAuthor?: true]
type Comment = [article: number, login: string, minutes: number, text: string, likes: number, replies?: Reply[]]

const COMMENTS: Comment[] = [
  [
    501,
    'shenshuhe',
    24,
    '一个账号走遍门禁和食堂，这个真的方便！希望会议室预订也能显示空调是否已经打开，夏天太需要了。',
    6,
    [
      ['chengyizhou', 18, '建议收到，二期会接入空调状态。', true],
      ['luxingye', 12, '同求，再加一个投影仪状态就完美了'],
      ['shenshuhe', 9, '感谢回复，期待二期！'],
      ['hanruotang', 5, '生产区那边什么时候能用上呢？'],
    ],
  ],
  [501, 'luxingye', 3 * 60, '恭喜青屿湾🎉', 2],
  [
    501,
    'hanruotang',
    7 * 60,
    '停车场入口的识别速度比以前快多了，早上八点半再也不用排到滨湖路上。不过出口右转的那块指示牌被树挡住了，晚上第一次来的客户经常错过，能不能请物业修剪一下，或者换一个发光的牌子？另外地下二层靠近 C 座的灯有几盏不亮。',
    11,
    [['chengyizhou', 6 * 60, '已转物业工程部，今天安排修剪和更换灯具。', true]],
  ],
  [
    502,
    'gunanqiao',
    5 * 60,
    '节后首日班车是正常时刻表吗？',
    1,
    [['chengyizhou', 4 * 60, '是的，按工作日时刻表运行。', true]],
  ],
  [503, 'sunianchu', DAY + 90, '路过看了现场演示，避障真的很稳。', 4],
  [505, 'jiangyubai', 4 * DAY, '共读会需要提前报名吗？', 0],
]

/** What somebody has said of an application that is finished. */
const APPLICATION_EVALUATION: StoredTopic = {
  ID: 30_101,
  BindTableName: 'KXWorkOrder',
  BindTableID: '9103',
  Title: '响应及时，对接会上认识了两家投资机构。',
  ContentHTML: '响应及时，对接会上认识了两家投资机构。',
  Inputer: '知夏',
  InputerID: 1001,
  InputTime: ago(7 * DAY),
  IsValid: true,
  IsEvaluate: true,
  RateScore: 5,
}

export function seedComments() {
  const { accounts } = seedPeople()
  // Each login in the tables must belong to an account: the lookup is asserted, so an unknown one
  // throws here.
  const authorOf = (login: string) => {
    const { ID, NickName } = accounts.find(({ LoginName }) => LoginName === login)!
    return { InputerID: ID, Inputer: NickName }
  }
  let lastPost = 31_000
  const topicPosts: StoredPost[] = []
  const follows = seedFavorites()
  const topics = COMMENTS.map(([article, login, minutes, text, likes, replies = []], i): StoredTopic => {
    const ID = 30_001 + i
    const posts: Reply[] = [[login, minutes, text], ...replies]
    // Floor 0 is the comment itself, and replies count from 1. Post IDs run on across topics: the
    // first topic takes 31001 to 31005 for its text and four replies, the second starts at 31006.
    posts.forEach(([author, minutes, text, IsAuthorReply = false], Floor) => {
      const texts = { Title: text, ContentHTML: text, InputTime: ago(minutes), IsValid: true }
      topicPosts.push({ ID: ++lastPost, TopicID: ID, Floor, ...authorOf(author), ...texts, IsAuthorReply })
    })
    // The likes come from the last accounts in the list. With no likes, slice(-0) would return
    // everybody, so the number of accounts is used instead, which gives an empty slice.
    for (const account of accounts.slice(-likes || accounts.length)) {
      // The length is read before the push, so it is the index of the new record. Seven favourites
      // come first, so the first like gets 32008.
      follows.push(like('STDTopic', ID, account.ID, follows.length))
    }
    return {
      ID,
      BindTableName: 'STDArticle',
      BindTableID: String(article),
      Title: text.slice(0, 50),
      ContentHTML: text,
      ...authorOf(login),
      InputTime: ago(minutes),
      IsValid: true,
      IsEvaluate: false,
    }
  })
  for (const account of accounts.slice(-14)) follows.push(like('STDArticle', 501, account.ID, follows.length, 20))
  const circle = seedCirclePosts()
  return {
    topics: [...topics, APPLICATION_EVALUATION, ...circle.topics],
    topicPosts: [...topicPosts, ...circle.topicPosts],
    follows: [...follows, ...circle.follows],
    browses: [] as { accountID: number; table: string; id: string }[],
  }
}

function like(table: string, id: number, InputerID: number, index: number, FollowType = 3): StoredFollow {
  return {
    ID: 32_001 + index,
    BindTableName: table,
    BindTableID: String(id),
    FollowType,
    InputerID,
    InputTime: ago(60),
    Title: '',
    BindTableValue: '',
  }
}
