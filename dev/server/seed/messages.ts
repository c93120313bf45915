/*
 * Expands the compact tuples of ROWS into the nested message records of the sample inbox. Some
 * rows are written by hand and the rest are a generated weekly series. seedMessages walks them in
 * order, numbers the deliveries by position and lets ago turn the minutes of each row into its
 * time.
 */
import { ago, DAY } from './dates'
import { Scene } from './scenes'

export interface StoredMessage {
  accountID: number
  ParkID?: number
  Delivery: { ID: number; IsRead: boolean }
  Message: {
    SceneID: number
    NotificationType: number
    Subject: string
    SendTime: string
    InputTime: string
    BindTableName?: string
    BindTableID?: number
    ExternalUrl?: string
  }
  Content: { Summary: string }
}

/**
 * The minutes go to ago unchanged, so multiples of DAY have to be in the same unit as the plain
 * figures.
 */
type Row = [
  accountID: number,
  scene: number,
  minutes: number,
  isRead: boolean,
  subject: string,
  text: string,
  /** Table, id and address of what the message is about. */
  about?: [table: string, id?: number, address?: string],
]

const { SERVICE, PARK, INTERACTION } = Scene

/**
 * A row's place decides its delivery id, so inserting one in the middle shifts the ids of all rows
 * after it.
 */
const ROWS: Row[] = [
  [
    1001,
    SERVICE,
    20,
    false,
    '您的物业报修已维修完成',
    '<p>报修单“空调 出风口持续滴水, 有异响”已处理，请您确认并评价。</p>',
    ['KXWorkOrder', 9102, ':ticket_gdgl/slider?ID=9102'],
  ],
  [
    1001,
    SERVICE,
    3 * DAY,
    true,
    '企业认证审核通过',
    '<p>您已是“青屿澄衡数字科技（集团）股份有限公司”的管理员。</p>',
    ['STDMemberCertify', 4001],
  ],
  [
    1001,
    PARK,
    90,
    false,
    '园区二期地库将于本周六停水检修',
    '<p>检修时间为周六 22:00 至次日 6:00，请提前储水。</p>',
    ['STDArticle', 701, ':article/slider?ID=701'],
  ],
  [1001, PARK, DAY, false, '邀请您聊聊园区的夜间照明', '<p>只有一个问题，大约需要一分钟。</p>', ['STDSurvey', 42]],
  [
    1001,
    PARK,
    2 * DAY,
    true,
    '青屿湾冬季产业沙龙报名中',
    '<p>AI 如何走进车间？三位制造企业负责人现场分享。</p>',
    ['STDActivity', 1],
  ],
  [
    1001,
    PARK,
    6 * DAY,
    true,
    '感谢您参与班车满意度调查',
    '<p>您的回答已收到，点此查看。</p>',
    ['STDSurveyAnswer', 4301],
  ],
  [
    1001,
    INTERACTION,
    2 * DAY,
    true,
    '屿安关注了您',
    '<p>去看看 TA 的主页吧。</p>',
    ['STDFollow', 1002, ':user/slider?ID=1002'],
  ],
  [
    1002,
    PARK,
    90,
    false,
    '园区二期地库将于本周六停水检修',
    '<p>检修时间为周六 22:00 至次日 6:00，请提前储水。</p>',
    ['STDArticle', 701, ':article/slider?ID=701'],
  ],
  [
    1006,
    SERVICE,
    5 * DAY,
    false,
    '您的企业认证被退回',
    '<p>证明材料不清晰，请重新上传工牌或在职证明</p>',
    ['STDMemberCertify', 4005],
  ],
  // So many that the list has a second page.
  ...Array.from({ length: 18 }, (_, i): Row => {
    // The series runs back in time: i = 0 is week 46, 8 days old, and i = 17 is week 29, 127 days
    // old. The three newest are unread.
    const week = 46 - i
    return [
      1006,
      SERVICE,
      (8 + 7 * i) * DAY,
      i > 2,
      `第 ${week} 周班车时刻提醒`,
      `<p>早班 7:40、8:10 从滨湖路站发车，晚班 18:20、19:00 从 A 座返回。</p>`,
      ['STDArticle', 702, ':article/slider?ID=702'],
    ]
  }),
]

export const seedMessages = () => ({
  messages: ROWS.map(([accountID, SceneID, minutes, IsRead, Subject, Summary, about = ['']], i): StoredMessage => {
    // For a row without about, the default tuple has one element, so the id and the address are
    // undefined.
    const [BindTableName, BindTableID, ExternalUrl] = about
    // Taken once, so that SendTime and InputTime can't differ.
    const at = ago(minutes)
    return {
      accountID,
      ParkID: 1,
      Delivery: { ID: 9001 + i, IsRead },
      Message: {
        SceneID,
        NotificationType: 1,
        Subject,
        SendTime: at,
        InputTime: at,
        BindTableName,
        BindTableID,
        ExternalUrl,
      },
      Content: { Summary },
    }
  }),
})
