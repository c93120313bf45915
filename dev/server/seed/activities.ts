/*
 * Builds the sample activities, the trainings and their pictures. Days are stored as offsets from
 * today, so the data doesn't age. Rows become records through activity(), and pictures refer to
 * them by ID, computed separately but by the same rule; the two must change together.
 */
import { moment } from './dates'
import type { Picture } from './records'

/** The catalogue of the trainings; all other activities have none. */
export const TRAINING = { ID: 2393474091450431, CatalogCode: 'rencpx', CatalogName: '人才培训' }

type Row = [title: string, start: string, end: string, address: string, status: number, applied: number, views: number]
/**
 * The leading number is the offset in days: 3 is three days ahead, -6 six days ago.
 */
type Dated = [day: number, ...Row]

/** Each with its day counted from today, by park. */
const BY_PARK: Record<number, Dated[]> = {
  1: [
    [3, '青屿湾冬季产业沙龙：AI 如何走进车间', '14:00', '17:30', 'A座创新中心 3 楼路演厅', 1, 86, 1280],
    [0, '“滨水 5 公里”园区健步走', '09:00', '11:30', '二期滨水步道北入口', 2, 213, 960],
    [
      9,
      '高新技术企业认定与研发费用加计扣除专题辅导（含现场材料预审）',
      '13:30',
      '17:00',
      'C座会展中心 201',
      0,
      34,
      742,
    ],
    [-6, '招商银行代发业务进园区', '10:00', '12:00', 'B座大堂', 5, 57, 388],
    [12, '新年登高：从青屿湾走到云栖谷', '08:30', '12:00', 'A座创新中心东门广场（签到处在一楼咖啡厅旁）', 1, 186, 655],
    [5, '企业合规与数据出境开放日', '14:00', '16:00', 'C座会展中心 105', 1, 300, 540],
    [6, '园区羽毛球混双赛', '18:30', '21:00', '青屿湾文体中心', 1, 64, 512],
    [20, '海洋装备产业链对接会', '09:30', '17:00', 'A座创新中心 8 楼多功能厅', 0, 0, 471],
    [-12, '秋季无偿献血活动', '09:00', '16:30', '二期广场', 5, 142, 350],
    [-20, '亲子开放日：机器人拼装', '14:00', '17:00', 'B座 2 楼共享空间', 5, 120, 318],
    [16, '知识产权快速维权讲座', '15:00', '17:00', 'C座会展中心 201', 1, 23, 207],
  ],
  2: [
    [5, '云栖谷新材料早餐会', '08:30', '10:00', '1号孵化楼 咖啡角', 1, 18, 415],
    [14, '山谷露营与星空观测', '16:00', '22:00', '云栖谷东侧草坪', 1, 42, 377],
  ],
}

/** Enough for two pages. */
const COURSES =
  '新员工入园第一课 团队管理者的第一年 数控机床安全操作 Python数据分析入门 商务英语口语 消防安全与应急疏散 精益生产基础 ' +
  '高效会议与表达 劳动合同实务 财务报表怎么看 产品经理工作坊 工业机器人编程 短视频拍摄与剪辑 专利撰写技巧 心理减压与睡眠 ' +
  '跨境电商实操 项目管理认证冲刺 急救证书培训'

/**
 * Titles are separated by spaces, so none may contain one.
 */
const trainings = COURSES.split(' ').map((title, i): Dated => {
  // 7 and 18 share no factor, so the 18 courses fall on 18 different days: 1, 8, 15, 4 and so on.
  const day = ((i * 7) % 18) + 1
  return [day, title, '14:00', '17:00', 'C座会展中心 培训教室', 1, (i * 11) % 50, 60 + ((i * 37) % 200)]
})

const COVERS = ['room-stage.svg', 'park.svg', 'room-classroom.svg', 'room-lounge.svg']

const PROGRAMME =
  '<p>新年第一天，一起走进山里。全程约8公里，沿湖出发，翻过一座小山，在云栖谷喝一碗热汤。</p>' +
  '<ul><li>08:30 东门签到，领取号码牌</li><li>09:00 出发，沿途三个补给点</li><li>11:30 云栖谷合影与抽奖</li></ul>'

function activity(ParkID: number, ID: number, row: Dated) {
  const [day, Title, start, end, Address, ActivityStatus, AppliedMembers, Views] = row
  // The hike is recognised by the start of its title; renaming it would also change its host and
  // its programme.
  const isHike = Title.startsWith('新年登高')
  return {
    ID,
    ParkID,
    CatalogueID: undefined as number | undefined,
    Title,
    StartTime: moment(day, start),
    EndTime: moment(day, end),
    ApplyStartTime: moment(day - 14, '09:00'),
    Address,
    HostUnit: isHike ? '青屿湾园区工会联合会' : '园区运营中心',
    ContentHTML: isHike ? PROGRAMME : `<p>${Title}。</p><p>地点：${Address}。名额有限，报满即止。</p>`,
    AppliedMembers,
    ApplyMembersMax: 300,
    ActivityStatus,
    IsValid: true,
    ActivitySort: 0,
    InputTime: moment(day - 14, '09:00'),
    Views,
  }
}

/**
 * IDs of park 1 start at 1, of park 2 at 101, and trainings at 301, where a fourth park would
 * begin too. The trainings' InputTime replaces the usual 14 days before the start with a spread
 * from 20 to 3 days ago.
 */
export const seedActivities = () => ({
  activities: [
    ...Object.entries(BY_PARK).flatMap(([park, rows]) =>
      rows.map((row, i) => activity(Number(park), activityID(Number(park), i), row)),
    ),
    ...trainings.map((row, i) => ({
      ...activity(1, 301 + i, row),
      CatalogueID: TRAINING.ID,
      InputTime: moment(((i * 5) % 18) - 20, '09:00'),
    })),
  ],
})

/** The second of the first park is 2: the activity of the code that the phone can scan. */
const activityID = (park: number, index: number) => (park - 1) * 100 + index + 1

/** An activity with a picture, but without a cover. */
const COVERLESS = 10

/**
 * Computed when the module loads, so activityID and COVERLESS have to be defined above it. The
 * last place is '1' for a cover: activity 10 has none, and activity 5 gets two further pictures
 * besides its cover.
 */
export const ACTIVITY_PICTURES: Picture[] = [
  ...Object.entries(BY_PARK).flatMap(([park, rows]) =>
    rows.map((_, i): Picture => {
      const id = activityID(Number(park), i)
      // Covers rotate, shifted by park: the first activity of park 1 gets the first picture, that
      // of park 2 the second.
      return [COVERS[(i + Number(park) - 1) % COVERS.length]!, 'STDActivity', id, id === COVERLESS ? '' : '1']
    }),
  ),
  ...trainings.map((_, i): Picture => [COVERS[i % COVERS.length]!, 'STDActivity', 301 + i, '1']),
  ['park.svg', 'STDActivity', 5, ''],
  ['room-lounge.svg', 'STDActivity', 5, ''],
]
