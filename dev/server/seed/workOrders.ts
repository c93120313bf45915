/*
 * Turns a small table of feedback into stored work orders with their histories. seedFeedback()
 * finds the sender of each row by login name among the seeded people, copies that person's name
 * and contact details into the order and dates the steps. Ids follow the rows from 9001, and the
 * pictures refer to orders by such numbers.
 */
import type { WorkOrder, WorkOrderDetail, WorkOrderLog } from '../../../src/services/workOrder'
import { moment } from './dates'
import { seedPeople } from './people'
import type { Picture } from './records'

export interface StoredWorkOrder extends WorkOrder {
  /** The account that has sent it; absent for somebody who wasn't signed in. */
  InputerID?: number
  log: WorkOrderLog[]
  receiver?: WorkOrderDetail['Receiver']
}

type Step = [day: number, time: string, inputer: string, remarks: string]
/**
 * The status is written by hand and not derived from the steps, so the two have to be kept in
 * agreement.
 */
type Feedback = [login: string, type: string, status: number, text: string, ...steps: Step[]]

const SERVICE = '园区客服 温亦言'

const FEEDBACK: Feedback[] = [
  [
    'linzhixia',
    '功能异常',
    1,
    '会议室列表往下滑到第二页以后，再点“筛选”按钮没有反应，需要退出重新进入才行。\n手机是安卓 14，昨天更新后开始出现。',
    [-2, '09:12', '林知夏', '提交了反馈'],
    [-2, '10:40', SERVICE, '已受理，正在请技术同事核实'],
  ],
  [
    'linzhixia',
    '使用建议',
    5,
    '希望访客预约可以保存常用访客，每次都要重新填写姓名和电话，比较麻烦。',
    [-21, '16:05', '林知夏', '提交了反馈'],
    [-20, '09:30', SERVICE, '已受理'],
    [-18, '14:20', SERVICE, '已列入下个版本的改进计划，感谢您的建议'],
    [-18, '14:21', SERVICE, '处理完成'],
  ],
  [
    'linzhixia',
    '系统闪退',
    -1,
    '打开就退出',
    [-35, '08:50', '林知夏', '提交了反馈'],
    [-34, '11:15', SERVICE, '描述不够具体，请补充手机型号和出现问题的页面后重新提交'],
  ],
]

/** What was reported before there was a form for it. */
export function seedFeedback(): StoredWorkOrder[] {
  const { accounts } = seedPeople()
  return FEEDBACK.map(([login, Subject, Status, Description, ...steps], i): StoredWorkOrder => {
    // A login that no account has gets past the compiler here and throws at account.ID below.
    const account = accounts.find(({ LoginName }) => LoginName === login)!
    // Steps keep the order of the table and must be listed oldest first, because the time of the
    // first becomes the order's InputTime. A row without steps would leave that undefined.
    const log = steps.map(([day, time, Inputer, Remarks]) => ({ InputTime: moment(day, time), Inputer, Remarks }))
    return {
      ID: 9001 + i,
      CatalogueID: 7002,
      CatalogueName: '意见反馈',
      ParkID: 1,
      Subject,
      Description,
      Status,
      InputerID: account.ID,
      Inputer: account.UserName,
      InputTime: log[0]?.InputTime,
      ContactPerson: account.UserName,
      ContactMobile: account.Mobile,
      ContactEmail: account.Email,
      log,
    }
  })
}

/**
 * 9001 is the first row of FEEDBACK; a row put before it would take over its two pictures.
 */
export const WORK_ORDER_PICTURES: Picture[] = [
  ['room-meeting.svg', 'KXServiceOrder', 9001, ''],
  ['room-talk.svg', 'KXServiceOrder', 9001, ''],
  ['room-meeting.svg', 'KXServiceOrder', 9102, ''],
]
