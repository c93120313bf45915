/*
 * Builds the seeded work orders by replaying each application through the imported flow functions
 * rather than writing finished records by hand. The tables describe who applied, when, with which
 * form values and what happened next; `file` turns one description into a flow state and an order,
 * then takes its steps in turn. All of them write into one shared `applications` object, which
 * starts with the feedback orders. The order of the list matters, since ids come from an
 * application's place in it.
 */
import type { FlowForm, FormControl } from '../../../src/services/flowForm'
import type { WorkOrder } from '../../../src/services/workOrder'
import {
  type Applications,
  EVALUATED,
  addOrder,
  fillIn,
  isOpen,
  moveState,
  routesFrom,
  startState,
} from '../flow/applications'
import { FLOWS, findCatalogue } from '../flow/flows'
import { type StaffDeed, actAsStaff } from '../flow/staff'
import { moment } from './dates'
import { type Account, seedPeople } from './people'
import { seedFeedback } from './workOrders'

/**
 * Arguments for `moment`: an offset in days, negative for the past, and a time of day.
 */
type When = [day: number, time: string]
type Values = Record<string, string>

interface Application {
  /**
   * Replaces the order id that would come from the place in the list; the state's id still comes
   * from the place.
   */
  ID?: number
  login: string
  code: string
  at: When
  values: Values
  /** The rows of a table, by its code. */
  rows?: Record<string, Values[]>
  /**
   * Without one, the order's subject is the catalogue's name in 【】.
   */
  subject?: string
  /** Only a report comes with it. */
  FormXML?: string
  /** The record that it is about. */
  about?: [table: string, id: number]
  /**
   * Sets the final status outright once the steps are done, as no step here stands for the
   * evaluation.
   */
  isEvaluated?: boolean
  /** What the staff did, or the name of a route that the applicant took. */
  steps?: [...When, string | StaffDeed][]
}

const COMPANY = { CustomerID: 301, CustomerName: '青屿澄衡数字科技（集团）股份有限公司' }
const CONTACT = { 联系人: '林知夏', 联系电话: '13800138000' }
/** As the older forms name it. */
const SENDER = {
  姓名: '林知夏',
  手机号码: '13800138000',
  邮箱: 'linzhixia@example.com',
  公司名称: COMPANY.CustomerName,
}

const accept = { route: '受理' }
const finish = { route: '办结' }

/** Of one person in every status, so that each list and each button has something to show. */
const OWN: Omit<Application, 'login'>[] = [
  {
    code: 'qykb_hh',
    at: [-2, '10:05'],
    values: { ...CONTACT, 企业名称: '青屿听澜企业管理中心（有限合伙）', 出资总额: '750000', 大写金额: '柒拾伍万元整' },
    rows: {
      hhr: [
        { xm: '沈书禾', fs: '36', mfje: '12500', je: '450000' },
        { xm: '海岬智能装备有限公司', fs: '24', mfje: '12500', je: '300000' },
      ],
    },
    steps: [[-1, '09:35', { route: '退回', reason: '合伙协议缺少签字页，请补充后重新提交' }]],
  },
  {
    code: 'WYBX',
    at: [-1, '16:20'],
    subject: '[物业报修] 空调 出风口持续滴水, 有异响',
    values: {
      报修类型: '空调',
      报修物品: '出风口持续滴水, 有异响',
      报修地址: 'A座创新中心3层听澜洽谈室',
      Description: '会议中一直滴水，地毯已湿。',
    },
    steps: [
      [-1, '16:32', accept],
      [-1, '17:45', { reply: '<p>接水盘开裂，已更换；滤网已清洗，试机半小时正常，请您确认。</p>' }],
      [
        -1,
        '18:02',
        {
          route: '维修完成',
          costs: [
            { FeeName: '接水盘', Number: 1, ArtificialNumber: 1, TotalAmount: 45.2 },
            { FeeName: '滤网清洗', Number: 1, ArtificialNumber: 1, TotalAmount: 30.1 },
          ],
        },
      ],
    ],
  },
  {
    code: 'XQTB',
    at: [-12, '10:30'],
    subject: '[需求提报] 融资需求',
    values: { ...SENDER, 需求类型: '融资需求', Description: '计划明年上半年完成 A 轮融资，希望参加园区的投资对接会。' },
    steps: [
      [-12, '11:00', { ...accept, reply: '<p>已为贵司报名本月 <b>28 日</b>的投资对接会，地点在 C 座会展中心。</p>' }],
      [-8, '17:30', finish],
    ],
    isEvaluated: true,
  },
  {
    code: 'TCWSQ',
    at: [-6, '14:38'],
    subject: '[停车位申请] 地下二层固定车位，靠近B座电梯厅，租期一年',
    values: {
      ...SENDER,
      开始使用时间: moment(-3).slice(0, 10),
      结束使用时间: moment(361).slice(0, 10),
      Description: '地下二层固定车位，靠近B座电梯厅，租期一年',
    },
    steps: [
      [-6, '15:10', accept],
      [-5, '09:40', { ...finish, reason: '车位 B2-117，月卡已开通' }],
    ],
  },
  {
    code: 'WYBX',
    at: [-14, '09:10'],
    subject: '[物业报修] 门窗 玻璃门下沉',
    values: {
      报修类型: '门窗',
      报修物品: '玻璃门下沉',
      报修地址: 'A座创新中心1205室',
      Description: '门擦到地面，关不严。',
    },
    steps: [
      [-14, '09:26', accept],
      [
        -13,
        '10:15',
        {
          route: '费用评估',
          reason: '需更换地弹簧',
          costs: [{ FeeName: '地弹簧', Number: 1, ArtificialNumber: 2, TotalAmount: 260 }],
        },
      ],
    ],
  },
  {
    code: 'WYTS',
    at: [-16, '18:40'],
    subject: '[物业投诉] 噪音扰民',
    values: { ...SENDER, 投诉类型: '噪音扰民', Description: '楼上装修在工作时间使用电钻，影响会议。' },
    steps: [[-15, '09:05', { ...accept, reason: '已联系施工方核实' }]],
  },
  {
    code: 'YYKF',
    at: [-40, '11:20'],
    subject: '[预约看房] 希望看B座300平方米左右的带装修办公室',
    values: { ...SENDER, Description: '希望看B座300平方米左右的带装修办公室' },
    steps: [[-40, '13:05', '取消申请']],
  },
  {
    code: 'soho',
    at: [-50, '09:50'],
    values: {
      企业名称: COMPANY.CustomerName,
      联系人: '林知夏',
      工位数: '4',
      起始日期: moment(-44).slice(0, 10),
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
      起始日期: moment(10).slice(0, 10),
      申请说明: '周末独立工作',
    },
  },
]

/** Older ones, so that the list has a second page. */
const OLDER = ['照明灯不亮', '插座没电', '水龙头漏水', '下水道堵塞', '照明灯不亮', '水龙头漏水'].map(
  (item, i): Application => ({
    login: 'linzhixia',
    code: 'WYBX',
    at: [-60 - 17 * i, '10:20'],
    subject: `[物业报修] 水电 ${item}`,
    values: { 报修类型: '水电', 报修物品: item, 报修地址: `A座创新中心12${String(i + 1).padStart(2, '0')}室` },
    steps: [
      [-60 - 17 * i, '10:31', accept],
      [-60 - 17 * i, '15:05', { route: '维修完成' }],
      [-59 - 17 * i, '09:00', '已修好'],
    ],
    isEvaluated: true,
  }),
)

/** One report is still to be filled in. */
const REPORTS = [-70, -40, -10].map((day, i, { length }): Application => {
  const ny = moment(day).slice(0, 7)
  // With three reports, places 0 and 1 are done and place 2 is not. The first has 820 for `yysr`
  // and 86 for `cyrs`, the second 855 and 89, and both are sent four days after they began; the
  // last has just its month and no steps.
  const isDone = i < length - 1
  return {
    login: 'linzhixia',
    code: 'XXTB',
    at: [day, '08:00'],
    FormXML: JSON.stringify({ 年月: `${ny}-01` }),
    values: {
      年月: ny,
      ...(isDone && { yysr: String(820 + i * 35), nse: '46', yftr: '120', cyrs: String(86 + i * 3) }),
    },
    steps: isDone ? [[day + 4, '16:20', '提交']] : [],
  }
})

/**
 * The visit is two days after the application: one made on day -12 is for day -10. The steps may
 * be left out, which leaves the visit as submitted.
 */
const visit = (login: string, at: When, guest: string, reason: string, steps?: Application['steps']): Application => ({
  login,
  code: 'FKYY',
  at,
  subject: `[访客预约] ${login === 'linzhixia' ? '受访者' : '访客'} ${reason}`,
  values: {
    访客姓名: guest,
    访客电话: '13800138026',
    陪同人数: '2',
    到访日期: moment(at[0] + 2).slice(0, 10),
    到访时间: '14:30',
    受访企业名称: COMPANY.CustomerName,
    受访者姓名: '林知夏',
    受访者电话: '13800138000',
    Description: reason,
  },
  steps,
})

/**
 * The table in `about` picks the form: a product leads to `fuwcp`, any other table to `fuwsl`. The
 * steps share the moment of the application itself, so just their order in the call tells them
 * apart.
 */
const ask = (login: string, at: When, about: [string, number], text: string, ...steps: string[]): Application => ({
  login,
  code: about[0] === 'KXServiceProduct' ? 'fuwcp' : 'fuwsl',
  at,
  about,
  values: { ...CONTACT, 服务机构: COMPANY.CustomerName, 服务产品: '云桌面', 服务类别: 'IT服务', Description: text },
  steps: steps.map(step => [...at, step]),
})

/** What the first institution has been asked for, and how it came to be one. */
const OF_INSTITUTION: Application[] = [
  {
    ID: 7101,
    login: 'chengyizhou',
    code: 'fwjgrz',
    at: [-380, '10:00'],
    about: ['KXInstitution', 701],
    values: { ...CONTACT, 公司名称: COMPANY.CustomerName, 服务类别: 'IT服务,知识产权', 公司地址: '滨湖路88号A座301室' },
    steps: [[-378, '15:30', { route: '通过' }]],
  },
  ask('luxingye', [-1, '15:10'], ['KXServiceProduct', 802], '十二名设计师使用，需要独立显卡'),
  ask('xuwenxi', [-3, '11:20'], ['KXInstitutionApply', 701], '把旧系统的数据迁到中台', '受理'),
  ask('hanruotang', [-9, '09:40'], ['KXInstitutionApply', 701], '软件著作权登记，两件', '受理', '办结'),
]

/**
 * Place decides the ids: the first entry becomes order 9101 with state 9601, the second 9102 with
 * 9602. The seeded files are bound to state 9601, so new entries belong at the end, where they
 * shift no ids.
 */
const APPLICATIONS: Application[] = [
  ...OWN.map(application => ({ login: 'linzhixia', ...application })),
  ...REPORTS,
  ...OLDER,
  visit('linzhixia', [0, '09:12'], '欧阳若川', '洽谈海洋传感器联合研发'),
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
  ...OF_INSTITUTION,
  {
    login: 'jiangyubai',
    code: 'WYBX',
    at: [0, '08:05'],
    subject: '[物业报修] 门窗 窗户关不严',
    values: { 报修类型: '门窗', 报修物品: '窗户关不严', 报修地址: 'A座创新中心1108室' },
  },
]

/** A row's cells are copies of the columns, with one ending in common. */
function withRows(form: FlowForm, rows: Record<string, Values[]> = {}): FlowForm {
  // Row letters come from a string of eight, so a table can have eight rows at most. The first
  // row's `xm` in table `hhr` becomes `hhr_xm_rowa`, and the second row's `je` becomes
  // `hhr_je_rowb`.
  const cells = Object.entries(rows).flatMap(([table, list]) =>
    list.flatMap((values, i) =>
      Object.entries(values).map(([column, Value]): FormControl => {
        // If the form has no such column, the spread adds nothing and the cell has just its code
        // and value.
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

/**
 * Replays one application: opens a state, fills in the form, submits it, adds the order and then
 * takes the steps. The lookups end in `!`, so each login, code and route name must exist, or the
 * seeding throws. Without `about`, both binding fields are undefined.
 */
function file(applications: Applications, accounts: Account[], application: Application, i: number) {
  const { login, code, at, values, rows, subject, FormXML, about = [], isEvaluated, steps = [] } = application
  const account = accounts.find(({ LoginName }) => LoginName === login)!
  const catalogue = findCatalogue(code)!
  const flow = FLOWS.find(({ FlowID }) => FlowID === catalogue.FlowID)!
  const state = startState(applications, flow, { ID: FIRST_STATE + i, account })
  const form = withRows(fillIn(flow.Form, values), rows)
  const take = (name: string, when: When) => {
    // Routes are read again on each call, since the state has moved on by then. `isOpen` also gets
    // the form, so changed values can close a route that a step names.
    const route = routesFrom(state).find(route => route.RouteName === name && isOpen(route, form))!
    const by = route.taker === 'applicant' ? account.RealName : REVIEWER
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
    Subject: subject ?? `【${CatalogName}】`,
    Description: values.Description,
    ContactPerson: account.RealName,
    ContactMobile: account.Mobile,
    ContactEmail: account.Email,
    ...COMPANY,
    FormXML,
    BindTableName: about[0],
    BindTableID: about[1],
  }
  // The order must exist before the steps, because staff deeds name it by its id; the submission
  // above needs only the state.
  const added = addOrder(applications, fields, {
    ID: application.ID ?? FIRST_ORDER + i,
    at: moment(...at),
    account,
    state,
  })
  // A string is taken directly as a route, by the applicant or the reviewer as the route says. An
  // object goes through the staff code, as a copy with this order's id and time added, so that
  // shared deeds such as `accept` stay unchanged.
  for (const [day, time, step] of steps) {
    if (typeof step === 'string') take(step, [day, time])
    else actAsStaff(applications, { ...step, order: added.ID, at: moment(day, time) })
  }
  // Last, so that no step can set the status again.
  if (isEvaluated) added.TopicStatus = EVALUATED
}

export function seedApplications(): Applications & { serialNumbers: Map<string, number> } {
  // The result is read from this object after the loop, so all applications must go through this
  // one.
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
