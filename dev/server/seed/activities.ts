import { moment } from './dates'
import type { Picture } from './records'

type Row = [title: string, start: string, end: string, address: string, status: number, applied: number, views: number]

/** Each with its day counted from today, by park. */
const BY_PARK: Record<number, [day: number, ...Row][]> = {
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
    [-6, '招商银行代发业务进园区', '10:00', '12:00', 'B座一楼大堂', 5, 57, 388],
  ],
  2: [
    [5, '云栖谷新材料早餐会', '08:30', '10:00', '1号孵化楼 咖啡角', 1, 18, 415],
    [14, '山谷露营与星空观测', '16:00', '22:00', '云栖谷东侧草坪', 1, 42, 377],
  ],
}

const COVERS = ['room-stage.svg', 'park.svg', 'room-classroom.svg', 'room-lounge.svg']

export const seedActivities = () => ({
  activities: Object.entries(BY_PARK).flatMap(([park, rows]) =>
    rows.map(([day, Title, start, end, Address, ActivityStatus, AppliedMembers, Views], i) => ({
      ID: activityID(Number(park), i),
      ParkID: Number(park),
      Title,
      StartTime: moment(day, start),
      EndTime: moment(day, end),
      ApplyStartTime: moment(day - 14, '09:00'),
      Address,
      HostUnit: '园区运营中心',
      ContentHTML: `<p>${Title}。</p><p>地点：${Address}。名额有限，报满即止。</p>`,
      AppliedMembers,
      ApplyMembersMax: 300,
      ActivityStatus,
      IsValid: true,
      ActivitySort: 0,
      InputTime: moment(day - 14, '09:00'),
      Views,
    })),
  ),
})

/** The first of the first park is 1: the activity of the code that the phone can scan. */
const activityID = (park: number, index: number) => (park - 1) * 100 + index + 1

export const ACTIVITY_PICTURES = Object.entries(BY_PARK).flatMap(([park, rows]) =>
  rows.map((_, i): Picture => {
    return [COVERS[(i + Number(park) - 1) % COVERS.length]!, 'STDActivity', activityID(Number(park), i), '1']
  }),
)
