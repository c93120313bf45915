/*
 * Builds the posts of each park's circles with their comments, pictures, likes and follows, from
 * compact tuples in which people appear by login and posts by place. `rows` gives every post its
 * park and id, and both `POST_PICTURES` and `seedCirclePosts` use it. The topics are made first,
 * then the comments that need their ids, and after them the likes, which look up the comments by
 * text. Accounts are picked for likes and follows by their order in `people`, so that order shapes
 * the result.
 */
import { seedCircles } from './circles'
import { ago } from './dates'
import { seedPeople } from './people'
import type { Picture, StoredFollow, StoredPost, StoredTopic } from './records'

/** `circle`: its place within the park, from 1; 0 is none. `pictures`: the first letters of their drawings. */
type Row = [circle: number, login: string, text: string, likes: number, pictures?: string]

/** Newest first. */
const ROWS: Record<number, Row[]> = {
  1: [
    [1, 'sunianchu', '七点的滨水步道，太阳刚好从两栋楼中间升起来。\n一圈四十分钟，还能赶上第一壶热茶。', 16, 'p l v'],
    [4, 'linzhixia', '食堂二楼新开的窗口今天有葱油拌面，十二点前还不用排队。', 9],
    [2, 'luxingye', 'B座一楼的咖啡机修好了，连喝三杯验证过。', 4, 'l'],
    [3, 'xuwenxi', '求看一眼这版首页：左边是旧的，右边是新的。大家觉得哪边更容易找到“会议室预订”？', 7, 'm c'],
    [1, 'shenshuhe', '下雨天改在连廊拉伸，来了九个人，比晴天还多。', 6],
    [0, 'gunanqiao', '海岬智能装备新厂房今天封顶，谢谢园区一路帮忙。', 12, 'p v l m s t c p v'],
    [1, 'chengyizhou', '步道的路灯从今天起六点半亮，早起的朋友注意脚下，观景桥那段昨夜刚冲洗过，还有点滑。', 8],
    [12, 'hanruotang', '橘座今天在快递柜顶上睡了一个下午，叫不醒。', 15, 'v'],
    [
      2,
      'sunianchu',
      '午休路过，闻到新烘的豆子。\n买了一袋。\n又买了一袋。\n店员说明天还有新的。\n我说明天也来。\n后天也来。\n大后天请假。',
      11,
    ],
    [5, 'zhouyuan', '周四晚上三号场还差两个人，水平不限，自带拍子。', 3],
    [1, 'yeqinghe', '第一次跑完全程，五公里，感谢等我的两位。', 10, 'p'],
    [3, 'linzhixia', '整理了一份需求评审的检查清单，一共十二条，需要的留言。', 13],
    [2, 'jiangyubai', '求推荐：不酸、不苦、不贵。', 5],
    [9, 'sunianchu', '下班路上回头一看，整面湖都亮了。', 18, 'p'],
    [1, 'luxingye', '配速六分半，边跑边聊完了一个需求。', 4],
    [4, 'zhouyuan', '红烧茄子今天偏咸，汤很好。', 2],
    [6, 'staff3', '周五晚上聊聊长列表的性能，C座204，带电脑。', 6, 't c'],
    [1, 'hanruotang', '今天的湖面有薄雾，像没加载完的背景图。', 9, 'v p'],
    [2, 'shenshuhe', '手冲小课堂还有三个名额，周三中午，A座茶水间。', 5],
    [1, 'xuwenxi', '连续打卡第二十一天，据说到今天就算习惯了。', 7],
    [0, 'staff5', '有人在地下二层捡到一把蓝色雨伞吗？伞柄上贴着一只鲸鱼。', 1],
    [3, 'sunianchu', '给C座会展中心的年终展做了一版导视，欢迎路过的朋友挑毛病。', 8, 's t'],
    [1, 'gunanqiao', '明早七点有客户一起跑，欢迎围观，不要太快。', 3],
    [7, 'luxingye', '今晚七点十分，滨湖路往北，还能坐两位。', 2],
    [2, 'linzhixia', '把会议室的胶囊咖啡换成了滤挂，请大家自取，喝完告诉我哪种好。', 9, 'm'],
    [1, 'linzhixia', '水杉林那段铺了新的塑胶，膝盖谢谢园区。', 11, 'p l'],
    [22, 'staff9', '第一天来园区，请问门禁照片在哪里更新？', 1],
    [1, 'jiangyubai', '走完的，不是跑完的，也算打卡吧？', 12],
    [3, 'shenshuhe', '用户说“这个按钮我以为是装饰”，今天的灵感就到这里。', 14],
    [10, 'yeqinghe', '这个月读完的人请举手，我先不举。', 4, 'c'],
    [1, 'chengyizhou', '周六有鸟类观察，步道东段请慢跑轻声。', 5],
    [2, 'chengyizhou', '自带杯减两元，活动到月底。', 3],
    [14, 'hanruotang', '男低音只剩一位了，他说他也想休息。', 6, 's'],
    [1, 'staff1', '新鞋，磨脚，退了两公里。', 2],
    [1, 'staff2', '日出时间六点四十八分，明天见。', 5, 'v'],
    [2, 'gunanqiao', '客户说我们园区的咖啡比他们总部的好，记录一下。', 8],
    [1, 'staff4', '有没有人一起练十公里？目标是春天的半程马拉松。', 4],
    [3, 'staff6', '招一位交互设计师，坐标B座十二层，窗外就是湖。', 3],
    [1, 'sunianchu', '把步道上的每一块里程牌都拍了一遍，一共十六块。', 9, 'p v l'],
    [1, 'zhouyuan', '闹钟响了三次，我赢了一次。', 7],
    [2, 'staff7', '燕麦奶到货。', 1],
    [1, 'luxingye', '热身五分钟，聊天二十分钟，跑步十分钟。', 6],
    [1, 'shenshuhe', '今天遇到一位推着婴儿车慢跑的爸爸，被他超过了。', 10],
    [1, 'xuwenxi', '建群第一天，先占个位置。', 3],
    [4, 'sunianchu', '食堂新开的面档值得一试', 5, 'l'],
  ],
  2: [
    [1, 'sunianchu', '北门的红叶到了最好看的三天。', 8, 'v'],
    [1, 'yeqinghe', '山路第二个弯道有落石，已经请人清理，今天先走西线。', 5],
    [2, 'yeqinghe', '电镜下周二维护，要做样的请提前。', 3, 'c'],
    [3, 'sunianchu', '谷口小店的桂花拿铁只卖到周末。', 6],
    [5, 'yeqinghe', '今晚无云，九点看木星。', 9, 'v'],
    [1, 'sunianchu', '两小时往返，遇到三只松鼠和一位迷路的外卖员。', 7],
    [6, 'sunianchu', '末班车提前十分钟，别问我怎么知道的。', 4],
    [0, 'yeqinghe', '研究院的样品库开放预约了。', 2],
    [11, 'sunianchu', '第四十二种：红嘴蓝鹊。', 6, 'v'],
    [1, 'yeqinghe', '雨后石阶很滑，带上手杖。', 3],
    [3, 'yeqinghe', '第二杯半价，差一个人。', 1],
    [12, 'sunianchu', '鼓手找到了，现在缺贝斯。', 5],
  ],
}

const DRAWINGS: Record<string, string> = {
  p: 'park',
  v: 'valley',
  l: 'room-lounge',
  m: 'room-meeting',
  c: 'room-classroom',
  s: 'room-stage',
  t: 'room-talk',
}

/** The first comment is the newest. `post`: its place in the first park. */
const COMMENTS: [
  post: number,
  login: string,
  minutes: number,
  text: string,
  likes: number,
  replies?: [string, string][],
][] = [
  [
    0,
    'shenshuhe',
    3,
    '明天我也去！从A座东门出发，是往水杉林那边绕，还是直接上观景桥？',
    6,
    [
      ['sunianchu', '先过水杉林再上桥，风景最好'],
      ['luxingye', '算我一个，七点东门见'],
    ],
  ],
  [0, 'linzhixia', 6, '第二张的倒影太好看了，已经设成电脑桌面。', 2],
  [0, 'chengyizhou', 8, '步道的路灯这周改到六点半亮，早起的朋友注意脚下。', 3],
  [1, 'zhouyuan', 20, '已经在排队了。', 1],
  [
    3,
    'shenshuhe',
    60,
    '右边。左边我找了十秒。',
    4,
    [
      ['xuwenxi', '谢谢，记下了：十秒'],
      ['linzhixia', '右边 +1'],
      ['luxingye', '右边，但字可以再大一点'],
      ['staff2', '左边更像以前，习惯了'],
    ],
  ],
  [10, 'luxingye', 300, '下次带你跑六公里。', 2],
  [21, 'linzhixia', 600, '箭头再粗一点，老远就能看见。', 3],
  [25, 'hanruotang', 2000, '膝盖也谢谢你。', 1],
  [33, 'jiangyubai', 2000, '同款，第三次就不磨了。', 1],
]

const CIRCLE = 'STDCircle'
const people = new Map(seedPeople().accounts.map(account => [account.LoginName, account]))
const authorOf = (login: string) => {
  const { ID, NickName } = people.get(login)!
  return { InputerID: ID, Inputer: NickName }
}

/**
 * Ids fall as the place grows, so newer posts have higher ones: 945 down to 901 in the first park
 * and 1945 down to 1934 in the second.
 */
const rows = Object.entries(ROWS).flatMap(([park, posts]) =>
  posts.map((row, place) => ({ row, place, ParkID: Number(park), ID: Number(park) * 1000 - 55 - place })),
)

/**
 * The letters 'p l v' on post 945 give `park.svg`, `room-lounge.svg` and `valley.svg`, in that
 * order. A letter may come twice, but each must be a key of `DRAWINGS`.
 */
export const POST_PICTURES = rows.flatMap(({ ID, row: [, , , , pictures = ''] }) =>
  Array.from(pictures.replaceAll(' ', ''), (letter): Picture => [`${DRAWINGS[letter]}.svg`, 'STDTopic', ID, '']),
)

/**
 * Grows faster with each place: place 0 is 12 minutes old, place 1 is 28 and place 44 is 17,744, a
 * little over twelve days. Comments give their own minutes, which must stay below those of their
 * post.
 */
const minutesOf = (place: number) => 12 + place * place * 9 + place * 7

export function seedCirclePosts() {
  const { circles } = seedCircles()
  const topics = rows.map(({ row: [circle, login, text], place, ParkID, ID }): StoredTopic => {
    // A circle's place is read from the last two digits of its id. If no circle matches, the post
    // gets an empty binding and no circle name.
    const bound = circles.find(entry => entry.ParkID === ParkID && entry.ID % 100 === circle)
    return {
      ID,
      ParkID,
      BindTableName: CIRCLE,
      BindTableID: bound ? String(bound.ID) : '',
      BindTableValue: bound?.CircleName,
      Title: '',
      ContentHTML: text.replaceAll('\n', '<br>'),
      ...authorOf(login),
      InputTime: ago(minutesOf(place)),
      IsValid: true,
      IsEvaluate: false,
    }
  })
  const topicPosts = seedPostComments(topics)
  return { topics, topicPosts, follows: [...seedLikes(topicPosts), ...seedFollows()] }
}

/** The server keeps the post itself among its comments, as the lowest floor. */
function seedPostComments(topics: StoredTopic[]): StoredPost[] {
  // Starts again on each call, so the same data gets the same ids: 41,001 for the first post
  // itself, 41,002 for its newest comment, 41,003 and 41,004 for the two replies.
  let lastID = 41_000
  const write = (topic: StoredTopic, Floor: number, text: string, login: string, minutes: number): StoredPost => ({
    ID: ++lastID,
    TopicID: topic.ID,
    BindTableName: CIRCLE,
    BindTableID: topic.BindTableID,
    Floor,
    Title: text,
    ContentHTML: text,
    ...authorOf(login),
    InputTime: ago(minutes),
    IsValid: true,
    IsAuthorReply: false,
  })
  // `place` runs on over both parks, but the first park leads with 45 posts, so the places in
  // `COMMENTS`, which end at 33, fall within it.
  return topics.flatMap((topic, place) => {
    // The login and the minutes passed here don't last: the topic's own author and time replace
    // them, here and in the returned object.
    const self = { ...write(topic, 0, topic.ContentHTML, 'linzhixia', 0), InputerID: topic.InputerID }
    const comments = COMMENTS.filter(([post]) => post === place).flatMap(
      ([, login, minutes, text, , replies = []], i) => {
        const comment = write(topic, i + 1, text, login, minutes)
        // Each reply is one minute newer than the one before: to a comment of 3 minutes ago they
        // come 2 and 1 minutes ago. A comment's minutes must therefore exceed the number of its
        // replies.
        return [
          comment,
          ...replies.map(([login, text], n) => ({
            ...write(topic, i + 1, text, login, minutes - 1 - n),
            ReplyID: comment.ID,
            BindTableID: String(comment.ID),
          })),
        ]
      },
    )
    return [{ ...self, Inputer: topic.Inputer, InputTime: topic.InputTime }, ...comments]
  })
}

function seedLikes(posts: StoredPost[]): StoredFollow[] {
  const accounts = [...people.values()]
  // The last `count` accounts do the liking, so one person likes a thing once. The count must be
  // at least 1, because `slice(-0)` returns the whole list; a count above the number of accounts
  // is cut to that number.
  const likes = (BindTableName: string, id: number | undefined, count: number) =>
    accounts
      .slice(-count)
      .map(({ ID: InputerID }) => ({ ...FOLLOW, BindTableName, BindTableID: String(id), InputerID, FollowType: 3 }))
  // A comment is found by its exact text, which must differ from every other post, comment and
  // reply, or the likes go to the first match.
  return [
    ...rows.flatMap(({ ID, row: [, , , count] }) => likes('STDTopic', ID, count)),
    ...COMMENTS.flatMap(([, , , text, count]) =>
      likes('STDTopicPost', posts.find(({ ContentHTML }) => ContentHTML === text)?.ID, count),
    ),
  ].map((like, i) => ({ ...like, ID: 50_001 + i }))
}

const FOLLOW = { InputTime: ago(30), Title: '', BindTableValue: '' }

/** Nearly everybody follows 苏念初; the first person follows and is followed by more than one page of people. */
function seedFollows(): StoredFollow[] {
  const accounts = [...people.values()]
  const popular = people.get('sunianchu')!
  const [first] = accounts
  // By place in the list: from 4 on a person follows the popular one, from 6 on the first person
  // follows them, and a place not divisible by 3 follows the first person. Unless it is the
  // popular account, place 7 gives all three pairs and place 6 two; place 3 gives none.
  const pairs = accounts.flatMap((person, i) => [
    ...(i > 3 && person !== popular ? [[person, popular] as const] : []),
    ...(i > 5 && first ? [[first, person] as const] : []),
    ...(i % 3 && first ? [[person, first] as const] : []),
  ])
  // The bound table and value describe the person followed, the input fields the follower. Ids
  // start at 60,001, apart from the likes in the same list, which count from 50,001.
  return pairs.map(([follower, { ID, NickName }], i) => ({
    ...FOLLOW,
    ID: 60_001 + i,
    BindTableName: 'SYSAccount',
    BindTableID: String(ID),
    BindTableValue: NickName,
    FollowType: 2,
    InputerID: follower.ID,
    Inputer: follower.NickName,
    InputTime: ago(600 + i * 50),
    IsValid: true,
  }))
}
