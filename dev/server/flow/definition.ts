import type { ControlPermission, DataSource, FlowForm, FormControl } from '../../../src/services/flowForm'
import type { Flow, FlowNode, FlowRoute } from '../../../src/services/stateFlow'
import type { RouteCondition } from './conditions'
import { type Item, controlOf, fieldsOf, templateOf } from './layout'

/** A route as the server knows it; what the client gets of it is in `FlowRoute`. */
export interface ServerRoute extends FlowRoute {
  ToNodeID: number
  PostConditions: RouteCondition[]
  /** Who may take it. */
  isStaff: boolean
}

/** A node as the server knows it. */
export interface ServerNode extends FlowNode {
  NodeName: string
  /** That of the work order whose state stands here. */
  status: number
}

export interface Definition extends Flow {
  FlowName: string
  Form: FlowForm & { Controls: FormControl[]; DataSource: DataSource[] }
  Process: { Nodes: ServerNode[]; Routes: ServerRoute[] }
}

export interface Step {
  name: string
  status: number
  /** The fields that can be written there. */
  editable?: 'all' | string[]
}

export interface Way {
  name: string
  from: number
  to: number
  trigger: string
  staff?: boolean
  when?: RouteCondition
  /** The fields that it asks for, where it opens a dialog. */
  asks?: string[]
  more?: Pick<FlowRoute, 'ShowType' | 'Confirm' | 'IsJumpVerify'>
}

interface Plan {
  id: number
  name: string
  items: Item[]
  sources?: DataSource[]
  steps: Step[]
  ways: Way[]
  more?: Partial<Flow>
}

/** Nodes and routes are named by their place in the plan, from 1, after the id of the flow. */
export function define({ id, name, items, sources = [], steps, ways, more }: Plan): Definition {
  const fields = fieldsOf(items)
  const nodeID = (place: number) => id * 100 + place
  const permissions = (editable: 'all' | string[], isShown = (_: string) => true) =>
    fields.map(({ code, hidden, computed }): ControlPermission => ({
      ControlCode: code,
      IsVisible: !hidden && isShown(code),
      IsEditable: !hidden && !computed && (editable === 'all' || editable.includes(code)),
    }))
  return {
    FlowID: id,
    FlowName: name,
    Template: templateOf(items),
    FormMobileHtml: '',
    DisplayMode: 0,
    ...more,
    Form: { Controls: fields.map(controlOf), DataSource: sources },
    Process: {
      Nodes: steps.map(({ name: NodeName, status, editable = [] }, i) => ({
        NodeID: nodeID(i + 1),
        NodeName,
        NodeType: 1,
        LimitDays: 3,
        Permissions: permissions(editable),
        status,
      })),
      Routes: ways.map(({ name: RouteName, from, to, trigger, staff = false, when, asks, more: options }, i) => ({
        RouteID: id * 1000 + i + 1,
        RouteName,
        FromNodeID: nodeID(from),
        ToNodeID: nodeID(to),
        TriggerCode: trigger,
        PostConditions: when ? [when] : [],
        Permissions: asks && permissions(asks, code => asks.includes(code)),
        ...options,
        isStaff: staff,
      })),
    },
  }
}
