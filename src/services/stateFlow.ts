import {
  HttpService,
  resolveRequestParams,
  resolveService,
  ServiceError,
  type Id,
  type PageRequest,
  type RequestOptions,
} from '@/corekit'
import { existing } from './existing'
import type { ControlPermission, DataSource, FlowForm, StateVariable } from './flowForm'
import { saysTheSame } from './sameRecord'

/** One filled-in form on its way through a flow. Its files are bound to "KXFlowState". */
export interface FlowState {
  ID: number
  /** The node at which it stands. */
  CurNodeID: number
  /** The name of that node, and when the last step was taken. */
  CurNode?: string
  FinishTime?: string
  /** JSON of the saved form. */
  FormData?: string
  Title?: string
  /** Who started it, also by its sound. */
  Inputer?: string
  Bopomofo?: string
  /** 1 urgent, 2 very urgent. */
  Importance?: number
}

/** What the signed-in person has to do with a state. */
export interface FlowTask {
  ID: number
  /** 0 to read, 5 to countersign, else to handle. */
  Flag?: number
  Inputer?: string
  Bopomofo?: string
  Importance?: number
}

export interface FlowNode {
  NodeID: number
  NodeName?: string
  NodeType?: number
  Permissions?: ControlPermission[]
  DefaultApprover?: { Users?: RouteApprover[] }
  /** Absent or 0 means 3. */
  LimitDays?: number
  /** The hint of the node in pieces: type 1 is a text, type 0 names a control. */
  TipsFormats?: { DefaultValueType: number; DefaultValue: string }[]
}

/** A way from one node to another: a button of the form. */
export interface FlowRoute {
  RouteID: number
  RouteName: string
  FromNodeID: number
  ToNodeID: Id
  /** What it sets off at the server. */
  TriggerCode?: string
  /** With any, the server decides by the form data whether the route is open. */
  PostConditions?: unknown[]
  /** 1 asks only, 2 opens the form in a dialog, 3 on a page of its own. */
  ShowType?: number
  /** The question before it runs. */
  Confirm?: string
  /** Runs without a check of the form. */
  IsJumpVerify?: boolean
  Permissions?: ControlPermission[]
}

export interface FlowProcess {
  Nodes?: FlowNode[]
  Routes?: FlowRoute[]
}

/** The definition of a flow. */
export interface Flow {
  FlowID: number
  FlowName?: string
  /** The layout of the form as HTML; the second one counts where the first is empty. */
  Template?: string
  FormMobileHtml?: string
  /** JSON of the form as it was designed. */
  FormFormat?: string
  /** 1 shows the form as a questionnaire. */
  DisplayMode?: number
  Form?: FlowForm
  Process?: FlowProcess
}

/** A state with its flow, as the signed-in person may see it. */
export interface StateVM {
  Flow: Flow
  State: FlowState
  CurrentNode?: FlowNode
  /** The first node; its permissions count where there is no current one. */
  PrimaryNode?: FlowNode
  CurrentUser?: { ID: number }
  CurrentUserList?: { ID: number }[]
  Task?: FlowTask
  /** In lists the process may stand here. */
  Process?: FlowProcess
}

/** Somebody who may handle a state next. */
export interface RouteApprover {
  ID: number
  UserName?: string
  RealName?: string
  Avatar?: string
}

/** A route that is open for the form data sent. */
export interface StateRoute extends FlowRoute {
  Route?: FlowRoute
  Approvers?: { Items?: RouteApprover[] }
}

/** In all requests, `FormData` is the JSON of the form. */
interface FormRequest {
  StateID: Id
  FormData: string
}

export interface StateRoutesRequest extends FormRequest {
  IsPreCondition?: false
  PageSize?: number
  UnitID?: Id | null
}

/** Moves a state along a route. */
export interface TransitStateRequest extends FormRequest {
  RouteID: Id
  IsDefault: true
  ViewAsCreator: true
  Opinions: []
  Numbers: []
  IsFavorite: false
  /** Of somebody who isn't signed in. */
  DefaultApprovers?: { ID: number; Name: string }[]
}

/** Hands a state on to others. */
export interface SendStateRequest extends FormRequest {
  RouteID: Id
  /** False: nobody was chosen. An empty list ends the application. */
  Approvers: RouteApprover[] | false
  Circulators: { ID: Id }[]
  /** Serial numbers that the form has taken. */
  Numbers?: { ControlCode: string; Key: string; Value: string }[]
  /** Opinions are of flag 0, signatures of 1. */
  Opinions?: { OpinionControlID: string; SignContent: string; SignFlag: number }[]
  Importance: number
  IsFavorite: boolean
  LimitTime: string
  UnitID: Id | null
}

export interface ReturnStateRequest extends FormRequest {
  /** The task that it goes back to. */
  TaskID: Id
  Remarks: string
}

export interface CirculateStateRequest {
  StateID: Id
  Circulators: { ID: Id }[]
  UnitID: Id | null
}

/** Values travel in `Params` alone. */
export interface ExecSqlRequest {
  /** As the form delivered it. */
  DataSource: DataSource
  Params: Record<string, unknown>
}

/** To whoever takes a step from a place where an application no longer stands. */
export const MOVED = '该申请的状态已变更，请刷新后重试'

/** What stands in the fields of a form. */
const valuesOf = (form: string | undefined) =>
  (JSON.parse(form || '{}') as FlowForm).Controls?.map(({ ControlCode, Value, HidValue }) => [
    ControlCode,
    Value,
    HidValue,
  ])

export class StateFlowFlowProcessService extends HttpService {
  constructor() {
    super('StateFlow/FlowProcess', { verbatim: 'DataSource' })
  }

  /** Opens a form; nobody has asked to write anything yet. */
  createState(body: { FlowID: Id }): Promise<StateVM> {
    return this.httpPost('CreateState', body, { write: false })
  }

  getState(query: { StateID: Id; MarkAsRead?: boolean; FlowID?: Id }): Promise<StateVM> {
    return existing(this.httpGet('GetState', resolveRequestParams(query)))
  }

  createStateForPreView(flowID: Id): Promise<Flow> {
    return this.httpGet(this.resolveUrl('GetStateForPreView', flowID))
  }

  getStateVariables(query: { StateID: Id; Key: '' }): Promise<StateVariable[]> {
    return this.httpGet('GetStateVariables', resolveRequestParams(query))
  }

  getStateRoutes(body: StateRoutesRequest): Promise<StateRoute[] | undefined> {
    return this.httpPost('GetStateRoutes', body, { write: false })
  }

  sendState(body: SendStateRequest): Promise<unknown> {
    return this.httpPost('SendState', body, this.hasMoved(body))
  }

  /** `place`: the list in which people find what they have moved. */
  transitState(body: TransitStateRequest, place?: string): Promise<{ State?: FlowState } | undefined> {
    return this.httpPost('TransitState', body, this.hasMoved(body, place))
  }

  /** A state has gone along a route when it stands at its end, with what was sent if that is also its beginning. */
  private hasMoved({ StateID, RouteID, FormData }: FormRequest & { RouteID: Id }, place = '我的申请'): RequestOptions {
    const find = async () => {
      const { Flow, State } = await this.getState({ StateID })
      const route = Flow.Process?.Routes?.find(route => route.RouteID === Number(RouteID))
      const isAt = (id: Id | undefined) => Number(id) === State.CurNodeID
      if (isAt(route?.FromNodeID)) {
        return isAt(route?.ToNodeID) && saysTheSame(valuesOf(FormData), valuesOf(State.FormData)) ? [{ State }] : []
      }
      if (isAt(route?.ToNodeID)) return [{ State }]
      throw new ServiceError(MOVED, { status: 409 })
    }
    return { lookUp: { find, place } }
  }

  returnState(body: ReturnStateRequest): Promise<unknown> {
    return this.httpPost('ReturnState', body)
  }

  countersignConfirmState(body: object): Promise<unknown> {
    return this.httpPost('CountersignConfirmState', body)
  }

  circulateState(body: CirculateStateRequest): Promise<unknown> {
    return this.httpPost('CirculateState', body)
  }

  circulateConfirmState(stateID: Id): Promise<unknown> {
    return this.httpPost(`CirculateConfirmState?StateID=${encodeURIComponent(stateID)}`)
  }

  /** The records of a data source. */
  execSql(body: ExecSqlRequest): Promise<unknown> {
    return this.httpPost('ExecSql', body, { write: false })
  }

  /** One page of a data source that is delivered in pages. */
  execPageSql(body: ExecSqlRequest & { PageIndex: number }): Promise<unknown> {
    return this.httpPost('ExecPageSql', body, { write: false })
  }

  getRelateFiles(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetRelateFiles', resolveRequestParams(query))
  }

  /** Whether the node takes several approvers. */
  isMultiplyNode(query?: PageRequest): Promise<boolean> {
    return this.httpGet('IsMultiplyNode', query && resolveRequestParams(query))
  }

  getStateVariable(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetStateVariable', resolveRequestParams(query))
  }

  getStateRouteApprover(body: object): Promise<unknown> {
    return this.httpPost('GetStateRouteApprover', body, { write: false })
  }

  getParentTasks(query: PageRequest): Promise<unknown> {
    return this.httpGet('GetParentTasks', resolveRequestParams(query))
  }
}

export const stateFlowFlowProcessService = resolveService(StateFlowFlowProcessService)
