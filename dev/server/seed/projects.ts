/*
 * Builds two stored project applications from one filled-in template. Each call spreads PROJECT
 * into new objects and adds what sets them apart: id, name, status, time and, for the second,
 * remarks.
 */
import type { CheckInApplication } from '../../../src/services/checkin'
import { moment } from './dates'

interface StoredProject extends CheckInApplication {
  InputerID: number
}

const PROJECT: Omit<StoredProject, 'ID' | 'ProjectName'> = {
  CustomerName: '青屿澄衡数字科技（集团）股份有限公司',
  IndustryCategory: '人工智能, 海洋装备',
  OperationState: '已运营',
  Area: '广东省-深圳市',
  Summary: '用声学传感网络守护近海养殖',
  PrincipalUser: '温亦言',
  Contacts: [{ ContactName: '林知夏', Mobile: '13800138000' }],
  Members: [{ ContactName: '顾南乔', Position: '总经理', Resume: '十五年海洋工程经验，曾主持两项省级课题' }],
  Products: [{ MarketSize: '国内近海养殖监测市场约 40 亿元', ProductAdvantage: '功耗低，单节点续航两年' }],
  FinancingRecords: null,
  Sources: '网上接入',
  SourcesValue: '2',
  ProductIndex: [{ Title: '在网节点', Date: '2026/06/30', Count: '1200' }],
  ParkID: 1,
  InputerID: 1001,
}

/**
 * The spread copies one level only, so Contacts, Members, Products and ProductIndex are the same
 * arrays in both projects and in later calls. Replace them rather than pushing into them.
 */
export const seedProjects = (): { projects: StoredProject[] } => ({
  projects: [
    { ...PROJECT, ID: 8401, ProjectName: '听澜声学监测平台', ApplyStatus: 2, InputTime: moment(-120, '10:12') },
    {
      ...PROJECT,
      ID: 8402,
      ProjectName: '近海养殖数据服务',
      ApplyStatus: -1,
      InputTime: moment(-16, '15:30'),
      Remarks: '市场规模缺少数据来源，请补充后重新提交',
    },
  ],
})
