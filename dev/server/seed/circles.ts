/*
 * Turns a table of circles per park into the first circles, their members and their cover
 * pictures. The table is flattened once at load into rows that carry park, place and ID; the
 * pictures and seedCircles both read those rows, so their IDs agree. Much hangs on the order of
 * the table: IDs, dates, views, sticky circles and even who has joined follow from the place of a
 * row.
 */
import { moment } from './dates'
import { seedPeople } from './people'
import type { Picture } from './records'

export interface StoredCircle {
  ID: number
  ParkID: number
  CircleName: string
  CircleAbout: string
  CircleType: string
  IsSticky: boolean
  Sequence: number
  IsValid: boolean
  InputTime: string
  Views: number
}

/** Somebody who has joined a circle. */
interface CircleMember {
  ID: number
  BindTableName: string
  BindTableID: string
  InputerID: number
  ContactName: string
}

/** `share`: one in so many people has joined. */
type Row = [name: string, type: string, about: string, share: number, cover?: string]

const ROWS: Record<number, Row[]> = {
  1: [
    ['滨水晨跑打卡', '运动', '每天早上七点，A座东门集合，绕湖一圈四公里。配速不限，重在早起。', 1, 'park'],
    ['午休咖啡角', '美食', '园区里哪家豆子新到，哪家拉花好看，午休一小时聊个够。', 2, 'room-lounge'],
    ['产品经理与设计师互助会', '职场', '评审稿互看、作品集互评、招聘内推，不吵架。', 3, 'room-meeting'],
    ['食堂今天吃什么', '美食', '每日菜单、隐藏菜品和避雷指南。', 2, 'room-classroom'],
    ['青屿湾羽毛球', '运动', '每周二、周四晚七点，文体中心三号场，新手有人带。', 3],
    ['前端技术夜谈', '职场', '每月一次线下分享，平时在这里提问和贴链接。', 4, 'room-talk'],
    ['拼车回家', '生活', '下班顺路的来，写清出发时间和方向。', 3],
    ['周末亲子营', '亲子', '带孩子去哪儿，谁家有闲置的帐篷和滑板车。', 5, 'valley'],
    ['湖边摄影社', '兴趣', '晨雾、晚霞和夜航灯，手机拍的也欢迎。', 4, 'park'],
    ['读书会·慢读', '兴趣', '一个月只读一本，读完在C座二楼见面聊。', 5, 'room-classroom'],
    ['创业者午餐会', '职场', '每周三中午，八个人一桌，每人讲三分钟正在头疼的事。', 6, 'room-meeting'],
    ['园区猫咪观察', '兴趣', '记录七只常驻猫的行踪，请勿投喂火腿肠。', 2],
    ['跨境电商交流', '职场', '平台规则、物流渠道和报关经验。', 7],
    ['合唱团', '兴趣', '每周五傍晚在小剧场排练，年底有一场演出。', 6, 'room-stage'],
    ['财税问答', '职场', '发票、申报、研发费用加计扣除，老会计在线。', 4],
    ['绿植交换', '生活', '剪下来的枝条别扔，带到A座大厅换一盆新的。', 5],
    ['夜跑与拉伸', '运动', '加完班别急着躺下，先跑两公里。', 6],
    ['桌游星期四', '兴趣', '每周四晚上，B座休闲区，六点半开局。', 5, 'room-lounge'],
    ['硬件发烧友', '兴趣', '键盘、音箱、开发板，晒单与拆机。', 6],
    ['志愿者之家', '公益', '旧衣回收、图书漂流和河道清理的报名处。', 4],
    ['英语角', '兴趣', '周三中午只说英语，说错不罚款。', 7, 'room-talk'],
    ['新人报到处', '生活', '刚来园区？门禁、食堂、班车，问在这里最快。', 3],
    ['二手闲置', '生活', '显示器、人体工学椅和搬家前的一切。', 3],
    ['骑行俱乐部', '运动', '周日早上沿滨湖绿道，单程二十公里。', 7],
  ],
  2: [
    ['云栖谷徒步', '运动', '每周六上午从北门进山，两小时往返。', 1, 'valley'],
    ['新材料沙龙', '职场', '论文、样品和测试设备的共享清单。', 2],
    ['山谷咖啡', '美食', '谷口那家小店的豆单，每周更新。', 3],
    ['半导体求职与内推', '职场', '岗位、面经和行业消息。', 3],
    ['观星小组', '兴趣', '谷里的夜晚够黑，天文台每月开放一次。', 4, 'valley'],
    ['班车互助', '生活', '错过末班车的人，在这里找下一辆。', 2],
    ['乒乓球台预约', '运动', '两张台子，先到先得，输的让位。', 4],
    ['素食午餐', '美食', '二楼窗口的素菜评分表。', 5],
    ['露营装备共享', '生活', '帐篷、天幕和炉头，写清归还日期。', 4],
    ['编织与手作', '兴趣', '午休带上毛线，三楼阳光房见。', 6],
    ['谷里的鸟', '兴趣', '已记录四十二种，欢迎补充。', 5],
    ['乐队招人', '兴趣', '缺一个鼓手，缺很久了。', 6],
  ],
}

/**
 * Places count from 0, so the first circle of park 1 is 101, its last 124, and the first of park 2
 * is 201. A park has room for a hundred circles; place 100 of park 1 would also get 201.
 */
const idOf = (park: number, place: number) => park * 100 + place + 1

const rows = Object.entries(ROWS).flatMap(([park, circles]) =>
  circles.map((row, place) => ({ row, place, ParkID: Number(park), ID: idOf(Number(park), place) })),
)

/**
 * A circle without a cover gives an empty list, which flatMap drops, so it has no picture at all.
 * The third circle of park 1 gives room-meeting.svg for 103.
 */
export const CIRCLE_PICTURES = rows.flatMap(({ ID, row: [, , , , cover] }): Picture[] =>
  cover ? [[`${cover}.svg`, 'STDCircle', ID, '1']] : [],
)

/** The first person has joined many circles, but not the second and third; 丁远山 none. */
function hasJoined(person: number, all: number, place: number, share: number): boolean {
  if (person === 0) return place < 18 && place !== 1 && place !== 2
  // The last account is ruled out before the remainder is tested, even where share is 1. With
  // share 3 at place 2, accounts 1, 4 and 7 join, since 3, 6 and 9 divide by 3.
  return person < all - 1 && (person + place) % share === 0
}

export function seedCircles() {
  const { accounts } = seedPeople()
  const members = rows.flatMap(({ ID, place, row: [, , , share] }) =>
    accounts.filter((_, i) => hasJoined(i, accounts.length, place, share)).map(person => ({ ID, person })),
  )
  // Within a park a later row is older and has fewer views: place 0 dates from 200 days ago with
  // 1200 views, place 23 from 223 days ago with 280. At place 30 the views would reach zero.
  return {
    circles: rows.map(({ row: [CircleName, CircleType, CircleAbout], place, ParkID, ID }): StoredCircle => ({
      ID,
      ParkID,
      CircleName,
      CircleAbout,
      CircleType,
      IsSticky: place === 3 || place === 21,
      Sequence: place < 12 ? 1 : 2,
      IsValid: true,
      InputTime: moment(-200 - place, '10:00'),
      Views: 40 * (30 - place),
    })),
    circleMembers: members.map(({ ID, person }, i): CircleMember => ({
      ID: 36_001 + i,
      BindTableName: 'STDCircle',
      BindTableID: String(ID),
      InputerID: person.ID,
      ContactName: person.NickName,
    })),
    /** Reported posts. */
    tipoffs: [] as object[],
  }
}
