import type { FlowNode, FlowRoute, StateVM } from '@/services/stateFlow'
import type { Opening } from './record/saved'

/** A route as a button: with `All`, one of several that have its name, and the form decides between them. */
export interface RouteButton extends FlowRoute {
  All?: readonly FlowRoute[]
}

/** `FlowRoute.ShowType`: asks only, or opens a dialog; any other opens a page. */
const CONFIRM = 1
const DIALOG = 2
/** Sends again what has been sent before, without a question. */
const AGAIN = '重新提交'

/** Whether a list of codes, joined by commas, names this one. */
export const isNamed = (codes: string | undefined, code: string | undefined): boolean =>
  code !== undefined && code !== '' && codes !== undefined && codes.split(',').includes(code)

/** The routes of the process that begin where a state stands. */
export const routesFrom = ({ Flow, Process, State }: StateVM): FlowRoute[] =>
  (Flow.Process?.Routes ?? Process?.Routes ?? []).filter(({ FromNodeID }) => FromNodeID === State.CurNodeID)

/** Whether a state stands where the way begins that its form was opened for. */
export const leadsOn = (state: StateVM, { nextNodeID, routeID }: Opening): boolean =>
  !(nextNodeID || routeID) ||
  routesFrom(state).some(({ RouteID, ToNodeID }) =>
    routeID ? RouteID === Number(routeID) : Number(ToNodeID) === Number(nextNodeID),
  )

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

/** What happens when a route is taken. */
export type Way =
  | 'send'
  /** After a question. */
  | 'ask'
  /** After what the route asks for, in a dialog or on a page. */
  | 'dialog'
  | 'page'

interface Taker {
  /** The owner of the buttons does something with the route itself. */
  isTakenOver: boolean
  /** The buttons stand beside what was saved, not below a form that can be changed. */
  isOutside?: boolean
}

/**
 * A form asks before it takes a route where the route says so, and also where nothing can be changed afterwards. Outside
 * a form, routes that need something more open it first.
 */
export function wayOf(state: StateVM, route: FlowRoute, { isTakenOver, isOutside = false }: Taker): Way {
  const { ShowType, ToNodeID, RouteName } = route
  if (isOutside && ShowType && ShowType !== CONFIRM) return ShowType === DIALOG ? 'dialog' : 'page'
  if (isTakenOver) return ShowType === CONFIRM && !isOutside ? 'ask' : 'send'
  const node = nodeOf(state, ToNodeID)
  const isFinal = node !== undefined && !node.Permissions?.some(({ IsEditable }) => IsEditable)
  if (RouteName !== AGAIN && (ShowType ? ShowType === CONFIRM : isFinal)) return 'ask'
  if (!isOutside) return 'send'
  return ShowType ? 'page' : 'dialog'
}

export const questionOf = ({ Confirm, RouteName }: FlowRoute, usual?: string): string =>
  Confirm || usual || `您确定${RouteName}吗?`
