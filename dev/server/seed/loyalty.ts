/*
 * Seeds points for account 1001 and company 301 in park 1. A set says whose points they are, and
 * entries hold only the number of their set, so a balance is the sum of its entries. The three
 * sign days repeat the check-ins of the three days before today and must be kept in step with
 * them.
 */
import { moment } from './dates'

/** Points of a person or of a company in one park. */
export interface LoyaltySet {
  ID: number
  ParkID: number
  /**
   * A set belongs either to an account or to a company; the seeds fill just one of the two.
   */
  accountID?: number
  companyID?: number
}

export interface LoyaltyEntry {
  setID: number
  EventName: string
  /** What the statistics count it under. */
  category: string
  Remarks: string
  /** Points with their sign. */
  Times: number
  InputTime: string
}

type Row = [days: number, name: string, category: string, remarks: string, points: number]

/** They make 5000. */
const PERSONAL: Row[] = [
  [0, '会议室预订', '空间预订', '听澜洽谈室', 120],
  [-1, '每日签到', '每日签到', '连续签到3天', 3],
  [-2, '每日签到', '每日签到', '连续签到2天', 2],
  [-3, '每日签到', '每日签到', '连续签到1天', 1],
  [-2, '活动报名', '园区活动', '青屿湾冬季产业沙龙：AI 如何走进车间', 60],
  [-2, '问卷调查', '问卷调查', '食堂满意度调查', 20],
  [-3, '积分抵扣', '空间预订', '云帆会议室', -160],
  ...Array.from({ length: 18 }, (_, i): Row => [-20 - i * 5, '每日签到', '每日签到', '连续签到1天', 1]),
  [-45, '企业认证', '会员成长', '首次通过企业认证', 2000],
  [-400, '注册登录', '会员成长', '欢迎来到青屿湾', 2936],
]

/**
 * These add up to 12300: 800 - 500 + 12000.
 */
const COMPANY: Row[] = [
  [-1, '员工预订会议室', '空间预订', '云帆会议室', 800],
  [-2, '积分抵扣', '空间预订', 'C座多功能厅', -500],
  [-60, '年度入驻奖励', '企业成长', '入驻满一年', 12_000],
]

const PERSON_SET = 5101
const COMPANY_SET = 5201

const entries = (setID: number, rows: Row[]) =>
  rows.map(([days, EventName, category, Remarks, Times]): LoyaltyEntry => {
    return { setID, EventName, category, Remarks, Times, InputTime: moment(days, '08:40') }
  })

export const seedLoyalty = () => ({
  loyaltySets: [
    { ID: PERSON_SET, ParkID: 1, accountID: 1001 },
    { ID: COMPANY_SET, ParkID: 1, companyID: 301 },
  ] as LoyaltySet[],
  loyaltyEntries: [...entries(PERSON_SET, PERSONAL), ...entries(COMPANY_SET, COMPANY)],
  /** Days on which somebody has signed in for points. */
  signDays: [-3, -2, -1].map(days => ({ accountID: 1001, day: moment(days).slice(0, 10) })),
})
