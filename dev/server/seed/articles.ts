/*
 * Turns short rows of headlines and notices into stored articles and the pictures that go with
 * them. `ROWS` joins each row with its park, its catalogue and an id worked out from its place;
 * `seedArticles` and `ARTICLE_PICTURES` both read that list, so an article and its pictures agree
 * on the id. A placeholder in an article's HTML gives way to the address of its first picture,
 * which needs the id and so can't be written in the row.
 */
import { moment } from './dates'
import type { Picture } from './records'

export interface StoredArticle {
  ID: number
  ParkID: number
  CatalogueID: number
  CatalogueCode: string
  CatalogueName: string
  Title: string
  PublishTime: string
  InputTime: string
  IsSticky: boolean
  IsValid: boolean
  Views: number
  Content: { ContentHTML: string }
}

/**
 * `day` and `time` go to `moment` as they are and give both the publishing and the input time.
 */
interface Row {
  title: string
  day: number
  time: string
  views: number
  html: string
  /** Drawings; with `cover` the first of them is the cover. */
  pictures?: string[]
  cover?: boolean
  sticky?: boolean
}

/** Stands in a text for the address of the article's first picture. */
const FIRST_PICTURE = '{picture}'

/**
 * The text is both the `alt` attribute and the caption and goes in as it stands, so it must hold
 * no double quote. Use it once per article, as only the first placeholder is replaced later.
 */
const picture = (text: string) =>
  `<p><img src="${FIRST_PICTURE}" alt="${text}" /></p><p style="text-align:center;color:#5f6f76">${text}</p>`

/**
 * Keyed by park. An article's place in its park's list sets its id, so a row put in at the top
 * shifts the ids of those below it.
 */
const HEADLINES: Record<number, Row[]> = {
  1: [
    {
      title: '青屿湾获评省级智慧园区示范单位，一期“园区大脑”正式上线',
      day: -1,
      time: '08:40',
      views: 1286,
      pictures: ['park.svg'],
      cover: true,
      sticky: true,
      html:
        '<p>近日，省工业和信息化厅公布 2026 年度智慧园区示范名单，<strong>青屿湾智慧产业园</strong>成为本市唯一入选的滨水园区。</p>' +
        picture('滨湖路 88 号，青屿湾一期') +
        '<h3>“园区大脑”能做什么</h3><ul><li>一个账号走遍门禁、停车、会议室与食堂；</li><li>能耗、电梯、消防 7×24 小时联动预警；</li>' +
        '<li>企业诉求 30 分钟响应，进度随时可查。</li></ul><blockquote>“技术要藏在身后，大家只要觉得方便就好。”园区运营中心负责人说。</blockquote>' +
        '<p>二期建设将于明年春天启动，欢迎在评论区留下你的建议。</p>',
    },
    {
      title: '元旦假期园区班车、食堂与停车场服务安排',
      day: -1,
      time: '17:20',
      views: 2034,
      html:
        '<p>元旦期间园区各项服务时间调整如下，请提前安排行程：</p><table border="1" cellpadding="6"><tr><th>服务</th><th>时间</th></tr>' +
        '<tr><td>通勤班车</td><td>停运，节后首个工作日恢复</td></tr><tr><td>一食堂</td><td>11:00–13:00</td></tr><tr><td>地下停车场</td><td>全天免费开放</td></tr></table>' +
        '<p>紧急报修请拨打 24 小时服务热线 <strong>0755-00001100</strong>。</p>',
    },
    {
      title: '海岬智能装备发布新一代水下巡检机器人，首批订单交付东海风场',
      day: -2,
      time: '10:05',
      views: 873,
      pictures: ['room-stage.svg', 'room-lounge.svg', 'room-classroom.svg', 'room-meeting.svg'],
      html:
        '<p>12 月 20 日，园区企业海岬智能装备在创新中心路演厅发布“海鲸 3”水下巡检机器人，续航 <em>12 小时</em>，可在 300 米水深自主避障。</p>' +
        picture('发布会现场') +
        '<p>首批 18 台已交付东海风电场，用于海缆与桩基检测。</p>',
    },
    {
      title: '和你的同事一起跑起来！滨水健步走报名开启',
      day: -3,
      time: '09:30',
      views: 642,
      pictures: ['valley.svg'],
      html: '<p>五公里滨水步道，三个打卡点，终点有热姜茶。</p><ol><li>在“活动”中找到本次健步走；</li><li>填写姓名与手机号；</li><li>当天到北入口签到。</li></ol>',
    },
    {
      title: '园区工会联合市图书馆共建“屿间书房”，两千册新书免费借阅',
      day: -5,
      time: '14:10',
      views: 517,
      pictures: ['room-lounge.svg'],
      cover: true,
      html: '<p>“屿间书房”位于 B 座二楼，工作日 8:30–21:00 开放，刷园区码即可借还。</p><p>每周三晚设有<strong>共读会</strong>，本月主题：海洋与城市。</p>',
    },
    {
      title: '一图读懂：2026 年研发费用加计扣除新变化',
      day: -8,
      time: '11:00',
      views: 1490,
      pictures: ['room-classroom.svg', 'room-talk.svg'],
      html: '<p>企业在预缴申报时即可享受加计扣除，今年有三点变化值得留意。</p><p><strong>一、</strong>比例统一；<strong>二、</strong>资料留存备查；<strong>三、</strong>委托研发口径更清晰。</p>',
    },
    {
      title: '冬季用电安全提示：这五类插线板请立即停用',
      day: -11,
      time: '16:45',
      views: 388,
      html: '<p>物业工程部在近期巡检中发现多处隐患。请勿使用无 CCC 标识、外壳发黄变形的插线板。</p><p>需要上门检查？在“服务”里选择“物业报修”。</p>',
    },
    {
      title: '对话沐光医疗器械：三个人的实验室，如何走到注册证',
      day: -15,
      time: '10:30',
      views: 764,
      pictures: ['room-talk.svg'],
      cover: true,
      html: '<p>从共享实验台到独立洁净间，沐光用了四年。创始人说，最难的不是技术，是等待。</p><blockquote>“每次想放弃，楼下咖啡店的灯还亮着。”</blockquote>',
    },
    {
      title: 'A 座电梯更新改造完成，早高峰候梯时间缩短四成',
      day: -19,
      time: '09:00',
      views: 455,
      html: '<p>六部客梯全部更换为目的楼层分配系统。首次使用请在门厅屏幕上选择楼层，再按提示前往对应电梯。</p>',
    },
    {
      title: '园区与三所高校共建实习基地，首批岗位一百二十个',
      day: -24,
      time: '15:15',
      views: 931,
      pictures: ['room-meeting.svg', 'room-stage.svg', 'park.svg'],
      html: '<p>岗位覆盖研发、设计、运营与行政，企业可在“服务”中登记需求。</p>',
    },
    {
      title: '垃圾分类新投放点启用，厨余桶请认准绿色标识',
      day: -28,
      time: '08:50',
      views: 276,
      html: '<p>新增 12 处投放点，每处配有洗手池与照明。感谢每一位认真分类的你。</p>',
    },
    {
      title: '滨湖路地铁站 C 口直达园区连廊通车',
      day: -33,
      time: '07:30',
      views: 3120,
      pictures: ['park.svg'],
      cover: true,
      html: '<p>风雨连廊全长 260 米，步行四分钟即可到达 A 座大堂。</p>',
    },
    ...Array.from({ length: 18 }, (_, i): Row => {
      // Eighteen weekly issues, each seven days older than the one before: the first is issue 46
      // on day -40 with 300 views, the last is issue 29 on day -159 with 147.
      return {
        title: `园区一周要闻（2026 年第 ${46 - i} 期）`,
        day: -40 - 7 * i,
        time: '18:00',
        views: 300 - 9 * i,
        html: '<p>本周园区要闻速览：企业动态、政策提醒与生活服务，三分钟看完。</p>',
      }
    }),
  ],
  2: [
    {
      title: '云栖谷中试基地封顶，明年三季度投入使用',
      day: -1,
      time: '10:00',
      views: 702,
      pictures: ['valley.svg'],
      cover: true,
      html: '<p>基地建筑面积 4.2 万平方米，可容纳三十条新材料中试线。</p>',
    },
    {
      title: '北辰微光半导体完成 B 轮融资',
      day: -6,
      time: '09:20',
      views: 518,
      html: '<p>资金将用于车规级光芯片产线建设。</p>',
    },
  ],
}

/**
 * The ids run from 701 to 703 for the first park, and the second park's one notice is 801.
 */
const NOTICES: Record<number, Row[]> = {
  1: [
    {
      title: '关于 12 月 26 日 B 座停水检修的通知',
      day: -1,
      time: '15:00',
      views: 233,
      html: '<p>因水泵检修，<strong>12 月 26 日 22:00 至次日 6:00</strong> B 座停水，请提前储水。</p>',
    },
    {
      title: '关于开展冬季消防演练的通知',
      day: -4,
      time: '09:30',
      views: 410,
      html: '<p>演练当天听到警报请走楼梯，到滨水广场集合。</p>',
    },
    {
      title: '访客车辆预约规则调整说明',
      day: -9,
      time: '11:20',
      views: 356,
      html: '<p>访客车辆需提前两小时预约，每次停放不超过四小时。</p>',
    },
  ],
  2: [{ title: '云栖谷班车增开夜间班次', day: -2, time: '16:00', views: 188, html: '<p>末班车延长至 22:30。</p>' }],
}

/**
 * Each park takes a hundred ids from `first` on, and the two catalogues start 200 apart, so there
 * is room for two parks with up to a hundred rows each. Headlines for a third park would begin at
 * 701, which is already a notice.
 */
const CATALOGUES = [
  { first: 500, code: 'DTZX', id: 984771878453499, name: '动态资讯', rows: HEADLINES },
  { first: 700, code: 'TZTG', id: 984771878453500, name: '通知通告', rows: NOTICES },
]

/** Each row with the id of its article: 501 is the first headline of the first park, 601 that of the second. */
const ROWS = CATALOGUES.flatMap(({ first, rows, ...catalogue }) =>
  Object.entries(rows).flatMap(([park, list]) =>
    list.map((row, i) => ({ id: first + (Number(park) - 1) * 100 + i + 1, park: Number(park), catalogue, row })),
  ),
)

/**
 * The ampersand is written as an entity because the address lands in an HTML attribute. The table
 * name must match the one in `ARTICLE_PICTURES`.
 */
const firstPicture = (id: number) => `File/Picture/GetPicture?BindTableName=STDArticle&amp;BindTableID=${id}`

/**
 * Builds new objects on each call, so changes to one result don't reach the next.
 */
export const seedArticles = () => ({
  articles: ROWS.map(({ id, park, catalogue, row }): StoredArticle => {
    return {
      ID: id,
      ParkID: park,
      CatalogueID: catalogue.id,
      CatalogueCode: catalogue.code,
      CatalogueName: catalogue.name,
      Title: row.title,
      PublishTime: moment(row.day, row.time),
      InputTime: moment(row.day, row.time),
      IsSticky: row.sticky ?? false,
      IsValid: true,
      Views: row.views,
      Content: { ContentHTML: row.html.replace(FIRST_PICTURE, firstPicture(id)) },
    }
  }),
})

/**
 * The last field is '1' for the cover and empty otherwise. Article 501 has one drawing and gives
 * `park.svg` with '1'; article 503 has four drawings and no cover, so all four get the empty mark.
 */
export const ARTICLE_PICTURES = ROWS.flatMap(({ id, row: { pictures = [], cover } }) =>
  pictures.map((name, i): Picture => [name, 'STDArticle', id, cover && i === 0 ? '1' : '']),
)
