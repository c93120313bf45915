import type { FlowNode, FlowRoute, StateVM } from 'services/stateFlow'

/** A route as a button: with `All`, one of several that have its name, and the form decides between them. */
export interface RouteButton extends FlowRoute {
  All?: readonly FlowRoute[]
}

/** `FlowRoute.ShowType`: asks only. */
const CONFIRM = 1
/** Sends again what has been sent before, without a question. */
const AGAIN = '重新提交'

/** Whether a list of codes, joined by commas, names this one. */
export const isNamed = (codes: string | undefined, code: string | undefined): boolean =>
  code !== undefined && code !== '' && codes !== undefined && codes.split(',').includes(code)

/** The routes of the process that begin where a state stands. */
export const routesFrom = ({ Flow, Process, State }: StateVM): FlowRoute[] =>
  (Flow.Process?.Routes ?? Process?.Routes ?? []).filter(({ FromNodeID }) => FromNodeID === State.CurNodeID)

/** One button for all routes of one name, in the order of their first appearance. */
export function groupRoutes(routes: readonly FlowRoute[]): RouteButton[] {
  const names = Array.from(new Set(routes.map(({ RouteName }) => RouteName)))
  return names.map(name => {
    const All = routes.filter(({ RouteName }) => RouteName === name)
    return All.length > 1 ? { ...All[0]!, All } : All[0]!
  })
}

const nodeOf = ({ Flow, Process }: StateVM, id: FlowRoute['ToNodeID']): FlowNode | undefined =>
  (Process?.Nodes ?? Flow.Process?.Nodes)?.find(({ NodeID }) => NodeID === Number(id))

/**
 * Whether a form asks before it takes a route: where the route says so, and unless somebody else does something with it,
 * also where nothing can be changed afterwards.
 */
export function isAsked(state: StateVM, { ShowType, ToNodeID, RouteName }: FlowRoute, isTakenOver: boolean): boolean {
  if (isTakenOver || ShowType) return ShowType === CONFIRM && (isTakenOver || RouteName !== AGAIN)
  const node = nodeOf(state, ToNodeID)
  return RouteName !== AGAIN && node !== undefined && !node.Permissions?.some(({ IsEditable }) => IsEditable)
}

export const questionOf = ({ Confirm, RouteName }: FlowRoute, usual?: string): string =>
  Confirm || usual || `您确定${RouteName}吗?`
