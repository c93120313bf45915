import type { ControlPermission, DataSource, FlowForm, FormControl } from '../../../src/services/flowForm'
import type { Flow, FlowNode, FlowRoute } from '../../../src/services/stateFlow'
import type { RouteCondition } from './conditions'
import { type Field, type Item, controlOf, fieldsOf, templateOf } from './layout'

/** The applicant, the park's staff, who acts for the company that the application names, or for the institution. */
export type Taker = 'applicant' | 'staff' | 'company' | 'provider'

/** A route as the server knows it; what the client gets of it is in `FlowRoute`. */
export interface ServerRoute extends FlowRoute {
  ToNodeID: number
  PostConditions: RouteCondition[]
  /** Who may take it. */
  taker: Taker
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
  isRated: boolean
}

export interface Step {
  name: string
  status: number
  /**
   * The fields that can be written there. Pages that correct a sent form show nothing else, so 'again' has the computed
   * ones, too.
   */
  editable?: 'all' | 'again' | string[]
  /** Fields that aren't shown yet. */
  hides?: string[]
  tips?: FlowNode['TipsFormats']
}

export interface Way {
  name: string
  from: number
  to: number
  trigger: string
  /** The applicant, if nobody else is named. */
  taker?: Taker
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
  /** Fields that stand in no layout, such as what the staff write. */
  notes?: Field[]
  /** Applicants are asked to rate what has been done. */
  isRated?: boolean
  more?: Partial<Flow>
}

const canWrite = (editable: Step['editable'], code: string, isComputed = false) =>
  Array.isArray(editable) ? editable.includes(code) : editable === 'again' || (editable === 'all' && !isComputed)

/** Nodes and routes are named by their place in the plan, from 1, after the id of the flow. */
export function define({
  id,
  name,
  items,
  sources = [],
  steps,
  ways,
  notes = [],
  isRated = false,
  more,
}: Plan): Definition {
  const fields = fieldsOf(items)
  const controls = [...fields, ...notes].map(controlOf)
  const nodeID = (place: number) => id * 100 + place
  const permissions = (editable: Step['editable'] = [], isShown = (_: string) => true) =>
    fields.map(({ code, hidden, computed }): ControlPermission => ({
      ControlCode: code,
      IsVisible: !hidden && isShown(code),
      IsEditable: !hidden && isShown(code) && canWrite(editable, code, computed),
    }))
  return {
    FlowID: id,
    FlowName: name,
    Template: templateOf(items),
    FormMobileHtml: '',
    FormFormat: JSON.stringify({ Controls: controls }),
    DisplayMode: 0,
    ...more,
    isRated,
    Form: { Controls: controls, DataSource: sources },
    Process: {
      Nodes: steps.map(({ name: NodeName, status, editable, hides = [], tips }, i) => ({
        NodeID: nodeID(i + 1),
        NodeName,
        NodeType: 1,
        LimitDays: 3,
        Permissions: permissions(editable, code => !hides.includes(code)),
        TipsFormats: tips,
        status,
      })),
      Routes: ways.map(({ name: RouteName, from, to, trigger, taker = 'applicant', when, asks, more: options }, i) => ({
        RouteID: id * 1000 + i + 1,
        RouteName,
        FromNodeID: nodeID(from),
        ToNodeID: nodeID(to),
        TriggerCode: trigger,
        PostConditions: when ? [when] : [],
        Permissions: asks && permissions(asks, code => asks.includes(code)),
        ...options,
        taker,
      })),
    },
  }
}
