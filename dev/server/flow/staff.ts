import type { RepairCost } from '../../../src/services/workOrder'
import { fail } from '../core/failure'
import { now } from '../seed/dates'
import { type Applications, moveState, routesFrom } from './applications'

/** Who sees to an application once the park has accepted it. */
const STAFF = { RealName: '周远山', NickName: '远山', UserName: 'zhouyuanshan', Mobile: '13900139006' }

export interface StaffDeed {
  /** Id or number of an order; without it the latest one. */
  order?: number | string
  /** The name of a route that is open to the staff. */
  route?: string
  /** Why an application is returned, or what else there is to say. */
  reason?: string
  /** An answer to the applicant. */
  reply?: string
  costs?: RepairCost[]
  at?: string
}

/** Lets the park's staff take an application on, answer it or name its costs. */
export function actAsStaff(
  applications: Applications,
  { order: key, route, reason, reply, costs, at = now() }: StaffDeed,
) {
  const { workOrders, flowStates, orderReplies, repairCosts } = applications
  const order = key
    ? workOrders.find(({ ID, OrderNo }) => [String(ID), OrderNo].includes(String(key)))
    : workOrders.filter(({ FlowStateID }) => FlowStateID).at(-1)
  const state = flowStates.find(({ ID }) => ID === order?.FlowStateID)
  if (!order || !state) return fail(404, '申请不存在')

  const open = () => routesFrom(state).filter(({ taker }) => taker === 'staff')
  if (route) {
    const names = open().map(({ RouteName }) => RouteName)
    const chosen = open()[names.indexOf(route)] ?? fail(409, `现在可以：${names.join('、') || '无'}`)
    moveState(applications, state, chosen, { by: STAFF.RealName, at, remarks: reason })
    order.receiver = STAFF
  }
  const signed = { orderID: order.ID, Inputer: STAFF.RealName, InputTime: at }
  if (reply) orderReplies.push({ ...signed, Type: '', Remarks: reply })
  for (const cost of costs ?? []) repairCosts.push({ ...signed, ...cost })
  const { log: _, receiver: __, ...answer } = order
  return { order: answer, routes: open().map(({ RouteName }) => RouteName) }
}
