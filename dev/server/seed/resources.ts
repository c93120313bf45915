/*
 * Turns a compact table of rooms into full bookable resources, and supplies their evaluations,
 * pictures and tags. Each row names a price table and a building: room() takes periods and devices
 * from the first, and address and park from the second by way of BUILDINGS and PROJECTS. Ids come
 * from a row's place, and the evaluations and ROOM_PICTURES count on the same places, so rows must
 * keep their order.
 */
import type { Resource, ResourceConfig, ResourceDevice, TimePrice } from '../../../src/services/resource'
import { moment } from './dates'
import type { Picture, Tag } from './records'
import { BUILDINGS, PROJECTS } from './spaces'

/** What can be booked, with all that its pages show. */
export interface StoredResource extends Resource {
  ParkID: number
  /** Smaller ones come first. */
  Sequence: number
  BuildingID: number
  /** Values of the equipment tags. */
  equipment: string[]
  periods: TimePrice[]
  devices: ResourceDevice[]
  config: ResourceConfig
  /** Half hours of every day that nobody can book. */
  closed: string[]
}

const MEETING = 3
const SITE = 6
const STUDIO = 7

/**
 * A position here is the value stored in rooms and tags, so new names belong at the end. One put
 * in the middle would change the equipment of rooms that use later positions.
 */
const EQUIPMENT = ['激光投影', '视频会议', '无线投屏', '白板', '同声传译', '录播系统', '专业灯光', '绿幕']

/**
 * The flag changes the unit and leaves the price alone, so Price must already be meant per half
 * hour: 25 with true is 50 for a full hour.
 */
const period = (TimeInterval: string, StartTime: string, EndTime: string, Price: number, isByHalfHour = false) => ({
  TimeInterval,
  StartTime,
  EndTime,
  Price,
  Unit: isByHalfHour ? '元/半小时' : '元/小时',
  UnitValue: isByHalfHour ? 31 : 0,
})
/**
 * The earliest start and the latest end of a list bound the bookable day in slotsOf, which steps
 * by half hours while a start lies before that end. With 23:59 the last one therefore starts at
 * 23:30 and ends at midnight.
 */
const PRICES = {
  standard: [period('早间时段', '08:00', '10:00', 80), period('日间时段', '10:00', '18:00', 120)],
  small: [period('日间时段', '08:00', '18:00', 25, true), period('晚间时段', '18:00', '22:00', 15, true)],
  large: [
    period('上午时段', '08:00', '12:00', 400),
    period('下午时段', '12:00', '18:00', 600),
    period('晚间及周边企业夜场时段', '18:00', '23:59', 800),
  ],
  free: [period('全天', '08:00', '20:00', 0)],
}

/**
 * Keyed by the price tables, so the compiler demands an entry here as soon as PRICES gets a new
 * one; an empty list stands for a room without extras.
 */
const DEVICES: Record<keyof typeof PRICES, [name: string, price: number, unit: string][]> = {
  standard: [
    ['桌签制作', 5, '个'],
    ['精品茶歇', 35.7, '人'],
    ['会议速记', 200, '小时'],
  ],
  small: [
    ['手冲咖啡', 12.2, '杯'],
    ['桌签制作', 5, '个'],
  ],
  large: [
    ['签到背景板（含设计、制作与现场搭建）', 680, '块'],
    ['礼仪引导', 300, '人'],
    ['精品茶歇', 35.7, '人'],
  ],
  free: [],
}

/**
 * building is an ID from BUILDINGS, and equipment holds positions in EQUIPMENT: [2, 3] means 无线投屏
 * and 白板.
 */
type Row = [
  name: string,
  kind: number,
  drawing: string,
  area: number,
  persons: number,
  building: number,
  place: string,
  prices: keyof typeof PRICES,
  equipment: number[],
]

/** Their ids are counted from 1; the phone's scanner knows the first one. */
const ROOMS: Row[] = [
  ['云帆会议室', MEETING, 'meeting', 86, 20, 61, '3层301室', 'standard', [0, 1, 2, 3]],
  ['听澜洽谈室', MEETING, 'talk', 24, 6, 61, '3层305室', 'small', [2, 3]],
  [
    '远山培训教室（含录播与同声传译）',
    MEETING,
    'classroom',
    120,
    48,
    62,
    '5层培训中心东区501、502合并教室',
    'standard',
    [0, 1, 2, 3, 4, 5],
  ],
  ['星汉路演厅', MEETING, 'stage', 260, 120, 63, '1层中庭', 'large', [0, 1, 4, 5]],
  ['汀步贵宾接待室', MEETING, 'lounge', 58, 12, 61, '8层801室', 'standard', [1, 2]],
  ['松涛会议室', MEETING, 'meeting', 64, 16, 62, '2层206室', 'standard', [0, 2, 3]],
  ['共享讨论间', MEETING, 'talk', 16, 4, 62, '1层企业服务大厅旁', 'free', [3]],
  ['研讨室 A/B（可合并）', MEETING, 'talk', 42, 10, 61, '4层402室', 'small', [2, 3]],
  ['3#会议室', MEETING, 'meeting', 48, 12, 63, '3层', 'standard', [0, 3]],
  ['创客 & 咖啡洽谈角', MEETING, 'lounge', 30, 8, 64, '1层', 'small', [2]],
  ['100%静音电话间', MEETING, 'talk', 6, 2, 64, '2层', 'free', []],
  ['观海会议室', MEETING, 'meeting', 92, 24, 64, '9层901室', 'standard', [0, 1, 2, 3]],
  ['朝露会议室', MEETING, 'meeting', 36, 8, 61, '5层503室', 'small', [2, 3]],
  ['半山洽谈室', MEETING, 'talk', 22, 6, 62, '4层408室', 'small', [3]],
  ['问津培训教室', MEETING, 'classroom', 90, 36, 62, '6层601室', 'standard', [0, 2, 3]],
  ['归舟会议室', MEETING, 'meeting', 52, 14, 63, '2层203室', 'standard', [0, 2, 3]],
  ['枕溪茶室', MEETING, 'lounge', 40, 10, 64, '3层庭院侧', 'small', [2]],
  ['滨水草坪', SITE, 'lounge', 1200, 300, 63, '南侧滨水步道旁', 'large', []],
  ['C座多功能厅', SITE, 'stage', 480, 260, 63, '2层', 'large', [0, 1, 5, 6]],
  ['星火直播间', STUDIO, 'stage', 45, 6, 64, '4层405室', 'small', [5, 6, 7]],
  ['共创空间会议室', MEETING, 'meeting', 60, 16, 65, '2层201室', 'standard', [0, 2, 3]],
]

const SUMMARY = `<p><b>适合会议、面试与小型活动。</b>室内配有新风与独立空调，窗外是青屿湾的水岸。</p>
<ul><li>提前十分钟开门，物业人员到场协助调试设备</li><li>提供饮用水，茶歇请随预订选购</li></ul>`
const REMARKS = `请在预订时段内使用，超时半小时以上按一个时段计费。\r\n室内禁止吸烟，明火与气球请提前报备。\r\n如需取消，请在开始前两小时操作。`

/** From a row of the table, whose place gives the id. */
function room(row: Row, index: number): StoredResource {
  // The gap skips the drawing, which ROOM_PICTURES reads from the same row.
  const [RoomName, RoomTypeID, , ChargingArea, MaxCapacity, BuildingID, place, prices, equipment] = row
  const ID = index + 1
  // This lookup and the next are asserted, not checked: an unknown building or project id throws
  // while the seed is being built.
  const building = BUILDINGS.find(entry => entry.ID === BuildingID)!
  // The park isn't in the row. Building 65 belongs to project 53, which lies in park 2, so the
  // last room gets ParkID 2.
  const { ParkID } = PROJECTS.find(entry => entry.ID === building.ProjectID)!
  return {
    ID,
    RoomID: 700 + ID,
    RoomName,
    RoomTypeID,
    DayPriceType: 1,
    TotalItems: 1,
    ChargingArea,
    MaxCapacity,
    BuildingName: building.BuildingName,
    BuildingID,
    Address: building.BuildingName + place,
    ContactPerson: '苏晚晴',
    ContactTel: '0755-00001120',
    Summary: SUMMARY,
    Remarks: REMARKS,
    FileUsageUrl: `File/Picture/GetPicture?BindTableName=KXRoom&BindTableID=${700 + ID}&FileUsage=1`,
    IsValid: RoomName !== '归舟会议室',
    ParkID,
    ParkName: ParkID === 1 ? '青屿湾智慧产业园' : '云栖谷科创园',
    Sequence: ID,
    equipment: equipment.map(String),
    periods: PRICES[prices],
    devices: DEVICES[prices].map(([DeviceName, Price, Unit], i) => {
      // Ten ids are set aside for each room: the second device of room 3 is 31. An eleventh would
      // get 40, the first id of room 4.
      return { ID: ID * 10 + i, ResourceID: ID, DeviceName, Price, Unit }
    }),
    config: { BookingDay: 30, IntegralDeductRatio: 20, NoResponCancelTime: 120 },
    closed: prices === 'standard' ? ['12:00', '12:30'] : [],
  }
}

export const equipmentNames = (values: readonly string[]) => values.map(value => EQUIPMENT[Number(value)] ?? '')

/** Evaluations of people who have been there; the fourth one was withdrawn. */
const EVALUATIONS: [name: string, stars: number, days: number, text: string][] = [
  ['许闻溪', 5, -2, '投屏很稳定，<b>物业提前把空调开好了</b>，客户印象不错。'],
  ['顾南乔', 4, -9, '窗外风景好，下午三点后西晒，记得拉窗帘。'],
  ['匿名用户', 5, -23, '设备齐全,桌签制作<br/>茶歇的点心很新鲜。'],
  ['陆星野', 1, -30, '测试'],
]

/** The tenth room has so many that they fill several pages. */
const seedEvaluations = () =>
  [1, 10, 10, 10, 10, 10, 10, 3, 4].flatMap((ResourceID, round) =>
    EVALUATIONS.map(([Inputer, RateScore, days, Title], i) => ({
      ID: 9001 + round * EVALUATIONS.length + i,
      ResourceID,
      Inputer,
      ImgUrl: '',
      RateScore,
      Title,
      IsValid: Title !== '测试',
      InputTime: moment(days - round * 31, '17:20'),
    })),
  )

/**
 * Resources and evaluations are made anew on each call, but the project and building arrays are
 * the module's own and the periods come straight from PRICES. A change made to those in place
 * shows up in later calls too.
 */
export const seedResources = () => ({
  spaceProjects: PROJECTS,
  buildings: BUILDINGS,
  resources: ROOMS.map(room),
  evaluations: seedEvaluations(),
})

/** Each room has its drawing as cover, and two more to look at. */
export const ROOM_PICTURES = ROOMS.flatMap(([, , drawing], i): Picture[] => [
  [`room-${drawing}.svg`, 'KXRoom', 701 + i, '1'],
  ['room-lounge.svg', 'KXRoom', 701 + i, ''],
  ['park.svg', 'KXRoom', 701 + i, ''],
])

/**
 * Takes the class and the first id and returns a callback for map: 白板 at place 3 becomes id 6814
 * with the value "3". The list that starts at 6801 can hold ten entries before it runs into 6811.
 */
const roomTag = (TagClass: string, first: number) => (TagName: string, i: number) => {
  return { ID: first + i, TagClass, TagName, TagValue: String(i), TagCode: `${TagClass}/${i}`, ParentID: 0, Layer: 0 }
}

/** Their values are places in tables, so they begin with 0. */
export const ROOM_TAGS: Tag[] = [
  ...['4人以下', '5-8人', '8-12人', '12-20人', '20人以上'].map(roomTag('ROOM/huiyskrnrs', 6801)),
  ...EQUIPMENT.map(roomTag('ROOM/tigsb', 6811)),
]
