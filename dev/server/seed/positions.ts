/*
 * Adds desks and advertising places to the rooms that can be booked. seed turns each row of
 * POSITIONS into a resource, with its building found by id and its park through the building's
 * project, and seedPositions puts these after the resources of seedResources. POSITION_PICTURES
 * works out the same ids again from FIRST_ID and the row's place, so the two calculations have to
 * change together.
 */
import type { Picture } from './records'
import { seedResources, type StoredResource } from './resources'
import { BUILDINGS, PROJECTS } from './spaces'

/**
 * The kinds become RoomTypeID. The same figures end the routes of 工位预订 and 广告位预订 in modules.ts.
 */
const STATION = 2
const SPACE = 4

/** The ids of rooms lie below, so that both can grow. */
const FIRST_ID = 101

type Row = [
  name: string,
  kind: number,
  drawing: string,
  building: number,
  place: string,
  price: number,
  /** Whether the price is for a month. */
  isMonthly: boolean,
  items: number,
]

/** What is booked by its number, for days or months. */
const POSITIONS: Row[] = [
  ['A座开放工位', STATION, 'desks', 61, '6层东侧开放办公区', 60, false, 12],
  ['滨水共享工位（含储物柜与打印）', STATION, 'desks', 63, '3层临水联合办公区', 45, false, 30],
  ['数字文创楼固定工位', STATION, 'desks', 64, '7层701室', 980, true, 8],
  ['人才服务中心体验工位', STATION, 'desks', 62, '1层企业服务大厅旁', 0, false, 4],
  ['A座静音工位', STATION, 'desks', 61, '7层西侧', 80.5, false, 2],
  ['孵化楼创业工位', STATION, 'desks', 65, '3层', 30, false, 20],
  ['B座连廊广告位', SPACE, 'advert', 62, '2层至C座连廊', 3000, true, 1],
  ['C座中庭大屏（15秒循环播放）', SPACE, 'advert', 63, '1层中庭', 200, false, 3],
  ['A座电梯海报框', SPACE, 'advert', 61, '客梯轿厢内', 460, true, 6],
  ['滨水步道道旗', SPACE, 'advert', 63, '南侧滨水步道', 0, false, 2],
]

const SUMMARY: Record<number, string> = {
  [STATION]: `<p><b>带上电脑就能开工。</b>人体工学椅、双屏支架与千兆网络都已备好。</p>
<ul><li>每天 8:30 至 21:00 开放</li><li>共享茶水间与电话间</li></ul>`,
  [SPACE]: `<p><b>每天约 6,000 人次经过。</b>画面由物业统一安装。</p><ul><li>请提前三天提交画面文件</li></ul>`,
}
const REMARKS = `请在首日 9:00 后到一楼前台办理入驻。\r\n如需取消，请在开始前一天操作。`

/**
 * The drawing is skipped here, since only POSITION_PICTURES needs it. DayPrice holds the price of
 * a month too, and DayPriceType tells them apart: the desk at 980 a month gets 2, the one at 60 a
 * day gets 1.
 */
const seed = () =>
  POSITIONS.map(
    ([RoomName, RoomTypeID, , BuildingID, place, DayPrice, isMonthly, TotalItems], index): StoredResource => {
      // The first row is resource 101 with room 801, the tenth 110 with room 810.
      const ID = FIRST_ID + index
      const building = BUILDINGS.find(entry => entry.ID === BuildingID)!
      // A row names only its building, and an id that BUILDINGS or PROJECTS lacks throws here.
      const { ParkID } = PROJECTS.find(entry => entry.ID === building.ProjectID)!
      return {
        ID,
        RoomID: 700 + ID,
        RoomName,
        RoomTypeID,
        DayPrice,
        DayPriceType: isMonthly ? 2 : 1,
        TotalItems,
        BuildingName: building.BuildingName,
        BuildingID,
        Address: building.BuildingName + place,
        ContactPerson: '苏晚晴',
        ContactTel: '0755-00001120',
        Summary: SUMMARY[RoomTypeID],
        Remarks: REMARKS,
        FileUsageUrl: `File/Picture/GetPicture?BindTableName=KXRoom&BindTableID=${700 + ID}&FileUsage=1`,
        IsValid: true,
        ParkID,
        ParkName: ParkID === 1 ? '青屿湾智慧产业园' : '云栖谷科创园',
        Sequence: ID,
        equipment: [],
        periods: [],
        devices: [],
        config: { IntegralDeductRatio: 20, NoResponCancelTime: 120 },
        closed: [],
      }
    },
  )

/** All that can be booked: the rooms, and these. */
export const seedPositions = () => ({ resources: [...seedResources().resources, ...seed()] })

/**
 * Each row has two pictures on its room and one on its resource, for the first row 801, 801 and
 * 101. The first of them has the table, id and usage that FileUsageUrl asks for.
 */
export const POSITION_PICTURES = POSITIONS.flatMap(([, , drawing], i): Picture[] => [
  [`${drawing}.svg`, 'KXRoom', 700 + FIRST_ID + i, '1'],
  ['park.svg', 'KXRoom', 700 + FIRST_ID + i, ''],
  [`${drawing}.svg`, 'KXResource', FIRST_ID + i, '1'],
])
