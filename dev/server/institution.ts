/*
 * Answers for an institution mostly by handing the request to other modules. GetAdminModule
 * gathers three results, the first two by the query's `CustomerID` and the last by its
 * `InstitutionID`, so both ids matter; the version answer is fixed and reads nothing from the
 * request.
 */
import { certificationsWaiting } from './certification'
import { get } from './core/route'
import { enrolmentOf } from './enrolment'
import { applicationsWaiting, visitsWaiting } from './flow/access'
import { receivedOrders } from './workOrderList'

export const institutionRoutes = [
  get('Institution/Index/GetInstitutionOrderSingle', enrolmentOf),
  get('Institution/Index/GetOrdersByInstitution', receivedOrders),
  /** What waits for an administrator: staff, visitors, service applications. */
  get('Global/Index/GetAdminModule', ({ store, query }) => ({
    YGGL: certificationsWaiting(store, query.number('CustomerID')),
    FKYY: visitsWaiting(store, query.number('CustomerID')),
    FWSL: applicationsWaiting(store, query.number('InstitutionID')),
  })),
  get('MobileApp/AppVersion/GetNewVersion', () => ({
    Version: '3.2.15',
    Remark: '1. 会议室支持按半小时预订\n2. 个人中心全新改版，认证进度一目了然\n3. 修复了若干已知问题',
  })),
]
