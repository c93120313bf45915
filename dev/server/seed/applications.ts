import type { FlowForm, FormControl } from '../../../src/services/flowForm'
import type { WorkOrder } from '../../../src/services/workOrder'
import { type Applications, addOrder, fillIn, isOpen, moveState, routesFrom, startState } from '../flow/applications'
import { FLOWS, findCatalogue } from '../flow/flows'
import { type StaffDeed, actAsStaff } from '../flow/staff'
import { moment } from './dates'
import { type Account, seedPeople } from './people'
import { seedFeedback } from './workOrders'

type When = [day: number, time: string]
type Values = Record<string, string>

interface Application {
  login: string
  code: string
  at: When
  values: Values
  /** The rows of a table, by its code. */
  rows?: Record<string, Values[]>
  order?: Partial<WorkOrder>
  /** What the staff did, or the name of a route that the applicant took. */
  steps?: [...When, string | StaffDeed][]
}

const COMPANY = { CustomerID: 301, CustomerName: '青屿澄衡数字科技（集团）股份有限公司' }
const CONTACT = { 联系人: '林知夏', 联系电话: '13800138000' }

const accept = { route: '受理' }
const finish = { route: '办结' }

/** Of one person in every status, so that each list and each button has something to show. */
const OWN: Omit<Application, 'login'>[] = [
  {
    code: 'qykb_hh',
    at: [-6, '14:20'],
    values: { ...CONTACT, 企业名称: '青屿听澜企业管理中心（有限合伙）', 出资总额: '750000', 大写金额: '柒拾伍万元整' },
    rows: {
      hhr: [
        { xm: '沈书禾', fs: '36', mfje: '12500', je: '450000' },
        { xm: '海岬智能装备有限公司', fs: '24', mfje: '12500', je: '300000' },
      ],
    },
    steps: [[-5, '09:35', { route: '退回', reason: '合伙协议缺少签字页，请补充后重新提交' }]],
  },
  {
    code: 'WYBX',
    at: [-1, '09:10'],
    values: {
      报修类型: '空调暖通',
      报修物品: '风机盘管',
      报修地址: 'A座创新中心 1203 室',
      Description: '会议室空调不制冷，出风口滴水。',
    },
    steps: [
      [-1, '09:26', { ...accept, reply: '<p>工程师陶景明已接单，预计 10:00 上门。</p>' }],
      [-1, '11:40', { route: '维修完成', reason: '已清洗滤网并更换排水管' }],
    ],
  },
  {
    code: 'WYBX',
    at: [-3, '16:45'],
    values: {
      报修类型: '门窗家具',
      报修物品: '玻璃门, 门锁',
      报修地址: 'A座创新中心 1205 室',
      Description: '玻璃门下沉，锁舌对不上。',
    },
    steps: [
      [-3, '17:02', accept],
      [
        -2,
        '10:15',
        {
          route: '费用评估',
          reason: '需更换地弹簧',
          costs: [
            { FeeName: '地弹簧', Number: 1, ArtificialNumber: 1, TotalAmount: 30.1 },
            { FeeName: '门锁', Number: 1, ArtificialNumber: 2, TotalAmount: 45.2 },
          ],
        },
      ],
    ],
  },
  {
    code: 'TCWSQ',
    at: [0, '08:05'],
    values: {
      开始使用时间: moment(3).slice(0, 10),
      结束使用时间: moment(33).slice(0, 10),
      Description: '新入职同事两辆车，申请地下车库月租车位。',
    },
  },
  {
    code: 'XQTB',
    at: [-9, '10:30'],
    values: { 需求类型: '人才招聘', Description: '计划招聘嵌入式工程师 5 名，希望参加园区秋季双选会。' },
    steps: [[-8, '09:00', { ...accept, reply: '<p>已为贵司预留 <b>A12</b> 展位，布展时间另行通知。</p>' }]],
  },
  {
    code: 'WYTS',
    at: [-15, '18:40'],
    values: { 投诉类型: '噪音扰民', Description: '楼上装修在工作时间使用电钻，影响会议。' },
    steps: [
      [-14, '09:05', accept],
      [-13, '16:00', { ...finish, reason: '已要求施工方调整至 18:00 以后作业' }],
    ],
  },
  {
    code: 'YYKF',
    at: [-40, '11:20'],
    values: { Description: '希望看 B 座 300 平方米左右的带装修办公室。' },
    steps: [[-40, '13:05', '取消申请']],
  },
  {
    code: 'soho',
    at: [-50, '09:50'],
    values: {
      企业名称: COMPANY.CustomerName,
      联系人: '林知夏',
      工位数: '4',
      起始日期: '2026-09-01',
      申请说明: '项目组临时办公',
    },
    steps: [
      [-49, '10:00', accept],
      [-45, '15:10', finish],
    ],
  },
  {
    code: 'SOHOPERSONAL',
    at: [-4, '20:15'],
    values: {
      申请人: '林知夏',
      联系电话: '13800138000',
      工位数: '1',
      起始日期: '2027-01-04',
      申请说明: '周末独立工作',
    },
  },
]

/** One report is still to be filled in. */
const REPORTS = [-70, -40, -10].map((day, i, { length }): Application => {
  const ny = moment(day).slice(0, 7)
  const isDone = i < length - 1
  return {
    login: 'linzhixia',
    code: 'XXTB',
    at: [day, '08:00'],
    order: { FormXML: JSON.stringify({ 年月: `${ny}-01` }) },
    values: {
      年月: ny,
      ...(isDone && { yysr: String(820 + i * 35), nse: '46', yftr: '120', cyrs: String(86 + i * 3) }),
    },
    steps: isDone ? [[day + 4, '16:20', '提交']] : [],
  }
})

const visit = (
  login: string,
  at: When,
  guest: string,
  reason: string,
  steps: Application['steps'] = [],
): Application => ({
  login,
  code: 'FKYY',
  at,
  values: {
    访客姓名: guest,
    访客电话: '13800138009',
    陪同人数: '1',
    到访日期: moment(at[0] + 2).slice(0, 10),
    到访时间: '14:30',
    受访企业名称: COMPANY.CustomerName,
    受访者姓名: '林知夏',
    受访者电话: '13800138000',
    Description: reason,
  },
  order: { Subject: `[访客预约] 访客 ${reason}` },
  steps,
})

const APPLICATIONS: Application[] = [
  ...OWN.map(application => ({ login: 'linzhixia', ...application })),
  ...REPORTS,
  visit('chenwanzhou', [0, '08:30'], '陈晚舟', '洽谈数据中台合作'),
  visit('sunianchu', [-1, '17:20'], '苏念初', '交付品牌手册样稿'),
  visit('chenwanzhou', [-12, '10:00'], '陈晚舟', '产品演示', [[-12, '11:00', '通过']]),
  visit('hanruotang', [-20, '09:15'], '韩若棠', '推销办公用品', [[-20, '10:30', '退回']]),
  {
    login: 'gunanqiao',
    code: 'ruzsq',
    at: [-30, '10:00'],
    values: {
      所属企业: '海岬智能装备有限公司',
      联系人: '顾南乔',
      联系电话: '13800138006',
      所属行业: '海洋装备',
      需求面积: '600',
    },
    steps: [[-29, '09:30', accept]],
  },
]

/** A row's cells are copies of the columns, with one ending in common. */
function withRows(form: FlowForm, rows: Record<string, Values[]> = {}): FlowForm {
  const cells = Object.entries(rows).flatMap(([table, list]) =>
    list.flatMap((values, i) =>
      Object.entries(values).map(([column, Value]): FormControl => {
        const control = form.Controls?.find(({ ControlCode }) => ControlCode === column)
        return { ...control, ControlCode: `${table}_${column}_row${'abcdefgh'[i]}`, Value }
      }),
    ),
  )
  return { ...form, Controls: [...(form.Controls ?? []), ...cells] }
}

const FIRST_ORDER = 9101
const FIRST_STATE = 9601

const REVIEWER = '林知夏'

function file(applications: Applications, accounts: Account[], application: Application, i: number) {
  const { login, code, at, values, rows, order, steps = [] } = application
  const account = accounts.find(({ LoginName }) => LoginName === login)!
  const catalogue = findCatalogue(code)!
  const flow = FLOWS.find(({ FlowID }) => FlowID === catalogue.FlowID)!
  const state = startState(applications, flow, { ID: FIRST_STATE + i, account })
  const form = withRows(fillIn(flow.Form, values), rows)
  const take = (name: string, when: When) => {
    const route = routesFrom(state).find(route => route.RouteName === name && isOpen(route, form))!
    const by = route.taker === 'company' ? REVIEWER : account.RealName
    moveState(applications, state, route, { by, at: moment(...when), form })
  }
  // The park begins a report, and the company sends it.
  if (code !== 'XXTB') take('提交', at)
  else state.FormData = JSON.stringify(form)

  const { ID, CatalogName } = catalogue
  const fields: Partial<WorkOrder> = {
    CatalogueID: ID,
    CatalogueName: CatalogName,
    ParkID: 1,
    Subject: `【${CatalogName}】`,
    Description: values.Description,
    ContactPerson: account.RealName,
    ContactMobile: account.Mobile,
    ContactEmail: account.Email,
    ...COMPANY,
    ...order,
  }
  const added = addOrder(applications, fields, { ID: FIRST_ORDER + i, at: moment(...at), account, state })
  for (const [day, time, step] of steps) {
    if (typeof step === 'string') take(step, [day, time])
    else actAsStaff(applications, { ...step, order: added.ID, at: moment(day, time) })
  }
}

export function seedApplications(): Applications & { serialNumbers: Map<string, number> } {
  const applications: Applications = {
    workOrders: seedFeedback(),
    flowStates: [],
    orderReplies: [],
    repairCosts: [],
  }
  const { accounts } = seedPeople()
  APPLICATIONS.forEach((application, i) => file(applications, accounts, application, i))
  return {
    ...applications,
    /** The last serial number of each code. */
    serialNumbers: new Map(),
  }
}
